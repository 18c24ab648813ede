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
    /** `isForReader`: the request for the page says who reads it; the address doesn't. */
    WebviewNotifi: { link?: string; isForReader?: boolean } | undefined
    MagazineWebview: { link?: string } | undefined
    DemoEditor: undefined
    DemoWaterMark: undefined
  }
}

/** The screens that any feature may open. Signing in comes before any of them: see `App.tsx`. */
export const shell = feature({
  routes: [
    'LockScreenStatus',
    'AutoLockScreen',
    'TransferCompany',
    'ScreenForceUpdate',
    'Page404',
    'SupportInfo',
    'AnnouncementRecall',
    'WebviewNotifi',
    'MagazineWebview',
    ...(__DEV__ ? (['DemoEditor', 'DemoWaterMark'] as const) : []),
  ],
  screens: () => import('./screens'),
})
