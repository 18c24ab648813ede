import { getIconByModule, getLinkItemByModule } from '@/published/services/modules'
import { convertLinkToModule, getNotificationHeader, getTitle_Noti } from './notificationModules'

test.each([
  [100, 'Hệ thống', 'icon_noti_works_background', 'Hệ thống'],
  [33, 'Chữ ký Quorvane', 'icon_noti_esign', ''],
  [6, '', 'icon_none_noti', ''],
  ['5', '', 'icon_none_noti', ''],
])('module %p', (module, title, icon, header) => {
  expect(getTitle_Noti(module)).toEqual({ title, icon })
  expect(getNotificationHeader(module)).toEqual({ title: header, icon: '' })
})

test.each([
  ['http://tasks.localhost:4000/tfexticket/ticket/1', 10],
  ['http://tasks.localhost:4000/tfticket/tickets/1', 9],
  ['http://tasks.localhost:4000/task/1', 5],
  ['http://ic.localhost:4000/groups/1', 12],
  ['http://localhost:4000/hr/me', 3],
  ['http://hr.localhost:4000/me/leaves/1?back=/eform', 3],
  ['http://hr.localhost:4000/shift/register/1', 26],
  ['http://hr.localhost:4000/signature/1', 33],
  ['http://bpm.localhost:4000/forms/detail/1', 30],
  ['http://eform.localhost:4000/forms/detail/1', 4],
  ['http://tasks.localhost:4000/', null],
  ['https://example.com/?to=localhost:4000/eform', null],
  ['eform/1', null],
])('%s belongs to module %p', (link, module) => {
  expect(convertLinkToModule(link)).toBe(module)
})

test.each([
  ['HR', '/me/leaves', 'http://hr.localhost:4000/me/leaves'],
  ['Default', 'news', 'http://localhost:4000/news'],
  ['constructor', 'news', 'http://localhost:4000/news'],
  ['HR', 'https://example.com/a', 'https://example.com/a'],
])('a link of %s: %s', (key, link, address) => {
  expect(getLinkItemByModule(key, link)).toBe(address)
})

test('an unknown module has the usual icon', () => {
  expect([getIconByModule('Tasks'), getIconByModule('constructor')]).toEqual(['module_task', 'defaultModuleIcon'])
})
