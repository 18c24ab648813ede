import { dataOf } from '@/core/load/result'
import { VelmoraIc } from '@/services/ic'
import type { ClassroomExam } from '@/services/ic/learning/classroom'
import { ELessonType } from '@/services/ic/learning/codes'
import type { MyExamBundle } from '@/services/ic/learning/exam'
import type { LearningSubject, SubjectBundle, SubjectContentItem } from '@/services/ic/learning/subject'
import type { LearningTurn } from '@/services/ic/learning/turn'
import { lessonsOf, mapFullLessonList, mapListLesson } from '../common/lessonRules'
import { isDeleted } from '../common/rules'
import { serverTime } from '../common/serverTime'
import type { LessonParams } from './feature'

/** What the player works through: a subject's learning turn, or one assigned exam dressed as a turn. */
export type Course = {
  lesson_list: SubjectContentItem[]
  learning_turn: LearningTurn
  subject?: LearningSubject | null
  classroomExam?: ClassroomExam | null
  /** How many milliseconds the server's clock is ahead of the device's; nothing when it didn't tell. */
  ahead?: number
}

function ofSubject({ subject, learningTurnManager, role }: SubjectBundle): Course {
  const lesson_list = mapFullLessonList(lessonsOf(subject), learningTurnManager, role, subject)
  return { subject, lesson_list, learning_turn: learningTurnManager ?? { id: '' } }
}

function ofMyExam({ exam, learningTurnExam, classroomExam }: MyExamBundle, name?: string): Course {
  const type = exam?.examType ?? ELessonType.assignedExam
  return {
    lesson_list: exam ? [{ exam, type, itemId: exam.id, name: learningTurnExam?.classroomExamName ?? name }] : [],
    learning_turn: { id: '', learningTurnExams: learningTurnExam && [learningTurnExam] },
    classroomExam,
  }
}

/** What the subject's page knew: it is shown until the player's own answer has come. */
export const seedOf = ({ subject, learning_turn, role, lesson }: LessonParams) =>
  subject && lesson && ofSubject({ subject, learningTurnManager: learning_turn, role })

export async function serverAhead() {
  const time = await serverTime()
  return time && time - Date.now()
}

export async function loadCourse(params: LessonParams, onDeleted: () => void) {
  const ahead = serverAhead()
  const watched = <Result>(result: Result) => {
    if (isDeleted(result)) onDeleted()
    return result
  }
  const turnId = params.learning_turn_id || params.learning_turn?.id
  const subjectId = params.subject_id ?? params.subject?.id ?? ''
  const askSubject = () => (turnId ? VelmoraIc.getLearningTurnById(turnId) : VelmoraIc.getSubjectDetail({ subjectId }))
  const course = params.my_exam_id
    ? ofMyExam(dataOf(watched(await VelmoraIc.getMyExamDetails(params.my_exam_id))), params.my_exam_name)
    : ofSubject(dataOf(watched(await askSubject())))
  return { data: { ...course, ahead: await ahead } }
}

/** The last one when all are done. */
export const itemToContinue = ({ subject, learning_turn, lesson_list }: Course) =>
  mapListLesson(subject, learning_turn, { approved: true, getCurrentLesson: true }) ?? lesson_list.at(-1)
