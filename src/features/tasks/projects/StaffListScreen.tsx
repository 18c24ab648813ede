import { type ReactNode, useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { usePagedList } from '@/core/load/usePagedList'
import { searchASCII } from '@/core/text/foldText'
import { SerializeParam } from '@/core/text/query'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { Button } from '@/kit/buttons/Button'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { VelmoraTask } from '@/services/tasks'
import type { TaskPerson } from '@/services/tasks/task'
import { ProjectChoiceRow, StaffRow } from '../common/Items'
import { ListWithSearch } from '../common/ListWithSearch'
import type { StaffPick } from './feature'
import { idsOf, isAmong, isSamePerson } from './people'

/** Picks a task's assignee, approver, followers or project. */
export default function StaffListScreen({ route: { params } }: ScreenProps<'StaffListScreen'>) {
  if (params.key === 'project') return <Projects {...{ params }} />
  if (params.key === 'followers') return <Followers {...{ params }} />
  const { active_item, hot_remove, onPick } = params
  const chosen = active_item ? [active_item] : []
  const pick = (person: TaskPerson) => {
    onPick?.(hot_remove && isAmong(chosen, person) ? null : person)
    finish()
  }
  return <People offer={params} first={chosen} chosen={chosen} onPress={pick} />
}

type Picking<Key> = { params: Extract<StaffPick, { key: Key }> }

function Followers({ params }: Picking<'followers'>) {
  const { active_item = [], getFollowerList } = params
  const [chosen, setChosen, latest] = useAhead(active_item)
  const confirm = () => {
    getFollowerList?.(latest.current)
    finish()
  }
  return (
    <People
      offer={params}
      first={active_item}
      chosen={chosen}
      onPress={person => setChosen(toggled(latest.current, person, isSamePerson))}
      footer={
        <>
          <Button text={chosen.length ? `Chọn ${chosen.length} người` : 'Xong'} onPress={confirm} />
          <AskBeforeLeaving when={idsOf(chosen) !== idsOf(active_item)} cancelText="Huỷ" />
        </>
      }
    />
  )
}

type PeopleProps = {
  offer: StaffPick
  /** They head the list, so that nobody has to look for them. */
  first: TaskPerson[]
  chosen: TaskPerson[]
  onPress: (person: TaskPerson) => void
  footer?: ReactNode
}

function People({ offer, first, chosen, onPress, footer }: PeopleProps) {
  const { title, staff_list = [], get_all_employee, search_message } = offer
  const [query, setQuery] = useState('')
  const list = usePagedList<TaskPerson>(
    async page => {
      if (get_all_employee) return VelmoraHr.getListColleagueEmp(SerializeParam({ page, query }))
      const data = staff_list.filter(({ fullName, userId = '' }) => searchASCII(`${fullName} ${userId}`, query))
      return { data: { data, totalCount: data.length } }
    },
    [query],
  )
  // Nobody without an account can take part.
  const people = list.rows.filter(({ zeniId }) => zeniId)
  const withFirst = [...first, ...people.filter(person => !isAmong(first, person))]
  return (
    <Screen title={title} isWhite footer={footer}>
      <ListWithSearch<TaskPerson>
        placeholder="Nhập tên NV, mã NV để tìm..."
        searchText={query}
        onSearch={setQuery}
        list={{ ...list, rows: query || !people.length ? people : withFirst }}
        keyOf={({ zeniId }) => zeniId}
        header={<RemovalHint offer={offer} />}
        emptyIcon="users"
        emptyText={query ? search_message : 'Danh sách trống'}
        renderItem={person => (
          <StaffRow person={person} isChosen={isAmong(chosen, person)} onPress={() => onPress(person)} />
        )}
      />
    </Screen>
  )
}

function Projects({ params }: Picking<'project'>) {
  const { title, active_item, hot_remove, search_message, onPick } = params
  const [query, setQuery] = useState('')
  const projects = useLoad(VelmoraTask.getAllProject, [])
  return (
    <Screen title={title} isWhite>
      <ListWithSearch
        placeholder="Nhập tên dự án để tìm"
        searchText={query}
        onSearch={setQuery}
        list={{ ...projects, value: projects.value?.filter(({ name }) => searchASCII(name, query)) }}
        header={<RemovalHint offer={params} />}
        emptyIcon="briefcase"
        emptyText={query ? search_message : 'Chưa có dự án'}
        renderItem={project => {
          const isChosen = project.id === active_item?.id
          const pick = () => {
            onPick?.(hot_remove && isChosen ? null : project)
            finish()
          }
          return <ProjectChoiceRow project={project} isChosen={isChosen} onPress={pick} />
        }}
      />
    </Screen>
  )
}

const RemovalHint = ({ offer: { hot_remove, active_item } }: { offer: StaffPick }) =>
  !!(hot_remove && active_item) && (
    <Text
      preset="App/Caption/12 - Regular"
      color={colors.text.tertiary}
      style={{ paddingHorizontal: 16, paddingVertical: 4 }}
      text="Chạm lại vào mục đang chọn để bỏ chọn."
    />
  )
