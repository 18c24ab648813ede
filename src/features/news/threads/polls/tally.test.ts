import { dayjs } from '@/core/time/day'
import { bottomText, formatThreadDateTime, getVoteResult, percentOf, percentText } from './tally'

test.each([
  [0, 0, '0%'],
  [1, 3, '33.33%'],
  [2, 3, '66.67%'],
  [1, 4, '25%'],
  [1, 8, '12.50%'],
  [1, 32, '3.13%'],
  [7, 50, '14.00%'],
])('%d of %d is %s', (count, total, text) => {
  expect(percentText(percentOf(count, total))).toBe(text)
})

test('a person who chose two options is one voter with two votes', () => {
  const options = [
    { id: 'a', votes: [{ voteId: 7 }, { voteId: '' }] },
    { id: 'b', votes: [{ voteId: '7' }] },
    { id: 'c', votes: null },
  ]
  expect(getVoteResult(options)).toMatchObject({ userVote: 1, countVote: 3, voteResult: { a: { count: 2 } } })
})

const local = (text: string) => dayjs(text).toISOString()
const year = dayjs().year()

test.each([
  [`${year}-03-15 14:30`, '14:30 15 thg 03'],
  [`${year}-03-15 23:59`, '15 thg 03'],
  ['2024-03-15 23:58', '23:58 15 thg 03, 2024'],
  ['2024-03-15 23:59', '15 thg 03, 2024'],
])('the end %s reads %s', (time, text) => {
  expect(formatThreadDateTime(local(time))).toBe(text)
})

const endDate = local('2099-03-15 23:59')
test.each([
  [{ isEndDate: false }, true, false, ''],
  [{ isEndDate: false, endDate }, false, false, 'Bình chọn không giới hạn thời gian'],
  [{ isEndDate: true, endDate }, false, false, 'Bình chọn sẽ kết thúc vào 15 thg 03, 2099'],
  [{ isEndDate: true, endDate }, true, false, '4 lượt bình chọn ・ Bình chọn sẽ kết thúc vào 15 thg 03, 2099'],
  [{ isEndDate: true, endDate }, false, true, '4 lượt bình chọn ・ Bình chọn đã kết thúc'],
])('under %j, voted %s, ended %s', (poll, meVote, isExpried, text) => {
  expect(bottomText(poll, { userVote: 4, meVote, isExpried })).toBe(text)
})
