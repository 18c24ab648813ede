import type { IconName } from '@/kit/icons/Icon'
import { colors } from '@/kit/tokens'
import { programmeLabel } from '@/services/tasks/deployments/badges'
import { type DeploymentProgram, DeployProgramStatus } from '@/services/tasks/deployments/records'

export type ProgrammeTab = 'running' | 'ended'

const running = 'Đang triển khai'
const ended = 'Đã kết thúc'

/** How far a programme is: in a tab what the tab says, elsewhere by its period. An unissued one always tells so. */
export function statusOf(
  programme: Pick<DeploymentProgram, 'status' | 'startDate' | 'endDate'>,
  tab?: ProgrammeTab,
): { text: string; icon: IconName; color?: string } {
  const text = programmeLabel(programme)?.text ?? running
  if (programme.status === DeployProgramStatus.waiting) return { text, icon: 'hourglass', color: colors.orange100 }
  if (programme.status === DeployProgramStatus.refused) return { text, icon: 'x_circle', color: colors.text.negative }
  const shown = tab ? { running, ended }[tab] : text
  return { text: shown, icon: shown === ended ? 'check_circle' : 'clock_fast_forward' }
}
