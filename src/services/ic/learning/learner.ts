import type { Id } from '../../hr/employee.ts'

/** A person as the learning service describes them. */
export type Learner = {
  zeniId: Id
  fullName: string
  userId?: string
  mainPosition?: { departmentName?: string; jobtitleName?: string } | null
}
