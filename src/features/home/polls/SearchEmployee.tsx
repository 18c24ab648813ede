import { useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { usePagedList } from '@/core/load/usePagedList'
import { SerializeParam } from '@/core/text/query'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { Button } from '@/kit/buttons/Button'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { PagedList } from '@/kit/lists/PagedList'
import { SearchBox } from '@/kit/lists/SearchBox'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { finish, goBack } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { ListedColleague } from '@/services/hr/colleague'
import type { Id } from '@/services/hr/employee'
import { boundActions, store, useAppState } from '@/store'
import { ColleagueRow } from './ColleagueRow'

export type EmployeePicker = {
  title: string
  /** Only people of this department and those below it. */
  departmentId?: Id
  /** Who asks. Without it the choice goes into the store at once, for the participants of a poll. */
  from?: 'task_project' | 'lnd_class'
  /** The manager of a project is one person, who goes into the store. */
  subKey?: 'member' | 'manager'
  /** Gets the manager, and only for the form that asked: the store tells every open one. */
  onPick?: (manager: ListedColleague) => void
  /** Gets the choice when the user has finished. */
  transformData?: (chosen: ListedColleague[]) => void
  employeeSelected?: ListedColleague[]
  /** Some callers ask for further pages; they always come. */
  allowLoadMore?: boolean
}

const idsOf = (people: ListedColleague[]) => people.map(({ zeniId }) => zeniId).join()
const isSame = (one: ListedColleague, other: ListedColleague) => isSameId(one.zeniId, other.zeniId)

/** Invites colleagues: to a poll, a project or a class. */
export default function SearchEmployee({ route }: { route: { params: EmployeePicker } }) {
  const { title, departmentId, from, subKey, onPick, transformData, employeeSelected = [] } = route.params
  const [query, setQuery] = useState('')
  const list = usePagedList(
    page => VelmoraHr.getListColleagueEmp(SerializeParam({ page, query, departmentId })),
    [query],
  )
  // Nobody without an account can take part.
  const people = list.rows.filter(({ zeniId }) => zeniId)
  const invited = useAppState(state => state.app.searchEmployee)
  const [own, setOwn, latest] = useAhead(employeeSelected)
  const chosen: ListedColleague[] = from ? own : invited

  const isManager = from === 'task_project' && subKey === 'manager'
  const toggle = (colleague: ListedColleague) => {
    if (isManager) {
      boundActions.task.setStaffTaskProject({ ...colleague, type: 'manager' })
      onPick?.(colleague)
      return goBack()
    }
    if (from) setOwn(toggled(latest.current, colleague, isSame))
    else boundActions.addSearchEmployee(toggled(store.getState().app.searchEmployee, colleague, isSame))
  }
  const done = () => {
    transformData?.(latest.current)
    finish()
  }

  const isTicked = !!from
  return (
    <Screen
      title={title}
      isWhite
      tools={<SearchBox value={query} onSearch={setQuery} placeholder="Tìm theo tên, mã nhân viên" />}
      footer={
        !isManager &&
        // A search that finds nobody leaves the way to finish.
        (chosen.length > 0 || people.length > 0) && (
          <Button text={chosen.length ? `Chọn ${chosen.length} người` : 'Xong'} onPress={done} style={{ flex: 1 }} />
        )
      }
    >
      <PagedList
        list={{ ...list, rows: people }}
        keyOf={({ zeniId }) => zeniId}
        emptyText="Không tìm thấy nhân viên nào"
        renderItem={colleague => {
          const isIn = chosen.some(one => isSame(one, colleague))
          const invitation = isIn ? 'Hủy lời mời' : 'Mời'
          return isTicked ? (
            <ColleagueRow colleague={colleague} isChosen={isIn} onPress={() => toggle(colleague)}>
              {isIn && SvgCP.icon_check()}
            </ColleagueRow>
          ) : (
            <ColleagueRow colleague={colleague}>
              <Button
                text={invitation}
                aria-label={`${invitation} ${colleague.fullName}`}
                hierarchy={isIn ? 'secondary-gray' : 'secondary-color'}
                size="32"
                onPress={() => toggle(colleague)}
              />
            </ColleagueRow>
          )
        }}
      />
      <AskBeforeLeaving when={idsOf(own) !== idsOf(employeeSelected)} />
    </Screen>
  )
}
