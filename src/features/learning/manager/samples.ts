/*
 * Gives each manager route the user to open it as, plus params for the two routes that require
 * them.
 */
import type { Samples } from '../../../navigation/routes'

export const samples: Samples = {
  ManagerDirectly: { as: 'Bình' },
  ClassManagerDirectly: { as: 'Bình' },
  StudentManagerDirectly: { as: 'Bình', params: { class_id: 'aid' } },
  ReportManagerDirectly: { as: 'Bình' },
  EmployeeReportScreen: { as: 'Bình', params: { employee: { zeniId: 200000000101, fullName: 'Nguyễn Thị An' } } },
}
