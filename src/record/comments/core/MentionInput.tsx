import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Platform, StyleSheet, type TextInputInstance, View } from 'react-native'
import { Input } from '@/kit/fields/Input'
import { colors } from '@/kit/tokens'
import { type Draft, insertMention, keywordAt, shownText, typeInto } from './mentions'
import { SuggestionPanel } from './SuggestionPanel'
import type { Generation, Suggestion } from './useSuggestions'

export type Focusable = { focus: () => void }

type MentionInputProps = {
  /** `draftToHtml(draft)` is the content to send, `draft.tags` are those who stand in it: whole suggestion records. */
  draft: Draft
  onChange: (draft: Draft) => void
  /** Another one from the moment in which a comment is sent, and for each that is edited. */
  textKey?: string | number
  generation?: Generation
  placeholder?: string
  /** Between the suggestions and the field: a banner, the attachment. */
  children?: ReactNode
  /** Beside the field: the buttons that attach and send. */
  left?: ReactNode
  right?: ReactNode
  ref?: Ref<Focusable>
}

/** The field of a comment, in which "@" offers colleagues. */
export function MentionInput({
  draft,
  onChange,
  textKey,
  generation = 'newer',
  placeholder = 'Viết bình luận...',
  children,
  left,
  right,
  ref,
}: MentionInputProps) {
  const field = useRef<TextInputInstance>(null)
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }), [])
  // A text that was put in from outside, as for an edit, offers nobody.
  const [typed, setTyped] = useState<{ value: string; caret: number }>()
  const caret = typed?.value === draft.value ? typed.caret : undefined
  // After a mention that was put into the middle. The writer's next move takes over.
  const [place, setPlace] = useState<{ start: number; end: number }>()
  const pick = (person: Suggestion) => {
    const next = insertMention(draft, caret!, person)
    const rest = shownText(draft).slice(caret).replace(/^ /, '')
    const at = shownText(next).length - rest.length
    setPlace({ start: at, end: at })
    onChange(next)
    field.current?.focus()
  }
  return (
    <View style={styles.box}>
      <SuggestionPanel
        keyword={caret === undefined ? undefined : keywordAt(draft, caret)}
        generation={generation}
        onPick={pick}
      />
      {children}
      <View style={styles.row}>
        {left}
        <View style={styles.frame}>
          <Input
            // An iPhone corrects the last word as a field is left or emptied, and puts the whole text back with it.
            key={Platform.OS === 'ios' ? textKey : undefined}
            ref={field}
            multiline
            aria-label={placeholder}
            placeholder={placeholder}
            value={shownText(draft)}
            selection={place}
            onSelectionChange={() => setPlace(undefined)}
            onChangeText={text => {
              const next = typeInto(draft, text)
              setTyped({ value: next.draft.value, caret: next.caret })
              onChange(next.draft)
            }}
            style={styles.input}
          />
        </View>
        {right}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // The suggestions give way where the keyboard leaves too little room for them and a long comment.
  box: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'flex-end', paddingHorizontal: 8, paddingVertical: 8, gap: 2 },
  frame: { flex: 1, borderRadius: 22, backgroundColor: colors.background.secondary },
  input: { maxHeight: 132, paddingHorizontal: 14, paddingVertical: 11 },
})
