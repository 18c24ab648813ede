/*
 * Holds the fixed lists and labels for the menus, tabs and small texts of the learning screens.
 * The menu tables are built by `row`, which joins an icon name, a label and, where the entry opens
 * a page, its route. Several lists are read by position, so their order carries meaning and an
 * entry can't be moved or inserted freely.
 */
import { serviceOrigin } from '@/core/hosts'
import { named } from '@/core/named'
import type { IconName } from '@/kit/icons/Icon'
import type { RouteName } from '@/navigation/routes'
import { ELessonContentType } from '@/services/ic/learning/codes'

/** Each is the place of its tab. */
export const ETabTypeLearningSubject = { studying: 0, SuggestSubject: 1, All: 2 } as const
export const EAttendanceFilter = named('attended', 'not_attended')
export const EViewOptionKey = named('view_full', 'view_short')

/**
 * Without a `route` the entry has no page to open, as with 'learningTurnLists', which unfolds in
 * place.
 */
export type MenuRow = { key: string; label: string; icon: IconName; route?: RouteName; title: string }
/**
 * The label serves as the title too, so the two can't drift apart.
 */
const row = (key: string, label: string, icon: IconName, route?: RouteName): MenuRow => ({
  key,
  label,
  icon,
  route,
  title: label,
})

/** The further pages of a subject. "times" stands first: without a learning turn the first entry is dropped. */
export const moreInfoArray = [
  row('times', 'Thông tin lượt học', 'clock_rewind', 'SubjectLearningTurn'),
  row('info', 'Giới thiệu môn học', 'info_circle', 'SubjectMoreInfo'),
  row('requirement', 'Điều kiện tham gia', 'clipboard_check', 'SubjectRequirement'),
  row('document', 'Tài liệu', 'file_attachment', 'SubjectDocument'),
  row('qa', 'Hỏi đáp', 'message_chat_square', 'SubjectQuestionAndAnswer'),
  row('lecturer', 'Giảng viên', 'graduation_hat', 'LecturerInfoScreen'),
]

/** The same for one version of a subject. Its last entry unfolds in place. */
export const versionMoreInfoArray = [
  ...moreInfoArray.filter(({ key }) => key === 'info' || key === 'qa'),
  row('info-version', 'Thông tin phiên bản', 'book_closed', 'MoreInfoVersion'),
  row('learningTurnLists', 'Các lượt học của tôi', 'clock_rewind'),
]

/**
 * 'info' is also a key of `moreInfoArray`, with another route, so a key identifies an entry just
 * within its own table.
 */
export const classMoreInfoArray = [
  row('info', 'Thông tin chung', 'info_circle', 'ClassGeneralInfoScreen'),
  row('student', 'Học viên', 'users', 'ClassStudentScreen'),
  row('attendance', 'Điểm danh', 'calendar_check', 'ClassAttendedManagementScreen'),
  row('exam', 'Kỳ thi', 'clipboard_check', 'ClassExamManagementScreen'),
  row('result', 'Kết quả học tập', 'award', 'ClassLearningResultScreen'),
  row('discussion', 'Thảo luận', 'message_chat_square', 'ClassDiscussionScreen'),
]

/**
 * An object and not a list, so a line is picked by its name. `satisfies` checks the icon names and
 * keeps the exact keys, so a misspelt key fails to compile.
 */
export const classGeneralInfoArray = {
  class: { icon: 'presentation_chart', label: 'Lớp học' },
  status: { icon: 'check_circle', label: 'Trạng thái' },
  lecturer: { icon: 'graduation_hat', label: 'Giảng viên' },
  course: { icon: 'book_open', label: 'Môn học' },
  time: { icon: 'calendar', label: 'Thời gian' },
  description: { icon: 'align_left', label: 'Mô tả' },
  count: { icon: 'users', label: 'Số học viên đã đăng ký' },
  expired: { icon: 'alarm_clock', label: 'Hạn đăng ký' },
} satisfies Record<string, { icon: IconName; label: string }>

/**
 * To be searched by `value`; a content type that isn't listed finds no entry.
 */
export const lessonIcon: { value: number; icon: IconName }[] = [
  { value: ELessonContentType.video, icon: 'play_circle' },
  { value: ELessonContentType.pdf, icon: 'file' },
  { value: ELessonContentType.attachment, icon: 'attachment' },
  { value: ELessonContentType.powerpoint, icon: 'presentation_chart' },
  { value: ELessonContentType.sound, icon: 'headphones' },
]

/** The units of the wait before a subject may be learned again, by `setting.typeLockTime`. */
export const timeArray = [
  { keys: 'minutes', label: 'phút' },
  { keys: 'hours', label: 'giờ' },
  { keys: 'days', label: 'ngày' },
  { keys: 'months', label: 'tháng' },
] as const

/**
 * The index is the number of steps up from bytes: 'MB' stands at 2. Past 'TB' there is no entry.
 */
export const typeSizeArr = ['B', 'KB', 'MB', 'GB', 'TB']
/**
 * The index counts from 0, so 2 gives 'C'. From the 27th answer on there is no letter.
 */
export const answerKey = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ']
/**
 * From worst to best, so a rating from 1 to 5 stands one place lower: 4 is 'Tốt' at index 3.
 */
export const ratingLabels = ['Rất tệ', 'Tệ', 'Tạm được', 'Tốt', 'Rất tốt']

/** What stands in for a picture that a record lacks. */
export const fixedPicture = (name: 'subject' | 'certificate' | 'certificate-suggested') =>
  `${serviceOrigin('static')}/lnd/${name}.png`
