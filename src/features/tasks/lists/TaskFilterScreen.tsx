import { useState } from 'react'
import { onPersonChange } from '@/core/forget'
import { useLoad } from '@/core/load/useLoad'
import { FilterFields } from '@/kit/lists/FilterForm'
import { FilterScreen } from '@/kit/lists/FilterScreen'
import type { Filter, FilterLine } from '@/kit/lists/filterLines'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { EListType } from '@/services/tasks/taskRules'
import { boundActions, useAppState } from '@/store'
import { sortOptions, statusOptions } from '../common/tables'
import { boardChoiceOf, boardFilterOf, buttonsOf, type Chosen, chosenOf, filterOf as taskFilterOf } from './filterRules'

const statuses = statusOptions.map(({ value, name }) => ({ id: value, name }))
const orders = sortOptions.map(({ id, name }) => ({ id: String(id), name }))
const namesOf = (isBoard: boolean): (keyof Chosen)[] =>
  isBoard ? ['status', 'sort_by'] : ['status', 'project', 'sort_by']

// Its projects are those of one company.
onPersonChange(() => boundActions.task.setFilterSort(null))

export default function TaskFilterScreen({ route: { params } }: ScreenProps<'TaskFilterScreen'>) {
  const { listType, choice, getDataSubmit } = params
  // A board keeps its filter to itself, and is one project already.
  const isBoard = listType === EListType.project
  const shared = useAppState(state => state.task.filterSort)
  const [chosen, setChosen] = useState(chosenOf(isBoard ? boardFilterOf(choice) : shared, listType))
  const projects = useLoad(async () => (isBoard ? { data: [] } : VelmoraTask.getAllProject()), [])

  const options = projects.value?.map(({ id, name }) => ({ id, name })) ?? []
  const lines = {
    status: { title: 'Trạng thái', items: statuses, hasChips: true, isSingle: isBoard },
    project: { title: 'Dự án', items: options, hasChips: true },
    sort_by: { title: 'Sắp xếp theo', items: orders, hasChips: true, isSingle: true },
  } satisfies Record<keyof Chosen, FilterLine>
  // A project that is gone, or whose name didn't load, can still be taken out.
  const entriesOf = (name: keyof Chosen, ids: string[]) =>
    ids.map(id => lines[name].items.find(option => option.id === id) ?? { id, name: 'Dự án đã chọn' })
  const filterOf = ({ status, project, sort_by }: Chosen): Filter<typeof lines> => ({
    status: entriesOf('status', status),
    project: entriesOf('project', project),
    sort_by: entriesOf('sort_by', sort_by),
  })
  const idsOf = (entries: { id: string }[] = []) => entries.map(({ id }) => id)
  const chosenIn = ({ status, project, sort_by }: Filter<typeof lines>): Chosen => ({
    status: idsOf(status),
    project: idsOf(project),
    sort_by: idsOf(sort_by),
  })

  const { canApply, canReset } = buttonsOf(chosen, listType, !!shared)
  const submit = (result?: Chosen) => {
    if (isBoard) getDataSubmit?.(result && boardChoiceOf(result))
    else boundActions.task.setFilterSort(result ? taskFilterOf(result) : null)
  }
  const reset = () => {
    finish()
    submit()
  }
  return (
    <FilterScreen canReset={canReset} onReset={reset} canApply={canApply} onApply={() => submit(chosen)}>
      {projects.isLoading && !isBoard ? (
        <RowPlaceholders count={3} />
      ) : (
        <FilterFields
          lines={lines}
          names={namesOf(isBoard)}
          value={filterOf(chosen)}
          onChange={change => setChosen(old => chosenIn(change(filterOf(old))))}
        />
      )}
      {projects.failure && (
        <SectionMessage
          leftIcon="alert_triangle"
          info={`Không tải được danh sách dự án. ${projects.failure.message}`}
          actions={[{ text: 'Thử lại', size: '32', onPress: projects.reload }]}
        />
      )}
    </FilterScreen>
  )
}
