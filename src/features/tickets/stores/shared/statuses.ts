import { settingApp } from '@/kit/settingApp'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import type { TicketStatusSetting } from '@/services/tasks/ticketSetting'

/** `reopen` is asked for, never shown. */
export const Status = {
  cancelled: -2,
  refused: -1,
  waiting: 0,
  received: 1,
  assigned: 2,
  inProgress: 3,
  completed: 4,
  reopen: 99,
} as const
type Shown = Exclude<(typeof Status)[keyof typeof Status], typeof Status.reopen>

type Look = { content: string; color: string; badge?: string; badgeColor?: string }
/** By any code: a company's settings may name more. */
export type StatusTable = Record<number, Look | undefined>

/** The two oranges trade places between title and badge on purpose. */
export const statusTable: StatusTable = {
  [-2]: { content: 'Đã hủy', color: settingApp.redLigth },
  [-1]: { content: 'Đã từ chối', color: settingApp.redLigth },
  0: { content: 'Chờ tiếp nhận', color: '#FF8A00', badgeColor: settingApp.orange },
  1: { content: 'Đã tiếp nhận', color: settingApp.orange, badgeColor: '#FF8A00' },
  2: { content: 'Đã gán người xử lý', color: settingApp.blueSky },
  3: { content: 'Đang xử lý', color: settingApp.color },
  4: { content: 'Đã hoàn tất', color: settingApp.greenLigth },
} satisfies Record<Shown, Look>
export const scmStatusTable: StatusTable = {
  ...statusTable,
  5: { content: 'Chờ xử lý', color: settingApp.colorDisable, badge: 'Chờ xử lý' },
}

/** A type's table with the further codes that its setting names. */
export const withSettings = (table: StatusTable, settings?: TicketStatusSetting[] | null): StatusTable => ({
  ...Object.fromEntries((settings ?? []).map(({ status, name, color }) => [status, { content: name, color }])),
  ...table,
})

export function checkStatusTextTitle(code: number | undefined, table = statusTable) {
  const { content = '--', color = settingApp.colorText } = table[code ?? Number.NaN] ?? {}
  return { content, color }
}

export function badgeOf(code: number | undefined, table = statusTable) {
  const look = table[code ?? Number.NaN]
  if (!look) return { text: '--', color: settingApp.colorDisable }
  return { text: look.badge ?? look.content.toUpperCase(), color: look.badgeColor ?? look.color }
}

/** Completed, refused or cancelled: nothing can be edited any more. */
export const isFnish = (status: number) => status < 0 || status === Status.completed

/** What a handler can choose. Refusing and cancelling take a reason, so they are not among them. */
export const offeredStatuses = (settings: TicketStatusSetting[] | null | undefined, table: StatusTable) =>
  (settings?.length
    ? settings.filter(one => one.isInUse).map(one => one.status)
    : Object.keys(table).map(Number)
  ).filter(status => status >= 0)

/** The entries of the history that reached a status, oldest first. */
export const logsOf = ({ logs }: Pick<CampaignTicket, 'logs'>, status: number) =>
  logs?.filter(({ value }) => String(value) === String(status)) ?? []
