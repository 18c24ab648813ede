import { dataOf, ServiceFailure } from '@/core/load/result'
import { formatDate } from '@/core/time/formatTime'
import { VelmoraIc } from '@/services/ic'
import type { BookingEvent } from '@/services/ic/booking'
import { boundActions } from '@/store'

/** The same date of a booking as it is by now, which its open pages show too. It may have gone to another day or room. */
export async function readAgain({ bookingId, resourceId, startTime }: BookingEvent) {
  const dayOf = (event: Pick<BookingEvent, 'startTime'>) => formatDate(event.startTime, 'DD/MM/YYYY')
  const day = dayOf({ startTime })
  const events = dataOf(await VelmoraIc.get_list_booking(day, day, resourceId))
  const now = events.find(event => event.bookingId === bookingId && dayOf(event) === day)
  if (!now) throw new ServiceFailure(`Ngày ${day} không còn lịch đặt này. Vui lòng xem lại lịch.`, 409)
  boundActions.ic.updateEvent(now)
  return { data: now }
}
