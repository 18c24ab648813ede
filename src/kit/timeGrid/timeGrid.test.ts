import { addLocale, setLocale } from '@/core/time/day'
import { createFixedWeekDate, daysOfPage, getCurrentMonth } from './days'
import { calculateTimes, piecesOfDay } from './placeEvents'

const event = (start: string, end: string) => ({ startDate: `2031-03-${start}`, endDate: `2031-03-${end}` })

test.each([
  ['the evening of a night', event('10T22:00', '11T06:00'), [[1320, 1440]]],
  ['the morning of a night', event('09T22:00', '10T06:00'), [[0, 360]]],
  ['the middle of three days', event('09T22:00', '11T06:00'), [[0, 1440]]],
  ['nothing of what ended at midnight', event('09T16:00', '10T00:00'), []],
  ['nothing of what ends before it begins', event('10T16:00', '10T08:00'), []],
  ['nothing of a time that is none', { startDate: 'soon', endDate: '2031-03-10T08:00' }, []],
])('a day has %s', (_, one, expected) => {
  expect(piecesOfDay([one], '2031-03-10').map(({ from, to }) => [from, to])).toEqual(expected)
})

test.each([
  ['touch', ['12:00-16:00', '08:00-12:00'], [undefined, undefined]],
  ['share two seconds', ['08:00-12:00:02', '12:00-16:00'], [undefined, undefined]],
  ['share three seconds', ['08:00-12:00:03', '12:00-16:00'], [0, 1]],
  ['lie within a long one', ['08:00-17:00', '09:00-10:00', '11:00-12:00', '18:00-19:00'], [0, 1, 2, undefined]],
])('the layers of events that %s', (_, spans, expected) => {
  const events = spans.map(span => span.split('-')).map(([start, end]) => event(`10T${start}`, `10T${end}`))
  expect(piecesOfDay(events, '2031-03-10').map(({ layer }) => layer)).toEqual(expected)
})

const hours = (from: number, to: number) => ({ from: from * 60, to: to * 60 })

test.each([
  ['without a window', undefined, [], false, [0, 23]],
  ['of a window', hours(7, 22), [hours(7, 22)], false, [7, 21]],
  ['of a window with its end', hours(8, 22), [], true, [8, 22]],
  ['of a window that events stick out of', hours(7, 22), [hours(5.5, 8), hours(20, 22.5)], false, [5, 22]],
  ['of a window with something that lasts all day', hours(7, 22), [{ from: 0, to: 1439 }], false, [7, 21]],
  ['of a window across midnight', hours(22, 6), [], false, [0, 23]],
])('the first and last label %s', (_, window, pieces, labelsEnd, expected) => {
  const times = calculateTimes(60, window, pieces, labelsEnd)
  expect([times[0]! / 60, times.at(-1)! / 60]).toEqual(expected)
})

test.each([
  ['2031-03-13', 7, 1, '2031-03-10', '2031-03-16'],
  ['2031-03-16', 7, 1, '2031-03-10', '2031-03-16'],
  ['2031-03-16', 7, 0, '2031-03-16', '2031-03-22'],
  ['2031-03-30', 3, 1, '2031-03-30', '2031-04-01'],
])('the page of %s with %i days, weeks from day %i', (date, count, weekStartsOn, first, last) => {
  const days = daysOfPage(date, count, weekStartsOn)
  expect([days[0], days.at(-1)]).toEqual([first, last])
})

test('on a Sunday, this week lies behind', () => {
  jest.setSystemTime(new Date('2031-03-16T20:15:10'))
  expect([createFixedWeekDate(1, 8), createFixedWeekDate(7, 9, 30)]).toEqual([
    new Date('2031-03-10T08:00'),
    new Date('2031-03-16T09:30'),
  ])
})

test('an added language shows only once it is chosen', () => {
  addLocale('short', { months: [...'JFMAMJJASOND'] })
  setLocale(undefined)
  expect(getCurrentMonth('2031-03-16')).toBe('tháng 3 2031')
  setLocale('short')
  expect(getCurrentMonth('2031-03-16')).toBe('M 2031')
  setLocale('vi')
})
