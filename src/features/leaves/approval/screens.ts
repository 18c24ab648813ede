import type { Screens } from '@/navigation/routes'

export const screens = {
  ApprovedLeaves: () => import('./ApprovedLeaves'),
  FilterApprovedLeaves: () => import('./Filter'),
  ApprovedLeaveDetail: () => import('./ApprovedLeaveDetail'),
} satisfies Screens
