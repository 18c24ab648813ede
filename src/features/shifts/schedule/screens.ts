import type { Screens } from '@/navigation/routes'

export const screens = {
  personalWorkSchedule: () => import('./PersonalSchedule'),
  rpzk_modalDetailShift: () => import('./ShiftDetail'),
} satisfies Screens
