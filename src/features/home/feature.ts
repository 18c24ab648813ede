import { feature } from '@/navigation/routes'
import type { EmployeePicker } from './polls/SearchEmployee'

declare module '@/navigation/routes' {
  interface Routes {
    TabStack: { screen?: string } | undefined
    MenuApp: undefined
    Notification: undefined
    MoreSetting: undefined
    ChangePassword: undefined
    AddButtonScreen: undefined
    Report: undefined
    CardOfferService: undefined
    GameWheelFortune: undefined
    VotedScreenModal: undefined
    votedParticipant: undefined
    votedSetTime: undefined
    searchEmployee: EmployeePicker
    SearchEmployee: EmployeePicker
  }
}

export const home = feature({
  routes: [
    'TabStack',
    'MenuApp',
    'Notification',
    'MoreSetting',
    'ChangePassword',
    'AddButtonScreen',
    'Report',
    'CardOfferService',
    'GameWheelFortune',
    'VotedScreenModal',
    'votedParticipant',
    'votedSetTime',
    'searchEmployee',
    'SearchEmployee',
  ],
  screens: () => import('./screens'),
  sheets: ['AddButtonScreen'],
  menu: [
    { group: 'ic', key: 'voted', title: 'Tạo bình chọn', icon: 'Icons.bar_chart', route: 'VotedScreenModal' },
    {
      group: 'partner',
      key: 'cardOffer',
      title: 'Mở thẻ ngân hàng',
      icon: 'Icons.credit_card',
      route: 'CardOfferService',
    },
    {
      group: 'partner',
      key: 'wheel',
      title: 'Vòng quay may mắn',
      icon: 'Icons.gift',
      route: 'GameWheelFortune',
    },
  ],
  quickCreate: [{ key: 'voted', title: 'Tạo bình chọn', icon: 'SvgCP.icon_voted', route: 'VotedScreenModal' }],
})
