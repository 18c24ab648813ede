/*
 * Draws the day, shift, approval option and times of a new record, and passes each change to the
 * setters of the info object. It keeps no picks of its own, only which sheet is open. The total
 * and the times shown are derived by useShiftInfo, so they follow a change of day, shift or option
 * at the next render.
 */
import type { Dayjs } from 'dayjs'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { DateField } from '@/kit/dates/DateField'
import { TimeField } from '@/kit/dates/TimeField'
import { FormField } from '@/kit/fields/FormField'
import { PickField } from '@/kit/fields/PickField'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { customOption, frameOn } from '../../shared/approveOptions'
import { type useShiftInfo, wrongOrder } from './useShiftInfo'

export function ShiftInfo({ info, hasDepartment }: { info: ReturnType<typeof useShiftInfo>; hasDepartment: boolean }) {
  const { day, shift, option, time, times } = info
  // One value for both sheets, so they can't be open together.
  const [sheet, setSheet] = useState<'shift' | 'option'>()
  const close = () => setSheet(undefined)
  // Only the custom option unlocks the time fields. The comparison is by identity, and with no
  // option yet the fields are locked too.
  const isFixed = option !== customOption
  // The hook has already dropped shifts without a frame on this day, so a frame is found for each
  // one here. The description shows its hours under the name.
  const shifts = info.shifts.map(one => {
    const frame = frameOn(one, day)
    return { ...one, description: `${frame?.checkInTime} - ${frame?.checkOutTime}` }
  })
  // The shifts depend on the department, so without one a toast takes the place of an empty sheet.
  const openShifts = () => {
    if (!hasDepartment) return ToastShow('error', 'Vui lòng chọn đơn vị.')
    setSheet('shift')
  }
  // Compares whole days, not hours. For a span from 22:00 to 06:00 the next morning, the start
  // keeps its plain label and the end gets "(hôm sau)".
  const nextDay = (label: string, moment?: Dayjs) => (moment?.isAfter(day, 'day') ? `${label} (hôm sau)` : label)
  return (
    <View>
      <DateField
        label="Ngày làm việc"
        position="first"
        isRequired
        value={day}
        max={dayjs().format('YYYY-MM-DD')}
        onChange={info.setDay}
      />
      <PickField
        label="Ca làm việc"
        position="middle"
        isRequired
        text={shift?.name}
        error={info.offered.failure?.message}
        onPress={openShifts}
      />
      <PickField
        label="Kiểu duyệt"
        position="middle"
        isRequired
        text={option?.name}
        onPress={() => (shift ? setSheet('option') : ToastShow('error', 'Vui lòng chọn ca làm việc'))}
      />
      <TimeField
        label={nextDay('Giờ vào', time?.span.start)}
        position="middle"
        disabled={isFixed}
        value={times?.checkIn}
        onChange={value => info.setTime('checkIn', value)}
      />
      <TimeField
        label={nextDay('Giờ ra', time?.span.end)}
        position="middle"
        disabled={isFixed}
        value={times?.checkOut}
        error={time && !time.total ? wrongOrder : undefined}
        onChange={value => info.setTime('checkOut', value)}
      />
      <FormField position="last" contentStyle={styles.total}>
        <Text preset="App/Body/16 - Regular" text="Tổng giờ công duyệt" />
        <Text preset="App/Body/16 - Semi Bold" text={time?.total ?? '0h'} />
      </FormField>
      <ChoiceSheet
        isOpen={sheet === 'shift'}
        onClose={close}
        title="Ca làm việc"
        items={shifts}
        load={info.offered}
        emptyText="Không có ca làm việc trong ngày này"
        chosen={shift}
        onChoose={info.setShift}
      />
      <ChoiceSheet
        isOpen={sheet === 'option'}
        onClose={close}
        title="Kiểu duyệt"
        items={info.options}
        emptyText="Ca này chưa được cài đặt kiểu duyệt"
        chosen={option}
        onChoose={info.setOption}
      />
    </View>
  )
}

const styles = StyleSheet.create({ total: { ...commonStyle.flexRowCenterBetween, minHeight: 56 } })
