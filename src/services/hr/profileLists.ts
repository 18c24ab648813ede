import { get, gives } from '../transport/operation.ts'
import type { Id } from './employee.ts'

/** An entry of one of HR's reference lists. */
export type ListEntry = { id: number; name: string }
export type City = ListEntry & { code: string }

const list = (path: string) => get('hr', path, () => ({}), gives<{ data: ListEntry[] }>)

/** What the fields of a profile are chosen from. Each list comes whole. */
export const profileListOperations = {
  getReligion: list('/religion/getReligion'),
  getEthnicity: list('/ethnicity/getEthnicity'),
  getCountryList: list('/country/getCountryList'),
  /** The offices that issue identity documents. */
  getEmployeeidentification: list('/identityPlace/getEmployeeidentification'),
  getRelationships: list('/relationship/getRelationships'),
  getJobtitleList: list('/jobtitle/getJobtitleList'),
  getJobtitleLevels: list('/jobtitleLevel/getJobtitleLevels'),
  getWorkingPlaces: list('/workingPlace/getWorkingPlaces'),
  getSalaryRegions: list('/salaryRegion/getSalaryRegions'),
  getBanks: list('/bank/getBanks'),
  getBankBranches: get('hr', '/bank/getBankBranches', (bankId: Id) => ({ bankId }), gives<{ data: ListEntry[] }>),
  /** Of Vietnam, unless a country is named. */
  getCities: get('hr', '/address/getCities', (countryId?: Id) => ({ countryId }), gives<{ data: City[] }>),
  getDistricts: get('hr', '/address/getDistricts', (cityId: Id) => ({ cityId }), gives<{ data: ListEntry[] }>),
  getWards: get('hr', '/address/getWards', (districtId: Id) => ({ districtId }), gives<{ data: ListEntry[] }>),
}
