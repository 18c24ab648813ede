import type { Colleague } from '@/services/hr/employee'
import type { CampaignTicket, TicketAttachment } from '@/services/tasks/campaignTicket'
import { type KeyValue, twoWay } from '@/services/tasks/ticketDepartment'

export const EPriorityType = twoWay({ HighPriority: 3, NonePriority: 4 })
export const ESearchEntityType = twoWay({ Department: 1, User: 2, Jobtitle: 3, Group: 4, Company: 5, WorkPosition: 6 })

/** A new ticket starts with the first. */
export const INIT_PRIORITY_LISTS = [
  { value: EPriorityType.NonePriority, label: 'Không ưu tiên' },
  { value: EPriorityType.HighPriority, label: 'Ưu tiên cao' },
]

/** The signed-in person, as the rules of tickets see them. The role claim is one text or a list. */
export type Actor = Pick<Colleague, 'zeniId' | 'mainPosition' | 'actingPositions'> & { role?: string | string[] }

/** A list hands on its whole row, a link only the id. */
export type TicketParams = { dataTicket: Pick<CampaignTicket, 'id'> & Partial<CampaignTicket> }

/**
 * What the handler says of the result: a note, uploaded files, and for technical support the new answers. One that
 * `isPlace` is empty as before: it only keeps the order, and never replaces what a colleague has answered since.
 */
export type FinishResult = {
  value: string
  listUrl: TicketAttachment[]
  additionalInfo?: (KeyValue & { isPlace?: true })[]
}

export type FormParams = {
  /** The ticket to complete; without it a new one is opened. */
  dataUpdate?: CampaignTicket | null
  /** What the list has found out about the user; both null: the form finds out itself. */
  isAdmin?: boolean | null
  isAdminDepart?: boolean | null
  isUserSettingIOT?: boolean | null
  /** Lets the list show the new ticket. */
  onCreated?: () => void
  /** Saves the completion and reports a failure. The form closes on true, and otherwise keeps what was entered. */
  onFinish?: (result: FinishResult) => Promise<boolean>
}

/** Somebody who can be given a ticket. */
export type Candidate = {
  zeniId: number
  fullName?: string
  user_Hr_Id?: string
  userId?: string
  phone?: string
  jobtitleName?: string
  departmentName?: string
  additionalInfo?: KeyValue[] | null
}

export type Follower = { zeniId: number; fullName?: string; userId?: string; phone?: string; departmentName?: string }

export type FollowerParams = {
  title: string
  listUserParams: Follower[]
  departmentId?: number
  onChoose?: (followers: Follower[]) => void
}

/** Lists of ids travel as one text with commas. */
export const idsIn = (text: string | null | undefined) => text?.split(',').map(id => id.trim()) ?? []

export const infoOf = ({ additionalInfo }: { additionalInfo?: KeyValue[] | null }, key: string) =>
  additionalInfo?.find(entry => entry.key === key)?.value
