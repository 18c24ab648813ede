/*
 * Shows the first and last day of the period beside the hours registered for work, and opens a
 * sheet with the same hours split by day. All figures are derived on render from the `period`
 * prop, so they follow a reload by themselves; the one piece of state is whether the sheet is
 * open. Busy and unregistered frames are left out by `forWork` before `hoursOf` adds anything up.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { formatLocalTime } from '@/core/time/formatTime'
import { settupWeed } from '@/core/time/shiftHours'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Fact } from '@/kit/page/Fact'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { forWork, hoursOf } from './registerFrames'
import type { RegistrationPeriod } from './registrationCalls'

/** The days of the period, and the hours registered for work against its target. A press lists them by day. */
export function PeriodLine({ period: { from, to, days, hourOneDay } }: { period: RegistrationPeriod }) {
  const [isOpen, setIsOpen] = useState(false)
  // Approved and waiting work both count, because `forWork` looks at the kind of registration and
  // not at `isConfirmed`.
  const hours = hoursOf(forWork(days.flatMap(day => day.frames)))
  // `days` holds just the days that have shifts, so a day without any does not raise the target.
  // With 8 hours a day and 6 such days it is 48; it is 0 when the service gave no `hourOneDay`.
  const target = hourOneDay * days.length
  // With 40 hours registered this reads '40/48', or plain '40' without a target. The button then
  // adds the unit to the plain number, while its spoken label has the unit in both cases.
  const sum = target ? `${hours}/${target}` : `${hours}`
  return (
    <View style={styles.line}>
      <Text color={colors.text.secondary} style={styles.period}>
        {'Thời hạn đăng ký từ '}
        <Text
          preset="App/Body/14 - Semi Bold"
          text={`${formatLocalTime(from, 'DD/MM')} - ${formatLocalTime(to, 'DD/MM')}`}
        />
      </Text>
      <Pressable aria-label={`Đã đăng ký ${sum} giờ`} onPress={() => setIsOpen(true)} style={styles.hours}>
        <Icon name="clock" color={colors.blue} />
        <Text preset="App/Body/14 - Semi Bold" color={colors.blue} text={target ? sum : `${sum} giờ`} />
      </Pressable>
      <Sheet isOpen={isOpen} onClose={() => setIsOpen(false)} title="Số giờ đăng ký làm" pull="top">
        <ScrollView contentContainerStyle={styles.sheet}>
          {days.map(({ date, frames }) => (
            <Fact
              isBeside
              key={date}
              label={`${settupWeed(date).title}, ${formatLocalTime(date, 'DD/MM')}`}
              text={`${hoursOf(forWork(frames))} giờ`}
            />
          ))}
          <View style={styles.sums}>
            <Fact isBeside label="Tổng đã đăng ký" text={`${hours} giờ`} />
            {target > 0 && (
              <Fact isBeside label={`Định mức (${days.length} ngày × ${hourOneDay} giờ)`} text={`${target} giờ`} />
            )}
          </View>
        </ScrollView>
      </Sheet>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    ...commonStyle.rowCenter,
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  period: { flex: 1 },
  hours: { ...commonStyle.rowCenter, gap: 4 },
  sheet: { paddingHorizontal: 16, paddingBottom: 12 },
  sums: { marginTop: 4, paddingTop: 4, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
})
