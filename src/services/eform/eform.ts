import type { BudgetRow } from '../budget.ts'
import { type Done, get, gives, type Page, post, put } from '../transport/operation.ts'
import type { EformSection } from './section.ts'

/** Of a form, and of each of its actions: one that isn't reached yet counts as a draft. */
export const EformStatus = { draft: 1, waiting: 2, done: 3, rejected: 4 } as const
export const EformActionType = { approval: 1, completion: 2, automatic: 4, administration: 5 } as const

/** A decision somebody has to make on a form. */
export type EformAction = {
  approveActionId: string
  name: string
  type: number
  status: number
  isCurrentWaiting: boolean
  isDone: boolean
  forMe: boolean
  isCheckBudgetCondition?: boolean
  /** Whom it waits for, and until when. */
  handlerId?: number
  deadline?: string
  approved?: {
    approvedByUser?: number | null
    rejectedByUser?: number | null
    reason?: string
    decidedAt?: string
  } | null
}

/** The actions of a stage run side by side. */
export type EformStage = { actions: EformAction[] | null }

/** A form of the older form service. */
export type Eform = {
  id: string
  code: string
  formName: string
  status: number
  createdBy: number
  createdAt?: string
  updatedBy?: number
  updatedAt?: string
  userUpdate?: { zeniId: number; fullName: string } | null
  formSections?: EformSection[] | null
  approveds?: EformStage[] | null
  /** The followers. */
  trackers?: { numberId: number }[] | null
  costCenter?: { isActive: boolean } | null
  currentActionData?: { type: number } | null
}

/** The lists of forms: one's own, and what one has to decide or has decided. */
export type EformListKind =
  'created_by_me' | 'waiting_approve' | 'rejected_or_approved' | 'waiting_complete' | 'rejected_or_completed'

/** 200 comes with rows, 802 means a faulty set-up, other codes bring `messages`. */
export type EformBudget = { data?: BudgetRow[] | null; responseCode: number; messages?: string[] | null }

export type EformDecision = { actionIndex: number; roundIndex: number; reason?: string; [more: string]: unknown }

export const eformOperations = {
  approved: post(
    'eform',
    '/form/approved/:formId?componentId=:componentId',
    (formId: string, componentId: string, $body: EformDecision) => ({ formId, componentId, $body }),
    gives<Done>,
  ),
  rejected: post(
    'eform',
    '/form/rejected/:formId',
    (formId: string, $body: EformDecision) => ({ formId, $body }),
    gives<Done>,
  ),
  /** Whether the form may still be approved: its deadline may have passed. */
  checkvalid_approve_eta: post('eform', '/forms/checkvalid/approve_eta', ($body: object) => ({ $body }), gives<Done>),
  checkCode: get('eform', '/form/code?query=:query', (query: string) => ({ query }), gives<{ data: Eform | null }>),
  deleteEform: put('eform', '/forms/:formId/delete', (formId: string) => ({ formId }), gives<Done>),
  get_detail_eform: get('eform', '/forms/:formId', (formId: string) => ({ formId }), gives<{ data: Eform }>),
  /** The filters are query text, each beginning with "&". */
  getDataList: get(
    'eform',
    '/forms/:kind?page=:page&page_size=20&fromDate=:fromDate&toDate=:toDate',
    (kind: EformListKind, page: number, fromDate = '', toDate = '', filterA = '', filterB = '') => ({
      kind,
      page,
      fromDate,
      toDate,
      $query: filterA + filterB,
    }),
    gives<Page<Eform>>,
  ),
  getDataList_Search: get(
    'eform',
    '/forms/:kind?page=:page&page_size=20&',
    (kind: EformListKind, page: number, filterA = '', filterB = '') => ({ kind, page, $query: filterA + filterB }),
    gives<Page<Eform>>,
  ),
  getListBudget: post(
    'eform',
    '/form/bms_integration/check_budget?form_action=2&validate_deadline_only=false&get_records_table=true&skip_validate_deadline=true',
    ($body: object) => ({ $body }),
    gives<{ data: EformBudget }>,
  ),
  getReportDashboard: get(
    'eform',
    '/mobile/report/dashboard',
    () => ({}),
    gives<{ data: { waitForApproval: number; approved: number; waitForComplete: number; completed: number } }>,
  ),
  getExportFile: get(
    'eform',
    '/call/ef_api/forms/export/log/:exportId',
    (exportId: string) => ({ exportId }),
    gives<{ data: { resultFileUrl: string } }>,
  ),
  sendnotify_eform: post(
    'eform',
    '/bpm/comments/sendnotify',
    (notice: { eformLink: string; formDescription: string; formId: string; mentionIds: number[] }) => notice,
    gives<Done>,
  ),
}
