/*
 * Lets a user accept a request or write its result, in one form with two modes. Accepting starts
 * with a classification: it leads either to an answer or to a department with perhaps a handler.
 * The answer path runs through `send`, which uploads, stores and, when an assessment came from the
 * sheet, completes; the other path runs through `assign`. Both go through `run`, so they share the
 * busy state, the error toast and the closing. `stored` remembers what got through, so that a
 * retry resumes after it.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { failureText } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { FormField } from '@/kit/fields/FormField'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { AnswerFields } from '@/record/page/AnswerFields'
import { type Answer, noAnswer, uploadAnswer } from '@/record/page/answer'
import { FormSheet } from '@/record/page/FormSheet'
import type { TFTicket } from '@/services/tasks/internalRequest'
import { TFProcessType, TFTicketStatus } from '@/services/tasks/internalRequestRules'
import { useAppState } from '@/store'
import { AddCPHandler, type Assignment } from './AddCPHandler'
import { AssessBottomSheet } from './AssessBottomSheet'
import { checkDepartMng } from './checkDepartMng'
import {
  type Assessment,
  acceptFor,
  acceptWithAnswer,
  completeRequest,
  Outcome,
  resultOfColleague,
  sendResult,
} from './steps'

/**
 * The rows take `isLast` from `index > 0`, which fits exactly two entries: with a third, the
 * second would count as last too.
 */
const classifications = [
  { id: TFProcessType.answered, name: 'Chỉ ghi nhận, không xử lý' },
  { id: TFProcessType.byDepartment, name: 'Có xử lý' },
]

type ChagreTicketProps = {
  isOpen: boolean
  data: TFTicket
  /** "chagre" accepts a request that waits; "final" writes the result of one that is accepted. */
  type: 'chagre' | 'final'
  close: () => void
  reloadData: () => unknown
  refrestList: (outcome: number) => unknown
}

/** Where a request is accepted and answered, and perhaps completed in the same go. */
export function ChagreTicket({ isOpen, data, type, close, reloadData, refrestList }: ChagreTicketProps) {
  const me = useAppState(state => state.app.colleague)
  // Undefined until a row is chosen; while accepting, that leaves the form without answer fields,
  // department picker or footer.
  const [processType, setProcessType] = useState<number>()
  const [answer, setAnswer] = useState(noAnswer)
  const [assignment, setAssignment] = useState<Assignment>({})
  const [isChecked, setIsChecked] = useState(false)
  const [isAssessing, setIsAssessing] = useState(false)
  /** What the service has already, after a completion that failed: another try must not accept a second time. */
  const [stored, setStored] = useState<Answer>()
  const accepts = type === 'chagre'
  const answers = !accepts || processType === TFProcessType.answered
  const assigns = processType === TFProcessType.byDepartment
  const { department, handler } = assignment
  // Only the user's own department asks for a person; for any other, the request goes to the
  // department without a handler.
  const needsHandler = !!department && isSameId(department.id, me?.mainPosition?.departmentId)

  const run = useAction((step: () => Promise<{ isDone: boolean; outcome?: number }>) => step(), {
    onSaved: ({ isDone, outcome }) => {
      // The step ended on a question or an alert, so the form stays open with its entries.
      if (!isDone) return
      if (outcome) refrestList(outcome)
      reloadData()
      close()
    },
    onFailed: caught => {
      ToastShow('error', failureText(caught))
      // A part of the step may be done, or a colleague was quicker.
      reloadData()
    },
  })
  /** `replaced`: a colleague's result that the user has agreed to write over. */
  const send = (assessment?: Assessment, replaced?: string): Promise<boolean> =>
    run(async () => {
      // Compared by identity: the same object means this very answer went through, so a retry goes
      // straight to the completion. An edited answer is a new object and is sent again, but with
      // `stored` set it takes the branch for results, as the acceptance is already done.
      if (stored !== answer) {
        const content = await uploadAnswer(answer)
        if (accepts && !stored) await acceptWithAnswer(data, me, content)
        else {
          const other = await resultOfColleague(data, me)
          // Consent covers one text only: having agreed to replace 'A', the user is asked again if
          // 'B' is there by now.
          if (other && other !== replaced) {
            reloadData()
            showAlert('Một đồng nghiệp vừa gửi kết quả cho phiếu này. Bạn có muốn thay bằng nội dung của mình?', [
              { text: 'Hủy' },
              { text: 'Thay thế', isDestructive: true, onPress: () => send(assessment, other) },
            ])
            return { isDone: false }
          }
          await sendResult(data.id, content)
        }
        // Has to come before the completion, whose failure would otherwise leave no trace that the
        // answer was stored.
        setStored(answer)
      }
      if (assessment) await completeRequest(data.id, assessment)
      // A completion outranks the rest: accepting with an assessment reports `completed`,
      // accepting without one `accepted`, and a mere result `answered`.
      return { isDone: true, outcome: assessment ? Outcome.completed : accepts ? Outcome.accepted : Outcome.answered }
    })
  const assign = () => {
    setIsChecked(true)
    // `isChecked` has been set first, so that the fields name what is missing when this stops.
    if (!department || (needsHandler && !handler)) return
    run(async () => {
      if (!(await checkDepartMng(department, data.createdBy))) return { isDone: false }
      // A handler chosen earlier may still be in the assignment after a switch to another
      // department, so it is dropped here.
      await acceptFor(data, me, department, needsHandler ? handler : undefined)
      return { isDone: true, outcome: Outcome.assigned }
    })
  }
  // An answer that was stored and not touched since can be left without a question. Files count
  // even without text.
  const isBegun = answer !== stored && (!!answer.text || answer.files.length > 0)
  /** A request is answered or given to a department: an answer that was begun goes. */
  const classify = (chosen: number) => {
    const change = () => {
      setProcessType(chosen)
      if (chosen === TFProcessType.byDepartment) setAnswer(noAnswer)
    }
    if (chosen !== TFProcessType.byDepartment || !isBegun) change()
    else
      showAlert('Nội dung phản hồi đã nhập sẽ bị xoá. Bạn có muốn tiếp tục không?', [
        { text: 'Hủy' },
        { text: 'Tiếp tục', isDestructive: true, onPress: change },
      ])
  }
  const reassign = (chosen: Assignment) => {
    setAssignment(chosen)
    setIsChecked(false)
  }
  const leave = () => {
    // After an acceptance whose completion failed, `onSaved` never ran, so the lists hear of the
    // acceptance on leaving.
    if (accepts && stored) refrestList(Outcome.accepted)
    close()
  }

  // Text is required even with files attached, and blanks don't count.
  const disabled = !answer.text.trim() || run.isBusy
  const footer = answers ? (
    <>
      <Button
        text={accepts ? 'Cập nhật' : 'Gửi'}
        hierarchy="secondary-gray"
        style={styles.button}
        disabled={disabled}
        onPress={() => send()}
      />
      <Button
        text={accepts ? 'Hoàn tất' : 'Gửi và Hoàn tất'}
        disabled={disabled}
        isLoading={run.isBusy}
        style={styles.button}
        onPress={() => setIsAssessing(true)}
      />
    </>
  ) : (
    assigns && <Button text="Cập nhật" isLoading={run.isBusy} onPress={assign} />
  )
  const resultTitle = data.status === TFTicketStatus.handling ? 'Kết quả xử lý' : 'Nội dung phản hồi'
  return (
    <FormSheet
      isFullHeight
      isOpen={isOpen}
      onClose={leave}
      title={accepts ? 'Tiếp nhận góp ý' : resultTitle}
      isBusy={run.isBusy}
      footer={footer}
    >
      <AskBeforeClosing when={isBegun} />
      {accepts && (
        <FormField isRequired label="Phân loại" contentStyle={styles.choices}>
          <View role="radiogroup" style={styles.rows}>
            {classifications.map((item, index) => (
              <ChoiceRow
                key={item.id}
                type="radio"
                item={{ ...item, disabled: !!stored }}
                isChosen={item.id === processType}
                isLast={index > 0}
                onPress={() => classify(item.id)}
              />
            ))}
          </View>
        </FormField>
      )}
      {answers && (
        <AnswerFields
          selectTextOnFocus
          label={accepts ? 'Nội dung phản hồi' : 'Nội dung kết quả'}
          value={answer}
          onChange={setAnswer}
        />
      )}
      {accepts && answers && (
        <Text
          color={colors.text.secondary}
          style={styles.hint}
          text="“Cập nhật” gửi phản hồi và giữ phiếu mở, “Hoàn tất” gửi rồi đóng phiếu."
        />
      )}
      {assigns && <AddCPHandler value={assignment} onChange={reassign} {...{ needsHandler, isChecked }} />}
      <AssessBottomSheet
        visible={isAssessing}
        isLoading={run.isBusy}
        onToggleAssessSheet={() => setIsAssessing(false)}
        onSubmit={assessment => {
          setIsAssessing(false)
          send(assessment)
        }}
      />
    </FormSheet>
  )
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 4 },
  hint: { marginHorizontal: 16 },
  choices: { gap: 0, paddingBottom: 0, paddingRight: 0 },
  /** The rows bring a margin of their own. */
  rows: { marginLeft: -20 },
})
