import type { IconName } from '@/kit/icons/Icon'
import { colors } from '@/kit/tokens'
import { programmeLabel } from '@/services/tasks/deployments/badges'
import { type DeploymentProgram, DeployProgramStatus } from '@/services/tasks/deployments/records'

const running = 'Đang triển khai'
const ended = 'Đã kết thúc'

/** How far a programme is, by its period. An unissued one tells so. */
export function statusOf(programme: Pick<DeploymentProgram, 'status' | 'startDate' | 'endDate'>): {
  text: string
  icon: IconName
  color?: string
} {
  const text = programmeLabel(programme)?.text ?? running
  if (programme.status === DeployProgramStatus.waiting) return { text, icon: 'hourglass', color: colors.orange100 }
  if (programme.status === DeployProgramStatus.refused) return { text, icon: 'x_circle', color: colors.text.negative }
  return { text, icon: text === ended ? 'check_circle' : 'clock_fast_forward' }
}
