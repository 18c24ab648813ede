import type { Screens } from '@/navigation/routes'

export const screens = {
  FormListScreen: () => import('./FormListScreen'),
  SelectDateTimeScreen: () => import('./SelectDateTimeScreen'),
} satisfies Screens
