import { type DateValue, dayjs } from '@/core/time/day'
import { splitNightShifts } from '@/core/time/scheduleTimes'
import { breakMinutes } from '@/core/time/workTime'
import type { AllowedPlace } from '@/services/hr/attendance/checkIn'
import { isOutIpTimekeeping } from '@/services/hr/attendance/outsideIp'
import {
  getTypeInStatusShift,
  getTypeStatus,
  type ScheduleKind,
  TypeSchedule,
  TypeScheduleColor,
} from '@/services/hr/attendance/schedule'
import type { RequestedWork, Timekeeping, Trace } from '@/services/hr/attendance/timekeeping'
import { shownTime } from '@/services/hr/leave/shownTimes'
import type {
  PersonalSchedule,
  PlannedShift,
  ScheduleOvertime,
  ScheduleRequest,
  ShiftFacts,
  StoreSchedule,
  WorkLists,
} from '@/services/hr/shifts/schedule'
import type { ScheduleEvent, StoreEmployeeColumn } from './scheduleEvent'

type Places = AllowedPlace[] | undefined

const randomRun = () => Math.random().toString(36).slice(2, 15)
const dateOf = (value: DateValue) => dayjs(value ?? Number.NaN).toDate()
const isPlaced = ({ startDate, endDate }: ScheduleEvent) => !Number.isNaN(+startDate + +endDate)

const eventOf = (type: ScheduleKind, key: string, index: number, start: DateValue, end: DateValue): ScheduleEvent => ({
  id: randomRun() + randomRun(),
  key,
  type,
  color: TypeScheduleColor[TypeSchedule.indexOf(type)]!,
  index,
  startDate: dateOf(start),
  endDate: dateOf(end),
})

/** Shifts are planned on the companies' clock, UTC+7: what was clocked joins them there, in whatever zone the device is. */
const onCompanyClock = (utc?: string | null) =>
  utc ? dayjs.utc(utc).add(7, 'hour').format('YYYY-MM-DDTHH:mm:ss') : undefined

/** What a shift's event has from its timekeeping. */
function clockedPart(shift: ShiftFacts, record: Timekeeping | null | undefined, places: Places) {
  const isOutside = (trace?: Trace | null) =>
    !!trace && isOutIpTimekeeping(trace.ipAddress?.trim(), record?.departmentId ?? 0, places, trace.locations)
  const [isCheckInLocation, isCheckOutLocation] = [isOutside(record?.checkinTrace), isOutside(record?.checkoutTrace)]
  const [checkin, checkout] = [onCompanyClock(record?.checkin), onCompanyClock(record?.checkout)]
  const { description, typeShiftName, typeShift, typeIcon, isNightShift, departmentId, zeniId, workingAreaId } = shift
  return {
    ...{ description, typeShiftName, typeShift, typeIcon, isNightShift },
    checkInTime: checkin,
    checkOutTime: checkout,
    approverNote: record?.approverNote,
    status: getTypeStatus(record, shift.typeUser, isCheckInLocation, isCheckOutLocation),
    shiftInformation: {
      ...{ description, typeShiftName, isNightShift, departmentId, zeniId, workingAreaId },
      isCheckInLocation,
      isCheckOutLocation,
      employeeTimekeeping: record ? { ...record, checkin, checkout } : undefined,
    },
  }
}

function ofShift(shift: PlannedShift, index: number, places: Places): ScheduleEvent {
  const { start, end, relaxBeginTime, relaxEndTime, type, totalHours, employeeTimekeeping } = shift
  const clocked = clockedPart(shift, employeeTimekeeping, places)
  return {
    ...eventOf(TypeSchedule[getTypeInStatusShift(employeeTimekeeping)], `shift ${index}`, index, start, end),
    ...clocked,
    totalHours,
    shiftInformation: { ...clocked.shiftInformation, start, end, relaxBeginTime, relaxEndTime, type },
  }
}

function ofTimekeeping(record: Timekeeping & ShiftFacts, index: number, places: Places): ScheduleEvent {
  const clocked = clockedPart(record, record, places)
  const start = clocked.checkInTime
  // Who hasn't clocked out is drawn until the planned end.
  const end = clocked.checkOutTime ?? onCompanyClock(record.rpzkCheckoutTime) ?? start
  const event = eventOf(TypeSchedule[getTypeInStatusShift(record) || 3], `work ${index}`, index, start, end)
  return {
    ...event,
    ...clocked,
    totalHours: Math.abs(+event.endDate - +event.startDate) / 3_600_000,
    shiftInformation: { ...clocked.shiftInformation, start, end, employeeName: record.employeeName },
  }
}

function askedIn(requestData: string): (Partial<RequestedWork> & { isNightShift?: boolean }) | undefined {
  try {
    return JSON.parse(requestData)
  } catch {
    return undefined
  }
}

function ofRequest(request: ScheduleRequest, index: number, hasBreak: boolean): ScheduleEvent[] {
  const asked = request.status === 1 && askedIn(request.requestData)
  if (!asked) return []
  const { checkin, checkout, departmentId, isNightShift, relaxBeginTime, relaxEndTime } = asked
  const description = request.requestNote
  // Half a shift carries the break of the whole one, which lies outside it.
  const rests =
    hasBreak && breakMinutes({ start: dayjs(checkin), end: dayjs(checkout) }, relaxBeginTime, relaxEndTime) > 0
  const event: ScheduleEvent = {
    ...eventOf('waiting', `request ${index}`, index, checkin, checkout),
    description,
    isNightShift,
    checkInTime: checkin,
    checkOutTime: checkout,
    status: [request.type === 1 ? 'fromRequest' : 'byManager'],
    shiftInformation: {
      ...{ description, departmentId, isNightShift },
      ...(rests && { relaxBeginTime, relaxEndTime }),
      typeShiftName: 'Ca chuẩn',
      zeniId: request.requester?.zeniId,
      start: checkin,
      end: checkout,
      employeeTimekeeping: { checkin, checkout, checkinNote: description, checkoutNote: '' },
    },
  }
  return [event]
}

const ofOvertime = (overtime: ScheduleOvertime, index: number): ScheduleEvent => ({
  ...eventOf('overtime', `overtime ${index}`, index, overtime.start, overtime.end),
  description: overtime.approveNote,
  dataOvertime: overtime,
})

/** A night shift becomes the piece before midnight and the one after it, unless it was over by then. */
function cutAtMidnight(event: ScheduleEvent): ScheduleEvent[] {
  const { startDate, endDate } = event
  if (!event.isNightShift || !dayjs(+endDate - 1).isAfter(startDate, 'day')) return [event]
  return splitNightShifts({ start: startDate, end: endDate }).map(({ start, end }, piece) => ({
    ...event,
    key: `${event.key}.${piece}`,
    index: event.index + piece,
    startDate: dateOf(start),
    endDate: dateOf(end),
    nightShiftStartDate: startDate,
    nightShiftEndDate: endDate,
  }))
}

type Options = { places: Places; cutsShifts: boolean; cutsRequests: boolean; hasRequestBreaks: boolean }

/** Shifts, timekeepings, requests and overtimes, in this order. A record without readable times gives no event. */
function workEvents(lists: WorkLists, { places, cutsShifts, cutsRequests, hasRequestBreaks }: Options) {
  const cut = (events: ScheduleEvent[] | undefined, cuts: boolean) =>
    events?.filter(isPlaced).flatMap(event => (cuts ? cutAtMidnight(event) : event)) ?? []
  const shifts = lists.events?.map((shift, i) => ofShift(shift, i, places))
  const timekeepings = lists.employeeTimekeepings?.map((record, i) => ofTimekeeping(record, i, places))
  const requests = lists.requestCreateTimekeeping?.flatMap((request, i) => ofRequest(request, i, hasRequestBreaks))
  return {
    work: [...cut(shifts, cutsShifts), ...cut(timekeepings, cutsShifts), ...cut(requests, cutsRequests)],
    overtimes: cut(lists.overtimes?.map(ofOvertime), false),
  }
}

const leaveKinds: Record<number, ScheduleKind> = { 1: 'leaveWaiting', 2: 'leaveApproved' }

/** All events of one person by their start, and among them the leaves and holidays. */
export function personalEvents(data: PersonalSchedule, places?: AllowedPlace[]) {
  const { work, overtimes } = workEvents(data, {
    places,
    cutsShifts: true,
    cutsRequests: false,
    hasRequestBreaks: true,
  })
  const leaves = (data.employeeLeaveFulls ?? []).flatMap(({ status, from, to, reason, shiftName }, i) => {
    const kind = leaveKinds[status]
    if (!kind) return []
    const event = eventOf(kind, `leave ${i}`, i, shownTime(from), shownTime(to))
    return { ...event, description: reason, employeeLeaveFull: { shiftName } }
  })
  const holidays = (data.holidays ?? []).map(({ name, reason, fromTime, toTime }, i) => ({
    ...eventOf('holiday', `holiday ${i}`, i, fromTime, toTime),
    description: reason,
    shiftInformation: { typeShiftName: name },
  }))
  const holidayAndLeave: ScheduleEvent[] = [...leaves, ...holidays].filter(isPlaced)
  const events = [...work, ...holidayAndLeave, ...overtimes].sort((one, other) => +one.startDate - +other.startDate)
  return { events, holidayAndLeave }
}

/** A column for each employee: what touches the day, cut at midnight, or what begins in its week, uncut. */
export function storeColumns(data: StoreSchedule, date: DateValue, isWeek: boolean, places?: AllowedPlace[]) {
  const unit = isWeek ? 'week' : 'day'
  const [from, to] = [+dayjs(date).startOf(unit), +dayjs(date).endOf(unit)]
  const isShown = ({ startDate, endDate }: ScheduleEvent) =>
    +startDate <= to && (+startDate >= from || (!isWeek && +endDate > from))

  const employees = data.employees ?? []
  const zeniIds = new Map(employees.map(({ id, zeniId }) => [String(id), zeniId]))
  const employeeTimekeepings = data.employeeTimekeepings?.map(one => ({
    ...one,
    zeniId: zeniIds.get(String(one.employeeId)),
  }))
  const { work, overtimes } = workEvents(
    { ...data, employeeTimekeepings },
    { places, cutsShifts: !isWeek, cutsRequests: !isWeek, hasRequestBreaks: false },
  )
  // Somebody without an account is known by their employee id alone.
  const eventsOf = new Map<string, ScheduleEvent[]>()
  const columns = employees.map(({ id, zeniId, fullName, employeePosition }): StoreEmployeeColumn => {
    const events: ScheduleEvent[] = []
    eventsOf.set(`employee ${id}`, events)
    if (zeniId) eventsOf.set(`user ${zeniId}`, events)
    return { user: { zeni_Id: zeniId, jobtitleName: employeePosition?.jobtitle?.name, userName: fullName }, events }
  })
  for (const event of [...work, ...overtimes].filter(isShown)) {
    const { zeniId = event.dataOvertime?.employee?.zeniId, employeeTimekeeping } = event.shiftInformation ?? {}
    const events = eventsOf.get(`user ${zeniId}`) ?? eventsOf.get(`employee ${employeeTimekeeping?.employeeId}`)
    events?.push(event)
  }
  return columns
}
