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
}

const seeEverything = ['CanEmployeeRead', 'EmployeeAddAll', 'EmployeeModifyAll']

/** Whether a person may see or, with `type` 1, change an item. To change it, administrators need the setting too. */
export const checkStatusViewEmployee = (
  itemId: Id,
  settings: ViewSetting[] | null | undefined,
  parentItemId: Id,
  permissions: string[] | null | undefined,
  roles: string[] | null | undefined,
  type = 0,
  itemIdType = 0,
) => {
  if (type === 0 && (roles?.includes('admin') || permissions?.some(name => seeEverything.includes(name)))) return true
  const active = settings?.filter(({ status }) => status === 1) ?? []
  const group = active.find(setting => setting.itemId === parentItemId)
  if (!group) return false
  return active.some(
    setting =>
      setting.employeeViewSettingId === group.employeeViewSettingId &&
      setting.itemId === itemId &&
      setting.type === type &&
      setting.itemIdType === itemIdType,
  )
}

export type CustomField = { id: Id; customField: { fieldType: string; fieldName: string } }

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
    const typeView = customKinds[custom.customField.fieldType]
    const dataField = `employeecustomfield_${custom.id}`
    return typeView && { type: custom.id, name: custom.customField.fieldName, typeView, dataField }
  }
  const found = listSettingName.find(({ type }) => type === settingType)
  return childType ? found?.child?.find(({ type }) => type === childType) : found
}
