/*
 * Tests the home as a whole: rights, tabs and their counts, what is asked anew on a return, and
 * where notifications, links and menu entries lead. Most tests open the application as a person of
 * the sandbox, change a mood or a record, and then check the screen, the store or the navigation.
 * Starting again with startWith leaves the device's storage in place, and notifications come in as
 * events on the window.
 */
import { screen, within } from '@testing-library/dom'
import { forgetPerson } from '@/core/forget'
import { dataOf, failureTexts } from '@/core/load/result'
import { keyStore, Storage } from '@/core/storage'
import { EntryIcon } from '@/kit/icons/sets/EntryIcon'
import { navigation, startWith } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import { registry } from '@/navigation/registry'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import { VelmoraTask } from '@/services/tasks'
import { boundActions, store } from '@/store'
import { setMood } from '../../../sandbox'
import { polls } from '../../../sandbox/ic/poll'
import { failNext, openScreen, press, said, settled, timesAsked } from '../../../tests/openScreen'
import { checkPermissionUser } from './useMenuRights'

/**
 * The innermost route, such as a single tab, while the line below names only the screens of the
 * root stack. With the menu open these are MenuTab and TabStack.
 */
const shown = () => navigation.getCurrentRoute()
const opened = () => navigation.getRootState()?.routes.map(({ name }) => name)

test.each([
  ['An', 'hasPermissionContact hasPermissionSignature hasPermissionRegisterShiftRPZK hasPermissionChangeShiftRPZK'],
  [
    'Bình',
    'hasPermissionContact hasPermissionSignature hasPermissionRegisterShiftRPZK hasPermissionChangeShiftRPZK supervisorHasPermission',
  ],
  ['Hà', 'hasPermissionContact hasPermissionSignature supervisorHasPermission'],
  [
    'Dũng',
    'hasPermissionMaintent hasPermissionSCM hasPermissionIOT hasPermissionLibrary hasPermissionContact hasPermissionSignature supervisorHasPermission',
  ],
  ['Khang', 'hasPermissionContact'],
  // A packer of the food company.
  ['Nhật Minh', ''],
])('what the services let %s do', async (as, expected) => {
  await openScreen('SupportInfo', undefined, { as })
  const { rights } = await checkPermissionUser()
  // Only the rights that are held get joined, so the expected text also proves that no other right
  // is given. Their order is that of the object's keys.
  const held = Object.entries(rights).filter(([, isHeld]) => isHeld)
  expect(held.map(([name]) => name).join(' ')).toBe(expected)
})

test('the tabs, what waits behind them, and "+"', async () => {
  await openScreen('TabStack', undefined)
  expect(within(screen.getByRole('tablist')).getByLabelText('4 mục mới')).toBeVisible()
  expect(store.getState().app).toMatchObject({
    userPermission: ['contacR1', 'hr_api.signature.admin'],
    isLoadingUserPermission: false,
  })
  await press('Cài đặt')
  expect(screen.getByText('Đăng xuất')).toBeVisible()
  const create = screen.getByLabelText('Tạo mới')
  // Two clicks before anything has settled, as from an impatient finger: only one screen may be
  // stacked.
  create.click()
  create.click()
  await settled()
  expect(opened()).toEqual(['TabStack', 'AddButtonScreen'])
  // The menu is a tab, so going there must also take away the screen that lies above the tabs.
  await openPlace({ route: 'MenuApp' })
  await settled()
  expect(shown()?.name).toBe('MenuTab')
  expect(opened()).toEqual(['TabStack'])

  // What waits in one company is none of the next one's.
  forgetPerson()
  expect(store.getState().app).toMatchObject({ countNotiNotSeen: 0, countMailNotSeen: 0 })
})

test('rights that do not come keep nobody waiting', async () => {
  await openScreen('TabStack', undefined, { mood: 'connection lost' })
  expect(store.getState().app.isLoadingUserPermission).toBe(false)
})

test('one failed request takes no right away, and is asked again', async () => {
  await openScreen('MenuApp', undefined, { as: 'Bình' })
  // The rights have been fetched once by now. From here on each request for them fails, and the
  // entry can only come from what was kept.
  setMood('server error', 'hr/permission/checkPermissionUser')
  // The second visit shows what the first one has kept.
  for (const _ of ['first', 'second']) {
    startWith('MenuApp')
    await settled()
    expect(screen.getByText('Duyệt công')).toBeVisible()
  }

  // Here the first request itself fails, so the entry is missing until a visit to the tab asks
  // again.
  await openScreen('MenuApp', undefined, { as: 'Bình', before: () => failNext(VelmoraHr.checkPermissionUser) })
  expect(screen.queryByText('Duyệt công')).toBeNull()
  await press('Tiện ích')
  expect(screen.getByText('Duyệt công')).toBeVisible()
})

test('who comes back to the home finds what is new', async () => {
  await openScreen('TabStack', undefined)
  const ways = {
    tab: () => press('Trang chủ'),
    application: () => document.dispatchEvent(new Event('visibilitychange')),
    async screen() {
      await openPlace({ route: 'Report' })
      await settled()
      jest.advanceTimersByTime(60_000)
      await press('Quay lại')
    },
  }
  for (const [name, comeBack] of Object.entries(ways)) {
    // Counted anew in each round, so that every way of coming back must cause exactly one request,
    // neither none nor two.
    const asked = timesAsked(VelmoraIc.list_pinhome)
    // The poll takes the name of the way, such as 'tab' or 'screen'. That text can't be left over
    // from the round before, so seeing it proves a fresh answer.
    for (const poll of polls.all()) poll.name = name
    await comeBack()
    await settled()
    expect(screen.getAllByText(name)[0]).toBeVisible()
    expect(timesAsked(VelmoraIc.list_pinhome)).toBe(asked + 1)
  }

  // Who presses the tab hears that nothing came.
  failNext(VelmoraIc.list_pinhome)
  await ways.tab()
  expect(said).toEqual([failureTexts.offline])

  // With the count set to zero first, the 4 below can only come from asking again when the
  // notification arrives.
  boundActions.getCountNotiNotSeen(0)
  window.dispatchEvent(new Event('notificationarrive'))
  await settled()
  expect(within(screen.getByRole('tablist')).getByLabelText('4 mục mới')).toBeVisible()
})

/**
 * The module is text here and a number in the record stored further down; a tap has to work with
 * both.
 */
const budget = { id: 5, module: '7', link: 'http://bms.localhost:4000/budgets/1' }

test('a tapped notification opens its item: in the running application, and from a cold start once', async () => {
  await openScreen('TabStack', undefined)
  window.dispatchEvent(new CustomEvent('notificationtap', { detail: budget }))
  await settled()
  expect(shown()).toMatchObject({ name: 'WebviewNotifi', params: { link: expect.stringContaining(`${budget.link}?`) } })

  // Stands for a tap that started the application: the target waits in storage. The first start
  // uses it up, so the second one shows no change log.
  await Storage.save(keyStore.notificationRedirect, { module: 11, link: 'http://ic.localhost:4000/changes/5' })
  startWith('TabStack')
  await settled()
  expect(screen.getByText('Có gì mới trong phiên bản này')).toBeVisible()
  await press('Đã hiểu')
  startWith('TabStack')
  await settled()
  expect(screen.queryByText('Có gì mới trong phiên bản này')).toBeNull()
})

test('a tapped change log that fails to load stays unread', async () => {
  await openScreen('TabStack', undefined)
  setMood('server error', 'ic/notification/get_app_send_notification')
  // The spy lets the requests through and only notes them down.
  const sent = jest.spyOn(global, 'fetch')
  const detail = { id: 5, module: '11', link: 'http://ic.localhost:4000/changes/5' }
  window.dispatchEvent(new CustomEvent('notificationtap', { detail }))
  await settled()
  // Must be read before the spy is restored, since restoring also forgets its calls.
  const addresses = sent.mock.calls.map(([address]) => address).join(' ')
  sent.mockRestore()
  // Guards the line below, which would also hold if nothing had been asked at all.
  expect(addresses).toContain('get_app_send_notification')
  expect(addresses).not.toContain('/read_')
})

test('where a place leads when it cannot simply open', async () => {
  await openScreen('TabStack', undefined, { as: 'Khang' })
  // Returning null keeps a real window from opening; only the arguments matter.
  const open = jest.spyOn(window, 'open').mockReturnValue(null)

  await openPlace({ link: 'https://example.com/?a=1', module: 3 })
  expect(open).toHaveBeenCalledWith('https://example.com/?a=1', '_blank', 'noopener')
  open.mockRestore()

  boundActions.setCompanyInfo({ id: 12, name: 'Sông Xanh' })
  await openPlace({ route: 'CheckInV2' })
  await settled()
  expect(screen.getByText(/^Bạn không thể chấm công tại đây/)).toBeVisible()
  await press('Để sau')

  // The same place twice in a row, this time each awaited: the second must find the screen already
  // open and add none.
  await openPlace({ route: 'Report' })
  await openPlace({ route: 'Report' })
  await settled()
  expect(opened()).toEqual(['TabStack', 'Report'])
})

test('every entry has an icon, and whatever a company chooses for its menu exists', async () => {
  const entries = [...registry.menu(), ...registry.quickCreate()]
  // Keeps the names that have no icon, so a failure lists them instead of only counting them.
  expect(entries.filter(({ icon }) => !EntryIcon({ name: icon })).map(({ icon }) => icon)).toEqual([])
  await openScreen('SupportInfo', undefined, { as: 'Dũng' })
  // Group and key are joined because the menu is compared by both: a known key under another group
  // doesn't count as known.
  const known = registry.menu().map(({ group, key }) => `${group} ${key}`)
  const cards = dataOf(await VelmoraTask.getMenuCards(1))
  const chosen = cards.flatMap(({ keyObj, data }) => data!.map(({ keyApp }) => `${keyObj} ${keyApp}`))
  expect(chosen.filter(entry => !known.includes(entry))).toEqual([])
})
