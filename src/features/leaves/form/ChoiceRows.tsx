import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { PickField, type PickFieldProps } from '@/kit/fields/PickField'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import type { Named } from '@/services/hr/attendance/shift'
import type { LeaveApprover } from '@/services/hr/leave/terms'
import { timeModeChoices } from '@/services/hr/leave/timeMode'
import { allowsHalfDays } from './leavePeriod'
import { chooseShift, chooseTimeMode, chooseType, shiftOf, timeModeFault, wholeDaysOnly } from './leaveRecord'
import { isInMonths, isRegime, mainTypes, regimeEntry, regimeKinds, usableOf } from './leaveTypes'
import type { LeaveFormState } from './useLeaveForm'

const loadingText = 'Đang tải dữ liệu'
const noApprover = 'Không tìm thấy người duyệt'

type ListRowProps = PickFieldProps & {
  items: (Choice & Named)[]
  chosenId: number | undefined
  onChoose: (id: number) => void
  /** Shown while no item is chosen. */
  otherwise?: string
  emptyText?: string
  /** Over the list. */
  children?: ReactNode
}

function ListRow({ items, chosenId, onChoose, otherwise, emptyText, children, ...field }: ListRowProps) {
  const [isOpen, setIsOpen] = useState(false)
  const chosen = items.find(({ id }) => isSameId(id, chosenId))
  return (
    <>
      <PickField {...field} text={chosen?.name ?? otherwise} onPress={() => setIsOpen(true)} />
      <ChoiceSheet
        title={field.label}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        items={items}
        chosen={chosen}
        emptyText={emptyText}
        onChoose={({ id }) => onChoose(id)}
      >
        {children}
      </ChoiceSheet>
    </>
  )
}

const Hint = ({ text, side = 'center' }: { text: string; side?: 'center' | 'right' }) => (
  <Text
    preset="App/Caption/12 - Regular"
    color={colors.text.tertiary}
    style={[styles.hint, { textAlign: side }]}
    text={text}
  />
)

/** Shift, type, regime kind, sickness and time mode. */
export function TypeRows({ form: { load, terms, record, change } }: { form: LeaveFormState }) {
  const { leaveTypeId } = record
  const waiting = load.isLoading ? loadingText : undefined
  const withBalance = ({ id, name }: Named) => {
    const usable = usableOf(id, terms)
    return { id, name, detail: usable && isInMonths(id, terms) ? `${usable} tháng` : usable }
  }
  const onType = (id: number) => change(chooseType(record, id, terms))
  const hasKinds = isRegime(leaveTypeId, terms)
  const hasModes = !record.isHourly && !isInMonths(leaveTypeId, terms)
  const hasHalves = allowsHalfDays(shiftOf(record, terms))
  const balanceHint = <Hint text="Số phép khả dụng" side="right" />
  return (
    <View>
      <ListRow
        position="first"
        label="Ca làm việc"
        isRequired
        disabled={terms.isShiftFixed}
        items={terms.shifts}
        chosenId={record.shiftId}
        otherwise={waiting ?? terms.leave?.shiftName}
        onChoose={id => change(chooseShift(record, id, terms))}
      />
      <ListRow
        position="middle"
        label="Loại phép"
        isRequired
        items={mainTypes(terms).map(withBalance)}
        chosenId={hasKinds ? regimeEntry.id : leaveTypeId}
        otherwise={waiting ?? terms.leave?.leaveTypeName}
        onChoose={onType}
      >
        {balanceHint}
      </ListRow>
      {hasKinds && (
        <ListRow
          position="middle"
          label="Loại chế độ"
          isRequired
          items={regimeKinds(terms).map(withBalance)}
          chosenId={leaveTypeId}
          onChoose={onType}
        >
          {balanceHint}
        </ListRow>
      )}
      <ChoiceField
        position={hasModes ? 'middle' : 'last'}
        label="Loại bệnh"
        load={async () => dataOf(await VelmoraHr.getSickTypes())}
        chosen={record.sickKind}
        onChoose={sickKind => change({ sickKind })}
        onClear={() => change({ sickKind: undefined })}
      />
      {hasModes && (
        <ListRow
          position="last"
          label="Thời gian nghỉ"
          isRequired
          items={hasHalves ? timeModeChoices : timeModeChoices.slice(0, 1)}
          chosenId={record.timeLeaveId}
          error={timeModeFault(record, terms)}
          onChoose={id => change(chooseTimeMode(record, id, terms))}
        >
          {!hasHalves && <Hint text={wholeDaysOnly} />}
        </ListRow>
      )}
    </View>
  )
}

const asChoice = ({ id, userId, fullName, mainPosition }: LeaveApprover) => ({
  id,
  name: [userId, fullName, mainPosition?.jobtitleName].filter(Boolean).join(' - '),
})

export function ApproverRow({ form: { load, terms, record, change } }: { form: LeaveFormState }) {
  const { approvers, leave } = terms
  const none = approvers ? noApprover : 'Chưa tải được người duyệt'
  return (
    <ListRow
      position="first"
      label="Người duyệt trực tiếp"
      items={(approvers ?? []).map(asChoice)}
      chosenId={record.approverId}
      otherwise={load.isLoading ? loadingText : leave?.approverName || (approvers?.length ? undefined : none)}
      emptyText={none}
      onChoose={approverId => change({ approverId })}
    />
  )
}

const styles = StyleSheet.create({ hint: { paddingHorizontal: 20, paddingBottom: 4 } })
