import { SerializeParam } from '@/core/text/query'
import { Button } from '@/kit/buttons/Button'
import { PeoplePage } from '@/kit/people/PeoplePage'
import { PeopleSearch } from '@/kit/people/PeopleSearch'
import { goBack } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { ListedColleague } from '@/services/hr/colleague'
import type { Id } from '@/services/hr/employee'
import { boundActions, store } from '@/store'
import { ColleagueRow } from './ColleagueRow'

export type EmployeePicker = {
  title: string
  /** Only people of this department and those below it. */
  departmentId?: Id
  /** Who asks. Without it the choice goes into the store, for the participants of a poll. */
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

/** Invites colleagues: to a poll, a project or a class. */
export default function SearchEmployee({ route }: { route: { params: EmployeePicker } }) {
  const { title, departmentId, from, subKey, onPick, transformData, employeeSelected } = route.params
  const offer = {
    title,
    ask: (page: number, query: string) => VelmoraHr.getListColleagueEmp(SerializeParam({ page, query, departmentId })),
  }
  if (from === 'task_project' && subKey === 'manager') {
    const pick = (colleague: ListedColleague) => {
      boundActions.task.setStaffTaskProject({ ...colleague, type: 'manager' })
      onPick?.(colleague)
      goBack()
    }
    return <PeopleSearch<ListedColleague> {...offer} chosen={[]} onPress={pick} />
  }
  if (from) return <PeoplePage<ListedColleague> {...offer} chosen={employeeSelected} onChoose={transformData} />
  return (
    <PeoplePage<ListedColleague>
      {...offer}
      chosen={store.getState().app.searchEmployee}
      onChoose={boundActions.addSearchEmployee}
      renderRow={(colleague, isIn, press) => {
        const invitation = isIn ? 'Hủy lời mời' : 'Mời'
        return (
          <ColleagueRow colleague={colleague}>
            <Button
              text={invitation}
              aria-label={`${invitation} ${colleague.fullName}`}
              hierarchy={isIn ? 'secondary-gray' : 'secondary-color'}
              size="32"
              onPress={press}
            />
          </ColleagueRow>
        )
      }}
    />
  )
}
