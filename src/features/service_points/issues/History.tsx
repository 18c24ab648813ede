import { ScrollView, StyleSheet } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { Timeline } from '@/kit/lists/Timeline'
import { Sheet } from '@/kit/sheets/Sheet'
import { EIssueLogAction, EIssueStatus } from '@/services/tasks/servicePoints/codes'
import type { IssueLogEntry } from '@/services/tasks/servicePoints/issue'

type HistoryProps = { isOpen: boolean; onClose: () => void; logs: IssueLogEntry[] }

/** Who did what to an issue, the latest first. */
export const History = ({ isOpen, onClose, logs }: HistoryProps) => (
  <Sheet isOpen={isOpen} onClose={onClose} title="Lịch sử thay đổi">
    <ScrollView contentContainerStyle={styles.steps}>
      <Timeline
        steps={logs.map(entry => ({
          title: titleOf(entry),
          text: entry.createdByName || '--',
          time: formatTime(entry.createdAt, 'DD/MM/YYYY HH:mm', true),
        }))}
      />
    </ScrollView>
  </Sheet>
)

const changes: Record<number, string> = {
  [EIssueLogAction.ChangeDuration]: 'Thay đổi thời hạn xử lý',
  [EIssueLogAction.ChangeAssignTo]: 'Thay đổi người xử lý',
  [EIssueLogAction.ChangeApprovedBy]: 'Thay đổi người duyệt',
}
const moves: Record<number, string> = {
  [EIssueStatus.New]: 'Tạo phiếu',
  [EIssueStatus.WaitingForApproval]: 'Thêm kết quả xử lý',
  [EIssueStatus.Reject]: 'Từ chối kết quả xử lý',
  [EIssueStatus.Complete]: 'Hoàn tất phiếu',
}

function titleOf({ action, statusUpdate, assignToName }: IssueLogEntry) {
  if (action === EIssueLogAction.ChangeAssignTo && assignToName) return `${changes[action]}: ${assignToName}`
  return (action ? changes[action] : moves[statusUpdate ?? 0]) ?? 'Cập nhật phiếu'
}

const styles = StyleSheet.create({ steps: { paddingHorizontal: 20, paddingTop: 8 } })
