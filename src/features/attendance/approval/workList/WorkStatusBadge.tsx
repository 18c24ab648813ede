/*
 * Turns a status number into a badge; where a table lacks it, entry 1's title or yellow steps in.
 */
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { statusArray } from '../workStatus'

const ramps = ['Grey', 'Yellow', 'Yellow', 'Green', 'Red'] as const

export const WorkStatusBadge = ({ status }: { status: number }) => (
  <StatusBadge text={(statusArray[status] ?? statusArray[1])?.title} color={ramps[status] ?? 'Yellow'} />
)
