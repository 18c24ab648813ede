/*
 * Shows the log of an announcement as a time line. `loadHistory` fetches the log and turns each
 * entry into a row, looking up the name of whoever acted, and `History` draws the rows. With no
 * value yet, or with an empty log, nothing is rendered, so the heading doesn't stand alone.
 */
import { View } from 'react-native'
import { dataOf } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { formatTime } from '@/core/time/formatTime'
import { Motion } from '@/kit/Motion'
import { TimeLine } from '@/kit/page/TimeLine'
import { checkAnnouncementcheck } from '@/services/codes'
import { loadColleague } from '@/services/hr/useColleague'
import { VelmoraIc } from '@/services/ic'
import type { ApprovalStage } from '@/services/ic/announcement'
import { blockStyles, Heading } from './blocks'
import { reasonIn } from './rules'

const unfolding = {
  '0%': { opacity: 0, transform: [{ translateY: -16 }] },
  '100%': { opacity: 1, transform: [{ translateY: 0 }] },
}

async function loadHistory(id: string) {
  const logs = dataOf(await VelmoraIc.logs(id)).data ?? []
  // The names are looked up side by side, and `Promise.all` keeps the order of the log whichever
  // lookup ends first. A colleague who isn't found gets an empty name and the row stays.
  const entries = logs.map(async ({ createdBy, refAction, createdAt, logData }) => ({
    fullName: (await loadColleague(createdBy))?.fullName ?? '',
    actions: checkAnnouncementcheck(refAction),
    time: formatTime(createdAt, 'DD/MM/YYYY HH:mm'),
    reason: reasonIn(logData),
  }))
  return { data: await Promise.all(entries) }
}

/** Who did what to the announcement. It is read again when the `stages` change: a decision adds to it. */
export function History({ id, stages }: { id: string; stages?: ApprovalStage[] | null }) {
  const entries = useLoad(() => loadHistory(id), [id, stages]).value
  if (!entries?.length) return null
  return (
    <Motion frames={unfolding} duration={500} style={blockStyles.block}>
      <Heading text="Lịch sử" />
      <View>
        <TimeLine data={entries} />
      </View>
    </Motion>
  )
}
