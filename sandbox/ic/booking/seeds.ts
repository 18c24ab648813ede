/*
 * Holds the resources that can be booked and the bookings that the sandbox starts with. Seeds are
 * written by hand with people's names and with days counted from the Monday of this week; `make`
 * turns each into a stored series with ids, real times and a rule for repeating. Whatever the day,
 * the current week is thus filled in the same way.
 */
import type { BookingModel, ResourceType } from '../../../src/services/ic/booking.ts'
import { monthlyByDay, monthlyByWeekday, once, weeklyOn } from '../../../src/services/ic/bookingRepeat.ts'
import { collection } from '../../collection.ts'
import { people } from '../../company.ts'
import { dateAgo, inDays } from '../../time.ts'
import type { Series } from './series.ts'

/**
 * Resource ids have to be unique across types, not just within one, because bookings point to a
 * resource by its id alone.
 */
export const resourceTypes: (ResourceType & { companyId: number })[] = [
  {
    id: 1,
    name: 'Phòng họp',
    companyId: 11,
    resources: [
      { id: 101, name: 'Phòng họp Sen Hồng', description: 'Tầng 3, 12 chỗ, có màn hình' },
      { id: 102, name: 'Phòng họp Trúc Xanh', description: 'Tầng 3, 6 chỗ' },
      { id: 103, name: 'Phòng đào tạo Hướng Dương', description: 'Tầng 5, 40 chỗ, có máy chiếu' },
      { id: 104, name: 'Phòng phỏng vấn', description: 'Tầng 1, 4 chỗ' },
    ],
  },
  {
    id: 2,
    name: 'Xe công ty',
    companyId: 11,
    resources: [
      { id: 201, name: 'Toyota Innova 51K-286.15', description: '7 chỗ, nhận xe ở hầm B1' },
      { id: 202, name: 'Xe tải nhẹ 51D-704.32', description: '1,5 tấn' },
    ],
  },
  {
    id: 3,
    name: 'Thiết bị',
    companyId: 11,
    resources: [
      { id: 301, name: 'Máy chiếu Epson', description: 'Nhận tại Phòng Công nghệ thông tin' },
      { id: 302, name: 'Loa kéo và micro', description: 'Nhận tại Phòng Truyền thông nội bộ' },
      { id: 303, name: 'Máy ảnh Canon', description: 'Nhận tại Phòng Truyền thông nội bộ' },
    ],
  },
  {
    id: 4,
    name: 'Phòng họp',
    companyId: 12,
    resources: [
      { id: 401, name: 'Phòng họp xưởng Long An', description: '10 chỗ' },
      { id: 402, name: 'Phòng thử mẫu', description: '6 chỗ, có bếp' },
    ],
  },
]

type Seed = {
  resource: number
  /** From the Monday of this week. */
  day: number
  /**
   * With two digits for the hour, as they are compared as strings. An end before the start means
   * the next day.
   */
  hours: [from: string, to: string]
  /**
   * The full name, here and in `guests`, exactly as among the people: `idOf` looks for an equal
   * one and fails if there is none.
   */
  by: string
  note: string
  guests?: string[]
  /**
   * Gets the day of the first date, which the monthly rules work from. A seed without it takes
   * place once.
   */
  repeat?: (day: string) => BookingModel['repeat']
  /**
   * Days counted from Monday like `day`; each should be one on which the rule puts a date. The 9
   * below is Wednesday of next week, in a series held on Wednesdays.
   */
  cancelled?: number[]
}

/**
 * The first number is the interval in weeks, the others are weekdays from 0 for Sunday: `weekly(2,
 * 2, 4)` is Tuesday and Thursday of every second week. It returns a function to fit `repeat`,
 * though it has no use for the day.
 */
const weekly =
  (every = 1, ...days: number[]) =>
  () =>
    weeklyOn(days, every)

/**
 * These don't pass through the checks of `createBooking`, so a new one has to be kept clear of the
 * others on its resource by hand. The first day of a weekly one falls on one of its weekdays.
 */
const seeds: Seed[] = [
  {
    resource: 101,
    day: -28,
    hours: ['08:00', '08:30'],
    by: 'Trần Văn Bình',
    note: 'Giao ban đầu ngày',
    guests: ['Nguyễn Thị An', 'Nguyễn Ngọc Ánh'],
    repeat: weekly(1, 1, 2, 3, 4, 5, 6, 0),
  },
  {
    resource: 101,
    day: -28,
    hours: ['09:00', '11:00'],
    by: 'Lê Thu Hà',
    note: 'Họp nhân sự tuần',
    guests: ['Vũ Hữu Nghĩa', 'Mai Bảo Trân', 'Huỳnh Bảo Trân'],
    repeat: weekly(1, 1),
  },
  {
    resource: 101,
    day: -12,
    hours: ['13:30', '15:00'],
    by: 'Nguyễn Thị An',
    note: 'Ôn quy trình bán hàng cho nhân viên mới',
    guests: ['Trần Văn Bình', 'Nguyễn Ngọc Ánh'],
    repeat: weekly(1, 3),
    cancelled: [9],
  },
  {
    resource: 101,
    day: 0,
    hours: ['14:00', '15:30'],
    by: 'Đặng Phương Thảo',
    note: 'Chỉ tiêu Vùng Miền Nam',
    guests: ['Trần Văn Bình', 'Phan Quang Huy'],
  },
  { resource: 101, day: 1, hours: ['09:30', '11:30'], by: 'Phạm Quốc Dũng', note: 'Đổi hệ thống bán hàng' },
  { resource: 101, day: 2, hours: ['09:00', '10:30'], by: 'Lê Tuấn Kiệt', note: 'Nội dung bản tin tháng' },
  {
    resource: 101,
    day: 3,
    hours: ['10:00', '12:00'],
    by: 'Dương Khánh Vy',
    note: 'Đối chiếu công nợ',
    guests: ['Võ Minh Khang'],
  },
  { resource: 101, day: 4, hours: ['09:00', '10:00'], by: 'Nguyễn Thị An', note: 'Trưng bày hàng mới' },
  { resource: 101, day: 4, hours: ['14:30', '17:00'], by: 'Lê Thu Hà', note: 'Tổng kết tuần, mời cả phòng' },
  { resource: 101, day: 5, hours: ['09:00', '11:30'], by: 'Phan Quang Huy', note: 'Đón đoàn cửa hàng trưởng' },
  { resource: 101, day: 6, hours: ['15:00', '16:30'], by: 'Nguyễn Ngọc Ánh', note: 'Sinh hoạt câu lạc bộ đọc sách' },
  { resource: 101, day: 7, hours: ['13:30', '16:00'], by: 'Lê Tuấn Kiệt', note: 'Chụp hình sản phẩm' },
  { resource: 101, day: 10, hours: ['09:00', '11:00'], by: 'Phạm Quốc Dũng', note: 'Demo phần mềm chấm công' },
  { resource: 102, day: -7, hours: ['10:00', '11:00'], by: 'Võ Minh Khang', note: 'Khoá sổ', repeat: monthlyByDay },
  {
    resource: 102,
    day: -13,
    hours: ['15:00', '16:00'],
    by: 'Phạm Quốc Dũng',
    note: 'Rà soát hạ tầng, hai tuần một lần',
    guests: ['Huỳnh Xuân Trường', 'Lê Khánh Vy'],
    repeat: weekly(2, 2, 4),
  },
  {
    resource: 102,
    day: 2,
    hours: ['09:00', '10:00'],
    by: 'Nguyễn Thị An',
    note: '',
    guests: ['Trần Văn Bình'],
  },
  { resource: 102, day: 5, hours: ['08:30', '09:30'], by: 'Trần Văn Bình', note: 'Trao đổi ca cuối tuần' },
  {
    resource: 103,
    day: 1,
    hours: ['08:30', '17:00'],
    by: 'Vũ Hữu Nghĩa',
    note: 'Đào tạo hội nhập',
    guests: ['Lê Thu Hà'],
    repeat: monthlyByWeekday,
  },
  { resource: 103, day: 3, hours: ['13:30', '17:00'], by: 'Đặng Phương Thảo', note: 'Kỹ năng xử lý khiếu nại' },
  { resource: 104, day: 0, hours: ['13:30', '17:00'], by: 'Vũ Hữu Nghĩa', note: 'Phỏng vấn thu ngân' },
  { resource: 104, day: 3, hours: ['08:30', '11:30'], by: 'Huỳnh Bảo Trân', note: 'Phỏng vấn nhân viên bán hàng' },
  { resource: 201, day: 1, hours: ['07:00', '17:30'], by: 'Đặng Phương Thảo', note: 'Đi cửa hàng Ninh Kiều' },
  { resource: 201, day: 4, hours: ['13:00', '16:00'], by: 'Lê Thu Hà', note: 'Nộp hồ sơ bảo hiểm' },
  {
    resource: 202,
    day: -26,
    hours: ['06:00', '10:00'],
    by: 'Trần Văn Bình',
    note: 'Chở hàng từ kho về Lê Lợi',
    repeat: weekly(1, 3, 6),
  },
  // Until after midnight.
  { resource: 202, day: 4, hours: ['22:00', '01:30'], by: 'Phan Quang Huy', note: 'Chuyển quầy kệ ban đêm' },
  { resource: 301, day: 2, hours: ['08:00', '12:00'], by: 'Lê Tuấn Kiệt', note: '' },
  { resource: 302, day: 5, hours: ['16:00', '21:00'], by: 'Lê Tuấn Kiệt', note: 'Tiệc sinh nhật tháng' },
  {
    resource: 401,
    day: -7,
    hours: ['07:30', '08:30'],
    by: 'Phan Ngọc Ánh',
    note: 'Họp chất lượng',
    guests: ['Phạm Quang Huy'],
    repeat: weekly(1, 1, 4),
  },
]

const idOf = (name: string) => people.all().find(({ fullName }) => fullName === name)!.zeniId

function make(
  { resource, day, hours: [from, to], by, note, guests = [], repeat, cancelled = [] }: Seed,
  place: number,
) {
  // Days gone by since Monday: 0 on Monday, 2 on Wednesday and, as `getUTCDay` gives 0 for it, 6
  // on Sunday. A date without a time is read as midnight UTC, so the weekday must be asked for in
  // UTC as well.
  const sinceMonday = (new Date(dateAgo(0)).getUTCDay() + 6) % 7
  // `dateAgo` counts backwards, hence the reversed subtraction: on a Wednesday, 9 gives 2 - 9 =
  // -7, a week ahead.
  const on = (away: number) => dateAgo(sinceMonday - away)
  // Ids follow the order of the seeds from 700, so new ones belong at the end if the others are to
  // keep theirs. On a Wednesday, day 4 becomes 4 - 2 = 2 days ahead, which is Friday; from 22:00
  // to 01:30 the end moves on to Saturday. Cancelled days are entered in `own` as undefined, the
  // same mark that `cancelBooking` leaves.
  return {
    id: 700 + place,
    resourceId: resource,
    startTime: inDays(day - sinceMonday, from),
    endTime: inDays(day - sinceMonday + (to < from ? 1 : 0), to),
    createdBy: idOf(by),
    listGuests: guests.map(idOf),
    note,
    repeat: repeat?.(on(day)) ?? once,
    own: Object.fromEntries(cancelled.map(away => [on(away), undefined])),
  } satisfies Series
}

/**
 * Handed over as a function, which leaves it to `collection` when the people are looked up and the
 * dates worked out. `map` passes the index as `place`.
 */
export const bookings = collection<Series>(() => seeds.map(make))
