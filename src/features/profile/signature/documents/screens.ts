import type { Screens } from '@/navigation/routes'

export const screens = {
  CreateSignatureStack: () => import('./TabbarSignature'),
  searchScreen: () => import('./list/SearchScreen'),
  information: () => import('./own/Information'),
  oldVersions: () => import('./own/OldVersions'),
  DetailSignatureStack: () => import('./detail/Detail'),
  detailInfo: () => import('./detail/DetailInfo'),
  historyLog: () => import('./detail/HistoryLog'),
} satisfies Screens
