/*
 * Turns an entry of a check-list's log into words and a time, and tells entries made by the
 * schedule from those of people.
 */
import { formatTime } from '@/core/time/formatTime'
import type { CheckListLogEntry } from '@/services/tasks/servicePoints/checkList'
import { ECheckListLogAction as Action } from '@/services/tasks/servicePoints/codes'

/**
 * The phrases have no subject, so they read on from a name. An action without an entry here gets
 * the general phrase in `renderTextAction`, so a new code still gives a readable line.
 */
const deeds: Record<number, string> = {
  [Action.Create]: 'đã tạo phiếu chấm điểm',
  [Action.CompletedCheckPoint]: 'đã hoàn tất chấm điểm',
  [Action.EditCheckPoint]: 'đã chỉnh sửa kết quả chấm điểm',
  [Action.ChangeAssignTo]: 'đã thay đổi người chấm điểm',
  [Action.ChangeEndDate]: 'đã thay đổi thời hạn chấm điểm',
  [Action.DeleteIssue]: 'đã xoá phiếu không đạt',
  [Action.UpdateIssue]: 'đã cập nhật phiếu không đạt',
  [Action.CreateIssue]: 'đã tạo phiếu không đạt',
}

/** What a person did. */
export const renderTextAction = ({ action }: CheckListLogEntry) => deeds[action] ?? 'đã cập nhật phiếu chấm điểm'

export const timeOfEntry = ({ createdAt }: CheckListLogEntry) => formatTime(createdAt, 'HH:mm DD/MM', true)

/** The schedule made it, not a person. */
export const isOfSystem = ({ action, createdBy }: CheckListLogEntry) => action === Action.Create && !createdBy
