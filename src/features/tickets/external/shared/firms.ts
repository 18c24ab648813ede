import type { RouteName } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import { type Firm, orgOf } from '@/services/orgs'
import { useAppState } from '@/store'

/** The firms with screens of their own; "TKV" is everybody else. */
export type FirmCode = 'PXD' | 'WQT' | 'Korvo' | 'YV' | 'TD' | 'TKV'

/**
 * What differs between the client firms; the words of their reports stand in `reportLines.ts`. A screen asks these tables,
 * never which firm it serves.
 */
export type FirmProfile = {
  org_name: FirmCode
  listTitle: string
  searchPrompt: string
  card: 'standard' | 'Korvo' | 'PXD'
  /** The standard card's line under the title. */
  cardRow: 'rating' | 'yellowRating' | 'priority'
  /** The same line on the card of a followed ticket. */
  followRow: FirmProfile['cardRow'] | 'priorityOrDash'
  filterRoute: RouteName
  followFilterRoute: RouteName
  departmentRoute: RouteName
  ticketRoute: RouteName
  /** What the cards of followed tickets open. */
  followedTicketRoute: RouteName
  /** Customers give stars. */
  hasStars: boolean
  /** What the `note` field is called without master data. */
  noteLabel: string
  storeLabel: string
  /** Master data is loaded whatever the setting says. */
  alwaysHasMasterData?: true
  /** A search names no departments unless the filter has chosen some. */
  searchesAllDepartments?: true
  /** People to pick are shown with job title and department. */
  showsPositions?: true
  /** A department's own page shows its handlers the report. */
  hasReportInDepartment?: true
  /** The service wants all request types of a ticket, not its single `expectCode`. */
  hasSeveralExpects?: true
}

const standard: FirmProfile = {
  org_name: 'TKV',
  listTitle: 'Ticket được gán',
  searchPrompt: 'Tìm theo mã ticket hoặc mã bill',
  card: 'standard',
  cardRow: 'rating',
  followRow: 'rating',
  filterRoute: 'Fillter_TFExternal_Assign',
  followFilterRoute: 'Fillter_TFExternal_Follow',
  departmentRoute: 'DetailTicketDepart',
  ticketRoute: 'DetailTicketExternal',
  followedTicketRoute: 'DetailTicketExternal',
  hasStars: true,
  noteLabel: 'Độ ưu tiên',
  storeLabel: 'Cửa hàng',
}

const byPriority: FirmProfile = {
  ...standard,
  searchPrompt: 'Tìm theo mã ticket',
  cardRow: 'priority',
  hasStars: false,
  showsPositions: true,
  hasReportInDepartment: true,
}

const firms: Record<Firm | 'TKV', FirmProfile> = {
  TKV: standard,
  PXD: {
    ...standard,
    org_name: 'PXD',
    listTitle: 'Ticket gán bộ phận tôi',
    searchPrompt: 'Tìm theo mã ticket, mã đơn hàng',
    card: 'PXD',
    filterRoute: 'Fillter_TFExternal_Assign_PXD',
    followFilterRoute: 'Fillter_TFExternal_Follow_PXD',
    departmentRoute: 'DetailTicketDepart_PXD',
    ticketRoute: 'DetailTicketExternal_PXD',
    followedTicketRoute: 'DetailTicketExternal_PXD',
    hasStars: false,
    storeLabel: 'Bưu cục',
  },
  Korvo: {
    ...standard,
    org_name: 'Korvo',
    hasSeveralExpects: true,
    card: 'Korvo',
    ticketRoute: 'DetailTicketExternalKorvo',
    hasStars: false,
  },
  WQT: {
    ...byPriority,
    org_name: 'WQT',
    followRow: 'priority',
    hasSeveralExpects: true,
  },
  YV: {
    ...byPriority,
    org_name: 'YV',
    followRow: 'priorityOrDash',
    hasSeveralExpects: true,
    alwaysHasMasterData: true,
  },
  TD: {
    ...byPriority,
    org_name: 'TD',
    storeLabel: 'Cửa hàng/ Bộ phận',
    alwaysHasMasterData: true,
    searchesAllDepartments: true,
  },
  DWE: {
    ...standard,
    cardRow: 'priority',
    followRow: 'priority',
  },
  MBR: {
    ...standard,
    cardRow: 'yellowRating',
    followRow: 'yellowRating',
    noteLabel: 'Ghi chú',
  },
  LUF: { ...standard, cardRow: 'yellowRating', followRow: 'yellowRating' },
}

export type FirmName = keyof typeof firms

export const firmNameOf = (orgId: Id | null | undefined): FirmName => orgOf(orgId).firm ?? 'TKV'

export const firmOf = (orgId: Id | null | undefined) => firms[firmNameOf(orgId)]

export const check_orgid = (orgId: Id | null | undefined) => firmOf(orgId).org_name

/** The signed-in employee's firm. */
export const useFirm = () => firmOf(useAppState(state => state.app.colleague?.orgId))
