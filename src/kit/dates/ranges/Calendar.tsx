import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Pressable } from '../../buttons/Pressable'
import { SvgCP } from '../../icons/sets/SvgCP'
import { settingApp } from '../../settingApp'
import { Dialog } from '../../sheets/Dialog'
import { Text } from '../../text/Text'
import { commonStyle } from '../../tokens'
import { MonthGrid } from '../MonthGrid'
import { type DayRange, readDay, tapDay } from './dayRange'
import { rangeLook } from './rangeLook'

type CalendarProps = {
  visible: boolean
  /** The range to begin with, in `responseFormat`. */
  firstDate?: string
  secondDate?: string
  responseFormat?: string
  setRangeDate: (range: { firstDate: string; secondDate: string }) => void
  handleClose: () => void
}

/** A dialog for a range of days. */
export function Calendar({
  visible,
  firstDate,
  secondDate,
  // Day, year, month: what the callers expect.
  responseFormat = 'DD/YYYY/MM',
  setRangeDate,
  handleClose,
}: CalendarProps) {
  const [month, setMonth] = useState(() => dayjs())
  const [range, setRange] = useState<DayRange>({ first: '', second: '' })
  const [wasVisible, setWasVisible] = useState(false)
  if (visible !== wasVisible) {
    setWasVisible(visible)
    if (visible) {
      setRange({
        first: readDay(firstDate, responseFormat) || range.first,
        second: readDay(secondDate, responseFormat) || range.second,
      })
    }
  }
  const short = (day: string) => (day ? dayjs(day).format('DD/MM') : '')
  const choose = () => {
    const [first, second] = [range.first, range.second].map(day => dayjs(day).format(responseFormat))
    setRangeDate({ firstDate: first!, secondDate: second! })
    handleClose()
  }
  return (
    <Dialog
      isOpen={visible}
      isFirm
      onClose={handleClose}
      label="Chọn ngày"
      shadeColor="rgba(0, 0, 0, 0.4)"
      style={styles.dialog}
    >
      <View style={styles.header}>
        <Text style={styles.year} text={month.format('YYYY')} />
        <Text style={styles.range} text={`${short(range.first)} ${range.second && `- ${short(range.second)}`}`} />
      </View>
      <View style={styles.month}>
        <Pressable aria-label="Tháng trước" onPress={() => setMonth(old => old.add(-1, 'month'))}>
          {SvgCP.arrowLeftCalendar()}
        </Pressable>
        <Text style={styles.monthName} text={month.format('MMMM - YYYY')} />
        <Pressable aria-label="Tháng sau" onPress={() => setMonth(old => old.add(1, 'month'))}>
          {SvgCP.arrowRightCalendar()}
        </Pressable>
      </View>
      <MonthGrid month={month} lookOf={rangeLook(range)} onPress={day => setRange(old => tapDay(old, day))} />
      <View style={styles.buttons}>
        <Pressable onPress={handleClose}>
          <Text style={styles.button} text="Hủy" />
        </Pressable>
        <Pressable disabled={!range.first || !range.second} onPress={choose}>
          <Text style={[styles.button, !range.second && styles.disabled]} text="Chọn" />
        </Pressable>
      </View>
    </Dialog>
  )
}

const styles = StyleSheet.create({
  dialog: { width: settingApp.width_30 - 50, minHeight: settingApp.scale(482), borderRadius: 0, overflow: 'hidden' },
  header: {
    height: settingApp.scale(96),
    justifyContent: 'center',
    paddingHorizontal: 20,
    backgroundColor: settingApp.blueSky,
  },
  year: { fontSize: settingApp.txt_16, fontWeight: '500', color: 'rgba(255, 255, 255, 0.7)' },
  range: { fontSize: settingApp.scale(24), fontWeight: '500', color: settingApp.white },
  month: { ...commonStyle.flexRowCenterBetween, paddingHorizontal: 16, paddingVertical: 12 },
  monthName: { fontSize: settingApp.txt_16, fontWeight: 'bold', textTransform: 'capitalize' },
  buttons: {
    flexGrow: 1,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    alignItems: 'flex-end',
    gap: 24,
    padding: 16,
  },
  button: {
    fontSize: settingApp.txt_14,
    fontWeight: '500',
    color: settingApp.blueSky,
    textTransform: 'uppercase',
  },
  disabled: { opacity: 0.4 },
})
