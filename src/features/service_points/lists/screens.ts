import type { Screens } from '@/navigation/routes'
import { withLastChoice } from '../shared/lastChoice'

export const screens = {
  ActiveGrading: withLastChoice(() => import('./ActiveGrading')),
  ListPointDepart: withLastChoice(() => import('./ListPointDepart')),
} satisfies Screens
