import type { Screens } from '@/navigation/routes'

const chooser = () => import('./shared/ModalScreen')
const timeline = () => import('./detail/ModalProcess')
const filter = () => import('./lists/FilterScreenWork')
const days = () => import('./lists/ModalDateRange')

export const screens = {
  RegisterSignOT: () => import('./form/RegisterOverTime'),
  ModalDataEmpScreen: chooser,
  ApprovedSignOT: () => import('./lists/ApprovedSignOT'),
  DetailApprovedOT: () => import('./detail/DetailApprovedOT'),
  ModalProcessOT: timeline,
  FilterApproveOT: filter,
  ModalDateRange: days,
  ModalChildrenFilter: chooser,
  EmployeeSignOT: () => import('./lists/EmployeeSignOT'),
  DetailEmployeeOT: () => import('./detail/DetailEmployeeOT'),
  ModalProcessEmployeeOT: timeline,
  FilterEmployeeOT: filter,
  ModalDateRangeEmployee: days,
} satisfies Screens
