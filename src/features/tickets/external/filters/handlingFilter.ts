/*
 * Builds the lines of a ticket filter for one firm: each has a title and either fixed items or
 * functions that fetch its choices. `linesOf` is synchronous, so the answer of
 * `seesAllDepartments` has to be awaited first and handed in as `seesAll`. The loads written out
 * here ask the service only when they are called. `statusOfTab` picks its starting status from the
 * same list that the status line offers.
 */
import { dataIfAny, dataOf } from '@/core/load/result'
import type { FilterLines } from '@/kit/lists/filterLines'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { ETopSearch } from '@/services/hr/employeeSearch'
import { externalOperations } from '@/services/tasks/external/operations'
import { type Customer, EHandlingStatus, EMasterDataType } from '@/services/tasks/external/records'
import { findDepartments, peopleChoices, positionOf } from '../../common/filterChoices'
import type { FirmProfile } from '../shared/firms'
import { isOfMyCompany, ownDepartments } from '../shared/handling'
import { GetNameMasterDataType, groupOf, type MasterData, priorityLabel } from '../shared/masterData'

/**
 * The order counts, as `statusOfTab` picks by position: no key or one ending in 'not_completed'
 * gives the first, 'request' and 'reopen' the second, and any other key the third.
 */
const statuses = [
  { id: 111, name: 'Chưa xử lý', status_Handling_Department: EHandlingStatus.notHandled },
  { id: 222, name: 'Yêu cầu xử lý lại', status_Handling_Department: EHandlingStatus.askedAgain },
  { id: 333, name: 'Đã xử lý', status_Handling_Department: EHandlingStatus.handled },
] as const

/** What a first filter begins with: the status of the tab that the user came from. */
export const statusOfTab = (key: string | null | undefined) =>
  statuses[!key || key.endsWith('not_completed') ? 0 : key === 'request' || key === 'reopen' ? 1 : 2]

/**
 * Codes may come as text: `{ code: '7' }` becomes `{ id: 7, name: '' }`.
 */
const byCode = (entries: { code: string | number; name?: string }[]) =>
  entries.map(({ code, name = '' }) => ({ id: Number(code), name }))

/** Without a readable answer the user gets what everybody gets. */
export const seesAllDepartments = async () =>
  !!(await dataIfAny(externalOperations.getExternalPermissions()))?.includes('TFEX_HADE_VIEW_TICKET_ALL_DEPT')

/** The criteria that a firm offers. `seesAll`: the user may look at every department. */
export function linesOf(firm: FirmProfile, masterData: MasterData, seesAll = false): FilterLines {
  // Stays undefined when the master data has no such group; the load of `listNote_Check` allows
  // for that.
  const priorities = groupOf(masterData, EMasterDataType.NOTE)?.items
  // Null entries drop out through the empty array. The description is the position, or else the
  // phone number, but a firm that doesn't show positions gets neither.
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
  // With `seesAll` the opening list is narrowed to the user's own company, while a search by text
  // goes through `findDepartments` without that narrowing. A firm without stars has no `listStar`
  // key at all, since spreading a false value adds nothing.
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
      // Testing the length makes an empty list count as none, so the service is asked then too.
      load: async () => byCode(priorities?.length ? priorities : dataOf(await externalOperations.get_mbrApp_note(1))),
    },
    listTypeCheck: {
      code: 2,
      title: GetNameMasterDataType(masterData, EMasterDataType.EXPECT),
      // Master data gives only the title here; the types themselves come from the service.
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
      // Takes the department out of each hit and skips hits that have none.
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
      // Goes through `customersOf` like the load above, so a customer with the same details has
      // the same id in both lists.
      find: async text => customersOf(dataOf(await externalOperations.searchUser_customer(text))),
    },
  }
}
