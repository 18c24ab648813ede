import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { Button } from '@/kit/buttons/Button'
import { Input } from '@/kit/fields/Input'
import { Icon } from '@/kit/icons/Icon'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { EnumLnDExamItemType as Kind } from '@/services/ic/learning/codes'
import type { ExamItem } from '@/services/ic/learning/exam'
import { QuestionPicture, Wording } from './QuestionCard'
import { Caption, field } from './reviews'

type TextEditorProps = {
  /** It is open while there is one. */
  question?: ExamItem
  given: string
  isLocked?: boolean
  onDone?: (question: ExamItem, text: string) => void
  onClose: () => void
}

/** Where an essay or a missing word is typed. Only "Hủy" drops the text: a swipe takes it as "Xong" does. */
export function TextEditor({ question, given, isLocked, onDone, onClose }: TextEditorProps) {
  const [drafts, setDrafts] = useState<Record<string, string | undefined>>({})
  const [isFocused, setIsFocused] = useState(false)
  const scroller = useRef<ScrollViewInstance>(null)
  const text = (question && drafts[question.id]) ?? given
  const setText = (draft?: string) => question && setDrafts({ ...drafts, [question.id]: draft })
  const isWord = question?.questionType === Kind.WordFill
  const canConfirm = !isWord || !!text

  /** What was given before a text that isn't finished went to the sheet. */
  const before = useRef<string>(undefined)

  function close() {
    before.current = undefined
    setText(undefined)
    setIsFocused(false)
    onClose()
  }
  function confirm() {
    if (question) onDone?.(question, text)
    close()
  }
  function cancel() {
    if (question && before.current !== undefined) onDone?.(question, before.current)
    close()
  }
  const leave = () => (canConfirm && text !== given ? confirm() : close())
  // A phone may end the application while people are elsewhere, as during a call, and the exam's time runs on.
  const keep = useEffectEvent(() => {
    if (!question || isWord || text === given) return
    before.current ??= given
    onDone?.(question, text)
  })
  useEffect(() => onVisibilityChange(isVisible => !isVisible && keep()), [])
  // What is being typed when the time runs out counts.
  useEffect(() => {
    if (isLocked && question) leave()
  }, [isLocked])
  // The keyboard takes a moment to come.
  useEffect(() => {
    if (!isFocused) return
    const timer = setTimeout(() => scroller.current?.scrollToEnd(), isWord ? 300 : 0)
    return () => clearTimeout(timer)
  }, [isFocused, isWord])

  return (
    <Sheet isOpen={!!question} onClose={leave} title={`Câu hỏi số ${question?.order ?? 0}`} pull="top">
      <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Wording name={question?.name} description={question?.description} />
        {!!question?.attachment?.url && <QuestionPicture url={question.attachment.url} />}
        {isWord && <Caption text="Câu trả lời" />}
        <View style={[field.box, isFocused && styles.focused]}>
          <Input
            multiline
            wraps={isWord}
            aria-label="Câu trả lời"
            placeholder={isWord ? 'Nhập đáp án của bạn...' : 'Nhập câu trả lời...'}
            autoCorrect={!isWord}
            value={text}
            // An iPhone's curly apostrophe would count as another letter.
            onChangeText={typed => setText(isWord ? typed.replace(/[‘’]/g, "'") : typed)}
            onFocus={() => setIsFocused(true)}
            onBlur={() => setIsFocused(false)}
            style={[field.text, !isWord && styles.essay]}
          />
          {isWord && !!text && <Icon name="x_circle" size={20} aria-label="Xoá" onPress={() => setText('')} />}
        </View>
      </ScrollView>
      <SheetFooter>
        <Button text="Hủy" hierarchy="secondary-gray" onPress={cancel} />
        <Button text="Xong" disabled={!canConfirm} onPress={confirm} />
      </SheetFooter>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  content: { gap: 10, paddingHorizontal: 16, paddingBottom: 8 },
  focused: { borderColor: '#2979FF' },
  essay: { minHeight: 140 },
})
