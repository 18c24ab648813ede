import { useEffect, useRef, useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { usePagedList } from '@/core/load/usePagedList'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { FilterIcon } from '@/kit/lists/FilterButton'
import { ReorderList } from '@/kit/lists/ReorderList'
import { Screen } from '@/kit/page/Screen'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import type { Task } from '@/services/tasks/task'
import { canCreateInProject, EListType } from '@/services/tasks/taskRules'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { AddButton } from '../common/AddButton'
import { useMore } from '../common/MoreSheet'
import { TaskRow } from '../common/TaskRow'
import { useSearchBar } from '../common/useSearchBar'
import { useViewer } from '../common/useViewer'
import { type BoardChoice, boardFilterOf } from './filterRules'
import { StageRow } from './StageRow'
import { NewStageSheet, StageOptions } from './StageSheets'
import { asPage, nameOf, onUpdatePosition, useSearched } from './taskList'
import { useStages } from './useStages'

/** The task form may come back to this screen with another project. */
export default function TaskInProjectScreen({ route: { params } }: ScreenProps<'TaskListScreen'>) {
  return <Board key={params.project_id} projectId={params.project_id} title={params.title} />
}

function Board({ projectId, title }: { projectId: string; title?: string }) {
  const [choice, setChoice] = useState<BoardChoice>()
  const { query, header } = useSearchBar('Nhập tên công việc để tìm', 200)
  const [isAddingStage, setIsAddingStage] = useState(false)
  const filter = boardFilterOf(choice)
  const project = useLoad(() => VelmoraTask.getProject(projectId), [])
  const list = usePagedList<Task>(
    (_, last) => asPage(VelmoraTask.getProjectBoard({ projectId, ...filter, ...(last && { lastId: last.id }) })),
    [choice],
  )
  const found = useSearched(list, query, ['name'])
  const isLeaving = useRef(false)
  useSignal(actions.task.setReload, isDue => isDue && !isLeaving.current && list.update(), 'taskList')
  const showWholeBoard = () => (choice ? setChoice(undefined) : list.update())
  const stages = useStages(projectId, showWholeBoard)
  const more = useMore<Task>()

  // Without the project there is no title and no right to create: it is asked again with the rows.
  const reload = async () => void (await Promise.all([list.reload(), project.failure && project.reload()]))
  const onlyProjectFailed = !list.isLoading && !list.failure && project.failure
  useEffect(() => {
    if (onlyProjectFailed) ToastShow('error', onlyProjectFailed.message)
  }, [onlyProjectFailed])

  useEffect(
    () => () => {
      isLeaving.current = true
      boundActions.task.setReload(true, 'taskList')
      boundActions.task.setReload(true, 'projectList')
    },
    [],
  )

  const viewer = useViewer()
  const canCreate = !!project.value && canCreateInProject(project.value, ...viewer)
  const create = () =>
    open('CreateTaskScreen', { from: 'projectDetail', project_id: projectId, enable_null_project: false })

  const isSearching = !!header.bar
  const offersCreation = canCreate && !isSearching
  return (
    <Screen
      title={title ?? project.value?.name ?? 'Dự án'}
      isWhite
      right={
        <>
          {header.right}
          <FilterIcon
            count={Object.keys(filter).length}
            onPress={() => open('TaskFilterScreen', { listType: EListType.project, choice, getDataSubmit: setChoice })}
          />
        </>
      }
      bar={header.bar}
      footer={
        offersCreation &&
        !stages.field && (
          <>
            <Button
              text="Thêm phân đoạn"
              hierarchy="secondary-gray"
              onPress={() => setIsAddingStage(true)}
              style={narrow}
            />
            <Button text="Thêm công việc" onPress={create} style={narrow} />
          </>
        )
      }
    >
      <ReorderList
        list={{ ...found, reload }}
        nameOf={nameOf}
        onMove={filter.SortField ? undefined : onUpdatePosition(EListType.project)}
        onRefused={showWholeBoard}
        isFlush
        endReach={2}
        endSpace={24}
        emptyText={isSearching || choice ? 'Không tìm thấy kết quả' : 'Chưa có công việc'}
        emptyAction={offersCreation && <AddButton text="Thêm công việc mới" onPress={create} />}
        renderItem={(row, grip, isLast) =>
          row.isGroupTask ? (
            <StageRow stage={row} grip={grip} stages={stages} onMore={() => more.open(row)} />
          ) : (
            <TaskRow {...grip} task={row} isLast={isLast} />
          )
        }
      />
      <StageOptions more={more} stages={stages} />
      <NewStageSheet stages={stages} isOpen={isAddingStage} onClose={() => setIsAddingStage(false)} />
    </Screen>
  )
}

/** Both labels stay on one line on a narrow phone. */
const narrow = { flex: 1, paddingHorizontal: 4 }
