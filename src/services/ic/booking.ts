import type { Id } from '../hr/employee.ts'
import { type Done, get, gives, post } from '../transport/operation.ts'

export const BookingConstants = {
  /** How a booking repeats: `type` of its rule. */
  RepeatType_None: 1,
  RepeatType_Week: 2,
  RepeatType_Month: 3,
  RepeatType_Sequence: 4,
} as const

/** A weekly rule fills `daysOfWeek` alone; a monthly one either `daysOfMonth` or both other lists. */
export type BookingRepeat = {
  type: number
  /** Sunday is 0. */
  daysOfWeek: number[] | null
  /** With `daysOfWeek`: that weekday in that week of the month. See `weekOfMonth`. */
  weekDayNosOfMonth: number[] | null
  /** As text: "5". */
  daysOfMonth: string[] | null
  /** Every how many weeks or months, 1 to 52. */
  periodTime: number
}

/** One date of a booking. All dates of a series have the same `bookingId`. */
export type BookingEvent = {
  bookingId: Id
  resourceId: Id
  resourceName: string
  startTime: string
  endTime: string
  /** The user id of whoever booked. */
  createdBy?: number
  repeat?: BookingRepeat | null
  /** User ids. */
  listGuests?: number[] | null
  note?: string | null
  /** For the user who asks. */
  canEditAndCancel?: boolean
}

/** A room, a car, a device: whatever people share. */
export type Resource = { id: Id; name: string; description?: string }
export type ResourceType = { id: Id; name: string; resources: Resource[] | null }

/** What the form sends. */
export type BookingModel = Pick<BookingEvent, 'resourceId' | 'startTime' | 'endTime'> & {
  repeat: BookingRepeat
  listGuests: number[]
  note: string
}

type ChangedModel = BookingModel &
  Pick<BookingEvent, 'createdBy'> & {
    id: Id
    /** "DD/MM/YYYY": the date that was opened, on which the booking may no longer stand. */
    selectingDate: string
  }

export const bookingOperations = {
  get_resourcetypes_booking: get(
    'ic',
    '/booking/get_resourcetypes_booking',
    () => ({}),
    gives<{ data: { data: ResourceType[] } }>,
  ),
  /** Every date of a resource's bookings between two days, "DD/MM/YYYY". */
  get_list_booking: get(
    'ic',
    '/booking/get_list_booking',
    (from: string, to: string, resourceId: Id) => ({ from, to, resourceId }),
    gives<{ data: BookingEvent[] }>,
  ),
  createBooking: post('ic', '/booking/createBooking', (model: BookingModel) => ({ $body: model }), gives<Done>),
  updateBooking: post(
    'ic',
    '/booking/updateBooking',
    (body: { model: ChangedModel; onlySelectingDate: boolean }) => body,
    gives<Done>,
  ),
  cancelBooking: post(
    'ic',
    '/booking/cancelBooking',
    (body: { id: Id; onlySelectingDate: boolean; selectingDate: string }) => body,
    gives<Done>,
  ),
}
