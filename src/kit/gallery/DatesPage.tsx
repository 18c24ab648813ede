import { useState } from 'react'
import { View } from 'react-native'
import { dayjs } from '@/core/time/day'
import { Radio } from '@/published/kit/fields/Radio'
import { Button } from '../buttons/Button'
import { Calendar } from '../dates/Calendar'
import { DateField } from '../dates/DateField'
import { DateTimePicker } from '../dates/DateTimePicker'
import { TimeField } from '../dates/TimeField'
import { TimePicker } from '../dates/TimePicker'
import { WeekStrip } from '../dates/WeekStrip'
import { WheelCalendar } from '../dates/WheelCalendar'
import { Screen } from '../page/Screen'
import { Text } from '../text/Text'
import { daysOfPage } from '../timeGrid/days'
import { PreviewCode, Section, ViewContent } from './parts'

function CalendarTS() {
  const [day, setDay] = useState('2023-09-25')
  const [isFixed, setIsFixed] = useState(false)
  return (
    <View>
      <ViewContent title="disable change month">
        <Radio aria-label="disable change month" active={isFixed} onChange={setIsFixed} />
      </ViewContent>
      <Calendar selectedDay={day} initialMonth={day} disableChangeMonth={isFixed} onChange={setDay} />
      <PreviewCode codeString={`<Calendar selectedDay="${day}" initialMonth="${day}" onChange={setDay} />`} />
    </View>
  )
}

function WheelCalendarTS() {
  const [date, setDate] = useState('30/10/2023')
  const [isHideDay, setIsHideDay] = useState(false)
  return (
    <View>
      <ViewContent title="Hide Day">
        <Radio aria-label="Hide Day" active={isHideDay} onChange={setIsHideDay} />
      </ViewContent>
      <WheelCalendar value={date} isHideDay={isHideDay} onChange={setDate} />
      <PreviewCode
        codeString={`<WheelCalendar value="${date}"${isHideDay ? ' isHideDay' : ''} onChange={setDate} />`}
      />
    </View>
  )
}

function TimePickerTS() {
  const [time, setTime] = useState('09:03')
  return (
    <View>
      <TimePicker value={time} onChange={setTime} />
      <Text style={{ textAlign: 'center' }} text={time} />
      <PreviewCode codeString={`<TimePicker value="${time}" onChange={setTime} />`} />
    </View>
  )
}

function DateTimePickerTS() {
  const [isOpen, setIsOpen] = useState(false)
  const [chosen, setChosen] = useState({ day: '', time: '' })
  return (
    <>
      <Button text={`${chosen.day} ${chosen.time}`.trim() || 'Chọn ngày và giờ'} onPress={() => setIsOpen(true)} />
      <DateTimePicker
        title="Ngày hoàn thành"
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        {...chosen}
        enableTime
        onSubmit={(day, time) => setChosen({ day, time })}
      />
    </>
  )
}

function WeekStripTS() {
  const [day, setDay] = useState('2026-06-10')
  const turn = (weeks: number) => setDay(dayjs(day).add(weeks, 'week').format('YYYY-MM-DD'))
  return <WeekStrip days={daysOfPage(day, 7)} selected={day} onSelect={setDay} onTurn={turn} />
}

export default function DatesPage() {
  const [day, setDay] = useState<string>()
  const [time, setTime] = useState<string>()
  return (
    <Screen title="Ngày và giờ" scrolls>
      <Section title="DateField, TimeField">
        <View>
          <DateField label="Ngày nghỉ" isRequired position="first" value={day} onChange={setDay} min="2026-06-10" />
          <TimeField label="Giờ bắt đầu" position="last" value={time} onChange={setTime} />
        </View>
      </Section>
      <Section title="DateTimePicker">
        <DateTimePickerTS />
      </Section>
      <Section title="Calendar" isWide>
        <CalendarTS />
      </Section>
      <Section title="WeekStrip" isWide>
        <WeekStripTS />
      </Section>
      <Section title="WheelCalendar" isWide>
        <WheelCalendarTS />
      </Section>
      <Section title="TimePicker" isWide>
        <TimePickerTS />
      </Section>
    </Screen>
  )
}
