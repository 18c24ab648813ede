import type { ListedColleague } from '@/services/hr/colleague'
import { ESearchEntityType as EEntity, type SearchEntity } from '@/services/hr/structure'
import { EFollowerSettingAddByType, ESearchEntityType } from '@/services/tavro/enums'
import type { BpmForm, FollowerEntity } from '@/services/tavro/form'

const addByType = EFollowerSettingAddByType.manual

export const everybody: FollowerEntity = { name: 'Tất cả nhân viên', addByType, type: ESearchEntityType.company }

export const personFollower = ({ id, zeniId, userId, fullName, mainPosition }: ListedColleague): FollowerEntity => ({
  addByType,
  type: ESearchEntityType.user,
  name: fullName,
  zeniId,
  userJobtitleName: mainPosition?.jobtitleName,
  userDepartmentName: mainPosition?.departmentName,
  userId,
  id,
  employeeId: id,
})

type Followed = Pick<BpmForm, 'followers' | 'followerSearchEntities'>

/** A form may name some of them by user id alone. */
export function followersOf({ followers, followerSearchEntities }: Followed): FollowerEntity[] {
  const known = followerSearchEntities ?? []
  const byId = (followers ?? []).map(zeniId => ({ type: ESearchEntityType.user, addByType, name: '', zeniId }))
  return [...known, ...byId.filter(one => !known.some(other => isSameFollower(one, other)))]
}

/** A department or a job title. */
export const groupFollower = (type: ESearchEntityType, id: number, name: string): FollowerEntity => ({
  addByType,
  type,
  name,
  ...(type === ESearchEntityType.department ? { departmentId: id } : { jobtitleId: id }),
})

/** What tells a follower from the others of its kind. */
export const idOfFollower = ({ type, zeniId, departmentId, jobtitleId }: FollowerEntity) =>
  (type === ESearchEntityType.user ? zeniId : type === ESearchEntityType.department ? departmentId : jobtitleId) ?? 0

export const isSameFollower = (one: FollowerEntity, other: FollowerEntity) =>
  one.type === other.type && String(idOfFollower(one)) === String(idOfFollower(other))

/**
 * What was chosen in the company's tree, which gives the whole company another type, and people without an account too.
 * Whoever was there before stays as they were.
 */
export const pickedFollowers = (picked: SearchEntity[], before: FollowerEntity[]) =>
  picked
    .filter(({ type, zeniId }) => type !== EEntity.User || zeniId)
    .map(one => {
      const follower = one.type === EEntity.SubCompany ? everybody : (one as FollowerEntity)
      return before.find(other => isSameFollower(other, follower)) ?? follower
    })

/** Names those of the chosen ones who follow already; nothing when all are new. */
export function duplicatesText(followers: FollowerEntity[], chosen: FollowerEntity[]) {
  const names = followers.filter(one => chosen.some(other => isSameFollower(one, other))).map(({ name }) => name)
  if (!names.length) return undefined
  const others = names.length > 2 ? ` và ${names.length - 2} đối tượng khác` : ''
  return `${names.slice(0, 2).join(', ')}${others} đang theo dõi. Vui lòng kiểm tra lại.`
}

export const countText = (count: number) => (count > 999 ? '999+' : String(count))
