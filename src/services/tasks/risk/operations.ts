import type { Id } from '../../hr/employee.ts'
import { type Done, get, gives, type Page, post } from '../../transport/operation.ts'
import type {
  RMConclusion,
  RMCondition,
  RMDeptRiskPair,
  RMFollowingCondition,
  RMHandleableDepartment,
  RMRiskTeam,
  RMTicket,
} from './records.ts'

const byTicket = (ticketId: Id) => ({ ticketId })

/** Incidents with parcels, which departments explain and the risk team concludes. */
export const riskOperations = {
  /** One page of a list. The tickets come without their explanations. */
  get_rm_tickets: get(
    'tasks',
    '/rmTicket/get_rm_tickets',
    (condition: Partial<RMCondition & RMFollowingCondition>) => condition,
    gives<Page<RMTicket>>,
  ),
  /** The departments for which the user explains incidents. */
  get_rm_dept_risk_pair: get('tasks', '/rmTicket/get_rm_dept_risk_pair', () => ({}), gives<{ data: RMDeptRiskPair[] }>),
  get_rm_risk_teams: get('tasks', '/rmTicket/get_rm_risk_teams', () => ({}), gives<{ data: RMRiskTeam[] }>),

  /** Refuses with status 403 who may not read the ticket. */
  get_rm_ticket_detail: get('tasks', '/rmTicket/get_rm_ticket_detail', byTicket, gives<{ data: RMTicket }>),
  /** The ids of the ticket's departments that the user may handle. */
  get_rm_allowHandleDept: get(
    'tasks',
    '/rmTicket/get_rm_allowHandleDept',
    (ticketId: Id, isOfTicket: boolean) => ({ ticketId, isOfTicket }),
    gives<{ data: Id[] }>,
  ),
  get_rm_can_handle_ticket: get(
    'tasks',
    '/rmTicket/get_rm_can_handle_ticket',
    byTicket,
    gives<{ data: { isAllow: boolean } }>,
  ),
  /** The zeniIds of those who handle the ticket for a department. */
  rm_get_user_handle_depart_list: get(
    'tasks',
    '/rmTicket/rm_get_user_handle_depart_list',
    (ticketId: Id, departmentId: Id) => ({ ticketId, departmentId }),
    gives<{ data: number[] }>,
  ),

  /** Only the explanations being answered carry `results`, and only new ones: the service adds them to the old. */
  post_rm_department_result: post(
    'tasks',
    '/rmTicket/post_rm_department_result?ticketId=:ticketId',
    (ticketId: Id, department: RMHandleableDepartment) => ({ ticketId, $body: department }),
    gives<Done>,
  ),
  /** The conclusion's rows that a department has completed. */
  rm_responsibility_information: post(
    'tasks',
    '/rmTicket/rm_responsibility_information?ticketId=:ticketId',
    (ticketId: Id, rows: RMConclusion[]) => ({ ticketId, $body: rows }),
    gives<Done>,
  ),
  /** The ticket's followers become those of the record sent. */
  post_rm_follower: post('tasks', '/rmTicket/post_rm_follower', (ticket: RMTicket) => ({ $body: ticket }), gives<Done>),
}
