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

const tabs = () => import('./HomeTabStack')

export const home = feature({
  routes: {
    TabStack: tabs,
    // Each tab also begins the home by its own name.
    MenuApp: tabs,
    Notification: tabs,
    MoreSetting: tabs,
    ChangePassword: () => import('./settings/ChangePassword'),
    AddButtonScreen: () => import('./AddButtonScreen'),
    Report: () => import('./Report'),
    CardOfferService: () => import('./CardOfferService'),
    GameWheelFortune: () => import('./GameWheelFortune'),
    VotedScreenModal: () => import('./polls/VotedScreenModal'),
    votedParticipant: () => import('./polls/VotedParticipant'),
    votedSetTime: () => import('./polls/VotedSetTime'),
    searchEmployee: () => import('./polls/SearchEmployee'),
    SearchEmployee: () => import('./polls/SearchEmployee'),
  },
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
