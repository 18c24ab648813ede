import { EIssueStatus } from './codes.ts'

/** How a check-list came about, by its `EAssignerType`. */
export const AssignTypeName = ['--', 'Kiểm tra theo kỳ', 'Tự đánh giá', 'Chấm điểm chủ động']

/** Issues that somebody still has to put right. */
export const DataIssueStatus = [
  { id: EIssueStatus.New, name: 'Mới' },
  { id: EIssueStatus.Reject, name: 'Bị từ chối' },
]

/** What a failed critical criterion takes away: all points of the check-list, or those of its section. */
export const dataCritical = [
  { title: 'Điểm liệt toàn bộ phiếu', content: 'Điểm của phiếu bằng 0 nếu tiêu chí này không đạt.' },
  { title: 'Điểm liệt trong phân đoạn', content: 'Điểm của phân đoạn bằng 0 nếu tiêu chí này không đạt.' },
] as const
