/*
 * Holds example params for the booking screens, keyed by route name. The same room and booking are
 * used throughout, so the screens agree with each other.
 */
import type { Samples } from '../../../navigation/routes'

const itemSelect = { id: 101, name: 'Phòng họp Sen Hồng' }
/**
 * Weekday 3 is Wednesday, which 2031-03-05 is, so the booking stands on its own rule.
 */
const repeat = { type: 2, daysOfWeek: [3], weekDayNosOfMonth: [], daysOfMonth: [], periodTime: 1 }
const dataEvent = {
  bookingId: 702,
  resourceId: itemSelect.id,
  resourceName: itemSelect.name,
  startTime: '2031-03-05T06:30:00Z',
  endTime: '2031-03-05T08:00:00Z',
  createdBy: 200000000101,
  repeat,
  listGuests: [200000000102, 200000000109],
  note: 'Ôn quy trình bán hàng cho nhân viên mới',
  canEditAndCancel: true,
}

export const samples: Samples = {
  Booking: {},
  DetailEvent: { params: { dataEvent } },
  CreateNewEvent: { params: { dataTime: { date: '2031-03-06', startHour: 9, endHour: 10 }, itemSelect } },
  AddUser: { params: { guests: [200000000102] } },
  CustomRepeat: { params: { date: '2031-03-05', repeat } },
}
