/*
 * Checks the rules of change requests without rendering or calling a service: which texts may be
 * sent, what a new request contains, when an address or a relative is complete, and what replacing
 * a request keeps. `about` builds the change and `typed` the entered value. The JSON strings are
 * compared literally, so the order of keys and the nulls matter as well as the values.
 */
import { enumViewSetting as keys } from '@/services/hr/profileItems'
import { addressValue, canSend, familySummary, familyValue, newRequest, noValue, replacingRequest } from './changeRules'
import type { FieldChange } from './fieldChange'

/**
 * `more` is spread last, so a case can add to the defaults or override them. The employee id 7
 * turns up again in the JSON of the relative.
 */
const about = (typeSetting: number, more?: Partial<FieldChange>) => ({
  groupId: 1,
  employeeId: 7,
  typeSetting,
  ...more,
})
const typed = (text: string) => ({ shown: text, dataValue: text })

const phone = about(keys.Phone, { defaultValue: '0901' })
const card = about(keys.IdentityCard, { typeChild: 1 })
// '0901 ' equals the old value once trimmed, so there is nothing to send. An identity card takes 9
// or 12 digits and not 10. The last row guards against a numeric check: `Number('0123456789e1')`
// is valid, because the e reads as an exponent.
test.each([
  ['a new text', phone, '0902', true],
  ['the old text', phone, '0901 ', false],
  ['blanks', phone, ' ', false],
  ['8 digits', card, '12345678', false],
  ['9 digits', card, '123456789', true],
  ['10 digits', card, '1234567890', false],
  ['12 digits', card, '012345678901', true],
  ['12 places with a letter', card, '0123456789e1', false],
])('sending %s', (_, change, text, expected) => {
  expect(canSend(change, typed(text))).toBe(expected)
})

const ownField = { id: keys.Families, customField: { fieldType: 'string', fieldName: 'Cỡ áo' } }
// `toMatchObject` compares only the listed fields, so each row names just what it is about. A
// `childrenId` of 0 must become '0' and not be dropped as falsy, while null stays null. The three
// bank fields are joined into '1 - A - B' as the old value.
test.each([
  [phone, { ItemId: keys.Phone, childrenId: null, dataField: 'phone', fieldInformationOld: '0901', nameValue: '' }],
  [about(keys.Gender, { childrenId: 0 }), { childrenId: '0', nameValue: 'x' }],
  [about(keys.FamilieContact, { typeChild: 4 }), { dataEntity: 'EmployeeFamily', dataField: 'email', nameValue: '' }],
  [
    about(keys.Bank, { bank: { bankAccount: '1', bankName: 'A', bankBranchName: 'B' } }),
    { fieldInformationOld: '1 - A - B', nameValue: 'x' },
  ],
  [
    about(keys.Families, { customData: ownField }),
    { ItemId: keys.Families, dataField: `employeecustomfield_${keys.Families}`, nameValue: 'x' },
  ],
])('what a request says, case %#', (change, expected) => {
  expect(newRequest(change, typed('x'), '')).toMatchObject(expected)
})

test('an address counts only when it is whole', () => {
  // The 4 comes back as `Id` at the end of the JSON, and `typeId` is taken from
  // `requesterAddress`. The names of ward and city appear only in `shown`, their ids only in
  // `dataValue`.
  const change = about(keys.CurrentAccommodation, { childrenId: 4, requesterAddress: { typeId: 2 } })
  const address = {
    street: '1 Lê Lợi',
    wardId: 3,
    wardName: 'P',
    districtId: 2,
    cityId: 1,
    cityName: 'T',
    countryId: 9,
  }
  expect(addressValue(change, address)).toEqual({
    shown: 'Chỗ ở hiện nay, 1 Lê Lợi, P, T',
    dataValue: '{"typeId":2,"street":"1 Lê Lợi","districtId":2,"wardId":3,"cityId":1,"countryId":9,"Id":4}',
  })
  // `toBe` asks for the shared `noValue` object itself, not for one that looks like it. A street
  // of blanks counts as missing, just as a null ward does.
  expect(addressValue(change, { ...address, wardId: null })).toBe(noValue)
  expect(addressValue(change, { ...address, street: ' ' })).toBe(noValue)
})

const mother = {
  name: 'Mai',
  gender: 0,
  relationshipId: 2,
  relationshipName: 'Mẹ',
  birthday: '1970-03-01',
  phone: '09',
}

test('a relative needs a name, a gender and a relationship', () => {
  // Gender 0 is printed as 'Nữ', so zero is an answer and not a gap. The birthday turns from
  // 1970-03-01 into 01/03/1970.
  expect(familySummary(mother)).toBe('Giới tính: Nữ, Mối quan hệ: Mẹ, Ngày sinh: 01/03/1970, Điện thoại: 09')
  expect(familyValue(about(keys.Families), { ...mother, relationshipId: null }, '')).toBe(noValue)
  // The relative is complete here; the three-digit number alone stops the change, because it is
  // about the identity card.
  expect(familyValue(about(keys.IdentityCard), { ...mother, idNumber: '123' }, '')).toBe(noValue)
})

test('a relative is filed under one item and replaced under another, with the rest of the request kept', () => {
  // `childrenId` becomes the relative's `id` in the JSON. Fields that `mother` lacks are written
  // as null instead of being left out, and the note comes from the third argument.
  const change = about(keys.Families, { childrenId: 5, families: mother })
  const value = familyValue(change, mother, 'Ghi')
  expect(value.dataValue).toBe(
    '{"id":5,"employeeId":7,"name":"Mai","birthday":"1970-03-01","relationshipId":2,"relationshipName":"Mẹ","isDependent":null,"idNumber":null,"taxCode":null,"fromDate":null,"toDate":null,"isUrentContact":null,"gender":0,"phone":"09","note":"Ghi","type":2,"typeDraft":2,"email":null,"street":null}',
  )
  const filed = { ...newRequest(change, value, 'Ghi'), id: 1, fieldInformationOld: 'cũ', requestedDate: '' }
  // The new request is filed under `FamilieFullName`, although the change is about `Families`; the
  // replacement below goes back to `Families`.
  expect(filed.ItemId).toBe(keys.FamilieFullName)
  // Spreading `filed` first demands that all other fields survive, among them the id and the old
  // value 'cũ'. The date must be a new ISO time with milliseconds in place of the empty one.
  expect(replacingRequest(filed, change, typed('mới'), '')).toEqual({
    ...filed,
    ItemId: keys.Families,
    dataValue: 'mới',
    nameValue: 'mới',
    note: '',
    requestedDate: expect.stringMatching(/T.+\.\d{3}Z$/),
  })
})
