import { classroomOperations } from './classroom.ts'
import { examOperations } from './exam.ts'
import { ratingOperations } from './rating.ts'
import { learningReportOperations } from './report.ts'
import { subjectOperations } from './subject.ts'
import { learningTurnOperations } from './turn.ts'

export const learningOperations = {
  ...subjectOperations,
  ...learningTurnOperations,
  ...examOperations,
  ...classroomOperations,
  ...ratingOperations,
  ...learningReportOperations,
}
