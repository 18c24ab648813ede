/*
 * Answers the booking requests: the resource types of the user's company, the dates booked in a
 * period, and creating, changing and cancelling. A booking is stored once as a series, with a rule
 * for repeating and, under `own`, the dates changed or cancelled by themselves; single dates are
 * worked out from it when needed. Creating and changing keep one order: check the form, make sure
 * that the resource is free, store, then notify the guests.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { type BookingEvent, type BookingModel, bookingOperations } from '../../../src/services/ic/booking.ts'
import { isRepeated } from '../../../src/services/ic/bookingRepeat.ts'
import { newId } from '../../collection.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { notify } from '../notification.ts'
import { bookings, resourceTypes } from './seeds.ts'
import {
  addDays,
  changeSeries,
  clockOf,
  datesOf,
  dayOf,
  type Occurrence,
  onDay,
  ruledDay,
  type Series,
} from './series.ts'

const typesFor = (me: Person) => resourceTypes.filter(({ companyId }) => companyId === me.selectedCompany)
/**
 * A resource of another company is not found, just like one that doesn't exist.
 */
const resourceFor = (me: Person, id: unknown) =>
  typesFor(me)
    .flatMap(({ resources }) => resources)
    .find(one => isSameId(one!.id, id))

answer(bookingOperations.get_resourcetypes_booking)((_, me) => ({
  data: { data: typesFor(me).map(({ companyId: _, ...type }) => type) },
}))

/** "31/12/2031" as "2031-12-31". */
const readDay = (text: string) => text.split('/').reverse().join('-')
const showDay = (day: string) => day.split('-').reverse().join('/')

answer(bookingOperations.get_list_booking)(({ from, to, resourceId }, me) => {
  const [first, last] = [readDay(from), readDay(to)]
  const resource = resourceFor(me, resourceId)
  if (!resource) throw new Refusal('Không tìm thấy tài nguyên')
  // The resource is compared date by date, not once for the series, as a date changed by itself
  // may have moved to another resource.
  const events = bookings.all().flatMap(({ id, createdBy, repeat, ...series }) =>
    // What began the evening before still takes up the first morning.
    datesOf({ id, createdBy, repeat, ...series }, addDays(first, -1), last)
      .filter(one => isSameId(one.resourceId, resourceId) && dayOf(one.endTime) >= first)
      .map(
        (one): BookingEvent => ({
          ...one,
          bookingId: id,
          resourceName: resource.name,
          createdBy,
          repeat,
          canEditAndCancel: createdBy === me.zeniId,
        }),
      ),
  )
  return { data: events }
})

/** A series has no end: so far ahead it must find its place free. */
const daysAhead = 366

/** Refuses dates on which somebody else has the resource; `except` is the booking that they belong to. */
function mustBeFree(wanted: Occurrence[], me: Person, except?: Series) {
  // Needs at least one wanted date. The search below reaches a day further on both sides, for
  // bookings that run past midnight.
  const days = wanted.map(({ startTime }) => dayOf(startTime)).sort()
  // `except` is left out by identity, so it has to be the stored object that `ownDate` found, not
  // a copy.
  const others = bookings
    .all()
    .filter(one => one !== except)
    .flatMap(one => datesOf(one, addDays(days[0]!, -1), addDays(days.at(-1)!, 1)))
  for (const { resourceId, startTime, endTime } of wanted) {
    // Touching is no clash: 09:00 to 10:00 leaves room for 10:00 to 11:00. Comparing strings works
    // because the times share one ISO format.
    const rival = others.find(
      one => isSameId(one.resourceId, resourceId) && one.startTime < endTime && one.endTime > startTime,
    )
    if (rival) {
      const hours = `${clockOf(rival.startTime)} đến ${clockOf(rival.endTime)}`
      const name = resourceFor(me, resourceId)?.name
      throw new Refusal(`${name} đã có người đặt từ ${hours} ngày ${showDay(dayOf(rival.startTime))}`)
    }
  }
}

/** What the form sent, with times as they are stored. */
function checked({ resourceId, repeat, listGuests, note, ...times }: BookingModel, me: Person): BookingModel {
  // Brings both times to UTC in one format, so that they can be compared as strings; an unreadable
  // time throws here.
  const stored = (time: string) => new Date(time).toISOString()
  const [startTime, endTime] = [stored(times.startTime), stored(times.endTime)]
  if (!resourceFor(me, resourceId)) throw new Refusal('Không tìm thấy tài nguyên')
  if (startTime >= endTime) throw new Refusal('Giờ bắt đầu phải nhỏ hơn giờ kết thúc')
  // Names its fields one by one, so the `id` and `selectingDate` that come with a change don't get
  // into the stored series.
  return { resourceId, repeat, listGuests, note: note.trim(), startTime, endTime }
}

/** Of a series that has begun, what is over can't be in anybody's way. */
function mustBeSeriesFree(series: Series, me: Person, except?: Series) {
  const [first, today] = [series.startTime, new Date().toISOString()].map(dayOf) as [string, string]
  // A series begun on 1 March and changed on 20 March is checked from 20 March on; a new one is
  // checked from its first day, even a past one.
  const from = except && today > first ? today : first
  const dates = datesOf(series, from, addDays(from, daysAhead))
  if (dates.length) mustBeFree(dates, me, except)
}

const tell = (me: Person, guests: number[], what: string, { resourceId, startTime, note }: Occurrence) => {
  // Whoever makes the change gets no notice of it, and with no other guests none is sent.
  const others = guests.filter(id => id !== me.zeniId)
  const when = `${resourceFor(me, resourceId)?.name}, ${clockOf(startTime)} ngày ${showDay(dayOf(startTime))}`
  const content = `${what} lịch đặt ${[when, note].filter(Boolean).join(': ')}`
  const link = `ic/bookings?resourceId=${resourceId}&date=${dayOf(startTime)}`
  if (others.length) notify(me, others, content, link, 13)
}

const invited = 'đã mời bạn tham gia'

answer(bookingOperations.createBooking)(({ $body }, me) => {
  const series: Series = { ...checked($body, me), id: newId(), createdBy: me.zeniId, own: {} }
  // Has to come before `add`: once stored, the series would be found as its own rival.
  mustBeSeriesFree(series, me)
  bookings.add(series)
  tell(me, series.listGuests, invited, series)
  return { data: series.id }
})

/** The user's own booking, and the day on which its rule puts the date that was opened. */
function ownDate(id: unknown, selectingDate: string, me: Person) {
  const series = bookings.find(id)
  if (!series) throw new Refusal('Lịch đặt không còn nữa')
  if (series.createdBy !== me.zeniId) throw new Refusal('Chỉ người đặt mới được thay đổi lịch này')
  // `own` is keyed by the day that the rule gives, not by the day shown: a date moved from Monday
  // to Tuesday is opened as Tuesday but still kept under Monday.
  const day = ruledDay(series, readDay(selectingDate))
  if (!day) throw new Refusal(`Ngày ${selectingDate} không còn lịch đặt này`)
  return { series, day }
}

answer(bookingOperations.updateBooking)(({ model, onlySelectingDate }, me) => {
  const { series, day } = ownDate(model.id, model.selectingDate, me)
  const changes = checked(model, me)
  const [newGuests, others] = [false, true].map(isKnown =>
    changes.listGuests.filter(id => series.listGuests.includes(id) === isKnown),
  ) as [number[], number[]]
  if (onlySelectingDate && isRepeated(series.repeat)) {
    const { repeat: _, ...own } = changes
    // The series without the date being changed. Otherwise a date that keeps its day and only gets
    // new hours would meet itself below and be refused.
    const rest = { ...series, own: { ...series.own, [day]: undefined } }
    const newDay = dayOf(own.startTime)
    // The services name a date of a series by its day alone.
    if (ruledDay(rest, newDay)) throw new Refusal(`Ngày ${showDay(newDay)} đã có lịch đặt này`)
    mustBeFree([own], me, series)
    bookings.change(series.id, { own: { ...series.own, [day]: own } })
  } else {
    const changed = changeSeries(series, changes, readDay(model.selectingDate))
    // The exception is `series`, not `changed`, since that is what `bookings` still holds.
    mustBeSeriesFree(changed, me, series)
    bookings.change(series.id, changed)
  }
  tell(me, newGuests, invited, changes)
  tell(me, others, 'đã thay đổi', changes)
  return { data: true }
})

answer(bookingOperations.cancelBooking)(({ id, onlySelectingDate, selectingDate }, me) => {
  const { series, day } = ownDate(id, selectingDate, me)
  // Read before anything is removed, so that the notice shows the date's own hours and guests if
  // it had been changed.
  const cancelled = series.own[day] ?? onDay(series, day)
  tell(me, cancelled.listGuests, 'đã hủy', cancelled)
  if (onlySelectingDate && isRepeated(series.repeat)) {
    // The key stays, with undefined for cancelled. Deleting it would bring back the date that the
    // rule gives.
    bookings.change(series.id, { own: { ...series.own, [day]: undefined } })
  } else bookings.remove(series.id)
  return { data: true }
})
