import { StatusBar } from 'react-native'
import { useIsLocked } from '@/navigation/locked'
import { pageOption } from './pageOption'

const useWhiteLetters = pageOption({ statusBarStyle: 'light' }, { statusBarStyle: 'dark' })

/** As soon as the navigator stands, iPhones ask the page in front for the colour, which knows only its own option. */
export function LightBar() {
  // The lock is white.
  useWhiteLetters(!useIsLocked())
  return <StatusBar barStyle="light-content" />
}
