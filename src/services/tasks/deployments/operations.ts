import type { AttachmentItem } from '../../files/attachment.ts'
import type { Id } from '../../hr/employee.ts'
import { type Done, get, gives, post } from '../../transport/operation.ts'
import type {
  DeploymentChannel,
  DeploymentProgram,
  DeploymentTask,
  DeploymentWorkItem,
  MyDeploymentWork,
  ResultStatus,
  Supporter,
} from './records.ts'

/** Query text that the caller wrote, with or without its "?", behind the fields of the address. */
const after = (query: string) => (query ? `&${query.replace(/^[?&]+/, '')}` : '')

type ProgramQuery = {
  page: number
  query?: string
  /** "true" for programmes that have ended, "false" for the others. */
  isFinished?: string
  deploymentTaskCountType?: string
}
type StoreResultQuery = {
  deploymentId: string
  itemCode: string
  query?: string
  /** Ids joined by commas, as are the others. */
  regionIds?: string
  zoneIds?: string
  deptIds?: string
  status?: string
  approverIds?: string
}

/** What a store or person reports. `status`: 2 for a new result, 3 for a corrected one. */
export type DeploymentResult = { id: Id; status: ResultStatus; description: string; attachment: AttachmentItem[] }

/** A programme seen through one work, which stands first among its items. */
export type ProgramOfWork = {
  id: number
  name: string
  startDate: string
  endDate: string
  supporter: Supporter[] | null
  items: DeploymentWorkItem[] | null
}

export const deploymentOperations = {
  /** Twenty programmes; the last page is the empty one. `query`: `SerializeParam({ query, isFinished })` and the filter. */
  getPagingDeploymentNew: get(
    'tasks',
    '/deployment/getPagingDeploymentNew?page=:page',
    (query: string, page: number) => ({ page, $query: after(query) }) as ProgramQuery,
    gives<{ data: DeploymentProgram[] }>,
  ),
  getAllDeploymentDetail: get(
    'tasks',
    '/deployment/getAllDeploymentDetail',
    (id: Id) => ({ id }),
    gives<{ data: DeploymentProgram }>,
  ),
  getDetailDeployByItemCode: get(
    'tasks',
    '/deployment/getDetailDeployByItemCode',
    (deploymentId: Id, itemCode: string) => ({ deploymentId, itemCode }),
    gives<{ data: ProgramOfWork }>,
  ),
  getAllDeploymentChannel: get(
    'tasks',
    '/deploymentChannel/getAllDeploymentChannel',
    () => ({}),
    gives<{ data: DeploymentChannel[] }>,
  ),
  /** Status 2 refuses with the reason, 3 issues without one. */
  changeStatusProgramMe: post(
    'tasks',
    '/deployment/changeStatusProgramMe',
    (id: Id, status: number, reason: string) => ({ id, status, reason }),
    gives<{ data: { success: boolean } }>,
  ),
  /** The user has understood what the programme asks of them. */
  confirmDeployment: post('tasks', '/deployment/confirmDeployment', (id: Id) => ({ id }), gives<Done>),
  /** The programmes whose approver the user is, those that wait for them first. */
  getDeploymentsToApprove: get(
    'tasks',
    '/deployment/getDeploymentsToApprove',
    (page: number) => ({ page }),
    gives<{ data: DeploymentProgram[] }>,
  ),
  /** The types of programme whose store results the user approves. */
  checkDeploymentTypeApplyFor: get(
    'tasks',
    '/deployment/checkDeploymentTypeApplyFor',
    () => ({}),
    gives<{ data: { deploymentTypeIds: Id[] | null } }>,
  ),

  get_detail_stage: get(
    'tasks',
    '/deploymentTask/get_detail_stage',
    (taskId: Id) => ({ taskId }),
    gives<{ data: DeploymentTask }>,
  ),
  /** The results of all stores of one work. The caller writes the query with `SerializeParam`. */
  getAllDeploymentTaskDetail: get(
    'tasks',
    '/deploymentTask/getAllDeploymentTaskDetail',
    (query: string) => ({ $query: query }) as unknown as StoreResultQuery,
    gives<{ data: DeploymentTask[] }>,
  ),
  /** The works that the user has to carry out. `status`: states of their own result, joined by commas. */
  getMyDeploymentWorks: get(
    'tasks',
    '/deploymentTask/getMyDeploymentWorks',
    (page: number, status: string, query = '') => ({ page, status, query }),
    gives<{ data: { data: MyDeploymentWork[]; totalCount: number } }>,
  ),
  /** Reports a result, or approves one. The flag: it waits for approval, and the user may still act on it. */
  deploymentTaskUpdate: post(
    'tasks',
    '/deploymentTask/deploymentTaskUpdate',
    (result: DeploymentResult, waitingAndAllowed = false) => ({ ...result, waitingAndAllowed }),
    gives<Done>,
  ),
  /** Reports a result that somebody has to approve. */
  deploymentTaskUpdateWaitingApprove: post(
    'tasks',
    '/deploymentTask/deploymentTaskUpdateWaitingApprove',
    (result: DeploymentResult) => result,
    gives<Done>,
  ),
  deploymentRemoveResult: post(
    'tasks',
    '/deploymentTask/deploymentRemoveResult',
    (taskId: Id) => ({ taskId }),
    gives<Done>,
  ),
  /** Returns a person's result. */
  deployment_reject: post(
    'tasks',
    '/deploymentTask/deployment_reject',
    (returned: { id: Id; reason: string }) => returned,
    gives<Done>,
  ),
  /** Returns a store's result. */
  deployment_task_reject: post(
    'tasks',
    '/deploymentTask/deployment_task_reject',
    (returned: { id: Id; reason: string; reasonTypes?: number[] }) => returned,
    gives<Done>,
  ),
  /** Gives the task to somebody else. */
  post_deployment_employee: post(
    'tasks',
    '/deploymentTask/post_deployment_employee',
    (change: { id: Id; userIds: string }) => change,
    gives<Done>,
  ),
}
