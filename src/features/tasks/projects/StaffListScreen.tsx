import { useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { SerializeParam } from '@/core/text/query'
import { Screen } from '@/kit/page/Screen'
import { PeoplePage } from '@/kit/people/PeoplePage'
import { joined, PeopleSearch } from '@/kit/people/PeopleSearch'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { VelmoraTask } from '@/services/tasks'
import type { TaskPerson } from '@/services/tasks/task'
import { ProjectChoiceRow } from '../common/Items'
import { ListWithSearch } from '../common/ListWithSearch'
import type { StaffPick } from './feature'
import { isAmong } from './people'

/** Picks a task's assignee, approver, followers or project. */
export default function StaffListScreen({ route: { params } }: ScreenProps<'StaffListScreen'>) {
  if (params.key === 'project') return <Projects {...{ params }} />
  const { title, staff_list = [], get_all_employee, search_message = 'Không tìm thấy kết quả' } = params
  const offer = {
    title,
    placeholder: 'Nhập tên NV, mã NV để tìm...',
    emptyText: () => search_message,
    header: () => <RemovalHint offer={params} />,
    textOf: ({ userId, jobtitleName }: TaskPerson) => joined(userId, jobtitleName),
    async ask(page: number, query: string) {
      if (get_all_employee) return VelmoraHr.getListColleagueEmp(SerializeParam({ page, query }))
      const data = staff_list.filter(({ fullName, userId = '' }) => searchASCII(`${fullName} ${userId}`, query))
      return { data: { data, totalCount: data.length } }
    },
  }
  if (params.key === 'followers') {
    return <PeoplePage<TaskPerson> {...offer} chosen={params.active_item} onChoose={params.getFollowerList} />
  }
  const { active_item, hot_remove, onPick } = params
  const chosen = active_item ? [active_item] : []
  const pick = (person: TaskPerson) => {
    onPick?.(hot_remove && isAmong(chosen, person) ? null : person)
    finish()
  }
  return <PeopleSearch<TaskPerson> {...offer} chosen={chosen} onPress={pick} />
}

function Projects({ params }: { params: Extract<StaffPick, { key: 'project' }> }) {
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
