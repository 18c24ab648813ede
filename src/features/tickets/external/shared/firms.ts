import type { RouteName } from '@/navigation/routes'
import type { Id } from '@/services/hr/employee'
import { type Firm, orgOf } from '@/services/orgs'
import { useAppState } from '@/store'

/** The firms with screens of their own; "TKV" is everybody else. */
export type FirmCode = 'PXD' | 'WQT' | 'Korvo' | 'YV' | 'TD' | 'TKV'

/** Which lines of a customer's report are shown, and under which words. */
export type ReportLines = {
  /** "Xem thông tin" follows the customer's name. */
  hasInformation?: boolean
  hidesAnonymous?: boolean
  hasStars?: boolean
  text?: { label: string; missing: string }
  billLabel?: string
  hasPurchaseDate?: boolean
  storeLabel: string
  productsLabel: string
}

/** All that differs between the client firms. A screen asks this table, never which firm it serves. */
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
  /** The lines of the general block, and those of the Korvo block. */
  report: ReportLines
  korvoReport: ReportLines
  /** A department's own page shows its handlers the report. */
  hasReportInDepartment?: true
  /** The service wants all request types of a ticket, not its single `expectCode`. */
  hasSeveralExpects?: true
}

const report: ReportLines = {
  hasStars: true,
  text: { label: 'Nội dung phản ánh', missing: 'Không có nội dung phản ánh' },
  billLabel: 'Mã bill',
  storeLabel: 'Cửa hàng',
  productsLabel: 'Món được phản ánh',
}

const productReport: ReportLines = {
  hasInformation: true,
  text: report.text,
  storeLabel: 'Cửa hàng',
  productsLabel: 'Sản phẩm được phản ánh',
}

const korvoReport: ReportLines = { ...productReport, hidesAnonymous: true, text: undefined }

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
  report,
  korvoReport,
  storeLabel: 'Cửa hàng',
}

const byPriority: FirmProfile = {
  ...standard,
  searchPrompt: 'Tìm theo mã ticket',
  cardRow: 'priority',
  hasStars: false,
  showsPositions: true,
  report: productReport,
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
    korvoReport: { ...korvoReport, billLabel: 'Mã hoá đơn' },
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
    report: {
      ...productReport,
      text: { label: 'Nội dung', missing: 'Không có nội dung' },
      productsLabel: 'Sản phẩm liên quan',
    },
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
    report: { ...productReport, storeLabel: 'Cửa hàng/ Bộ phận' },
    alwaysHasMasterData: true,
    searchesAllDepartments: true,
  },
  DWE: {
    ...standard,
    report: { ...report, hasPurchaseDate: true, productsLabel: 'Sản phẩm liên quan' },
    cardRow: 'priority',
    followRow: 'priority',
  },
  MBR: {
    ...standard,
    korvoReport: { ...report, hidesAnonymous: true, productsLabel: productReport.productsLabel },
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
