/*
 * Shows the followers of a record and, while a name is typed, swaps that list for colleagues who
 * can be added. The page holds only the query: followers come in as a prop, and adding or removing
 * goes out through `onAdd` and `onRemove`, so the caller has to pass a new list for a change to
 * show. Search results are cleared of people without an account and of those who follow already. A
 * successful add empties the query, which brings the followers back.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { FlatList, Keyboard } from 'react-native'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { isSameId } from '@/core/isSameId'
import { useLoad } from '@/core/load/useLoad'
import { ToastHide } from '@/core/messages/toast'
import { getAvatar, getAvatarByEmployeeId } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { LeavePerson } from '@/services/hr/leave/leave'
import { useNoSecondTap } from '../buttons/useNoSecondTap'
import { Icon } from '../icons/Icon'
import { Row } from '../lists/Row'
import { SearchBox } from '../lists/SearchBox'
import { EndSpace } from '../page/EndSpace'
import { Screen } from '../page/Screen'
import { BarButton } from '../page/TopBar'
import { Loading } from '../states/Loading'
import { StateView } from '../states/StateView'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import { Avatar } from './Avatar'

/** `userId` is the employee code. Not every record has kept all three. */
type FollowingPerson = { id?: Id; zeniId?: Id; userId?: string; fullName?: string; jobtitleName?: string }

/**
 * Compares by the best key both records have: `zeniId` first, then `userId`, then `id`. With `{
 * zeniId: 5, userId: 'A1' }` and `{ userId: 'A1' }` the first test is passed over and the codes
 * match. Once both have a `zeniId`, it decides alone, whatever the other two say.
 */
function isSame(one: FollowingPerson, other: FollowingPerson) {
  if (one.zeniId && other.zeniId) return isSameId(one.zeniId, other.zeniId)
  return one.userId && other.userId ? one.userId === other.userId : isSameId(one.id, other.id)
}

type FollowersPageProps<Person> = {
  /**
   * Also used to filter the search, so somebody in this list isn't offered again.
   */
  followers: Person[]
  /** Otherwise the list can only be read. */
  canChange?: boolean
  /**
   * Draws the loading sign over the page and holds back the "no followers" message, which could be
   * untrue while the list is on its way.
   */
  isBusy?: boolean
  /** Gives true once they follow: then the search is over. */
  onAdd: (person: LeavePerson) => boolean | Promise<boolean>
  /**
   * Called straight from the trash button, with no question asked first.
   */
  onRemove: (person: Person) => void
  /** Gives way to the results of a search. */
  footer?: ReactNode
}

/** Who follows a record. Colleagues are found by name and join with a tap. */
export function FollowersPage<Person extends FollowingPerson>(props: FollowersPageProps<Person>) {
  const { followers, canChange = true, isBusy, onAdd, onRemove, footer } = props
  // An empty query means the followers are shown; any text means the results are. Without
  // `canChange` there is no search box, so it stays empty.
  const [query, setQuery] = useState('')
  // The key changes with the number of followers and with the query, the two things that put other
  // rows under the finger.
  useNoSecondTap(`${followers.length} ${query}`)
  // With no query the service isn't asked. The empty answer has the same nesting as a real one, so
  // `search.value?.data` can be read either way.
  const search = useLoad(async () => (query ? VelmoraHr.getListFollower(query) : { data: { data: [] } }), [query])
  // Nobody without an account can follow anything.
  const found = search.value?.data
    .filter(({ zeniId }) => zeniId)
    .filter(one => !followers.some(same => isSame(same, one)))

  const { keyboardShown } = useKeyboard()
  useEffect(() => {
    // What was said last would lie under the typing.
    if (keyboardShown) ToastHide()
  }, [keyboardShown])

  async function add(person: LeavePerson) {
    // When the add is refused, the query and results stay, so another person can be tapped without
    // typing again. `await` takes a plain boolean as well as a promise.
    if (!(await onAdd(person))) return
    Keyboard.dismiss()
    setQuery('')
  }

  const list = {
    // The employee code is the first choice here, unlike in `isSame`; a record that has kept only
    // `zeniId: 7` gets the key "7".
    keyExtractor: ({ id, userId, zeniId }: FollowingPerson) => String(userId || zeniId || id),
    keyboardShouldPersistTaps: 'handled',
    keyboardDismissMode: 'on-drag',
    ListFooterComponent: EndSpace,
  } as const
  // The result list is empty during a search too, so the text must tell "still searching" from
  // "nothing found". A failure is shown in place of both.
  const notFound = search.isLoading ? 'Đang tìm kiếm' : `Không tìm thấy ${query}`
  return (
    <Screen
      title="Người theo dõi"
      isWhite
      tools={canChange && <SearchBox value={query} onSearch={setQuery} placeholder="Nhập tên người theo dõi" />}
      footer={!query && footer}
    >
      {query ? (
        <FlatList
          {...list}
          data={found}
          ListEmptyComponent={
            search.failure ? (
              <StateView failure={search.failure} onRetry={search.reload} />
            ) : (
              <StateView icon="search" title={notFound} />
            )
          }
          renderItem={({ item }) => (
            <Row {...shown(item)} onPress={() => add(item)}>
              <Icon name="plus" size={20} color={colors.blue} />
            </Row>
          )}
        />
      ) : (
        <FlatList
          {...list}
          data={followers}
          ListEmptyComponent={isBusy ? undefined : <StateView icon="users" title="Chưa có người theo dõi" />}
          renderItem={({ item }) => (
            <Row
              {...shown(item)}
              action={
                canChange && (
                  <BarButton
                    icon="trash"
                    size={40}
                    color="#FC625D"
                    aria-label={`Xóa ${item.fullName}`}
                    onPress={() => onRemove(item)}
                  />
                )
              }
            />
          )}
        />
      )}
      {(isBusy || search.isLoading) && <Loading />}
    </Screen>
  )
}

/**
 * Turns a person into the props both lists spread into `Row`. The picture goes by `zeniId` and
 * falls back to the employee `id`. Empty details are dropped before joining, so a code "A1"
 * without a job title gives "A1" and not "A1 - ".
 */
const shown = ({ id, zeniId, userId, fullName, jobtitleName }: FollowingPerson) => ({
  left: <Avatar name={fullName} picture={zeniId ? getAvatar(zeniId, 'small') : getAvatarByEmployeeId(id)} />,
  title: <Text preset="App/Body/14 - Semi Bold" color={colors.blue} text={fullName} />,
  text: [userId, jobtitleName].filter(Boolean).join(' - '),
})
