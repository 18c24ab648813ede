import type { ComponentType } from 'react'
import { formatTime } from '@/core/time/formatTime'
import { ERMRiskType, salaryTypeArray } from '@/services/tasks/risk/codes'
import type { RMIncidentRow } from '@/services/tasks/risk/records'
import { formatMoney } from '@/services/tasks/risk/rules'
import { LineItem } from '../shared/LineItem'

type Fields = ComponentType<{ order: RMIncidentRow }>

const dayOf = (date: string | undefined) => formatTime(date, 'DD/MM/YYYY', true)
const moneyOf = ({ money = -1 }: RMIncidentRow) => (money >= 0 ? formatMoney(money) : '')
const salariesOf = ({ salaryType = [] }: RMIncidentRow) => salaryType.map(index => salaryTypeArray[index]).join(', ')

const PodList: Fields = ({ order }) => (
  <>
    <LineItem label="Bưu cục" content={order.department?.name} />
    <LineItem label="Nhân viên" listEmployee={order.employees} />
    <LineItem label="Loại lương" content={salariesOf(order)} />
    <LineItem label="Nội dung" content={order.contentOfPOD} />
  </>
)

const TickLost: Fields = ({ order }) => (
  <>
    <LineItem label="Kho chịu trách nhiệm" content={order.department?.name} />
    <LineItem label="Giá trị đền bù" content={moneyOf(order)} />
    <LineItem label="Ngày tick mất" content={dayOf(order.dateLost)} />
    <LineItem label="Nhân viên chịu trách nhiệm" listEmployee={order.employees} />
  </>
)

const BackLogList: Fields = ({ order }) => (
  <>
    <LineItem label="Ngày chốt quá hạn" content={dayOf(order.timeExpired)} />
    <LineItem label="Tiền thu" content={moneyOf(order)} />
    <LineItem label="Kho chịu trách nhiệm" content={order.department?.name} />
    <LineItem label="Lý do" content={order.reason} />
  </>
)

const LosingParcel: Fields = ({ order }) => <LineItem label="Giá trị/COD" content={moneyOf(order)} />

const CheatSalary: Fields = ({ order }) => (
  <>
    <LineItem label="Bưu cục" content={order.department?.name} />
    <LineItem label="Nhân viên" listEmployee={order.employees} />
    <LineItem label="Loại lương" content={salariesOf(order)} />
    <LineItem label="Số tiền lương" content={moneyOf(order)} />
    <LineItem label="Lý do" content={order.reason} />
  </>
)

const Misappropriate: Fields = ({ order }) => (
  <>
    <LineItem label="Bưu cục" content={order.department?.name} />
    <LineItem label="Nhân viên" listEmployee={order.employees} />
    <LineItem label="Số tiền chiếm dụng" content={moneyOf(order)} />
    <LineItem label="Lý do" content={order.reason} />
  </>
)

const CheatSuspection: Fields = ({ order }) => (
  <>
    <LineItem label="Bưu cục" content={order.department?.name} />
    <LineItem label="Nhân viên" listEmployee={order.employees} />
    <LineItem label="Dấu hiệu gian lận" content={order.reason} />
  </>
)

/** What is known of each order of an incident. Other types have no orders to list. */
export const fieldsByType: Partial<Record<number, Fields>> = {
  [ERMRiskType.POD]: PodList,
  [ERMRiskType.TICK_LOST]: TickLost,
  [ERMRiskType.OUT_OF_DATE_OR_BACK_LOG]: BackLogList,
  [ERMRiskType.RELEASE_CODE]: LosingParcel,
  [ERMRiskType.LOSING_PARCEL]: LosingParcel,
  [ERMRiskType.CHEAT_SALARY]: CheatSalary,
  [ERMRiskType.APPROPRIATE]: Misappropriate,
  [ERMRiskType.CHEAT]: CheatSuspection,
}
