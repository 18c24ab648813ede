import { answerOf, dataOf } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import { network } from '../../../sandbox/ic/learning/classes'
import { keys } from '../../../sandbox/ic/learning/questions'
import { letTimePass } from '../../../sandbox/ic/learning/switches'
import { signIn } from '../../../tests/openScreen'
import { personNamed } from '../../../tests/people'

const as = (name: string) => signIn(personNamed(name))
const refused = { error: true }

test('a turn goes from its lessons over a failed exam and a retest to the certificate', async () => {
  await as('An')
  const { id } = dataOf(await VelmoraIc.postLearningTurn({ subjectId: 'service' })).learningTurnManager
  const exam = { id, contentItemId: 'service-4' }
  expect(await VelmoraIc.completeExam(exam)).toMatchObject(refused)
  for (const number of [1, 2, 3]) answerOf(await VelmoraIc.completeLesson({ id, contentItemId: `service-${number}` }))
  answerOf(await VelmoraIc.completeExam(exam))
  expect(dataOf(await VelmoraIc.submitExam(id, 'service-4')).status).toBe('failed')
  expect(await VelmoraIc.postLearningTurn({ subjectId: 'service' })).toMatchObject(refused)

  answerOf(await VelmoraIc.retestExam(id, 'service-4'))
  answerOf(await VelmoraIc.completeExam(exam))
  for (const examItemId of [1, 2, 3, 4].map(number => `service-4-q${number}`)) {
    answerOf(await VelmoraIc.completeExam({ ...exam, result: { examItemId, examItemOptionIds: keys.get(examItemId) } }))
  }
  await VelmoraIc.completeExam({ ...exam, result: { examItemId: 'service-4-q5', essayAnswer: 'Em lắng nghe.' } })
  expect(dataOf(await VelmoraIc.submitExam(id, 'service-4')).status).toBe('waiting')
  letTimePass(10)
  expect(dataOf(await VelmoraIc.submitExam(id, 'service-4'))).toMatchObject({
    status: 'passed',
    learningTurnExam: { sumPoint: 100, numberRetest: 1 },
    certificates: [{ id: 'certificate-service' }],
  })
})

test('an exam whose time has run out is handed in with the answers it had', async () => {
  await as('An')
  expect(Date.parse(answerOf(await VelmoraHr.getDateTimeServer()))).toBeCloseTo(Date.now(), -5)
  const result = { examItemId: 'quick-q1', examItemOptionIds: ['quick-q1-o1'] }
  await VelmoraIc.completeMyExam({ learningExamId: 'my-quick' })
  await VelmoraIc.completeMyExam({ learningExamId: 'my-quick', result })
  letTimePass(70)
  expect(await VelmoraIc.completeMyExam({ learningExamId: 'my-quick', result })).toMatchObject(refused)
  expect(dataOf(await VelmoraIc.submitMyExam('my-quick')).learningTurnExam).toMatchObject({ status: 2, sumPoint: 25 })
})

test('a class takes a student, her attendance and her exam, each from whom it may', async () => {
  await as('An')
  const session = { classroomId: 'aid', scheduleId: 'aid-s1' }
  const studentIds = [personNamed('An').zeniId]
  const window = { fromDate: null, toDate: new Date(Date.now() + 3_600_000).toISOString(), studentIds }
  answerOf(await VelmoraIc.registerClass('aid'))
  network.isOutside = true
  expect(await VelmoraIc.attendanceByStudent(session, '')).toMatchObject(refused)
  answerOf(await VelmoraIc.attendanceByStudent(session, 'Wi-Fi hỏng'))
  expect(await VelmoraIc.openClassExam('aid-aid-3', window)).toMatchObject(refused)

  await as('Nghĩa')
  answerOf(await VelmoraIc.openClassExam('aid-aid-3', window))
  answerOf(await VelmoraIc.updateAttendance('aid', 'aid-s2', [{ ...session, studentId: studentIds[0]!, status: true }]))

  await as('An')
  expect(dataOf(await VelmoraIc.getClassDetail('aid'))).toMatchObject({
    role: 'student',
    attendances: [{ scheduleId: 'aid-s1' }, { scheduleId: 'aid-s2' }],
  })
  const mine = dataOf(await VelmoraIc.getMyExamLists(null)).data
  expect(mine?.filter(one => one.contentItemExamId === 'aid-3')).toMatchObject([{ status: 0 }])
})
