import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { searchASCII } from '@/core/text/foldText'
import { useAhead } from '@/core/useAhead'
import { Button } from '@/kit/buttons/Button'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { finish, open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { ListedColleague } from '@/services/hr/colleague'
import type { TaskPerson } from '@/services/tasks/task'
import { AddButton } from '../common/AddButton'
import { MemberRow } from '../common/Items'
import { ListWithSearch } from '../common/ListWithSearch'
import { idsOf, others } from './people'

/** The followers of a task or the members of a project, handed back together. */
export default function MemberListScreen({ route: { params } }: ScreenProps<'MemberListScreen'>) {
  const { fromTask, received, getMemberList } = params
  const [people, setPeople, latest] = useAhead(received.active_item)
  const [query, setQuery] = useState('')
  useNoSecondTap(people.length)
  const isChanged = idsOf(people) !== idsOf(received.active_item)
  const take = (chosen: TaskPerson[]) => {
    setPeople(chosen)
    setQuery('')
  }
  const add = () =>
    fromTask
      ? open('StaffListScreen', {
          ...received,
          title: 'Thêm người theo dõi',
          key: 'followers',
          active_item: latest.current,
          getFollowerList: take,
        })
      : open('SearchEmployee', {
          title: 'Thêm thành viên',
          departmentId: received.department_id,
          from: 'task_project',
          subKey: 'member',
          transformData: take,
          employeeSelected: latest.current as ListedColleague[],
          allowLoadMore: true,
        })
  const confirm = () => {
    if (idsOf(latest.current) !== idsOf(received.active_item)) getMemberList?.(latest.current)
    finish()
  }
  const shown = people.filter(({ fullName, userId = '' }) => searchASCII(`${fullName} ${userId}`, query))
  return (
    <Screen title={received.title} isWhite footer={<Button text="Xong" onPress={confirm} />}>
      <View style={styles.top}>
        <Text
          preset="App/Caption/12 - Semi Bold"
          color={colors.text.tertiary}
          style={styles.label}
          text={received.subTitle?.toUpperCase() || 'DANH SÁCH THÀNH VIÊN'}
        />
        <AddButton text="Thêm" onPress={add} />
      </View>
      {people.length ? (
        <ListWithSearch<TaskPerson>
          placeholder="Nhập tên NV, mã NV để tìm..."
          searchText={query}
          onSearch={setQuery}
          list={{ value: shown, isLoading: false, reload: async () => {} }}
          keyOf={({ zeniId }) => zeniId}
          emptyIcon="users"
          renderItem={person => (
            <MemberRow person={person} onRemove={() => setPeople(others(latest.current, person))} />
          )}
        />
      ) : (
        <StateView icon="users" title="Danh sách trống" />
      )}
      <AskBeforeLeaving when={isChanged} cancelText="Huỷ" />
    </Screen>
  )
}

const styles = StyleSheet.create({
  top: { ...commonStyle.rowCenter, paddingLeft: 16, paddingRight: 4 },
  label: { flex: 1 },
})
