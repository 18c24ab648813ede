/*
 * Maps route names to dynamic imports, each of which runs when its function is called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  Booking: () => import('./home/Booking'),
  DetailEvent: () => import('./DetailEvent'),
  CreateNewEvent: () => import('./form/CreateNewEvent'),
  AddUser: () => import('./form/AddUser'),
  CustomRepeat: () => import('./form/CustomRepeat'),
} satisfies Screens
