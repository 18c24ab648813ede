import type { Screens } from '@/navigation/routes'

export const screens = {
  LockScreenStatus: () => import('./lock/LockScreenStatus'),
  AutoLockScreen: () => import('./lock/AutoLockScreen'),
  TransferCompany: () => import('./TransferCompany'),
  ScreenForceUpdate: () => import('./ScreenForceUpdate'),
  Page404: () => import('./Page404'),
  SupportInfo: () => import('./SupportInfo'),
  AnnouncementRecall: () => import('./AnnouncementRecall'),
  WebviewNotifi: () => import('./WebviewNotifi'),
  MagazineWebview: () => import('./MagazineWebView'),
  DemoEditor: () => import('./gallery/DemoEditor'),
  DemoWaterMark: () => import('./gallery/DemoWaterMark'),
} satisfies Screens
