/*
 * Checks the date rules behind the pickers as plain functions, without drawing a picker: how taps
 * build a range, how wheels are held within limits, and which times are offered.
 */
import { screen } from '@testing-library/dom'
import { draw, pass, user } from '../../tests/draw'
import { Calendar } from './Calendar'
import { DateTimePickerOS } from './DateTimePickerOS'
import { tapDay } from './dayRange'
import { allowed } from './dateWheels'
import { PickerWheelMonth } from './PickerWheelMonth'
import { timesBetween } from './PickerListItem'

beforeEach(() => jest.setSystemTime(new Date('2031-03-05T03:00Z')))

test.each([
  ['begins a range', [], ['10'], '10 '],
  ['ends it', [], ['05', '10'], '05 10'],
  ['turns it round', [], ['10', '05'], '05 10'],
  ['may end it on the same day', [], ['05', '05'], '05 05'],
  ['begins anew when both days are there', [], ['05', '10', '07'], '07 '],
])('a tapped day %s', (_, __, taps, expected) => {
  // Each tap works on the range left by the one before: after 05 and 10 both days are set, so 07
  // starts over with an empty end.
  const { first, second } = taps.reduce(tapDay, { first: '', second: '' })
  expect(`${first} ${second}`).toBe(expected)
})

test.each([
  ['the last day of a short month', [2024, 2, 31], {}, [2024, 2, 29]],
  ['the earliest year', [1999, 5, 5], { minYear: 2020, maxYear: 2025 }, [2020, 5, 5]],
  ['the first day allowed', [2024, 1, 1], { minDate: '2024-06-15' }, [2024, 6, 15]],
  ['any day of a later month', [2024, 7, 1], { minDate: '2024-06-15' }, [2024, 7, 1]],
])('date wheels come to rest on %s', (_, [year, month, day], limits, expected) => {
  // A row's limits are spread last and replace the default years, so 1999 is raised to 2020 only
  // where `minYear` says so.
  const date = allowed({ year: year!, month: month!, day: day! }, { maxYear: 2031, minYear: 1990, ...limits })
  expect([date.year, date.month, date.day]).toEqual(expected)
})

test('times run over midnight in half hours', () => {
  // Both ends are included: two hours in half-hour steps give five labels, not four.
  const times = timesBetween('2031-03-05T22:30', '2031-03-06T00:30').map(({ label }) => label)
  expect(times).toEqual(['22:30', '23:00', '23:30', '00:00', '00:30'])
})
