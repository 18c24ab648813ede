import { View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { DateField } from '@/kit/dates/DateField'
import { TimeField } from '@/kit/dates/TimeField'
import { FormField } from '@/kit/fields/FormField'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { ETypeTimeLeave } from '@/services/hr/leaveRules'
import { clockOf } from './leavePeriod'
import { costOf, periodFault, pickTime, totalText } from './leaveRecord'
import { isInMonths } from './leaveTypes'
import type { ActualLeave } from './useGetActualLeave'
import type { LeaveFormState } from './useLeaveForm'

type Props = { form: LeaveFormState; actual: ActualLeave }

/** Start, end and total. Half a day and a leave by the hour have only one date. */
export function PeriodRows({ form, actual }: Props) {
  const { record, change, handleOnChangeDate } = form
  const isOneDay = record.isHourly || record.timeLeaveId !== ETypeTimeLeave.FULL
  const endsNextDay = record.to.slice(0, 10) > record.firstDay
  return (
    <View>
      <DateField
        position="first"
        label={isOneDay ? 'Ngày nghỉ' : 'Từ ngày'}
        isRequired
        value={record.firstDay}
        onChange={day => day && handleOnChangeDate('from', day)}
      />
      {!isOneDay && (
        <DateField
          position="middle"
          label="Đến ngày"
          isRequired
          value={record.lastDay}
          error={periodFault(record)}
          onChange={day => day && handleOnChangeDate('to', day)}
        />
      )}
      {record.isHourly &&
        (['from', 'to'] as const).map(key => (
          <TimeField
            key={key}
            position="middle"
            label={key === 'from' ? 'Từ giờ' : endsNextDay ? 'Đến giờ (hôm sau)' : 'Đến giờ'}
            isRequired
            value={clockOf(record[key])}
            error={key === 'to' && periodFault(record)}
            onChange={time => change(pickTime(record, key, time, form.terms))}
          />
        ))}
      <Total form={form} actual={actual} />
    </View>
  )
}

function Total({ form: { load, record, terms }, actual: { amount, isBusy, hasFailed, retry } }: Props) {
  const cost = amount === undefined ? undefined : costOf(record, amount, terms)
  const total = amount === undefined ? '-' : totalText(record, amount, terms)
  return (
    <FormField
      position="last"
      label="Tổng thời gian nghỉ phép"
      error={hasFailed && 'Chưa tính được ngày phép. Chạm để tính lại.'}
      onPress={hasFailed ? retry : undefined}
    >
      <Text
        preset="App/Body/16 - Regular"
        color={colors.text.tertiary}
        aria-live="polite"
        text={isBusy || load.isLoading ? 'Đang tính ngày phép...' : total}
      />
      {!!load.value && !record.isHourly && !isInMonths(record.leaveTypeId, terms) && (
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          text={[record.from, record.to].map(time => dayjs(time).format('HH:mm DD/MM')).join(' - ')}
        />
      )}
      {cost && (
        <Text
          preset="App/Caption/12 - Regular"
          color={cost.isTooMuch ? colors.labels.negative : colors.text.secondary}
          text={cost.text}
        />
      )}
    </FormField>
  )
}
