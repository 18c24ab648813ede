import { useState } from 'react'
import { onPersonChange } from '@/core/forget'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { BarText } from '@/kit/page/BarText'
import { Screen } from '@/kit/page/Screen'
import { SectionMessage } from '@/kit/page/SectionMessage'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { finish, goBack } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { EListType } from '@/services/tasks/taskRules'
import { boundActions, useAppState } from '@/store'
import { sortOptions, statusOptions } from '../common/tables'
import { FilterLine, type FilterOption } from './FilterLine'
import { boardChoiceOf, boardFilterOf, buttonsOf, type Chosen, chosenOf, filterOf } from './filterRules'

type Line = { key: keyof Chosen; label: string; options: FilterOption[]; isMultiple: boolean }

const statuses = statusOptions.map(({ value, name }) => ({ id: value, name }))

// Its projects are those of one company.
onPersonChange(() => boundActions.task.setFilterSort(null))

export default function TaskFilterScreen({ route: { params } }: ScreenProps<'TaskFilterScreen'>) {
  const { listType, choice, getDataSubmit } = params
  // A board keeps its filter to itself, and is one project already.
  const isBoard = listType === EListType.project
  const shared = useAppState(state => state.task.filterSort)
  const [chosen, setChosen] = useState(chosenOf(isBoard ? boardFilterOf(choice) : shared, listType))
  const [opened, setOpened] = useState<Line['key']>()
  const projects = useLoad(async () => (isBoard ? { data: [] } : VelmoraTask.getAllProject()), [])

  const allLines: Line[] = [
    { key: 'status', label: 'Trạng thái', options: statuses, isMultiple: !isBoard },
    { key: 'project', label: 'Dự án', options: projects.value ?? [], isMultiple: true },
    { key: 'sort_by', label: 'Sắp xếp theo', options: sortOptions, isMultiple: false },
  ]
  const lines = allLines.filter(({ key }) => !isBoard || key !== 'project')
  // A project that is gone, or whose name didn't load, can still be taken out.
  const entriesOf = ({ key, options }: Line) =>
    chosen[key].map(id => options.find(option => option.id === id) ?? { id, name: 'Dự án đã chọn' })
  const choose = ({ key }: Line, entries: FilterOption[]) =>
    setChosen({ ...chosen, [key]: entries.map(({ id }) => id) })

  const { canApply, canReset } = buttonsOf(chosen, listType, !!shared)
  const submit = (result?: Chosen) => {
    if (isBoard) getDataSubmit?.(result && boardChoiceOf(result))
    else boundActions.task.setFilterSort(result ? filterOf(result) : null)
    finish()
  }

  const isBusy = projects.isLoading && !isBoard
  return (
    <Screen
      title="Bộ lọc"
      left={<BarText text="Hủy" onPress={goBack} />}
      right={<BarText text="Đặt lại" disabled={!canReset} onPress={() => submit()} />}
      footer={<Button text="Áp dụng" disabled={!canApply} onPress={() => submit(chosen)} />}
      isWhite={isBusy}
      scrolls
    >
      {isBusy ? (
        <RowPlaceholders count={5} />
      ) : (
        lines.map(line => (
          <FilterLine
            key={line.key}
            label={line.label}
            chosen={entriesOf(line)}
            onOpen={() => setOpened(line.key)}
            onRemove={id => setChosen({ ...chosen, [line.key]: chosen[line.key].filter(one => one !== id) })}
          />
        ))
      )}
      {projects.failure && (
        <SectionMessage
          leftIcon="alert_triangle"
          info={`Không tải được danh sách dự án. ${projects.failure.message}`}
          actions={[{ text: 'Thử lại', size: '32', onPress: projects.reload }]}
          containerStyle={{ alignSelf: 'center' }}
        />
      )}
      {lines.map(line => {
        const sheet = {
          title: line.label,
          items: line.options,
          emptyText: 'Không có dự án nào',
          isOpen: opened === line.key,
          onClose: () => setOpened(undefined),
        }
        return line.isMultiple ? (
          <ChoiceSheet
            key={line.key}
            {...sheet}
            isMultiple
            chosen={entriesOf(line)}
            onChoose={entries => choose(line, entries)}
          />
        ) : (
          <ChoiceSheet
            key={line.key}
            {...sheet}
            chosen={entriesOf(line)[0]}
            onChoose={entry => choose(line, [entry])}
            onClear={() => choose(line, [])}
          />
        )
      })}
    </Screen>
  )
}
