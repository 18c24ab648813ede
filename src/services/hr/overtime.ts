import type { AttachmentItem } from '../files/attachment.ts'
import { type Done, get, gives, type Page, post } from '../transport/operation.ts'
import type { Colleague, Id } from './employee.ts'

export const SCHEDULE_ARRAY = [
  { id: 1, name: 'Trong kế hoạch' },
  { id: 2, name: 'Ngoài kế hoạch' },
]

/** In the order in which they are offered. */
export const REASON_OVERTIME = [
  { id: 11, name: 'Theo kế hoạch công việc đã duyệt' },
  { id: 1, name: 'Phục vụ hoạt động bán hàng tại cửa hàng' },
  { id: 2, name: 'Phục vụ công việc liên quan đến hàng hóa' },
  { id: 3, name: 'Kiểm kê' },
  { id: 4, name: 'Phục vụ chương trình, sự kiện' },
  { id: 5, name: 'Công việc phát sinh gấp cho phòng ban/ BOD chỉ đạo' },
  { id: 6, name: 'Thực hiện báo cáo' },
  { id: 7, name: 'Họp' },
  { id: 8, name: 'Xử lý sự cố đột xuất' },
  { id: 9, name: 'Vận hành phát sinh của phòng ban' },
  { id: 10, name: 'Tăng cường sản xuất đột xuất' },
]

/** The only reason that needs no detail. */
export const plannedWork = 11

export const DROPDOWN_SCHEDULE_TYPE = [
  { id: 1, name: 'Có hưởng lương' },
  { id: 2, name: 'Quy đổi thành ngày phép' },
]

export const ARRAY_TIME_UNIT = [
  { id: 1, name: 'Tháng' },
  { id: 2, name: 'Năm' },
]

export const PAGE_SIZE = 20

/** A stage has only the first three. */
export const EOvertimeStatus = { waiting: 1, approved: 2, rejected: 3, cancelled: 4, firstPassed: 5, secondPassed: 6 }

export type OvertimePerson = Pick<Colleague, 'id' | 'zeniId' | 'fullName' | 'userId'>

export type ApproveRound = {
  status: number
  /** Empty where nobody is assigned. */
  approverId: number | null
  approver: Omit<OvertimePerson, 'userId'> | null
  approverNote?: string | null
  approverDate?: string | null
  /** `order`: 1 direct manager, 2 upper manager, 3 HR. The holders of the job title decide where nobody is assigned. */
  configRound?: { order: number; name: string; jobtitleId?: number | null } | null
}

/** What the employee fills in. Times are UTC, amounts hours. */
export type SignUp = {
  employeeId: number
  scheduleId: number
  signDate: string
  from: string
  to: string
  relaxTime: number
  actualTotal: number
  typeReason: number
  reasonDetail: string
  note: string
  followers: { employeeId?: number; employee?: OvertimePerson | null }[] | null
  files: AttachmentItem[] | null
}

export type OvertimeTicket = SignUp & {
  id: number
  status: number
  employee: OvertimePerson | null
  approveRounds: ApproveRound[] | null
  approvedDate?: string | null
  approvedFrom?: string | null
  approvedTo?: string | null
  approvedTotal?: number | null
  approveNote?: string | null
  /** One of `DROPDOWN_SCHEDULE_TYPE`; the two flags say which may be chosen. */
  typeApproveOT?: number | null
  isTypeApproveSalary?: boolean
  isTypeApproveLeave?: boolean
  /** One of `configSalaryOTs`, and its `value`. */
  typeOT?: Id | null
  salaryRate?: number | null
  /** The reader decides, and may correct the approved values. */
  isShowButtonManager?: boolean
  /** The reader decides on the ticket as it is. */
  isShowButtonRedirect?: boolean
  commentToken?: string
  createdBy: number
  createdAt: string
  /** Of a cancelled ticket: who cancelled it. */
  updatedBy: number
  updatedAt: string
}

export type BreakStep = { toHour: number; relaxHour: number }

/** What holds for one person on one day. */
export type OvertimeConfig = {
  employeeId: number
  /** An overlap with working time or leave is refused where it is checked, and queried elsewhere. */
  configTime?: { maxHour: number; timeUnit: number; isCheckShift: boolean; isCheckLeave: boolean } | null
  configTimeRelax?: BreakStep[] | null
  configSalaryOTs?: { id: number; name: string; value: number }[] | null
  /** Hours signed up in the quota's month or year. */
  total: number
  registers?: { id: number }[] | null
  isCreateOverTime?: boolean
}

/** Days are "YYYY-MM-DD"; statuses and ids are joined by commas. */
export type OvertimeCondition = {
  query: string
  from: string
  to: string
  status?: Id
  scheduleId?: number
  departmentId?: string
  employeeId?: string
}

const listOf = (name: string) =>
  get(
    'hr',
    `/overtime/${name}`,
    (condition: OvertimeCondition, page: number) => ({
      ...condition,
      page,
      page_size: PAGE_SIZE,
      sortBy: 'created_at_des',
    }),
    gives<Page<OvertimeTicket>>,
  )
const detailOf = (name: string) => get('hr', `/overtime/${name}`, (id: Id) => ({ id }), gives<{ data: OvertimeTicket }>)
/** The `message` of a refusal is the JSON text of `{ field, message }`. `force` accepts what was only queried. */
const forcible = <Body extends SignUp>(name: string) =>
  post('hr', `/overtime/${name}`, (body: Body, force: boolean = false) => ({ ...body, force }), gives<Done>)

/** Not in `VelmoraHr`, which loads before the home. */
export const overtimeOperations = {
  getMeSignOTConfig: get(
    'hr',
    '/overtimeConfig/getMeSignOTConfig',
    (day: string) => ({ day }),
    gives<{ data: OvertimeConfig }>,
  ),
  getSignOTConfigByEmployeeID: get(
    'hr',
    '/overtimeConfig/getSignOTConfigByEmployeeID',
    (day: string, employeeId: Id) => ({ day, employeeId }),
    gives<{ data: OvertimeConfig }>,
  ),
  getSignOTEmployeeList: listOf('getSignOTEmployeeList'),
  /** Status 1 is what waits for the user; 2 and 3 what they have handled. */
  getSignOTSupervisorList: listOf('getSignOTSupervisorList'),
  getDetailSignOT_employee: detailOf('getDetailSignOT_employee'),
  getDetailSignOT_supervisor: detailOf('getDetailSignOT_supervisor'),
  postCreateSignOT: forcible<SignUp>('postCreateSignOT'),
  putEditSignOTEmployee: forcible<OvertimeTicket>('putEditSignOTEmployee'),
  putSignOTApprove: forcible<OvertimeTicket>('putSignOTApprove'),
  putSignOTEmployee: post(
    'hr',
    '/overtime/putSignOTEmployee',
    (change: { id: number; status: number }) => change,
    gives<Done>,
  ),
}

/** The break and what is left of a period after it. Without steps the break stays, and isn't deducted. */
export function overtimeTotal(
  from: Date,
  to: Date,
  steps: BreakStep[] | null | undefined,
  relaxTime: number,
  decimals: number,
) {
  const round = (hours: number) => Math.round(hours * 10 ** decimals) / 10 ** decimals
  const hours = round(Math.abs(+to - +from) / 3_600_000)
  if (!steps?.length) return { relaxTime, total: hours }
  const notPassed = steps.findIndex(({ toHour }) => toHour > hours)
  const relaxHour = steps[(notPassed < 0 ? steps.length : notPassed) - 1]?.relaxHour ?? 0
  return { relaxTime: relaxHour, total: round(hours - relaxHour) }
}
