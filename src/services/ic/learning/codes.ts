/** The numbers and texts by which the learning service codes its fields. */

export const ELearningType = { self_study: 1, class_opening: 2 } as const
/** The `learningType` of an attempt at an exam that was opened to the learner outside any subject. */
export const ASSIGNED_EXAM = 4

export const ELessonType = { segment: 0, lesson: 1, exam: 2, assignedExam: 3 } as const
export const ELessonContentType = { video: 1, pdf: 2, attachment: 3, powerpoint: 4, sound: 5 } as const

/** 0 or nothing: no result yet. */
export const ELearningResult = { success: 1, fail: 2 } as const
export const ELearningTurnResultFull = { successful: 1, failed: 2, suspended: 3 } as const
/** The results that the report on a subordinate labels. */
export const LearningTurnStatus = { finished: 1, expired: 2 } as const
/** The `status` of a learning turn. */
export const EClassStudentLearningTurn = { notStarted: 0, learning: 1, finish: 2, suspended: 3, expired: 4 } as const

export const EExamStatus = {
  waiting: 0,
  taking: 1,
  completed: 2,
  reject: 3,
  expired: 4,
  waitingForExamEssay: 5,
} as const
export const EnumLnDExamItemType = { SingleChoice: 1, MultiChoice: 2, WordFill: 3, PairQuestion: 4, Essay: 5 } as const
export const EViewAnswerType = { AnswerQuestion: 0, OnlyCountResult: 1 } as const

export const EClassStatus = { yet_started: 0, in_progress: 1, ended: 2, canceled: 3 } as const
/** `finishing`: nobody may start any more, but those who have may finish. */
export const EClassExamStatus = { not_open: 0, finishing: 1, closed: 2, waiting: 3, running: 4 } as const
export const ETypeRoom = { classRoomExists: 1, other: 2 } as const

export const ERatingType = { subject: 1, lecturer: 2 } as const

/** A role text is searched for these, so none holds another: the lecturer of a class sees all of its subjects. */
export const ERoleString = {
  admin: 'admin',
  class_lecturer: 'class_teacher',
  lecturer: 'lecturer',
  student: 'student',
  visitor: 'visitor',
} as const
export type LearningRole = (typeof ERoleString)[keyof typeof ERoleString]

/** None is 0, which a route gives for "the first tab". */
export const ELNDAndSubjectTabType = { New: 1, Studying: 2, Complete: 3, NotAchieved: 4 } as const
/** The groups of `getListByStatus`. */
export const EListType = { studying: 0, recommendation: 1, complete: 2, notAchieved: 3 } as const
export const ELecturerCount = { subjects: 0, classes: 1, exams: 3 } as const
export const ECertificateSetting = { subject: 1, exam: 2 } as const

/** The `error_code` for a subject, lesson or exam that has been deleted. */
export const DELETED = 'ERR_DataNotValid'
