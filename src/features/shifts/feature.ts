import { feature } from '@/navigation/routes'
import { shiftRegistration } from './registration/feature'
import { schedule } from './schedule/feature'
import { storeSchedule } from './store/feature'
import { shiftTickets } from './tickets/feature'

export const shifts = feature({
  parts: [shiftRegistration, schedule, storeSchedule, shiftTickets],
  menu: [
    {
      group: 'RPZK',
      key: 'rpzkSchedule',
      title: 'Lịch làm việc của tôi',
      icon: 'Icons.calendar',
      route: 'personalWorkSchedule',
    },
    {
      group: 'RPZK',
      key: 'rpzkStore',
      title: 'Lịch làm việc cửa hàng',
      icon: 'Icons.store',
      route: 'rpzkStoreSchedule',
    },
    {
      group: 'RPZK',
      key: 'rpzkShiftRequest',
      title: 'Phiếu đổi ca',
      icon: 'SvgIcon.icon_menu_rpzk_me',
      route: 'rpzkShiftRequest',
      needs: 'hasPermissionChangeShiftRPZK',
      joins: 'always',
    },
    {
      group: 'RPZK',
      key: 'shiftRegister',
      title: 'Đăng ký ca',
      icon: 'SvgIcon.icon_register_works',
      route: 'rpzkShiftRegister',
      needs: 'hasPermissionRegisterShiftRPZK',
      joins: 'always',
    },
  ],
  links: {
    26: ({ path, ids }) => {
      const shiftTicketId = ids.at(-1)
      if (path.startsWith('shift/register')) return { route: 'rpzkShiftRegister', params: { shiftTicketId } }
      if (!shiftTicketId) return { route: 'personalWorkSchedule' }
      return { route: 'rpzkShiftRequest', params: { from_notification: true, shiftTicketId } }
    },
  },
})
