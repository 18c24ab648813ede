import { feature } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'

declare module '@/navigation/routes' {
  interface Routes {
    LockScreenStatus: undefined
    AutoLockScreen: undefined
    TransferCompany: { newCompanyId: Id; routerSub?: string }
    ScreenForceUpdate: undefined
    /** `module`: its number in notifications. */
    Page404: { module: number }
    SupportInfo: undefined
    AnnouncementRecall: { announcementTypeName?: string } | undefined
    WebviewNotifi: { link?: string } | undefined
    MagazineWebview: { link?: string } | undefined
    DemoEditor: undefined
    DemoWaterMark: undefined
  }
}

/** The screens that any feature may open. Signing in comes before any of them: see `App.tsx`. */
export const shell = feature({
  routes: {
    LockScreenStatus: () => import('./lock/LockScreenStatus'),
    AutoLockScreen: () => import('./lock/AutoLockScreen'),
    TransferCompany: () => import('./TransferCompany'),
    ScreenForceUpdate: () => import('./ScreenForceUpdate'),
    Page404: () => import('./Page404'),
    SupportInfo: () => import('./SupportInfo'),
    AnnouncementRecall: () => import('./AnnouncementRecall'),
    WebviewNotifi: () => import('./WebviewNotifi'),
    MagazineWebview: () => import('./MagazineWebView'),
    ...(__DEV__ && { DemoEditor: () => import('./DemoEditor'), DemoWaterMark: () => import('./DemoWaterMark') }),
  },
})
