import { useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { dataOf } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { choosable } from '@/kit/fields/ChoiceRow'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { VelmoraHr } from '@/services/hr'
import { EEmployeeWorkingStatus, type Id } from '@/services/hr/employee'
import type { IssueViolator } from '@/services/tasks/servicePoints/issue'

const asChoice = (person: IssueViolator) => ({
  id: person.zeniId,
  name: person.fullName,
  description: [person.jobtitleName, person.departmentName].filter(Boolean).join(' - '),
  person,
})
type Choice = ReturnType<typeof asChoice>

/** Asks only while somebody chooses. Without a department it looks through the whole company. */
function useStaff(isWanted: boolean, departmentId?: Id, status?: Id) {
  const [query, setQuery] = useState('')
  const load = usePagedList<Choice>(
    async page => {
      if (!isWanted) return { data: { data: [], totalCount: 0 } }
      const { data, totalCount } = dataOf(await VelmoraHr.getListEmployee(page, query, status, departmentId))
      return { data: { data: data.map(asChoice), totalCount } }
    },
    [isWanted, departmentId, query],
  )
  return { items: choosable(load.rows), load, onSearch: setQuery }
}

type ListEmployeeByDepartmentProps = {
  isOpen: boolean
  departmentId: Id | null | undefined
  /** Who is chosen. */
  selectItem?: IssueViolator[] | null
  isMultiple?: boolean
  /** Gets one person; with `isMultiple` everybody who is chosen. */
  handleSelect: (choice: IssueViolator | IssueViolator[]) => void
  handleClose: () => void
}

/** The staff of one store. */
export function ListEmployeeByDepartment(props: ListEmployeeByDepartmentProps) {
  const { isOpen, departmentId, selectItem, isMultiple, handleSelect, handleClose } = props
  const sheet = {
    ...useStaff(isOpen && !!departmentId, departmentId ?? undefined),
    title: 'Nhân viên trong cửa hàng',
    emptyText: departmentId ? 'Không tìm thấy nhân viên' : 'Hãy chọn cửa hàng trước',
    isOpen,
    onClose: handleClose,
  }
  const chosen = (selectItem ?? []).map(asChoice)
  return isMultiple ? (
    <ChoiceSheet
      {...sheet}
      isMultiple
      chosen={chosen}
      onChoose={people => handleSelect(people.map(({ person }) => person))}
    />
  ) : (
    <ChoiceSheet {...sheet} chosen={chosen[0]} onChoose={({ person }) => handleSelect(person)} />
  )
}

type ListEmployeeProps = {
  isOpen: boolean
  /** Who is chosen: they have a mark. */
  itemCheck?: IssueViolator[] | null
  /** Gets the one that was pressed, who may be chosen already. */
  selectItem: (person: IssueViolator) => void
  close: () => void
  /** For what somebody is to do: without those who have left. */
  onlyWorking?: boolean
}

/** Everybody in the company. */
export const ListEmployee = ({ isOpen, itemCheck, selectItem, close, onlyWorking }: ListEmployeeProps) => (
  <ChoiceSheet
    {...useStaff(isOpen, undefined, onlyWorking ? EEmployeeWorkingStatus.working : undefined)}
    title="Nhân viên trong công ty"
    emptyText="Không tìm thấy nhân viên"
    isOpen={isOpen}
    onClose={close}
    isChosen={({ id }) => !!itemCheck?.some(({ zeniId }) => isSameId(zeniId, id))}
    onChoose={({ person }) => selectItem(person)}
    onChooseAgain={({ person }) => selectItem(person)}
  />
)
