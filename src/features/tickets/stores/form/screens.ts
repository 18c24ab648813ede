import type { Screens } from '@/navigation/routes'

const followers = () => import('../shared/pickers/AddUserFollow')
const choice = () => import('./ListChoice')

export const screens = {
  CreateMaintenScreen: () => import('./CreateMaintenScreen'),
  CreateMaintenScreenSCM: () => import('./CreateMaintenScreenSCM'),
  CreateMaintenScreenIOT: () => import('./CreateMaintenScreenIOT'),
  ListChoice: choice,
  ListChoiceSCM: choice,
  ListChoiceIOT: choice,
  AddUserFollow: followers,
  AddUserFollowSCM: followers,
  AddUserFollowIOT: followers,
} satisfies Screens
