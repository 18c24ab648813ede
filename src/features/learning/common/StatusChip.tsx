import { StatusBadge } from '@/kit/labels/StatusBadge'
import type { Status } from './statuses'

/** An entry of one of the status tables; nothing without one. */
export const StatusChip = ({ status }: { status?: Omit<Status, 'value'> }) =>
  status ? <StatusBadge text={status.label} color={status.backgroundColor} textColor={status.color} /> : null
