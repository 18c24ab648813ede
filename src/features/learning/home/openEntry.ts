import { open } from '@/navigation/navigate'
import type { ClassEntry } from '@/services/ic/learning/classroom'
import { ELNDAndSubjectTabType } from '@/services/ic/learning/codes'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import type { Certificate } from '@/services/ic/learning/report'
import type { SubjectEntry } from '@/services/ic/learning/subject'
import { listedOf } from '../common/classRules'
import { examParamsOf } from './rules'

export const openSubject = ({ id, learningTurnId }: SubjectEntry) =>
  open('SubjectDetailScreen', { subject_id: id, learning_turn_id: learningTurnId })

export const openLessons = ({ id, learningTurnId }: SubjectEntry) =>
  open('LessonScreen', { subject_id: id, learning_turn_id: learningTurnId })

/** The button of a subject's card in a list. */
export const goOnLearning = (subject: SubjectEntry) =>
  subject.tabType === ELNDAndSubjectTabType.Studying ? openLessons(subject) : openSubject(subject)

export const openClass = (entry: ClassEntry) =>
  open('ClassDetailScreen', { class_id: entry.classroomId, listed: listedOf(entry) })
export const openExam = (exam: LearningTurnExam) => open('LessonScreen', examParamsOf(exam))
export const openCertificate = (data: Certificate) => open('CertificateInfoScreen', { data })
