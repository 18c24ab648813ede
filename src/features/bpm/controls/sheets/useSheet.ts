import { useState } from 'react'
import { Keyboard } from 'react-native'
import type { Field } from '../field'

export type FieldSheetProps = { field: Field; isOpen: boolean; onClose: () => void; onClosed: () => void }

/** A field's sheet exists, and has `props`, only from its opening until it has left the screen. */
export function useSheet(field: Field) {
  const [state, setState] = useState<'open' | 'leaving'>()
  const props: FieldSheetProps | undefined = state && {
    field,
    isOpen: state === 'open',
    onClose() {
      setState(old => old && 'leaving')
      field.setIsFocus(false)
    },
    onClosed: () => setState(undefined),
  }
  const open = () => {
    Keyboard.dismiss()
    setState('open')
    field.setIsFocus(true)
  }
  return { open, props }
}
