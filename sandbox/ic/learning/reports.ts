/*
 * Works out certificates from passed subjects and exams, and gives managers their view of the
 * staff. certificatesOf serves both a person's own list and the manager's report, so the two
 * agree. staffOf decides whom a caller leads, and mustLead holds requests about named people
 * against that list before anything is read or enrolled.
 */
import { ECertificateSetting, EExamStatus } from '../../../src/services/ic/learning/codes.ts'
import { type Certificate, learningReportOperations as operations } from '../../../src/services/ic/learning/report.ts'
import { isHere, isWithin, type Person, people } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { fileUrl, isLearningAdmin, learnerOf } from './cast.ts'
import { enrol, entriesOf } from './classes.ts'
import { classes } from './classSeeds.ts'
import { isPassed } from './marking.ts'
import { hasPassed } from './progress.ts'
import { exams } from './questions.ts'
import { subjects } from './subjectSeeds.ts'
import { assignedTo, turnsOf } from './turnSeeds.ts'
import { found, studentOf, takesStudents } from './views.ts'

/** What each one needs: subjects, or exams that belong to none. */
const certificates: [id: string, name: string, needs: string[], picture?: string][] = [
  ['service', 'Chứng nhận Phục vụ khách hàng', ['service'], 'certificate.png'],
  ['fire', 'Chứng nhận Phòng cháy chữa cháy', ['fire'], 'certificate.svg'],
  ['newcomer', 'Chứng nhận Hoàn thành hội nhập', ['culture', 'team', 'done']],
  ['security', 'Chứng nhận An toàn thông tin', ['security'], 'certificate.png'],
  ['seller', 'Chứng nhận Bán hàng chuyên nghiệp', ['advice', 'complaint', 'skill']],
]

/**
 * Computed anew on each call from turns and assigned exams; nothing is stored. Each id in a
 * certificate's needs must be found in subjects or exams, or reading its name throws.
 */
export function certificatesOf(zeniId: unknown): Certificate[] {
  // Having a key here means passed, even if its date is undefined. Subject ids and exam ids share
  // the map, so they must not clash.
  const passedOn = new Map<string, string | undefined>()
  // If a subject was passed in more than one turn, the turn that comes last in turnsOf sets the
  // date.
  for (const turn of turnsOf(zeniId)) if (hasPassed(turn)) passedOn.set(turn.subjectId, turn.completeDate)
  for (const one of assignedTo(zeniId)) {
    if (one.status === EExamStatus.completed && isPassed(one)) passedOn.set(one.contentItemExamId, one.timeSubmit)
  }
  return certificates.map(([id, name, needs, picture]) => {
    // True as long as at least one need is open. It decides the dates below and which of the two
    // lists a certificate goes to.
    const isSuggest = !needs.every(need => passedOn.has(need))
    // The certificate starts on the day of its last pass and ends 730 days later, so a leap day in
    // between brings the end one calendar day forward. The value is used only when all needs are
    // passed, and toISOString throws on an invalid date, so each passed need must carry a readable
    // one.
    const last = Math.max(...needs.map(need => Date.parse(passedOn.get(need) ?? '')))
    return {
      id: `certificate-${id}`,
      name,
      description: 'Do Phòng Nhân sự Tập đoàn An Phú cấp, có giá trị trong hai năm.',
      certificateImage: picture && fileUrl(picture),
      isSuggest,
      fromDate: isSuggest ? undefined : new Date(last).toISOString(),
      toDate: isSuggest ? undefined : new Date(last + 730 * 24 * 3_600_000).toISOString(),
      settings: needs.map(need => ({
        id: need,
        type: subjects.find(need) ? ECertificateSetting.subject : ECertificateSetting.exam,
        name: (subjects.find(need) ?? exams.get(need))!.name,
        isPassed: passedOn.has(need),
      })),
    }
  })
}

answer(operations.getAllCertificateList)((_, me) => {
  const all = isHere({}, me) ? certificatesOf(me.zeniId) : []
  return {
    data: {
      passCertificates: all.filter(one => !one.isSuggest),
      hasNotPassCertificates: all.filter(one => one.isSuggest),
    },
  }
})

/**
 * Somebody who is neither a manager nor a learning admin has no staff, which makes mustLead refuse
 * any id they name. Callers are never among their own staff.
 */
const staffOf = (me: Person) =>
  me.roles.includes('manager') || isLearningAdmin(me)
    ? people
        .all()
        .filter(one => one.id !== me.id && isWithin(one.mainPosition?.departmentId, me.mainPosition?.departmentId))
    : []

function mustLead(me: Person, ...zeniIds: unknown[]) {
  // Ids are compared as text, so 12 and "12" match. A single id from outside the staff refuses the
  // whole request, while an empty list passes.
  const own = staffOf(me).map(({ zeniId }) => String(zeniId))
  if (!zeniIds.every(id => own.includes(String(id))))
    throw new Refusal('Nhân viên này không thuộc quyền quản lý của bạn.')
}

answer(operations.getLearningSubordinates)((_, me) => ({ data: staffOf(me).map(({ zeniId }) => learnerOf(zeniId)) }))
answer(operations.getClassesByManager)((_, me) => ({ data: entriesOf(me, takesStudents) }))

answer(operations.getStaffForClass)(({ id }, me) => {
  const classroom = found(classes.find(id))
  // Lists all staff, not just those who could join. A filled classroomId marks the ones already in
  // the class.
  return {
    data: staffOf(me).map(({ zeniId }) => ({
      studentId: zeniId,
      student: learnerOf(zeniId),
      classroomId: studentOf(classroom, zeniId) && id,
    })),
  }
})

answer(operations.assignStaffToClass)(({ id, zeniIds }, me) => {
  const classroom = found(classes.find(id))
  // Both checks come before enrol, so a refused request enrols nobody.
  mustLead(me, ...zeniIds)
  if (!takesStudents(classroom)) throw new Refusal('Lớp học đã đóng đăng ký.')
  enrol(classroom, zeniIds, me)
  return { data: true }
})

answer(operations.getSubjectDetails)(({ zeniId }, me) => {
  mustLead(me, zeniId)
  return {
    data: turnsOf(zeniId).map(turn => {
      const { id, subjectName, status, learningResult, completeDate, learningType, averagePoint, createdAt } = turn
      // Looks in subjects, not currentSubjects, because a turn may belong to a version that has
      // since been replaced.
      const { code: subjectCode, isReplaced: subjectIsNotAssigned } = subjects.find(turn.subjectId)!
      const ending = { status, learningResult, completeDate, averagePoint }
      return { id, subjectCode, subjectName, subjectIsNotAssigned, learningType, createdAt, ...ending }
    }),
  }
})

answer(operations.getCertificateReport)(({ zeniId }, me) => {
  mustLead(me, zeniId)
  // The type filter drops needs that are exams of their own: for 'newcomer' it leaves 'culture'
  // and 'team' but not 'done'.
  return {
    data: certificatesOf(zeniId).map(({ id, name, isSuggest, fromDate, settings }) => ({
      id,
      name,
      status: !isSuggest,
      fromDate,
      passSubjects: settings!
        .filter(({ type }) => type === ECertificateSetting.subject)
        .map(subject => ({ id: subject.id, name: subject.name })),
    })),
  }
})
