/*
 * Holds the blank identity record, the rows that describe its form, and the check and conversion
 * that follow the filling in. Each row carries just a record key, a label and a kind of field, so
 * `faultOf` can walk the same rows and name an empty one by its label. Dates stay day first while
 * they are in the form; `confirmed` turns them year first in a copy and leaves the form's own
 * record as it was.
 */
import { EKeyConfirmInfo as Key, ETypeRender as Kind } from '@/services/hr/eSignatureCodes'
import { ECardType, type IdentityRecord } from '@/services/hr/signature'

/** A QR code says neither the kind of card nor the nationality. */
export const INIT_INFO_ID_CARD: IdentityRecord = {
  type: ECardType.citizen,
  fullName: '',
  idNumber: '',
  dateOfBirth: '',
  sex: '',
  nationality: 'Việt Nam',
  issueDate: '',
  expiredDate: '',
  issuePlaceId: '',
  frontImageUrl: '',
  backImageUrl: '',
}

export type FormRow = { keyRender: keyof IdentityRecord; nameField: string; typeRender: keyof typeof Kind }

export const formRows: FormRow[] = [
  { keyRender: Key.fullName, nameField: 'Họ và tên', typeRender: Kind.textInput },
  { keyRender: Key.idNumber, nameField: 'Số giấy tờ', typeRender: Kind.numberPad },
  { keyRender: Key.dateOfBirth, nameField: 'Ngày sinh', typeRender: Kind.date },
  { keyRender: Key.sex, nameField: 'Giới tính', typeRender: Kind.select },
  { keyRender: Key.nationality, nameField: 'Quốc tịch', typeRender: Kind.select },
  { keyRender: Key.issueDate, nameField: 'Ngày cấp', typeRender: Kind.date },
  { keyRender: Key.expiredDate, nameField: 'Ngày hết hạn', typeRender: Kind.date },
  { keyRender: Key.issuePlaceId, nameField: 'Nơi cấp', typeRender: Kind.select },
]

/** Asked only where no front was read, which would have told. */
export const typeRow: FormRow = { keyRender: 'type', nameField: 'Loại giấy tờ', typeRender: Kind.select }

export const cardTypes = [
  { id: ECardType.citizen, name: 'Căn cước công dân' },
  { id: ECardType.older, name: 'Chứng minh nhân dân' },
]

export const sexes = [
  { id: 1, name: 'Nam' },
  { id: 2, name: 'Nữ' },
]

/**
 * Keyed by the kind of card. A kind that is not listed gives `undefined`, and `faultOf` then asks
 * for no particular length.
 */
const numberLengths: Record<number, number> = { [ECardType.older]: 9, [ECardType.citizen]: 12 }

/** Why the form can't go on; nothing when it is complete. */
export function faultOf(form: IdentityRecord) {
  // The expiry date alone may stay blank. `String` is there because `type` is a number and has no
  // `trim`; text of spaces only counts as empty.
  const empty = [typeRow, ...formRows].filter(
    ({ keyRender: key }) => key !== Key.expiredDate && !(form[key] && String(form[key]).trim()),
  )
  if (empty.length) return `Còn thiếu: ${empty.map(({ nameField }) => nameField.toLowerCase()).join(', ')}.`
  const length = numberLengths[form.type]
  return length && form.idNumber.length !== length ? `Số giấy tờ phải có đúng ${length} chữ số.` : undefined
}

/**
 * "12-03-1998" comes back as "1998-03-12", and "" stays "", which the optional expiry date needs.
 * A second pass would turn the date back again.
 */
const yearFirst = (date: string) => date.split('-').reverse().join('-')

/** As the service takes it. */
export const confirmed = (form: IdentityRecord): IdentityRecord => ({
  ...form,
  fullName: form.fullName.trim(),
  dateOfBirth: yearFirst(form.dateOfBirth),
  issueDate: yearFirst(form.issueDate),
  expiredDate: yearFirst(form.expiredDate),
})
