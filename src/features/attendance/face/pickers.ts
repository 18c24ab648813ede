import { named } from '@/core/named'

/** The pickers of the check-in. The first three are called as the field that they set. */
export const ETypeModal = named('departmentIdValue', 'shiftIdValue', 'reasonIdValue', 'nextShift')
export type ETypeModal = keyof typeof ETypeModal

export type Picker = { type: ETypeModal; title: string; placeHolder: string; isSearch?: boolean; isNextShift?: boolean }

export const MODAL_LIST_CHOOSE_ITEM: Picker[] = [
  { type: ETypeModal.reasonIdValue, title: 'Lý do chấm công', placeHolder: 'Tìm lý do chấm công', isSearch: true },
  { type: ETypeModal.departmentIdValue, title: 'Đơn vị', placeHolder: 'Tìm đơn vị', isSearch: true },
  { type: ETypeModal.shiftIdValue, title: 'Ca làm việc', placeHolder: '', isSearch: true },
  { type: ETypeModal.nextShift, title: 'Ca tiếp theo', placeHolder: '', isNextShift: true },
]
