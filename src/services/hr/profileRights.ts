import { isSameId } from '../../core/isSameId.ts'
import { enumTypeView, listSettingName, type ProfileItem } from './profileItems.ts'

type Id = number | string

/** One line of what a company lets its employees see (`type` 0) and change (1) in their profiles. */
export type ViewSetting = {
  itemId: Id
  /** 1 is on. */
  status: number
  /** The group of lines that this one belongs to. */
  employeeViewSettingId: Id
  type: number
  /** 1 for a field that the company added itself. */
  itemIdType: number
  /** On a line of `type` 1: a change takes effect without anybody's approval. */
  isAutomatic?: boolean
}
type Settings = ViewSetting[] | null | undefined
type Names = string[] | null | undefined

const seeEverything = ['CanEmployeeRead', 'EmployeeAddAll', 'EmployeeModifyAll']

/** Administrators and the people of HR see every item, whatever the setting says. */
export const seesEverything = (permissions: Names, roles: Names) =>
  !!(roles?.includes('admin') || permissions?.some(name => seeEverything.includes(name)))

/** The lines that count for a group, switched on or not: those beside the first line that switches the group on. */
export function linesOfGroup(settings: Settings, groupKey: Id) {
  const group = settings?.find(({ itemId, status }) => isSameId(itemId, groupKey) && status === 1)
  const settingId = String(group?.employeeViewSettingId)
  return (group && settings?.filter(line => String(line.employeeViewSettingId) === settingId)) ?? []
}

const grants = (settings: Settings, groupKey: Id, itemId: Id, type: number, itemIdType: number) =>
  linesOfGroup(settings, groupKey).filter(
    line => line.status === 1 && isSameId(line.itemId, itemId) && line.type === type && line.itemIdType === itemIdType,
  )

/** Whether a person may see or, with `type` 1, change an item. To change it, administrators need the setting too. */
export const checkStatusViewEmployee = (
  itemId: Id,
  settings: Settings,
  groupKey: Id,
  permissions: Names,
  roles: Names,
  type = 0,
  itemIdType = 0,
) =>
  (type === 0 && seesEverything(permissions, roles)) || grants(settings, groupKey, itemId, type, itemIdType).length > 0

/** The same for at least one of several items. */
export const checkStatusViewEmployees = (
  itemIds: Id[],
  settings: Settings,
  groupKey: Id,
  permissions: Names,
  roles: Names,
  type = 0,
) => itemIds.some(itemId => checkStatusViewEmployee(itemId, settings, groupKey, permissions, roles, type))

/** Whether a change of the item takes effect without approval. */
export const checkViewEmployeeAuto = (itemId: Id, settings: Settings, groupKey: Id, itemIdType = 0) =>
  grants(settings, groupKey, itemId, 1, itemIdType).some(line => line.isAutomatic)

export type CustomField = { id: Id; customField: { fieldType: string; fieldName: string } | null }

const customKinds: Record<string, ProfileItem['typeView']> = {
  datetime: enumTypeView.date,
  string: enumTypeView.inputView,
  number: enumTypeView.inputView,
  checkBox: enumTypeView.checkBox,
}

/** What an item of the profile is called and how it is typed in. */
export const getViewSettingName = (
  settingType: Id,
  childType?: number | null,
  custom?: CustomField | null,
): ProfileItem | undefined => {
  if (custom) {
    const { fieldType = '', fieldName = '' } = custom.customField ?? {}
    const typeView = customKinds[fieldType]
    return typeView && { type: custom.id, name: fieldName, typeView, dataField: `employeecustomfield_${custom.id}` }
  }
  const found = listSettingName.find(({ type }) => isSameId(type, settingType))
  return childType ? found?.child?.find(({ type }) => type === childType) : found
}

/** Where the first permanent residence and the first current accommodation stand; -1 without one. */
export const getListIndexAddress = (addresses: { typeId?: number | null }[] | null | undefined) => ({
  index1: addresses?.findIndex(({ typeId }) => typeId === 1) ?? -1,
  index2: addresses?.findIndex(({ typeId }) => typeId === 2) ?? -1,
})

/** `typeId` is one of `EContactChannel`. */
export type ContactChannel = { typeId: number; value?: string | null }

export const getChanelName = (channels: ContactChannel[] | null | undefined, type: number) =>
  channels?.find(channel => channel.typeId === type)?.value ?? ''

export const getName = (list: readonly { id: Id; name: string }[] | null | undefined, id: Id | null | undefined) =>
  list?.find(entry => isSameId(entry.id, id))?.name ?? ''
