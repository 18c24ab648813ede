import { feature, type RouteName } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import type { SignatureVersion } from '@/services/hr/signature'
import type { SignatureDocument, SignatureLog } from '@/services/hr/signatureDocument'

export type KeyTab = 'needSigning' | 'sent'

declare module '@/navigation/routes' {
  interface Routes {
    /** The documents to sign, those that were sent, and the user's own signature. */
    CreateSignatureStack: undefined
    searchScreen: { keyTab?: KeyTab } | undefined
    information: undefined
    oldVersions: { listOldVersions: SignatureVersion[] }
    /**
     * A link knows no `keyTab`: the document says what it is to the user. `isCommented`: a notice of a comment leads
     * here, so the comments open over the document.
     */
    DetailSignatureStack: { id: Id; keyTab?: KeyTab; isCommented?: boolean }
    detailInfo: { document: SignatureDocument }
    historyLog: { historyLog?: SignatureLog[] }
  }
}

const routes = [
  'CreateSignatureStack',
  'searchScreen',
  'information',
  'oldVersions',
  'DetailSignatureStack',
  'detailInfo',
  'historyLog',
] satisfies RouteName[]

export const signatureDocuments = feature({ routes, noSwipeBack: routes, screens: () => import('./screens') })
