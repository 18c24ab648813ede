/*
 * Leads three route names to one picker, imported on demand.
 */
import type { Screens } from '@/navigation/routes'

const followers = () => import('../shared/pickers/AddUserFollow')

export const screens = {
  AddUserFollow: followers,
  AddUserFollowSCM: followers,
  AddUserFollowIOT: followers,
} satisfies Screens
