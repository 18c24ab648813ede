import { feature } from '@/navigation/routes'
import { openSalary } from './openSalary'
import { salary } from './salary/feature'

export const income = feature({
  parts: [salary],
  menu: [
    { group: 'hr', key: 'salary', title: 'Thu nhập của tôi', icon: 'Icons.wallet', open: openSalary },
    {
      group: 'hr',
      key: 'salaryDashboard',
      title: 'Thu nhập và điểm thưởng',
      icon: 'Icons.trophy',
      route: 'DashboardPersonalSalary',
    },
    { group: 'hr', key: 'salaryWeb', title: 'Bảng lương', icon: 'Icons.bar_chart_square', route: 'DashboardSalary' },
  ],
})
