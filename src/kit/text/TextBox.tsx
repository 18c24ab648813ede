import { Text, type TextProps } from 'react-native'
import { Spoken } from '../messages/Spoken'
import { useLetters } from './fontScale'

export function TextBox(props: TextProps) {
  const { role, children } = props
  const box = <Text {...props} {...useLetters(props)} />
  if (role !== 'alert' || typeof children !== 'string') return box
  return (
    <>
      <Spoken text={children} />
      {box}
    </>
  )
}
