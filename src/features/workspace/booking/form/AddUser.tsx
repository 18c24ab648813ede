import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { usePagedList } from '@/core/load/usePagedList'
import { SerializeParam } from '@/core/text/query'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { Icon } from '@/kit/icons/Icon'
import { PagedList } from '@/kit/lists/PagedList'
import { Row } from '@/kit/lists/Row'
import { SearchHeader } from '@/kit/lists/SearchHeader'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { getAvatar } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import type { ListedColleague } from '@/services/hr/colleague'
import { useColleague } from '@/services/hr/useColleague'
import { useAppState } from '@/store'
import { unnamed } from '../GuestRow'

const holds = (guests: number[], zeniId: number) => guests.some(one => isSameId(one, zeniId))

/** Chooses who takes part in a booking. */
export default function AddUser({ route: { params } }: ScreenProps<'AddUser'>) {
  const own = useAppState(state => state.app.colleague?.zeniId)
  const [query, setQuery] = useState('')
  const [guests, setGuests, latest] = useAhead(params.guests)
  const people = usePagedList(page => VelmoraHr.getListColleagueEmp(SerializeParam({ page, query })), [query])
  const row = (zeniId: number, person?: ListedColleague) => {
    const isChosen = holds(guests, zeniId)
    const toggle = () => setGuests(toggled(latest.current, zeniId, isSameId))
    return <Person key={zeniId} zeniId={zeniId} person={person} isChosen={isChosen} onPress={toggle} />
  }
  // Whoever was chosen before stands on top: they may be on a later page.
  const first = query ? [] : params.guests
  // Nobody without an account can take part.
  const others = people.rows.filter(({ zeniId }) => zeniId && !isSameId(zeniId, own) && !holds(first, zeniId))
  return (
    <Screen
      title="Khách mời"
      backIcon="x_close"
      isWhite
      tools={
        <SearchHeader
          value={query}
          onSearch={setQuery}
          placeholder="Tìm theo tên, mã nhân viên"
          autoFocus={false}
          cancelText={guests.length ? `Xong (${guests.length})` : 'Xong'}
          onCancel={() => {
            params.onChoose?.(latest.current)
            finish()
          }}
          leaves
        />
      }
    >
      <AskBeforeLeaving when={guests.join() !== params.guests.join()} />
      <PagedList
        list={{ ...people, rows: others }}
        isFlush
        keyOf={({ zeniId }) => zeniId}
        header={<View>{first.map(zeniId => row(zeniId))}</View>}
        emptyText="Không tìm thấy nhân viên"
        renderItem={person => row(person.zeniId, person)}
      />
    </Screen>
  )
}

type PersonProps = { zeniId: number; person?: ListedColleague; isChosen: boolean; onPress: () => void }

function Person({ zeniId, person, isChosen, onPress }: PersonProps) {
  const known = useColleague(person ? undefined : zeniId)
  const { fullName, userId, mainPosition } = person ?? known ?? {}
  const details = [userId, mainPosition?.jobtitleName, mainPosition?.departmentName].filter(Boolean).join(' - ')
  return (
    <Row
      role="checkbox"
      aria-checked={isChosen}
      left={<Avatar picture={getAvatar(zeniId, 'small')} name={fullName} />}
      title={fullName ?? unnamed}
      text={<Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} numberOfLines={1} text={details} />}
      onPress={onPress}
    >
      <View style={styles.mark}>{isChosen && <Icon name="check" size={20} color={colors.blue} />}</View>
    </Row>
  )
}

const styles = StyleSheet.create({ mark: { width: 20 } })
