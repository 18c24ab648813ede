import type { Screens } from '@/navigation/routes'

export const screens = {
  EformOfMe: () => import('./lists/Tab_Of_Me'),
  EformWaitApprove: () => import('./lists/Tab_Wait_Approve'),
  FillterEform: () => import('./lists/FillterEform'),
  ChildFillter: () => import('./lists/ChillFillter'),
  EformDetail: () => import('./detail/EformDetail'),
  Process_Eform_Detail: () => import('./detail/Stages'),
} satisfies Screens
