import { feature } from '@/navigation/routes'
import { openSalary } from './openSalary'

export const income = feature({
  menu: [
    {
      group: 'hr',
      key: 'overtimeCreate',
      title: 'Đăng ký làm thêm',
      icon: 'Icons.clock_plus',
      route: 'RegisterSignOT',
    },
    {
      group: 'hr',
      key: 'overtimeMe',
      title: 'Danh sách làm thêm',
      icon: 'Icons.clock_fast_forward',
      route: 'EmployeeSignOT',
    },
    {
      group: 'hr',
      key: 'approveOvertime',
      title: 'Duyệt làm thêm',
      icon: 'Icons.alarm_clock_check',
      route: 'ApprovedSignOT',
      needs: 'supervisorHasPermission',
    },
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
  links: {
    3: ({ path, ids: [id] }) => {
      if (!id) return undefined
      if (path.startsWith('supervisor/overtime/detail/')) return { route: 'ApprovedSignOT', params: { data: { id } } }
      if (/^me\/(sign)?overtime\//.test(path)) return { route: 'EmployeeSignOT', params: { data: { id } } }
      return undefined
    },
  },
})
