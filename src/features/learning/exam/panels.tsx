import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ExamItem } from '@/services/ic/learning/exam'

export const notSavedText = (unsaved: ExamItem[]) =>
  unsaved.length ? `Câu ${unsaved.map(({ order }) => order).join(', ')} chưa được lưu.` : ''

const NotSaved = ({ unsaved }: { unsaved: ExamItem[] }) =>
  unsaved.length > 0 && <Text role="alert" color={colors.red} style={styles.text} text={notSavedText(unsaved)} />

type Panel = { isOpen: boolean; isBusy: boolean; onClose: () => void; onSubmit: () => void }

type SheetPanelProps = Panel & { name?: string; total: number; unsaved: ExamItem[]; children: ReactNode }

export const SheetPanel = ({ isOpen, isBusy, onClose, onSubmit, name, total, unsaved, children }: SheetPanelProps) => (
  <Sheet isOpen={isOpen} onClose={() => !isBusy && onClose()} title={name} pull="top">
    <Text color={colors.text.tertiary} style={styles.text} text={`${total} câu hỏi`} />
    <NotSaved unsaved={unsaved} />
    <ScrollView>{children}</ScrollView>
    <SheetFooter>
      <Button text="Nộp bài" isLoading={isBusy} onPress={onSubmit} />
    </SheetFooter>
  </Sheet>
)

type WarningProps = Panel & { onReview: () => void }

/** Before a submit that the learner may regret. */
export function Warning({ title, text, ...panel }: WarningProps & { title: string; text: string }) {
  const { isOpen, isBusy, onClose, onReview, onSubmit } = panel
  const review = () => {
    onClose()
    onReview()
  }
  return (
    <Sheet isOpen={isOpen} onClose={() => !isBusy && onClose()} title={title}>
      <Text color={colors.text.secondary} style={styles.text} text={text} />
      <SheetFooter>
        <Button text="Xem lại" hierarchy="secondary-gray" disabled={isBusy} onPress={review} />
        <Button text="Nộp luôn" isLoading={isBusy} onPress={() => onSubmit()} />
      </SheetFooter>
    </Sheet>
  )
}

export const MissingWarning = ({ missing, ...panel }: WarningProps & { missing: number }) => (
  <Warning
    {...panel}
    title="Thiếu câu"
    text={`Bạn còn thiếu ${missing} câu chưa trả lời. Bạn có chắc muốn nộp bài không?`}
  />
)

type TimeOverProps = {
  isOpen: boolean
  isBusy: boolean
  answered: number
  total: number
  unsaved: ExamItem[]
  onDone: () => void
}

export const TimeOverNotice = ({ isOpen, isBusy, answered, total, unsaved, onDone }: TimeOverProps) => (
  <Sheet isOpen={isOpen} onClose={onDone} title="Bài thi đã hết thời gian làm bài">
    <Text
      color={colors.text.secondary}
      style={styles.text}
      text={`Hệ thống ghi nhận bạn đã trả lời ${answered}/${total} câu.`}
    />
    <NotSaved unsaved={unsaved} />
    <SheetFooter>
      <Button text="Xem kết quả" isLoading={isBusy} onPress={onDone} />
    </SheetFooter>
  </Sheet>
)

type LeaveProps = {
  when: boolean
  title: string
  text: string
  confirmText: string
  isBusy: boolean
  /** What has to end first. The question stays when it says no. */
  mayLeave?: () => Promise<boolean>
}

export function LeaveConfirmation({ when, isBusy, mayLeave, ...texts }: LeaveProps) {
  const [wayOut, setWayOut] = useState<{ goOn: () => void }>()
  useBeforeLeaving(when, goOn => setWayOut({ goOn }))
  return (
    <ConfirmSheet
      {...texts}
      isOpen={when && !!wayOut}
      cancelText="Ở lại"
      disabled={isBusy}
      onClose={() => setWayOut(undefined)}
      onConfirm={async () => ((await mayLeave?.()) ?? true) && wayOut?.goOn()}
    />
  )
}

const styles = StyleSheet.create({ text: { textAlign: 'center', paddingHorizontal: 16, paddingBottom: 12 } })
