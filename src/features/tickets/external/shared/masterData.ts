/*
 * Loads an organisation's master data into the store and names a ticket's fields and codes with
 * it. `callMasterData` fetches the setting and the groups; the naming functions get the groups as
 * an argument and search them by type. Without groups, the catalogues of `getMBRForWQT` and the
 * firm's own note label serve instead.
 */
import { dataIfAny } from '@/core/load/result'
import type { Id } from '@/services/hr/employee'
import { externalOperations } from '@/services/tasks/external/operations'
import {
  type CatalogueEntry,
  type Coded,
  EMasterDataType,
  type MasterDataGroup,
} from '@/services/tasks/external/records'
import { boundActions, store } from '@/store'
import { type FirmProfile, firmOf } from './firms'

export type MasterData = MasterDataGroup[] | null | undefined

const defaultLabels: Record<number, string> = {
  [EMasterDataType.SOURCE]: 'Nguồn',
  [EMasterDataType.NOTE]: 'Ghi chú',
  [EMasterDataType.EXPECT]: 'Loại yêu cầu',
  [EMasterDataType.EVALUATE]: 'Loại đánh giá',
  [EMasterDataType.REFLECT]: 'Phản ánh',
}

export const groupOf = (masterData: MasterData, type: number) => masterData?.find(group => group.type === type)

/** The label of a ticket's field. */
export const GetNameMasterDataType = (masterData: MasterData, type?: number) =>
  type ? (groupOf(masterData, type)?.name ?? defaultLabels[type] ?? '') : ''

/** An organisation shows the fields for which it has a group. */
export const checkVisible = (masterData: MasterData, type: number) => !!groupOf(masterData, type)

type Field = { type: number; settingData: MasterData; fieldData?: Coded | Coded[] | null }

/** One line of a ticket, in the organisation's present words. */
export function mappingData({ type, settingData, fieldData }: Field) {
  const items = groupOf(settingData, type)?.items
  // One coded value, a list or nothing becomes one array. Codes are compared as numbers, so '3'
  // finds item 3. A code without an item keeps the name that came with the ticket, and with no
  // names at all the value is '--'.
  const names = [fieldData ?? []]
    .flat()
    .map(({ code, name }) => items?.find(item => Number(item.code) === Number(code))?.name ?? name)
  return {
    visibility: checkVisible(settingData, type),
    title: GetNameMasterDataType(settingData, type),
    value: names.filter(Boolean).join(', ') || '--',
  }
}

/** Fills the store. What fails leaves it as it was: the screens have labels of their own. */
export async function callMasterData(flag?: false) {
  const asker = store.getState().app.colleague
  // Somebody else may have signed in while a request ran; an answer meant for the former employee
  // must not reach the store.
  const isStillHere = () => store.getState().app.colleague?.zeniId === asker?.zeniId
  const loadGroups = async (asked?: false) => {
    const groups = await dataIfAny(externalOperations.masterData(asked))
    if (groups && isStillHere()) boundActions.task.ticketMasterData(groups)
  }
  // Not awaited yet, so that groups and setting load side by side. For other firms this is
  // undefined, and `isUsing` decides below.
  const groups = firmOf(asker?.orgId).alwaysHasMasterData && loadGroups(false)
  const setting = await dataIfAny(externalOperations.masterDataSetting())
  if (setting && isStillHere()) boundActions.task.ticketSetting(setting)
  await (groups || (setting?.isUsing && loadGroups(flag)))
}

const catalogues = {
  sources: () => externalOperations.get_sourcr_all(1),
  types: () => externalOperations.get_mbrApp_expect(1),
  priorities: () => externalOperations.get_mbrApp_note(1),
  // The only catalogue that uses the `orgId` which `getMBRForWQT` hands to each.
  evaluates: (orgId?: Id) => externalOperations.get_mbrApp_evaluate(1, orgId),
  reflects: () => externalOperations.get_mbrApp_reflect(1),
}

export type CatalogueName = keyof typeof catalogues
export type Catalogues = { [Name in CatalogueName]?: CatalogueEntry[] }

/** The catalogues that name a ticket's codes where there is no master data. One that fails is missing. */
export const getMBRForWQT = async (names: CatalogueName[], orgId: Id | undefined): Promise<Catalogues> =>
  Object.fromEntries(await Promise.all(names.map(async name => [name, await dataIfAny(catalogues[name](orgId))])))

/**
 * An empty list counts as no master data. With groups but none for the note, the label is the
 * default 'Ghi chú', not the firm's.
 */
export const priorityLabel = (firm: FirmProfile, masterData: MasterData) =>
  masterData?.length ? GetNameMasterDataType(masterData, EMasterDataType.NOTE) : firm.noteLabel
