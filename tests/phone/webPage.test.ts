import { Linking, NativeModules, Platform } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { openTextLink } from '@/kit/html/openTextLink'
import { navigation, open } from '@/navigation/navigate'
import { openPage } from '@/navigation/openPlace'
import { ELessonContentType } from '@/services/ic/learning/codes'
import { subjects } from '../../sandbox/ic/learning/subjectSeeds'
import { settled } from '../application'
import { send, textOf, views } from './display'
import { openScreen, press } from './phone'

const isAndroid = Platform.OS === 'android'

test('a page starts no application that not anybody may ask for, and its title follows it to other hosts', async () => {
  const start = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  const decide = jest.fn()
  NativeModules.RNCWebViewModule!.shouldStartLoadWithLockIdentifier = decide
  await openScreen('SupportInfo', undefined)
  open('WebviewNotifi', { link: 'http://hr.localhost:4000/forms' })
  await settled()
  const page = views().find(({ name }) => name === 'RNCWebView')!
  const ours = `${serviceOrigin('tasks')}/task`
  const stranger = 'https://a.vn'
  for (const url of ['bank://pay?to=1', 'intent://x#Intent;end', 'file:///data', 'tel:0901234567', ours, stranger]) {
    send(page, 'topShouldStartLoadWithRequest', { url, lockIdentifier: 1, isTopFrame: true })
  }
  await settled()
  expect(decide.mock.calls.map(([mayLoad]) => mayLoad)).toEqual([false, false, false, false, true, !isAndroid])
  expect(start.mock.calls).toEqual([['tel:0901234567'], ...(isAndroid ? [[stranger]] : [])])
  const title = () => views().map(textOf).includes('login.example')
  expect(title()).toBe(false)
  send(page, 'topLoadingFinish', { url: 'https://login.example/', canGoBack: true })
  await settled()
  expect(title()).toBe(true)
})

test.each(['MagazineWebview', 'EditorMail'] as const)(
  'the page of %s can be seen and touched before its last picture has come',
  async route => {
    await openScreen(route, undefined)
    const box = views().find(({ children: [first] }) => first?.name === 'RNCWebView')!
    const over = box.children.slice(1)
    expect(over.filter(({ props }) => props.backgroundColor || props.pointerEvents !== 'none')).toEqual([])
  },
)

test('a page that fills the screen can be left when it does not come', async () => {
  await openScreen('SupportInfo', undefined)
  open('MagazineWebview')
  await settled()
  const page = views().find(({ name }) => name === 'RNCWebView')!
  send(page, 'topLoadingError', { url: 'http://localhost:4000/lifestyle', code: -1009, description: 'offline' })
  await settled()
  await press('Quay lại')
  expect(navigation.getCurrentRoute()?.name).toBe('SupportInfo')
})

test('a page that is asked for by a form comes after a failure too', async () => {
  const page = () => views().find(({ name }) => name === 'RNCWebView')!
  await openScreen('ChangePassword', undefined)
  const failed = page()
  send(failed, 'topLoadingError', { url: 'http://localhost:4000/', code: -1009, description: 'offline' })
  await settled()
  await press('Thử lại')
  expect(page().tag).not.toBe(failed.tag)
})

test.each([
  ['a page of ours', `${serviceOrigin('hr')}/forms`, false],
  ['an export', `${serviceOrigin('tasks')}/call/api/download/a.xlsx`, false],
  ["a colleague's page", `${serviceOrigin('static')}/files/1/a.html`, true],
  ["a stranger's page", 'https://a.vn', true],
])('%s opens in the application, unless Android would let it film unasked', async (_, address, isStrangers) => {
  const start = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  start.mockClear()
  await openScreen('SupportInfo', undefined)
  await openPage(address)
  await settled()
  expect(start.mock.calls).toEqual(isAndroid && isStrangers ? [[address]] : [])
  expect(navigation.getCurrentRoute()?.name).toBe(isAndroid && isStrangers ? 'SupportInfo' : 'WebviewNotifi')
})

test("a lesson on a stranger's site stays, without the senses that Android would give it", async () => {
  const start = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  start.mockClear()
  const before = () => {
    const { lesson } = subjects.find('cashier')!.subjectContent.items[0]!
    Object.assign(lesson!, { url: 'https://a.vn/slides', contentType: ELessonContentType.powerpoint })
  }
  await openScreen('LessonScreen', { subject_id: 'cashier', lesson: { itemId: 'cashier-1' } }, { before })
  const maySense = () => views().findLast(({ name }) => name === 'RNCWebView')!.props.geolocationEnabled
  expect(maySense()).toBe(false)
  expect(start).not.toHaveBeenCalled()
  await openScreen('WebviewNotifi', { link: `${serviceOrigin('hr')}/forms` })
  expect(maySense()).toBe(true)
})

test("a film's links open outside: its box is too small for a whole site", async () => {
  const start = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  const decide = jest.fn()
  NativeModules.RNCWebViewModule!.shouldStartLoadWithLockIdentifier = decide
  const before = () => {
    subjects.find('cashier')!.subjectContent.items[0]!.lesson!.url = 'https://youtu.be/abcdefg'
  }
  await openScreen('LessonScreen', { subject_id: 'cashier', lesson: { itemId: 'cashier-1' } }, { before })
  const film = views().find(({ name }) => name === 'RNCWebView')!
  for (const url of ['https://www.youtube.com/embed/abcdefg', 'https://www.youtube.com/watch?v=abcdefg']) {
    send(film, 'topShouldStartLoadWithRequest', { url, lockIdentifier: 1, isTopFrame: true })
  }
  await settled()
  expect(decide.mock.calls.map(([mayLoad]) => mayLoad)).toEqual([true, false])
  expect(start.mock.calls.at(-1)).toEqual(['https://www.youtube.com/watch?v=abcdefg'])
})

test.each([
  ['an archive', `${serviceOrigin('static')}/a.zip`, true],
  ['an export, which asks who is there', `${serviceOrigin('hr')}/call/api/download/a.zip`, false],
])('a text leads to %s', async (_, link, isOutside) => {
  const start = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined)
  start.mockClear()
  await openScreen('SupportInfo', undefined)
  openTextLink(link)
  await settled()
  expect(start.mock.calls).toEqual(isOutside ? [[link]] : [])
  expect(navigation.getCurrentRoute()?.name).toBe(isOutside ? 'SupportInfo' : 'WebviewNotifi')
})
