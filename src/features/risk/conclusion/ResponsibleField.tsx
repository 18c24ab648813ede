import { dataOf } from '@/core/load/result'
import { SerializeParam } from '@/core/text/query'
import { ChoiceField } from '@/kit/fields/ChoiceField'
import { ChosenField } from '@/kit/fields/ChosenField'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { RMPerson } from '@/services/tasks/risk/records'

type ResponsibleFieldProps = {
  value: RMPerson[]
  onChange: (persons: RMPerson[]) => void
  /** Whose employees are offered. */
  departmentId?: Id
}

const label = 'Nhân viên chịu trách nhiệm'
const working = 1
const choiceOf = ({ user_Id, user_Name, user_Code }: RMPerson) => ({ id: user_Id, name: user_Name, userId: user_Code })

/** The employees of a department who are responsible, in the order in which they were chosen. */
export function ResponsibleField({ value, onChange, departmentId }: ResponsibleFieldProps) {
  const search = async (query: string, page: number) => {
    const asked = SerializeParam({ query, page, statusActive: working, departmentId })
    const { data } = dataOf(await VelmoraHr.getListEmp(asked))
    return data.map(({ zeniId, fullName, userId, jobtitleName }) => ({
      id: zeniId,
      name: fullName,
      description: [userId, jobtitleName].filter(Boolean).join(' - '),
      userId,
    }))
  }
  const chosen = value.map(choiceOf)
  return (
    <ChoiceField
      isMultiple
      label={label}
      search={search}
      chosen={chosen}
      onChoose={people =>
        onChange(people.map(({ id, name, userId }) => ({ type: 2, user_Code: userId, user_Id: id, user_Name: name })))
      }
      renderRow={open => (
        <ChosenField
          isRequired
          title={label}
          chosen={chosen}
          emptyText="+ Thêm"
          onPress={open}
          onRemove={({ id }) => onChange(value.filter(one => one.user_Id !== id))}
        />
      )}
    />
  )
}
