/*
 * Maps the eight filter routes to two screen modules, one for filters and one for pickers.
 */
import type { Screens } from '@/navigation/routes'

/**
 * Wrapped in a function, the import starts when it is called, not with this table.
 */
const filter = () => import('./HandlingFilterScreen')
const picker = () => import('./HandlingFilterPicker')

export const screens = {
  Fillter_TFExternal_Assign: filter,
  Fillter_TFExternal_Ass_Content: picker,
  Fillter_TFExternal_Assign_PXD: filter,
  Fillter_TFExternal_Ass_Content_PXD: picker,
  Fillter_TFExternal_Follow: filter,
  Fillter_TFExternal_Follow_Content: picker,
  Fillter_TFExternal_Follow_PXD: filter,
  Fillter_TFExternal_Follow_Content_PXD: picker,
} satisfies Screens
