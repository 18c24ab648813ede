import { isSameId } from '@/core/isSameId'
import { short, unitName } from '@/services/hr/leave/leaveAmount'
import { ELeaveUnit, type LeaveType } from '@/services/hr/leave/terms'
import type { LeaveTerms } from './leaveTerms'

/** Stands in the main list for all the kinds that the law grants. No type has its id. */
export const regimeEntry = { id: -1, name: 'Nghỉ chế độ', regime: true }

const isMain = ({ type, numOfLeaveDefault }: LeaveType) =>
  Number(type) === 1 || (Number(type) === 0 && Number(numOfLeaveDefault) === 0)

export const mainTypes = ({ types }: LeaveTerms) => [...types.filter(isMain), regimeEntry]
export const regimeKinds = ({ types }: LeaveTerms) => types.filter(type => !isMain(type))
export const defaultType = ({ types }: LeaveTerms) => types.findLast(type => isMain(type) && type.isAnualLeave)

export const isRegime = (leaveTypeId: number | undefined, terms: LeaveTerms) =>
  leaveTypeId === regimeEntry.id || regimeKinds(terms).some(({ id }) => isSameId(id, leaveTypeId))

/** A type without a row has no limit; a row of 0 is a limit. */
const balanceOf = (leaveTypeId: number | undefined, { balances }: LeaveTerms) =>
  balances.find(row => isSameId(row.leaveTypeId, leaveTypeId))

export const isInMonths = (leaveTypeId: number | undefined, terms: LeaveTerms) =>
  balanceOf(leaveTypeId, terms)?.leaveTypeUnit === ELeaveUnit.months

/** What is left of a type; nothing where there is no limit, or none is known. */
export function usableOf(leaveTypeId: number | undefined, terms: LeaveTerms) {
  const usable = balanceOf(leaveTypeId, terms)?.usable ?? undefined
  return usable && short(usable)
}

export function getUnitByLeaveTypeId(leaveTypeId: number | undefined, terms: LeaveTerms) {
  if (leaveTypeId === undefined || leaveTypeId === regimeEntry.id) return ''
  return unitName(balanceOf(leaveTypeId, terms)?.leaveTypeUnit)
}
