/*
 * Builds the lists of labelled rows that describe an exam and its result, with the titles of the
 * groups they fall under. Each row carries the name of its group, so a screen can put it under the
 * matching title. Exams with an essay have a list of their own with two more rows.
 */
import { named } from '@/core/named'
import type { Member } from '@/kit/icons/member'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'

export const EKeyTitleLessonGroup = named('result', 'essayScoreInfo', 'examInfo')
const { result, essayScoreInfo, examInfo } = EKeyTitleLessonGroup

export const dataGroupLesson = [
  { key: result, title: 'Kết quả bài thi' },
  { key: essayScoreInfo, title: 'Chấm điểm tự luận' },
  { key: examInfo, title: 'Thông tin bài thi' },
]

const row = <Key extends string>(key: Key, label: string, icon: Member, group: keyof typeof EKeyTitleLessonGroup) => ({
  key,
  label,
  title: label,
  icon,
  group,
})
/**
 * The wrapper takes no props, so whatever a caller passes, such as a size, is dropped and the icon
 * gets the color alone.
 */
const blue =
  (icon: Member): Member =>
  () =>
    icon({ color: '#2979FF' })

/**
 * 'passed' and 'notPassed' share a label, so the key is what tells them apart.
 */
const resultRows = [
  row('passed', 'Kết quả', Svg_v2.icon_lnd_pass_exam, result),
  row('notPassed', 'Kết quả', Svg_v2.icon_lnd_not_pass_exam, result),
  row('answers', 'Số câu trả lời đúng', Svg_v2.icon_lnd_check_square, result),
  row('score', 'Điểm đạt được', Svg_v2.icon_lnd_score, result),
  row('start', 'Thời gian bắt đầu làm', blue(Svg_v2.icon_lnd_duration), result),
  row('end', 'Thời gian nộp bài', Svg_v2.icon_lnd_time_completed, result),
]
const examRows = [
  row('questions', 'Số lượng câu hỏi', Svg_v2.icon_lnd_faq, examInfo),
  row('open', 'Thời gian mở kỳ thi', blue(Svg_v2.icon_calendar_time), examInfo),
  row('times', 'Thời gian làm bài', Svg_v2.icon_lnd_time_count, examInfo),
  row('percentage', 'Tỉ trọng đối với kết quả cuối kỳ', Svg_v2.icon_lnd_percentage, examInfo),
  row('rest', 'Thời gian làm bài còn lại', Svg_v2.icon_lnd_rest_time, examInfo),
  row('people', 'Người phụ trách', Svg_v2.icon_lnd_people_exam, examInfo),
]

export const infoExamArray = [...resultRows, ...examRows]
/**
 * The essay rows stand in the middle to keep the group order of `dataGroupLesson`.
 */
export const infoEssayArray = [
  ...resultRows,
  row('essayScorer', 'Người chấm điểm tự luận', Svg_v2.icon_lnd_essay_scorer, essayScoreInfo),
  row('essayScoreDate', 'Ngày chấm điểm tự luận', Svg_v2.icon_lnd_essay_score_date, essayScoreInfo),
  ...examRows,
]
