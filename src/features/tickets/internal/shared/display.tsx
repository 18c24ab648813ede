import { StatusBadge } from '@/kit/labels/StatusBadge'
import { settingApp } from '@/kit/settingApp'
import { TFTicketStatus as Status } from '@/services/tasks/internalRequestRules'

type Look = { content: string; color: string }

const titles: Record<number, Look> = {
  [Status.draft]: { content: 'Nháp', color: settingApp.redLigth },
  [Status.waiting]: { content: 'Đang chờ', color: settingApp.oraLigth },
  [Status.accepted]: { content: 'Đã tiếp nhận', color: settingApp.orange },
  [Status.assigned]: { content: 'Đã gán bộ phận xử lý', color: settingApp.ligthBlue },
  [Status.handling]: { content: 'Đang xử lý', color: settingApp.blueSky },
  [Status.complete]: { content: 'Đã hoàn tất', color: settingApp.greenLigth },
  [Status.cancelled]: { content: 'Đã hủy', color: settingApp.colorText },
  [Status.rejected]: { content: 'Đã từ chối', color: settingApp.redLigth },
}

const badges: Record<number, Look> = {
  ...titles,
  [Status.waiting]: { content: 'Chờ tiếp nhận', color: settingApp.oraLigth },
  [Status.cancelled]: { content: 'Đã hủy', color: settingApp.colorDisable },
}

export const checkStatusTextTitle = (status = 0): Look =>
  titles[status] ?? { content: '--', color: settingApp.colorText }

const statusBadgeOf = (status = 0): Look => badges[status] ?? { content: '--', color: settingApp.colorDisable }

export function checkStatus(status?: number) {
  const { content, color } = statusBadgeOf(status)
  return <StatusBadge text={content} color={color} />
}
