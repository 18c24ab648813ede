/*
 * Builds the sample campaigns in which staff register for shifts: a coming week or month for each
 * store, plus one week that is over. Shifts and part-time hours become slots, the slots are
 * offered per day to three job titles, and the days fill the campaign. Registration reads them
 * back through `slotsFor` and recognises a chosen slot by its `itemCode`.
 */
import type { Dayjs } from 'dayjs'
import { E_RPZKPeriodType } from '../../../src/services/hr/attendance/schedule.ts'
import type { Shift } from '../../../src/services/hr/attendance/shift.ts'
import type { Campaign, Slot } from '../../../src/services/hr/shifts/registration.ts'
import { collection } from '../../collection.ts'
import { departments, jobTitles } from '../../company.ts'
import { dateAgo, inDays } from '../../time.ts'
import { clockOfLocal, dayOf, dayShift, freeShift, lateShift, nightShift, planOf } from '../attendance/shifts.ts'
import { worksAtNight } from './rota.ts'

export type StoreCampaign = Campaign & { departmentId: number }

/**
 * The clock shows local time, so 09:00 is written as 02:00 UTC; readers convert it back with
 * `clockOfUtc`.
 */
const isoOf = (clock: Dayjs) => clock.subtract(7, 'hour').toISOString()

/**
 * Day and hours make up the code, so two slots on one day must differ in their hours to be told
 * apart.
 */
function slotOf(shift: Shift, day: Dayjs, isFixed = true): Slot {
  const { span, timeframe } = planOf(shift, dayOf(day))
  return {
    itemCode: `${dayOf(day)}-${timeframe.checkInTime}-${timeframe.checkOutTime}`,
    timeFrom: isoOf(span.start),
    timeTo: isoOf(span.end),
    isNightShift: timeframe.isOvernight,
    shiftId: shift.id,
    typeShift: 1,
    relaxBeginTime: timeframe.relaxBeginTime,
    relaxEndTime: timeframe.relaxEndTime,
    shiftFixedId: isFixed ? shift.id : null,
    shiftFixedName: isFixed ? shift.name : null,
    shiftStatus: 1,
  }
}

/** Weekends have part-time hours as well. */
function slotsOn(day: Dayjs, departmentId: number) {
  const fixed = [dayShift, lateShift, ...(worksAtNight(departmentId) ? [nightShift] : [])]
  // On Sunday (0) and Saturday (6) this adds 09:00 to 13:00 and 18:00 to 22:00.
  const starts = [0, 6].includes(day.day()) ? [9, 18] : []
  const partTime = starts.map(hour => freeShift({ start: day.hour(hour), end: day.hour(hour + 4) }))
  return [...fixed.map(shift => slotOf(shift, day)), ...partTime.map(shift => slotOf(shift, day, false))]
}

/**
 * Ids are positions counted from 1; a title missing from `jobTitles` would get 0.
 */
const titles = ['Nhân viên bán hàng', 'Thu ngân', 'Cửa hàng trưởng'].map(title => jobTitles.indexOf(title) + 1)

function campaign(id: number, departmentId: number, unit: 'week' | 'month', within: Dayjs, deadline?: string) {
  const start = within.startOf(unit)
  const isWeekly = unit === 'week'
  return {
    id,
    departmentId,
    campagignTime: {
      startDate: isoOf(start),
      endDateRegister: deadline,
      periodType: isWeekly ? E_RPZKPeriodType.Weekly : E_RPZKPeriodType.Monthly,
    },
    ...(isWeekly ? { genericWeekId: dayOf(start) } : { monthId: start.format('YYYY-MM') }),
    assignDays: Array.from({ length: isWeekly ? 7 : start.daysInMonth() }, (_, i) => start.add(i, 'day')).map(day => ({
      date: isoOf(day),
      assignJobtitleTimes: titles.map(jobtitleId => ({ jobtitleId, timeSettings: slotsOn(day, departmentId) })),
    })),
  }
}

const plansByMonth = [213, 222]
/**
 * This store gets no deadline, which `isOpen` in registration treats as closed.
 */
const hasNotOpened = 221

/** Each store's current campaign has the store's id and follows what is planned; campaign 1 is over. */
export const campaigns = collection<StoreCampaign>(() => {
  // On 10 March this is 27 March, so weekly stores get the week of 3 April and monthly ones get
  // April, both beyond the days the rota has filled.
  const lastPlanned = clockOfLocal(dateAgo(-17))
  const current = departments
    .all()
    .filter(({ isStore }) => isStore)
    .map(({ id }) => {
      const unit = plansByMonth.includes(id) ? 'month' : 'week'
      return campaign(id, id, unit, lastPlanned.add(1, unit), id === hasNotOpened ? undefined : inDays(2, '18:00'))
    })
  return [...current, campaign(1, 211, 'week', clockOfLocal(dateAgo(-7)), inDays(-5, '18:00'))]
})

export const slotsFor = ({ assignDays = [] }: Campaign, jobtitleId: unknown) =>
  assignDays!.flatMap(day => day.assignJobtitleTimes!.find(one => one.jobtitleId === jobtitleId)?.timeSettings ?? [])
