import { fireEvent, screen, within } from '@testing-library/dom'
import { useState } from 'react'
import { dayjs } from '@/core/time/day'
import { draw, pass, user } from '../../../tests/draw'
import { Calendar } from './Calendar'
import { DateField } from './DateField'
import { DateTimePicker } from './DateTimePicker'
import { weeksOf } from './MonthGrid'
import { PickerWheelDay } from './ranges/PickerWheelDay'
import { TimeField } from './TimeField'
import { WheelCalendar } from './WheelCalendar'
import { arrayRange, chunk, createArrayData, ITEM_HEIGHT } from './wheelRows'

test.each([
  ['2026-06-15', 5, 'T2', 0],
  ['2026-02-01', 5, 'CN', 6],
  ['2027-02-10', 4, 'T2', 0],
  ['2026-08-31', 6, 'T7', 5],
])('the month of %s has %i weeks and begins on %s', (day, count, _, column) => {
  const weeks = weeksOf(dayjs(day))
  expect([weeks.length, weeks[0]!.findIndex(Boolean)]).toEqual([count, column])
  expect(weeks.flat().filter(Boolean)).toHaveLength(dayjs(day).daysInMonth())
})

test('rows of a wheel', () => {
  expect(createArrayData(2024, 3).map(({ label, value, key }) => [label, value, key])).toEqual([
    ['00', 2024, 'year'],
    ['01', 2023, 'year'],
    ['02', 2022, 'year'],
  ])
  expect(createArrayData(0, 101)[100]!.label).toBe('00')
  expect([arrayRange(1, 1), arrayRange(1, 4)]).toEqual([[], [1, 2, 3]])
  expect(chunk(arrayRange(1, 32), 7).map(week => week.length)).toEqual([7, 7, 7, 7, 3])
})

/** Turns a wheel so far that `rows` rows have passed. */
async function turn(name: string, rows: number) {
  const list = screen.getByRole('radiogroup', { name }).firstElementChild!
  list.scrollTop = rows * ITEM_HEIGHT
  fireEvent.scroll(list)
  await pass(200)
}

test('a wheel takes the row nearest to its middle, and a day that the month lacks becomes its last one', async () => {
  const heard: string[] = []
  await draw(<WheelCalendar value="05/01/2023" onChange={date => heard.push(date)} />)
  await turn('Ngày', 2.4)
  await turn('Ngày', 2.6)
  await turn('Ngày', 2.7)
  await turn('Tháng', 2)
  await turn('Ngày', 30)
  await turn('Tháng', 1)
  await turn('Tháng', -3)
  expect(heard).toEqual(['03/01/2023', '04/01/2023', '04/03/2023', '31/03/2023', '28/02/2023'])
})

test('the last of a month stays chosen while the wheel of months passes a short one', async () => {
  const heard: string[] = []
  function Dates() {
    const [value, setValue] = useState('31/01/2023')
    const [date, setDate] = useState({ year: 2023, month: 1, day: 31 })
    heard.push(value, Object.values(date).join('-'))
    return (
      <>
        <WheelCalendar value={value} onChange={setValue} />
        <PickerWheelDay
          valueYear={2023}
          valueMonth={1}
          valueDay={31}
          onChange={(part, column) => setDate(old => ({ ...old, [column]: part }))}
        />
      </>
    )
  }
  await draw(<Dates />)
  for (const month of screen.getAllByRole('radiogroup', { name: 'Tháng' })) {
    for (const name of ['Tháng 2', 'Tháng 3']) await user.click(within(month).getByText(name))
  }
  expect(heard).toEqual(expect.arrayContaining(['28/02/2023', '2023-2-28']))
  expect(heard.slice(-2)).toEqual(['31/03/2023', '2023-3-31'])
  for (const day of screen.getAllByRole('radiogroup', { name: 'Ngày' })) {
    expect(within(day).getByText('31')).toBeChecked()
  }
})

test('the Tab key stops once at each wheel, and the arrow keys turn it', async () => {
  const heard: string[] = []
  await draw(<WheelCalendar value="05/01/2023" onChange={date => heard.push(date)} />)
  await user.keyboard('{Tab}{ArrowDown}{ArrowDown}{Tab}{ArrowDown}{Tab}{ArrowUp}')
  expect(heard).toEqual(['06/01/2023', '07/01/2023', '07/02/2023', '07/02/2022'])
})

test('past days are closed from yesterday on when the limit is one day before now', async () => {
  jest.setSystemTime(new Date('2031-03-05T03:00Z'))
  const heard: string[] = []
  const limit = dayjs().subtract(1, 'day').toISOString()
  await draw(<Calendar minDate={limit} onChange={day => heard.push(day)} />)
  for (const day of ['4 tháng 3, 2031', '5 tháng 3, 2031']) await user.click(screen.getByLabelText(day))
  await user.click(screen.getByLabelText('Tháng sau'))
  await user.click(screen.getByLabelText('1 tháng 4, 2031'))
  expect(heard).toEqual(['2031-03-05', '2031-04-01'])
})

test.each([
  ['yesterday at 23:00', '2031-03-30', '23:00', '2031-03-31 23:00'],
  ['yesterday at 09:00', '2031-03-30', '09:00', '2031-03-31 10:00'],
  ['a minute ago', '2031-03-31', '09:59', '2031-03-31 10:00'],
  ['in a minute', '2031-03-31', '10:01', '2031-03-31 10:01'],
  ['tomorrow at 00:00', '2031-04-01', '00:00', '2031-04-01 00:00'],
])('a deadline that was %s', async (_, day, time, expected) => {
  jest.setSystemTime(new Date('2031-03-31T03:00Z'))
  const submit = jest.fn()
  await draw(
    <DateTimePicker isOpen isAhead enableTime title="Hạn" day={day} time={time} onSubmit={submit} onClose={() => {}} />,
  )
  await user.click(screen.getByText('Xong'))
  expect(submit.mock.calls.map(parts => parts.join(' '))).toEqual([expected])
})

test('the fields of a form take a day with a tap and a time with its button', async () => {
  function Form() {
    const [day, setDay] = useState<string | undefined>('not a day')
    const [time, setTime] = useState<string>()
    return (
      <>
        <DateField label="Ngày nghỉ" value={day} onChange={setDay} min="2031-03-01" />
        <TimeField label="Giờ nghỉ" value={time} onChange={setTime} />
      </>
    )
  }
  await draw(<Form />)
  await user.click(screen.getByText('Ngày nghỉ'))
  await user.click(screen.getByLabelText('8 tháng 3, 2031'))
  await pass(1000)
  expect(screen.getByText('08/03/2031')).toBeVisible()

  await user.click(screen.getByText('Giờ nghỉ'))
  await turn('Giờ', 8)
  await turn('Phút', 30)
  await user.click(screen.getByText('Xong'))
  await pass(1000)
  expect(screen.getByText('08:30')).toBeVisible()
})
