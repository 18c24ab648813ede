import type { Dayjs } from 'dayjs'
import { useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Pressable } from '@/kit/buttons/Pressable'
import { type DayLook, MonthGrid } from '@/kit/dates/MonthGrid'
import { TimeField } from '@/kit/dates/TimeField'
import { Icon } from '@/kit/icons/Icon'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { useFontScale } from '@/kit/text/fontScale'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { onDayPress, type Period, periodOf, rangeOf } from './period'

const monthsAround = 6
const months = Array.from({ length: 2 * monthsAround + 1 }, (_, index) => index - monthsAround)

/** When the listed forms were created: some days, with a time for the first and for the last. */
export default function SelectDateTimeScreen({ route }: ScreenProps<'SelectDateTimeScreen'>) {
  const { selected, onPick } = route.params ?? {}
  const [atFirst] = useState(() => periodOf(selected))
  const [period, setPeriod] = useState(atFirst)
  const change = (part: Partial<Period>) => setPeriod(before => ({ ...before, ...part }))
  const { start, end, startTime, endTime } = period
  const submit = () => {
    onPick?.(rangeOf(period))
    finish()
  }

  // Only its name and its weekdays grow with the letters.
  const monthHeight = Math.round(dimensions.scale(248) + 30 + 44 * useFontScale())
  const today = dayjs()
  function lookOf(date: Dayjs): DayLook {
    const day = date.format('YYYY-MM-DD')
    if (day === start || day === end) {
      const strip = end > start ? { ...styles.between, [day === start ? 'left' : 'right']: '50%' } : undefined
      return { isChosen: true, strip, box: styles.bound, text: styles.boundText }
    }
    if (day > start && day < end) return { isChosen: true, strip: styles.between }
    return date.isSame(today, 'day') ? { text: styles.today } : {}
  }

  return (
    <Screen
      title="Ngày tạo"
      backIcon="x_close"
      isWhite
      right={<BarText isLast text="Xong" disabled={!start || period === atFirst} onPress={submit} />}
      footer={
        <>
          <Time label="Giờ bắt đầu" value={startTime} usual="00:00" onChange={time => change({ startTime: time })} />
          <Time label="Giờ kết thúc" value={endTime} usual="23:59" onChange={time => change({ endTime: time })} />
        </>
      }
    >
      <FlatList
        data={months}
        extraData={period}
        keyExtractor={String}
        initialScrollIndex={monthsAround}
        initialNumToRender={2}
        windowSize={3}
        getItemLayout={(_, index) => ({ index, length: monthHeight, offset: index * monthHeight })}
        renderItem={({ item }) => {
          const month = today.startOf('month').add(item, 'month')
          return (
            <View style={[styles.month, { height: monthHeight }]}>
              <Text
                role="heading"
                preset="App/Body/16 - Semi Bold"
                style={styles.name}
                text={`Tháng ${month.format('M YYYY')}`}
              />
              <MonthGrid month={month} lookOf={lookOf} onPress={day => change(onDayPress(period, day))} />
            </View>
          )
        }}
      />
    </Screen>
  )
}

type TimeProps = { label: string; value: string; usual: string; onChange: (time: string) => void }

const Time = ({ label, value, usual, onChange }: TimeProps) => (
  <TimeField
    label={label}
    value={value || usual}
    onChange={onChange}
    renderRow={open => (
      <Pressable onPress={open} style={styles.time}>
        <Icon name="clock" size={20} color={colors.text.secondary} />
        <View>
          <Text color={colors.text.secondary} text={label} />
          {!!value && <Text preset="App/Body/16 - Semi Bold" text={value} />}
        </View>
      </Pressable>
    )}
  />
)

const styles = StyleSheet.create({
  month: { paddingHorizontal: 16 },
  name: { paddingVertical: 15 },
  bound: { backgroundColor: '#2161CC' },
  boundText: { color: colors.baseWhite, fontWeight: '600' },
  between: { backgroundColor: '#EAF2FF' },
  today: { color: colors.text.accent, fontWeight: '600' },
  time: { ...commonStyle.rowCenter, flex: 1, justifyContent: 'center', gap: 8, minHeight: 48 },
})
