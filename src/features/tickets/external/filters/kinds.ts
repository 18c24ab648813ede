import type { FilterLines } from '@/kit/lists/filterLines'
import type { FirmProfile } from '../shared/firms'
import type { MasterData } from '../shared/masterData'
import { criteriaOf, followStates, handlingStatuses, type Manner } from './criteria'
import { type Criteria, customerOptions, type HandlingFilter } from './query'

export type Name = keyof Criteria

/** One filter of customer tickets. */
export type Kind = Manner & {
  picker: `Fillter_TFExternal_${'Ass' | 'Follow'}_Content${'' | '_PXD'}`
  /** From top to bottom. */
  lines: Name[]
  /** Handed to the list and known to the picker, but without a line. */
  others?: Name[]
  /** Their values alone leave "Đặt lại" off. */
  uncounted?: Name[]
  titles?: { [Line in Name]?: string }
  hasCustomerField?: true
  /** What a first filter begins with: what the tab shows that the user came from. */
  ofTab: (tab: string | undefined) => Criteria
  /** It does so again when another tab comes up. */
  watchesTab?: true
  /** Clearing this line forgets the tab. */
  tabLine: Name
}

const { notHandled, askedAgain, handled } = handlingStatuses

/** What a tab of handlings shows. */
export const handlingOfTab = (tab = 'not_completed'): Criteria => ({
  listStatus: [tab.endsWith('not_completed') ? notHandled : ['request', 'reopen'].includes(tab) ? askedAgain : handled],
})

/** What a tab of followed tickets shows. */
export const followedOfTab = (tab = 'doing'): Criteria => ({
  listStatus_Follow:
    tab === 'doing' ? [followStates.new, followStates.beingHandled] : [followStates.settled, followStates.complete],
})

const assign: Kind = {
  picker: 'Fillter_TFExternal_Ass_Content',
  lines: [
    'timeLine',
    'listStatus',
    'listDepartCheck',
    'listNote_Check',
    'listTypeCheck',
    'listStar',
    'listUserCheck',
    'listStore_Check',
    'listTags_Check',
    'listUser_Cs_Check',
  ],
  titles: { listStatus: 'Trạng thái' },
  hasCustomerField: true,
  takesEndAlone: true,
  ownLine: 'listDepartCheck',
  ofTab: handlingOfTab,
  tabLine: 'listStatus',
}

const follow: Kind = {
  picker: 'Fillter_TFExternal_Follow_Content',
  lines: [
    'listStatus_Follow',
    'timeLine',
    'timeLine_create',
    'listNote_Check',
    'listTypeCheck',
    'listSource_Check',
    'listStar',
    'listDepartCheck',
    'listStatus',
    'listUserCheck',
    'listUser_Create_Check',
    'listStore_Check',
    'listTags_Check',
    'listUser_Cs_Check',
  ],
  hasCustomerField: true,
  ofTab: followedOfTab,
  tabLine: 'listStatus_Follow',
}

const pxdLines: Name[] = [
  'listStatus',
  'listRecive_Check',
  'timeLine_create',
  'timeLine',
  'priority_Check',
  'listTypeCheck',
  'listSource_Check',
  'listStore_Check',
  'listTags_Check',
  'listUserCheck',
  'listUser_Create_Check',
]

const pxdOthers: Name[] = ['listStar', 'listDepartCheck']

const assignPxd: Kind = {
  picker: 'Fillter_TFExternal_Ass_Content_PXD',
  lines: ['listStatus_Ticket_Check', ...pxdLines],
  others: [...pxdOthers, 'listStatus_Follow'],
  uncounted: ['timeLine', 'listUserCheck', 'listUser_Create_Check'],
  readsAllPages: true,
  ownLine: 'listRecive_Check',
  ofTab: handlingOfTab,
  watchesTab: true,
  tabLine: 'listStatus_Follow',
}

const followPxd: Kind = {
  picker: 'Fillter_TFExternal_Follow_Content_PXD',
  lines: ['listStatus_Follow', ...pxdLines],
  others: pxdOthers,
  uncounted: ['listUserCheck', 'listUser_Create_Check'],
  readsAllPages: true,
  ofTab: followedOfTab,
  watchesTab: true,
  tabLine: 'listStatus_Follow',
}

export const kinds = {
  Fillter_TFExternal_Assign: assign,
  Fillter_TFExternal_Assign_PXD: assignPxd,
  Fillter_TFExternal_Follow: follow,
  Fillter_TFExternal_Follow_PXD: followPxd,
}

export const fieldsOf = ({ lines, others = [] }: Kind) => [...lines, ...others]

export function linesOf(kind: Kind, names: Name[], firm: FirmProfile, masterData: MasterData): FilterLines {
  const criteria = criteriaOf(firm, masterData, kind)
  return Object.fromEntries(
    names.map(name => [name, { ...criteria[name], title: kind.titles?.[name] ?? criteria[name].title }]),
  )
}

/** The list gets every field, also the empty ones. */
export const submissionOf = (kind: Kind, filter: HandlingFilter): HandlingFilter => ({
  ...Object.fromEntries(fieldsOf(kind).map(name => [name, name.startsWith('timeLine') ? null : []])),
  ...(kind.hasCustomerField && { optionCustomer: customerOptions[0], optionTextValue: '' }),
  ...filter,
})
