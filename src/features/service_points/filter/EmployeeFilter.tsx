import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { usePagedList } from '@/core/load/usePagedList'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { Button } from '@/kit/buttons/Button'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { getAvatar } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { EEmployeeWorkingStatus } from '@/services/hr/employee'
import type { EmployeeItem } from '@/services/hr/employeeItem'
import type { ChosenPerson } from '../shared/filters'

const idsOf = (people: ChosenPerson[] = []) => people.map(({ zeniId }) => zeniId).join()

const isSame = (one: ChosenPerson, other: ChosenPerson) => isSameId(one.zeniId, other.zeniId)
const holds = (people: ChosenPerson[], person: ChosenPerson) => people.some(one => isSame(one, person))

/** Several employees of the company. Whoever is chosen stays so through a search. */
export default function EmployeeFilter({ route: { params } }: ScreenProps<'EmployeeFilter'>) {
  const [query, setQuery] = useState('')
  const [chosen, setChosen, latest] = useAhead(params?.dataValue ?? [])
  const status = params?.onlyWorking ? EEmployeeWorkingStatus.working : undefined
  const list = usePagedList<EmployeeItem>(page => VelmoraHr.getListEmployee(page, query, status), [query])
  const isChosen = (person: EmployeeItem) => holds(chosen, person)
  // Nobody without an account grades or is graded.
  const found = list.rows.filter(({ zeniId }) => zeniId)
  // Whoever was chosen before stands on top, to be taken out: they may be on a later page, or have left.
  const first: EmployeeItem[] = query || !found.length ? [] : (params?.dataValue ?? [])
  const rows = [
    ...first.map(person => found.find(one => isSameId(one.zeniId, person.zeniId)) ?? person),
    ...found.filter(person => !holds(first, person)),
  ]
  const submit = () => {
    finish()
    params?.setParams?.(latest.current)
  }
  return (
    <Screen
      title="Chọn nhân viên"
      isWhite
      tools={<SearchBox value={query} onSearch={setQuery} placeholder="Tìm theo tên, mã nhân viên" />}
      footer={
        <>
          <Button text="Bỏ chọn" hierarchy="secondary-gray" disabled={!chosen.length} onPress={() => setChosen([])} />
          <Button text={chosen.length ? `Xác nhận (${chosen.length})` : 'Xác nhận'} onPress={submit} />
        </>
      }
    >
      <PagedList
        list={{ ...list, rows }}
        keyOf={({ zeniId }) => zeniId}
        emptyText="Không tìm thấy nhân viên"
        emptyIcon="search"
        renderItem={person => (
          <ChoiceRow
            item={{ id: person.zeniId, name: person.fullName }}
            type="checkbox"
            isChosen={isChosen(person)}
            onPress={() => setChosen(toggled(latest.current, person, isSame))}
          >
            <View style={styles.person}>
              <Avatar size={36} name={person.fullName} picture={getAvatar(person.zeniId, 'small')} />
              <View style={styles.texts}>
                <Text preset="App/Body/16 - Regular" numberOfLines={1} text={person.fullName} />
                <Text
                  preset="App/Caption/12 - Regular"
                  color={colors.text.tertiary}
                  numberOfLines={1}
                  text={[person.jobtitleName, person.departmentName].filter(Boolean).join(' - ')}
                />
              </View>
            </View>
          </ChoiceRow>
        )}
      />
      <AskBeforeLeaving when={idsOf(chosen) !== idsOf(params?.dataValue)} />
    </Screen>
  )
}

const styles = StyleSheet.create({ person: { ...commonStyle.rowCenter, gap: 12 }, texts: { flex: 1 } })
