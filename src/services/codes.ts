import { type DateValue, dayjs } from '../core/time/day.ts'
import { reactionTo } from './comment.ts'

const reactions = new Map([
  ['like', 1],
  ['disslike', 2],
  ['clap', 3],
])

/** The older reactions. Any other name takes the reaction back. */
export function configReaction(name: string | null | undefined) {
  const type = reactions.get(name ?? '') ?? null
  return { type, isRemoveAction: type === null }
}

/** What `VelmoraGraphQL.actionComment` sends. An older reaction can't be given any more, only taken back. */
export const configReactionCommentV2 = reactionTo

/** What must come with an item of a check-list. A template that asks for pictures overrules its items. */
export function checkSettingItem(itemSettings?: string[] | null, templateSettings?: string[] | null) {
  const byTemplate = templateSettings?.includes('is_check_picture')
  const settings = byTemplate ? templateSettings : [...(templateSettings ?? []), ...(itemSettings ?? [])]
  const has = (name: string) => !!settings?.includes(name)
  return {
    newPicture: has('is_check_picture'),
    newIsReqPicture: has('is_required_picture'),
    newIsNote: has('is_required_desscription'),
  }
}

/** Where a deployment programme stands: 1 runs, 3 is still to come, 4 is over. */
export function checkStatusDeploymentNew(start: DateValue, end: DateValue) {
  const now = dayjs()
  if (start && now.isBefore(dayjs.utc(start))) return 3
  return end && now.isAfter(dayjs.utc(end)) ? 4 : 1
}

/** What somebody did with an announcement; each code is the status that the announcement had afterwards. */
const announcementActions = new Map([
  [1, 'Tạo thông báo'],
  [2, 'Gửi duyệt'],
  [3, 'Từ chối'],
  [4, 'Duyệt'],
  [5, 'Thu hồi'],
])
export const checkAnnouncementcheck = (refAction: number | string) =>
  announcementActions.get(Number(refAction)) ?? 'Cập nhật'

/** The letters before the choices of a poll. */
export const alphabet = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ']
