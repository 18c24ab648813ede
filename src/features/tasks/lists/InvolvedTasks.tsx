import { useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePagedList } from '@/core/load/usePagedList'
import { CornerButton, cornerSpace } from '@/kit/buttons/CornerButton'
import { Icon } from '@/kit/icons/Icon'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { ReorderList } from '@/kit/lists/ReorderList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { Screen } from '@/kit/page/Screen'
import { botShadow, colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import type { Task } from '@/services/tasks/task'
import { defaultStatuses, EListType } from '@/services/tasks/taskRules'
import { actions, boundActions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { TaskRow } from '../common/TaskRow'
import { countOf } from './filterRules'
import { type InvolvedRoute, involvedLists } from './involvedLists'
import { asPage, nameOf, onUpdatePosition, useSearched } from './taskList'

export default function InvolvedTasks({ route }: ScreenProps<InvolvedRoute>) {
  const { type, title, emptyHint } = involvedLists[route.name as InvolvedRoute]
  const filter = useAppState(state => state.task.filterSort)
  const [query, setQuery] = useState('')
  const list = usePagedList<Task>(
    (_, last) =>
      asPage(
        VelmoraTask.getTaskInvolvedMe({
          type,
          ...(last ? { lastId: last.id } : { page: 1, page_size: 20 }),
          ...(filter ?? { Statuses: defaultStatuses[type] }),
        }),
      ),
    [type, filter],
  )

  useSignal(actions.task.setReload, isDue => isDue && type !== EListType.approved && list.update(), 'taskList')
  // That list doesn't hear the signal, but what was just decided must not go on waiting in it.
  const navigation = useNavigation()
  useEffect(() => {
    if (type !== EListType.approved) return
    let wasLeft = false
    const stops = [
      navigation.addListener('blur', () => {
        wasLeft = true
      }),
      navigation.addListener('focus', () => wasLeft && list.update()),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [])
  useEffect(() => {
    if (type === EListType.toMe) return () => void boundActions.task.setFilterSort(null)
  }, [])

  const permissionCreate = type === EListType.byMe
  const found = useSearched(list, query, ['name', 'taskId'])
  const isNarrowed = !!(query || filter)
  return (
    <Screen
      title={title}
      isWhite
      right={<FilterIcon count={countOf(filter, type)} onPress={() => open('TaskFilterScreen', { listType: type })} />}
      tools={<SearchBox value={query} onSearch={setQuery} pause={200} placeholder="Tìm theo tên hoặc mã công việc" />}
    >
      <ReorderList
        list={found}
        nameOf={nameOf}
        onMove={filter?.SortField ? undefined : onUpdatePosition(type)}
        isFlush
        endReach={2}
        endSpace={permissionCreate ? cornerSpace : 0}
        emptyText={isNarrowed ? 'Không tìm thấy kết quả' : 'Chưa có công việc'}
        emptyHint={isNarrowed ? 'Hãy thử từ khoá hoặc bộ lọc khác.' : emptyHint}
        renderItem={(task, grip, isLast) => (
          <TaskRow {...grip} task={task} isLast={isLast} hidesAssignee={type === EListType.toMe} />
        )}
      />
      {permissionCreate && (
        <CornerButton
          label="Tạo công việc"
          onPress={() => open('CreateTaskScreen', { assign_by_me: true, fetch_project_list: true })}
        >
          <View style={styles.add}>
            <Icon name="plus" size={24} color={colors.baseWhite} />
          </View>
        </CornerButton>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  add: { ...botShadow.lg, padding: 16, borderRadius: 28, backgroundColor: colors.blue },
})
