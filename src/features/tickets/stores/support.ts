import { feature } from '@/navigation/routes'
import { ticketLink } from '../ticketLink'

/** Technical support and goods service. */
export const support = feature({
  menu: [
    { group: 'iot', key: 'iot', title: 'Phiếu Hỗ trợ kỹ thuật', icon: 'Icons.monitor', route: 'MaintenCreateIOT' },
    {
      group: 'iot',
      key: 'receiver_maintent',
      title: 'Xử lý phiếu',
      icon: 'SvgIcon.icon_receiver_maintent',
      route: 'MaintenManagerIOT',
      needs: 'hasPermissionIOT',
      joins: 'others',
    },
    { group: 'scm', key: 'scm', title: 'Phiếu Dịch vụ hàng hóa', icon: 'Icons.package_01', route: 'MaintenCreateSCM' },
    {
      group: 'scm',
      key: 'receiver_maintent',
      title: 'Xử lý phiếu',
      icon: 'SvgIcon.icon_receiver_maintent',
      route: 'MaintenManagerSCM',
      needs: 'hasPermissionSCM',
      joins: 'others',
    },
  ],
  quickCreate: [
    {
      key: 'iot',
      title: 'Tạo phiếu hỗ trợ kỹ thuật',
      icon: 'SvgCP.quick_IOT',
      route: 'MaintenCreateIOT',
      params: { is_create: true },
    },
    {
      key: 'scm',
      title: 'Tạo phiếu dịch vụ hàng hóa',
      icon: 'SvgCP.quick_SCM',
      route: 'MaintenCreateSCM',
      params: { is_create: true },
    },
  ],
  links: {
    16: ticketLink({
      handled: 'ProcessTicketSCM',
      handledList: 'MaintenManagerSCM',
      own: 'DetailTicketSCM',
      ownList: 'MaintenCreateSCM',
    }),
    17: ticketLink({
      handled: 'ProcessTicketIOT',
      handledList: 'MaintenManagerIOT',
      own: 'DetailTicketIOT',
      ownList: 'MaintenCreateIOT',
    }),
  },
})
