import type { StructureTab, TypeTreeCompany } from '@/kit/structure/chooser'
import type { SearchEntity, StructureNode } from '@/services/hr/structure'

/** What can be chosen, and from where. */
export type Scope = {
  typeTreeCompany?: TypeTreeCompany
  /** Without it the first pick ends the chooser. */
  isMultiple?: boolean
  /** A unit that is picked gives its people, never itself. In a single choice only a person can be picked. */
  isOnlyChooseUser?: boolean
  /** A department always stands for everybody in it and below it, as in a mail: nobody is asked which of them is meant. */
  takesWholeDepartments?: boolean
  isHideDepartment?: boolean
  isHideJobtitle?: boolean
  isHideJobPosition?: boolean
  isHideWorkLocation?: boolean
  isGetAllCompany?: boolean
}

/** `open('TreeCompany', { value, isMultiple: true, typeTreeCompany: 'Department', onChange: setValue })` */
export type TreeCompanyParams = Scope & {
  value?: SearchEntity[] | null
  label?: string
  /** Called once. A single choice is a list of one, or an empty one when it was taken back. */
  onChange?: (list: SearchEntity[]) => void
}

export type SearchParams = Scope & {
  tabActiveParams?: StructureTab
  isChosen?: (item: StructureNode) => boolean
  onChange?: (item: StructureNode, tab: StructureTab) => void
}
