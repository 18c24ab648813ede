/*
 * Maps five route names to sample entries; only SearchAllDepartment carries params.
 */
import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  Timesheet: {},
  TimeWorkingCalendar: {},
  RegisterWorks: {},
  CreateWork: {},
  SearchAllDepartment: { params: { title: 'Đơn vị', value: 211 } },
}
