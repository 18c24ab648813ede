/*
 * Maps each route of the set-up to a function that imports its screen, so this map loads none
 * until its function is called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  settingInfo: () => import('./SettingInfo'),
  confirmInfo: () => import('./ConfirmInfo'),
  usingAgree: () => import('./UsingAgree'),
  createSignature: () => import('./CreateSignature'),
  vertificationCode: () => import('./VertificationCode'),
  createSuccess: () => import('./SuccessScreen'),
} satisfies Screens
