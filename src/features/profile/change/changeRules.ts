/*
 * Turns what a person enters for a profile item into a request for HR, and decides whether there
 * is anything to send. kindOf sorts the change into bank, address, family or the item's own view,
 * and bankValue, addressValue and familyValue build a NewValue from the matching fields. canSend
 * weighs that value, in part against oldValueOf, and newRequest or replacingRequest packs it.
 * Nothing is kept between calls, so the caller hands the change and its value on from step to
 * step.
 */
import { isNullOrEmpty } from '@/core/isNullOrEmpty'
import { dayText } from '@/core/time/formatTime'
import type { Id } from '@/services/hr/employee'
import type { AddressRecord, FamilyRecord } from '@/services/hr/profile'
import { enumViewSetting as keys } from '@/services/hr/profileItems'
import type { FiledChangeRequest, ProfileChangeRequest } from '@/services/hr/profileRequest'
import { getViewSettingName } from '@/services/hr/profileRights'
import type { BankAccount, FieldChange } from './fieldChange'

/** The new value: as the form shows it, as HR gets it and, where the two differ, as the approver reads it. */
export type NewValue = { shown: string; dataValue: string; nameValue?: string }
/**
 * Stands for a form that is not complete yet: with nothing shown, canSend refuses it.
 */
export const noValue: NewValue = { shown: '', dataValue: '' }

/**
 * The lookup may find nothing, so callers read the result with ?. and a fallback.
 */
export const itemOf = ({ typeSetting, typeChild, customData }: FieldChange) =>
  getViewSettingName(typeSetting, typeChild, customData)

/** The id of a company's own field may be the number of any other item. */
export const isAbout = ({ typeSetting, customData }: FieldChange, ...items: Id[]) =>
  !customData && items.includes(typeSetting)

/** Which input the item takes. */
export function kindOf(change: FieldChange) {
  // These checks come before the item's own typeView and so win over it. A company's own field
  // passes them all, because isAbout is false for it, and gets its typeView.
  if (isAbout(change, keys.Bank)) return 'bank'
  if (isAbout(change, keys.PermanentResidence, keys.CurrentAccommodation)) return 'address'
  // An identity card counts as family only when the change carries a relative; without one it is
  // an ordinary input.
  if (isAbout(change, keys.Families) || (isAbout(change, keys.IdentityCard) && change.families)) return 'family'
  return itemOf(change)?.typeView
}

/**
 * Drops null, undefined and empty parts first, so no separator is left hanging.
 */
const joined = (parts: (string | null | undefined)[], by: string) => parts.filter(Boolean).join(by)

const bankText = ({ bankAccount, bankName, bankBranchName }: BankAccount) =>
  joined([bankAccount, bankName, bankBranchName], ' - ')

/**
 * With street "12 Lê Lợi", cityName "Huế" and the rest missing, this gives "12 Lê Lợi, Huế"; no
 * address gives an empty text.
 */
export function placeText(address: AddressRecord['address']) {
  const { street, wardName, districtName, cityName, countryName } = address ?? {}
  return joined([street, wardName, districtName, cityName, countryName], ', ')
}

function addressText(change: FieldChange, address: AddressRecord['address']) {
  // An empty place is returned as it is, so that the prefix never stands alone and an empty
  // address still counts as empty.
  const place = placeText(address)
  return place && (isAbout(change, keys.PermanentResidence) ? 'Hộ khẩu thường trú, ' : 'Chỗ ở hiện nay, ') + place
}

/** Empty until the member has a name, a gender and a relationship. */
export function familySummary(member: FamilyRecord = {}) {
  const { name, gender, relationshipId, relationshipName, birthday, taxCode, idNumber, phone } = member
  // Gender 0 is a real answer (Nữ), so a plain ! would wrongly refuse it. For relationshipId a 0
  // does count as missing.
  if (!name?.trim() || isNullOrEmpty(gender) || !relationshipId) return ''
  // Each part brings its own comma and space, hence the empty separator. Without a phone the text
  // ends in a comma, as in "Giới tính: Nữ, Mối quan hệ: Con,", which readable takes off.
  return joined(
    [
      `Giới tính: ${String(gender) === '0' ? 'Nữ' : 'Nam'},`,
      relationshipName && ` Mối quan hệ: ${relationshipName},`,
      birthday && ` Ngày sinh: ${dayText(birthday)},`,
      taxCode && ` MST: ${taxCode},`,
      idNumber && ` CMND / CCCD: ${idNumber},`,
      phone && ` Điện thoại: ${phone}`,
    ],
    '',
  )
}

export function oldValueOf(change: FieldChange) {
  if (kindOf(change) === 'bank') return bankText(change.bank ?? {})
  if (kindOf(change) === 'address') return addressText(change, change.requesterAddress?.address)
  // An identity card of a relative is of kind family too, but its old value is the row's text, not
  // the summary.
  return isAbout(change, keys.Families) ? familySummary(change.families) : (change.defaultValue ?? '')
}

/** A value as people read it: "Có" for a switch that is on, and a summary without its last comma. */
export const readable = (value: string) =>
  value === 'true' ? 'Có' : value === 'false' ? 'Không' : value.replace(/,$/, '')

/** Missing fields are written as null, so that each key is there. */
const json = (fields: object) => JSON.stringify(fields, (_, value) => value ?? null)

/**
 * The text shows the names while HR gets the ids. Account " 123 " with bankId 7 and no branch is
 * sent as {"bankAccount":"123","bankId":7,"bankBranch":null}.
 */
export function bankValue(bank: BankAccount): NewValue {
  const account = { ...bank, bankAccount: bank.bankAccount?.trim() }
  const { bankAccount, bankId, bankBranch } = account
  return { shown: bankText(account), dataValue: json({ bankAccount, bankId, bankBranch }) }
}

export function addressValue(change: FieldChange, address: AddressRecord['address']): NewValue {
  const { districtId, wardId, cityId, countryId } = address ?? {}
  const street = address?.street?.trim()
  // All four levels and a street that is more than spaces are required; until then there is no
  // value, which is what lets canSend accept an address without further checks.
  if (!street || !districtId || !wardId || !cityId || !countryId) return noValue
  // The type of the present address is kept; only a change without one falls back to 1 for
  // permanent residence or 2 for the current one.
  const typeId = change.requesterAddress?.typeId ?? (isAbout(change, keys.PermanentResidence) ? 1 : 2)
  return {
    shown: addressText(change, { ...address, street }),
    dataValue: json({ typeId, street, districtId, wardId, cityId, countryId, Id: change.childrenId }),
  }
}

/**
 * The anchors demand exactly 9 or 12 digits: 10 digits, or 9 with a space after them, fail.
 * Callers trim first where spaces may occur.
 */
export const isDocumentNumber = (text: string) => /^(\d{9}|\d{12})$/.test(text)

export function familyValue(change: FieldChange, member: FamilyRecord, note: string): NewValue {
  const { birthday, relationshipId, relationshipName, idNumber, taxCode, fromDate, toDate, gender, phone } = member
  const summary = familySummary(member)
  // familySummary doubles as the check for required fields. For an identity card the number may be
  // left empty, but one that is filled in must be well formed.
  if (!summary || (isAbout(change, keys.IdentityCard) && idNumber && !isDocumentNumber(idNumber))) return noValue
  const name = member.name?.trim()
  const dataValue = json({
    id: change.childrenId,
    employeeId: change.employeeId,
    name,
    birthday,
    relationshipId,
    relationshipName,
    isDependent: null,
    idNumber,
    taxCode,
    fromDate,
    toDate,
    isUrentContact: member.isUrentContact,
    gender,
    phone,
    note,
    type: 2,
    typeDraft: 2,
    email: null,
    street: null,
  })
  // The summary leaves the name out, so it goes in front: "An, Giới tính: Nữ, Mối quan hệ: Con".
  return { shown: `${name}, ${readable(summary)}`, dataValue }
}

/**
 * Holds for part 1 of the card alone; its other parts take free input.
 */
export const asksForDocumentNumber = (change: FieldChange) =>
  isAbout(change, keys.IdentityCard) && change.typeChild === 1

export function canSend(change: FieldChange, { shown, dataValue }: NewValue) {
  const text = shown.trim()
  // Letters in place of a number give nothing to send.
  if (!text || !dataValue.trim()) return false
  // These two give a value only when it is complete.
  if (kindOf(change) === 'address' || kindOf(change) === 'family') return true
  // Both sides are trimmed, so added spaces are no change. For a bank account, oldValueOf builds
  // its text with the same bankText as bankValue, so the two can be compared.
  return text !== oldValueOf(change).trim() && (!asksForDocumentNumber(change) || isDocumentNumber(text))
}

/** Typed texts, days and pictures are read as they are sent. */
const nameValueOf = (change: FieldChange, { shown, nameValue = shown }: NewValue) =>
  !change.customData && ['inputView', 'date', 'image'].includes(kindOf(change) ?? '') ? '' : nameValue.trim()

/**
 * The first group that lists an item wins, and an item in none of them belongs to 'Employee'.
 * Insurance items are gathered by the start of their key's name, so a new key that begins with
 * MandatoryIns joins by itself.
 */
const entities: [string, Id[]][] = [
  [
    'EmployeeAddress',
    [
      keys.PermanentResidence,
      keys.PermanentResidenceIdNumber,
      keys.PermanentResidenceStatusType,
      keys.CurrentAccommodation,
    ],
  ],
  ['EmployeeFamily', [keys.FamilieContact, keys.Families, keys.FamilieFullName]],
  ['EmployeeIdentification', [keys.IdentityCard]],
  ['EmployeeContactChannel', [keys.Zalo, keys.Facebook, keys.Telegram]],
  ['EmployeePosition', [keys.Department, keys.Jobtitle, keys.JobtitleLevel, keys.JobtitlesPosition, keys.WorkingPlace]],
  ['WorkingHistory', [keys.Status, keys.WorkingFormType]],
  ['EmployeeSalary', [keys.Wage, keys.Salary, keys.SalaryInsurance]],
  ['MandatoryInsurance', Object.entries(keys).flatMap(([name, key]) => (name.startsWith('MandatoryIns') ? key : []))],
]

/** The record of HR that holds the item. */
const entityOf = ({ typeSetting, customData }: FieldChange) =>
  customData ? 'EmployeeCustomField' : (entities.find(([, items]) => items.includes(typeSetting))?.[0] ?? 'Employee')

/**
 * The relatives item is filed under FamilieFullName. The old value is worked out here from the
 * change, so the change must still hold the state from before the edit.
 */
export const newRequest = (change: FieldChange, value: NewValue, note: string): ProfileChangeRequest => ({
  ItemId: isAbout(change, keys.Families) ? keys.FamilieFullName : change.typeSetting,
  childrenId: isNullOrEmpty(change.childrenId) ? null : String(change.childrenId),
  dataEntity: entityOf(change),
  dataField: itemOf(change)?.dataField ?? '',
  dataValue: value.dataValue.trim(),
  fieldInformationOld: oldValueOf(change),
  nameValue: nameValueOf(change, value),
  note,
  requestedDate: new Date().toISOString(),
  requesterId: change.employeeId,
  status: 1,
})

/**
 * Takes the value, its readable form and the time from a fresh request; the spread keeps the rest
 * of the waiting one, such as its old value and entity.
 */
export function replacingRequest(waiting: FiledChangeRequest, change: FieldChange, value: NewValue, note: string) {
  const { dataValue, nameValue, requestedDate } = newRequest(change, value, note)
  return { ...waiting, dataValue, note, nameValue, ItemId: change.typeSetting, requestedDate }
}

/** What a request asks for, in a few words. */
export function askedText({ dataField, dataValue, nameValue }: ProfileChangeRequest) {
  // A picture's value is no text to read, so it gets a fixed label.
  if (dataField === 'photo') return 'Ảnh mới'
  // nameValue is left empty for typed texts and days, which are then read from dataValue.
  // "2024-03-05" fits the pattern and goes through dayText; other texts are shown as sent.
  return nameValue || (/^\d{4}-\d\d-\d\d$/.test(dataValue) ? dayText(dataValue) : dataValue)
}
