import { dayjs } from '@/core/time/day'
import { EAudience, type NewPoll, type PollSetting } from '@/services/ic/poll'
import type { PollDraft } from './pollDraft'

/** What is wrong with the time for which a poll shall be open. */
export const windowFault = (from: string, to: string) =>
  dayjs(to).isBefore(from)
    ? 'Ngày bắt đầu phải nhỏ hơn ngày kết thúc'
    : dayjs(to).isAfter(dayjs())
      ? undefined
      : 'Thời gian kết thúc đã qua'

/** What the form posts: options without a text are left out, and a time that was chosen against is sent empty. */
export function newPoll(name: string, options: string[], settings: PollSetting[], draft: PollDraft): NewPoll {
  const { typeOptionTime, fromDate, toDate, participants } = draft
  return {
    name: name.trim(),
    settings,
    items: options.flatMap(option => (option.trim() ? { name: option.trim() } : [])),
    participant: participants ?? { type: EAudience.department, participantZeniIds: [] },
    ...(typeOptionTime && (typeOptionTime === 'Date' ? { fromDate, toDate } : { fromDate: '', toDate: '' })),
  }
}
