/*
 * Keeps one table of the profile's items and derives from it a list to search and a map from each
 * item's key to its number. A change request becomes a label in steps: its number is normalised,
 * the item is found in that list, and then a part inside the item is found by field name. Settings
 * and requests are matched by these numbers, so changing one here shifts those lookups too. The
 * fixed choices for contact channels, work status, gender and marriage have numberings of their
 * own.
 */
import type { ProfileChangeRequest } from './profileRequest.ts'

/**
 * Each key must equal its value: `TypeView` is made from the keys, while other code assigns the
 * values to it.
 */
export const enumTypeView = {
  inputView: 'inputView',
  option: 'option',
  date: 'date',
  checkBox: 'checkBox',
  search: 'search',
  image: 'image',
} as const
type TypeView = keyof typeof enumTypeView

/** An item of the employee profile: HR's number of it, its label, how it is typed in and HR's name of the field. */
export type ProfileItem = { type: number | string; name: string; typeView: TypeView; dataField: string }
/**
 * Numbers of parts count only within their parent: 1 is the paper's number under 17 but the
 * contact's name under 49.
 */
type ItemWithParts = ProfileItem & { child?: ProfileItem[] }

const item = (type: number, name: string, dataField: string, typeView: TypeView = 'inputView'): ItemWithParts => ({
  type,
  name,
  typeView,
  dataField,
})

/**
 * Numbers must be unique, because lookups take the first match. Field names needn't be: `address`
 * serves 45 and 48, and `families` 49 and 50, so find an item by its number. 2 is left out here
 * since `enumViewSetting` gives it to the whole profile.
 */
const items = {
  Avatar: item(1, 'Ảnh đại diện', 'photo', 'image'),
  UserId: item(3, 'Mã nhân viên', 'userId'),
  StartDateWorking: item(4, 'Ngày bắt đầu làm việc', 'fromDate', 'date'),
  Mail: item(5, 'Email nhân viên', 'email'),
  FullName: item(6, 'Họ và tên', 'fullName'),
  Gender: item(7, 'Giới tính', 'gender', 'option'),
  Birthday: item(8, 'Ngày sinh', 'birthday', 'date'),
  Phone: item(9, 'Số điện thoại', 'phone'),
  TaxCode: item(10, 'Mã số thuế cá nhân', 'taxCode'),
  Nation: item(11, 'Dân tộc', 'ethnicityId', 'search'),
  Religion: item(12, 'Tôn giáo', 'religionId', 'search'),
  Nationality: item(13, 'Quốc tịch', 'nationalityId', 'search'),
  PlaceOfBirth: item(14, 'Nơi sinh', 'placeOfBirth'),
  MaritalStatus: item(15, 'Tình trạng hôn nhân', 'maritalStatus', 'option'),
  Foreigner: item(16, 'Là lao động nước ngoài', 'isForeigner', 'checkBox'),
  IdentityCard: { ...item(17, 'Giấy tờ tùy thân', 'identityCard'), child: [item(1, 'Số giấy tờ', 'idNumber')] },
  EmailPersonal: item(18, 'Email cá nhân', 'personalEmail'),
  Zalo: item(19, 'Zalo', 'zalo'),
  Facebook: item(20, 'Facebook', 'facebook'),
  Telegram: item(21, 'Telegram', 'telegram'),
  Department: item(22, 'Đơn vị công tác', 'departmentId', 'search'),
  Jobtitle: item(23, 'Vị trí công việc', 'jobtitleId', 'search'),
  Status: item(24, 'Trạng thái làm việc', 'workingType', 'search'),
  WorkingFormType: item(25, 'Hình thức làm việc', 'workingFormType', 'search'),
  JobtitleLevel: item(26, 'Cấp bậc', 'jobtitleLevelId', 'search'),
  WorkingPlace: item(27, 'Nơi làm việc', 'workingPlace', 'search'),
  JobtitlesPosition: item(28, 'Chức danh', 'jobPositionId', 'search'),
  Management: item(29, 'Quản lý trực tiếp', 'managerId', 'search'),
  PointPC: item(30, 'Điểm PC', 'pointPC'),
  NumberOfLeave: item(31, 'Số ngày phép ( theo năm )', 'numberOfLeave'),
  DescriptionJobtitle: item(32, 'Mô tả công việc', 'descriptionJob'),
  Wage: item(33, 'Vùng lương', 'salaryRegion', 'search'),
  Salary: item(34, 'Lương cơ bản (VND)', 'salaryUnit'),
  SalaryInsurance: item(35, 'Lương đóng Bảo Hiểm (VND)', 'salaryForInsurance'),
  Bank: item(36, 'Tài khoản ngân hàng', 'bankAccount'),
  MandatoryInsurancesFromDate: item(37, 'Ngày tham gia bảo hiểm', 'fromDate', 'date'),
  MandatoryInsurancesInsuranceCode: item(38, 'Mã số BHXH', 'numberCardInsu'),
  MandatoryInsurancesToDate: item(39, 'Ngày hết hạn', 'toDate', 'date'),
  MandatoryInsurancesIdNumberSocialInsu: item(40, 'Số sổ BHXH', 'idNumberSocialInsu'),
  MandatoryInsurancesHospital: item(41, 'Nơi đăng ký khám chữa bệnh', 'hospital'),
  MandatoryInsurancesFromDateUnitPay: item(42, 'Mức đóng bảo hiểm (%)', 'percent'),
  MandatoryInsurancesCityId: item(43, 'Mã tỉnh cấp - Thành Phố', 'cityId', 'search'),
  MandatoryInsurancesCodeHospital: item(44, 'Mã số nơi khám chữa bệnh', 'codeHospital'),
  PermanentResidence: item(45, 'Hộ khẩu thường trú', 'address'),
  PermanentResidenceIdNumber: item(46, 'Số sổ hộ khẩu', 'idNumber'),
  PermanentResidenceStatusType: item(47, 'Là chủ hộ', 'statusType', 'checkBox'),
  CurrentAccommodation: item(48, 'Chỗ ở hiện nay', 'address'),
  FamilieContact: {
    ...item(49, 'Liên hệ khẩn cấp', 'families'),
    child: [
      item(1, 'Họ và tên', 'name'),
      item(2, 'Mối quan hệ', 'relationshipId', 'search'),
      item(3, 'Số điện thoại', 'phone'),
      item(4, 'Email', 'email'),
      item(5, 'Địa chỉ', 'street'),
    ],
  },
  Families: item(50, 'Người thân', 'families'),
  FamilieFullName: item(51, 'Họ và tên người thân', 'name'),
}

/**
 * Parts stay inside their parents and the group number 2 is absent, so a search of this list for
 * either finds no such entry.
 */
export const listSettingName: ItemWithParts[] = Object.values(items)

/** HR's numbers by name. `Profile` is the group that holds all the others. */
export const enumViewSetting = {
  Profile: 2,
  ...(Object.fromEntries(Object.entries(items).map(([key, { type }]) => [key, type])) as Record<
    keyof typeof items,
    number
  >),
}

/** A relative is filed under either of two numbers. */
export const requestedItem = ({ ItemId }: Pick<ProfileChangeRequest, 'ItemId'>) =>
  Number(ItemId) === enumViewSetting.FamilieFullName ? enumViewSetting.Families : Number(ItemId)

/** "Giấy tờ tùy thân: Số giấy tờ". Empty for a field that the company added. */
export function requestedName(request: ProfileChangeRequest) {
  // This has to come before the lookup, since `ItemId` is then the id of the company's field and
  // may equal one of HR's numbers: a custom field 12 would otherwise be called "Tôn giáo".
  if (/^employeecustomfield_/.test(request.dataField)) return ''
  // `requestedItem` returns a number, so an `ItemId` of "17" matches 17 under strict equality, and
  // 51 finds the item of 50.
  const item = listSettingName.find(({ type }) => type === requestedItem(request))
  // Item 49 with `phone` gives "Liên hệ khẩn cấp: Số điện thoại"; with `families` no part matches
  // and the item's name stands alone.
  const part = item?.child?.find(({ dataField }) => dataField === request.dataField)
  // Dropping missing names avoids a dangling colon, and makes an unknown number give empty text.
  return [item?.name, part?.name].filter(Boolean).join(': ')
}

/** The sections from which a change is asked for. The profile screen itself says 0. */
export const EGroupIdProfile = {
  ProfileGeneralInfor: 1,
  ProfileInformationWork: 2,
  ProfileInformationAddress: 3,
} as const

/**
 * Not the item numbers: Telegram is 1 here and 21 among the items. `getChanelName` compares these
 * strictly with `typeId`.
 */
export const EContactChannel = { TELEGRAM: 1, ZALO: 2, FACEBOOK: 3 } as const

/**
 * Values must stay unique, or the reverse lookup in `statusWorking` would keep only the last name
 * of a number. 12 has no name, so looking it up gives undefined.
 */
const statusByName = {
  NONE: 0,
  EMPLOYEE_WORKING: 1,
  EMPLOYEE_TEMPORARY_MATERNITY_LEAVE: 2,
  EMPLOYEE_TEMPORARY_MILITARY_LEAVE: 3,
  EMPLOYEE_TEMPORARY_OTHER_LEAVE: 4,
  EMPLOYEE_INTERSHIP: 5,
  EMPLOYEE_PROBATION: 6,
  EMPLOYEE_SUSPENDED: 7,
  EMPLOYEE_RETIREMENT: 8,
  EMPLOYEE_FIRED: 9,
  EMPLOYEE_NOT_WORKING: 10,
  EMPLOYEE_NOT_OTHER_WORKING: 11,
  EMPLOYEE_ACTING: 13,
  EMPLOYEE_APPRENTICE: 14,
} as const

/** A name gives its number, and a number its name. */
export const statusWorking: typeof statusByName & Record<number, string> = {
  ...Object.fromEntries(Object.entries(statusByName).map(([name, value]) => [value, name])),
  ...statusByName,
}

// HR mixes numbers and texts in these two: compare their values as text.
export const listGender = [
  { value: 1, name: 'Nam' },
  { value: '0', name: 'Nữ' },
]
/**
 * A status of 0 as a number isn't strictly equal to '0' here, but `String(0)` is.
 */
export const listMarital = [
  { value: 1, name: 'Đã kết hôn' },
  { value: '0', name: 'Độc thân' },
]

/**
 * Only a part of the statuses: `getName` on this list gives empty text for the others, such as 9.
 */
export const lstWorkingType: { id: number; name: string }[] = [
  { id: statusWorking.EMPLOYEE_WORKING, name: 'Chính thức' },
  { id: statusWorking.EMPLOYEE_INTERSHIP, name: 'Thực tập' },
  { id: statusWorking.EMPLOYEE_PROBATION, name: 'Thử việc' },
  { id: statusWorking.EMPLOYEE_ACTING, name: 'Thử vai' },
  { id: statusWorking.EMPLOYEE_APPRENTICE, name: 'Học việc' },
]
/**
 * Numbered apart from `statusWorking`: 2 is part-time here and maternity leave there.
 */
export const lstFromWorking = [
  { id: 1, name: 'Toàn thời gian' },
  { id: 2, name: 'Bán thời gian' },
  { id: 3, name: 'Cộng tác viên' },
]
