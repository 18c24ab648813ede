import { feature, type RouteName } from '@/navigation/routes'
import type { IdentityRecord } from '@/services/hr/signature'

declare module '@/navigation/routes' {
  interface Routes {
    /** The first step of the set-up. */
    settingInfo: undefined
    /** What was read from the card; without it the form is filled by hand. */
    confirmInfo: Partial<IdentityRecord> | undefined
    usingAgree: undefined
    /** `isEdit`: only the drawing of an existing signature is replaced. */
    createSignature: { isEdit?: boolean } | undefined
    /** `signature`: the drawing, as a data URL. */
    vertificationCode: { signature: string; isEdit: boolean }
    createSuccess: undefined
  }
}

const routes = [
  'settingInfo',
  'confirmInfo',
  'usingAgree',
  'createSignature',
  'vertificationCode',
  'createSuccess',
] satisfies RouteName[]

export const signatureSetup = feature({ routes, noSwipeBack: routes, screens: () => import('./screens') })
