import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { toasts } from '@/core/messages/toast'
import { open, startWith } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { HomePoll } from '@/services/ic/poll'
import { setMood } from '../../../../sandbox'
import { personBy } from '../../../../sandbox/company'
import { polls } from '../../../../sandbox/ic/poll'
import { goOn, loseNext, openScreen, press, refuseNext, settled, type } from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { newPoll, windowFault } from './newPoll'
import { choicesOf, hasEnded, letterAt, percentOf, shownPoll } from './pollRules'

test.each([
  [0, 'A'],
  [25, 'Z'],
  [26, 'AA'],
  [29, 'AD'],
])('the letter of option %i', (index, expected) => expect(letterAt(index)).toBe(expected))

test.each([
  [1, 8, 13],
  [29, 200, 15],
  [0, 0, 0],
])('%i of %i votes', (count, total, expected) => expect(percentOf(count, total)).toBe(expected))

const now = '2031-03-05T03:00Z'

test.each([
  ['equal ends', '2031-03-05T04:00Z', '2031-03-05T04:00Z', undefined],
  ['the end before the start', '2031-03-06T04:00Z', '2031-03-06T03:59Z', 'Ngày bắt đầu phải nhỏ hơn ngày kết thúc'],
  ['already over', '2031-03-04T03:00Z', now, 'Thời gian kết thúc đã qua'],
  ['already begun', '2031-03-04T03:00Z', '2031-03-05T03:01Z', undefined],
])('a time with %s', (_, from, to, expected) => {
  jest.setSystemTime(new Date(now))
  expect(windowFault(from, to)).toBe(expected)
})

test('only a poll with a time ends', () => {
  jest.setSystemTime(new Date(now))
  const poll: HomePoll = { id: 1, name: '', settings: [], items: [], toDate: '2031-03-05T02:59Z' }
  expect(hasEnded(poll)).toBe(false)
  expect(hasEnded({ ...poll, fromDate: '2031-03-01T00:00Z' })).toBe(true)
})

test('voters are known by ids written as text, too', () => {
  const items = ['7', 7].map((id, at) => ({ code: `${at}`, name: '', participantZeniIds: [id as number] }))
  expect(choicesOf(shownPoll({ id: 1, name: '', settings: [], items }), 7)).toEqual(['0', '1'])
})

test('what is posted', () => {
  const dates = { fromDate: '2031-03-05T03:00:00.000Z', toDate: '2031-03-06T03:00:00.000Z' }
  expect(newPoll(' Ăn gì? ', ['Phở', ' ', 'Bún', ''], [], {})).toEqual({
    name: 'Ăn gì?',
    settings: [],
    items: [{ name: 'Phở' }, { name: 'Bún' }],
    participant: { type: 1, participantZeniIds: [] },
  })
  expect(newPoll('', [], [], { ...dates, typeOptionTime: 'Date' })).toMatchObject(dates)
  expect(newPoll('', [], [], { ...dates, typeOptionTime: 'None' })).toMatchObject({ fromDate: '', toDate: '' })
})

const told: string[] = []
toasts.add(toast => {
  if (toast) told.unshift(toast.message)
})

const pressButton = async (name: string) => {
  screen.getByRole('button', { name }).click()
  await settled()
}

const votesOf = (name: string) => {
  const { zeniId } = personNamed(name)
  return polls.all().flatMap(({ items }) => items.filter(item => item.participantZeniIds.includes(zeniId)))
}

test('one choice: two quick taps send one vote, and failures change nothing', async () => {
  await openScreen('TabStack', undefined)
  setMood('server error', 'ic/poll')
  await press('Phở chay')
  expect(screen.getByRole('radio', { name: /Phở chay/ })).not.toBeChecked()

  setMood('usual', 'ic/poll')
  screen.getByText('Bún bò Huế').click()
  screen.getByText('Phở chay').click()
  await settled()
  expect(votesOf('An')).toMatchObject([{ name: 'Bún bò Huế' }])

  setMood('server error', 'ic/poll')
  await press('Bình chọn lại')
  expect(told[0]).toBe('Có lỗi xảy ra.')
  expect(screen.getByText('Bình chọn lại')).toBeVisible()

  setMood('usual', 'ic/poll')
  await press('Bình chọn lại')
  expect(votesOf('An')).toEqual([])
  expect(screen.getByText('Phở chay')).toBeVisible()
})

test('a vote whose answer got lost shows as it was counted', async () => {
  await openScreen('TabStack', undefined)
  loseNext(VelmoraIc.postVoted)
  await press('Phở chay')
  expect(told[0]).toBe(failureTexts.unsure)
  expect(screen.getByText('Bình chọn lại')).toBeVisible()
})

test('where others have to vote first, whoever made a poll sees its results', async () => {
  const before = () => {
    const [an, binh] = [personNamed('An'), personNamed('Bình')]
    for (const poll of polls.all()) {
      poll.createByUser = binh
      poll.voters = poll.settings!.includes('IsHideResultsVoted') ? [an.zeniId, binh.zeniId] : []
    }
  }
  await openScreen('TabStack', undefined, { as: 'An', before })
  expect(screen.queryByText('Xem kết quả')).toBeNull()
  await goOn('TabStack', undefined, { as: 'Bình' })
  expect(screen.getByText('Xem kết quả')).toBeVisible()
})

test('a refused vote shows the poll as it is by now', async () => {
  await openScreen('TabStack', undefined)
  const poll = polls.all().find(({ items }) => items.some(({ name }) => name === 'Phở chay'))!
  polls.change(poll.id, { name: 'Đã chốt: bún bò' })
  refuseNext(VelmoraIc.postVoted, 'Bình chọn đã kết thúc')
  await press('Phở chay')
  expect(screen.getByText('Đã chốt: bún bò')).toBeVisible()
})

test('several choices, and an option that the creator adds, also where two others are the same', async () => {
  const before = () => {
    for (const { items } of polls.all()) items.push({ ...items[2]!, code: 'again' })
  }
  await openScreen('TabStack', undefined, { as: 'Bình', before })
  await press('Sáng thứ Ba')
  await press('Chiều thứ Tư')
  await press('Sáng thứ Ba')
  await type('Thêm lựa chọn thăm dò ý kiến', 'Tối thứ Bảy')
  loseNext(VelmoraIc.addVotedOption)
  await press('Cập nhật')
  expect(told[0]).toBe(failureTexts.unsure)
  expect(screen.getAllByText('Tối thứ Bảy', { ignore: 'textarea' })).toHaveLength(1)
  await type('Thêm lựa chọn thăm dò ý kiến', 'tối thứ bảy')
  await press('Cập nhật')
  expect(told[0]).toBe('Các lựa chọn không được trùng nhau.')
  await type('Thêm lựa chọn thăm dò ý kiến', 'Chủ nhật')
  await press('Cập nhật')
  await press('Chủ nhật')
  await pressButton('Bình chọn')
  expect(votesOf('Bình')).toMatchObject([{ name: 'Chiều thứ Tư' }, { name: 'Chủ nhật' }])
})

test('of a long poll, the own vote is in sight', async () => {
  await openScreen('TabStack', undefined, { as: 'Dũng' })
  await press('Tên Lửa')
  screen
    .getAllByRole('button', { name: 'Bình chọn' })
    .find(button => !button.ariaDisabled)!
    .click()
  await settled()
  startWith('TabStack')
  await settled()
  expect(screen.getByText('Tên Lửa').nextSibling).toHaveAccessibleName('Bạn đã chọn')
})

test('a new poll reaches the home screen, with its participants saved twice', async () => {
  await openScreen('TabStack', undefined)
  open('VotedScreenModal')
  await settled()
  await type('Câu hỏi', 'Đi đâu cuối tuần?')
  await type('Lựa chọn A', 'Vũng Tàu')
  expect(screen.getByRole('button', { name: 'Đăng' })).toHaveAttribute('aria-disabled', 'true')
  await type('Lựa chọn B', 'vũng tàu')
  await press('Đăng')
  expect(told[0]).toBe('Các lựa chọn không được trùng nhau.')
  await type('Lựa chọn B', 'Đà Lạt')

  await press('Người tham gia')
  await press('Chọn từng người')
  await press(/^\+ +Thêm$/)
  screen.getAllByText('Mời')[1]!.click()
  await settled()
  await press('Xong (1)')
  await press('Lưu')
  // Somebody who was invited but not saved is not on the list the next time.
  await press('Người tham gia')
  await press(/^\+ +Thêm$/)
  screen.getAllByText('Mời')[0]!.click()
  await settled()
  await press('Xong (2)')
  await press('Quay lại')
  await press('Thoát')
  await press('Người tham gia')
  await press('Lưu')

  await press('Hủy')
  expect(screen.getByText('Xác nhận thoát')).toBeVisible()
  screen.getAllByText('Hủy').at(-1)!.click()
  await settled()
  setMood('connection lost', 'ic/poll/addVoted')
  await press('Đăng')
  expect(told[0]).toBe(failureTexts.unsure)
  setMood('usual', 'ic/poll/addVoted')
  await press('Đăng')
  expect(screen.getByText('Đi đâu cuối tuần?')).toBeVisible()
  expect(polls.all()[0]).toMatchObject({
    participant: { type: 2, participantZeniIds: [personNamed('Bình').zeniId] },
  })
})

test('in the other company a poll goes to the department that its author has there', async () => {
  await openScreen('TabStack', undefined, { as: 'Khang' })
  personNamed('Khang').selectedCompany = 12
  await goOn('VotedScreenModal', undefined, { as: 'Khang' })
  expect(screen.getByText('Phòng Chất lượng')).toBeVisible()
  await type('Câu hỏi', 'Họp giao ban lúc mấy giờ?')
  await type('Lựa chọn A', '8 giờ')
  await type('Lựa chọn B', '9 giờ')
  await press('Đăng')
  const [author, ...voters] = polls.all()[0]!.voters.map(personBy)
  expect(author?.fullName).toBe('Võ Minh Khang')
  expect(new Set(voters.map(person => person?.mainPosition?.departmentName))).toEqual(new Set(['Phòng Chất lượng']))
})
