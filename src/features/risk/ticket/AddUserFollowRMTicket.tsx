import { useEffect, useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { FollowersPage } from '@/kit/people/FollowersPage'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import type { RMFollower } from '@/services/tasks/risk/records'
import { boundActions, useAppState } from '@/store'
import type { FollowerRow } from './feature'
import { followerOf, mayManageFollowers, rowOf } from './followers'

const isPerson =
  (person: FollowerRow) =>
  ({ zeniId }: RMFollower) =>
    isSameId(zeniId, person.zeniId)

/** The followers of a risk ticket. Every change is saved at once. */
export default function AddUserFollowRMTicket({ route: { params } }: ScreenProps<'AddUserFollowRMTicket'>) {
  const { data: ticket, listUserParams = [], changeData } = params
  const me = useAppState(state => state.app.colleague)
  const roles = useAppState(state => state.app.authVelmora?.userInfo?.role)
  const [followers, setFollowers] = useState(listUserParams)
  const right = useLoad(() => VelmoraTask.get_rm_can_handle_ticket(ticket.id), [ticket.id])
  const canManage = !!me && !!right.value && mayManageFollowers(ticket, right.value.isAllow, me, roles)
  useEffect(() => {
    if (right.failure) ToastShow('error', 'Có lỗi xảy ra. Vui lòng thử lại sau')
  }, [right.failure])

  const save = useAction(
    async (change: (followers: RMFollower[]) => RMFollower[], _said: string) => {
      // Those whom a colleague has added meanwhile stay, each as the service has them.
      const now = dataOf(await VelmoraTask.get_rm_ticket_detail(ticket.id))
      const changed = change(now.followers ?? [])
      dataOf(await VelmoraTask.post_rm_follower({ ...now, followers: changed }))
      return { rows: changed.map(rowOf) }
    },
    {
      failure: 'Lỗi hệ thống. Vui lòng thử lại sau',
      onSaved({ rows }, _, said) {
        changeData?.(rows)
        boundActions.task.setRmReloadTab(true)
        ToastShow('success', said)
      },
      onDone: ({ rows }) => setFollowers(rows),
    },
  )
  const isMe = ({ zeniId }: FollowerRow) => isSameId(zeniId, me?.zeniId)
  const add = (person: FollowerRow) =>
    save(
      now => (now.some(isPerson(person)) ? now : [...now, followerOf(person)]),
      isMe(person) ? 'Theo dõi thành công' : 'Thêm người theo dõi thành công',
    )
  const remove = (person: FollowerRow) =>
    save(
      now => now.filter(one => !isPerson(person)(one)),
      isMe(person) ? 'Bỏ theo dõi thành công' : 'Xóa người theo dõi thành công',
    )

  const own: FollowerRow | null = me && { ...me, jobtitleName: me.mainPosition?.jobtitleName }
  const follows = followers.some(isMe)
  return (
    <FollowersPage
      followers={followers}
      canChange={canManage}
      isBusy={save.isBusy || (right.isLoading && !right.value)}
      onAdd={add}
      onRemove={remove}
      footer={
        canManage && (
          <Button
            text={follows ? 'Bỏ theo dõi' : 'Bắt đầu theo dõi'}
            hierarchy="secondary-gray"
            onPress={() => (follows ? remove(own!) : add(own!))}
          />
        )
      }
    />
  )
}
