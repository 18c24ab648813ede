import { clockedAt } from '../../../core/time/formatTime.ts'

/**
 * A leave stands on the company's clock, as the hours of its shifts do: on a journey a day off stays that day. These
 * are its ends as moments at which the device's own clock shows the same. For the screen alone, never to be sent.
 */
export const shownTimes = ({ from, to }: { from: string; to: string }) => ({
  from: clockedAt(from),
  // Without a zone it is local already.
  to: /(Z|[+-]\d\d:\d\d)$/.test(to ?? '') ? clockedAt(to) : to,
})
