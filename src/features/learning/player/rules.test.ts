/*
 * Checks the player's rules as plain calls, without a screen: buttons and countdowns, the retest,
 * the rows of the panel, and the handling of addresses. The button cases build a small course
 * around one item, run it through standingOf at one fixed moment and read what onGetButton makes
 * of it. Since the moment is passed in, the results don't depend on the real clock.
 */
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import type { LearningTurn } from '@/services/ic/learning/turn'
import { infoEssayArray } from '../common/examRows'
import { addressOf, cacheNameOf, embedOf, isPdf } from './content/sources'
import { onGetButton } from './mainButton'
import { type PanelFacts, panelGroups } from './panel/panelRows'
import { handleCheckRetest, standingOf, timeLeftText } from './standing'

const now = Date.parse('2031-03-03T02:00:00Z')
/**
 * The closing Z is cut off, so these times carry no zone and have to be read as UTC.
 */
const at = (later: number) => new Date(now + later).toISOString().slice(0, -1)
/**
 * Null counts as attended enough, while a turn without any classroom doesn't; one case below
 * leaves the classroom out for that.
 */
const inClass = { learningType: 2, classroom: { id: 'c', isAttendedEnough: null } }
const alone = { learningType: 1 }
const opens = (later: number) => ({ status: 0, examStartTime: at(later) })

// The edges lie at 30 minutes and at one second: 1,800,001 ms before the opening shows the date,
// 1,800,000 ms the countdown 30:00, 1000 ms still 00:01, and 999 ms counts as open. The opening at
// 02:30 UTC is expected as 09:30, so texts are shown seven hours ahead of UTC. Opened a minute ago
// with a test time of 15 minutes, an exam has 14:00 left.
test.each<[Partial<LearningTurn>, Partial<LearningTurnExam>, string | undefined]>([
  [inClass, { status: 0 }, 'Chưa mở kỳ thi ✗'],
  [inClass, opens(1_800_001), 'Thời gian mở kỳ thi 03/03/2031 09:30 ✗'],
  [inClass, opens(1_800_000), 'Kỳ thi được mở sau (30:00) ✗'],
  [inClass, opens(1000), 'Kỳ thi được mở sau (00:01) ✗'],
  [inClass, opens(999), 'Bắt đầu làm bài thi'],
  [inClass, { ...opens(-5000), startTime: at(-1000) }, 'Tiếp tục làm bài thi'],
  [{ ...inClass, status: 3 }, opens(0), 'Bài thi đã bị đình chỉ ✗'],
  [{ ...inClass, status: 4 }, { ...opens(-5000), status: 2 }, 'Đã hoàn thành bài thi ✗'],
  [{ learningType: 2 }, opens(5000), 'Bạn chưa điểm danh đủ tiết học ✗'],
  [{ ...alone, expiredDate: at(-1) }, { status: 2 }, 'Lượt học đã hết hạn ✗'],
  [{ ...alone, expiredDate: at(-1), status: 2 }, { status: 2 }, 'Đã hoàn thành bài thi ✗'],
  [{ ...inClass, ...alone }, opens(-60_000), 'Bắt đầu làm bài thi (14:00)'],
  [alone, { status: 1, startTime: at(0) }, 'Tiếp tục làm bài thi'],
  [alone, { status: 2, setting: { isAllowViewResult: true } }, 'Xem bài thi'],
  [alone, { status: 5 }, 'Xem câu tự luận'],
  [alone, { status: 4 }, undefined],
])('the button of an exam: turn %j, attempt %j', (turn, attempt, expected) => {
  // The attempt is found by `e`, which has to match the item's id because the course has a
  // subject.
  const learning_turn = { id: 't', ...turn, learningTurnExams: [{ id: 'a', contentItemExamId: 'e', ...attempt }] }
  const item = { itemId: 'e', type: 2, exam: { id: 'e', testTime: 15 } }
  const button = onGetButton(standingOf({ learning_turn, lesson_list: [], subject: { id: 's' }, ahead: 0 }, item, now))
  // Joins text, note and a ✗ for a disabled button into one string; without a button the result
  // stays undefined, as the last case expects.
  expect(button && [button.text, button.note, button.disable && '✗'].filter(Boolean).join(' ')).toBe(expected)
})

test('an exam without a test time counts down to its opening, and then never ends', () => {
  const endOf = (attempt: Partial<LearningTurnExam>) => {
    const learning_turn = { id: 't', learningTurnExams: [{ id: 'a', contentItemExamId: 'e', ...attempt }] }
    const course = { learning_turn, lesson_list: [], subject: { id: 's' }, ahead: 0 }
    return standingOf(course, { itemId: 'e', type: 2, exam: { id: 'e', testTime: 0 } }, now).endsAt
  }
  // Before the opening the countdown ends at the opening itself; afterwards the missing test time
  // turns the sum into NaN.
  expect(endOf(opens(60_000))).toBe(now + 60_000)
  expect(endOf(opens(-60_000))).toBeNaN()
  expect(endOf({ status: 1, startTime: at(-60_000) })).toBeNaN()
})

// The lock lasts ten minutes from the submission, so three minutes later 07:00 is left. A server
// two minutes behind the device has seen one minute pass, which leaves 09:00. At 599,001 ms the
// remaining 999 ms no longer count, and without a server time or a submission there is no lock at
// all.
test.each([
  ['3 of 10 minutes ago', at(-180_000), 0, 'Làm bài tập (07:00)'],
  ["by the server's clock", at(-180_000), -120_000, 'Làm bài tập (09:00)'],
  ['under a second from its end', at(-599_001), 0, 'Làm bài tập'],
  ['without a server time', at(-180_000), undefined, 'Làm bài tập'],
  ['without a time of submission', undefined, 0, 'Làm bài tập'],
])('an exercise failed %s', (_, timeSubmit, ahead, text) => {
  const learningTurnExam = { id: 'a', contentItemExamId: 'x', status: 2, timeSubmit, setting: { lockTime: 10 } }
  const learning_turn = { id: 't', learningTurnLessons: [{ contentItemId: 'l', learningTurnExam }] }
  // The exercise needs at least one item, or the lesson would count as having none.
  const item = { itemId: 'l', type: 1, lesson: { id: 'l', exam: { id: 'x', items: [{ id: 'q' }] } } }
  const button = onGetButton(standingOf({ learning_turn, lesson_list: [], ahead }, item, now))
  expect(button).toMatchObject({ text, disable: text.includes('(') })
})

// Both buttons are disabled, but a lesson already learned keeps its own text instead of telling of
// the expiry.
test.each([
  [[], 'Lượt học đã hết hạn'],
  [[{ contentItemId: 'l' }], 'Hoàn thành bài học'],
])('a lesson of an expired turn, learned: %j', (learningTurnLessons, text) => {
  const learning_turn = { id: 't', ...alone, status: 4, learningTurnLessons }
  const item = { itemId: 'l', type: 1, lesson: { id: 'l' } }
  const button = onGetButton(standingOf({ learning_turn, lesson_list: [], ahead: 0 }, item, now))
  expect(button).toMatchObject({ text, disable: true })
})

test.each<[Partial<LearningTurnExam>, boolean]>([
  [{ averagePoint: 50 }, true],
  [{ averagePoint: 51 }, false],
  [{ averagePoint: undefined }, false],
  [{ numberRetest: 2 }, false],
  [{ status: 3 }, false],
  [{ setting: { isRetest: false, retestMaxPoint: 2, retestPoint: 50 } }, false],
  [{ numberRetest: undefined, setting: { retestPoint: 50 } }, false],
])('a retest with %j', (change, expected) => {
  // One of two retests is used and 40 points lie under the limit of 50, so one change decides each
  // case. The spread is shallow: a changed `setting` replaces the whole of it, and without
  // retestMaxPoint no retest is left.
  const attempt = { status: 2, numberRetest: 1, averagePoint: 40, setting: { retestMaxPoint: 2, retestPoint: 50 } }
  expect(handleCheckRetest({ ...attempt, ...change })).toBe(expected)
})

const done = { status: 2, timeSubmit: at(0) }
const assigned = { ...done, learningType: 4 }
// Keys are expected in the order of the groups and their rows, so a changed order fails too. A
// submission time is needed for the result rows, and a scoreRate of 5 without any average turns
// 'passed' into 'notPassed'.
test.each<[PanelFacts, string]>([
  [{ type: 1 }, 'questions times'],
  [{ type: 1, isExpired: true }, 'questions open times percentage'],
  [{ status: 1, learningTurnExam: { status: 1 } }, 'questions open times rest'],
  [{ status: 2, type: 1, learningTurnExam: done }, 'answers score start end questions times'],
  [{ status: 2, type: 1, learningTurnExam: { status: 2 } }, 'questions times'],
  [{ status: 2, learningTurnExam: assigned }, 'passed answers score start end questions open times people'],
  [
    { status: 2, learningTurnExam: { ...assigned, scoreRate: 5, essayScorer: { fullName: 'Hà' } } },
    'notPassed answers score start end essayScorer essayScoreDate questions open times people',
  ],
])('the rows of the panel for %j', (facts, keys) => {
  expect(panelGroups(infoEssayArray, facts).flatMap(({ rows }) => rows.map(({ key }) => key))).toEqual(keys.split(' '))
})

test('texts and addresses', () => {
  // Whole days drop out: 86,460 seconds are one day and 60 seconds, which leaves 01:00.
  expect([5_400_000, 59_000, 86_460_000].map(timeLeftText)).toEqual(['01:30:00', '00:59', '01:00'])
  expect(cacheNameOf('docs/a.pdf')).toBe('docs-a-pdfa.pdf')
  expect(['www.youtube.com/watch?v=1', 'http://a.vn/Sổ tay.pdf', 'tel:1', null].map(addressOf)).toEqual([
    'https://www.youtube.com/watch?v=1',
    'http://a.vn/Sổ tay.pdf',
    undefined,
    undefined,
  ])
  expect(['a/b.PDF?sig=x/y', 'a/pdf/b'].map(isPdf)).toEqual([true, false])
  // Two long names that differ in their last word have to stay short enough and still not share a
  // cache entry.
  const names = ['một', 'hai'].map(day =>
    cacheNameOf(`https://a.vn/${encodeURI(`${'Sổ tay nghiệp vụ '.repeat(5)}${day}`)}.pdf`),
  )
  expect(names.map(name => name.length < 250)).toEqual([true, true])
  expect(names[0]).not.toBe(names[1])
  // The host decides, so a video address inside another site's path isn't embedded.
  expect(['https://vimeo.com/42', 'https://youtu.be/abcdefg', 'https://a.vn/vimeo.com/42'].map(embedOf)).toEqual([
    'https://player.vimeo.com/video/42',
    'https://www.youtube.com/embed/abcdefg',
    undefined,
  ])
})
