import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Button } from '../buttons/Button'
import { Toggles } from '../fields/Toggles'
import { SegmentedBar } from '../page/SegmentedBar'
import { Sheet } from '../sheets/Sheet'
import { SheetFooter } from '../sheets/SheetFooter'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import { Calendar } from './Calendar'
import { TimePicker } from './TimePicker'

type DateTimePickerProps = {
  isOpen: boolean
  onClose: () => void
  title: string
  /** "YYYY-MM-DD"; without one it begins with today, unless there is `onClear`. */
  day?: string
  /** "HH:mm", or empty. */
  time?: string
  /** A time may be added to the day. */
  enableTime?: boolean
  /** The `time` that was given can be changed, but not taken away. */
  needsTime?: boolean
  /** Where the wheels begin when a time is added: now, unless told. */
  defaultTime?: string
  /** For a deadline: nothing before this moment is on offer, nor given by a sheet that has stood open. */
  isAhead?: boolean
  /** `day` and `time` hold already: confirmed as they came they stay, also where they are past. */
  isStored?: boolean
  /** Hears each day that is touched, before anything is confirmed. */
  onTouchDay?: (day: string) => void
  /** The day may stay away: none is chosen until one is touched, and "Bỏ ngày" takes it away. */
  onClear?: () => void
  /** The time is empty when none was added. */
  onSubmit: (day: string, time: string) => void
}

/** A day with or without a time, confirmed together. For a day alone, taken with one tap, there is `DateField`. */
export const DateTimePicker = ({ isOpen, title, ...props }: DateTimePickerProps) => (
  <Sheet isOpen={isOpen} onClose={props.onClose} title={title} pull="top">
    <Choice {...props} />
  </Sheet>
)

function Choice(props: Omit<DateTimePickerProps, 'isOpen' | 'title'>) {
  const { enableTime, defaultTime, isAhead, isStored, onTouchDay, onClear, onSubmit, onClose } = props
  const [chosenDay, setDay] = useState(props.day || (onClear ? '' : dayjs().format('YYYY-MM-DD')))
  const [chosenTime, setTime] = useState((enableTime && props.time) || '')
  const inTime = () => {
    const [today, now] = dayjs().format('YYYY-MM-DD HH:mm').split(' ') as [string, string]
    const day = isAhead && chosenDay && chosenDay < today ? today : chosenDay
    const minTime = isAhead && day === today ? now : '00:00'
    return { today, minTime, day, time: chosenTime && chosenTime < minTime ? minTime : chosenTime }
  }
  const { today, minTime, day, time } = inTime()
  const [part, setPart] = useState<'day' | 'time'>('day')
  const switchTime = (isOn: boolean) => {
    setTime(isOn ? (defaultTime ?? dayjs().format('HH:mm')) : '')
    setPart(isOn ? 'time' : 'day')
    if (isOn && !chosenDay) setDay(today)
  }
  return (
    <>
      <ScrollView>
        {!!time && (
          <View style={styles.parts}>
            <SegmentedBar
              tabs={[
                { key: 'day', title: dayjs(day).format('DD/MM/YYYY') },
                { key: 'time', title: time },
              ]}
              value={part}
              onChange={setPart}
            />
          </View>
        )}
        {part === 'day' && (
          <Calendar
            selectedDay={day}
            minDate={isAhead ? today : undefined}
            onChange={next => {
              setDay(next)
              onTouchDay?.(next)
            }}
          />
        )}
      </ScrollView>
      {part === 'time' && <TimePicker value={time} onChange={setTime} min={minTime} />}
      {enableTime && !props.needsTime && (
        <View style={styles.time}>
          <Text preset="App/Body/16 - Regular" text="Giờ cụ thể" />
          <Toggles aria-label="Đặt giờ cụ thể" active={!!time} onChange={switchTime} />
        </View>
      )}
      <SheetFooter>
        {onClear && props.day && (
          <Button
            text="Bỏ ngày"
            hierarchy="secondary-gray"
            onPress={() => {
              onClear()
              onClose()
            }}
          />
        )}
        <Button
          text="Xong"
          disabled={!day}
          onPress={() => {
            const last = inTime()
            const isTouched = chosenDay !== props.day || chosenTime !== props.time
            if (isTouched || !isStored) onSubmit(last.day, last.time)
            onClose()
          }}
        />
      </SheetFooter>
    </>
  )
}

const styles = StyleSheet.create({
  parts: { paddingHorizontal: 16, paddingBottom: 8 },
  time: {
    ...commonStyle.flexRowCenterBetween,
    minHeight: 52,
    marginHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: colors.separator.opaque,
  },
})
