/*
 * Shows the date and time pickers of older screens, some inline and some as dialogs opened from
 * rows. A single state value names the open dialog, so at most one is visible. Most pickers report
 * to one function that prints their arguments in the row given to Screen as tools, which reveals
 * the exact shape each one sends. The time dialog is the exception: its result becomes state that
 * also feeds the inline list picker.
 */
import { type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Calendar } from '@/kit/dates/ranges/Calendar'
import { CalendarYear } from '@/kit/dates/ranges/CalendarYear'
import { DateTimePickerOS } from '@/kit/dates/ranges/DateTimePickerOS'
import { PickerDay } from '@/kit/dates/ranges/PickerDay'
import { PickerWheelDay } from '@/kit/dates/ranges/PickerWheelDay'
import { PickerWheelMonth } from '@/kit/dates/ranges/PickerWheelMonth'
import { Section } from '@/kit/gallery/parts'
import { Row } from '@/kit/lists/Row'
import { Screen } from '@/kit/page/Screen'
import { PickerListItem } from '../widgets/dates/PickerListItem'
import { TimePicker } from '../widgets/dates/TimePicker'

/**
 * Two of these names, 'date' and 'dateTime', open the same DateTimePickerOS and are passed on as
 * its mode, so renaming them changes what that component receives.
 */
type Opened = 'range' | 'date' | 'dateTime' | 'time'

export default function OldDatesPage() {
  const [opened, setOpened] = useState<Opened>()
  const [said, setSaid] = useState('')
  // Set by TimePicker and read in three places: its row, its own value, and PickerListItem, where
  // '08:30' becomes '2026-06-16T08:30'. The list's bounds run from 06:00 that day to 02:00 the
  // next, a span of 20 hours across midnight.
  const [time, setTime] = useState('08:30')
  // Undefined matches no dialog name, so every visibility test turns false. Submitting does not
  // touch this state here; the dialogs close through handleClose.
  const close = () => setOpened(undefined)
  // Takes any number of arguments because the pickers report differently. JSON keeps types apart:
  // say(2024, 5) prints 2024, 5, while say('2024', 5) prints "2024", 5. An undefined argument
  // leaves an empty place, since join writes nothing for it.
  const say = (...values: unknown[]) => setSaid(values.map(value => JSON.stringify(value)).join(', '))
  // A plain function called during render, not a component. Defined as a component in here it
  // would be a new type after every report, and React would remount the wheels and lose their
  // position.
  const wheel = (title: string, picker: ReactNode) => (
    <Section title={title} isWide>
      <View style={{ alignItems: 'center' }}>{picker}</View>
    </Section>
  )
  // PickerDay's earliest day is the first of the current month plus two days, so in June 2026 it
  // would be '2026-06-03', and the month on show has days on both sides of the limit.
  return (
    <Screen title="Ngày giờ của màn hình cũ" isWhite scrolls tools={<Row title="onChange" text={said} />}>
      <Row title="Calendar" text="Một khoảng ngày" onPress={() => setOpened('range')} />
      <Row title="DateTimePickerOS" text="Một ngày" onPress={() => setOpened('date')} />
      <Row title="DateTimePickerOS" text="Ngày rồi đến giờ" onPress={() => setOpened('dateTime')} />
      <Row title="TimePicker" text={time} onPress={() => setOpened('time')} />
      {wheel('CalendarYear', <CalendarYear value={2022} minYear={2018} maxYear={2025} onChange={say} />)}
      {wheel('PickerWheelMonth', <PickerWheelMonth valueYear={2024} valueMonth={5} minYear={2020} onChange={say} />)}
      {wheel('PickerWheelDay', <PickerWheelDay valueYear={2024} valueMonth={1} valueDay={31} onChange={say} />)}
      {wheel(
        'PickerListItem',
        <PickerListItem
          isShow
          value={`2026-06-16T${time}`}
          minValue="2026-06-16T06:00"
          maxValue="2026-06-17T02:00"
          onchange={say}
        />,
      )}
      <Section title="PickerDay">
        <PickerDay onChange={say} minDate={dayjs().startOf('month').add(2, 'day').format('YYYY-MM-DD')} />
      </Section>

      <Calendar visible={opened === 'range'} setRangeDate={say} handleClose={close} />
      <DateTimePickerOS
        isVisible={opened === 'date' || opened === 'dateTime'}
        mode={opened}
        isMinDate
        onSubmit={say}
        handleClose={close}
      />
      <TimePicker visible={opened === 'time'} value={time} onSubmit={setTime} handleClose={close} />
    </Screen>
  )
}
