import { isSameId } from '../../../core/isSameId.ts'
import { formatNumber } from '../../../core/text/formatNumber.ts'
import { type DateValue, dayjs } from '../../../core/time/day.ts'
import { formatTime } from '../../../core/time/formatTime.ts'
import type { Colleague, Id } from '../../hr/employee.ts'
import { checkRoleWithUserPermission } from '../../permissions.ts'
import {
  arrearsTypes,
  ctStatusDeadline,
  ERMRiskType,
  enumStatusRMTicket,
  groupIncident,
  responsibility,
  riskTypes,
  singleRiskType,
  statusHandlingTicket,
} from './codes.ts'
import type { RMExplanation, RMHandleableDepartment, RMIncidentRow, RMTicket } from './records.ts'

const { POD, TICK_LOST, OUT_OF_DATE_OR_BACK_LOG, APPROPRIATE, RELEASE_CODE, LOSING_PARCEL } = ERMRiskType
const { unexplained, explained, askForExplanation } = statusHandlingTicket

export function checkGroupIncident(riskType: number | undefined) {
  if (!riskType) return undefined
  if (singleRiskType.includes(riskType)) return groupIncident.oneIncident
  const isAgreed = ([POD, TICK_LOST, OUT_OF_DATE_OR_BACK_LOG] as number[]).includes(riskType)
  return isAgreed ? groupIncident.multilineIncident : groupIncident.multilineIncidentExplain
}

/** One explanation, and one answer about responsibility, covers all orders of a department. */
export const isPeculiarity = (riskType: number | undefined) => riskType === RELEASE_CODE || riskType === LOSING_PARCEL

/** Whether departments explain order by order. */
export const isMultiOrder = (riskType: number | undefined) =>
  !!riskType && checkGroupIncident(riskType) !== groupIncident.oneIncident && !isPeculiarity(riskType)

export const riskTypeLabel = (riskType: number | undefined) => riskTypes.find(({ key }) => key === riskType)?.value

/** Times of the service without a zone are UTC. */
export const utcMilliseconds = (time: DateValue) => (time ? dayjs.utc(time).valueOf() : 0)

export const checkDeadlineDepartment = (deadline: string | undefined, now = Date.now()) =>
  !!deadline && utcMilliseconds(deadline) < now

/** What has been explained is never late. */
export const checkDeadline = (status: number | undefined, deadline: string | undefined, now?: number) =>
  status !== explained && checkDeadlineDepartment(deadline, now)

export function checkStatusDeadline(status: number | undefined, isLate: boolean) {
  if (status === explained) return ctStatusDeadline.explained
  if (status === askForExplanation) {
    return isLate ? ctStatusDeadline.askForExplanationError : ctStatusDeadline.askForExplanation
  }
  return isLate ? ctStatusDeadline.unexplainedError : ctStatusDeadline.confirmNow
}

/** The latest explanation that the risk team has rejected and that is still to be given again. */
export const getExplanationResultLast = (explanations: RMExplanation[] | null | undefined, status: number) =>
  status === askForExplanation
    ? explanations
        ?.filter(one => one.status === status)
        .flatMap(({ results }) => (results ?? []).filter(({ isReject }) => isReject))
        .sort((a, b) => utcMilliseconds(b.rejectedAt) - utcMilliseconds(a.rejectedAt))[0]
    : undefined

/** Whether a department is one of those for which the user may answer. */
export const isHandledBy = (allowHandleDeparts: Id[], { departmentId }: RMHandleableDepartment) =>
  allowHandleDeparts.some(id => isSameId(id, departmentId))

/** The departments for which the user may still explain: "Giải trình ngay" offers exactly these. */
export const departmentsToExplain = (ticket: RMTicket, allowHandleDeparts: Id[], now?: number) =>
  (ticket.handleableDepartments ?? []).filter(
    department =>
      (department.status === unexplained || department.status === askForExplanation) &&
      !checkDeadline(department.status, department.deadline, now) &&
      isHandledBy(allowHandleDeparts, department),
  )

export type RMTab = 'one' | 'two' | 'three' | 'four'

/** The tabs of a ticket for somebody who may handle these of its departments, and the one that opens first. */
export function tabsOf(ticket: RMTicket | undefined, allowHandleDeparts: Id[], tabIndex?: RMTab) {
  const departments = ticket?.handleableDepartments
  const choose = (keys: RMTab[], usual: RMTab, wanted = tabIndex) => ({
    keys,
    first: wanted && keys.includes(wanted) ? wanted : usual,
  })
  if (departments?.length && !allowHandleDeparts.length) {
    return choose(['one', 'three', 'four'], 'one', tabIndex === 'two' ? 'three' : tabIndex)
  }
  if (departments && !departments.length) return choose(['one', 'four'], 'one')
  return choose(['one', 'two', 'three', 'four'], 'two')
}

type Roles = readonly string[] | string | null | undefined

/** A role counts only as a whole: "admin.reader" is none of these. */
export const isRiskAdmin = (roles: Roles) =>
  checkRoleWithUserPermission([roles ?? []].flat(), ['admin', 'rm_api.admin'])

const isInCharge = ({ packageReceiving }: RMTicket, me: Pick<Colleague, 'zeniId'>) =>
  isSameId(packageReceiving?.user_Id, me.zeniId)

/** Whether the user may deal with a ticket's followers, as far as its risk type decides. */
export const checkMisAppropriate = (ticket: RMTicket, me: Pick<Colleague, 'zeniId'>, roles: Roles) =>
  ticket.formData?.riskType !== APPROPRIATE || isInCharge(ticket, me) || isRiskAdmin(roles)

/** Finished tickets take no more comments. */
export const isComplete = ({ status }: RMTicket) => status === enumStatusRMTicket.complete

const labelIn = (options: { key: number; value: string }[], wanted: number | undefined) =>
  options.find(({ key }) => key === wanted)?.value ?? ''
export const getInternalTypeSelection = (value: number | undefined) => labelIn(responsibility, value)
export const getArrearConclusionTypeSelection = (value: number | undefined) => labelIn(arrearsTypes, value)

/** What the orders are worth together. Of some nobody knows it. */
export const totalMoney = (orders: RMIncidentRow[]) =>
  orders.reduce((sum, { money }) => sum + Math.max(money ?? 0, 0), 0)

export const formatMoney = (amount: number) => `${formatNumber(amount)} đ`
/** What an order is worth; nothing where nobody knows it. */
export const moneyOf = ({ money }: Pick<RMIncidentRow, 'money'>) =>
  typeof money === 'number' && money >= 0 ? formatMoney(money) : ''
export const formatTimeRM = (time: DateValue) => formatTime(time, 'DD/MM/YYYY HH:mm', true)
