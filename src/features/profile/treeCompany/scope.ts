/*
 * Turns the limits that an opener sets into answers for the chooser: which tabs to offer, whether
 * people are listed and whether an item may be picked. One table ties each tab to its type, its
 * hiding flag and its node kind, and both the tabs and the check of an item read it, so they
 * agree.
 */
import { DataViewTree, type StructureTab, type TypeTreeCompany } from '@/kit/structure/chooser'
import { isEmployee, plainKind } from '@/kit/structure/sameNode'
import { ECompanyStructureType as EType, type StructureNode } from '@/services/hr/structure'
import { EStructureTab } from '@/store/treeCompany'
import type { Scope } from './params'

/**
 * The location tab has no `type`, so no narrower `typeTreeCompany` matches it and it is offered
 * only for 'All'.
 */
const tabs: Record<StructureTab, { type?: TypeTreeCompany; hiddenBy: keyof Scope; kind: StructureNode['nodeType'] }> = {
  [EStructureTab.DEPT]: { type: 'Department', hiddenBy: 'isHideDepartment', kind: EType.DEPARTMENT },
  [EStructureTab.JOBTITLE]: { type: 'Jobtitle', hiddenBy: 'isHideJobtitle', kind: EType.JOBTITLE },
  [EStructureTab.JOBPOSITION]: { type: 'JobPosition', hiddenBy: 'isHideJobPosition', kind: EType.JOBPOSITION },
  [EStructureTab.LOCATION]: { hiddenBy: 'isHideWorkLocation', kind: EType.LOCATION },
}

/**
 * A missing `typeTreeCompany` counts as 'All'.
 */
export const isForAll = ({ typeTreeCompany = 'All' }: Scope) => typeTreeCompany === 'All'

/** Units are only the way to a person here: one of them would give many people. */
export const isForOnePerson = (scope: Scope) => !scope.isMultiple && !!scope.isOnlyChooseUser

export const listsPeople = (scope: Scope) => isForAll(scope) || isForOnePerson(scope)

export const tabsOf = (scope: Scope) =>
  DataViewTree.filter(
    ({ id }) => (isForAll(scope) || tabs[id].type === scope.typeTreeCompany) && !scope[tabs[id].hiddenBy],
  )

/** Whether an item that was picked elsewhere can be an answer here. */
export function canHold(scope: Scope, item: StructureNode) {
  // This comes before the tabs are looked at: units may be shown on the way to a person, yet can't
  // be the answer.
  if (scope.isOnlyChooseUser || scope.typeTreeCompany === 'User') return isEmployee(item)
  // No tab has the kind of a person or a company, so the check below would refuse both even for
  // 'All'.
  if (isEmployee(item) || item.nodeType === EType.COMPANY) return isForAll(scope)
  // With 'Department' only that tab is left, so a job title is refused; with `isHideDepartment` as
  // well, no unit passes.
  return tabsOf(scope).some(({ id }) => tabs[id].kind === plainKind(item.nodeType))
}

/** The scope alone, without the opener's value and callback. */
export const scopeOf = (params: Scope): Scope => ({
  typeTreeCompany: params.typeTreeCompany,
  isMultiple: params.isMultiple,
  isOnlyChooseUser: params.isOnlyChooseUser,
  takesWholeDepartments: params.takesWholeDepartments,
  isHideDepartment: params.isHideDepartment,
  isHideJobtitle: params.isHideJobtitle,
  isHideJobPosition: params.isHideJobPosition,
  isHideWorkLocation: params.isHideWorkLocation,
  isGetAllCompany: params.isGetAllCompany,
})
