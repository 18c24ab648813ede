import { named } from '../../core/named.ts'

/** How a document stands. `Closed`: its sender took it back. */
export const E_SignatureGenerateStatus = { Processing: 1, Rejected: 2, Closed: 3, Completed: 4 } as const
/** How one signer of it stands; `WaitProcessing` until the signers before have signed. */
export const E_SignatureEntityStatus = {
  WaitProcessing: 1,
  Processing: 2,
  Rejected: 3,
  Closed: 4,
  Completed: 5,
} as const
export const ECardStatus = { waiting: 0, edit: 1, signed: 2, cancel: 3 } as const

/** The fields with which a signer confirms who they are, and how each is typed in. */
export const EKeyConfirmInfo = named(
  'fullName',
  'idNumber',
  'dateOfBirth',
  'sex',
  'nationality',
  'issueDate',
  'expiredDate',
  'issuePlaceId',
  'frontImageUrl',
  'backImageUrl',
)
export const ETypeRender = named('textInput', 'numberPad', 'date', 'select')

export const EKeyTabList = named('needSigning', 'sent')
export const EKeyRender = named(
  'waitingSign',
  'reject',
  'signed',
  'stopSign',
  'waitingHandle',
  'terminate',
  'finish',
  'userReject',
)
export const EActions = named('sign', 'reject', 'remove', 'remind', 'download')
export const EActionMoreDetail = named('comment', 'history', 'download', 'remove', 'tag')
