import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type {
  SalaryBonusKind,
  SalaryDay,
  SalaryItem,
  SalaryPeriod,
  SalaryRange,
  SalaryTable,
} from '@/services/hr/salary'

declare module '@/navigation/routes' {
  interface Routes {
    MeSalaryScreen: { type?: string } | undefined
    /** `isPermission` false offers the guide to the formula. */
    DetailSalary: { data: SalaryItem; titlePerios: SalaryPeriod; isPermission: boolean }
    DetailFormulas: { data: SalaryItem; titlePerios: SalaryPeriod }
    SalaryPerDay: { data: SalaryDay; parentData: SalaryItem }
    DetailSalaryPerday: { data: SalaryTable; totalSalary?: number; totalColumn?: string }
    DashboardPersonalSalary: undefined
    /** Without parameters the last twelve months. */
    MonthSalaryDetail: { isCustomParam?: boolean; salaryPeriodId?: Id; fromDate?: string } | undefined
    DetailGroupBonus: { salaryPeriodId: Id }
    BonusList: undefined
    DaySalaryDetail: {
      code: string
      typeIcon: string
      bgColorIcon: string
      colorIcon: string
      description: string
      link?: string
      title: string
      typeView: SalaryBonusKind['type']
      /** The days that a daily bonus shows first; a monthly one begins with months that hold them. */
      range?: SalaryRange
    }
    SalaryDatePicker: undefined
    FormulaSalary: undefined
    DashboardSalary: undefined
  }
}

export const salary = feature({
  routes: [
    'MeSalaryScreen',
    'DetailSalary',
    'DetailFormulas',
    'SalaryPerDay',
    'DetailSalaryPerday',
    'DashboardPersonalSalary',
    'MonthSalaryDetail',
    'DetailGroupBonus',
    'BonusList',
    'DaySalaryDetail',
    'SalaryDatePicker',
    'FormulaSalary',
    'DashboardSalary',
  ],
  rising: ['SalaryDatePicker', 'FormulaSalary'],
  screens: () => import('./screens'),
})
