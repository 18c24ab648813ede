import { useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { Button } from '@/kit/buttons/Button'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { SwipeableCustom } from '@/kit/lists/SwipeableCustom'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { PersonRow } from '@/kit/people/PersonRow'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, dimensions } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import { useColleague } from '@/services/hr/useColleague'
import { useAppState } from '@/store'
import { type Follower, type FollowerChanges, followerTexts, useFollowers } from './useFollowers'

type Rights = {
  /** Search, add, remove, and follow oneself. */
  canManage: boolean
  /** A follower may stop following; otherwise only those who manage may. */
  canLeave?: boolean
  leaveTexts?: typeof followerTexts.leave
}
type List = ReturnType<typeof useFollowers>

const title = 'Người theo dõi'
const working = 1

/** Who follows a ticket. Every change goes to the service at once. */
export function FollowersSheet(props: FollowerChanges & Rights & { isOpen: boolean; onClose: () => void }) {
  const { isOpen, onClose } = props
  const list = useFollowers(props)
  return (
    <Sheet
      isOpen={isOpen}
      onClose={onClose}
      pull="top"
      height={dimensions.windowHeight * 0.92}
      label={title}
      title={<TopBar left={<BackButton icon="x_close" onPress={onClose} />} title={title} />}
    >
      <Followers {...props} list={list} />
    </Sheet>
  )
}

function Followers({ list, canManage, canLeave, leaveTexts = followerTexts.leave }: Rights & { list: List }) {
  const me = useAppState(state => state.app.colleague)
  const [query, setQuery] = useState('')
  useNoSecondTap(`${list.ids.length} ${query}`)
  const self = { zeniId: Number(me?.zeniId), fullName: me?.fullName ?? '' }
  const follows = list.ids.includes(self.zeniId)
  const choose = async (person: Follower) => {
    if (list.waiting.includes(person.zeniId)) return
    const sent = list.toggle(person)
    if (!list.ids.includes(person.zeniId)) await sent
    // The next search may have begun meanwhile.
    setQuery(now => (now === query ? '' : now))
  }
  return (
    <>
      {canManage && <SearchBox autoFocus value={query} onSearch={setQuery} />}
      {canManage && query ? (
        <Found query={query} list={list} onChoose={choose} />
      ) : (
        <>
          <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rows}>
            {list.ids.map(id => (
              <FollowerRow key={id} zeniId={id} list={list} canRemove={canManage} />
            ))}
            {!list.ids.length && (
              <StateView
                icon="users"
                title="Hiện chưa có người theo dõi"
                text={canManage ? 'Tìm tên đồng nghiệp để thêm vào đây.' : undefined}
              />
            )}
            {canManage && list.ids.length > 0 && (
              <Text
                preset="App/Caption/12 - Regular"
                color={colors.text.tertiary}
                style={styles.hint}
                text="Vuốt sang trái để xoá người theo dõi"
              />
            )}
          </ScrollView>
          {(canManage || (canLeave && follows)) && (
            <SheetFooter>
              <Button
                text={follows ? 'Bỏ theo dõi' : 'Bắt đầu theo dõi'}
                hierarchy={follows ? 'secondary-gray' : 'primary'}
                isLoading={list.waiting.includes(self.zeniId)}
                onPress={() => list.toggle(self, follows ? leaveTexts : followerTexts.follow)}
              />
            </SheetFooter>
          )}
        </>
      )}
    </>
  )
}

const spinner = <ActivityIndicator color={colors.blue} accessibilityLabel="Đang lưu" />

function FollowerRow({ zeniId, list, canRemove }: { zeniId: number; list: List; canRemove: boolean }) {
  const person = useColleague(zeniId)
  const fullName = person?.fullName ?? ''
  const remove = () => list.toggle({ zeniId, fullName })
  const red = colors.text.negative
  return (
    <SwipeableCustom
      disabled={!canRemove}
      rightActions={[
        { content: 'Xoá', textColor: red, backgroundColor: colors.red10, borderColor: colors.red10, onAction: remove },
      ]}
    >
      <PersonRow zeniId={zeniId} name={fullName || '--'} text={person?.mainPosition?.jobtitleName}>
        {list.waiting.includes(zeniId)
          ? spinner
          : canRemove && (
              <Icon
                name="trash"
                size={20}
                color={colors.text.tertiary}
                aria-label={`Xoá ${fullName || 'người theo dõi'}`}
                onPress={remove}
              />
            )}
      </PersonRow>
    </SwipeableCustom>
  )
}

function Found({ query, list, onChoose }: { query: string; list: List; onChoose: (person: Follower) => void }) {
  const found = usePagedList(page => VelmoraHr.getListContact(page, working, query, '', ''), [query])
  return (
    <View style={styles.found}>
      <PagedList
        // Nobody without an account can follow.
        list={{ ...found, rows: found.rows.filter(({ zeniId }) => zeniId) }}
        endReach={2}
        emptyIcon="search"
        emptyText="Không tìm thấy nhân viên"
        renderItem={({ zeniId = 0, fullName = '', jobtitleName }) => (
          <PersonRow zeniId={zeniId} name={fullName} text={jobtitleName} onPress={() => onChoose({ zeniId, fullName })}>
            {list.waiting.includes(zeniId) ? (
              spinner
            ) : list.ids.includes(zeniId) ? (
              <Text preset="App/Caption/12 - Semi Bold" color={colors.text.accent} text="Đang theo dõi" />
            ) : (
              <Icon name="plus" size={20} color={colors.blue} />
            )}
          </PersonRow>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  rows: { flexGrow: 1 },
  found: { flex: 1 },
  hint: { padding: 16, textAlign: 'center' },
})
