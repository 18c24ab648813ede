import { serviceOrigin } from '@/core/hosts'
import type { VelmoraTask } from '@/services/tasks'
import type { ticketUnitOperations } from '@/services/tasks/campaign/ticketUnit'
import type { CampaignTicket, ConditionCampaignInput } from '@/services/tasks/campaignTicket'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'
import type { FieldRules } from '../answers'
import type { get_assigner } from '../assignment'
import type { CreateFacts, FormRights, ListRights } from '../createRights'
import type { Actor, FormParams } from '../records'
import type { StatusTable } from '../statuses'
import type { RatingFacts } from '../ticketRights'

type Typed<Name extends string> = `${Name}${'' | 'SCM' | 'IOT'}`
type Detail<Name extends string> = `${Name}${'Mainten' | 'SCM' | 'IOT'}`
/** Arguments of `getTicketDepart`. */
type UnitQuery = Parameters<typeof VelmoraTask.getTicketDepart>
type Conditions = Omit<ConditionCampaignInput, 'task_Type' | 'campaign_Filter_Status'>

/** All that differs between the three types of the stores' tickets. Screens read it and never ask for the type. */
export type TicketTypeProfile = {
  type: number
  adminRoles: string[]
  /** The entity type of its handling units. */
  unitType: number
  statuses: StatusTable
  /** Of its notices. */
  module: number
  path: string
  routes: {
    handlerList: Typed<'MaintenManager'>
    requesterList: Typed<'MaintenCreate'>
    form: Typed<'CreateMaintenScreen'>
    choice: Typed<'ListChoice'>
    followers: Typed<'AddUserFollow'>
    handlerDetail: Detail<'ProcessTicket'>
    requesterDetail: Detail<'DetailTicket'>
  }
  handlerListTitle: string
  requesterListTitle: string
  /** Follows the writer's name and a space. */
  mentionNotice: (code: string) => string
  commentNotice: (code: string) => string

  units: Record<'listRights' | 'ownStore' | 'formRights' | 'formList', UnitQuery>
  listRights: (facts: CreateFacts) => ListRights
  formRights: (facts: CreateFacts, params: FormParams) => FormRights
  /** The unit of the requester's tab "myStore". */
  ownStore: (units: TicketEntity[], me: Actor) => TicketEntity | undefined
  /** What the tabs ask for beside type, statuses, person and unit. Built once for all pages of a list. */
  conditions: Record<'handlerMine' | 'handlerAll' | 'requesterAll', () => Conditions>

  formFields: FieldRules
  detailFields: FieldRules
  /** Where the form chooses the handler. */
  assign?: typeof get_assigner
  isRater: (ticket: Pick<CampaignTicket, 'ref_To_Entity'>, facts: RatingFacts) => boolean
  /** What `isRater` needs, beside the departments that the user manages; without it, only `isRequester`. */
  ratingSources?: {
    positions: typeof ticketUnitOperations.getJobPositionsUnitSetting
    unitSettings: typeof ticketUnitOperations.getUnitSettingListsAll
  }
}

/** "doing" is the handler's page of a ticket, "create" the requester's. */
export const linkOf = ({ path }: TicketTypeProfile, side: 'doing' | 'create', id: string) =>
  `${serviceOrigin('tasks')}/${path}/${side}/detail/${id}`
