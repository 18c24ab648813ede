import { settings } from '@/core/settings'
import { GetAuthInfo } from '@/services/identity/session'
import { tokens } from '../../sandbox/identity/tokens'
import { callAs } from '../../tests/services'
import { signOut } from './signOut'

afterEach(() => jest.restoreAllMocks())

test.each(['plain', 'a+b:c&d%'])('signing out ends both tokens, with the client secret %s', async secret => {
  // The test's browser complains that it can't leave for the sign-out page.
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.replaceProperty(settings, 'clientSecret', secret)
  const an = await callAs('An')
  const { auth } = (await GetAuthInfo())!
  const owners = () => [auth.access_token, auth.refresh_token].map(token => tokens.owner(token))
  expect(owners()).toEqual([an, an])
  expect(await signOut()).toBe(true)
  expect(owners()).toEqual([undefined, undefined])
})
