import type { FormControl } from '@/services/tavro/control'
import { EControlType } from '@/services/tavro/enums'

const { singleSelect, multiSelect, remoteData, employee, department, budget, date, dateTime } = EControlType

type Variant = {
  /** In their sheets a tap only marks, and "Xong" takes the choice. */
  confirmed: EControlType[]
  /** Their sheets say how many results a search has. */
  counted: EControlType[]
  /** Their cross is offered beside a value. */
  mayClear: (control: FormControl, inTable: boolean) => boolean
  /** A tap on the one chosen option takes it back. Elsewhere it stays: what depends on it would be emptied too. */
  unticks: (type: EControlType) => boolean
  searchPlaceholder: string
  employeePlaceholder: string
  /** `removable`: every choice with a cross. `three`: two choices and the number of the others. */
  chips: 'removable' | 'three'
  /** `apart`: what is chosen always stands above the other options. */
  checkList: 'apart' | 'inPlace'
  /** Where "Chọn tất cả" stands, and for which type. */
  chooseAll: { type: EControlType; place: 'footer' | 'header' }
  tree: 'unfolding' | 'levels'
  dates: 'sheet' | 'panel'
  /** People and units of the list type `all` are picked in the company's tree. */
  usesCompanyTree: boolean
  /** A person is shown as their card, a budget with its account, several choices as a list. */
  showsDetails: boolean
  /** Lines that can't be edited are ruled off too. */
  rulesEveryLine: boolean
}

/** All that differs between handling a form and writing one. */
export const variants: Record<'detail' | 'creating', Variant> = {
  detail: {
    confirmed: [singleSelect, multiSelect, remoteData, employee, department, budget],
    counted: [employee],
    mayClear: ({ type, isRequired }, inTable) =>
      type === singleSelect ? inTable : !isRequired || (type !== date && type !== dateTime),
    unticks: type => type === budget,
    searchPlaceholder: 'Tìm kiếm...',
    employeePlaceholder: 'Nhập mã, tên nhân viên để tìm',
    chips: 'removable',
    checkList: 'apart',
    chooseAll: { type: multiSelect, place: 'footer' },
    tree: 'unfolding',
    dates: 'sheet',
    usesCompanyTree: false,
    showsDetails: true,
    rulesEveryLine: false,
  },
  creating: {
    confirmed: [],
    counted: [singleSelect, multiSelect, remoteData, EControlType.singleCheck, EControlType.multiCheck],
    mayClear: ({ isRequired }) => !isRequired,
    unticks: type => type !== employee,
    searchPlaceholder: 'Tìm kiếm',
    employeePlaceholder: 'Tìm kiếm',
    chips: 'three',
    checkList: 'inPlace',
    chooseAll: { type: EControlType.multiCheck, place: 'header' },
    tree: 'levels',
    dates: 'panel',
    usesCompanyTree: true,
    showsDetails: false,
    rulesEveryLine: true,
  },
}
