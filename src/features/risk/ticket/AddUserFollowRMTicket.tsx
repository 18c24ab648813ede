import { useEffect, useRef, useState } from 'react'
import { FlatList, Keyboard, StyleSheet, View } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { isSameId } from '@/core/isSameId'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { ToastHide, ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import type { RowProps } from '@/kit/lists/Row'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { PersonRow } from '@/kit/people/PersonRow'
import { StateView } from '@/kit/states/StateView'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { VelmoraTask } from '@/services/tasks'
import { boundActions, useAppState } from '@/store'
import { Loading } from '@/widgets/states/Loading'
import type { FollowerRow } from './feature'
import { followerOf, mayManageFollowers } from './followers'

/** The followers of a risk ticket. Every change is saved at once. */
export default function AddUserFollowRMTicket({ route: { params } }: ScreenProps<'AddUserFollowRMTicket'>) {
  const { data: ticket, listUserParams = [], changeData } = params
  const me = useAppState(state => state.app.colleague)
  const roles = useAppState(state => state.app.authVelmora?.userInfo?.role)
  const [followers, setFollowers] = useState(listUserParams)
  const [query, setQuery] = useState('')
  const right = useLoad(() => VelmoraTask.get_rm_can_handle_ticket(ticket.id), [ticket.id])
  const canManage = !!me && !!right.value && mayManageFollowers(ticket, right.value.isAllow, me, roles)
  useEffect(() => {
    if (right.failure) ToastShow('error', 'Có lỗi xảy ra. Vui lòng thử lại sau')
  }, [right.failure])

  const found = useLoad(async () => (query ? VelmoraHr.getListFollower(query) : { data: { data: [] } }), [query])
  const isFollowed = (person: FollowerRow) => followers.some(({ zeniId }) => isSameId(zeniId, person.zeniId))

  const hasSaid = useRef(false)
  const { keyboardShown } = useKeyboard()
  useEffect(() => {
    if (!keyboardShown || !hasSaid.current) return
    hasSaid.current = false
    ToastHide()
  }, [keyboardShown])

  const save = useAction(
    (rows: FollowerRow[], _said: string) =>
      VelmoraTask.post_rm_follower({ ...ticket, followers: rows.map(followerOf) }),
    {
      failure: 'Lỗi hệ thống. Vui lòng thử lại sau',
      onSaved(_, rows, said) {
        changeData?.(rows)
        boundActions.task.setRmReloadTab(true)
        hasSaid.current = true
        ToastShow('success', said)
      },
      onDone: (_, rows) => setFollowers(rows),
    },
  )
  const isMe = ({ zeniId }: FollowerRow) => isSameId(zeniId, me?.zeniId)
  async function add(person: FollowerRow) {
    if (isFollowed(person)) return
    const isSaved = await save(
      [...followers, person],
      isMe(person) ? 'Theo dõi thành công' : 'Thêm người theo dõi thành công',
    )
    if (!isSaved) return
    Keyboard.dismiss()
    setQuery('')
  }
  const remove = (person: FollowerRow) =>
    save(
      followers.filter(({ zeniId }) => !isSameId(zeniId, person.zeniId)),
      isMe(person) ? 'Bỏ theo dõi thành công' : 'Xóa người theo dõi thành công',
    )

  const own: FollowerRow | null = me && { ...me, jobtitleName: me.mainPosition?.jobtitleName }
  const follows = !!own && isFollowed(own)
  return (
    <View style={styles.page}>
      <Screen
        title="Người theo dõi"
        isWhite
        tools={canManage && <SearchBox value={query} onSearch={setQuery} placeholder="Nhập tên người theo dõi" />}
        footer={
          canManage &&
          !query && (
            <Button
              text={follows ? 'Bỏ theo dõi' : 'Bắt đầu theo dõi'}
              hierarchy="secondary-gray"
              onPress={() => (follows ? remove(own) : add(own!))}
            />
          )
        }
      >
        {query ? (
          <FlatList
            data={found.value?.data.filter(person => !isFollowed(person))}
            keyExtractor={({ zeniId }) => String(zeniId)}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode="on-drag"
            ListEmptyComponent={
              <StateView
                failure={found.failure}
                onRetry={found.reload}
                icon={found.failure ? undefined : 'search'}
                title={found.failure ? undefined : found.isLoading ? 'Đang tìm kiếm' : `Không tìm thấy ${query}`}
              />
            }
            renderItem={({ item }) => (
              <Follower person={item} onPress={() => add(item)}>
                <Icon name="plus" size={20} color={colors.blue} />
              </Follower>
            )}
          />
        ) : (
          <FlatList
            data={followers}
            keyboardDismissMode="on-drag"
            keyExtractor={({ zeniId }) => String(zeniId)}
            ListEmptyComponent={right.isLoading ? undefined : <StateView icon="users" title="Chưa có người theo dõi" />}
            renderItem={({ item }) => (
              <Follower
                person={item}
                action={
                  canManage && (
                    <BarButton
                      icon="trash"
                      size={40}
                      color="#FC625D"
                      aria-label={`Xóa ${item.fullName}`}
                      onPress={() => remove(item)}
                    />
                  )
                }
              />
            )}
          />
        )}
      </Screen>
      {(save.isBusy || (right.isLoading && !right.value)) && <Loading style={styles.cover} />}
    </View>
  )
}

type FollowerProps = Pick<RowProps, 'onPress' | 'action' | 'children'> & { person: FollowerRow }

const Follower = ({ person: { zeniId, fullName, userId, jobtitleName }, ...rest }: FollowerProps) => (
  <PersonRow {...rest} zeniId={zeniId} name={fullName} text={[userId, jobtitleName].filter(Boolean).join(' - ')} />
)

const styles = StyleSheet.create({ page: { flex: 1 }, cover: { backgroundColor: 'rgba(255, 255, 255, 0.6)' } })
