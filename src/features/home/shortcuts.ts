import { openPlace } from '@/navigation/openPlace'
import type { Place } from '@/navigation/routes'

/** What everybody needs every day, in the header of the home screen and of the menu. */
export const shortcuts = [
  { type: 'checkin', title: 'Chấm công', icon: 'clock_check' },
  { type: 'leave', title: 'Nghỉ phép', icon: 'umbrella_beach' },
  { type: 'noti', title: 'Tin tức', icon: 'announcement' },
  { type: 'mail', title: 'Hộp thư', icon: 'mail' },
  { type: 'magazine', title: 'Tạp chí', icon: 'book_open' },
] as const

const places = {
  checkin: { route: 'CheckInV2' },
  leave: { route: 'CreateLeaves' },
  noti: { route: 'NotificationList' },
  mail: { route: 'Mail', params: {} },
  magazine: { route: 'MagazineWebview' },
  Report: { route: 'Report', params: {} },
  Profile: { route: 'ProfileV2' },
} satisfies Record<string, Place>

export const checkType_BT = (type: keyof typeof places) => openPlace(places[type])
