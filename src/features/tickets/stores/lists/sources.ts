import { type ApiResult, allOf } from '@/core/load/result'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket, ConditionCampaignInput } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'

export type PageSource = (
  page: number,
  conditions: ConditionCampaignInput,
) => Promise<ApiResult<{ data: { data: CampaignTicket[]; totalCount: number } }>>

const plain =
  (list: typeof VelmoraTask.campaignTasks): PageSource =>
  (page, conditions) =>
    rootOf(list(page, conditions))

/** These lists bring the ratings, and leave the total to a second query. */
const counted =
  (list: typeof VelmoraTask.campaignTasksList, count: typeof VelmoraTask.campaignTasksCount): PageSource =>
  async (page, conditions) => {
    const { data } = await allOf({ rows: rootOf(list(page, conditions)), total: rootOf(count(conditions)) })
    return { data: { data: data.rows.data, totalCount: data.total } }
  }

export const sources = {
  handler: plain(VelmoraTask.campaignTasksManager),
  handlerCounted: counted(VelmoraTask.campaignTasksManagerList, VelmoraTask.campaignTasksManagerListCount),
  requester: plain(VelmoraTask.campaignTasks),
  requesterCounted: counted(VelmoraTask.campaignTasksList, VelmoraTask.campaignTasksCount),
}
