import { dayText, timeOn } from '@/core/time/formatTime'
import type { Project, ProjectPayload } from '@/services/tasks/project'
import { palette } from '../common/tables'

export const projectFailure = 'Có lỗi xảy ra, vui lòng thử lại sau.'

/** A project's days have no time, so they are the same on every device. */
export const dayOf = (instant: string | null) => dayText(instant, 'YYYY-MM-DD') || undefined

/** The dates are instants, so that one that isn't touched goes back as it came. */
export const draftOf = (project: Partial<Project> = {}) => ({
  name: project.name ?? '',
  manager: project.manager,
  members: project.members ?? [],
  start_date: project.start_date ?? timeOn(dayText(Date.now(), 'YYYY-MM-DD')),
  end_date: project.end_date ?? null,
  target: project.target ?? '',
  description: project.description ?? '',
  color: project.color || palette[0]!,
  icon: project.icon || 'business',
  departmentId: project.departmentId ?? null,
})
export type ProjectDraft = ReturnType<typeof draftOf>

/** A project may end on the day on which it starts. */
export function dateRefusal(start?: string, end?: string, picked?: 'start_date' | 'end_date') {
  if (!start || !end || start <= end) return undefined
  return picked === 'start_date' ? 'Ngày bắt đầu phải trước ngày hoàn thành' : 'Ngày hoàn thành phải sau ngày bắt đầu'
}

export const projectPayload = ({ manager, members, ...draft }: ProjectDraft): ProjectPayload => ({
  ...draft,
  manager_id: manager!.zeniId,
  member_ids: members.map(({ zeniId }) => zeniId),
  status: 0,
  key: '',
})
