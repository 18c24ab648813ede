/*
 * Describes tickets and the requests that list, count, open, change and rate them. The strings
 * between the types and the operations are pieces of GraphQL selections, from which each query or
 * mutation puts together the fields it asks for. Operations therefore fill different parts of the
 * same types. Type and selection are written separately, so a new field has to be added to both,
 * or it stays undefined without a compile error.
 */
import type { AttachmentItem } from '../files/attachment.ts'
import { mutation, query } from '../transport/graphql.ts'
import { givingFailure, quietly } from '../transport/graphqlResult.ts'
import { get, gives } from '../transport/operation.ts'
import { entityFields, type KeyValue, type TicketEntity } from './ticketDepartment.ts'

/** A person as tickets show them; `id` is the user id. */
export type TicketUser = {
  id: number
  name: string
  /**
   * From here on a field is there only if the operation selected it: `created_By` of a list row
   * has just id and name, while `assignTo` has the longer set of `handler`.
   */
  email?: string
  avartar?: string
  phone?: string
  hr_Id?: number
  entityId?: string
  departmentId?: number
  departmentName?: string
  jobtitleId?: number
  jobtitleName?: string
  isOwner?: boolean
  isFollower?: boolean
  numberOpenTasks?: number
  additionalInfo?: KeyValue[] | null
}

export type TicketAttachment = AttachmentItem & {
  /**
   * Lists and the answer of `updateTask` select the id; `getTaskById` and `updateResultOfTask` do
   * not, so it cannot serve as a key everywhere.
   */
  id?: string
  description?: string
  createdAt?: string
  createdBy?: number
  /** Added by the handler as a picture of the result. */
  isConfig?: boolean
}

/** One entry of a ticket's history; `value` is the status reached, "4" when the ticket was completed. */
export type TicketLog = {
  log_Type: number
  /**
   * Text, whereas `ticket_Status` is a number: a strict comparison of the two needs a conversion
   * first.
   */
  value: string
  created_At: string
  /**
   * In lists the writer comes with all fields of `handler`; in `getTaskById` and after
   * `updateTask` with id and name alone.
   */
  created_By: TicketUser | null
  affectTo?: { id: string } | null
  task_Id?: string
  taskName?: string
  projectName?: string
  additional_Info?: KeyValue[] | null
}

/** A ticket of one of the types 6 maintenance, 7 goods service, 8 technical support. Lists bring a part of it. */
export type CampaignTicket = {
  id: string
  code: string
  name: string
  /**
   * Not part of any list row; `getTaskById` and the answer of `updateTask` bring it.
   */
  content?: string
  /** -2 cancelled, -1 rejected, 0 waiting, 1 received, 2 handler assigned, 3 in progress, 4 completed. */
  ticket_Status: number
  /**
   * Among the lists only `campaignTasksManagerList` asks for it.
   */
  priority?: number
  /** 1: opened by a periodic maintenance schedule. */
  sub_Type?: number
  plan_End_At?: string | null
  comment_Token?: string
  /** The answers of the form: the field's id and what was answered. */
  additionalInfo: KeyValue[] | null
  attachments: TicketAttachment[] | null
  assignTo?: TicketUser | null
  owner?: { id: number; name: string } | null
  /**
   * Only `getTaskById` selects the followers, so on a list row undefined does not mean that there
   * are none.
   */
  followers?: TicketUser[] | null
  created_At: string
  created_By: TicketUser | null
  updated_At?: string
  updated_By?: { id: number; name: string } | null
  /** Why it was cancelled, rejected or reopened. */
  reason?: string
  /** What the requester thinks of the result. */
  result?: TicketResult | null
  result_Completed_At?: string | null
  ref_To_Entity?: TicketEntity | null
  logs: TicketLog[] | null
}
/**
 * The two operations on `campaigntaskslist` fill only `resultMark.mark`, those on `campaigntasks`
 * leave the whole result out, and `getTaskById` brings everything.
 */
export type TicketResult = {
  description?: string
  attachments?: TicketAttachment[] | null
  resultMark: { mark: number; rating?: number; createdDate?: string; details?: string } | null
}

/**
 * Shared by the lists and the counts, so that one object can ask for both a page and its number.
 * For tickets waiting or received, `campaign_Filter_Status` would be "0,1", by the codes of
 * `ticket_Status`.
 */
export type ConditionCampaignInput = {
  task_Type: number
  /** Status codes joined by commas, as all lists here. */
  campaign_Filter_Status?: string
  name?: string
  ref_Entity_Id?: string | null
  assignTo_Id?: number
  owner_Id?: number
  inProgress?: boolean
  sort_Type?: number
  from_Date_From?: string
  to_Date_To?: string
}

/**
 * All fields are optional because an update may name just what changes. The requester is
 * `owner_Id` here and the handler `assignTo_Id`.
 */
export type TaskInput = {
  name?: string
  type?: number
  content?: string
  additionalInfo?: KeyValue[]
  attachments?: TicketAttachment[]
  ticket_Status?: number
  assignTo_Id?: number | null
  ref_To_Entity_Id?: string
  owner_Id?: number | null
  plan_End_At?: string | null
  follower_Ids?: number[]
  priority?: number
}
/**
 * Leaves out what `createTast` sets itself, so a caller cannot open a ticket in another status or
 * with a planned end. `content` is left out as well: the answers of the form go into
 * `additionalInfo`.
 */
export type NewTicket = Omit<TaskInput, 'content' | 'ticket_Status' | 'owner_Id' | 'plan_End_At'> & {
  /** The requester. */
  idUser: number
}

/**
 * Pieces with braces, like this one, stand behind a field name as they are. `userFields` and
 * `handler` have none, so that a caller can add to them, as in `${handler} phone`.
 */
const keyValues = '{ key value }'
const named = '{ id name }'
const userFields = 'id name email hr_Id entityId departmentId departmentName jobtitleId jobtitleName isOwner isFollower'
const handler = `${userFields} avartar numberOpenTasks additionalInfo ${keyValues}`
const files = '{ name createdAt createdBy isConfig size url description }'
const namedFiles = '{ id name createdAt createdBy isConfig size url description }'
/**
 * `writer` must bring its own braces: `named` has them, `handler` has to be wrapped.
 */
const logs = (writer: string) => `logs { log_Type value created_At created_By ${writer} affectTo { id } task_Id
  taskName projectName additional_Info ${keyValues} }`

/**
 * `assignee` goes inside braces and `more` stands beside the other fields of a row, so `more` has
 * to be a complete selection such as `mark`.
 */
const rowFields = (assignee: string, more = '') => `totalCount data {
  id name code ticket_Status created_At created_By ${named} additionalInfo ${keyValues} assignTo { ${assignee} }
  attachments ${namedFiles} ref_To_Entity { ${entityFields} additionalInfo ${keyValues} } ${logs(`{ ${handler} }`)}
  ${more}
}`
const mark = 'result { resultMark { mark } }'

const pageTypes = { conditions: 'ConditionCampaignInput', paging: 'PagingInput' }
/**
 * The arguments become the variables that `pageTypes` declares, so the keys of both must stay the
 * same. Callers choose the page but not its size, which is 20 for all four lists.
 */
const page = (index: number, conditions: ConditionCampaignInput) => ({
  conditions,
  paging: { index, size: 20, preview: 20 },
})
type TicketPage = { data: CampaignTicket[]; totalCount: number }

/**
 * The answer is a bare number, hence the empty selection. It takes the conditions without paging,
 * and both count operations below are this same query.
 */
const countTickets = query(
  'countcampaigntasks',
  { conditions: 'ConditionCampaignInput' },
  '',
  (conditions: ConditionCampaignInput) => ({ conditions }),
  gives<number>,
)

/** The tickets that the user has opened. */
export type TicketCount = { [Name in 'newCount' | 'doneCount' | 'rejectCount' | 'doingCount']?: number | null }

/**
 * The paged lists come in two kinds: those on `campaigntaskslist` also bring the mark, and the
 * manager variants leave out the handler's phone. `createTast` sends `idUser` as `owner_Id` and
 * puts its fixed values after the spread, so they win over anything in the ticket.
 * `changeTicketStatus` carries no reason and `updateActiveStatusOfTask` no status, so reopening
 * with a reason takes both: status 99 in one, the text in the other. The answer of `updateTask` is
 * only part of a ticket, without `code` or `owner` for example, and cannot replace one already
 * loaded.
 */
export const campaignTicketOperations = {
  getCountReport_Dashboard: get(
    'tasks',
    '/campaignTicket/getCountReport_Dashboard',
    (type: number) => ({ type }),
    gives<{ data: TicketCount }>,
  ),

  campaignTasks: query('campaigntasks', pageTypes, rowFields(`${handler} phone`), page, gives<TicketPage>),
  campaignTasksManager: query('campaigntasks', pageTypes, rowFields(handler), page, gives<TicketPage>),
  campaignTasksList: query(
    'campaigntaskslist',
    pageTypes,
    rowFields(`${handler} phone`, mark),
    page,
    gives<TicketPage>,
  ),
  campaignTasksManagerList: query(
    'campaigntaskslist',
    pageTypes,
    rowFields(handler, `${mark} priority`),
    page,
    gives<TicketPage>,
  ),
  campaignTasksCount: countTickets,
  campaignTasksManagerListCount: countTickets,

  getTaskById: query(
    'getTaskById',
    { id: 'String!' },
    `id name code content ticket_Status priority sub_Type plan_End_At comment_Token reason
      additionalInfo ${keyValues} attachments ${files} followers { ${userFields} phone } assignTo { ${handler} }
      owner ${named} created_At created_By { ${handler} } updated_At updated_By ${named} result_Completed_At
      result { description attachments ${files} resultMark { mark rating createdDate details } }
      ref_To_Entity { ${entityFields} department_Path additionalInfo ${keyValues} } ${logs(named)}`,
    (id: string) => ({ id }),
    gives<CampaignTicket | null>,
  ),

  /** Opens a ticket. What the service refuses comes back as a failure with `graphQLErrors`. */
  createTast: givingFailure(
    mutation(
      'createTask',
      { task: 'TaskInput!' },
      'id name',
      ({ idUser, ...ticket }: NewTicket) => ({
        task: { ...ticket, ticket_Status: 0, owner_Id: idUser, plan_End_At: null },
      }),
      gives<{ id: string; name: string }>,
    ),
  ),
  updateTask: quietly(
    mutation(
      'updateTask',
      { id: 'String!', task: 'TaskInput!' },
      `id name ticket_Status plan_End_At content additionalInfo ${keyValues} assignTo { ${handler} }
        updated_By ${named} result_Completed_At updated_At attachments ${namedFiles} ${logs(named)}`,
      ({ idTask, taskUpdate }: { idTask: string; taskUpdate: TaskInput }) => ({ id: idTask, task: taskUpdate }),
      gives<CampaignTicket>,
    ),
  ),
  /** 99 reopens a ticket. */
  changeTicketStatus: quietly(
    mutation(
      'changeTicketStatus',
      { id: 'String!', status: 'Int!' },
      '',
      (id: string, status: number) => ({ id, status }),
      gives<boolean>,
    ),
  ),
  /** Keeps the reason of a cancel, a rejection or a reopening; the service wants the ticket inactive for all three. */
  updateActiveStatusOfTask: quietly(
    mutation(
      'updateActiveStatusOfTask',
      { taskId: 'String!', isActive: 'Boolean!', reason: 'String' },
      '',
      (taskId: string, reason?: string) => ({ taskId, isActive: false, reason }),
      gives<boolean>,
    ),
  ),
  updateResultOfTask: quietly(
    mutation(
      'updateResultOfTask',
      { taskId: 'String!', result: 'ResultInput' },
      `description resultMark { mark } attachments ${files}`,
      (rating: { taskId: string; attachments: TicketAttachment[]; description: string; mark: number }) => ({
        taskId: rating.taskId,
        result: {
          description: rating.description,
          attachments: rating.attachments,
          resultMark: { mark: rating.mark },
        },
      }),
      gives<TicketResult>,
    ),
  ),
}
