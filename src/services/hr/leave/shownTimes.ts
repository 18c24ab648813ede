import { clockedAt } from '../../../core/time/formatTime.ts'

/**
 * A leave stands on the company's clock, as the hours of its shifts do: on a journey a day off stays that day. This is
 * the moment at which the device's own clock shows the same. For the screen alone, never to be sent.
 */
export const shownTime = (time: string) =>
  // Without a zone it is local already.
  /(Z|[+-]\d\d:\d\d)$/.test(time ?? '') ? clockedAt(time) : time

/** Both ends of a leave; a start without a zone is UTC. */
export const shownTimes = ({ from, to }: { from: string; to: string }) => ({ from: clockedAt(from), to: shownTime(to) })
