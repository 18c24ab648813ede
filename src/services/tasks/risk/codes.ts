import { twoWay } from '../ticketDepartment.ts'

type Option = { key: number; value: string }

export const ERMRiskType = twoWay({
  POD: 1,
  TICK_LOST: 2,
  OUT_OF_DATE_OR_BACK_LOG: 3,
  /** Misappropriation: only the person in charge and the administrators see to its followers. */
  APPROPRIATE: 4,
  RELEASE_CODE: 5,
  LOSING_PARCEL: 6,
  CHEAT_SALARY: 7,
  CHEAT: 8,
  CRACKY: 9,
})

export const riskTypes: Option[] = [
  { key: ERMRiskType.POD, value: 'Sai chứng từ giao hàng (POD)' },
  { key: ERMRiskType.TICK_LOST, value: 'Đơn báo mất' },
  { key: ERMRiskType.OUT_OF_DATE_OR_BACK_LOG, value: 'Đơn quá hạn, tồn kho' },
  { key: ERMRiskType.APPROPRIATE, value: 'Chiếm dụng' },
  { key: ERMRiskType.RELEASE_CODE, value: 'Xả mã' },
  { key: ERMRiskType.LOSING_PARCEL, value: 'Thất lạc bưu kiện' },
  { key: ERMRiskType.CHEAT_SALARY, value: 'Gian lận lương' },
  { key: ERMRiskType.CHEAT, value: 'Nghi ngờ gian lận' },
  { key: ERMRiskType.CRACKY, value: 'Hàng hư hỏng' },
]

/** The incident concerns one order. */
export const singleRiskType: number[] = [ERMRiskType.CRACKY]

/** Their orders are followed by the total of the money. */
export const checkTypeMoneyArr: number[] = [
  ERMRiskType.TICK_LOST,
  ERMRiskType.OUT_OF_DATE_OR_BACK_LOG,
  ERMRiskType.APPROPRIATE,
  ERMRiskType.RELEASE_CODE,
  ERMRiskType.LOSING_PARCEL,
  ERMRiskType.CHEAT_SALARY,
]

/** How departments answer. */
export const groupIncident = {
  /** Once for the whole ticket. */
  oneIncident: 1,
  /** For each of their own orders: agreed, or not and why. */
  multilineIncident: 2,
  /** In their own words, for each order of the ticket. */
  multilineIncidentExplain: 3,
} as const

/** Orders on one page of a table or of a conclusion. */
export const numberItemOfPage = 10

export const salaryTypeArray = [
  'Lương cơ bản',
  'Lương giao hàng',
  'Lương lấy hàng',
  'Thưởng năng suất',
  'Phụ cấp xăng xe',
]

export const statusHandlingTicket = { unexplained: 1, explained: 2, askForExplanation: 3 } as const
export const statusHandling: Record<number, string> = {
  1: 'Chưa giải trình',
  2: 'Đã giải trình',
  3: 'YC giải trình lại',
}
/** Behind white text. */
export const statusHandlingColor: Record<number, string> = { 1: '#5B6478', 2: '#087B51', 3: '#A65100' }
export const status_Handling: Option[] = [1, 3, 2].map(key => ({ key, value: statusHandling[key]! }))

export const enumStatusRMTicket = { waiting: 1, handling: 2, complete: 4 } as const
export const statusRMTicket: Record<number, string> = { 1: 'Chờ tiếp nhận', 2: 'Đang xử lý', 4: 'Đã hoàn tất' }
export const statusRMTicketColor: Record<number, string> = { 1: '#A65100', 2: '#275FBC', 4: '#087B51' }
export const votingStatus: Option[] = [1, 2, 4].map(key => ({ key, value: statusRMTicket[key]! }))

/** Who inside the company is responsible. */
export const ERMConclusionInternalType = twoWay({ NONE: 0, DEPARTMENT: 1, PERSONAL: 2 })
export const responsibility: Option[] = [
  { key: ERMConclusionInternalType.DEPARTMENT, value: 'Cả bộ phận' },
  { key: ERMConclusionInternalType.PERSONAL, value: 'Cá nhân' },
]

export const ERMConclusionType = twoWay({ INTERNAL: 1, EXTERNAL: 2 })
export const ERMArrearsConclusionType = twoWay({ NONE: 0, NOT_HIGH: 1, HIGH: 2 })
export const arrearsTypes: Option[] = [
  { key: ERMArrearsConclusionType.NOT_HIGH, value: 'Mức thường' },
  { key: ERMArrearsConclusionType.HIGH, value: 'Mức cao' },
]

export const ERMPartnerType = twoWay({
  NONE: 0,
  NORTHERN_TRANSPORT_SUPPLIER: 1,
  SOUTHERN_TRANSPORT_SUPPLIER: 2,
  ON_DEMAND_CARRIER: 3,
  FREELANCER: 4,
  AIR_SUPPLIER: 5,
})
export const partnerTypes: Option[] = [
  { key: ERMPartnerType.NORTHERN_TRANSPORT_SUPPLIER, value: 'Nhà vận chuyển miền Bắc' },
  { key: ERMPartnerType.SOUTHERN_TRANSPORT_SUPPLIER, value: 'Nhà vận chuyển miền Nam' },
  { key: ERMPartnerType.ON_DEMAND_CARRIER, value: 'Đơn vị giao hàng theo chuyến' },
  { key: ERMPartnerType.FREELANCER, value: 'Cộng tác viên giao hàng' },
  { key: ERMPartnerType.AIR_SUPPLIER, value: 'Nhà vận chuyển hàng không' },
]

export const conclusionStatus: Option[] = [
  { key: 1, value: 'Chưa kết luận' },
  { key: 2, value: 'Đã kết luận' },
]

export const priorities: Option[] = [
  { key: 1, value: 'Khẩn cấp' },
  { key: 2, value: 'Cao' },
  { key: 3, value: 'Bình thường' },
]

/** How far the explanation of one order has come. Those with "Error" are shown with a warning. */
export const ctStatusDeadline = {
  confirmNow: 1,
  unexplainedError: 2,
  askForExplanation: 3,
  askForExplanationError: 4,
  explained: 5,
  explainedError: 6,
  agreeError: 7,
  doNotAgreeError: 8,
} as const

/** Whether a department has to add to a conclusion who was responsible; 0 where nobody has asked. */
export const EConfirmation = {
  responsibilityInformation: 1,
  responConfirm: 2,
  responConfirmDealine: 3,
  deprtResponConfirm: 4,
} as const

export const ETypeTabDetail = { Own: 1, Other: 2 } as const

/** Which list a filter returns to. The service knows the lists by these numbers too. */
export const listTypeIndex = { assignedVote: 0, backLog: 1 } as const
/** The followed list's. */
export const followingListType = 2
