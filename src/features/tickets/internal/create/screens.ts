/*
 * Maps each route name to a dynamic import, so a screen's module is asked for only when its
 * function is called.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  CreateTicketInternal: () => import('./CreateTicket'),
  TypeRequestInternal: () => import('./TypeRequest'),
  SuccessSubmitInternal: () => import('./SuccessSubmit'),
} satisfies Screens
