import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { formatLocalTime } from '@/core/time/formatTime'
import { ApprovalFilter } from '@/features/attendance/shared/ApprovalFilter'
import { DateField } from '@/kit/dates/DateField'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { PickField } from '@/kit/fields/PickField'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { type Condition, checkEnableBtn, defaultCondition } from './condition'

/** Narrows the approver's lists of leaves. */
export default function Filter({ route }: ScreenProps<'FilterApprovedLeaves'>) {
  const { condition: applied, onApply } = route.params ?? {}
  const [chosen, setChosen] = useState(applied)
  const [reloadFilter, setReloadFilter] = useState(false)
  const condition = chosen ?? defaultCondition()
  const change = (more?: Partial<Condition>) => {
    setChosen(more && { ...condition, ...more })
    setReloadFilter(!more)
  }
  const isAcceptable = checkEnableBtn(condition)

  const date = (label: string, key: 'valueFromDate' | 'valueToDate', position: 'first' | 'last', error?: string) => {
    const day = condition[key].replaceAll('/', '-')
    const frame = { label, position, error, isRequired: true }
    return (
      <DateField
        {...frame}
        value={day}
        onChange={picked => picked && change({ [key]: picked.replaceAll('-', '/') })}
        renderRow={open => (
          <PickField {...frame} text={formatLocalTime(day, 'DD/MM/YYYY')} icon="calendar" onPress={open} />
        )}
      />
    )
  }
  return (
    <ApprovalFilter
      canReset={!!chosen}
      onReset={() => change()}
      canApply={isAcceptable}
      onApply={() => onApply?.({ conditionProps: condition, reloadFilter })}
    >
      <View style={styles.group}>
        {date('Từ ngày', 'valueFromDate', 'first')}
        {date(
          'Đến ngày',
          'valueToDate',
          'last',
          isAcceptable ? undefined : 'Ngày kết thúc không được trước ngày bắt đầu',
        )}
      </View>
      <View style={styles.group}>
        <ChoiceField<Choice>
          label="Loại phép"
          position="first"
          load={async () => dataOf(await VelmoraHr.getLeaveTypes())}
          chosen={condition.leaveType}
          onChoose={leaveType => change({ leaveType })}
          onClear={() => change({ leaveType: undefined })}
        />
        <ChoiceField<Choice>
          label="Đơn vị"
          position="middle"
          isMultiple
          load={async () => dataOf(await VelmoraHr.getApproveDepartments())}
          chosen={condition.departments}
          onChoose={departments => change({ departments })}
        />
        <ChoiceField<Choice>
          label="Chức danh"
          position="last"
          load={async () => dataOf(await VelmoraHr.getJobtitleList())}
          chosen={condition.jobPosition}
          onChoose={jobPosition => change({ jobPosition })}
          onClear={() => change({ jobPosition: undefined })}
        />
      </View>
    </ApprovalFilter>
  )
}

const styles = StyleSheet.create({ group: { paddingHorizontal: 16, paddingBottom: 12 } })
