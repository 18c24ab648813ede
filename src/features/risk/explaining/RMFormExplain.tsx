/*
 * Collects a department's answer and sends it, for the ticket as a whole or for a single order.
 * The route's group type settles which of the two it is and whether a fault can be agreed to.
 * `useAsked` holds the department as it was asked; `answered` joins it with the route's choices,
 * and both the shown explanation and `sendAnswer` work from that. A refused or lost answer calls
 * `showAnew`, while text and files stay in this component's state, so the user can send them
 * again.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { FormField } from '@/kit/fields/FormField'
import { RadioCard } from '@/kit/fields/RadioCard'
import type { MediaItem } from '@/kit/media/mediaItem'
import { ProofFiles } from '@/kit/media/ProofFiles'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { LongText } from '@/record/page/AnswerFields'
import { uploadOrFail } from '@/services/files/upload'
import { groupIncident } from '@/services/tasks/risk/codes'
import type { RMExplanation, RMHandleableDepartment } from '@/services/tasks/risk/records'
import { checkDeadline, getExplanationResultLast } from '@/services/tasks/risk/rules'
import { boundActions } from '@/store'
import { DeadlineLine } from '../shared/DeadlineLine'
import { convertToHtmlStringRM } from '../shared/text'
import { useAsked } from '../shared/useAsked'
import { AskedAgain } from './AskedAgain'
import { agreement, explanationOf, openIn, sendAnswer, sendFailed } from './answers'
import { OthersLink } from './ExplanatoryContent'

/**
 * `isChosen` is true for 'agree' alone, and as it starts false, the form opens on the dispute with
 * its fields.
 */
const choices = [
  { id: 'disagree', name: 'Không đồng ý lỗi' },
  { id: 'agree', name: 'Đồng ý lỗi' },
]

/** A department explains a ticket, or one of its orders. */
export default function RMFormExplain({ route: { params } }: ScreenProps<'RMFormExplain'>) {
  const { handleableDepartment: shown, groupIncidentType, isPeculiarity, isConfirmResponsibility } = params
  // A missing group type counts as whole. The id is dropped then, even if the route has one, so
  // that `explanationOf` falls back to the last explanation with the department's own status.
  const isWhole = isPeculiarity || !groupIncidentType || groupIncidentType === groupIncident.oneIncident
  const about = { isPeculiarity, explanationId: isWhole ? undefined : params.explanationId }
  // `openIn` gives undefined once the explanation is gone from the ticket or has been explained.
  const { asked: department, showAnew } = useAsked(shown.ticketId, shown, ticket =>
    openIn(ticket, { ...about, department: shown }),
  )
  const answered = { ...about, department }
  const explanation = explanationOf(answered)
  // Only a single order in `multilineIncident` has a fault to agree to. If the route says that it
  // is agreed already, the choice isn't shown.
  const isAboutFault = !isWhole && groupIncidentType === groupIncident.multilineIncident
  const [isChosen, setIsChosen] = useState(false)
  const isAgreed = isAboutFault && (isConfirmResponsibility || isChosen)
  const [text, setText] = useState('')
  const [files, setFiles] = useState<MediaItem[]>([])
  const send = useAction(
    async () => {
      // An agreement goes out at once, without any text or files entered before the choice was
      // changed.
      if (isAgreed) return sendAnswer(agreement, answered)
      // The upload comes first because the result carries the uploaded files; if it fails, nothing
      // is sent.
      const attachments = await uploadOrFail(files)
      const result = { attachments, content: convertToHtmlStringRM(text) }
      // A plain explanation leaves `isConfirmResponsibility` out: a false there would be shown as
      // a disputed fault.
      return sendAnswer(isAboutFault ? { ...result, isConfirmResponsibility: false } : result, answered)
    },
    {
      success: 'Cập nhật kết quả thành công.',
      failure: sendFailed,
      onRefusedOrLost: showAnew,
      onSaved: () => boundActions.task.setRmReloadDetail(true),
      onDone: finish,
    },
  )
  const words = isAboutFault
    ? { label: 'Lý do', placeholder: 'Nhập lý do' }
    : { label: 'Nội dung giải trình', placeholder: 'Nhập nội dung giải trình' }
  // Spaces alone don't enable the button, but they do make `AskBeforeLeaving` ask. The cover comes
  // last in the form so that it lies over the fields while sending and takes their touches.
  return (
    <Screen
      title="Giải trình"
      backIcon="x_close"
      scrolls
      footer={
        <Button text="Cập nhật" disabled={!isAgreed && !text.trim()} isLoading={send.isBusy} onPress={() => send()} />
      }
    >
      <Subject department={department} explanation={explanation} isWhole={isWhole} />
      <View style={styles.form}>
        {isAboutFault && !isConfirmResponsibility && (
          <View style={styles.choice}>
            <Text preset="App/Body/14 - Semi Bold" style={styles.label}>
              {'Xác nhận lỗi '}
              <Text color={colors.red} text="*" />
            </Text>
            <RadioCard
              items={choices}
              chosen={isAgreed ? 'agree' : 'disagree'}
              onChoose={({ id }) => setIsChosen(id === 'agree')}
            />
          </View>
        )}
        {!isAgreed && (
          <View style={styles.fields}>
            <LongText isRequired {...words} value={text} onChangeText={setText} />
            <FormField>
              <ProofFiles withFiles value={files} onChange={setFiles} />
            </FormField>
          </View>
        )}
        {send.isBusy && <View style={styles.cover} />}
      </View>
      <AskBeforeLeaving when={!!text || files.length > 0} />
    </Screen>
  )
}

type SubjectProps = {
  department: RMHandleableDepartment
  explanation: RMExplanation | undefined
  isWhole: boolean
}

/** What is explained, until when, and why once more. */
function Subject({ department, explanation, isWhole }: SubjectProps) {
  const { departmentName } = department
  // Without an explanation, the department's own status and deadline stand in.
  const { status, deadline } = explanation ?? department
  const rejected = explanation && getExplanationResultLast([explanation], status)
  // One element for two places: inside `AskedAgain` after a rejection, by itself otherwise, so a
  // department without a rejected result still sees the deadline.
  const due = <DeadlineLine label="Thời hạn đề xuất:" deadline={deadline} isLate={checkDeadline(status, deadline)} />
  return (
    <Card title={isWhole ? departmentName : `Đơn ${explanation?.orderCode ?? ''}`}>
      <View style={styles.subject}>
        {!isWhole && <Text color={colors.text.secondary} text={departmentName} />}
        {rejected ? <AskedAgain rejected={rejected}>{due}</AskedAgain> : due}
        <OthersLink departmentName={departmentName} explanation={explanation} shown={0} />
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  subject: { gap: 8, paddingBottom: 8 },
  form: { gap: 12 },
  choice: { gap: 8 },
  label: { paddingHorizontal: 16 },
  fields: { gap: 12, paddingHorizontal: 16 },
  cover: { position: 'absolute', inset: 0, backgroundColor: colors.background.secondary, opacity: 0.5 },
})
