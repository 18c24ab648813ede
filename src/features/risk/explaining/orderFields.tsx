/*
 * Maps risk types to the facts shown for their orders. Each small component takes one order and
 * lays out labelled facts through `RiskFact` and `PeopleFact`; `fieldsByType` picks the component
 * by risk type, and a type without an entry gives undefined, which the caller has to handle.
 * Several types show the same field of an order under different labels, so a label alone doesn't
 * tell where its value comes from.
 */
import type { ComponentType } from 'react'
import { formatTime } from '@/core/time/formatTime'
import { ERMRiskType, salaryTypeArray } from '@/services/tasks/risk/codes'
import type { RMIncidentRow } from '@/services/tasks/risk/records'
import { moneyOf } from '@/services/tasks/risk/rules'
import { PeopleFact, RiskFact } from '../shared/RiskFact'

type Fields = ComponentType<{ order: RMIncidentRow }>

const dayOf = (date: string | undefined) => formatTime(date, 'DD/MM/YYYY', true)
/**
 * `salaryType` holds indexes into `salaryTypeArray`. An index beyond the array turns into an empty
 * piece in the joined text, and a missing list gives undefined.
 */
const salariesOf = ({ salaryType }: RMIncidentRow) => salaryType?.map(index => salaryTypeArray[index]).join(', ')

const PodList: Fields = ({ order }) => (
  <>
    <RiskFact label="Bưu cục" text={order.department?.name} />
    <PeopleFact label="Nhân viên" people={order.employees} />
    <RiskFact label="Loại lương" text={salariesOf(order)} />
    <RiskFact label="Nội dung" text={order.contentOfPOD} />
  </>
)

/**
 * The amount from `moneyOf` is labelled as compensation here; other types call it money collected,
 * salary or COD.
 */
const TickLost: Fields = ({ order }) => (
  <>
    <RiskFact label="Kho chịu trách nhiệm" text={order.department?.name} />
    <RiskFact label="Giá trị đền bù" text={moneyOf(order)} />
    <RiskFact label="Ngày tick mất" text={dayOf(order.dateLost)} />
    <PeopleFact label="Nhân viên chịu trách nhiệm" people={order.employees} />
  </>
)

const BackLogList: Fields = ({ order }) => (
  <>
    <RiskFact label="Ngày chốt quá hạn" text={dayOf(order.timeExpired)} />
    <RiskFact label="Tiền thu" text={moneyOf(order)} />
    <RiskFact label="Kho chịu trách nhiệm" text={order.department?.name} />
    <RiskFact label="Lý do" text={order.reason} />
  </>
)

/**
 * Serves two types in `fieldsByType`, `RELEASE_CODE` and `LOSING_PARCEL`, so a change here shows
 * in both.
 */
const LosingParcel: Fields = ({ order }) => <RiskFact label="Giá trị/COD" text={moneyOf(order)} />

const CheatSalary: Fields = ({ order }) => (
  <>
    <RiskFact label="Bưu cục" text={order.department?.name} />
    <PeopleFact label="Nhân viên" people={order.employees} />
    <RiskFact label="Loại lương" text={salariesOf(order)} />
    <RiskFact label="Số tiền lương" text={moneyOf(order)} />
    <RiskFact label="Lý do" text={order.reason} />
  </>
)

const Misappropriate: Fields = ({ order }) => (
  <>
    <RiskFact label="Bưu cục" text={order.department?.name} />
    <PeopleFact label="Nhân viên" people={order.employees} />
    <RiskFact label="Số tiền chiếm dụng" text={moneyOf(order)} />
    <RiskFact label="Lý do" text={order.reason} />
  </>
)

/**
 * `reason` is shown here as the signs of cheating, not under "Lý do" as in the other types that
 * show it.
 */
const CheatSuspection: Fields = ({ order }) => (
  <>
    <RiskFact label="Bưu cục" text={order.department?.name} />
    <PeopleFact label="Nhân viên" people={order.employees} />
    <RiskFact label="Dấu hiệu gian lận" text={order.reason} />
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
