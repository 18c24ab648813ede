import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { BookingEvent, BookingRepeat, Resource } from '@/services/ic/booking'
import type { DataTime } from './bookingTime'

declare module '@/navigation/routes' {
  interface Routes {
    /** Whose bookings it shows first, and of which day, "YYYY-MM-DD": else those that were looked at last, and today. */
    Booking: { resourceId?: Id; date?: string } | undefined
    DetailEvent: { dataEvent?: BookingEvent }
    /** With `dataEvent` the form changes that booking. */
    CreateNewEvent: {
      dataTime: DataTime
      itemSelect?: Resource
      dataEvent?: BookingEvent
      onBooked?: (resource: Resource, date: string) => void
    }
    AddUser: { guests: number[]; onChoose?: (guests: number[]) => void }
    /** `date` is the day of the booking, "YYYY-MM-DD". */
    CustomRepeat: { date: string; repeat?: BookingRepeat; onAccept?: (repeat: BookingRepeat) => void }
  }
}

/** Rooms, cars and devices that people share: who has them when, and booking them. */
export const booking = feature({
  routes: ['Booking', 'DetailEvent', 'CreateNewEvent', 'AddUser', 'CustomRepeat'],
  rising: ['DetailEvent', 'CreateNewEvent', 'AddUser', 'CustomRepeat'],
  screens: () => import('./screens'),
})
