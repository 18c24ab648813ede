import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { AssignDay, Campaign } from '@/services/hr/shifts/registration'
import { DayOffPicture } from '../shared/cardParts'
import { calendarRows, companyClock, isMonthly, weekdayIndex, weekdayLabels } from './campaignTime'
import { DaySheet } from './DaySheet'
import { dayOffOn, slotName, slotsOf } from './entries'
import { useRegister } from './RegisterContext'

export function CampaignCalendar({ campaign }: { campaign: Campaign }) {
  const { campagign, withdrawnOn } = useRegister()
  const [currentAssignDate, setCurrentAssignDate] = useState<AssignDay>()
  /** The planner may have taken everything off a day on which something is registered. */
  const isInUse = ({ date, assignJobtitleTimes }: AssignDay) =>
    !!assignJobtitleTimes?.length || !!dayOffOn(campagign, date) || withdrawnOn(date).length > 0
  const isMonth = isMonthly(campaign)
  const cell = [styles.cell, isMonth ? styles.monthCell : styles.weekCell]
  return (
    <>
      {isMonth && (
        <View style={styles.row}>
          {weekdayLabels.map((label, index) => (
            <View key={label} style={styles.head}>
              <Weekday index={index} />
            </View>
          ))}
        </View>
      )}
      <ScrollView>
        {calendarRows(campaign).map((days, row) => (
          <View key={row} style={styles.row}>
            {days.map((day, column) =>
              day && isInUse(day) ? (
                <Pressable key={column} onPress={() => setCurrentAssignDate(day)} style={cell}>
                  <DayItem day={day} isMonth={isMonth} />
                </Pressable>
              ) : (
                <View key={column} style={[cell, styles.empty]} />
              ),
            )}
          </View>
        ))}
      </ScrollView>
      <DaySheet day={currentAssignDate} onClose={() => setCurrentAssignDate(undefined)} />
    </>
  )
}

const Weekday = ({ index }: { index: number }) => (
  <Text
    preset="App/Caption/12 - Regular"
    color={index === 6 ? '#CF1534' : '#4E5A73'}
    style={styles.centred}
    text={weekdayLabels[index]}
  />
)

function DayItem({ day, isMonth }: { day: AssignDay; isMonth: boolean }) {
  const { campagign, position, marksOf, withdrawnOn } = useRegister()
  const withdrawn = withdrawnOn(day.date)
  const slots = [...withdrawn, ...slotsOf(day, position?.jobtitleId)]
  const most = isMonth ? 3 : 8
  const preset = isMonth ? 'App/Caption/10 - Regular' : 'App/Caption/12 - Regular'
  return (
    <>
      {!isMonth && <Weekday index={weekdayIndex(day.date)} />}
      <Text preset="App/Body/14 - Semi Bold" style={styles.centred} text={companyClock(day.date).format('D')} />
      {dayOffOn(campagign, day.date) ? (
        <View style={styles.dayOff}>
          <DayOffPicture />
          <Text preset="App/Caption/12 - Semi Bold" color={colors.text.tertiary} text="NGHỈ" />
        </View>
      ) : (
        <>
          {slots.slice(0, most).map(slot => {
            const { work, busy } = marksOf(slot)
            const name = slotName(slot)
            const isGone = withdrawn.includes(slot)
            const areMonthTimes = isMonth && !slot.shiftFixedName
            const mark = isGone ? 'không còn trong đợt đăng ký' : work ? 'đã đăng ký' : busy && 'bận'
            return (
              <Text
                key={slot.itemCode}
                preset={preset}
                numberOfLines={isMonth ? 1 : 2}
                maxFontSizeMultiplier={areMonthTimes ? 1 : undefined}
                style={[
                  styles.slot,
                  isMonth ? areMonthTimes && styles.monthTimes : styles.weekSlot,
                  isGone ? styles.withdrawn : work ? styles.work : busy && styles.busy,
                ]}
                // Without it, only the colour would say so.
                aria-label={mark && `${name}, ${mark}`}
                text={name}
              />
            )
          })}
          {slots.length > most && (
            <Text preset={preset} color={colors.blue} style={styles.centred} text={`${slots.length - most} ca...`} />
          )}
        </>
      )}
    </>
  )
}

const line = colors.separator.opaque
const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: line },
  head: { flex: 1, paddingVertical: 6 },
  cell: { flex: 1, borderRightWidth: 1, borderRightColor: line },
  weekCell: { minHeight: 300, gap: 3, paddingVertical: 6, paddingHorizontal: 3 },
  monthCell: { minHeight: 110, gap: 2, padding: 1 },
  empty: { backgroundColor: colors.gray10 },
  centred: { textAlign: 'center' },
  dayOff: { ...commonStyle.flexCenter, borderRadius: 4, overflow: 'hidden' },
  slot: { textAlign: 'center', letterSpacing: -0.3, borderWidth: 1, borderColor: colors.gray30, borderRadius: 4 },
  // Both times in a seventh of a narrow phone.
  monthTimes: { fontSize: 8, lineHeight: 15, letterSpacing: -0.6 },
  weekSlot: { fontSize: 11, paddingVertical: 2 },
  work: { backgroundColor: '#00B837', borderColor: '#00B837', color: colors.baseWhite, fontWeight: '600' },
  busy: { backgroundColor: '#EAECF0', borderColor: '#EAECF0', textDecorationLine: 'line-through' },
  withdrawn: { borderColor: '#CF1534', color: '#CF1534' },
})
