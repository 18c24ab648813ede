import { dataOf } from '@/core/load/result'
import { type DateValue, dayjs } from '@/core/time/day'
import type { Colleague, Id } from '@/services/hr/employee'
import { loadColleague } from '@/services/hr/useColleague'
import { VelmoraIc } from '@/services/ic'
import type { BookingEvent } from '@/services/ic/booking'
import { momentOf } from './bookingTime'
import { getColor } from './getColor'

/** A booking with who made it, as both calendars show it. */
export type CalendarEvent = {
  dataEvent: BookingEvent
  startDate: DateValue
  endDate: DateValue
  creator?: Colleague
  /** Of the creator; nothing where nobody knows them. */
  color?: string
}

const dateText = (day: string) => dayjs(day).format('DD/MM/YYYY')

/** For `useLoad`: a resource's bookings from one day to another, "YYYY-MM-DD". */
export async function loadEvents(resourceId: Id, from: string, to = from) {
  const events = dataOf(await VelmoraIc.get_list_booking(dateText(from), dateText(to), resourceId))
  const booked = events.filter(({ createdBy }) => createdBy)
  const data = await Promise.all(
    booked.map(async (dataEvent): Promise<CalendarEvent> => {
      const creator = await loadColleague(dataEvent.createdBy!)
      return {
        dataEvent,
        startDate: momentOf(dataEvent.startTime),
        endDate: momentOf(dataEvent.endTime),
        creator,
        color: creator && getColor(creator.fullName),
      }
    }),
  )
  return { data }
}
