import { dayjs } from '../../../core/time/day.ts'
import type { Samples } from '../../../navigation/routes'

const month = dayjs().add(-1, 'month').startOf('month')
const salaryPeriodId = 499
const titlePerios = {
  id: salaryPeriodId,
  salaryPeriodName: month.format('[Tháng] MM/YYYY'),
  fromDate: month.toISOString(),
  toDate: month.endOf('month').startOf('day').toISOString(),
}

const description = 'Thưởng cho mỗi đơn hàng bạn bán và khách đã thanh toán.'
const variables = [{ name: 'Đơn hàng' }, { name: 'Đơn giá', reportType: 2 }]
const formula = {
  formulaId: 31,
  formulaName: 'Thưởng doanh số',
  formula: { formulaGroupId: 3, description, expression: 'Đơn hàng × Đơn giá', variables },
}

const table = {
  title: 'Đơn hàng được tính thưởng',
  columns: [
    { key: 'code', title: 'Mã đơn' },
    { key: 'revenue', title: 'Doanh thu' },
    { key: 'bonus', title: 'Thưởng' },
  ],
  data: [
    { code: 'DH0412-101', revenue: 313_000, bonus: 6_000 },
    { code: 'DH0412-104', revenue: 761_000, bonus: 6_000 },
  ],
  totalColumn: 'bonus',
}

const day = {
  id: 1,
  salaryDay: titlePerios.fromDate,
  jobtitleName: 'Nhân viên bán hàng',
  total: 12_000,
  values: variables.map((variable, index) => ({ ...variable, value: index ? 6_000 : 2 })),
  tables: [table],
}

export const samples: Samples = {
  MeSalaryScreen: {},
  DetailSalary: { params: { data: formula, titlePerios, isPermission: false } },
  DetailFormulas: { params: { data: formula, titlePerios } },
  SalaryPerDay: { params: { data: day, parentData: formula } },
  DetailSalaryPerday: { params: { data: table, totalSalary: 12_000, totalColumn: 'bonus' } },
  DashboardPersonalSalary: {},
  MonthSalaryDetail: { params: { isCustomParam: true, salaryPeriodId, fromDate: month.format('YYYY-MM-DD') } },
  DetailGroupBonus: { params: { salaryPeriodId } },
  BonusList: {},
  DaySalaryDetail: {
    params: {
      code: 'sales',
      typeIcon: 'trophy',
      bgColorIcon: '#EAF2FF',
      colorIcon: '#2979FF',
      description,
      title: 'Thưởng doanh số',
      typeView: 'bonus_daily',
    },
  },
  SalaryDatePicker: {},
  FormulaSalary: {},
  DashboardSalary: {},
}
