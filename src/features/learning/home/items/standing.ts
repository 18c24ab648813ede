import { colors } from '@/kit/tokens'
import { ELNDAndSubjectTabType as Tab } from '@/services/ic/learning/codes'
import type { SubjectEntry } from '@/services/ic/learning/subject'

type Standing = { label: string; color: string; backgroundColor: string; action: string }

const standings: Record<number, Standing | undefined> = {
  [Tab.New]: { label: 'Chưa học', color: colors.gray70, backgroundColor: colors.gray20, action: 'Học ngay' },
  [Tab.Studying]: { label: 'Đang học', color: colors.blue70, backgroundColor: colors.blue10, action: 'Tiếp tục học' },
  [Tab.Complete]: { label: 'Đạt', color: '#1D7859', backgroundColor: '#EAFAF4', action: 'Xem chi tiết' },
  [Tab.NotAchieved]: { label: 'Không đạt', color: colors.red70, backgroundColor: '#FFEFEF', action: 'Xem chi tiết' },
}

/** Where the learner stands in a subject, and what the button of its card says. */
export const standingOf = ({ tabType = 0 }: SubjectEntry) => standings[tabType]
