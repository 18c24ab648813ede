import { useEffect, useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { FollowersPage } from '@/kit/people/FollowersPage'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { boundActions, useAppState } from '@/store'
import type { FollowerRow } from './feature'
import { followerOf, mayManageFollowers } from './followers'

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
    (rows: FollowerRow[], _said: string) =>
      VelmoraTask.post_rm_follower({ ...ticket, followers: rows.map(followerOf) }),
    {
      failure: 'Lỗi hệ thống. Vui lòng thử lại sau',
      onSaved(_, rows, said) {
        changeData?.(rows)
        boundActions.task.setRmReloadTab(true)
        ToastShow('success', said)
      },
      onDone: (_, rows) => setFollowers(rows),
    },
  )
  const isMe = ({ zeniId }: FollowerRow) => isSameId(zeniId, me?.zeniId)
  const add = (person: FollowerRow) =>
    save([...followers, person], isMe(person) ? 'Theo dõi thành công' : 'Thêm người theo dõi thành công')
  const remove = (person: FollowerRow) =>
    save(
      followers.filter(({ zeniId }) => !isSameId(zeniId, person.zeniId)),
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
