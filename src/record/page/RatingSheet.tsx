import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { AttachField, LongText } from './AnswerFields'
import { type Answer, noAnswer, type StoredFile, uploadFiles } from './answer'
import { FormSheet } from './FormSheet'
import { Stars } from './Stars'

export type Rating = Answer & { star: number }
export type SentRating = { star: number; text: string; attachments: StoredFile[] }

/** How a kind of ticket asks for its rating. */
export type RatingForm = {
  title: string
  sendText: string
  placeholder: string
  /** Over the stars. */
  prompt?: string
  /** The words for one to five stars. */
  labels?: string[]
  /** For the chosen mark, which is 0 at first. A press on one makes it the text, or adds it to what was typed. */
  suggestions: (star: number) => string[]
  /** One under another, not side by side. */
  stacksSuggestions?: boolean
  /** Otherwise a star is enough. */
  needsText?: boolean
}

type RatingSheetProps = {
  isOpen: boolean
  onClose: () => void
  form: RatingForm
  /** The rating that is being changed. */
  start?: Rating
  /** What `useAction` gives. The files are stored by then. After a failure the entries wait for the next opening. */
  onSend: (rating: SentRating) => Promise<boolean>
}

export function RatingSheet({ isOpen, onClose, form, start, onSend }: RatingSheetProps) {
  const [entered, setEntered] = useState<Rating>()
  /** "Hủy" gives up the rest. */
  const [keptText, setKeptText] = useState('')
  const first = start ?? { star: 0, ...noAnswer, text: keptText }
  const rating = entered ?? first
  const { star, text, files } = rating
  const change = (part: Partial<Rating>) => setEntered((old = first) => ({ ...old, ...part }))
  const suggest = (phrase: string) =>
    setEntered((old = first) => {
      const isTyped = !!old.text.trim() && ![0, 1, 2, 3, 4, 5].flatMap(form.suggestions).includes(old.text)
      if (isTyped && old.text.includes(phrase)) return old
      return { ...old, text: isTyped ? `${old.text.trimEnd()}\n${phrase}` : phrase }
    })
  const send = useAction(
    async () => ({ isSaved: await onSend({ star, text, attachments: await uploadFiles(files) }) }),
    ({ isSaved }) => {
      if (isSaved) {
        setEntered(undefined)
        setKeptText('')
      }
      onClose()
    },
  )
  const cancel = () => {
    if (!start) setKeptText(text)
    setEntered(undefined)
    onClose()
  }
  return (
    <>
      <AskBeforeLeaving when={!!entered && JSON.stringify(entered) !== JSON.stringify(first)} />
      <FormSheet
        isOpen={isOpen}
        onClose={onClose}
        title={form.title}
        isBusy={send.isBusy}
        footer={
          <>
            <Button text="Hủy" hierarchy="secondary-gray" disabled={send.isBusy} onPress={cancel} />
            <Button
              text={form.sendText}
              disabled={!star || (form.needsText && !text)}
              isLoading={send.isBusy}
              onPress={() => send()}
            />
          </>
        }
      >
        <View style={styles.stars}>
          {!!form.prompt && <Text color={colors.text.secondary} style={styles.centred} text={form.prompt} />}
          <Stars value={star} size={36} onChange={star => change({ star })} />
          {form.labels && (
            <Text
              preset={star ? 'App/Body/14 - Semi Bold' : 'default'}
              color={star ? undefined : colors.text.tertiary}
              style={styles.centred}
              text={form.labels[star - 1] ?? 'Chạm để chọn số sao'}
            />
          )}
        </View>
        <View style={form.stacksSuggestions ? styles.stacked : styles.suggestions}>
          {form.suggestions(star).map(suggestion => (
            <Pressable
              key={suggestion}
              reach={40}
              onPress={() => suggest(suggestion)}
              style={[styles.suggestion, suggestion === text && styles.taken]}
            >
              <Text color={colors.text.accent} style={styles.suggestionText} text={suggestion} />
            </Pressable>
          ))}
        </View>
        <LongText placeholder={form.placeholder} value={text} onChangeText={text => change({ text })} />
        <AttachField addText="+ Thêm ảnh, video" value={files} onChange={files => change({ files })} />
      </FormSheet>
    </>
  )
}

const styles = StyleSheet.create({
  stars: { gap: 4, padding: 12, borderRadius: borderRadius.card, backgroundColor: colors.background.primary },
  centred: { textAlign: 'center' },
  suggestions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  stacked: { alignItems: 'flex-start', gap: 8 },
  suggestion: {
    maxWidth: '100%',
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.blue20,
    backgroundColor: colors.background.primary,
  },
  suggestionText: { fontSize: 13 },
  taken: { borderColor: colors.blue, backgroundColor: colors.blue10 },
})
