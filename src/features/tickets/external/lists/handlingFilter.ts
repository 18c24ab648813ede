import { dataIfAny, dataOf } from '@/core/load/result'
import { dayjs } from '@/core/time/day'
import { type FilterChoice, type FilterLines, isSet, type Period } from '@/kit/lists/filterLines'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { ETopSearch } from '@/services/hr/employeeSearch'
import { externalOperations } from '@/services/tasks/external/operations'
import {
  type Customer,
  type CustomerField,
  EHandlingStatus,
  EMasterDataType,
  type HandlingQuery,
} from '@/services/tasks/external/records'
import { findDepartments, peopleChoices, positionOf } from '../../common/filterChoices'
import type { FirmProfile } from '../shared/firms'
import { isOfMyCompany, ownDepartments } from '../shared/handling'
import { GetNameMasterDataType, groupOf, type MasterData, priorityLabel } from '../shared/masterData'

export const customerOptions: { key: CustomerField; name: string }[] = [
  { key: 'customerPhoneNumber', name: 'SĐT' },
  { key: 'customerName', name: 'Tên' },
  { key: 'customerEmail', name: 'Email' },
  { key: 'customerOther', name: 'Khác' },
]

type ListName =
  | 'listUserCheck'
  | 'listDepartCheck'
  | 'listRecive_Check'
  | 'listTypeCheck'
  | 'listStatus'
  | 'listStar'
  | 'listStore_Check'
  | 'listNote_Check'
  | 'listUser_Cs_Check'
  | 'listTags_Check'

export type Criteria = { [Name in ListName]?: FilterChoice[] } & { timeLine?: Period }
export type HandlingFilter = Criteria & { optionCustomer?: (typeof customerOptions)[number]; optionTextValue?: string }

const statuses = [
  { id: 111, name: 'Chưa xử lý', status_Handling_Department: EHandlingStatus.notHandled },
  { id: 222, name: 'Yêu cầu xử lý lại', status_Handling_Department: EHandlingStatus.askedAgain },
  { id: 333, name: 'Đã xử lý', status_Handling_Department: EHandlingStatus.handled },
] as const

/** What a first filter begins with: the status of the tab that the user came from. */
export const statusOfTab = (key: string | null | undefined) =>
  statuses[!key || key === 'not_completed' ? 0 : key === 'request' || key === 'reopen' ? 1 : 2]

const byCode = (entries: { code: string | number; name?: string }[]) =>
  entries.map(({ code, name = '' }) => ({ id: Number(code), name }))

/** Without a readable answer the user gets what everybody gets. */
export const seesAllDepartments = async () =>
  !!(await dataIfAny(externalOperations.getExternalPermissions()))?.includes('TFEX_HADE_VIEW_TICKET_ALL_DEPT')

/** The criteria that a firm offers. `seesAll`: the user may look at every department. */
export function linesOf(firm: FirmProfile, masterData: MasterData, seesAll = false): FilterLines {
  const priorities = groupOf(masterData, EMasterDataType.NOTE)?.items
  const customersOf = (customers: (Customer | null)[]) =>
    customers.flatMap(one =>
      one
        ? {
            // The service's id alone doesn't tell its customers apart.
            id: `${one.fullName}${one.customerId}${one.phoneNumber}`,
            zeniId: one.customerId,
            name: one.fullName ?? '',
            picture: getAvatarDefault(one.customerId),
            description: (firm.showsPositions && (positionOf(one) || one.phoneNumber)) || undefined,
          }
        : [],
    )
  return {
    timeLine: { code: 1, title: 'Thời gian phản ánh', isPeriod: true, fallsBackToToday: true },
    listStatus: { code: 6, title: 'Trạng thái', items: [...statuses] },
    listDepartCheck: {
      code: 5,
      title: 'Bộ phận xử lý',
      ...(seesAll
        ? { load: async () => (await findDepartments()).filter(isOfMyCompany), find: findDepartments }
        : { load: ownDepartments, isSearchable: true }),
    },
    listNote_Check: {
      code: 15,
      title: priorityLabel(firm, masterData),
      load: async () => byCode(priorities?.length ? priorities : dataOf(await externalOperations.get_mbrApp_note(1))),
    },
    listTypeCheck: {
      code: 2,
      title: GetNameMasterDataType(masterData, EMasterDataType.EXPECT),
      load: async () => byCode(dataOf(await externalOperations.get_mbrApp_expect(1))),
    },
    ...(firm.hasStars && {
      listStar: { code: 3, title: 'Số sao', items: [1, 2, 3, 4, 5].map(id => ({ id, name: `${id} sao` })) },
    }),
    listUserCheck: {
      code: 4,
      title: 'Người chịu trách nhiệm',
      ...peopleChoices({ showsPosition: firm.showsPositions }),
    },
    listStore_Check: {
      code: 11,
      title: firm.storeLabel,
      load: async () =>
        dataOf(await VelmoraHr.getTopSearch(ETopSearch.departments)).flatMap(({ department }) => department ?? []),
      find: findDepartments,
    },
    listTags_Check: { code: 17, title: 'Nhãn', load: async () => dataOf(await externalOperations.get_list_tags(1)) },
    listUser_Cs_Check: {
      code: 16,
      title: 'Khách hàng',
      hasAvatars: true,
      listsChosen: true,
      searchPlaceholder: 'Tìm kiếm theo SĐT hoặc tên khách',
      load: async () => customersOf(dataOf(await externalOperations.getAll_user_customer())),
      find: async text => customersOf(dataOf(await externalOperations.searchUser_customer(text))),
    },
  }
}

const joined = (chosen: FilterChoice[] | undefined, of: (choice: FilterChoice) => unknown = ({ id }) => id) =>
  chosen?.length ? [...new Set(chosen.map(of))].join(',') : undefined

/** The one place that turns a filter into what the service is asked. */
export function queryOf(filter: HandlingFilter): HandlingQuery {
  const { timeLine: { from, to } = {}, optionCustomer = customerOptions[0]!, optionTextValue } = filter
  return {
    handleableDepartments: joined(filter.listDepartCheck) ?? joined(filter.listRecive_Check),
    status_Handling_Department: joined(
      filter.listStatus,
      ({ id }) => statuses.find(one => one.id === id)?.status_Handling_Department,
    ),
    fromDate: from && dayjs(from).startOf('day').toISOString(),
    toDate: to && dayjs(to).endOf('day').toISOString(),
    expectCodes: joined(filter.listTypeCheck),
    stars: joined(filter.listStar),
    responsibleIds: joined(filter.listUserCheck, ({ zeniId }) => zeniId),
    storeIds: joined(filter.listStore_Check),
    noteCodes: joined(filter.listNote_Check),
    customerIds: joined(filter.listUser_Cs_Check, ({ zeniId }) => zeniId),
    tagIds: joined(filter.listTags_Check),
    [optionCustomer.key]: optionTextValue?.trim() || undefined,
  }
}

/** The number on the filter's button. The customer's text narrows the list too. */
export const countOf = ({ optionCustomer, optionTextValue, ...criteria }: HandlingFilter = {}) =>
  Object.values(criteria).filter(isSet).length + (optionTextValue?.trim() ? 1 : 0)
