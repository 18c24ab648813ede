import { ToastShow } from '@/core/messages/toast'
import { useAhead } from '@/core/useAhead'
import { FollowersPage } from '@/kit/people/FollowersPage'
import type { ScreenProps } from '@/navigation/routes'
import type { Follower } from './leaveRecord'

/** The colleagues who follow a leave. The form has each change at once, however people go back to it. */
export default function AddUserFollowLeaves({ route: { params } }: ScreenProps<'AddUserFollowLeaves'>) {
  const [chosen, setChosen, latest] = useAhead(params?.listUserParams ?? [])
  function change(list: Follower[], said: string) {
    setChosen(list)
    params?.onChange?.(list)
    ToastShow('success', said)
  }
  return (
    <FollowersPage
      followers={chosen}
      onAdd={person => {
        change([...chosen, { ...person, check: true }], 'Thêm người theo dõi thành công')
        return true
      }}
      onRemove={person =>
        change(
          latest.current.filter(one => one !== person),
          'Xóa người theo dõi thành công',
        )
      }
    />
  )
}
