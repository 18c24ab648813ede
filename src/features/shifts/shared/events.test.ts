import { dayjs } from '@/core/time/day'
import type { Timekeeping } from '@/services/hr/attendance/timekeeping'
import type { RequestStatus, RequestType } from '@/services/hr/employeeRequest'
import type { PersonalSchedule, PlannedShift } from '@/services/hr/shifts/schedule'
import { inTimeZones } from '../../../../tests/timeZones'
import { personalEvents, storeColumns } from './buildEvents'
import { type CardContent, type CardSet, cardContent } from './cardContent'
import type { ScheduleEvent } from './scheduleEvent'

const at = (day: number, time: string) => `2031-03-0${day}T${time}:00`
const shift = (more?: Partial<PlannedShift>) => ({
  id: 1,
  zeniId: 7,
  start: at(4, '08:00'),
  end: at(4, '17:00'),
  ...more,
})
const night = { start: at(4, '22:00'), end: at(5, '06:00'), isNightShift: true }
const work = (more?: Partial<Timekeeping>) =>
  ({
    id: 1,
    employeeId: 70,
    departmentId: 9,
    checkin: at(4, '01:00'),
    checkout: at(4, '10:00'),
    ...more,
  }) as Timekeeping
const request = (status: RequestStatus, requestData: string, type: RequestType = 1) => ({
  ...{ id: 1, type, status, requestData },
  requestNote: 'Quên',
  requester: { zeniId: 7 },
})
const nightAsked = JSON.stringify({ checkin: night.start, checkout: night.end, isNightShift: true })
const leave = (status: number) => ({ id: 1, status, from: at(4, '08:00'), to: at(4, '17:00') })
const told = ({ type, startDate, endDate }: ScheduleEvent) =>
  `${type} ${dayjs(startDate).format('D HH:mm')}-${dayjs(endDate).format('D HH:mm')}`

test.each<[string, PersonalSchedule, string[]]>([
  ['no lists', {}, []],
  ['a night shift', { events: [shift(night)] }, ['new 4 22:00-4 23:59', 'new 5 00:00-5 06:00']],
  [
    'a night shift that ends at midnight',
    { events: [shift({ ...night, end: at(5, '00:00') })] },
    ['new 4 22:00-5 00:00'],
  ],
  ['a shift without an end', { events: [shift({ ...night, end: undefined })] }, []],
  [
    'timekeepings, on the company’s clock and of their own kind',
    { employeeTimekeepings: [undefined, 2, 3, 4].map(status => work({ status })) },
    ['approved', 'waiting', 'approved', 'rejected'].map(kind => `${kind} 4 08:00-4 17:00`),
  ],
  [
    'a timekeeping that is still open',
    { employeeTimekeepings: [work({ status: 1, checkout: null, rpzkCheckoutTime: '2999-03-04T10:00:00' })] },
    ['inShift 4 08:00-4 17:00'],
  ],
  [
    'requests: only readable ones that wait, uncut',
    {
      requestCreateTimekeeping: [
        request(2, nightAsked),
        ...['{', '', 'null', '{}', nightAsked].map(data => request(1, data)),
      ],
    },
    ['waiting 4 22:00-5 06:00'],
  ],
  [
    'equal starts, and a denied leave',
    {
      holidays: [{ id: 1, name: 'Lễ', fromTime: at(4, '08:00'), toTime: at(4, '17:00'), createdAt: '' }],
      employeeLeaveFulls: [3, 2, 1].map(leave),
      overtimes: [{ id: 1, start: at(3, '18:00'), end: at(3, '20:00') }],
      events: [shift()],
    },
    [
      'overtime 3 18:00-3 20:00',
      ...['new', 'leaveApproved', 'leaveWaiting', 'holiday'].map(kind => `${kind} 4 08:00-4 17:00`),
    ],
  ],
])('events of %s', (_, answer, expected) => {
  expect(personalEvents(answer).events.map(told)).toEqual(expected)
})

test('only a trace that exists can lie outside', () => {
  const places = [{ departmentId: 9, ipAddresses: ['1.1.1.1'] }]
  const marksAt = (ipAddress: string) =>
    personalEvents({ events: [shift({ employeeTimekeeping: work({ checkinTrace: { ipAddress } }) })] }, places)
      .events[0]!.status
  expect([marksAt(' 1.1.1.1 '), marksAt('2.2.2.2')]).toEqual([[], ['outsideIp']])
})

test('a store’s day has the pieces of that day; its week has whole shifts', () => {
  const answer = {
    employees: [
      { id: 60, zeniId: 6, fullName: 'Rảnh' },
      { id: 70, zeniId: 7, fullName: 'An' },
    ],
    events: [shift(night)],
    employeeTimekeepings: [work()],
    requestCreateTimekeeping: [request(1, nightAsked, 3)],
  }
  const columns = (day: string, isWeek: boolean) =>
    storeColumns(answer, day, isWeek).map(({ events }) => events.map(told))
  expect(columns('2031-03-05', false)).toEqual([[], ['new 5 00:00-5 06:00', 'waiting 5 00:00-5 06:00']])
  expect(columns('2031-03-05', true)[1]).toEqual([
    'new 4 22:00-5 06:00',
    'approved 4 08:00-4 17:00',
    'waiting 4 22:00-5 06:00',
  ])
  expect(columns('2031-03-10', true)[1]).toEqual([])
})

test('in a store, those without an account keep their own work', () => {
  const employees = [70, 71, 72].map(id => ({ id, zeniId: id === 72 ? 7 : 0, fullName: `${id}` }))
  const answer = { employees, employeeTimekeepings: [work(), work({ employeeId: 72 })] }
  expect(storeColumns(answer, '2031-03-04', false).map(({ events }) => events.length)).toEqual([1, 0, 1])
})

const pause = (relaxBeginTime: string, relaxEndTime: string) => ({ relaxBeginTime, relaxEndTime })
const having = (status: number, more?: Partial<Timekeeping>) => ({ employeeTimekeeping: work({ status, ...more }) })

test.each<[CardSet, Partial<PlannedShift>, Partial<CardContent>]>([
  ['list', { end: at(4, '16:00'), ...pause('12:00', '12:40') }, { hours: '7.3h', breakHours: '0.7h' }],
  ['list', { end: at(4, '16:15') }, { hours: '8.3h', breakHours: undefined }],
  [
    'list',
    { ...night, ...pause('23:30', '00:30') },
    { time: '22:00 - 06:00', hours: '7h', breakHours: '1h', night: '*Ca qua đêm, từ hôm qua' },
  ],
  ['list', having(2, { checkout: null }), { clocked: { checkIn: '08:00', checkOut: 'Chưa chấm ra' } }],
  ['list', having(3, { approvedWorkingHours: 7.5 }), { approvedHours: '7.50h' }],
  ['list', having(4, { checkin: at(4, '03:40'), approverNote: 'Vắng' }), { time: '10:40 - 17:00', refusal: 'Vắng' }],
  ['full', having(2), { clocked: { checkIn: '08:00', checkOut: '17:00' } }],
  ['full', { ...having(4), description: 'Ghi chú' }, { refusal: undefined }],
  ['compact', { ...having(2), ...pause('12:00', '13:00') }, { hours: '8h', breakHours: '(9h) ', marks: undefined }],
])('a %s card, case %#', (set, planned, expected) => {
  const last = personalEvents({ events: [shift(planned)] }).events.at(-1)!
  expect(cardContent(last, set)).toMatchObject(expected)
})

inTimeZones(['Asia/Ho_Chi_Minh', 'UTC'], () => {
  test('a day of leave stays that day', () => {
    const whole = { ...leave(2), from: '2031-03-04T00:00:00+07:00', to: '2031-03-04T23:59:00+07:00' }
    expect(personalEvents({ employeeLeaveFulls: [whole] }).events.map(told)).toEqual(['leaveApproved 4 00:00-4 23:59'])
  })

  const clocked = { clocked: { checkIn: '08:00', checkOut: '17:00' } }
  const asked = JSON.stringify({ checkin: at(4, '08:00'), checkout: at(4, '17:00') })
  test.each<[string, PersonalSchedule, Partial<CardContent>]>([
    ['a running shift', { events: [shift(having(1))] }, clocked],
    ['a waiting shift', { events: [shift(having(2))] }, clocked],
    ['a rejected shift', { events: [shift({ start: at(4, '07:00'), ...having(4) })] }, { time: '08:00 - 17:00' }],
    ['a waiting timekeeping', { employeeTimekeepings: [work({ status: 2 })] }, clocked],
    ['an approved timekeeping', { employeeTimekeepings: [work({ status: 3 })] }, { time: '08:00 - 17:00' }],
    ['a request, which is local already', { requestCreateTimekeeping: [request(1, asked)] }, clocked],
  ])('card and detail of %s have the check times of the company’s clock', (_, answer, card) => {
    const event = personalEvents(answer).events[0]!
    expect(cardContent(event, 'list')).toMatchObject(card)
    const { checkin, checkout } = event.shiftInformation!.employeeTimekeeping!
    expect([checkin, checkout].map(time => dayjs(time).format('D HH:mm'))).toEqual(['4 08:00', '4 17:00'])
  })
})
