import { dataIfAny } from '@/core/load/result'
import { sayFailure } from '@/core/load/sayFailure'
import { useAction } from '@/core/load/useAction'
import { loadColleague } from '@/services/hr/useColleague'
import { VelmoraTavro } from '@/services/tavro'
import type { FollowerEntity } from '@/services/tavro/form'
import { boundActions, store, useAppState } from '@/store'
import { followersOf, isSameFollower, personFollower } from './rules'

/** Those of the open form: whoever opens these screens has put them into the store. */
export const useFollowers = () => useAppState(({ tavro }) => tavro.followerEntities) as FollowerEntity[]

const stored = () => store.getState().tavro.followerEntities as FollowerEntity[]

/** Whoever came by user id alone gets a name, by which to be searched and spoken of. */
export async function nameFollowers() {
  const ids = stored().flatMap(({ name, zeniId }) => (!name && zeniId) || [])
  if (!ids.length) return
  const people = await Promise.all(ids.map(loadColleague))
  const named = people.flatMap(person => (person ? personFollower(person) : []))
  boundActions.tavro.setFollowerEntities(stored().map(one => named.find(other => isSameFollower(one, other)) ?? one))
}

function tell(change: (followers: FollowerEntity[]) => FollowerEntity[]) {
  boundActions.tavro.setFollowerEntities(change(stored()))
  boundActions.tavro.setReload(true, 'followerList')
}

/** Somebody else has changed them meanwhile, or a request whose answer got lost. */
async function catchUp(formId: string) {
  const form = await dataIfAny(VelmoraTavro.getFormDetail(formId))
  if (!form) return
  tell(() => followersOf(form))
  await nameFollowers()
}

export const useAddFollowers = (formId: string, success: string, onDone?: () => void) =>
  useAction((added: FollowerEntity[]) => VelmoraTavro.addEntityFollower(formId, added), {
    success,
    onFailed: sayFailure('Có lỗi xảy ra'),
    onRefusedOrLost: () => catchUp(formId),
    onSaved: (_, added) => tell(followers => [...followers, ...added]),
    onDone,
  })

export const useRemoveFollower = (formId: string) =>
  useAction((gone: FollowerEntity) => VelmoraTavro.deleteEntityFollower(formId, gone), {
    success: 'Xoá đối tượng theo dõi thành công',
    onFailed: sayFailure('Đã có lỗi xảy ra. Vui lòng thử lại.'),
    onRefusedOrLost: () => catchUp(formId),
    onSaved: (_, gone) => tell(followers => followers.filter(one => !isSameFollower(one, gone))),
  })
