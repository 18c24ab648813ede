/*
 * Defines the groups of a profile, each with its texts, its look and the route to its section, and
 * picks those that hold something for one person. `checkViewProfile` starts from that person's
 * setting records and keeps a group as soon as one readable record belongs to it. The link between
 * the two is `items`: its keys are turned into ids through `enumViewSetting` and compared with the
 * `itemId` of the records.
 */
import { isSameId } from '@/core/isSameId'
import type { IconName } from '@/kit/icons/Icon'
import { settingApp } from '@/kit/settingApp'
import type { RouteName } from '@/navigation/routes'
import { EGroupIdProfile, enumViewSetting } from '@/services/hr/profileItems'
import { linesOfGroup, seesEverything } from '@/services/hr/profileRights'
import type { ViewRights } from './useViewRights'

type ProfileGroup = {
  groupId: number
  title: string
  text: string
  icon: IconName
  color: string
  route: RouteName
  /** What its section shows. */
  items: (keyof typeof enumViewSetting)[]
}

/**
 * The group with this id has no fixed items, since each company defines its own.
 * `checkViewProfile` recognises it by the id and looks at `itemIdType` instead of `items`.
 */
const customFields = 11

/**
 * The order here is also the order of the result, because `filter` keeps it. An item that is in no
 * `items` list can't make a group appear, even if its record is active and readable.
 */
export const profileGroups: ProfileGroup[] = [
  {
    groupId: EGroupIdProfile.ProfileGeneralInfor,
    title: 'Thông tin chung',
    text: 'Lý lịch, giấy tờ và kênh liên lạc',
    icon: 'user',
    color: settingApp.blueSky,
    route: 'ProfileGeneralInformation',
    items: [
      'UserId',
      'StartDateWorking',
      'Mail',
      'FullName',
      'Gender',
      'Birthday',
      'Phone',
      'TaxCode',
      'Nation',
      'Religion',
      'Nationality',
      'PlaceOfBirth',
      'MaritalStatus',
      'Foreigner',
      'IdentityCard',
      'EmailPersonal',
      'Zalo',
      'Facebook',
      'Telegram',
    ],
  },
  {
    groupId: EGroupIdProfile.ProfileInformationWork,
    title: 'Thông tin công việc',
    text: 'Vị trí, lương, ngân hàng và bảo hiểm',
    icon: 'briefcase',
    color: settingApp.orange,
    route: 'ProfileInformationWork',
    items: [
      'Department',
      'Jobtitle',
      'Status',
      'WorkingFormType',
      'JobtitleLevel',
      'WorkingPlace',
      'JobtitlesPosition',
      'Management',
      'PointPC',
      'NumberOfLeave',
      'DescriptionJobtitle',
      'Wage',
      'Salary',
      'SalaryInsurance',
      'Bank',
      'MandatoryInsurancesFromDate',
      'MandatoryInsurancesInsuranceCode',
      'MandatoryInsurancesToDate',
      'MandatoryInsurancesIdNumberSocialInsu',
      'MandatoryInsurancesHospital',
      'MandatoryInsurancesFromDateUnitPay',
      'MandatoryInsurancesCityId',
      'MandatoryInsurancesCodeHospital',
    ],
  },
  {
    groupId: EGroupIdProfile.ProfileInformationAddress,
    title: 'Địa chỉ và liên hệ',
    text: 'Hộ khẩu, chỗ ở và liên hệ khẩn cấp',
    icon: 'home_line',
    color: settingApp.greenLigth,
    route: 'ProfileInformationAddress',
    items: [
      'PermanentResidence',
      'PermanentResidenceIdNumber',
      'PermanentResidenceStatusType',
      'CurrentAccommodation',
      'FamilieContact',
    ],
  },
  {
    groupId: 4,
    title: 'Thông tin gia đình',
    text: 'Người thân và người phụ thuộc',
    icon: 'users',
    color: settingApp.purple,
    route: 'ProfileFamilies',
    items: ['Families'],
  },
  {
    groupId: customFields,
    title: 'Thông tin khác',
    text: 'Các mục riêng của công ty',
    icon: 'list',
    color: settingApp.colorTertiary,
    route: 'ProfileCustomDataStack',
    items: [],
  },
]

/** The groups that hold something for this person. A company's own fields count also while they are switched off. */
export function checkViewProfile({
  settings,
  permissions,
  roles,
}: Pick<ViewRights, 'settings' | 'permissions' | 'roles'>) {
  // Skips the settings altogether, so it works without any records. The result is the shared array
  // itself, not a copy: a caller that sorted or changed it in place would change it for everyone.
  if (seesEverything(permissions, roles)) return profileGroups
  // Records of `type` 1 only allow a change and don't make anything visible, so they are dropped
  // before the groups are looked at.
  const seen = linesOfGroup(settings, enumViewSetting.Profile).filter(({ type }) => type === 0)
  // One match is enough. An active `Bank` record keeps group 2; with `status` 0 it doesn't. An own
  // field, with `itemIdType` 1, keeps group 11 at either status. `isSameId` is used because ids
  // can also come as text.
  return profileGroups.filter(({ groupId, items }) =>
    groupId === customFields
      ? seen.some(({ itemIdType }) => itemIdType === 1)
      : seen.some(({ itemId, status }) => status === 1 && items.some(key => isSameId(enumViewSetting[key], itemId))),
  )
}
