export const ETypeCheck = { Check: 1, CheckHalf: 2 } as const
/** Nothing where neither the node nor anything directly below it is chosen. */
export type CheckState = (typeof ETypeCheck)[keyof typeof ETypeCheck] | null

export const E_DepAddAdvance = {
  CHILD_LEVEL_1: 1,
  ALL_CHILD: 2,
  PARENT_CHILD_LEVEL_1: 3,
  PARENT_CHILD_ALL: 4,
  PARENT_CHILD_ALL_UPDATE: 5,
  REMOVE_PARENT_CHILD_ALL: 6,
  REMOVE_THIS_DEPARTMENT: 7,
} as const
export type DepartmentOption = { id: (typeof E_DepAddAdvance)[keyof typeof E_DepAddAdvance]; name: string }

const all = { id: E_DepAddAdvance.PARENT_CHILD_ALL, name: 'Chọn đơn vị này và tất cả đơn vị con' }
const allUpdated = {
  id: E_DepAddAdvance.PARENT_CHILD_ALL_UPDATE,
  name: 'Chọn đơn vị này và tất cả đơn vị con, kể cả khi có thay đổi',
}
const removeAll = { id: E_DepAddAdvance.REMOVE_PARENT_CHILD_ALL, name: 'Bỏ chọn đơn vị này và tất cả đơn vị con' }

export const DataAddDepAdvance: DepartmentOption[] = [
  all,
  allUpdated,
  { id: E_DepAddAdvance.PARENT_CHILD_LEVEL_1, name: 'Chọn đơn vị này và đơn vị con cấp 1' },
  { id: E_DepAddAdvance.CHILD_LEVEL_1, name: 'Chỉ chọn đơn vị con cấp 1' },
  { id: E_DepAddAdvance.ALL_CHILD, name: 'Chỉ chọn tất cả đơn vị con' },
]
export const DataRemoveDepAdvance: DepartmentOption[] = [
  { id: E_DepAddAdvance.REMOVE_THIS_DEPARTMENT, name: 'Chỉ bỏ chọn đơn vị này' },
  removeAll,
]
export const DataRemoveHalfAdvance: DepartmentOption[] = [all, allUpdated, removeAll]

/** What can be done with a department in a multiple choice. Not every screen can keep one that follows changes. */
export const getDataAdvanceDepartment = (state: CheckState, withUpdate: boolean) => {
  const options =
    state === ETypeCheck.Check
      ? DataRemoveDepAdvance
      : state === ETypeCheck.CheckHalf
        ? DataRemoveHalfAdvance
        : DataAddDepAdvance
  return withUpdate ? options : options.filter(({ id }) => id !== E_DepAddAdvance.PARENT_CHILD_ALL_UPDATE)
}
