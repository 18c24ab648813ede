import { employeeOperations } from './employee.ts'

/** The HR service: one line for each kind of record. */
export const VelmoraHr = {
  ...employeeOperations,
}
