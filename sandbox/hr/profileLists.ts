/*
 * Holds the fixed choice lists of the profile forms and answers the operations that ask for them.
 * Ids are made from positions when the module loads, and a child's id contains its parent's.
 * Districts are therefore built from the places table first, wards from the districts, and a
 * lookup by parent needs nothing but arithmetic on the id.
 */
import { isSameId } from '../../src/core/isSameId.ts'
import { type ListEntry, profileListOperations as operations } from '../../src/services/hr/profileLists.ts'
import { jobTitles } from '../company.ts'
import { answer } from '../service.ts'

/** "a, b" as entries with the ids 1 and 2; under a parent with the id 7 they are 701 and 702. */
const entries = (names: string, parentId = 0): ListEntry[] =>
  names.split(', ').map((name, index) => ({ id: parentId * 100 + index + 1, name }))

/**
 * Ids follow the order of the names, so a name inserted in the middle renumbers all that come
 * after it. New names belong at the end. A name can't contain a comma followed by a space, since
 * the text is split there.
 */
export const religions = entries('Không, Phật giáo, Công giáo, Tin Lành, Cao Đài, Hòa Hảo, Hồi giáo')
export const ethnicities = entries('Kinh, Tày, Thái, Mường, Khmer, Hoa, Nùng, Mông, Dao, Gia Rai, Ê Đê, Chăm')
export const countries = entries('Việt Nam, Lào, Campuchia, Thái Lan, Singapore, Hàn Quốc, Nhật Bản, Pháp, Hoa Kỳ')
export const identityPlaces = entries(
  'Cục Cảnh sát quản lý hành chính về trật tự xã hội, Cục Cảnh sát đăng ký quản lý cư trú và dữ liệu quốc gia về dân cư, Bộ Công an, Cục Quản lý xuất nhập cảnh, Công an TP. Hồ Chí Minh, Công an TP. Hà Nội',
)
export const relationships = entries('Bố, Mẹ, Vợ, Chồng, Con, Anh, Chị, Em, Ông, Bà')
export const jobtitleLevels = entries('Nhân viên, Chuyên viên, Quản lý, Trưởng phòng, Giám đốc')
export const workingPlaces = entries('TP. Hồ Chí Minh, Hà Nội, Cần Thơ, Hải Phòng, Long An')
export const salaryRegions = entries('Vùng I, Vùng II, Vùng III, Vùng IV')
export const banks = entries(
  'Ngân hàng Bến Thành, Ngân hàng Hồng Hà, Ngân hàng Cửu Long, Ngân hàng Trường Sơn, Ngân hàng Sao Mai',
)
/**
 * Every bank gets these same five branches; only their ids differ by bank.
 */
const branches = 'Chi nhánh Sài Gòn, Chi nhánh Phú Nhuận, Chi nhánh Hà Nội, Chi nhánh Cần Thơ, Chi nhánh Hải Phòng'

/**
 * The order of cities and of the districts within them decides the ids below, so reordering
 * changes what a stored id refers to.
 */
const places: [city: string, code: string, wardsByDistrict: Record<string, string>][] = [
  [
    'TP. Hồ Chí Minh',
    '79',
    {
      'Quận 1': 'Phường Bến Nghé, Phường Bến Thành, Phường Đa Kao, Phường Tân Định',
      'Quận Phú Nhuận': 'Phường 1, Phường 2, Phường 7',
      'Quận Bình Thạnh': 'Phường 11, Phường 22, Phường 25',
    },
  ],
  [
    'Hà Nội',
    '01',
    {
      'Quận Hoàn Kiếm': 'Phường Hàng Bông, Phường Hàng Bạc, Phường Tràng Tiền',
      'Quận Cầu Giấy': 'Phường Dịch Vọng, Phường Nghĩa Tân, Phường Yên Hòa',
    },
  ],
  ['Cần Thơ', '92', { 'Quận Ninh Kiều': 'Phường Tân An, Phường Xuân Khánh', 'Quận Cái Răng': 'Phường Lê Bình' }],
  ['Hải Phòng', '31', { 'Quận Ngô Quyền': 'Phường Lạch Tray, Phường Cầu Đất' }],
  ['Long An', '80', { 'TP. Tân An': 'Phường 2, Phường Khánh Hậu', 'Huyện Bến Lức': 'Xã An Thạnh, Xã Mỹ Yên' }],
]

/** City 1 has the districts 101, 102 …, district 101 the wards 10101, 10102 … */
export const cities = places.map(([name, code], index) => ({ id: index + 1, name, code }))
/**
 * The district names are joined only to be split again by entries. Hà Nội is at index 1, so its
 * parent id is 2 and its districts become 201 and 202.
 */
export const districts = places.flatMap(([, , within], index) => entries(Object.keys(within).join(', '), index + 1))
/**
 * Both lists walk the places in the same order, so the ward text at an index belongs to the
 * district at that index. Index 3 is Quận Hoàn Kiếm with the id 201, whose wards become 20101 to
 * 20103.
 */
export const wards = places
  .flatMap(([, , within]) => Object.values(within))
  .flatMap((names, index) => entries(names, districts[index]!.id))

/**
 * Dropping the last two digits gives the parent: 20103 leads to 201, and 201 to 2. This holds as
 * long as a parent has at most 99 children.
 */
const under = (list: ListEntry[], parentId: string) => list.filter(({ id }) => isSameId(Math.floor(id / 100), parentId))

answer(operations.getReligion)(() => ({ data: religions }))
answer(operations.getEthnicity)(() => ({ data: ethnicities }))
answer(operations.getCountryList)(() => ({ data: countries }))
answer(operations.getEmployeeidentification)(() => ({ data: identityPlaces }))
answer(operations.getRelationships)(() => ({ data: relationships }))
answer(operations.getJobtitleList)(() => ({ data: jobTitles.map((name, index) => ({ id: index + 1, name })) }))
answer(operations.getJobtitleLevels)(() => ({ data: jobtitleLevels }))
answer(operations.getWorkingPlaces)(() => ({ data: workingPlaces }))
answer(operations.getSalaryRegions)(() => ({ data: salaryRegions }))
answer(operations.getBanks)(() => ({ data: banks }))
// Built on each call from the bank's id: bank 3 has the branches 301 to 305.
answer(operations.getBankBranches)(({ bankId }) => ({ data: entries(branches, Number(bankId)) }))
// Without a country the cities of Việt Nam are meant, which is the first country and so has the id
// 1. Other countries have none.
answer(operations.getCities)(({ countryId = '1' }) => ({ data: countryId === '1' ? cities : [] }))
answer(operations.getDistricts)(({ cityId }) => ({ data: under(districts, cityId) }))
answer(operations.getWards)(({ districtId }) => ({ data: under(wards, districtId) }))
