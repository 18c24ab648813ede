import { dayjs } from '../../../core/time/day.ts'
import { onCompanyClock } from '../../../core/time/formatTime.ts'

function shown(time: string | null | undefined) {
  const moment = time ? dayjs(onCompanyClock(time).format('YYYY-MM-DDTHH:mm:ss')) : undefined
  return moment?.isValid() ? moment.toISOString() : ''
}

/**
 * A leave stands on the company's clock, as the hours of its shifts do: on a journey a day off stays that day. These
 * are its ends as moments at which the device's own clock shows the same. For the screen alone, never to be sent.
 */
export const shownTimes = ({ from, to }: { from: string; to: string }) => ({
  from: shown(from),
  // Without a zone it is local already.
  to: /(Z|[+-]\d\d:\d\d)$/.test(to ?? '') ? shown(to) : to,
})
