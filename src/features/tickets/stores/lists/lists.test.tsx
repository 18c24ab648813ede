/*
 * Drives the list screens as a user would and checks what is in sight, what was requested and
 * which messages appeared. The tickets live in a sandbox that tests change directly to play a
 * colleague, so a screen learns of it only by asking again. Requests can be made to fail, be
 * refused, lose their answer or hang. The user named in `as` decides the rights, and the ticket
 * numbers rest on the sandbox data.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { goBack, navigation } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { VelmoraTask } from '@/services/tasks'
import { boundActions } from '@/store'
import { campaignTickets } from '../../../../../sandbox/tasks/campaignTicket'
import {
  choosePhotos,
  failNext,
  goOn,
  isInSight,
  loseNext,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { holdRequest, sent } from '../../../../../tests/requests'

/**
 * Pages that are covered or swiped away may still be in the document, so only what is in sight
 * counts.
 */
const texts = (found: HTMLElement[]) => found.filter(isInSight).map(one => one.textContent)
/**
 * Gives the codes in document order, so `codes()[0]` is the top card.
 */
const codes = () => texts(screen.queryAllByText(/^(BT|HH|KT)\d{5}$/))
/**
 * Matches the label but returns the text inside, which is why 'Trạng thái: Đang xử lý' is compared
 * as 'Đang xử lý'.
 */
const buttons = (label: RegExp) => texts(screen.queryAllByLabelText(label))
/**
 * Gives the variables of the latest paged request, or undefined when no list was asked for. Tests
 * of missing rights rely on the latter.
 */
const lastAsked = () =>
  sent
    .filter(({ body }) => body.includes('PagingInput'))
    .map(({ body }) => JSON.parse(body).variables)
    .at(-1)
const choose = async (name: RegExp) => {
  screen.getByRole('radio', { name }).click()
  await settled()
}
/**
 * The label belongs to the form's button and to the sub-tab of completed tickets. The first one in
 * sight is pressed, so the effect depends on the page in front.
 */
const pressComplete = async () => {
  screen.getAllByRole('button', { name: 'Hoàn tất' }).find(isInSight)!.click()
  await settled()
}
const search = async (text: string) => {
  await type('Tìm kiếm', `${text}{Enter}`)
}

test('a handler takes a ticket from its card and moves it on; a failed change leaves the card as it was', async () => {
  await openScreen('MaintenManager', undefined, { as: 'Trường' })
  // Changed behind the screen's back, to show below that assigning a handler leaves the other
  // fields of the ticket alone.
  const ticket = campaignTickets.change('6001', { content: 'Máy ở sát cửa' })!
  expect(codes()).not.toContain('BT06001')
  await press('Tất cả')
  expect(codes()[0]).toBe('BT06001')

  await press('Người phụ trách: --/--')
  await choose(/Trường/)
  expect(ticket).toMatchObject({ content: 'Máy ở sát cửa', attachments: [{ name: 'Hiện trạng.png' }] })
  expect(buttons(/^Người phụ trách:/)[0]).toMatch(/Trường/)
  // The ticket was not in this tab at the start; now that it has a handler, it has to turn up here
  // too.
  await press('Tôi phụ trách')
  expect(codes()[0]).toBe('BT06001')

  // Fails one request only, so the same choice goes through when it is made again.
  failNext(VelmoraTask.updateTask)
  await press('Trạng thái: Đã gán người xử lý')
  await choose(/Đang xử lý/)
  expect(buttons(/^Trạng thái:/)[0]).toBe('Đã gán người xử lý')
  await press('Trạng thái: Đã gán người xử lý')
  await choose(/Đang xử lý/)
  expect(buttons(/^Trạng thái:/)[0]).toBe('Đang xử lý')
  // One assignment, one failed status change and its repetition make three requests, each with its
  // own message below.
  expect(timesAsked(VelmoraTask.updateTask)).toBe(3)
  expect(said).toEqual(['Gán người phụ trách thành công', failureTexts.unsure, 'Cập nhật trạng thái thành công'])
})

test('a change made in a ticket shows on its card, also when only the answer got lost', async () => {
  await openScreen('MaintenManager', undefined, { as: 'Trường' })
  await press('BT06004')
  await press('Trạng thái: Đang xử lý')
  await choose(/Đã tiếp nhận/)
  // The change is carried out but its answer never arrives, so the card must not fall back to the
  // old status.
  loseNext(VelmoraTask.updateTask)
  await press('Lưu thay đổi')
  await press('Quay lại')
  expect(buttons(/^Trạng thái:/)).toContain('Đã tiếp nhận')
})

test.each([
  ['MaintenManager', 'Trường'],
  ['MaintenCreate', 'Bình'],
] as const)(
  '%s: what a colleague has moved on changes its tab once it was opened, or after a pull',
  async (route, as) => {
    await openScreen(route, undefined, { as })
    // Opens the completed sub-tab once before going back, so that its list already exists when the
    // ticket moves.
    await press(/^Hoàn tất/)
    await press(/^Đang mở/)
    // Status 4 belongs to the completed tickets and 3 to the open ones. The list still shows the
    // old row until the ticket has been opened and left.
    campaignTickets.change('6004', { ticket_Status: 4 })
    await press('BT06004')
    await press('Quay lại')
    expect(codes()).not.toContain('BT06004')
    await press(/^Hoàn tất/)
    expect(codes()).toContain('BT06004')
    campaignTickets.change('6004', { ticket_Status: 3 })
    // The pull happens in the completed sub-tab, yet the open one has to show the ticket again: a
    // pull reaches the other lists as well.
    await pull()
    await press(/^Đang mở/)
    expect(codes()).toContain('BT06004')
  },
)

test('completing from a card goes through the form, whatever a colleague did meanwhile, and locks the card', async () => {
  await openScreen('MaintenManager', undefined, { as: 'Trường' })
  await press('Trạng thái: Đang xử lý')
  await choose(/Đã hoàn tất/)
  // Choosing the completed status only leads to the form. The ticket keeps status 3 until that is
  // sent.
  expect(campaignTickets.find('6004')!.ticket_Status).toBe(3)
  await press(/^Thêm hình ảnh/)
  await press('Chọn từ thư viện')
  await choosePhotos(['sau.jpg'])
  // Moves the ticket from 3 to 2 while the form is open; completing has to work from there too.
  campaignTickets.change('6004', { ticket_Status: 2 })
  await pressComplete()
  expect(navigation.getCurrentRoute()?.name).toBe('MaintenManager')
  expect(codes()).not.toContain('BT06004')
  // The list is in front again, so this press reaches the sub-tab and not the form.
  await pressComplete()
  expect(codes()).toContain('BT06004')
  // A finished card gets no `openOption`, so neither value is a button any more.
  expect(buttons(/^(Trạng thái|Người phụ trách):/)).toEqual([])
})

// The two flags mirror the places in `assignsIn`. The status can be changed from a search on all
// three screens, so a missing handler button there is not due to missing rights.
test.each([
  ['MaintenManager', true, true],
  ['MaintenManagerIOT', true, false],
  ['MaintenManagerSCM', false, false],
] as const)('%s changes the handler in a tab: %s, in a search: %s', async (route, inTab, inSearch) => {
  await openScreen(route, undefined, { as: 'Trường' })
  expect(buttons(/^Người phụ trách:/).length > 0).toBe(inTab)
  await press('Tìm phiếu')
  await search('a')
  expect(buttons(/^Trạng thái:/)).not.toEqual([])
  expect(buttons(/^Người phụ trách:/).length > 0).toBe(inSearch)
})

test.each(['MaintenManager', 'MaintenManagerSCM', 'MaintenManagerIOT'] as const)(
  '%s tells somebody without the right so, and asks for no ticket',
  async route => {
    await openScreen(route, undefined, { as: 'Khang' })
    expect(screen.getByText('Bạn không có quyền truy cập')).toBeVisible()
    // The 403 page replaces the tabs before any list is mounted, so no paged request goes out.
    expect(lastAsked()).toBeUndefined()
  },
)

test('somebody in charge by job title sees their zone, and nothing when the zone cannot be read', async () => {
  // The failure has to be set up before the screen opens, since the zone is read while it loads.
  // No list may be asked for without a zone, as it would not be limited.
  await openScreen('MaintenManagerIOT', undefined, { as: 'Châu', before: () => failNext(VelmoraTask.getTicketDepart) })
  expect(lastAsked()).toBeUndefined()
  await press('Thử lại')
  const zone = { ref_Entity_Id: 'entity-211,entity-212,entity-213' }
  // The first tab narrows the zone to her own tickets by `assignTo_Id`; the tab of all tickets
  // further down keeps the zone.
  expect(lastAsked().conditions).toMatchObject({ ...zone, assignTo_Id: expect.any(Number) })
  expect(codes()).toEqual(['KT08203', 'KT08204', 'KT08210'])
  await press('Tất cả')
  expect(lastAsked().conditions).toMatchObject(zone)
  expect(codes()[0]).toBe('KT08001')
  // Any handler button left must carry her own name: tickets of others are shown without one.
  expect(buttons(/^Người phụ trách:/).filter(name => !name?.includes('Châu'))).toEqual([])
  // She follows what others handle, and is not turned away for looking.
  await press(/KT08001/)
  expect(screen.getByText('Trạng thái phiếu')).toBeVisible()
  expect(said).toEqual([])
  // Being in charge on the IOT screen gives no right to the maintenance one.
  await goOn('MaintenManager', undefined, { as: 'Châu' })
  expect(screen.getByText('Bạn không có quyền truy cập')).toBeVisible()
})

test('only a search finds a cancelled ticket, and the tabs come back after it', async () => {
  await openScreen('MaintenCreate', undefined, { as: 'Bình' })
  await press('Tìm phiếu')
  // With the search just opened and nothing typed there are no cards, no empty notice and no
  // create button, since the search replaces the list's children.
  expect([codes(), screen.queryByText('Danh sách đang trống'), screen.queryByLabelText('Tạo phiếu')]).toEqual([
    [],
    null,
    null,
  ])
  await search('chập chờn')
  expect(codes()).toEqual(['BT06009'])
  // Clearing leaves an empty name, unlike the undefined one at the start, and so brings up the
  // empty notice.
  await press('Xoá')
  expect(screen.getByText('Danh sách đang trống')).toBeVisible()
  await press('Hủy')
  expect(codes()[0]).toBe('BT06001')
})

test('a requester’s tabs follow a change elsewhere, and a pull reads the setting anew', async () => {
  await openScreen('MaintenCreateIOT', undefined, { as: 'Bình' })
  await press('Tôi tạo')
  expect(lastAsked().conditions).toMatchObject({
    task_Type: 8,
    ref_Entity_Id: 'entity-211',
    campaign_Filter_Status: '0,1,2,3',
  })
  // Status -2 is not among the '0,1,2,3' asked for above, so the ticket drops out once the signal
  // makes the list ask again.
  campaignTickets.change('8001', { ticket_Status: -2 })
  boundActions.mainTen.getMaintenReload(true)
  await settled()
  expect(codes()[0]).toBe('KT08002')
  await pull()
  // Once on opening and once for the pull, which reloads the setup along with the rows. The signal
  // before it read no settings.
  expect(timesAsked(VelmoraTask.getStatusTicket)).toBe(2)
  await goOn('MaintenCreateIOT', undefined, { as: 'Khang' })
  expect(texts(screen.getAllByRole('tab'))).toEqual(['Tôi tạo', 'Tất cả'])
  expect(screen.queryByLabelText('Tạo phiếu')).toBeNull()
})

test('a handler of technical support does not wait for the setting of who else is in charge', async () => {
  // The request is held without an answer, so the tickets can only appear if the setup doesn't
  // wait for it.
  const held = () => void holdRequest(VelmoraTask.getTicketSettingIncharge)
  await openScreen('MaintenManagerIOT', undefined, { as: 'Trường', before: held })
  expect(codes()).not.toEqual([])
  // A refusal counts as not being in charge: the page tells of the missing right instead of
  // offering another try.
  const before = () => refuseNext(VelmoraTask.getTicketSettingIncharge, 'Chưa thiết lập.')
  await openScreen('MaintenManagerIOT', undefined, { as: 'Châu', before })
  expect(screen.getByText('Bạn không có quyền truy cập')).toBeVisible()
})

test('whoever opens a ticket while looking at the completed ones sees it afterwards', async () => {
  // A `fill` of 2 begins with the completed tickets, where the open BT06001 can't be seen.
  await openScreen('MaintenCreate', { fill: 2 }, { as: 'Bình' })
  expect(codes()).not.toContain('BT06001')
  await press('Tạo phiếu')
  // Takes the callback from the form's params and calls it by hand, as if a ticket had been
  // created. The counter goes from 0 to 1 and the sub-tabs start again with the open ones.
  const { onCreated } = navigation.getCurrentRoute()!.params as Routes['CreateMaintenScreen']
  goBack()
  onCreated!()
  await settled()
  expect(codes()).toContain('BT06001')
})

test('quick create opens the form over the list, whose own button hands on the rights', async () => {
  await openScreen('MaintenCreateSCM', { is_create: true }, { as: 'Bình' })
  const front = (isAdmin: unknown, isAdminDepart: unknown) =>
    expect(navigation.getCurrentRoute()).toMatchObject({
      name: 'CreateMaintenScreenSCM',
      params: { isAdmin, isAdminDepart },
    })
  // Null for both, because the form was opened before the setup had loaded.
  front(null, null)
  goBack()
  await settled()
  await press('Tạo phiếu')
  // By now the setup is there, so the button passes the real rights of this user.
  front(false, true)
})
