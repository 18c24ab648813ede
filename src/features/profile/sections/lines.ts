import type { ReactNode } from 'react'
import { isSameId } from '@/core/isSameId'
import type { Id } from '@/services/hr/employee'
import { enumViewSetting } from '@/services/hr/profileItems'
import type { FiledChangeRequest } from '@/services/hr/profileRequest'
import { getViewSettingName } from '@/services/hr/profileRights'
import type { FieldChange } from '../change/fieldChange'
import type { ViewRights } from '../useViewRights'

/** One row of a section, before anybody has asked who may see it. */
export type Line = {
  /** Whose rights hold for it. Without an item everybody sees it and nobody changes it. */
  item?: Id
  label?: string
  /** Nothing, the empty text and the number 0 are missing; "0" is a value. */
  value?: string | number | null
  /** Drawn in place of the value. */
  content?: ReactNode
  /** Makes the row a switch. */
  isOn?: boolean
  icon?: ReactNode
  /** What the form is given beside the item and the value, or in place of the value. */
  change?: Partial<FieldChange>
  /** Shown with its item, but never changed from here. */
  isFixed?: boolean
  noChevron?: boolean
}

export type Block = {
  title: string
  lines: Line[]
  /** Left out, heading and all, unless one of these may be seen. */
  needsOneOf?: Id[]
}

export type ItemName = Exclude<keyof typeof enumViewSetting, 'Profile'>

/** The row of one of HR's items, under the label that its form has too. */
export const lineOf = (name: ItemName, value?: Line['value'], more?: Line): Line => ({
  item: enumViewSetting[name],
  label: getViewSettingName(enumViewSetting[name], more?.change?.typeChild)?.name,
  value,
  ...more,
})

const itemIdTypeOf = ({ change }: Line) => (change?.customData ? 1 : 0)

/** What this person gets to see of the blocks. */
export const shownBlocks = (blocks: Block[], { maySee, maySeeAny }: ViewRights) =>
  blocks
    .filter(({ needsOneOf }) => !needsOneOf || maySeeAny(needsOneOf))
    .map(block => ({
      ...block,
      lines: block.lines.filter(line => line.item === undefined || maySee(line.item, itemIdTypeOf(line))),
    }))

/** What a tap on the row asks to change; nothing where this person may not. */
export function changeOf(line: Line, rights: ViewRights, from: Pick<FieldChange, 'groupId' | 'employeeId'>) {
  const { item, value, change, isFixed } = line
  if (item === undefined || isFixed || !rights.mayChange(item, itemIdTypeOf(line))) return undefined
  return { ...from, typeSetting: item, defaultValue: String(value || ''), ...change } satisfies FieldChange
}

/** The request for this row that HR hasn't decided on yet. */
export function waitingFor({ item, change = {}, isFixed }: Line, requests: FiledChangeRequest[]) {
  if (item === undefined || isFixed) return undefined
  const { dataField } = getViewSettingName(item, change.typeChild, change.customData) ?? {}
  return requests.find(request => isSameId(request.ItemId, item) && request.dataField === dataField)
}
