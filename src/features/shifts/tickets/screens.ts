import type { Screens } from '@/navigation/routes'

export const screens = {
  rpzkShiftRequest: () => import('./ShiftRequest'),
  rpzk_shiftRequestDetail: () => import('./ShiftRequestDetail'),
  rpzk_requestToChangeShift: () => import('./RequestToChangeShift'),
  shiftRequestHelpNote: () => import('./HelpNote'),
} satisfies Screens
