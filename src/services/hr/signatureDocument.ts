import { type Done, get, getPrivate, gives, type Page, post } from '../transport/operation.ts'
import type { Id } from './employee.ts'

/** A label that the organisation's managers define. */
export type SignatureTag = { id: number; name: string; typeColor?: number }

/** One signer's step. */
export type SignatureOrder = {
  itemCode: string
  user?: { zeniId?: number; name?: string } | null
  /** Of `E_SignatureEntityStatus`. */
  status?: number
  /** The deadline of this step. */
  duration?: string
  completedDate?: string
  rejectDate?: string
  reason?: string
}

/** A place to sign. Its measures are shares of the page, from the upper left corner. */
export type SignaturePosition = {
  itemCode: string
  /** The `itemCode` of its step. */
  itemCodeUser: string
  /** From 1. */
  page: number
  x: number
  y: number
  width: number
  height: number
  /** The picture with which it was signed. */
  signature?: string
}

export type SignatureLog = {
  action: 'create' | 'sign' | 'reject' | 'remove' | 'remind' | 'tag' | 'complete'
  createdAt: string
  userName?: string
  /** The reason, or the names of the labels. */
  note?: string
}

export type SignatureDocument = {
  id: number
  /** Of `E_SignatureGenerateStatus`. */
  status?: number
  /** `fileUrlUpdate` has the signatures so far in it. */
  file?: { fileName?: string; fileExt?: string; fileUrl?: string; fileUrlUpdate?: string } | null
  durationEnd?: string
  /** In the order of signing. */
  listOrder?: SignatureOrder[] | null
  completedDate?: string
  /** The sender's `zeniId`. */
  createdBy?: number
  creator?: { fullName?: string } | null
  /** Why the sender cancelled it. */
  reason?: string
  closedDate?: string
  tags?: SignatureTag[] | null
  logs?: SignatureLog[] | null
  locations?: SignaturePosition[] | null
}

/** What the user has to sign, and what the user has sent. */
export type SignatureTabPath = '/todo' | '/send'

/** `ids` are joined by ",": the service does all of them or none. */
export const signatureDocumentOperations = {
  /** `filter` holds statuses joined by ",": of the own step under "/todo", of the document under "/send". */
  getSignatureTabPaging: getPrivate(
    'hr',
    '/signature/paging/:tab',
    (path: SignatureTabPath, page: number, filter: string, query: string) => ({
      tab: path.slice(1),
      page,
      page_size: 20,
      filter,
      query,
    }),
    gives<Page<SignatureDocument>>,
  ),
  /** One count for each filter, in their order. */
  getSignatureTabPagingCount: get(
    'hr',
    '/signature/getSignatureTabPagingCount/:tab',
    (path: SignatureTabPath, filters: string[]) => ({ tab: path.slice(1), filters: filters.join(';') }),
    gives<{ data: number[] }>,
  ),
  getDetailSignature: getPrivate(
    'hr',
    '/signature/getDetailSignature',
    (id: Id) => ({ id }),
    gives<{ data: SignatureDocument }>,
  ),
  getSignatureTags: get('hr', '/signature/getSignatureTags', () => ({}), gives<{ data: SignatureTag[] }>),
  updateSignatureTag: post(
    'hr',
    '/signature/updateSignatureTag',
    (id: Id, tagIds: string) => ({ id, tagIds }),
    gives<{ data: { success?: boolean } }>,
  ),
  /** Signs every position of the user with the signature on record. */
  signDocuments: post('hr', '/signature/signDocuments', (ids: string) => ({ ids }), gives<Done>),
  rejectDocuments: post(
    'hr',
    '/signature/rejectDocuments',
    (ids: string, reason: string) => ({ ids, reason }),
    gives<Done>,
  ),
  cancelDocuments: post(
    'hr',
    '/signature/cancelDocuments',
    (ids: string, reason: string) => ({ ids, reason }),
    gives<Done>,
  ),
  remindDocuments: post('hr', '/signature/remindDocuments', (ids: string) => ({ ids }), gives<Done>),
}
