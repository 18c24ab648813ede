import { getLinkingURL } from 'expo-linking'
import { openAuthSessionAsync } from 'expo-web-browser'
import { Linking, Platform } from 'react-native'
import AppConfig from '@/core/config'
import { onLateCode, openSignInPage, openSignOutPage, redirectUri } from '@/core/device/security/signInPage'
import { forgetSignIn } from '@/navigation/signOut'
import { store } from '@/store'
import { answerRequest } from '../../sandbox'
import { settled } from '../application'
import { personNamed } from '../people'
import { openScreen, press } from './phone'

jest.mock('expo-linking', () => ({ ...jest.requireActual('expo-linking'), getLinkingURL: jest.fn(() => null) }))
jest.mock('expo-web-browser', () => ({ openAuthSessionAsync: jest.fn() }))

const { issuer, clientid: clientId, scopes } = AppConfig
const request = { endpoint: `${issuer}/connect/authorize`, clientId, scopes }
const binh = personNamed('Bình')
const isIn = () => store.getState().app.colleague?.fullName === binh.fullName

let shownPage = ''
/** Android shows a page as it was left, whatever is to open, unless that opens within the application's own task. */
let leftPage: string | undefined
let finishes = false
beforeEach(() => {
  leftPage = undefined
  finishes = false
  jest.mocked(openAuthSessionAsync).mockImplementation(async (page, _, { createTask = true } = {}) => {
    shownPage = page
    if (createTask && Platform.OS === 'android') shownPage = leftPage ??= page
    return finishes ? { type: 'success', url: await linkOfPage() } : ({ type: 'dismiss' } as never)
  })
})

/** Where the page leads Bình. */
async function linkOfPage() {
  const page = new URL(shownPage)
  page.pathname = page.pathname.replace('connect/authorize', 'choose')
  page.searchParams.set('person', String(binh.zeniId))
  return (await answerRequest(new Request(page))).headers.get('location')!
}

test('who looks at the application while signing in can still finish in the browser, even after another try', async () => {
  const listeners = jest.spyOn(Linking, 'addEventListener')
  await openScreen('MoreSetting', undefined)
  await forgetSignIn()
  await settled()
  await press('Đăng nhập')
  await press('Đăng nhập')
  const url = await linkOfPage()
  for (const [, tell] of listeners.mock.calls) tell({ url } as never)
  await settled()
  expect(isIn()).toBe(true)
})

test('who is signing in while Android ends the application is signed in as it starts again', async () => {
  await openScreen('MoreSetting', undefined)
  await openSignInPage(request)
  jest.mocked(getLinkingURL).mockReturnValueOnce(await linkOfPage())
  await forgetSignIn()
  await settled()
  expect(isIn()).toBe(true)
})

test('who refuses on the sign-in page hears of no failure', async () => {
  jest.mocked(openAuthSessionAsync).mockImplementationOnce(async page => {
    const params = new URLSearchParams({ error: 'access_denied', state: new URL(page).searchParams.get('state')! })
    return { type: 'success', url: `${redirectUri()}?${params}` }
  })
  expect(await openSignInPage(request)).toEqual({ type: 'cancel' })
})

test('a sign-out page that was left is not in the way of the next sign-in', async () => {
  await openSignOutPage(`${issuer}/Account/Logout`)
  finishes = true
  expect(await openSignInPage(request)).toMatchObject({ type: 'success' })
})

test('a sign-in page that stayed after its work is in the way only once', async () => {
  finishes = true
  expect(await openSignInPage(request)).toMatchObject({ type: 'success' })
  await openSignInPage(request)
  expect(await openSignInPage(request)).toMatchObject({ type: 'success' })
})

test("somebody else's link signs nobody in, and the page that is open can still be finished", async () => {
  jest.mocked(openAuthSessionAsync).mockImplementationOnce(async page => {
    shownPage = page
    return { type: 'success', url: `${redirectUri()}?code=theirs&state=theirs` }
  })
  expect(await openSignInPage(request)).toEqual({ type: 'error' })
  const url = await linkOfPage()
  const take = jest.fn()
  for (let times = 0; times < 2; times++) {
    jest.mocked(getLinkingURL).mockReturnValueOnce(url)
    onLateCode(take)()
    await settled()
  }
  expect(take.mock.calls).toEqual([[new URL(url).searchParams.get('code')]])
})
