import { feature } from '@/navigation/routes'
import { ticketLink } from '../ticketLink'

export const maintenance = feature({
  menu: [
    {
      group: 'maintent',
      key: 'maintenance',
      title: 'Phiếu Bảo trì',
      icon: 'Icons.tool',
      route: 'MaintenCreate',
    },
    {
      group: 'maintent',
      key: 'receiver_maintent',
      title: 'Xử lý phiếu',
      icon: 'SvgIcon.icon_receiver_maintent',
      route: 'MaintenManager',
      needs: 'hasPermissionMaintent',
      joins: 'others',
    },
  ],
  quickCreate: [
    {
      key: 'maintenance',
      title: 'Tạo phiếu yêu cầu bảo trì',
      icon: 'SvgCP.quick_maintent',
      route: 'MaintenCreate',
      params: { is_create: true },
    },
  ],
  links: {
    15: ticketLink({
      handled: 'ProcessTicketMainten',
      handledList: 'MaintenManager',
      own: 'DetailTicketMainten',
      ownList: 'MaintenCreate',
    }),
  },
})
