import type { ScreenProps } from '@/navigation/routes'
import { listTypeIndex } from '@/services/tasks/risk/codes'
import { ExplainedLists } from './ExplainedLists'

/** The tickets that the user's departments have to explain. */
export default function RMTicketAssignedVotes({ route: { params } }: ScreenProps<'RMTicketAssignedVotes'>) {
  return (
    <ExplainedLists
      title="Phiếu cần giải trình"
      listType={listTypeIndex.assignedVote}
      params={params}
      emptyHint="Phiếu báo rủi ro gửi đến bộ phận của bạn sẽ hiện ở đây."
    />
  )
}
