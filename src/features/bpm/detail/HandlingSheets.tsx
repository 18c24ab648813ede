import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { toggled } from '@/core/toggled'
import { Button } from '@/kit/buttons/Button'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { Input } from '@/kit/fields/Input'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import type { ProcessAction } from '@/services/tavro/process'
import { ConfirmersSheet } from '../common/ConfirmersSheet'
import { WaitingLine } from '../common/ItemCurrentAction'
import { QuestionSheet } from '../common/QuestionSheet'
import { getInputNeededActions } from '../engine/actions'
import type { FormSession } from '../engine/session'
import { roundsInHand } from './rules'
import type { Handling } from './useHandling'

type Props = { session: FormSession; handling: Handling }

export default function HandlingSheets(props: Props) {
  return (
    <>
      <RoundPicker {...props} />
      <RejectRoundSheet {...props} />
      <NoteSheet {...props} />
      <CancelSheet {...props} />
      <ReminderSheet {...props} />
    </>
  )
}

const closeButton = (onPress: () => void, disabled?: boolean) => (
  <Button text="Đóng" hierarchy="secondary-gray" disabled={disabled} onPress={onPress} />
)

function RoundPicker({ session, handling: { sheet, close, rounds } }: Props) {
  const [changed, setChanged] = useState<string[]>()
  const chosen = changed ?? session.selectedActionIds
  const { sections, permission } = session.form
  const onSelectRound = () => {
    session.selectRounds(chosen)
    close()
  }
  return (
    <QuestionSheet
      isOpen={sheet === 'rounds'}
      onClose={close}
      onClosed={() => setChanged(undefined)}
      title="Chọn vòng xử lý"
      text="Bạn có thể xử lý một hoặc nhiều vòng cùng lúc."
      isList
      buttons={
        <>
          {closeButton(close)}
          <Button text="Áp dụng" disabled={!chosen.length} onPress={onSelectRound} />
        </>
      }
    >
      {rounds.map(({ id, name }, index) => {
        const items = permission?.permissionConfirmer?.inputSectionItems
        const toFill = getInputNeededActions(rounds, sections, [id], items).flatMap(item => item.sectionNames)
        return (
          <ChoiceRow
            key={id}
            type="checkbox"
            item={{ id, name, description: toFill.length ? `Cần nhập: ${toFill.join(', ')}` : undefined }}
            isChosen={chosen.includes(id)}
            isLast={index === rounds.length - 1}
            onPress={() => setChanged((old = session.selectedActionIds) => toggled(old, id))}
          />
        )
      })}
    </QuestionSheet>
  )
}

function RejectRoundSheet({ session, handling: { sheet, close, onRejectRound } }: Props) {
  const [chosen, setChosen] = useState('')
  const [listed, setListed] = useState<ProcessAction>()
  return (
    <>
      <QuestionSheet
        isOpen={sheet === 'rejectRound'}
        onClose={close}
        onClosed={() => setChosen('')}
        title="Xác nhận từ chối phiếu"
        text="Vui lòng chọn vòng cần từ chối."
        isList
        buttons={
          <>
            {closeButton(close)}
            <Button text="Từ chối" destructive disabled={!chosen} onPress={() => onRejectRound(chosen)} />
          </>
        }
      >
        {roundsInHand(session).map(round => (
          <View key={round.id}>
            <ChoiceRow
              type="radio"
              item={round}
              isChosen={round.id === chosen}
              isLast
              onPress={() => setChosen(round.id === chosen ? '' : round.id)}
            />
            <View style={styles.waiting}>
              <WaitingLine action={round} formStatus={session.form.status} onShowAll={() => setListed(round)} />
            </View>
          </View>
        ))}
      </QuestionSheet>
      <ConfirmersSheet action={listed} onClose={() => setListed(undefined)} />
    </>
  )
}

function NoteSheet({ session, handling: { sheet, close, intent, note, setNote, outcome } }: Props) {
  const { isReject, actionIds } = intent
  const verb = isReject ? 'Từ chối' : 'Xác nhận'
  const label = isReject ? 'Lý do từ chối' : 'Ghi chú'
  const names = session.form.currentActions?.filter(({ id }) => actionIds.includes(id)).map(({ name }) => name)
  return (
    <QuestionSheet
      isOpen={sheet === 'note'}
      onClose={() => !outcome.isBusy && close()}
      title={`${verb} phiếu`}
      text={`Vòng: ${names?.join(', ')}`}
      buttons={
        <>
          {closeButton(close, outcome.isBusy)}
          <Button text={verb} destructive={isReject} isLoading={outcome.isBusy} onPress={outcome.start} />
        </>
      }
    >
      <Input
        aria-label={label}
        placeholder={`${label} (không bắt buộc)`}
        multiline
        value={note}
        onChangeText={setNote}
        style={styles.note}
      />
    </QuestionSheet>
  )
}

const CancelSheet = ({ session, handling: { sheet, close, onCancelForm } }: Props) => (
  <QuestionSheet
    isOpen={sheet === 'cancel'}
    onClose={close}
    title="Nhắc nhở!"
    text={
      <>
        Phiếu <Text preset="App/Body/14 - Semi Bold" text={session.form.code ?? ''} />
        {' sẽ được hủy và không thực hiện các bước xử lý tiếp theo. Bạn có chắc sẽ hủy phiếu?'}
      </>
    }
    buttons={
      <>
        {closeButton(close)}
        <Button text="Huỷ phiếu" destructive isLoading={onCancelForm.isBusy} onPress={() => onCancelForm()} />
      </>
    }
  />
)

const ReminderSheet = ({ handling: { nextRounds, onReminded } }: Props) => (
  <QuestionSheet
    isOpen={nextRounds.length > 0}
    onClose={onReminded}
    title="Nhắc nhở!"
    text="Bạn cũng là người xử lý vòng tiếp theo của phiếu này. Vui lòng kiểm tra thông tin để xử lý. "
    buttons={<Button text="Đã hiểu" onPress={onReminded} />}
  >
    {nextRounds.map(({ id, name, confirmationInfo }) => (
      <View key={id} style={styles.round}>
        <Text preset="App/Body/14 - Semi Bold" text={name} />
        <Text
          color={colors.text.secondary}
          text={`Thời hạn xử lý: ${formatDate(confirmationInfo?.deadline, 'DD/MM/YYYY HH:mm:ss')}`}
        />
      </View>
    ))}
  </QuestionSheet>
)

const styles = StyleSheet.create({
  waiting: { marginTop: -12, paddingLeft: 60, paddingRight: 20, paddingBottom: 8 },
  note: {
    minHeight: 88,
    maxHeight: 132,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: colors.gray40,
    borderRadius: borderRadius.input,
    textAlignVertical: 'top',
  },
  round: { padding: 12, borderRadius: borderRadius.input, backgroundColor: colors.background.secondary },
})
