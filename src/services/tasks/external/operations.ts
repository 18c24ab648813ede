import type { Id } from '../../hr/employee.ts'
import { type Done, get, gives, type Page, post } from '../../transport/operation.ts'
import type {
  CatalogueEntry,
  CatalogueNode,
  Customer,
  DepartmentEntry,
  DepartmentHandling,
  ExternalTicket,
  HandlingQuery,
  MasterDataGroup,
  MasterDataSetting,
  ResponsiblePerson,
  TicketTag,
} from './records.ts'

const nothing = () => ({})
const byPage = (page: number) => ({ page })

/** An empty page is the end. */
const catalogue = (name: string) =>
  get('tasks', `/externalTicketCatalogue/${name}`, byPage, gives<{ data: CatalogueEntry[] }>)

const handlings = (name: string) =>
  get(
    'tasks',
    `/departmentHandling/${name}`,
    (query: HandlingQuery, page: number) => ({ ...query, page }),
    gives<Page<DepartmentHandling>>,
  )

type Validity = { data: { isValid: boolean } | null }
type Success = { data: { isSuccess: boolean } }

/** The tasks service's customer tickets. They stand apart from `VelmoraTask`, which loads before the home. */
export const externalOperations = {
  /** The pages of a tab. */
  getListTicketNew: handlings('getListTicketNew'),
  /** The pages of a search or a filter. */
  getList_ticket_external_depart_handling: handlings('getList_ticket_external_depart_handling'),
  /** The user's pinned handlings, all at once. They come in the pages too. */
  getList_ticket_external_pin: get(
    'tasks',
    '/tfexTicket/departments_handling/pin',
    (query: HandlingQuery) => ({ ...query, type: 3 }),
    gives<{ data: DepartmentHandling[] }>,
  ),
  pin_ticket: post(
    'tasks',
    '/tfexTicket/departments_handling/pin',
    (id: Id, isPin: boolean) => ({ id, isPin, type: 3 }),
    gives<Done>,
  ),
  /** The tickets that somebody looks after or follows. */
  getList_ticket_external_cr: get(
    'tasks',
    '/externalTicket/getList_ticket_external_cr',
    (zeniId: Id, query: HandlingQuery, page: number) => ({ ...query, zeniId, page }),
    gives<Page<ExternalTicket>>,
  ),
  /** The two operations on pins, for whole tickets. */
  getList_ticket_external_pin_follow: get(
    'tasks',
    '/tfexTicket/pin',
    (query: HandlingQuery) => ({ ...query, type: 5 }),
    gives<{ data: ExternalTicket[] }>,
  ),
  pin_ticket_follow: post(
    'tasks',
    '/tfexTicket/pin',
    (id: Id, isPin: boolean) => ({ id, isPin, type: 5 }),
    gives<Done>,
  ),
  /** Everybody who has opened tickets. */
  get_all_cr: get('tasks', '/externalTicket/get_all_cr', nothing, gives<{ data: { userId: Id; userName: string }[] }>),
  get_department_ticket: get(
    'tasks',
    '/externalTicketDepartment/get_department_ticket',
    nothing,
    gives<{ data: DepartmentEntry[] }>,
  ),
  getExternalPermissions: get('tasks', '/externalTicket/permissions', nothing, gives<{ data: string[] }>),
  get_detail_ticket_external_jobTitle: get(
    'tasks',
    '/externalTicket/get_detail_ticket_external_jobTitle',
    (ticketId: Id, jobtitleId: Id = '') => ({ ticketId, jobtitleId }),
    gives<{ data: ExternalTicket }>,
  ),

  /** Whether the user may handle a department. `query`: `SerializeParam({ type: 3, expectIds, departmentId })`. */
  checkHandleTicketNew: get(
    'tasks',
    '/externalTicket/checkHandleTicketNew',
    (query: string) => ({ $query: query }),
    gives<Validity>,
  ),
  get_handles_PXD: get('tasks', '/externalTicket/get_handles_PXD', (id: Id) => ({ id }), gives<Validity>),
  get_handles: get('tasks', '/externalTicket/get_handles', (departmentId: Id) => ({ departmentId }), gives<Validity>),
  /** Whether the user manages the followers of tickets that have reached a department. */
  get_handles_follow: get(
    'tasks',
    '/externalTicket/get_handles_follow',
    (query: '') => ({ $query: query }),
    gives<Validity>,
  ),
  /** Whether the user may see a ticket's followers. */
  checkHandleFollower: get('tasks', '/externalTicket/checkHandleFollower', (id: Id) => ({ id }), gives<Validity>),

  /** Replaces the responsible persons of a handling. */
  update_list_persons: post(
    'tasks',
    '/departmentHandling/update_list_persons',
    (responsiblePersons: ResponsiblePerson[], id: Id) => ({ id, responsiblePersons }),
    gives<Success>,
  ),
  /** The record's `results` hold only the new one. `query`: `SerializeParam({ expectIds })`. */
  updateResultNew: post(
    'tasks',
    '/departmentHandling/updateResultNew',
    (record: DepartmentHandling, query: string) => ({ $body: record, $query: query }),
    gives<{ data: DepartmentHandling }>,
  ),
  update_result_pxd: post(
    'tasks',
    '/departmentHandling/update_result_pxd',
    (record: DepartmentHandling) => ({ $body: record }),
    gives<Done>,
  ),
  tfticket_add_followers: post(
    'tasks',
    '/externalTicket/tfticket_add_followers',
    (id: Id, userIds: Id[]) => ({ id, userIds }),
    gives<Success>,
  ),
  tfticket_remove_followers: post(
    'tasks',
    '/externalTicket/tfticket_remove_followers',
    (id: Id, userId: Id) => ({ id, userId }),
    gives<Success>,
  ),

  masterDataSetting: get('tasks', '/setting/masterDataSetting', nothing, gives<{ data: MasterDataSetting }>),
  masterData: get(
    'tasks',
    '/externalTicketCatalogue/masterData',
    (flag?: false) => ({ flag }),
    gives<{ data: MasterDataGroup[] }>,
  ),
  get_sourcr_all: catalogue('get_sourcr_all'),
  get_mbrApp_expect: catalogue('get_mbrApp_expect'),
  get_mbrApp_note: catalogue('get_mbrApp_note'),
  get_mbrApp_reflect: catalogue('get_mbrApp_reflect'),
  get_mbrApp_evaluate: get(
    'tasks',
    '/externalTicketCatalogue/get_mbrApp_evaluate',
    (page: number, orgId?: Id) => ({ page, orgId }),
    gives<{ data: CatalogueEntry[] }>,
  ),
  get_all_catalog: get('tasks', '/catalog/get_all_catalog', nothing, gives<{ data: CatalogueNode[] }>),
  get_list_tags: get('tasks', '/externalTicketTag/get_list_tags', byPage, gives<{ data: TicketTag[] }>),
  getAll_user_customer: get('tasks', '/customer/getAll_user_customer', nothing, gives<{ data: (Customer | null)[] }>),
  /** By phone number or name. */
  searchUser_customer: get(
    'tasks',
    '/customer/searchUser_customer',
    (query: string) => ({ query }),
    gives<{ data: (Customer | null)[] }>,
  ),
}
