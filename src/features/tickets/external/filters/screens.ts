import type { Screens } from '@/navigation/routes'

export const screens = {
  Fillter_TFExternal_Assign: () => import('./HandlingFilterScreen'),
  Fillter_TFExternal_Ass_Content: () => import('./HandlingFilterPicker'),
} satisfies Screens
