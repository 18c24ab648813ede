import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Load } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { DateField } from '@/kit/dates/DateField'
import { TimeField } from '@/kit/dates/TimeField'
import { Toggles } from '@/kit/fields/Toggles'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { Shift } from '@/services/hr/attendance/shift'
import { customOption, frameOn } from '../shared/approveOptions'
import { PickerRow } from './PickerRow'
import {
  checkTypeShift,
  type Draft,
  describeFrame,
  hasNightFrame,
  spanOf,
  timeErrors,
  totalOf,
  withOption,
  withShift,
  withTime,
} from './workDraft'

const FreeShift = { id: 1, name: 'Ca linh hoạt', hint: 'Chọn thời gian bắt đầu và kết thúc bất kỳ!' }
const FixedShift = { id: 2, name: 'Ca cố định', hint: 'Chọn ca được thiết lập sẵn trong hệ thống' }

type ShiftInfoProps = {
  draft: Draft
  onChange: (draft: Draft) => void
  /** Those of the department on the draft's day. */
  shifts: Load<Shift[]>
  /** Any times, and no shift to choose. */
  isFree: boolean
  /** Given where the employee may choose between free times and preset shifts. */
  onChangeType?: (isFree: boolean) => void
}

/** The day, the shift and the times of the work. */
export function ShiftInfo({ draft, onChange, shifts, isFree, onChangeType }: ShiftInfoProps) {
  const { day, shift, option } = draft
  const [sheet, setSheet] = useState<'shiftType' | 'shift' | 'timeframes'>()
  const sheetOf = (key: typeof sheet) => ({ isOpen: sheet === key, onClose: () => setSheet(undefined) })
  const type = isFree ? FreeShift : FixedShift
  const hasNoShifts = shifts.value?.length === 0
  return (
    <>
      <DateField
        label="Ngày làm việc"
        isRequired
        value={day}
        max={dayjs().format('YYYY-MM-DD')}
        onChange={(next = day) => next !== day && onChange(shift ? { day: next } : { ...draft, day: next })}
        renderRow={show => (
          <PickerRow title="Ngày làm việc" redItem content={dayjs(day).format('L')} sign="calendar" onPress={show} />
        )}
      />
      {onChangeType && (
        <View style={styles.explained}>
          <PickerRow
            title="Hình thức chia ca"
            content={type.name}
            placeholder="Chọn hình thức chia ca"
            onPress={() => setSheet('shiftType')}
          />
          <Hint text={type.hint} />
        </View>
      )}
      {!isFree && (
        <>
          <View style={styles.explained}>
            <PickerRow
              title="Ca làm việc"
              redItem
              content={shifts.isLoading ? 'Đang tải dữ liệu' : shift?.name}
              placeholder={hasNoShifts ? 'Chưa có ca làm việc' : 'Chọn ca làm việc'}
              isDisabled={shifts.isLoading || hasNoShifts}
              error={shifts.failure?.message}
              onPress={() => setSheet('shift')}
            />
            {shift && <Hint text={describeFrame(frameOn(shift, day), day)} />}
          </View>
          <PickerRow
            title="Khung giờ tạo công"
            content={option?.name}
            placeholder="Chọn khung giờ"
            onPress={() => (shift ? setSheet('timeframes') : ToastShow('error', 'Vui lòng chọn ca làm việc'))}
          />
        </>
      )}
      <Times
        draft={draft}
        onChange={onChange}
        isEditable={isFree || (!!shift && (!!frameOn(shift, day) || !option || option === customOption))}
      />

      <ChoiceSheet
        {...sheetOf('shiftType')}
        title="Hình thức chia ca"
        items={[FreeShift, FixedShift]}
        chosen={type}
        onChoose={next => next !== type && onChangeType?.(next === FreeShift)}
      />
      <ChoiceSheet
        {...sheetOf('shift')}
        title="Ca làm việc"
        items={shifts.value}
        load={shifts}
        chosen={shift}
        onChoose={next => onChange(withShift(draft, next))}
      />
      <ChoiceSheet
        {...sheetOf('timeframes')}
        title="Khung giờ tạo công"
        items={checkTypeShift(shift)}
        emptyText="Ca này chưa được cài đặt kiểu duyệt"
        chosen={option}
        onChoose={next => onChange(withOption(draft, next))}
      />
    </>
  )
}

const Hint = ({ text }: { text: string }) => (
  <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} text={text} />
)

const timeFields = [
  { key: 'timeIn', label: 'Từ', edge: 'start' },
  { key: 'timeOut', label: 'Đến', edge: 'end' },
] as const

function Times({ draft, onChange, isEditable }: Pick<ShiftInfoProps, 'draft' | 'onChange'> & { isEditable: boolean }) {
  const errors = timeErrors(draft)
  const total = errors.timeIn || errors.timeOut ? undefined : totalOf(draft)
  const span = total ? spanOf(draft) : undefined
  const isNightFrame = hasNightFrame(draft)
  const switchNight = (isNightShift: boolean) =>
    onChange({ ...draft, isNightShift, picked: draft.picked && draft.timeOut ? 'timeOut' : draft.picked })
  return (
    <>
      <View style={styles.times}>
        {timeFields.map(({ key, label, edge }) => (
          <TimeField
            key={key}
            label={`Thời gian (${label})`}
            value={draft[key]}
            onChange={time => onChange(withTime(draft, key, time))}
            renderRow={show => (
              <PickerRow
                title={span?.[edge].isAfter(draft.day, 'day') ? `${label} (hôm sau)` : label}
                redItem
                content={draft[key]}
                placeholder="--:--"
                sign="clock"
                isDisabled={!isEditable}
                error={errors[key]}
                onPress={show}
                style={styles.time}
              />
            )}
          />
        ))}
      </View>
      <View style={styles.line}>
        <Text text="Ca qua đêm" />
        <Toggles
          aria-label="Ca qua đêm"
          active={isNightFrame || draft.isNightShift}
          disabled={isNightFrame}
          onChange={switchNight}
        />
      </View>
      <View style={styles.line}>
        <Text text="Tổng thời gian làm việc" />
        <Text preset="App/Body/16 - Semi Bold" text={total ?? '0h'} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  explained: { gap: 6 },
  times: { flexDirection: 'row', gap: 12 },
  time: { flex: 1 },
  line: commonStyle.flexRowCenterBetween,
})
