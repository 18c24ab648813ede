/*
 * Builds the settings that say which profile items are visible and which may be changed, and hands
 * them to the client. The request code reads the same collection to accept, refuse or approve at
 * once, so form and decision follow one set of rules.
 */
import { enumViewSetting } from '../../src/services/hr/profileItems.ts'
import type { ViewSetting } from '../../src/services/hr/profileRights.ts'
import { profileViewOperations } from '../../src/services/hr/profileView.ts'
import { collection } from '../collection.ts'
import { answer } from '../service.ts'

/**
 * Ties the lists below to the enumeration, so a misspelt item fails to compile.
 */
type Key = keyof typeof enumViewSetting

/** Only HR and administrators see these. */
const hidden: Key[] = ['PointPC', 'SalaryInsurance']
/** HR alone decides on these. */
const fixed: Key[] = [
  'Profile',
  'UserId',
  'StartDateWorking',
  'Mail',
  'Department',
  'Jobtitle',
  'Status',
  'JobtitleLevel',
  'JobtitlesPosition',
  'Management',
  'NumberOfLeave',
  'Wage',
  'Salary',
  'MandatoryInsurancesFromDateUnitPay',
]
/** Nobody has to approve a change of these. */
const automatic: Key[] = ['Avatar', 'EmailPersonal', 'Facebook']

/** The fields that the company added itself. */
const customFieldIds = [901, 902, 903, 904, 905]

const line = { employeeViewSettingId: 1, status: 1, itemIdType: 0 }

/**
 * Each item has a row of type 0 for viewing and, unless it is fixed, one of type 1 for changing.
 * Mail has just the first; Avatar has both, the second with isAutomatic true.
 */
export const viewSettings = collection<ViewSetting & { id: number }>(() =>
  [
    ...(Object.entries(enumViewSetting) as [Key, number][]).flatMap(([key, itemId]) => {
      const status = hidden.includes(key) ? 0 : 1
      const change = { ...line, itemId, status, type: 1, isAutomatic: automatic.includes(key) }
      return [{ ...line, itemId, status, type: 0 }, ...(fixed.includes(key) ? [] : [change])]
    }),
    ...customFieldIds.flatMap(itemId => [0, 1].map(type => ({ ...line, itemId, type, itemIdType: 1 }))),
  ].map((setting, index) => ({ id: index + 1, ...setting })),
)

answer(profileViewOperations.getViewEmployee)(() => ({ data: viewSettings.all().map(({ id, ...setting }) => setting) }))
answer(profileViewOperations.getOrgHamburger)(() => ({ data: { isESignature: true } }))
