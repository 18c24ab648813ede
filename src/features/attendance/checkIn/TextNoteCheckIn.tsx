import { type Ref, useImperativeHandle, useState } from 'react'
import { View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Input } from '@/kit/fields/Input'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { rowStyles } from './ViewItemModal'

export type NoteField = { clear: () => void }

type TextNoteCheckInProps = {
  ref?: Ref<NoteField>
  onChangeText: (text: string) => void
  onFocusText?: () => void
  title?: string
  isHideIconLeft?: boolean
  isHideTitle?: boolean
  autoFocus?: boolean
  /** On its way, or arrived: nothing is lost by leaving. */
  isSent?: boolean
}

/** Holds its own text, so that typing draws nothing else. */
export function TextNoteCheckIn({ ref, onChangeText, onFocusText, title = 'Ghi chú', ...look }: TextNoteCheckInProps) {
  const [text, setText] = useState('')
  const change = (typed: string) => {
    setText(typed)
    onChangeText(typed)
  }
  useImperativeHandle(ref, () => ({ clear: () => change('') }))
  return (
    <View style={[rowStyles.row, rowStyles.border]}>
      <AskBeforeLeaving when={!!text.trim() && !look.isSent} />
      {!look.isHideIconLeft && <SvgCP.icon_text_note_checkIn />}
      <View style={rowStyles.texts}>
        {!look.isHideTitle && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={title} />}
        <Input
          aria-label={title}
          placeholder={`Nhập ${title.toLowerCase()}`}
          maxLength={200}
          autoFocus={look.autoFocus}
          value={text}
          onChangeText={change}
          onFocus={() => onFocusText?.()}
        />
      </View>
      {!!text.trim() && (
        <Pressable aria-label={`Xoá ${title.toLowerCase()}`} onPress={() => change('')}>
          <SvgCP.icon_close_input />
        </Pressable>
      )}
    </View>
  )
}
