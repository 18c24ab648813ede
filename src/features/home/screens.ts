import type { Screens } from '@/navigation/routes'

const tabs = () => import('./HomeTabStack')

export const screens = {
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
} satisfies Screens
