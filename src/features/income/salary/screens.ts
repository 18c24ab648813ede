import type { Screens } from '@/navigation/routes'

export const screens = {
  MeSalaryScreen: () => import('./payslip/MeSalary'),
  DetailSalary: () => import('./payslip/DetailSalary'),
  DetailFormulas: () => import('./payslip/DetailFormulas'),
  SalaryPerDay: () => import('./payslip/SalaryPerDay'),
  DetailSalaryPerday: () => import('./payslip/DetailSalaryPerday'),
  DashboardPersonalSalary: () => import('./dashboard/DashboardPersonalSalary'),
  MonthSalaryDetail: () => import('./dashboard/MonthSalaryDetail'),
  DetailGroupBonus: () => import('./dashboard/DetailGroupBonus'),
  BonusList: () => import('./dashboard/BonusList'),
  DaySalaryDetail: () => import('./dashboard/DaySalaryDetail'),
  SalaryDatePicker: () => import('./dashboard/DatePicker'),
  FormulaSalary: () => import('./dashboard/FormulaSalary'),
  DashboardSalary: () => import('./DashboardSalary'),
} satisfies Screens
