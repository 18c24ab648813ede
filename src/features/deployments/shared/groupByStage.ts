import { type DeploymentWorkItem, workItemTypes } from '@/services/tasks/deployments/records'

export type StageGroup = { stage?: DeploymentWorkItem; works: DeploymentWorkItem[] }

/** Works under the stage that heads them. Those before the first stage stand alone, each in a group of its own. */
export function groupByStage(items: DeploymentWorkItem[] | null | undefined) {
  const groups: StageGroup[] = []
  for (const item of items ?? []) {
    const last = groups.at(-1)
    if (item.type === workItemTypes.stage) groups.push({ stage: item, works: [] })
    else if (item.type !== workItemTypes.work) continue
    else if (last?.stage) last.works.push(item)
    else groups.push({ works: [item] })
  }
  return groups
}
