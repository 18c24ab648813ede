/*
 * Describes the dashboard as data: for each area of work a title, an icon, a `load` that asks a
 * service for counts and turns them into tiles, and, except for `hrms`, an `open` that leads to
 * the full list. `card` joins the request and the tiles into `load`, and `tickets` fills the same
 * pattern for three types of tickets. Nothing is requested until `load` is called, and the
 * addresses of pages are put together only at a press.
 */
import { serviceOrigin } from '@/core/hosts'
import { type ApiResult, dataOf } from '@/core/load/result'
import { dayjs } from '@/core/time/day'
import { TYPE_IOT, TYPE_MAINTENANCE, TYPE_SCM } from '@/navigation/menuRights'
import { openPage, openPlace } from '@/navigation/openPlace'
import type { RouteName } from '@/navigation/routes'
import { VelmoraEform } from '@/services/eform'
import { VelmoraHr } from '@/services/hr'
import { VelmoraTask } from '@/services/tasks'
import type { RatingCount } from '@/services/tasks/externalTicket'
import type { TaskCount } from '@/services/tasks/task'

export type DashboardTile = { title: string; number: number | string | null | undefined; open: () => void }

type Card<Data> = {
  title: string
  icon: string
  ask: () => Promise<ApiResult<{ data: Data }>>
  tiles: (data: Data) => DashboardTile[]
  /** What "Xem" opens. */
  open?: () => void
}

/**
 * `Data` ties the answer of `ask` to the argument of `tiles`, so each card is checked against its
 * own service. Both stay inside: the result has the same shape for all cards, whatever their
 * services answer.
 */
const card = <Data>({ ask, tiles, ...shown }: Card<Data>) => ({
  ...shown,
  // The tiles are wrapped in `data`, the shape that `useLoad` is given. Nothing is kept here, so
  // each call asks the service again.
  load: async () => ({ data: tiles(dataOf(await ask())) }),
})

const units = ['', 'K', 'M', 'B', 'T', 'P', 'E']

/** A count in a few characters: "12.3K". */
export function nFormatter(value: number | string | null | undefined) {
  // `Number(null)` is 0, while undefined and text that isn't a number give NaN, which `|| 0` turns
  // into 0.
  const number = Number(value) || 0
  // Below 1 no power of 1000 fits and the search for a unit would give -1. Zero and negative
  // numbers end here too.
  if (number < 1) return '0'
  // Finds the largest unit that fits: 12345 is at least 1000 but below 1000000, so the index is 1,
  // "K". Beyond the last unit it stays with "E".
  const unit = units.findLastIndex((_, index) => number >= 1000 ** index)
  // Keeps one decimal at most: 12345 becomes 12.345, then 123.45, rounded 123, and "12.3K". The
  // unit is chosen before rounding, so 999999 is written "1000K".
  return `${Math.round((number / 1000 ** unit) * 10) / 10}${units[unit]}`
}

/** The month up to today. From 31 March on it begins with the last day of February. */
export function monthToToday() {
  // Both ends come from this one moment, so midnight can't fall between them.
  const today = dayjs()
  return { from: today.subtract(1, 'month').format('DD/MM/YYYY'), to: today.format('DD/MM/YYYY') }
}

/** From five stars down, with the part of all ratings in percent. */
export function sharesOf(counts: RatingCount) {
  // `as const` keeps the digits as literal types, so the built key is checked against
  // `RatingCount`. Without `Number`, counts that arrive as text would be strung together in the
  // sum below.
  const ratings = ([5, 4, 3, 2, 1] as const).map(stars => ({
    stars,
    count: Number(counts[`totalCount${stars}Star`]) || 0,
  }))
  const total = ratings.reduce((sum, { count }) => sum + count, 0)
  // Gives percent with one decimal: 2 of 3 is 666.67, rounded 667, so 66.7. Without ratings,
  // `total &&` yields 0 instead of dividing 0 by 0. Each share is rounded by itself, so three
  // equal ones add up to 99.9.
  return ratings.map(rating => ({ ...rating, share: total && Math.round((rating.count * 1000) / total) / 10 }))
}

/**
 * Returns a function, since the cards are built on import and nothing may open before a press.
 */
const to = (route: RouteName) => () => openPlace({ route })
const toScored = () => openPlace({ route: 'ListCheckPoint', params: { tab: 'checkPoint' } })

const openTasks = () => openPage(`${serviceOrigin('tasks')}/task/me/`)
const toForms = (list: string) => () => {
  // Worked out at the press, so an app left open past midnight asks up to the new day.
  const { from, to } = monthToToday()
  return openPage(`${serviceOrigin('eform')}/forms/${list}?page=1&page_size=20&fromDate=${from}&toDate=${to}`)
}

/**
 * Undefined if the service lists no such type; the tile then shows 0.
 */
const countOf = (counts: TaskCount[], wanted: number) => counts.find(({ type }) => type === wanted)?.count

type TicketRoute = 'MaintenCreate' | 'MaintenCreateSCM' | 'MaintenCreateIOT'

const tickets = (title: string, icon: string, type: number, route: TicketRoute) => {
  // All tiles of a ticket card open the same screen and differ only in `fill`. New tickets,
  // unfinished ones and "Xem" share the value 1.
  const toList = (fill: 1 | 2 | 3) => () => openPlace({ route, params: { fill } })
  return card({
    title,
    icon,
    ask: () => VelmoraTask.getCountReport_Dashboard(type),
    tiles: ({ newCount, doneCount, rejectCount, doingCount }) => [
      { title: 'Tiếp nhận', number: newCount, open: toList(1) },
      { title: 'Hoàn tất', number: doneCount, open: toList(2) },
      { title: 'Hủy/ Từ chối', number: rejectCount, open: toList(3) },
      { title: 'Chưa hoàn tất', number: doingCount, open: toList(1) },
    ],
    open: toList(1),
  })
}

/** The areas of work with their counts, in the order in which they stand on the screen. */
export const dashboardCards = {
  tasks: card({
    title: 'Việc cần làm',
    icon: 'SvgCP.iconWorks',
    // The present time is taken anew at each load. An empty list of counts gives no tiles, which
    // makes `ViewItem` leave the card out; with at least one count all four tiles stand, those
    // without a count as 0.
    ask: () => VelmoraTask.gettaskcount(dayjs().format()),
    tiles: counts =>
      counts.length
        ? [
            { title: 'Đang trễ', number: countOf(counts, 4), open: openTasks },
            { title: 'Hôm nay', number: countOf(counts, 2), open: openTasks },
            { title: 'Ngày mai', number: countOf(counts, 3), open: openTasks },
            { title: 'Cần thực hiện', number: countOf(counts, 1), open: openTasks },
          ]
        : [],
    open: openTasks,
  }),
  hrms: card({
    title: 'Phiếu nhân sự',
    icon: 'SvgCP.iconRequest_HR',
    // Without an `open` this card has no "Xem"; its two tiles lead to different screens.
    ask: () => VelmoraHr.getCountRequest(),
    tiles: ({ leaveCount, requestCount }) => [
      { title: 'Phép chờ duyệt', number: leaveCount, open: to('ApprovedLeaves') },
      { title: 'Yêu cầu duyệt công/ phép', number: requestCount, open: to('EmployeeRequest') },
    ],
  }),
  eforms: card({
    title: 'Phiếu yêu cầu',
    icon: 'SvgCP.iconRequest_Eform',
    ask: () => VelmoraEform.getReportDashboard(),
    tiles: ({ waitForApproval, approved, waitForComplete, completed }) => [
      { title: 'Chờ duyệt', number: waitForApproval, open: toForms('approval/waiting_approve') },
      { title: 'Đã duyệt', number: approved, open: toForms('approval/rejected_or_approved') },
      { title: 'Chờ hoàn tất', number: waitForComplete, open: toForms('completion/waiting_complete') },
      { title: 'Hoàn tất', number: completed, open: toForms('completion/rejected_or_completed') },
    ],
    open: toForms('completion/rejected_or_completed'),
  }),
  maintenance: tickets('Phiếu Bảo trì', 'SvgCP.iconMaitent', TYPE_MAINTENANCE, 'MaintenCreate'),
  scm: tickets('Phiếu Dịch vụ hàng hóa', 'SvgCP.iconSCM', TYPE_SCM, 'MaintenCreateSCM'),
  iot: tickets('Phiếu Hỗ trợ kỹ thuật', 'SvgCP.iconIOT', TYPE_IOT, 'MaintenCreateIOT'),
  servicepoint: card({
    title: 'Phiếu chấm điểm',
    icon: 'SvgCP.iconServicePoint',
    // The average goes through `nFormatter` like the counts, so 8.25 is shown as 8.3.
    ask: () => VelmoraTask.get_checklist_count(),
    tiles: ({ issueCount, doneCount, newCount, averagePoint }) => [
      { title: 'Không đạt', number: issueCount, open: to('ListIssue') },
      { title: 'Đã xử lý', number: doneCount, open: toScored },
      { title: 'Chưa xử lý', number: newCount, open: to('ListCheckPoint') },
      { title: 'Điểm trung bình', number: averagePoint, open: toScored },
    ],
    open: to('ListCheckPoint'),
  }),
}
