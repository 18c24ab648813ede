import { get, getPrivate, gives } from '../transport/operation.ts'
import type { Id } from './employee.ts'
import type { ListEntry } from './profileLists.ts'
import type { ContactChannel, CustomField } from './profileRights.ts'

type Maybe<Fields> = { [Name in keyof Fields]?: Fields[Name] | null }
type Named = { id?: Id; name?: string }

export type AddressRecord = Maybe<{
  id: Id
  /** 1 is the permanent residence, 2 the current accommodation. */
  typeId: number
  /** Of the household book. */
  idNumber: string
  /** 1 for the head of the household. */
  statusType: number
  address: Maybe<{
    street: string
    wardId: Id
    wardName: string
    districtId: Id
    districtName: string
    cityId: Id
    cityName: string
    countryId: Id
    countryName: string
  }>
}>

export type FamilyRecord = Maybe<{
  id: Id
  employeeId: Id
  name: string
  birthday: string
  relationshipId: Id
  relationshipName: string
  isDependent: boolean
  idNumber: string
  taxCode: string
  /** From when and until when they count as a dependant. */
  fromDate: string
  toDate: string
  isUrentContact: boolean
  gender: number
  phone: string
  note: string
  /** 1 is the emergency contact, 2 a family member. */
  type: number
  email: string
  street: string
}>

export type WorkingHistory = Maybe<{ fromDate: string; workingType: number; workingFormType: number }>

export type IdentityPaper = Maybe<{
  id: Id
  idNumber: string
  issuedDate: string
  expiredDate: string
  /** One of the places of issue. */
  placeId: Id
  /** Both as data URLs, which no cache of pictures writes to the device. */
  frontImage: string
  backImage: string
}>

/** What HR keeps of an employee. Every field may be missing. */
export type EmployeeProfile = { id?: number } & Maybe<{
  userId: string
  fromDate: string
  email: string
  fullName: string
  /** 1 male, 0 female. */
  gender: number
  genderName: string
  birthday: string
  phone: string
  taxCode: string
  placeOfBirth: string
  personalEmail: string
  ethnicityId: Id
  religionId: Id
  nationalityId: Id
  /** 0 is single, anything else married. */
  maritalStatus: number | string
  isForeigner: boolean
  identityCard: IdentityPaper
  passport: IdentityPaper
  contactChannels: ContactChannel[] | null

  employeePosition: {
    department?: (Named & { workingPlace?: Named }) | null
    jobtitle?: (Named & { jobtitleLevelId?: Id }) | null
    jobPositionId?: Id
  } | null
  workingHistories: WorkingHistory[] | null
  pointPC: number
  numberOfLeave: number
  descriptionJob: string
  employeeSalary: { salaryRegion?: Named; salaryUnit?: Named; salaryForInsurance?: number } | null
  bankAccount: string
  bankId: Id
  bankName: string
  bankBranch: string
  mandatoryInsurances:
    | Maybe<{
        fromDate: string
        toDate: string
        numberCardInsu: string
        idNumberSocialInsu: string
        codeHospital: string
        percent: number
        cityId: Id
      }>[]
    | null
  actings: { departmentName?: string; jobtitleName?: string; fromDate?: string; toDate?: string | null }[] | null

  addresses: AddressRecord[] | null
  families: FamilyRecord[] | null
}>

/** A field that the company added to its profiles, with the employee's value as text. */
export type CustomValue = CustomField & { value?: string | null }

export const profileOperations = {
  /** Of the person who is signed in. */
  getDetailProfile: getPrivate('hr', '/profile/getDetailProfile', () => ({}), gives<{ data: EmployeeProfile }>),
  getCustomData: get('hr', '/profile/getCustomData', () => ({}), gives<{ data: CustomValue[] }>),
  /** The direct managers of an employee. */
  getDirecter: get(
    'hr',
    '/profile/getDirecter',
    (employeeId: Id) => ({ employeeId }),
    gives<{ data: { fullName?: string; zeniId?: Id }[] }>,
  ),
  getJobPositions: get('hr', '/jobPosition/getJobPositions', () => ({}), gives<{ data: ListEntry[] }>),
}
