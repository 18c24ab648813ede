import { feature } from '@/navigation/routes'

export const learning = feature({
  menu: [
    { group: 'lnd', key: 'lnd_student', title: 'Tổng quan', icon: 'Icons.graduation_hat', route: 'OverviewScreen' },
    {
      group: 'lnd',
      key: 'lnd_lecturer',
      title: 'Tổng quan của giảng viên',
      icon: 'Icons.presentation_chart',
      route: 'OverviewScreen',
    },
    {
      group: 'lnd',
      key: 'lnd_subjects',
      title: 'Môn học của tôi',
      icon: 'Icons.book_open',
      route: 'TabLearningSubject',
    },
    {
      group: 'lnd',
      key: 'lnd_manager',
      title: 'Quản lý trực tiếp',
      icon: 'Icons.users_check',
      route: 'ManagerDirectly',
    },
  ],
  links: { 24: () => ({ route: 'OverviewScreen' }) },
})
