/*
 * Asks for the time an exam opens and the time it closes, or lets it open at once. The chosen
 * times belong to the parent and go back to it through onChange, while the error messages are kept
 * here. Each pick is checked by itself, and confirming checks the whole window again before onSend
 * is called.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { dayjs } from '@/core/time/day'
import { readUtc } from '@/core/time/formatTime'
import { DateTimePicker } from '@/kit/dates/DateTimePicker'
import { FormField } from '@/kit/fields/FormField'
import { PickField, type PickFieldProps } from '@/kit/fields/PickField'
import { Toggles } from '@/kit/fields/Toggles'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { onFormatDateHour } from '../../common/rules'
import { type ExamTimes, type Field, handleCheckError, refusalOf } from './examWindow'

type DateTimePickerModalProps = {
  isOpen: boolean
  onClose: () => void
  action: { title: string; textButton: string }
  /** Which exam, and for whom. */
  text?: string
  /**
   * Limits where the pickers begin and is handed to each check of the times.
   */
  classStart?: string
  times: ExamTimes
  onChange: (times: ExamTimes) => void
  /**
   * A null fromDate goes with opening at once. The boolean it resolves to is passed on as the
   * result of confirming.
   */
  onSend: (window: { fromDate: string | null; toDate: string }) => Promise<boolean>
}

/** The window in which a class exam may be started. */
export default function DateTimePickerModal(props: DateTimePickerModalProps) {
  const { isOpen, onClose, action, text, classStart, times, onChange, onSend } = props
  const { fromDate, toDate, isOpenNow } = times
  // A field with no entry, or an undefined one, has no error. An error on either field disables
  // the confirm button.
  const [errors, setErrors] = useState<{ [Name in Field]?: string }>({})
  // The check runs on next, because times still holds the old value until the parent renders
  // again. A refused value is passed up all the same, so the person sees it beside its error.
  const pick = (field: Field) => (value: string) => {
    const next = { ...times, [field]: value }
    const error = handleCheckError(field, next, classStart)
    onChange(next)
    setErrors(error ? { ...errors, [field]: error } : {})
  }
  // Switching in either direction drops the opening time but keeps the closing time. The errors go
  // too, since they were judged against the former opening time.
  const switchNow = (isOpenNow: boolean) => {
    onChange({ toDate, fromDate: null, isOpenNow })
    setErrors({})
  }
  // A good pick has cleared the other field's error too, and time has passed: both are checked again.
  const send = () => {
    const refusal = refusalOf(times, classStart)
    // With opening at once there is no opening time to check, so only the closing time can be at
    // fault.
    const found = {
      fromDate: isOpenNow ? undefined : handleCheckError('fromDate', times, classStart),
      toDate: handleCheckError('toDate', times, classStart),
    }
    setErrors(found)
    ToastShow('error', refusal)
    // Returns false without sending as soon as one check objects. The assertion on toDate holds
    // because the confirm button is disabled without it.
    return !refusal && !found.fromDate && !found.toDate && onSend({ fromDate, toDate: toDate! })
  }
  const close = () => {
    setErrors({})
    onClose()
  }
  // The later of now and the class start. If it is Monday 10:00 and the class starts Friday 08:00,
  // the opening picker begins at Friday 08:15 and the closing one at 09:00. Once an opening time
  // of 10:00 is picked, the closing picker begins at 11:00.
  const earliest = classStart && readUtc(classStart).isAfter(dayjs()) ? readUtc(classStart) : dayjs()
  return (
    <ConfirmSheet
      isOpen={isOpen}
      onClose={close}
      title={action.title}
      text={text}
      confirmText={action.textButton}
      cancelText="Đóng"
      disabled={!toDate || !!errors.fromDate || !!errors.toDate}
      onConfirm={send}
    >
      <View>
        <FormField position="first">
          <View style={styles.switch}>
            <Text preset="App/Body/16 - Regular" text="Mở thi ngay" />
            <Toggles aria-label="Mở thi ngay" active={isOpenNow} onChange={switchNow} />
          </View>
        </FormField>
        <SelectDateTimeView
          label="Thời gian mở đề"
          position="middle"
          disabled={isOpenNow}
          isRequired={!isOpenNow}
          error={errors.fromDate}
          value={fromDate}
          proposal={earliest.add(15, 'minute').toISOString()}
          onChange={pick('fromDate')}
        />
        <SelectDateTimeView
          label="Thời gian đóng đề"
          position="last"
          isRequired
          error={errors.toDate}
          value={toDate}
          proposal={(fromDate ? readUtc(fromDate) : earliest).add(1, 'hour').toISOString()}
          onChange={pick('toDate')}
        />
      </View>
    </ConfirmSheet>
  )
}

type SelectProps = PickFieldProps & {
  /**
   * Null means nothing has been picked. The proposal then only positions the picker and is not
   * reported until somebody submits it.
   */
  value: string | null
  /** Where the picker begins without a value. */
  proposal: string
  onChange: (value: string) => void
}

function SelectDateTimeView({ value, proposal, onChange, ...field }: SelectProps) {
  const [isOpen, setIsOpen] = useState(false)
  // The picker takes day and time apart, so the moment is split here. On submit the two are joined
  // with a T and written back as a UTC string.
  const first = readUtc(value ?? proposal)
  return (
    <>
      <PickField {...field} icon="calendar" text={onFormatDateHour(value)} onPress={() => setIsOpen(true)} />
      <DateTimePicker
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        title={field.label}
        enableTime
        needsTime
        day={first.format('YYYY-MM-DD')}
        time={first.format('HH:mm')}
        isAhead
        onSubmit={(day, time) => onChange(dayjs(`${day}T${time}`).toISOString())}
      />
    </>
  )
}

const styles = StyleSheet.create({ switch: { ...commonStyle.flexRowCenterBetween, minHeight: 32 } })
