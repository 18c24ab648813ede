import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { usePagedList } from '@/core/load/usePagedList'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { Avatar } from '@/kit/people/Avatar'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { EEmployeeWorkingStatus } from '@/services/hr/employee'
import type { Follower, FollowerParams } from '../records'

const idsOf = (people: Follower[]) =>
  people
    .map(({ zeniId }) => zeniId)
    .sort()
    .join()

const isSame = (one: Follower, other: Follower) => isSameId(one.zeniId, other.zeniId)

/** Who is told of a new ticket. It starts with the user's own department; a search reaches the whole company. */
export default function AddUserFollow({ route }: { route: { params: FollowerParams } }) {
  const { title, listUserParams, departmentId, onChoose } = route.params
  const [query, setQuery] = useState('')
  const [chosen, setChosen, latest] = useAhead(listUserParams)
  const people = usePagedList(
    page => VelmoraHr.getListContact(page, EEmployeeWorkingStatus.working, query, query ? '' : (departmentId ?? '')),
    [query],
  )
  const row = (person: Follower) => (
    <Item
      key={person.zeniId}
      item={person}
      isChosen={chosen.some(one => isSame(one, person))}
      onPress={() => setChosen(toggled(latest.current, person, isSame))}
    />
  )
  // Followers from other departments must stay in sight, or nobody could take them off.
  const elsewhere = query ? [] : chosen.filter(one => !people.rows.some(({ zeniId }) => isSameId(zeniId, one.zeniId)))
  const done = () => {
    onChoose?.(latest.current)
    finish()
  }
  return (
    <Screen
      title={title}
      isWhite
      right={<BarText text={chosen.length ? `Xong (${chosen.length})` : 'Xong'} onPress={done} />}
      tools={<SearchBox value={query} onSearch={setQuery} placeholder="Tìm trong toàn công ty" />}
    >
      <PagedList
        list={people}
        header={<View>{elsewhere.map(row)}</View>}
        emptyText="Không tìm thấy nhân viên"
        renderItem={({ zeniId, ...person }) => (zeniId ? row({ ...person, zeniId }) : null)}
      />
      <AskBeforeLeaving when={idsOf(chosen) !== idsOf(listUserParams)} />
    </Screen>
  )
}

const Item = ({ item, isChosen, onPress }: { item: Follower; isChosen: boolean; onPress: () => void }) => (
  <Pressable role="checkbox" aria-checked={isChosen} onPress={onPress} style={styles.row}>
    <Avatar name={item.fullName} picture={getAvatarDefault(item.zeniId)} fontSize={20} />
    <View style={styles.texts}>
      <Text preset="App/Body/16 - Semi Bold" numberOfLines={1} text={item.fullName} />
      <Text
        preset="App/Caption/12 - Regular"
        color={colors.text.tertiary}
        text={[[item.userId, item.phone].filter(Boolean).join(' - '), item.departmentName].filter(Boolean).join('\n')}
      />
    </View>
    {isChosen && <Icon name="check" size={20} color={settingApp.blueSky} />}
  </Pressable>
)

const styles = StyleSheet.create({
  row: {
    ...commonStyle.rowCenter,
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator.opaque,
  },
  texts: { flex: 1, gap: 2 },
})
