/*
 * Tests the home feed and the cards around it. The filter is called directly with made-up posts;
 * the other tests drive the application by presses and look at the text it shows. Moods make a
 * sandbox service fail, lag or recover, for one path or for all, and the sandbox's records are
 * changed behind the application's back. Several tests let a person leave and sign in again, to
 * see what the device keeps and for whom.
 */
import { screen } from '@testing-library/dom'
import { forgetPerson } from '@/core/forget'
import { startWith } from '@/navigation/navigate'
import { boundActions } from '@/store'
import { setMood } from '../../../../sandbox'
import { groups, threads } from '../../../../sandbox/ic/forum/records'
import { openScreen, press, said, settled, signIn, type } from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { convertFilterFakeNews } from './hidden'

/**
 * Starts at the tabs again without opening the application anew, so what was kept earlier in the
 * test is still there.
 */
const openHome = async () => {
  startWith('TabStack')
  await settled()
}

test.each([
  ['nothing hidden', {}, '1 2 3'],
  ['posts hidden, by number or text', { posts: [{ id: 1 }, { id: '3' }] }, '2'],
  ['a person hidden', { people: ['7'] }, '2'],
])('the feed holds every post with an author once: %s', (_, hidden, expected) => {
  // Post 2 comes twice, post 4 has no author, and one id is text. Hiding person '7' must also
  // match the number 7, which takes away posts 1 and '3' and leaves 2.
  const posts = [
    { id: 1, createdBy: 7 },
    { id: 2, createdBy: 8 },
    { id: 2, createdBy: 8 },
    { id: '3', createdBy: 7 },
    { id: 4 },
  ].map(post => ({ name: '', createdAt: '', ...post }))
  const shown = convertFilterFakeNews(posts, { posts: [], people: [], ...hidden })
  expect(shown.map(({ id }) => id).join(' ')).toBe(expected)
})

test('a card that fails leaves the others standing', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Bình' })
  for (const where of ['ic/banner', 'tasks/homepage', 'hr/employee/listBirthday']) setMood('server error', where)
  await openHome()
  expect(screen.queryByLabelText('Ảnh 1')).toBeNull()
  expect(screen.getByText(/Quy Nhơn/)).toBeVisible()
  expect(screen.getAllByText('3 bình luận')[0]).toBeVisible()

  // The pinned posts are on the screen by now. They must not stand in for another tab whose own
  // request fails.
  setMood('server error', 'ic/thread')
  await press('Quan tâm')
  expect(screen.queryByText(/Quy Nhơn/)).toBeNull()
  for (const where of ['ic/thread', 'ic/banner']) setMood('usual', where)
  // One press asks for everything again: the banners come back together with the posts.
  await press('Thử lại')
  expect(screen.getByText(/Đà Lạt/)).toBeVisible()
  expect(screen.getByLabelText('Ảnh 1')).toBeVisible()
})

test('what comes late for one tab does not show in the next', async () => {
  await openScreen('TabStack', undefined, { as: 'Bình' })
  setMood('slow', 'hr/department')
  // The answer isn't waited for, so the next tab is opened while this one's is still on its way.
  screen.getByText('Quan tâm').click()
  await nextTurn()
  setMood('usual', 'hr/department')
  await press('Khám phá')
  expect(screen.getByText(/xe đạp trẻ em/)).toBeVisible()
  expect(screen.queryByText(/Đà Lạt/)).toBeNull()
})

test('a card shows what its reader has written, and goes when the post is gone', async () => {
  await openScreen('TabStack', undefined, { as: 'Bình' })
  await press(/Quy Nhơn/)
  await type('Viết bình luận...', 'Đẹp')
  await press('Gửi bình luận')
  await press('Quay lại')
  expect(screen.getByText('4 bình luận')).toBeVisible()
  // The card still stands after this. Only the press on it finds out that the post is gone, and
  // then the card goes too.
  threads.remove(700)
  await press(/Quy Nhơn/)
  expect([said, screen.queryByText(/Quy Nhơn/)]).toEqual([['Chủ đề này không còn nữa.'], null])
})

test('without its group a tab gives way to the first one', async () => {
  await openScreen('TabStack', undefined, { as: 'Bình' })
  const { id, name } = groups.all().find(({ name }) => name === 'Tủ sách An Phú')!
  await press(name)
  for (const thread of threads.all()) if (thread.groupId === id) threads.remove(thread.id)
  groups.remove(id)
  boundActions.discuss.loadRemoveGroup(true)
  await settled()
  expect(screen.queryByRole('tab', { name })).toBeNull()
  expect(screen.getByRole('tab', { name: 'Nổi bật', selected: true })).toBeVisible()
})

test('a visit begins with what the last one showed, for the same person in the same company', async () => {
  await openScreen('TabStack', undefined, { as: 'Khang' })
  const khang = personNamed('Khang')
  const come = async (as: string, company: number) => {
    forgetPerson()
    khang.selectedCompany = company
    await signIn(personNamed(as))
    await openHome()
    return !!screen.queryByText(/Quy Nhơn/)
  }
  setMood('connection lost')
  // Without a connection, a post on the screen can only come from the device. Khang's visit to
  // company 11 finds it; another person there, or Khang in company 12, must not.
  expect([await come('Bình', 11), await come('Khang', 12), await come('Khang', 11)]).toEqual([false, false, true])
  setMood('usual')
  expect(await come('Khang', 12)).toBe(false)
  expect(screen.getByText(/500 ngày không tai nạn/)).toBeVisible()
})

test('who has hidden every post can still bring them back', async () => {
  await openScreen('TabStack', undefined)
  // Each round hides everything by one author, so the loop ends when no post is left to offer the
  // options.
  while (screen.queryAllByLabelText('Tuỳ chọn').length) {
    await press('Tuỳ chọn')
    await press('Ẩn mọi bài của người này')
  }
  await press('Hiện lại những gì đã ẩn')
  expect(screen.getByText(/Quy Nhơn/)).toBeVisible()
})

test('a post goes for whoever hides it, and comes back', async () => {
  await openScreen('TabStack', undefined)
  const choose = async (option: string) => {
    await press('Tuỳ chọn')
    await press(option)
  }
  await choose('Ẩn bài viết này')
  await openHome()
  expect(screen.queryByText(/Quy Nhơn/)).toBeNull()

  // What is hidden belongs to a person: Bình still sees the post on the same device, and it stays
  // hidden when An returns.
  forgetPerson()
  await signIn(personNamed('Bình'))
  await openHome()
  expect(screen.getByText(/Quy Nhơn/)).toBeVisible()
  forgetPerson()
  await signIn(personNamed('An'))
  await openHome()
  expect(screen.queryByText(/Quy Nhơn/)).toBeNull()
  await choose('Hiện lại những gì đã ẩn')
  await press('Hiện lại')
  expect(screen.getByText(/Quy Nhơn/)).toBeVisible()
})
