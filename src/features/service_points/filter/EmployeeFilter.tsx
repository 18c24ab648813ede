import { PeoplePage } from '@/kit/people/PeoplePage'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { EEmployeeWorkingStatus } from '@/services/hr/employee'
import type { EmployeeItem } from '@/services/hr/employeeItem'

/** Several employees of the company. */
export default function EmployeeFilter({ route: { params } }: ScreenProps<'EmployeeFilter'>) {
  const status = params?.onlyWorking ? EEmployeeWorkingStatus.working : undefined
  return (
    <PeoplePage<EmployeeItem>
      title="Chọn nhân viên"
      chosen={params?.dataValue}
      ask={(page, query) => VelmoraHr.getListEmployee(page, query, status)}
      onChoose={params?.setParams}
    />
  )
}
