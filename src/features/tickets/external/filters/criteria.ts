/*
 * Describes the lines by which customer tickets can be filtered: code, title and choices.
 * `criteriaOf` puts them together from the firm, which gives some labels, the master data, which
 * gives titles and priorities, and the manner, which tells how the filters differ. Choices that
 * this module asks of a service are given as functions, so building the lines doesn't request
 * them. The loaders bring the services' records into one shape with an `id`, while the fixed
 * statuses are constants that carry the service's value beside it.
 */
import { dataIfAny, dataOf } from '@/core/load/result'
import type { FilterLine } from '@/kit/lists/filterLines'
import { findDepartments, peopleChoices, positionOf } from '@/record/page/filterChoices'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { ETopSearch } from '@/services/hr/employeeSearch'
import { externalOperations } from '@/services/tasks/external/operations'
import {
  type CatalogueEntry,
  type Customer,
  EHandlingStatus,
  EMasterDataType,
  ETicketStatus,
} from '@/services/tasks/external/records'
import { check_status_list } from '../shared/codes'
import type { FirmProfile } from '../shared/firms'
import { isOfMyCompany, ownDepartments } from '../shared/handling'
import { GetNameMasterDataType, groupOf, type MasterData, priorityLabel } from '../shared/masterData'

import type { Criteria } from './query'

/**
 * An `id` has a meaning only within its line: 111 is "not handled" here, "new" in `ticketStatuses`
 * and "being handled" in `followStates`.
 */
export const handlingStatuses = {
  notHandled: { id: 111, name: 'Chưa xử lý', status_Handling_Department: EHandlingStatus.notHandled },
  askedAgain: { id: 222, name: 'Yêu cầu xử lý lại', status_Handling_Department: EHandlingStatus.askedAgain },
  handled: { id: 333, name: 'Đã xử lý', status_Handling_Department: EHandlingStatus.handled },
}

/**
 * Taking the title from `check_status_list` gives a status the same name in both maps below.
 */
const ticketStatus = (id: number, status: number) => ({ id, name: check_status_list(status).title, status })

export const ticketStatuses = {
  new: ticketStatus(111, ETicketStatus.new),
  beingHandled: ticketStatus(222, ETicketStatus.beingHandled),
  settled: ticketStatus(333, ETicketStatus.settled),
  complete: ticketStatus(444, ETicketStatus.complete),
}

/** The same statuses under the ids of the follow filters. */
export const followStates = {
  new: ticketStatus(333, ETicketStatus.new),
  beingHandled: ticketStatus(111, ETicketStatus.beingHandled),
  settled: ticketStatus(222, ETicketStatus.settled),
  complete: ticketStatus(444, ETicketStatus.complete),
}

/**
 * Sources stand for every paged catalogue: a page number goes in, entries come out.
 */
type Catalogue = typeof externalOperations.get_sourcr_all

/**
 * Choices are told apart by `id`, which the service calls `_id`.
 */
const withIds = (entries: CatalogueEntry[]) => entries.map(entry => ({ ...entry, id: entry._id }))

/**
 * Pages count from 1.
 */
const firstPageOf = async (catalogue: Catalogue) => withIds(dataOf(await catalogue(1)))

/** Until a page fails or brings nothing new. */
export async function allPagesOf(catalogue: Catalogue) {
  const gathered = await firstPageOf(catalogue)
  // An empty first page ends it here, without a second request.
  for (let page = 2; gathered.length; page++) {
    // A failed page counts as an empty one, so what was gathered before it is kept.
    const entries = withIds((await dataIfAny(catalogue(page))) ?? [])
    // Compares with earlier pages only. Pages a, b, c and an empty one give abc; pages a, a, c
    // give just a, as the third is never asked for.
    const fresh = entries.filter(({ id }) => !gathered.some(one => one.id === id))
    // Without this the loop would never end, since `gathered` doesn't shrink.
    if (!fresh.length) break
    gathered.push(...fresh)
  }
  return gathered
}

/** Tickets that nobody opened by hand. */
const system = { id: 999, zeniId: 999, name: 'Hệ thống' }

async function loadUser_Create() {
  const creators = (dataOf(await externalOperations.get_all_cr()) ?? []).map(({ userId, userName }) => ({
    id: userId,
    zeniId: userId,
    name: userName,
    picture: getAvatarDefault(userId),
  }))
  // The system heads a list of creators but never stands alone: no creators means no choices.
  return creators.length ? [system, ...creators] : []
}

/** Without a readable answer the user gets what everybody gets. */
export const seesAllDepartments = async () =>
  !!(await dataIfAny(externalOperations.getExternalPermissions()))?.includes('TFEX_HADE_VIEW_TICKET_ALL_DEPT')

/** Where the filters differ in what a line offers. */
export type Manner = {
  /** A period may have an end and no start. */
  takesEndAlone?: boolean
  /** Request types and sources are gathered over all their pages. */
  readsAllPages?: boolean
  /** The line that offers only the user's own departments. */
  ownLine?: 'listDepartCheck' | 'listRecive_Check'
}

/** All that customer tickets can be filtered by, in the words of a firm. */
export function criteriaOf(firm: FirmProfile, masterData: MasterData, manner: Manner) {
  // Undefined if the master data has no such group; the loader below then asks the service.
  const priorities = groupOf(masterData, EMasterDataType.NOTE)?.items
  // Null entries drop out. The description is the position or, failing that, the phone number, and
  // only for firms that show positions.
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
  // Shared by the time of the request and the time of creation, so both take an end without a
  // start or neither does.
  const period = { isPeriod: true, fallsBackToToday: true, needsStart: !manner.takesEndAlone } as const
  // Reading all pages takes one request after another, so only the filters that ask for it do so.
  const catalogueOf = manner.readsAllPages ? allPagesOf : firstPageOf
  // At most one of the two department lines matches `ownLine`. If it is undefined, as the picker
  // makes it for users who see all departments, neither does and both offer the company's.
  const departments = (line: Manner['ownLine']) =>
    line === manner.ownLine
      ? { load: ownDepartments, isSearchable: true }
      : { load: async () => (await findDepartments()).filter(isOfMyCompany), find: findDepartments }
  // Serves two lines with different codes, `priority_Check` and `listNote_Check`.
  const priority = {
    title: priorityLabel(firm, masterData),
    // An empty group counts as a missing one. Codes become numbers, so '4' gets the id 4.
    load: async () =>
      (priorities?.length ? priorities : await firstPageOf(externalOperations.get_mbrApp_note)).map(
        ({ code, name = '' }) => ({ id: Number(code), name }),
      ),
  }
  // The codes lead a picker back to its line, so two lines of one filter mustn't share one.
  // `satisfies` makes a criterion without a line a type error.
  return {
    timeLine: { code: 1, title: 'Thời gian phản ánh', ...period },
    listTypeCheck: {
      code: 2,
      title: GetNameMasterDataType(masterData, EMasterDataType.EXPECT),
      load: () => catalogueOf(externalOperations.get_mbrApp_expect),
    },
    listStar: { code: 3, title: 'Số sao', items: [1, 2, 3, 4, 5].map(id => ({ id, name: `${id} sao` })) },
    listUserCheck: {
      code: 4,
      title: 'Người chịu trách nhiệm',
      ...peopleChoices({ showsPosition: firm.showsPositions }),
    },
    listDepartCheck: { code: 5, title: 'Bộ phận xử lý', ...departments('listDepartCheck') },
    listStatus: { code: 6, title: 'Trạng thái bộ phận', items: Object.values(handlingStatuses) },
    listUser_Create_Check: { code: 7, title: 'Người tạo', hasAvatars: true, load: loadUser_Create },
    listSource_Check: {
      code: 8,
      title: GetNameMasterDataType(masterData, EMasterDataType.SOURCE),
      load: () => catalogueOf(externalOperations.get_sourcr_all),
    },
    timeLine_create: { code: 9, title: 'Thời gian tạo', ...period },
    listStatus_Follow: { code: 10, title: 'Trạng thái ticket', items: Object.values(followStates) },
    listStore_Check: {
      code: 11,
      title: firm.storeLabel,
      // Search results without a department drop out: `flatMap` flattens their empty array to
      // nothing.
      load: async () =>
        dataOf(await VelmoraHr.getTopSearch(ETopSearch.departments)).flatMap(({ department }) => department ?? []),
      find: findDepartments,
    },
    priority_Check: { code: 12, ...priority },
    listRecive_Check: { code: 14, title: 'Bộ phận tiếp nhận', ...departments('listRecive_Check') },
    // No filter has both lines with the code 15.
    listNote_Check: { code: 15, ...priority },
    listStatus_Ticket_Check: { code: 15, title: 'Trạng thái ticket', items: Object.values(ticketStatuses) },
    listUser_Cs_Check: {
      code: 16,
      title: 'Khách hàng',
      hasAvatars: true,
      listsChosen: true,
      searchPlaceholder: 'Tìm kiếm theo SĐT hoặc tên khách',
      load: async () => customersOf(dataOf(await externalOperations.getAll_user_customer())),
      // Goes through `customersOf` like the loaded ones, so a customer has the same `id` in both
      // and stays recognisable as chosen.
      find: async (text: string) => customersOf(dataOf(await externalOperations.searchUser_customer(text))),
    },
    listTags_Check: { code: 17, title: 'Nhãn', load: async () => dataOf(await externalOperations.get_list_tags(1)) },
  } satisfies Record<keyof Criteria, FilterLine>
}
