import { dayjs } from './day'
import { ConvertNumberToStrTime, exchangeTotalTime } from './hoursText'
import { GetDiffBetwentDate, mapSetTime, splitNightShiftsRequest } from './scheduleTimes'
import { getTimeCheckIn } from './shiftHours'
import {
  clampToWindow,
  earlyMinutes,
  halvesOf,
  lateMinutes,
  type Span,
  shiftWindow,
  spanInWindow,
  spanOn,
  workedMinutes,
} from './workTime'

const at = (time: string | null) => time && `2031-03-${time}`
const text = ({ start, end }: Span) => `${start.format('DD HH:mm')} ${end.format('DD HH:mm')}`

test.each([
  ['08:00', '17:00', '05 08:07:59', '05 16:58', 7, 2, '05 08:07 05 16:58'],
  ['08:00', '17:00', '05 07:45', '05 17:20', 0, 0, '05 08:00 05 17:00'],
  ['08:00', '17:00', '05 17:30', '05 18:00', 570, 0, '05 17:30 05 17:30'],
  ['22:00', '06:00', '05 21:50', '05 23:30', 0, 390, '05 22:00 05 23:30'],
  ['22:00', '06:00', '06 00:30', null, 150, 0, '06 00:30 06 06:00'],
  ['00:00', '08:00', '05 23:50', '06 08:05', 0, 0, '06 00:00 06 08:00'],
  ['00:00', '08:00', '05 20:59', null, 1259, 0, '05 20:59 05 20:59'],
  ['08:00', '17:00', '05 19:59', '05 20:10', 719, 0, '05 19:59 05 19:59'],
  ['08:00', '17:00', '05 20:05', '05 20:10', 725, 0, '05 20:05 05 20:05'],
  ['08:00', '17:00', '06 00:05', '06 17:00', 0, 0, '06 08:00 06 17:00'],
  ['16:00', '00:00', '06 00:05', null, 485, 0, '06 00:05 06 00:05'],
  ['22:00', '06:00', '06 09:59', null, 719, 0, '06 09:59 06 09:59'],
  ['22:00', '06:00', '06 10:00', null, 0, 0, '06 22:00 07 06:00'],
  ['22:00', '06:00', '31 22:10', null, 10, 0, '31 22:10 01 06:00'],
])('%s-%s clocked %s to %s', (from, to, checkIn, checkOut, late, early, clamped) => {
  const shift = shiftWindow(at(checkIn), from, to)
  expect([lateMinutes(shift, at(checkIn)), earlyMinutes(shift, at(checkOut))]).toEqual([late, early])
  expect(text(clampToWindow(shift, at(checkIn), at(checkOut)))).toBe(clamped)
})

const day = ['08:00', '17:00', '12:00', '13:00']
const night = ['22:00', '06:00', '02:00', '02:30']
test.each([
  ['08:00', '17:00', day, 480],
  ['12:30', '17:00', day, 240],
  ['12:15', '12:45', day, 0],
  ['22:00', '23:30', night, 90],
  ['22:00', '06:00', night, 450],
  ['01:00', '06:00', night, 270],
])('worked from %s to %s', (from, to, [start, end, ...pause], minutes) => {
  expect(workedMinutes(spanInWindow(spanOn('2031-03-05', start, end), from, to), ...pause)).toBe(minutes)
})

test.each([
  [day, ['05 08:00 05 12:00', '05 13:00 05 17:00']],
  [night, ['05 22:00 06 02:00', '06 02:30 06 06:00']],
  [
    ['06:00', '14:00', '00:00', '00:00'],
    ['05 06:00 05 10:00', '05 10:00 05 14:00'],
  ],
])('the halves of %j', ([start, end, ...pause], halves) => {
  expect(halvesOf(spanOn('2031-03-05', start, end), ...pause).map(text)).toEqual(halves)
})

test.each([
  ['23:30', night, '05 23:30'],
  ['00:30', night, '06 00:30'],
  ['06:00', night, '06 06:00'],
  ['00:10', day, '05 00:10'],
])('%s of a shift that begins on the 5th', (time, [from, to], expected) => {
  expect(getTimeCheckIn(time, true, '2031-03-05', from!, to!)).toBe(at(expected))
})

test.each([
  [7.5, '7h30', '07:30'],
  [8 + 7 / 60, '8h07', '08:07'],
  [8.16, '8h10', '08:10'],
  [2.999, '3h00', '03:00'],
  [-1, '0h00', '00:00'],
  [null, null, '00:00'],
])('%s hours', (hours, total, clock) => {
  expect([exchangeTotalTime(hours), ConvertNumberToStrTime(hours)]).toEqual([total, clock])
})

test.each([
  [525, 1, true, '08:30'],
  [480, 1, false, '07:30'],
  [510, 2, true, '09:00'],
] as const)('the bound at minute %i of picker %i', (minutes, kind, isLower, time) => {
  expect(dayjs(mapSetTime('2031-03-05', minutes, kind, isLower)).format('HH:mm')).toBe(time)
})

test('a day that has begun counts, and a night is split at midnight', () => {
  const [startDate, endDate] = ['2031-03-05 22:00', '2031-03-06 23:00']
  expect(GetDiffBetwentDate(startDate, endDate, 'days')).toBe(2)
  expect(splitNightShiftsRequest({ startDate, endDate })).toEqual([
    { start: startDate, end: '2031-03-05 23:59:59' },
    { start: '2031-03-06 00:00:00', end: endDate },
  ])
  expect(splitNightShiftsRequest({ startDate })).toEqual([])
})
