import { get, getPrivate, gives, post } from '../transport/operation.ts'
import type { Id } from './employee.ts'

export const ECardType = { older: 1, citizen: 2 } as const

/** The place of issue of a citizen identity card, until its back names another. */
export const ISSUE_PLACE_ID_CCCD = 1

/** An identity card. The service has its dates as "YYYY-MM-DD"; the card reader and the form have "DD-MM-YYYY". */
export type IdentityRecord = {
  /** One of `ECardType`. */
  type: number
  fullName: string
  idNumber: string
  dateOfBirth: string
  sex: string
  /** The name of a country. */
  nationality: string
  issueDate: string
  expiredDate: string
  issuePlaceId: Id
  frontImageUrl: string
  backImageUrl: string
}

/** `signature` is a data URL: a picture with an address of its own would stay in the device's picture cache. */
export type SignatureVersion = { itemCode: string; code: string; signature?: string; createdAt: string }

/** The signature in force, whose it is, and those it has replaced. */
export type OwnSignature = SignatureVersion & {
  identity: IdentityRecord | null
  listOldVersions: SignatureVersion[] | null
}

/** What the organisation has settled about e-signatures. `terms` is HTML. */
export type SignatureConfig = { terms: string }

/** A one-time code has so many digits, and holds for so many seconds. */
export const maxLengthOtp = 6
export const otpSeconds = 180

export const signatureOperations = {
  /** `null` until the user has set one up. */
  getSignatureInformation: getPrivate(
    'hr',
    '/signature/getSignatureInformation',
    () => ({}),
    gives<{ data: OwnSignature | null }>,
  ),
  getUsingAgreeSignature: get(
    'hr',
    '/setting/getUsingAgreeSignature',
    () => ({}),
    gives<{ data: { config?: SignatureConfig | null } }>,
  ),
  /** Sends a one-time code to the user's phone, whose number comes back half hidden. Earlier codes end. */
  sendSignatureCode: post('hr', '/signature/sendSignatureCode', () => ({}), gives<{ data: { sentTo: string } }>),
  createSignature: post(
    'hr',
    '/signature/createSignature',
    (otp: string, signature: string, identity: IdentityRecord) => ({ otp, signature, identity }),
    gives<{ data: OwnSignature }>,
  ),
  /** Another drawing for the same identity. */
  replaceSignature: post(
    'hr',
    '/signature/replaceSignature',
    (otp: string, signature: string) => ({ otp, signature }),
    gives<{ data: OwnSignature }>,
  ),
}
