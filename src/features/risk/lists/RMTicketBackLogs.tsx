import type { ScreenProps } from '@/navigation/routes'
import { listTypeIndex } from '@/services/tasks/risk/codes'
import { ExplainedLists } from './ExplainedLists'

/** Those that are still open though their time is over. */
export default function RMTicketBackLogs({ route: { params } }: ScreenProps<'RMTicketBackLogs'>) {
  return (
    <ExplainedLists
      title="Phiếu tồn đọng"
      listType={listTypeIndex.backLog}
      params={params}
      emptyHint="Phiếu quá thời hạn mà chưa hoàn tất sẽ hiện ở đây."
    />
  )
}
