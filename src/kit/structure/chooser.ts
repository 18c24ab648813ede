import type { Position } from '@/services/hr/employee'
import { EStructureTab } from '@/store/treeCompany'

/** What the opener of the structure chooser wants: "User" picks the people of the units that are chosen. */
export type TypeTreeCompany = 'All' | 'User' | 'Department' | 'Jobtitle' | 'JobPosition'
export type StructureTab = (typeof EStructureTab)[keyof typeof EStructureTab]

export const TreeCompanyRoute = { Search: 'TreeCompanySearch', TreeView: 'TreeCompanyTreeView' } as const
export const EModalType = { NodeItem: 1 } as const
export const ESearchEntitySearchType = { EMPLOYEE: 1, DEPARTMENT: 2, JOBTITLE: 3, JOBPOSITION: 4 } as const

export const DataViewTree: { id: StructureTab; name: string }[] = [
  { id: EStructureTab.DEPT, name: 'Đơn vị' },
  { id: EStructureTab.JOBTITLE, name: 'Chức danh' },
  { id: EStructureTab.JOBPOSITION, name: 'Vị trí' },
  { id: EStructureTab.LOCATION, name: 'Địa điểm' },
]

/** Stands before " này chưa có thành viên nào". */
export const suffixEmptyByType: Record<TypeTreeCompany, string> = {
  All: 'Đơn vị',
  User: 'Đơn vị',
  Department: 'Đơn vị',
  Jobtitle: 'Chức danh',
  JobPosition: 'Vị trí',
}

const nouns: Record<TypeTreeCompany, string> = {
  All: 'mục',
  User: 'nhân viên',
  Department: 'đơn vị',
  Jobtitle: 'chức danh',
  JobPosition: 'vị trí',
}
/** What is counted: "Chọn 3 đơn vị". */
export const getSuffixEntity = (type: TypeTreeCompany = 'All') => nouns[type]

export const getStuctureTabByTypeTreeCompany = (type?: TypeTreeCompany): StructureTab => {
  if (type === 'Jobtitle') return EStructureTab.JOBTITLE
  return type === 'JobPosition' ? EStructureTab.JOBPOSITION : EStructureTab.DEPT
}

export const getESearchEntitySearchType = (type?: TypeTreeCompany) => {
  if (type === 'Department') return ESearchEntitySearchType.DEPARTMENT
  if (type === 'Jobtitle') return ESearchEntitySearchType.JOBTITLE
  return type === 'JobPosition' ? ESearchEntitySearchType.JOBPOSITION : ESearchEntitySearchType.EMPLOYEE
}

/** Where an employee's main position names their own node of a tab. It names no position and no location. */
export const getIdCompare = (tab: StructureTab): keyof Position | undefined => {
  if (tab === EStructureTab.DEPT) return 'departmentId'
  return tab === EStructureTab.JOBTITLE ? 'jobtitleId' : undefined
}
