import { type ComponentProps, type ReactElement, type ReactNode, useMemo, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import type { ApiResult } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { getAvatar, getAvatarByEmployeeId } from '@/services/avatars'
import type { Id, Position } from '@/services/hr/employee'
import { useColleague } from '@/services/hr/useColleague'
import { useNoSecondTap } from '../buttons/useNoSecondTap'
import { Icon } from '../icons/Icon'
import { PagedList } from '../lists/PagedList'
import { Row } from '../lists/Row'
import { SearchBox } from '../lists/SearchBox'
import { Screen } from '../page/Screen'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import { Avatar } from './Avatar'

/** Services name the same facts of a person in two places. */
type Described = { userId?: string; phone?: string; jobtitleName?: string; departmentName?: string | null }
export type Somebody = Described & {
  id?: Id
  zeniId?: Id | null
  /** Asked for where a record has only kept the user id. */
  fullName?: string
  mainPosition?: Partial<Position> | null
}

type OfQuery<Drawn> = (query: string) => Drawn

export type PeopleSearchProps<Person> = Pick<
  ComponentProps<typeof SearchBox>,
  'placeholder' | 'pause' | 'autoFocus'
> & {
  title: string
  backIcon?: 'x_close'
  ask: (page: number, query: string) => Promise<ApiResult<{ data: { data: Person[]; totalCount?: number } }>>
  /** They are marked, and head the list as long as nothing is searched for. */
  chosen: Person[]
  onPress: (person: Person) => void
  /** A press ends the search, and the next name can be typed. */
  clearsSearch?: boolean
  /** Whoever has none isn't offered. By itself the user id: nobody without an account can take part. */
  keyOf?: (person: Person) => Id | null | undefined
  /** Under the name. */
  textOf?: (person: Person & Described) => string | undefined
  /** In place of the whole row, for what isn't a person or has a button. */
  renderRow?: (person: Person, isChosen: boolean, press: () => void) => ReactElement
  emptyText?: OfQuery<string>
  /** Above the search. */
  tools?: OfQuery<ReactNode>
  /** Above the first row. */
  header?: OfQuery<ReactNode>
  footer?: ReactNode
}

export const zeniIdOf = ({ zeniId }: Somebody) => zeniId

/** Colleagues, found by name. What a press does is the page's own; where it ticks several there is `PeoplePage`. */
export function PeopleSearch<Person extends Somebody>({
  title,
  backIcon,
  ask,
  chosen,
  onPress,
  clearsSearch,
  keyOf = zeniIdOf,
  textOf = ({ jobtitleName, departmentName }) => joined(jobtitleName, departmentName),
  renderRow,
  emptyText = () => 'Không tìm thấy nhân viên',
  tools,
  header,
  footer,
  placeholder = 'Tìm theo tên, mã nhân viên',
  ...box
}: PeopleSearchProps<Person>) {
  const [query, setQuery] = useState('')
  useNoSecondTap(query)
  const list = usePagedList<Person>(page => ask(page, query), [query])
  const isSame = (one: Person, other: Person) => isSameId(keyOf(one), keyOf(other))
  const found = list.rows.filter(one => keyOf(one))
  // They may be on a later page, in another department, or have left: on top they can be taken out. There they stay
  // until the next search, so that no row moves under the finger.
  const first = useMemo(() => chosen, [query])
  const rows =
    query || !found.length
      ? found
      : [
          ...first.map(one => found.find(same => isSame(one, same)) ?? one),
          ...found.filter(one => !first.some(same => isSame(one, same))),
        ]
  const press = (person: Person) => {
    onPress(person)
    if (!clearsSearch) return
    Keyboard.dismiss()
    setQuery('')
  }
  return (
    <Screen
      title={title}
      backIcon={backIcon}
      isWhite
      tools={
        <>
          {tools?.(query)}
          <SearchBox {...box} placeholder={placeholder} value={query} onSearch={setQuery} />
        </>
      }
      footer={footer}
    >
      <PagedList<Person>
        list={{ ...list, rows }}
        keyOf={one => keyOf(one)!}
        header={header?.(query)}
        emptyText={emptyText(query)}
        emptyIcon="search"
        renderItem={person => {
          const isChosen = chosen.some(one => isSame(one, person))
          return (
            renderRow?.(person, isChosen, () => press(person)) ?? (
              <PersonToChoose {...{ person, textOf, isChosen }} onPress={() => press(person)} />
            )
          )
        }}
      />
    </Screen>
  )
}

type PersonProps<Person> = Required<Pick<PeopleSearchProps<Person>, 'textOf'>> & {
  person: Person
  isChosen: boolean
  onPress: () => void
}

function PersonToChoose<Person extends Somebody>({ person, textOf, isChosen, onPress }: PersonProps<Person>) {
  const { id, zeniId } = person
  const known = useColleague(person.fullName ? undefined : zeniId)
  const shown = { ...known?.mainPosition, ...known, ...person.mainPosition, ...person }
  const name = person.fullName || known?.fullName || 'Nhân viên'
  return (
    <Row
      role="checkbox"
      aria-checked={isChosen}
      left={<Avatar name={name} picture={zeniId ? getAvatar(zeniId, 'small') : getAvatarByEmployeeId(id)} />}
      title={<Text preset="App/Body/14 - Semi Bold" numberOfLines={1} text={name} />}
      text={
        <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} numberOfLines={2} text={textOf(shown)} />
      }
      onPress={onPress}
    >
      <View style={styles.mark}>{isChosen && <Icon name="check" size={20} color={colors.blue} />}</View>
    </Row>
  )
}

export const joined = (...texts: (string | null | undefined)[]) => texts.filter(Boolean).join(' - ')

// Names keep their width when they are ticked.
const styles = StyleSheet.create({ mark: { width: 20 } })
