import { type DateValue, dayjs } from '../../../core/time/day.ts'
import { readUtc } from '../../../core/time/formatTime.ts'
import type { Colleague } from '../employee.ts'
import { EEmployeeTimekeeping, type Timekeeping } from './timekeeping.ts'

/* The kinds, marks and looks of what a shift schedule shows. */

export const TypeSchedule = [
  'new',
  'inShift',
  'waiting',
  'approved',
  'rejected',
  'leaveWaiting',
  'leaveApproved',
  'holiday',
  'overtime',
] as const
export type ScheduleKind = (typeof TypeSchedule)[number]
/** The fill of each kind, in their order. The first two have a border of `scheduleBorderColor`. */
export const TypeScheduleColor = [
  '#FFFFFF',
  '#EAF2FF',
  '#2979FF',
  '#26A076',
  '#FC625D',
  '#ACA5D6',
  '#7569BB',
  '#FDBD41',
  '#F1F0F8',
] as const
export const scheduleBorderColor = '#7FAFFF'
export const TypeScheduleStatus = ['fromRequest', 'byManager', 'outsideIp', 'support'] as const

/** The views and options are their own labels. */
export const TypeCalendarList = 'Lịch biểu'
export const TypeCalendarThree = '3 ngày'
export const TypeCalendarSeven = 'Tuần'
export const TypeOptionAutomatic = 'Lịch đăng ký tự động'
export const TypeOptionPast = 'Sao chép thiết lập quá khứ'

export const TypeOptionWork = ['checkIn', 'createWork', 'changeShift', 'leave', 'legend'] as const
export const TypeOptionWorkName = ['Chấm công', 'Tạo công', 'Đổi ca', 'Xin nghỉ phép', 'Chú thích'] as const

export const TypeRegisterShift = 1
/** Needs a reason. */
export const TypeRegisterBusyShift = 0
export const E_RPZKPeriodType = { Weekly: 1, Monthly: 2 } as const
export const RPZKTypeShiftInfo = { Work: 1, Off: 2 } as const
/** Before the `itemCode` of an offered slot, it makes a registration's `settingCode`. */
export const prefix_setting_shift = 'setting_'

const ink = '#021337'
const white = '#FFFFFF'

const shiftLooks: { [Kind in ScheduleKind]?: { title: string; color: string; background: string } } = {
  new: { title: 'Mới', color: ink, background: '#E8EAED' },
  inShift: { title: 'Đang trong ca', color: '#2161CC', background: '#EAF2FF' },
  waiting: { title: 'Chờ duyệt', color: white, background: '#2979FF' },
  approved: { title: 'Đã duyệt', color: white, background: '#26A076' },
  rejected: { title: 'Bị từ chối', color: white, background: '#FC625D' },
}
export const getStatusSchedule = (kind: ScheduleKind) =>
  shiftLooks[kind] ?? { title: '', color: ink, background: '#E8EAED' }

const dayOffLooks: { [Kind in ScheduleKind]?: { text: string; color: string } } = {
  leaveWaiting: { text: 'Chờ duyệt', color: ink },
  leaveApproved: { text: 'Đã duyệt', color: white },
  holiday: { text: 'Ngày lễ', color: ink },
}
export const getTypeNameHolidayAndLeave = (kind: ScheduleKind) => dayOffLooks[kind] ?? { text: '', color: ink }

const plainTicket = { name: '', color: '#2161CC', borderColor: '#7FAFFF', back: white }
const ticketLooks = [
  { ...plainTicket, name: 'Chờ chấp nhận' },
  { name: 'Chờ duyệt', color: '#987127', borderColor: '#fed78d', back: white },
  { name: 'Đã từ chối', color: '#CA4E4A', borderColor: '#FDA19E', back: white },
  { name: 'Đã hết hạn', color: ink, borderColor: '#E8EAED', back: '#E8EAED' },
  { name: 'Đã hủy', color: ink, borderColor: '#DEE0E5', back: white },
  { name: 'Đã đổi ca', color: '#1d7859', borderColor: '#83debf', back: white },
]
/** The look of a request to change shifts. */
export const statusShiftTicket = (status: number) => ticketLooks[status] ?? plainTicket

/** The place of a record's kind in `TypeSchedule`. */
export function getTypeInStatusShift(record?: Partial<Timekeeping> | null) {
  switch (record?.status) {
    case EEmployeeTimekeeping.CHECKIN:
      return record.rpzkCheckoutTime && dayjs().isAfter(readUtc(record.rpzkCheckoutTime)) ? 2 : 1
    case EEmployeeTimekeeping.CHECKOUT:
      return 2
    case EEmployeeTimekeeping.APPROVED:
      return 3
    case EEmployeeTimekeeping.REJECTED:
      return 4
    default:
      return 0
  }
}

/** The marks of a record. `typeUser` is "support" for somebody who is lent to the store. */
export function getTypeStatus(
  record: Partial<Timekeeping> | null | undefined,
  typeUser?: string,
  isOutsideIn?: boolean,
  isOutsideOut?: boolean,
) {
  const applies = {
    fromRequest: record?.statusRequest === 1,
    byManager: record?.isCreatedByManager,
    outsideIp: isOutsideIn || isOutsideOut,
    support: typeUser === 'support' || record?.isSupport,
  }
  return TypeScheduleStatus.filter(mark => applies[mark])
}

/** When each job title may register on a day, in local time. */
export type RegistrationDaySetting = {
  date: DateValue
  assignJobtitleTimes?: { jobtitleId: number; timeSettings?: { timeFrom: DateValue; timeTo: DateValue }[] }[]
}

const outsideWindows =
  (includesEnd: boolean) =>
  (
    moment: DateValue,
    employee: Pick<Colleague, 'mainPosition'> | null | undefined,
    days: RegistrationDaySetting[] | null | undefined,
    isOverridden?: boolean,
  ) => {
    if (isOverridden) return false
    const time = dayjs(moment)
    // A campaign lasts a month at most, so the day of the month names a day.
    const windows = days
      ?.find(({ date }) => dayjs(date).date() === time.date())
      ?.assignJobtitleTimes?.find(({ jobtitleId }) => jobtitleId === employee?.mainPosition?.jobtitleId)?.timeSettings
    return !windows?.some(
      ({ timeFrom, timeTo }) =>
        !time.isBefore(timeFrom) && (time.isBefore(timeTo) || (includesEnd && time.isSame(timeTo))),
    )
  }

/** Both are true where the employee may not register. A window's last moment begins nothing, but may end a shift. */
export const isCheckDisabled = outsideWindows(false)
export const isCheckRegister = outsideWindows(true)
