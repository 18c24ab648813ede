import type { Screens } from '@/navigation/routes'

export const screens = {
  DocumentLibrary: () => import('./library/DocumentLibrary_Main'),
  ModalScreenDocument: () => import('./ModalScreenDocument'),
  ModalMoveFile: () => import('./move/ModalMoveFile'),
} satisfies Screens
