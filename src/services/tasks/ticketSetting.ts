import { query } from '../transport/graphql.ts'
import { get, gives } from '../transport/operation.ts'
import type { KeyValue } from './ticketDepartment.ts'

export type TicketStatusSetting = {
  status: number
  name: string
  color: string
  isInUse: boolean
  defaultStatus?: number
}

/** What holds for all tickets of a type: 6 maintenance, 7 goods service, 8 technical support. */
export type TicketSetting = {
  id: string
  type: number
  statuses: TicketStatusSetting[] | null
  /** Whoever holds one of these job titles may open tickets for their own department. */
  jobtitleIds: number[] | null
  /** The receivers; they may open tickets too. */
  assigner_Ids: number[] | null
  default_Assigner_Id?: number | null
  departmentNames?: string[] | null
  departmentLevels?: number[] | null
  /** JSON text: the rules by which new tickets find their handler. */
  assignSettings?: string
  reasonPlaceholder?: string
  isRequiredPicture?: boolean
  shiftSLAs?: { begin: string; end: string; relaxBegin?: string; relaxEnd?: string; days: number[] | null }[] | null
  holidays?: string[] | null
  autoRating?: number
  remindTask?: number
  ratingEndDate?: number
  permissionViewTicket?: number
  /** 1: handlers who aren't administrators see only their own tickets. */
  permissionViewTicketOfMaintainer?: number
}

/** A field of the form with which tickets of a type are opened. */
export type TicketFormField = {
  id: string
  title: string
  type: number
  formType: 'text' | 'select' | 'select-depend'
  is_Required: boolean
  is_Show_On_Form: boolean
  description?: string
  /** JSON text: a list of options `{ value, label, depend }`. */
  defaultData?: string
}

/** Somebody who receives tickets of a type. */
export type TicketAssigner = {
  id: string
  type: number
  user_Id: number
  user_Name: string
  user_Email?: string
  user_Phone?: string
  user_Hr_Id?: string
  user_Ids?: number[] | null
  department_Id?: number
  department_Name?: string
  job_Title_Id?: number
  job_Title_Name?: string
  isGeneralInCharge?: boolean
  /** "Departments" and "Default_Departments" with ids joined by commas, "Description" with a line of text. */
  additionalInfo: KeyValue[] | null
}

/** Whose job titles make them look after technical support. */
export type TicketIncharge = {
  isApplyInChargeByJobtitle?: boolean
  jobtitleIdsInCharge?: number[] | null
  defaultJobtitleIdInCharge?: number | null
  /** They see the tickets of 0 their own department, 1 the stores of their zone. */
  jobInChargeScope?: number
}

const ofType = (type: number) => ({ type })
const commonFields = `id type statuses { status name color isInUse defaultStatus } jobtitleIds departmentNames
  departmentLevels default_Assigner_Id assigner_Ids assignSettings`

export const ticketSettingOperations = {
  getTicketSetting: query(
    'ticketSetting',
    { type: 'Int!' },
    `${commonFields} shiftSLAs { begin end relaxBegin relaxEnd days } holidays autoRating remindTask ratingEndDate
      permissionViewTicket permissionViewTicketOfMaintainer`,
    ofType,
    gives<TicketSetting>,
  ),
  getStatusTicket: query(
    'ticketSetting',
    { type: 'Int!' },
    `${commonFields} reasonPlaceholder isRequiredPicture`,
    ofType,
    gives<TicketSetting>,
  ),
  getFromCreate: query(
    'ticketForms',
    { type: 'Int!' },
    'id title type formType is_Required is_Show_On_Form description defaultData',
    ofType,
    gives<TicketFormField[]>,
  ),
  getTicketAssigners: query(
    'ticketAssigners',
    { type: 'Int!' },
    `id type user_Id user_Name user_Email user_Phone user_Hr_Id user_Ids department_Id department_Name job_Title_Id
      job_Title_Name isGeneralInCharge additionalInfo { key value }`,
    ofType,
    gives<TicketAssigner[]>,
  ),
  /** Several types at once: "6,7,8". */
  ticketAssignersByTypes: query(
    'ticketAssignersByTypes',
    { type: 'String!' },
    'additionalInfo { value key } user_Id',
    (type: string) => ({ type }),
    gives<Pick<TicketAssigner, 'user_Id' | 'additionalInfo'>[]>,
  ),
  getTicketSettingIncharge: get(
    'tasks',
    '/setting/getTicketSettingIncharge',
    () => ({}),
    gives<{ data: TicketIncharge }>,
  ),
}
