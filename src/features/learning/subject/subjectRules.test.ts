import type { LearningSubject } from '@/services/ic/learning/subject'
import { attentionOf, getSizeFile, menuOf, offeredAttention, standingOf } from './subjectRules'

const needing = { subJectRequired: [{ id: 'a' }] }
const passed = { passedSubjects: [{ subjectId: 'a', isPassed: true }] }

test.each<[string, Partial<LearningSubject>, string]>([
  ['not qualified', {}, 'refused'],
  ['its author', { author: { zeniId: 7, fullName: 'An' } }, 'free'],
  ['taught in a class', { learningType: 2 }, 'free'],
  ['a prerequisite is missing', { learningType: 2, ...needing }, 'refused'],
  ['prerequisites are met', { isQualified: true, ...needing, ...passed }, 'approved'],
])('standing: %s', (_, subject, expected) => {
  expect(standingOf({ id: 's', learningType: 1, ...subject }, 7)).toBe(expected)
})

test.each([
  [0, 'Bạn chưa đạt môn học này. Chờ 2 giờ nữa để học lại ', undefined],
  [30, 'Bạn chưa đạt môn học này. Chờ 1 giờ nữa để học lại ', undefined],
  [119, 'Bạn chưa đạt môn học này. Chờ 1 giờ nữa để học lại ', undefined],
  [120, 'Bạn chưa đạt môn học này', 'Học lại'],
])('a wait of two hours, after %i minutes', (minutes, text, button) => {
  const subject = { id: 's', setting: { lockTime: 2, typeLockTime: 1 } }
  const turn = { id: 't', learningResult: 2, completeDate: '2031-03-01T08:00:00' }
  const attention = attentionOf(subject, turn, 'free', Date.UTC(2031, 2, 1, 8, minutes))
  expect([attention.text, attention.button]).toEqual([text, button])
})

test.each([
  ['2031-03-31T16:59:00', 'none', 'Lượt học đã hết hạn'],
  ['2031-03-31T17:01:00', 'continue', 'Bán hàng'],
])('a turn that ends at %s, at midnight of 1 April', (expiredDate, kind, text) => {
  jest.setSystemTime(new Date('2031-03-31T17:00:00Z'))
  const subject = { id: 's', name: 'Bán hàng', learningType: 1 }
  const turn = { id: 't', status: 1, learningType: 1, expiredDate }
  expect(offeredAttention(subject, turn, 'free')).toMatchObject({ kind, text })
})

test('a class that was failed is learned again by registering for another', () => {
  const turn = { id: 't', learningResult: 2 }
  expect(offeredAttention({ id: 's', learningType: 1 }, turn, 'free').kind).toBe('relearn')
  expect(offeredAttention({ id: 's', learningType: 2 }, turn, 'free').button).toBeUndefined()
})

test.each([
  ['b', [{ contentItemId: 'a' }], []],
  ['c', [{ contentItemId: 'a' }], [{ id: 'x', contentItemExamId: 'b', isSubmit: true }]],
  // Its exercise was tried and not passed.
  ['c', [{ contentItemId: 'a' }, { contentItemId: 'c' }], [{ id: 'x', contentItemExamId: 'b', isSubmit: true }]],
])('"%s" comes next after %j and %j', (next, learningTurnLessons, learningTurnExams) => {
  const exercise = { id: 'c', exam: { id: 'e', items: [{ id: 'q' }] } }
  const items = [
    { itemId: 'a', name: 'a', type: 1 },
    { itemId: 'b', name: 'b', type: 2 },
    { itemId: 'c', name: 'c', type: 1, lesson: exercise },
  ]
  const turn = { id: 't', learningType: 1, learningTurnLessons, learningTurnExams }
  expect(attentionOf({ id: 's', subjectContent: { items } }, turn, 'free').text).toBe(next)
})

test('the menu follows the turn and the way a subject is taught', () => {
  const turn = { id: 't', classroom: { id: 'c', lecturerBySubject: { id: 'l', subjectId: 's' } } }
  const keys = (...given: Parameters<typeof menuOf>) => menuOf(...given).map(({ key }) => key)
  expect(keys({ id: 's', learningType: 1, ...needing }, null)).toEqual(['info', 'requirement', 'document', 'qa'])
  expect(keys({ id: 's', learningType: 2, ...needing }, turn)).toEqual(['times', 'info', 'document', 'qa', 'lecturer'])
})

test.each([
  [undefined, '0 B'],
  [1024, '1024 B'],
  [1536, '1.50 KB'],
  [2048, '2 KB'],
  [1048576, '1024 KB'],
  [3_000_000, '2.86 MB'],
])('the size %s', (size, text) => expect(getSizeFile(size)).toBe(text))
