/*
 * Makes up a full HR profile for each person and answers the requests that read it. Values are
 * derived from the person's id, title and place in `people`, so the same person gets the same
 * numbers each time, while reordering `people` changes ages and whatever depends on them. Name,
 * e-mail and phone stay with the person and are joined in when a profile is asked for. The stored
 * profiles are also what approved change requests write to.
 */
import { removeAccents } from '../../src/core/text/foldText.ts'
import {
  type AddressRecord,
  type CustomValue,
  type EmployeeProfile,
  type FamilyRecord,
  type IdentityPaper,
  profileOperations,
} from '../../src/services/hr/profile.ts'
import { getName } from '../../src/services/hr/profileRights.ts'
import { collection } from '../collection.ts'
import { aboveOf, departments, type Person, people } from '../company.ts'
import { dataUrlOf } from '../files/dataUrlOf.ts'
import { portraitOf } from '../files/portraits.ts'
import { answer, Refusal } from '../service.ts'
import { dateAgo } from '../time.ts'
import { banks, cities, districts, relationships, wards } from './profileLists.ts'

/** By the employee's `id`. Name, code, e-mail and phone are those of `people`: change them there. */
export type Profile = EmployeeProfile & { id: number; customValues: CustomValue[] }

/**
 * A negative count asks for a day ahead, as the expiry dates do. Three years make 1095.75, rounded
 * to 1096 days.
 */
const yearsAgo = (years: number, days = 0) => dateAgo(Math.round(years * 365.25) + days)
/**
 * Invents a number that stays the same for a given seed by keeping the last digits of a product:
 * seed 1 with length 4 gives 7113. A product shorter than `length` isn't padded.
 */
const digits = (seed: number, length: number) => String(seed * 7_919_237_113).slice(-length)

const isManager = ({ mainPosition }: Person) => /trưởng|quản lý/i.test(mainPosition?.jobtitleName ?? '')
/**
 * The first matching test wins. A title that matches none, or a missing one, is level 1, so the
 * result is always 1 to 4 and fits the pay table below.
 */
const levelOf = (title: string) =>
  /Trưởng phòng/.test(title) ? 4 : /trưởng|Quản lý/.test(title) ? 3 : /Chuyên viên|Kế toán|Quản trị/.test(title) ? 2 : 1

export const basePayOf = ({ mainPosition: at }: Person) =>
  [6_500_000, 12_000_000, 15_000_000, 28_000_000][levelOf(at?.jobtitleName ?? '') - 1]!

/** The position that a job title makes in a department. */
const jobPositionOf = ({ mainPosition: at }: Person) =>
  at && { id: at.departmentId * 100 + at.jobtitleId, name: `${at.jobtitleName} - ${at.departmentName}` }

/**
 * The endings 7 and 8 keep these ids apart from those of the relatives, which end in 0 to 4.
 */
const addressesOf = ({ id }: Person): AddressRecord[] => [
  {
    id: id * 10 + 7,
    typeId: 1,
    idNumber: digits(id, 9),
    statusType: id % 2 ? 0 : 1,
    address: { street: `${id % 90} Nguyễn Trãi`, ...placeOf(id % 2 ? 30101 : 10103) },
  },
  { id: id * 10 + 8, typeId: 2, address: { street: `${id % 70}/4 Hai Bà Trưng`, ...placeOf(10104) } },
]

/** A ward's id begins with those of its city and its district. */
export function placeOf(wardId: number) {
  // Two digits go to each step down: ward 30101 lies in district 301 of city 3.
  const [districtId, cityId] = [Math.floor(wardId / 100), Math.floor(wardId / 10_000)]
  const [wardName, districtName, cityName] = [
    getName(wards, wardId),
    getName(districts, districtId),
    getName(cities, cityId),
  ]
  return { wardId, wardName, districtId, districtName, cityId, cityName, countryId: 1, countryName: 'Việt Nam' }
}

function familiesOf({ id, fullName }: Person, age: number, isWoman: boolean, isMarried: boolean): FamilyRecord[] {
  // The family name comes first in a Vietnamese name. The father bears it, and so does the child
  // of a man; a woman's child takes her husband's.
  const surname = fullName.split(' ')[0]
  // Only relatives over 17 get an identity number and a phone, so the four-year-old child has
  // neither.
  const member = (index: number, name: string, relationship: string, gender: number, years: number): FamilyRecord => ({
    id: id * 10 + index,
    employeeId: id,
    name,
    gender,
    birthday: yearsAgo(years, index * 53),
    relationshipId: relationships.find(one => one.name === relationship)?.id,
    relationshipName: relationship,
    type: 2,
    isDependent: false,
    isUrentContact: false,
    ...(years > 17 && { idNumber: `079${digits(id + index, 9)}`, phone: `090${digits(id + index, 7)}` }),
  })
  // `isDependent` and `fromDate` go together: a later change to a relative derives the first from
  // whether the second is set.
  const dependant = { isDependent: true, taxCode: `87${digits(id, 8)}`, fromDate: yearsAgo(1) }
  const mother = member(1, 'Huỳnh Thị Mai', 'Mẹ', 0, age + 26)
  const partner = isWoman ? member(3, 'Đặng Văn Long', 'Chồng', 1, age + 2) : member(3, 'Vũ Thị Hạnh', 'Vợ', 0, age - 2)
  const contact = { id: id * 10, type: 1, isUrentContact: true, street: '27 Trần Hưng Đạo, Ninh Kiều, Cần Thơ' }
  // The first row is the emergency contact, a copy of the partner or the mother. `contact` is
  // spread last to give it its own id and type, so changing the contact leaves the relative's own
  // row alone.
  return [
    { ...(isMarried ? partner : mother), ...contact },
    { ...mother, ...dependant, note: 'Đã nghỉ hưu' },
    member(2, `${surname} Văn Thành`, 'Bố', 1, age + 29),
    ...(isMarried ? [partner, member(4, `${isWoman ? 'Đặng' : surname} Bảo Ngọc`, 'Con', 0, 4)] : []),
  ]
}

/**
 * Ids follow the position, from 901, and a change request names a field by that id, so new fields
 * belong at the end. Values are text whatever the field type, with 'true' or 'false' for the check
 * box.
 */
const customValuesOf = ({ id }: Person): CustomValue[] =>
  (
    [
      ['string', 'Cỡ đồng phục', ['S', 'M', 'L'][id % 3]],
      ['number', 'Chiều cao (cm)', String(157 + (id % 20))],
      ['datetime', 'Ngày khám sức khỏe gần nhất', dateAgo(40 + (id % 200))],
      ['checkBox', 'Đăng ký xe đưa đón', String(id % 2 === 0)],
      ['string', 'Biển số xe', id % 2 ? null : `59-P1 ${digits(id, 5)}`],
    ] as const
  ).map(([fieldType, fieldName, value], index) => ({ id: 901 + index, customField: { fieldType, fieldName }, value }))

function profileOf(person: Person, index: number, images: IdentityPaper): Profile {
  const { id, zeniId, fullName, phone, startWorkingDate, mainPosition: at, actingPositions = [] } = person
  const isWoman = portraitOf(zeniId, fullName).startsWith('women')
  // Ages run from 29 to 46. Only those of exactly 29, every eighteenth person from the first, are
  // unmarried.
  const age = 29 + ((index * 7) % 18)
  const isMarried = age > 29
  const level = levelOf(at?.jobtitleName ?? '')
  const salary = basePayOf(person)
  const login = `${removeAccents(fullName).replaceAll(' ', '')}${id % 100}`
  // Probation lasts 60 days. The start date must be present and valid, or `toISOString` throws.
  const probationEnd = new Date(Date.parse(startWorkingDate!) + 60 * 86_400_000).toISOString().slice(0, 10)
  const placeName = departments.find(at?.departmentId)?.address ?? 'Văn phòng 12 Nguyễn Huệ, Quận 1, TP. Hồ Chí Minh'
  // Offsets within a year stay under 300 days, so the birthday still gives the age chosen above.
  // Of the acting positions, the first is open-ended; the second began 50 days ago and ends 130
  // days from now.
  return {
    id,
    gender: isWoman ? 0 : 1,
    birthday: yearsAgo(age, (index * 41 + 75) % 300),
    taxCode: `83${digits(id, 8)}`,
    placeOfBirth: id % 2 ? 'Cần Thơ' : 'TP. Hồ Chí Minh',
    personalEmail: `${login}@mail.example`,
    ethnicityId: index % 9 === 6 ? 5 : 1,
    religionId: (index % 3) + 1,
    nationalityId: 1,
    maritalStatus: isMarried ? 1 : 0,
    isForeigner: false,
    identityCard: {
      id,
      idNumber: `092${digits(id, 9)}`,
      issuedDate: yearsAgo(3),
      expiredDate: yearsAgo(-12),
      placeId: 1,
      ...images,
    },
    passport:
      level > 1
        ? { id, idNumber: `C${digits(id, 7)}`, issuedDate: yearsAgo(2), expiredDate: yearsAgo(-8), placeId: 4 }
        : null,
    contactChannels:
      index % 3 === 1
        ? []
        : [
            { typeId: 2, value: phone },
            { typeId: 3, value: `fb.com/${login}` },
          ],

    employeePosition: at && {
      department: { id: at.departmentId, name: at.departmentName, workingPlace: { name: placeName } },
      jobtitle: { id: at.jobtitleId, name: at.jobtitleName, jobtitleLevelId: level },
      jobPositionId: jobPositionOf(person)?.id,
    },
    workingHistories: [
      { fromDate: startWorkingDate, workingType: 6, workingFormType: 1 },
      { fromDate: probationEnd, workingType: 1, workingFormType: index % 7 === 6 ? 2 : 1 },
    ],
    pointPC: level * 10 + (index % 5),
    numberOfLeave: 11 + level,
    descriptionJob: isManager(person)
      ? 'Phân công, đào tạo nhân viên và chịu trách nhiệm về kết quả của đơn vị.'
      : 'Thực hiện công việc theo phân công, phục vụ khách hàng và báo cáo cho quản lý trực tiếp.',
    employeeSalary: {
      salaryRegion: { id: 1, name: 'Vùng I' },
      salaryUnit: { name: String(salary) },
      salaryForInsurance: salary,
    },
    bankAccount: `007${digits(id, 10)}`,
    bankId: 1,
    bankName: getName(banks, 1),
    bankBranch: 'Chi nhánh Sài Gòn',
    mandatoryInsurances: [
      {
        fromDate: startWorkingDate,
        toDate: dateAgo(-280),
        numberCardInsu: `79${digits(id, 8)}`,
        idNumberSocialInsu: `79${digits(id + 1, 8)}`,
        codeHospital: '79-024',
        percent: 10.5,
        cityId: 1,
      },
    ],
    actings: actingPositions!.map(({ departmentName, jobtitleName }, place) => ({
      departmentName,
      jobtitleName,
      fromDate: dateAgo(200 - place * 150),
      toDate: place ? dateAgo(-130) : null,
    })),
    addresses: addressesOf(person),
    families: familiesOf(person, age, isWoman, isMarried),
    customValues: customValuesOf(person),
  }
}

export const profiles = collection<Profile>(() => {
  // Made once and shared by all the profiles.
  const images = { frontImage: dataUrlOf('cardFront'), backImage: dataUrlOf('cardBack') }
  return people.all().map((person, index) => profileOf(person, index, images))
})

answer(profileOperations.getDetailProfile)((_, { id, userId, fullName, email, phone, startWorkingDate }) => {
  // Custom values are left out here because `getCustomData` serves them.
  const { customValues, ...profile } = profiles.find(id)!
  // A change request can leave the gender as text, and '0' is truthy, so it is made a number
  // first.
  const genderName = Number(profile.gender) ? 'Nam' : 'Nữ'
  return { data: { ...profile, userId, fullName, email, phone, fromDate: startWorkingDate, genderName } }
})

answer(profileOperations.getCustomData)((_, me) => ({ data: profiles.find(me.id)?.customValues ?? [] }))

answer(profileOperations.getDirecter)(({ employeeId }) => {
  const person = people.find(employeeId)
  if (!person) throw new Refusal('Không tìm thấy nhân viên')
  const own = person.mainPosition?.departmentId
  const above = aboveOf(own).map(({ id }) => id)
  // Staff look in their own department first, then in those above; managers start above, so as not
  // to be given as their own superior. The first one found is the answer, and there may be none.
  const managers = (isManager(person) ? above : [own, ...above]).flatMap(id =>
    people.all().filter(one => one.mainPosition?.departmentId === id && isManager(one)),
  )
  return { data: managers.slice(0, 1).map(({ fullName, zeniId }) => ({ fullName, zeniId })) }
})

answer(profileOperations.getJobPositions)(() => {
  const positions = people.all().flatMap(person => jobPositionOf(person) ?? [])
  // Keeps one entry per position id, as several people can share a position.
  return { data: [...new Map(positions.map(position => [position.id, position])).values()] }
})
