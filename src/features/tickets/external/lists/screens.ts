import type { Screens } from '@/navigation/routes'

export const screens = {
  TFExternal_Assign: () => import('./Main_assign'),
  Fillter_TFExternal_Assign: () => import('./HandlingFilterScreen'),
  Fillter_TFExternal_Ass_Content: () => import('./HandlingFilterPicker'),
} satisfies Screens
