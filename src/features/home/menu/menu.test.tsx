/*
 * Runs the menu, the things to create and the dashboard in the app, against a sandbox whose
 * services can be put into a mood such as "connection lost". The tests open a screen, mostly as a
 * named person, press what they find by its text, and then read the texts or the route. The
 * expectations therefore hang on the rights those people have in the sandbox. The order of steps
 * matters, as a mood has to be set before the request it is meant for.
 */
import { screen } from '@testing-library/dom'
import { forgetPerson } from '@/core/forget'
import { goBack, navigation, startWith } from '@/navigation/navigate'
import { openEntry } from '@/navigation/openPlace'
import { registry } from '@/navigation/registry'
import { payslip } from '@/services/askedAhead'
import { store } from '@/store'
import { setMood } from '../../../../sandbox'
import { openScreen, press, settled, signIn } from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'

const shown = () => navigation.getCurrentRoute()
/**
 * Answers for each text in the order asked. `queryAllByText` gives an empty list where `getByText`
 * would throw, so absence can be expected too.
 */
const areShown = (...texts: string[]) => texts.map(text => screen.queryAllByText(text).length > 0)

test('entries with a way of their own', async () => {
  await openScreen('MenuApp', undefined, { as: 'Bình' })
  await press('Thùng rác')
  expect(screen.getByText('Làm sạch thùng rác ngay bây giờ')).toBeVisible()
  await press('Quay lại')

  await press('Đặt lại mật khẩu')
  expect(shown()).toMatchObject({
    name: 'WebviewNotifi',
    params: { link: expect.stringMatching(/\/supervisor\/passwordreset\?.*&access_token=\d+/) },
  })
})

test('the income opens where the company keeps it', async () => {
  // The stub keeps the test from opening a real window and records the address.
  const openWindow = jest.spyOn(window, 'open').mockReturnValue(null)
  // Takes the entry from the registry instead of pressing it, so the cards of Khang's menu play no
  // part.
  const openIncome = () => openEntry(registry.menu().find(({ key }) => key === 'salary')!)
  await openScreen('SupportInfo', undefined, { as: 'Khang' })
  await payslip.load()
  await openIncome()
  expect(openWindow).not.toHaveBeenCalled()

  // The same entry must now open a window of its own, which it didn't for the company before. The
  // payslip is loaded again first, so that opening goes by the new company.
  personNamed('Khang').selectedCompany = 12
  await payslip.load()
  await openIncome()
  expect(openWindow).toHaveBeenCalledWith('http://www.localhost:4000/payslip', '_blank', 'noopener')
  openWindow.mockRestore()
})

test('on a bad day the menu is the one of the last visit, if it was the same person', async () => {
  await openScreen('MenuApp', undefined, { as: 'Bình' })
  // The first visit has left its cards on the device. From here on requests fail, so what the menu
  // shows can only come from there.
  setMood('connection lost')
  startWith('MenuApp')
  await settled()
  expect(areShown('Bảng công', 'Duyệt phép', 'Thử lại')).toEqual([true, true, false])

  // The connection is still lost, and the cards kept for Bình must not appear for An, so only the
  // offer to try again is left.
  await signIn(personNamed('An'))
  startWith('MenuApp')
  await settled()
  expect(areShown('Bảng công', 'Thử lại')).toEqual([false, true])
})

/**
 * The expected lists below answer these five by position; the last is expected for neither person.
 */
const offers = ['Soạn Thư', 'Tạo phiếu chấm điểm chủ động', 'Tạo phiếu yêu cầu bảo trì', 'Tạo dự án', 'Tạo nhóm mới']

test.each([
  ['An', [true, false, false, false, false]],
  ['Bình', [true, true, true, true, false]],
])('what %s may create', async (as, expected) => {
  await openScreen('TabStack', undefined, { as })
  await press('Tạo mới')
  expect(areShown(...offers)).toEqual(expected)
})

test('check-in and leave can be created whatever the services say', async () => {
  await openScreen('TabStack', undefined, { mood: 'empty' })
  // An empty answer isn't a failure: the default actions stand, and nothing offers to try again.
  await press('Tạo mới')
  expect(areShown('Tạo phiếu nghỉ phép', 'Soạn Thư', 'Thử lại')).toEqual([true, false, false])

  await openScreen('TabStack', undefined)
  // Only the company's list fails here. A build that fails stores nothing, so "Thử lại" can build
  // the whole list anew.
  setMood('server error', 'tasks/homepage')
  await press('Tạo mới')
  expect(areShown('Tạo phiếu nghỉ phép', 'Soạn Thư')).toEqual([true, false])
  setMood('usual', 'tasks/homepage')
  await press('Thử lại')
  expect(areShown('Tạo phiếu nghỉ phép', 'Soạn Thư', 'Thử lại')).toEqual([true, true, false])

  await press('Tạo bình chọn')
  // Read from the root state to show that the new screen lies on top of `TabStack` and hasn't
  // replaced it.
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(['TabStack', 'VotedScreenModal'])

  // Another company may allow other things.
  forgetPerson()
  expect(store.getState().app.quickActions).toEqual([])
})

// The right to grade is asked for while the list is built. A lost connection or a broken service
// ends the build, so nothing is stored and the next opening asks again. A refusal counts as a no
// and is stored with the rest, so grading stays away although the service has recovered.
test.each([
  ['connection lost', true],
  ['server error', true],
  ['refused', false],
] as const)('after "%s", the right to grade is asked for again: %s', async (mood, expected) => {
  await openScreen('TabStack', undefined, { as: 'Bình' })
  setMood(mood, 'tasks/checkListTemplate')
  await press('Tạo mới')
  setMood('usual', 'tasks/checkListTemplate')
  // Starts the screen again without signing in anew, so a list that was stored would still be
  // used.
  startWith('TabStack')
  await settled()
  await press('Tạo mới')
  expect(areShown('Soạn Thư', 'Tạo phiếu chấm điểm chủ động')).toEqual([true, expected])
})

test('the dashboard shows what concerns the person, and leads there', async () => {
  await openScreen('Report', undefined, { as: 'An' })
  expect(areShown('Việc cần làm', 'Phiếu nhân sự')).toEqual([true, false])
  await press('Đang trễ')
  expect(shown()).toMatchObject({
    name: 'WebviewNotifi',
    params: { link: expect.stringMatching(/\/mobile\/redirect\?url=.*\/task\/me\/&access_token=\d+/) },
  })

  // The services fail while the report opens, and the mood is put right before "Thử lại" is
  // pressed.
  await openScreen('Report', undefined, { as: 'Bình', mood: 'server error' })
  setMood('usual')
  await press('Thử lại')
  expect(areShown('Việc cần làm', 'Phiếu nhân sự')).toEqual([true, true])
  await press('Yêu cầu duyệt công/ phép')
  expect(shown()?.name).toBe('EmployeeRequest')
  goBack()
  await press('Đã xử lý')
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(/^Đã chấm/)

  // An administrator's tickets were written by others.
  await openScreen('Report', undefined, { as: 'Dũng' })
  // Found by its `aria-label`, which adds the card's title; the visible "Xem" is the same on each
  // card.
  await press('Xem Phiếu Bảo trì')
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Tất cả')
})
