import type { AttachmentItem } from '../files/attachment.ts'
import { mutation, query, wideId } from '../transport/graphql.ts'
import { quietly, refusing, withErrors } from '../transport/graphqlResult.ts'
import { gives } from '../transport/operation.ts'
import { type PersonRef, personFields } from './requestCategory.ts'

export type DepartmentRef = { department_Id: number | null; department_Name: string | null }

/** A text in HTML with its files. */
export type TFTicketContent = {
  content: string
  attachments: AttachmentItem[] | null
  createdAt?: string
  updatedAt?: string
  createdBy?: number
}

/** `operatorId` is a user id; where the step gives the request to a department, that of the department. */
type Hand = { operatorId?: number; status: number; type?: number }
/** One step of a request's history: see `TFActionType`. The rows of a list come without `createdBy`. */
export type TFActivity = {
  actionType: number
  createdAt: string
  createdBy?: number
  from: Hand | null
  to: Hand | null
}

/** A request or suggestion that an employee sends to the company. */
export type TFTicket = {
  id: string
  code: string
  /** 1 draft, 2 waiting, 3 received, 4 department assigned, 5 in progress, 6 completed, 20 cancelled, 21 rejected. */
  status: number
  /** 1: the receiving side answers itself; 2: a department handles it. */
  processType?: number | null
  ticketCategoryId: string | null
  createdBy: number
  createdAt: string
  commentToken?: string
  followers?: number[] | null
  receiver?: PersonRef | null
  handler?: PersonRef | null
  handlerIds: PersonRef[] | null
  /** Those who may receive the request. */
  personInChargeIds: PersonRef[] | null
  departmentHandling?: DepartmentRef | null
  reasonReject?: string | null
  hiddenBox?: {
    /** 1: hidden from everybody; 2: from those who have nothing to do with it. */
    hiddenType: number
    reason: string
    createdAt?: string
    createdBy?: number
    updatedAt?: string
    updatedBy?: number
  } | null
  assessContent?: { content: string; type: number } | null
  originalContent: TFTicketContent | null
  feedbackContent?: TFTicketContent | null
  resultContent?: TFTicketContent | null
  reviewContent?: (TFTicketContent & { star: number }) | null
  activities: TFActivity[] | null
}

/** A request as it is written back: what the change touches and what it keeps. */
export type TFTicketInput = Partial<Omit<TFTicket, 'activities'>> & {
  departmentReceiving?: DepartmentRef | null
  departmentCreating?: DepartmentRef | null
}

/** Ids and status codes are joined by commas. */
export type TFTicketFilter = {
  page: number
  status?: string
  creatorIds?: string
  personInChargeIds?: string
  handlerIds?: string
  ticketCategoryIds?: string
  departmentHandlingIds?: string
  startDate?: string
  endDate?: string
  /** A follower's user id. */
  followingId?: number
  query?: string
}

export type TFDraft = {
  id?: string | null
  status?: number
  ticketCategoryId?: string | null
  attachments?: AttachmentItem[] | null
  content?: string
}

const files = 'attachments { ext name size url }'
const content = `content ${files} createdAt updatedAt`
const answer = `{ ${content} createdBy }`
const hand = '{ operatorId status type }'
const department = '{ department_Id department_Name }'
const rowFields = (activityWriter: string, inCharge: string) => `id code processType originalContent { ${content} }
  activities { actionType createdAt ${activityWriter} from ${hand} to ${hand} } createdBy createdAt
  departmentHandling ${department} handlerIds ${personFields} personInChargeIds ${inCharge} status ticketCategoryId
  receiver ${personFields} handler ${personFields}`
const changedFields = rowFields('createdBy', '{ user_Id }')
const draftFields = `id status ticketCategoryId originalContent { ${content} }`

const ticketType = { tfTicket: 'TFTicketInput' }
const asDraft = ({ id, status, ticketCategoryId, attachments = [], content = '' }: TFDraft) => ({
  tfTicket: { id, status, ticketCategoryId, originalContent: { attachments, content: content.trim() } },
})
const whole = (tfTicket: TFTicketInput) => ({ tfTicket })
type Success = { success: boolean }

const byId = <Root extends string>(root: Root) =>
  refusing(mutation(root, { id: 'String' }, 'success', (id: string) => ({ id }), gives<Success>))
const ofFollowers = <Root extends string>(root: Root) =>
  refusing(
    mutation(
      root,
      { id: 'String', followers: '[TFUserBriefInfoInputType!]' },
      'success',
      (id: string, followers: PersonRef[]) => ({ id, followers }),
      gives<Success>,
    ),
  )

const addTFTicket = quietly(mutation('addTFTicket', ticketType, draftFields, asDraft, gives<TFTicket>))

export const internalRequestOperations = {
  /** Ten a page. `managementDepartmentIds`: the departments for which the user looks at the list. */
  getTFTicketsPaging: query(
    'getTFTicketsPaging',
    {
      status: 'String',
      creatorIds: 'String',
      personInChargeIds: 'String',
      handlerIds: 'String',
      ticketCategoryIds: 'String',
      departmentHandlingIds: 'String',
      startDate: 'String',
      endDate: 'String',
      followingId: wideId,
      query: 'String',
      page: 'Int',
      page_size: 'Int',
      managementDepartmentIds: '[Int!]',
    },
    `totalCount data { ${rowFields('', personFields)} }`,
    (filter: TFTicketFilter, managementDepartmentIds: number[] = []) => ({
      ...filter,
      page_size: 10,
      managementDepartmentIds,
    }),
    gives<{ data: TFTicket[]; totalCount: number }>,
  ),
  getTFTicket: refusing(
    query(
      'getTFTicket',
      { id: 'String' },
      `id code status processType ticketCategoryId createdBy createdAt commentToken followers receiver ${personFields}
        handler ${personFields} handlerIds { user_Id } personInChargeIds ${personFields}
        departmentHandling ${department} reasonReject assessContent { content type }
        hiddenBox { hiddenType reason createdAt createdBy updatedAt updatedBy }
        originalContent { ${content} } feedbackContent ${answer} resultContent ${answer}
        reviewContent { ${content} createdBy star }
        activities { actionType createdAt createdBy from ${hand} to ${hand} }`,
      (id: string) => ({ id }),
      gives<TFTicket | null>,
    ),
  ),

  /** Everybody has at most one draft; an answer without `originalContent` means none. */
  getDraftTFTicket: withErrors(query('getDraftTFTicket', {}, draftFields, () => ({}), gives<Partial<TFTicket> | null>)),
  createTicketFeedbackForm: addTFTicket,
  addTFTicket,
  updateTicketFeedbackForm: quietly(
    mutation('updateTFTicket', ticketType, draftFields, asDraft, gives<Partial<TFTicket>>),
  ),
  /** Sends text and files as they are, beside the other fields. */
  saveDraft: quietly(
    mutation(
      'updateTFTicket',
      ticketType,
      `id content status ticketCategoryId attachments { name url size ext }`,
      ({ attachments, content, id, status, ticketCategoryId }: TFDraft) => ({
        tfTicket: { attachments, content, id, status, ticketCategoryId },
      }),
      gives<TFDraft>,
    ),
  ),
  deleteTFTicket: byId('deleteTFTicket'),
  submitTFTicket: refusing(
    mutation(
      'submitTFTicket',
      { ...ticketType, listManagers: '[TFUserBriefInfoInputType!]' },
      'success',
      (draft: TFDraft & { departmentCreating: DepartmentRef }, listManagers: PersonRef[] | null = null) => ({
        tfTicket: { ...asDraft(draft).tfTicket, departmentCreating: draft.departmentCreating },
        listManagers,
      }),
      gives<Success>,
    ),
  ),

  cancelTFTicket: byId('cancelTFTicket'),
  rejectTFTicket: refusing(
    mutation(
      'rejectTFTicket',
      { id: 'String', reason: 'String' },
      'success',
      (id: string, reason: string) => ({ id, reason }),
      gives<Success>,
    ),
  ),
  /** Takes a request that was given to a department into handling. */
  handleTFTicket: byId('handleTFTicket'),
  addTFTicketFollowers: ofFollowers('addTFTicketFollowers'),
  removeTFTicketFollowers: ofFollowers('removeTFTicketFollowers'),
  /** Receives a request. */
  enterTFTicket: refusing(
    mutation(
      'enterTFTicket',
      ticketType,
      `${changedFields} feedbackContent { ${content} } resultContent { ${content} }`,
      whole,
      gives<TFTicket>,
    ),
  ),
  /** Passes a request to another department. */
  changePICS: refusing(
    mutation(
      'changePICS',
      { id: 'String', departmentId: 'Int', departmentName: 'String' },
      changedFields,
      (id: string, departmentId: number, departmentName: string) => ({ id, departmentId, departmentName }),
      gives<TFTicket>,
    ),
  ),
  changeHandlerTFTicket: refusing(
    mutation(
      'changeHandlerTFTicket',
      { idTicket: 'String', idUser: wideId },
      'success',
      (idTicket: string, idUser: number) => ({ idTicket, idUser }),
      gives<Success>,
    ),
  ),
  /** The service finds the new category's persons in charge by itself, so they aren't sent. */
  putTFTicketCategory: refusing(
    mutation(
      'putTFTicketCategory',
      { id: 'String', ticketCategoryId: 'String' },
      'success',
      (id: string, ticketCategoryId: string, _listManagers?: PersonRef[]) => ({ id, ticketCategoryId }),
      gives<Success>,
    ),
  ),
  updateTFResultContent: quietly(
    mutation(
      'updateTFResultContent',
      { id: 'String', resultContent: 'TFTicketResultInputType' },
      'success',
      (id: string, resultContent: TFTicketContent) => ({ id, resultContent }),
      gives<Success>,
    ),
  ),
  completeTFTicket: quietly(mutation('completeTFTicket', ticketType, 'success', whole, gives<Success>)),
  hideTFTicket: refusing(mutation('hideTFTicket', ticketType, 'success', whole, gives<Success>)),
  /** The creator's rating, with one to five stars. */
  reviewContent: refusing(
    mutation(
      'reviewTFTicket',
      { id: 'String', reviewContent: 'TFTicketResultInputType' },
      'success',
      ({ id, attachments, content, star }: TFTicketContent & { id: string; star: number }) => ({
        id,
        reviewContent: { attachments, content, star },
      }),
      gives<Success>,
    ),
  ),
}
