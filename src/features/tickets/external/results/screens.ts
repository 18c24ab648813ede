/*
 * Maps screen names to dynamic imports, so a page's module loads on demand; two names lead to the
 * same module.
 */
import type { Screens } from '@/navigation/routes'

export const screens = {
  DetailTicketDepart: () => import('./department/DetailTicketDepart'),
  DetailTicketKorvoDepart: () => import('./department/DetailTicketDepart'),
  DetailTicketDepart_PXD: () => import('./department/DetailTicketDepart_PXD'),
} satisfies Screens
