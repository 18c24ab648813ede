import { dataOf } from '@/core/load/result'
import { VelmoraTask } from '@/services/tasks'
import { rootOf } from '@/services/transport/graphqlResult'

/** A type may have no setting, which is no failure. */
export async function settingIfAny(type: number) {
  const asked = VelmoraTask.getStatusTicket(type)
  const answer = await asked
  const hasNone = answer && !answer.error && !answer.data.ticketSetting
  return { data: { setting: hasNone ? undefined : dataOf(await rootOf(asked)) } }
}
