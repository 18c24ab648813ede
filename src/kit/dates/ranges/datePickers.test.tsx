import { screen, within } from '@testing-library/dom'
import { useState } from 'react'
import { PickerListItem, timesBetween } from '@/published/widgets/dates/PickerListItem'
import { TimePicker } from '@/published/widgets/dates/TimePicker'
import { draw, pass, user } from '../../../../tests/draw'
import { Button } from '../../buttons/Button'
import { Calendar } from './Calendar'
import { DateTimePickerOS } from './DateTimePickerOS'
import { allowed } from './dateWheels'
import { tapDay } from './dayRange'
import { PickerWheelMonth } from './PickerWheelMonth'

beforeEach(() => jest.setSystemTime(new Date('2031-03-05T03:00Z')))

test.each([
  ['begins a range', ['10'], '10 '],
  ['ends it', ['05', '10'], '05 10'],
  ['turns it round', ['10', '05'], '05 10'],
  ['may end it on the same day', ['05', '05'], '05 05'],
  ['begins anew when both days are there', ['05', '10', '07'], '07 '],
])('a tapped day %s', (_, taps, expected) => {
  const { first, second } = taps.reduce(tapDay, { first: '', second: '' })
  expect(`${first} ${second}`).toBe(expected)
})

test.each([
  ['the last day of a short month', [2024, 2, 31], {}, [2024, 2, 29]],
  ['the earliest year', [1999, 5, 5], { minYear: 2020, maxYear: 2025 }, [2020, 5, 5]],
  ['the first day allowed', [2024, 1, 1], { minDate: '2024-06-15' }, [2024, 6, 15]],
  ['any day of a later month', [2024, 7, 1], { minDate: '2024-06-15' }, [2024, 7, 1]],
])('date wheels come to rest on %s', (_, [year, month, day], limits, expected) => {
  const date = allowed({ year: year!, month: month!, day: day! }, { maxYear: 2031, minYear: 1990, ...limits })
  expect([date.year, date.month, date.day]).toEqual(expected)
})

test('times run over midnight in half hours', () => {
  const times = timesBetween('2031-03-05T22:30', '2031-03-06T00:30').map(({ label }) => label)
  expect(times).toEqual(['22:30', '23:00', '23:30', '00:00', '00:30'])
})

test('the dialog for a range gives both days with the year in the middle', async () => {
  const [setRangeDate, close] = [jest.fn(), jest.fn()]
  await draw(<Calendar visible firstDate="07/2031/03" setRangeDate={setRangeDate} handleClose={close} />)
  await user.click(screen.getByText('Chọn'))
  expect(close).not.toHaveBeenCalled()
  await user.click(screen.getByText('9'))
  await user.click(screen.getByText('Chọn'))
  expect(setRangeDate).toHaveBeenCalledWith({ firstDate: '07/2031/03', secondDate: '09/2031/03' })
  expect(close).toHaveBeenCalledTimes(1)
})

test('a date and a time come together, nothing before now, and closing in between gives nothing', async () => {
  const [submit, close] = [jest.fn(), jest.fn()]
  const picker = <DateTimePickerOS isVisible mode="dateTime" isMinDate onSubmit={submit} handleClose={close} />
  await draw(picker)
  await user.click(screen.getByLabelText('4 tháng 3, 2031'))
  await user.click(screen.getByLabelText('5 tháng 3, 2031'))
  await user.keyboard('{Escape}')
  expect([submit.mock.calls.length, close.mock.calls.length]).toEqual([0, 1])

  await draw(picker)
  await user.click(screen.getByLabelText('5 tháng 3, 2031'))
  const hours = screen.getByRole('radiogroup', { name: 'Giờ' })
  expect(hours).toHaveTextContent(/^101112/)
  await user.click(within(hours).getByText('11'))
  await user.click(screen.getByText('Xong'))
  expect(submit).toHaveBeenCalledWith(new Date('2031-03-05T04:00Z'))
})

test('wheels report the columns that had to follow, so that their owner never keeps a month before the limit', async () => {
  const heard: unknown[] = []
  const hear = (value: number, key: string) => heard.push([key, value])
  await draw(<PickerWheelMonth valueYear={2030} valueMonth={9} minDate="2029-11-20" onChange={hear} />)
  await user.click(screen.getByText('2029'))
  expect(heard).toEqual([
    ['month', 11],
    ['year', 2029],
  ])
})

test('time pickers begin each showing with the value that they are given then', async () => {
  const submit = jest.fn()
  function Page() {
    const [isShown, setIsShown] = useState(false)
    return (
      <>
        <Button text="Mở" onPress={() => setIsShown(true)} />
        <TimePicker visible={isShown} value="08:30" onSubmit={submit} handleClose={() => setIsShown(false)} />
        <PickerListItem
          isShow={isShown}
          value={isShown ? '2031-03-05T17:00' : '2031-03-05T08:00'}
          minValue="2031-03-05T06:00"
          maxValue="2031-03-05T22:00"
        />
      </>
    )
  }
  const open = async () => {
    await user.click(screen.getByText('Mở'))
    await pass(1000)
  }
  await draw(<Page />)
  await open()
  expect(screen.getByText('17:00')).toBeChecked()
  await user.click(screen.getByText('45'))
  await user.keyboard('{Escape}')
  await pass(1000)
  await open()
  await user.click(screen.getByText('Xong'))
  expect(submit).toHaveBeenCalledWith('08:30')
})
