import { type Done, get, gives, post } from '../transport/operation.ts'

export type Id = number | string

export type Position = {
  zeniId?: Id
  departmentId: number
  departmentName: string
  departmentCode?: string
  jobtitleId: number
  jobtitleName: string
  /** In acting positions only. */
  subCompanyId?: Id
  /** One of `EEmployeeWorkingStatus`, in the main position only. */
  status?: number
}

export const EEmployeeWorkingStatus = { working: 1, temporaryNotWorking: 2, notWorking: 3 } as const

/** An employee as the HR service knows them. */
export type Colleague = {
  /** The user id, by which every feature names a person. */
  zeniId: number
  /** The id of the employee record within HR. */
  id: number
  /** The employee code, "Mã nhân viên". */
  userId: string
  orgId: number
  subCompanyId?: Id
  fullName: string
  email?: string
  /** The one that people write to, where there are two. */
  personalEmail?: string | null
  phone?: string
  photo?: string
  startWorkingDate?: string
  /** Of somebody who has left. */
  endDate?: string
  /** On leave today. */
  isOutOfOffice?: boolean
  mainPosition?: Position | null
  actingPositions?: Position[] | null
}

export type Company = { id: Id; subCompanyId?: Id; name: string; logo?: string }
export type CompanyInfo = { companies?: Company[] | null; selectingCompanyId?: Id; roles?: string[] | string | null }
export type Department = { id: number; name: string; parentId?: number }

export const employeeOperations = {
  /** Everybody who meets one of the conditions. People whom the service doesn't know are missing. */
  getListByCondition: post(
    'hr',
    '/employee/getListByCondition',
    (conditions: { zeniId: Id }[]) => ({ $body: conditions }),
    gives<{ data: Colleague[] }>,
  ),
  getTransferCompany: post('hr', '/company/getTransferCompany', (companyId: Id) => ({ companyId }), gives<Done>),
  getDepartments: get('hr', '/department/getDepartments', () => ({}), gives<{ data: Department[] }>),
  /** A unit with `status` 0 is out of use. */
  getDepartmentByIds: get(
    'hr',
    '/department/getDepartmentByIds',
    (ids: Id[]) => ({ ids: String(ids) }),
    gives<{ data: (Department & { status: number })[] }>,
  ),
}
