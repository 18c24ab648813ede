import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { Icon } from '@/kit/icons/Icon'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { BudgetRows } from '@/record/page/BudgetRows'
import { findColleague } from '@/services/hr/useColleague'
import { VelmoraTavro } from '@/services/tavro'
import { EBMSCheckBudgetResponseCode as Code } from '@/services/tavro/enums'
import type { ConcurrencyWarning } from '@/services/tavro/handling'
import { CardProfileTavro } from '../common/CardProfileTavro'
import { QuestionSheet } from '../common/QuestionSheet'
import { budgetMessages, budgetRowsOf, canMark, markBudgetErrors } from './budget'
import { type Choices, defaultChoices, roundsToStaff, withConfirmers } from './confirmers'
import { Error802Message } from './Error802Message'
import { error802 } from './error802'
import type { OutcomeProps } from './OutcomeSheets'

export default function Sheets(props: OutcomeProps) {
  return (
    <>
      <SelectApprover {...props} />
      <BudgetCheck {...props} />
      <Concurrently {...props} />
    </>
  )
}

const closeButton = ({ close, isBusy }: OutcomeProps['outcome']) => (
  <Button text="Đóng" hierarchy="secondary-gray" disabled={isBusy} onPress={close} />
)

function SelectApprover({ outcome }: OutcomeProps) {
  const next = outcome.question?.nextStep
  const [changed, setChanged] = useState<Choices>({})
  const choices = { ...(next && defaultChoices(next)), ...changed }
  const rounds = next ? roundsToStaff(next) : []
  // Nobody can choose between people without names.
  const names = useLoad(
    async () => ({ data: await Promise.all(rounds.flatMap(({ people }) => people).map(findColleague)) }),
    [next],
  )
  const form = next && withConfirmers(next, choices)
  const submit = () => form && outcome.goOn({ form, isSkipGenerateConfirmerForNextStep: true })
  return (
    <QuestionSheet
      isOpen={!!next}
      onClose={outcome.close}
      onClosed={() => setChanged({})}
      title="Xác định người xử lý"
      text="Hệ thống tìm thấy nhiều người xử lý vui lòng chọn 1: "
      isList
      buttons={
        <>
          {closeButton(outcome)}
          <Button
            text="Đồng ý"
            disabled={!names.value || !Object.keys(choices).length}
            isLoading={outcome.isBusy}
            onPress={submit}
          />
        </>
      }
    >
      <LoadView load={names}>
        {() =>
          rounds.map(({ id, name = '', people }) => (
            <View key={id} role="radiogroup" aria-label={name}>
              <Text preset="App/Heading/H3" style={styles.round} text={name} />
              {people.map((zeniId, index) => (
                <ChoiceRow
                  key={zeniId}
                  type="radio"
                  item={{ id: zeniId, name: '' }}
                  isChosen={choices[id] === zeniId}
                  isLast={index === people.length - 1}
                  onPress={() => setChanged(old => ({ ...old, [id]: zeniId }))}
                >
                  <CardProfileTavro zeniId={zeniId} showInfo showStatus disablePress />
                </ChoiceRow>
              ))}
            </View>
          ))
        }
      </LoadView>
    </QuestionSheet>
  )
}

function BudgetCheck({ outcome, contactName }: OutcomeProps) {
  const { session, question, close, goOn, isBusy, onMarked } = outcome
  const result = question?.budget
  const isCreating = session?.variant === 'creating'
  const isWarning = result?.responseCode === Code.warning
  const isMarkable = !!session && !!result && canMark(session, result)
  const report = session && result?.responseCode === Code.error802 ? error802(session.form) : undefined
  const mark = () => {
    const first = session && result && markBudgetErrors(session, result)
    close()
    if (first) onMarked?.(first)
  }
  const proceed = () => (question?.isTrial ? close() : goOn({ isIgnoreCheckBudgetWarning: true }))
  return (
    <QuestionSheet
      isOpen={!!result}
      onClose={close}
      title="Kiểm tra ngân sách sử dụng"
      pull="nowhere"
      hasHandle={false}
      buttons={
        isMarkable ? (
          <>
            {closeButton(outcome)}
            <Button text="Xem thông tin lỗi" onPress={mark} style={styles.wide} />
          </>
        ) : isWarning && (isCreating || !question?.isTrial) ? (
          <>
            {closeButton(outcome)}
            <Button text="Tiếp tục" isLoading={isBusy} onPress={proceed} />
          </>
        ) : (
          <Button text="Đã hiểu" onPress={close} />
        )
      }
    >
      {result && (
        <View style={[styles.notice, !isWarning && styles.refusal]}>
          <Icon name="alert_triangle" size={20} color={isWarning ? colors.labels.warning : colors.red} />
          <View style={styles.texts}>
            {report ? (
              <Error802Message report={report} />
            ) : (
              budgetMessages(result).map((text, index) => <Text key={index} text={text} />)
            )}
          </View>
        </View>
      )}
      {(report?.hasUnequalTables || (!isWarning && !isMarkable)) && (
        <Text color={colors.text.secondary}>
          {'Vui lòng liên hệ người phụ trách quy trình '}
          {isCreating ? (
            <Text preset="App/Body/14 - Semi Bold" text={contactName || '-'} />
          ) : (
            session && <FlowContact flowId={session.form.flowId} />
          )}
          {' để biết thêm thông tin.'}
        </Text>
      )}
      {!!result?.records?.length && <BudgetRows rows={budgetRowsOf(result)} />}
    </QuestionSheet>
  )
}

/** Not whoever is in charge of the form: that is mostly the one who asks for the money. */
function FlowContact({ flowId }: { flowId: string }) {
  const flow = useLoad(() => VelmoraTavro.getFlowDetail(flowId), [flowId]).value
  const [contact] = flow?.listPersonInCharge ?? []
  return !!contact && <CardProfileTavro zeniId={contact.zeniId} name={contact.fullName} />
}

const warningText = ({ message, formCode }: ConcurrencyWarning) =>
  message || (formCode ? `Phiếu ${formCode} cũng đang được xử lý.` : 'Một phiếu khác cũng đang được xử lý.')

const Concurrently = ({ outcome }: OutcomeProps) => (
  <QuestionSheet
    isOpen={!!outcome.question?.warnings}
    onClose={outcome.close}
    title="Cảnh báo xử lý đồng thời"
    text="Có phiếu khác liên quan đến cùng nội dung. Bạn vẫn muốn tiếp tục?"
    buttons={
      <>
        {closeButton(outcome)}
        <Button text="Tiếp tục" isLoading={outcome.isBusy} onPress={() => outcome.goOn({ isSkipWarning: true })} />
      </>
    }
  >
    {outcome.question?.warnings?.map((warning, index) => (
      <View key={index} style={styles.notice}>
        <Icon name="alert_triangle" size={20} color={colors.labels.warning} />
        <Text style={styles.texts} text={warningText(warning)} />
      </View>
    ))}
  </QuestionSheet>
)

const styles = StyleSheet.create({
  round: { paddingHorizontal: 20, paddingTop: 8 },
  notice: { flexDirection: 'row', gap: 10, padding: 12, borderRadius: 10, backgroundColor: colors.yellow10 },
  refusal: { backgroundColor: colors.red10 },
  texts: { flex: 1, gap: 4 },
  wide: { flex: 2 },
})
