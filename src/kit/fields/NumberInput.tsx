import { useState } from 'react'
import { Platform } from 'react-native'
import { groupThousands, typedNumbers } from '@/core/text/typedNumber'
import { Input, type InputProps } from './Input'

type NumberInputProps = Omit<InputProps, 'value' | 'onChangeText'> & {
  /** A plain number: "1234.5", or nothing. */
  value: string
  onChangeNumber: (number: string) => void
}

/**
 * An amount, typed the Vietnamese or the English way: `<NumberInput value={price} onChangeNumber={setPrice} />`. What
 * is typed stands as it is until the field is left, which then shows the number with its commas.
 */
export function NumberInput({ value, onChangeNumber, onFocus, onBlur, ...rest }: NumberInputProps) {
  const [typing, setTyping] = useState<{ text: string; read: (text: string) => string }>()
  return (
    <Input
      // A Vietnamese iPhone's number pad has no minus.
      keyboardType={Platform.OS === 'ios' ? 'numbers-and-punctuation' : 'numeric'}
      {...rest}
      value={typing?.text ?? groupThousands(value)}
      onChangeText={text => {
        const { read } = typing ?? { read: typedNumbers(value) }
        setTyping({ text, read })
        onChangeNumber(read(text))
      }}
      onFocus={event => {
        // Without its commas: "250,000" less one zero would be 250.
        setTyping({ text: value, read: typedNumbers(value) })
        onFocus?.(event)
      }}
      onBlur={event => {
        setTyping(undefined)
        onBlur?.(event)
      }}
    />
  )
}
