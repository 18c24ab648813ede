import { navigation, open } from '@/navigation/navigate'
import { openScreen, settled } from '../../tests/openScreen'

const frame = () => document.querySelector('iframe')

test.each([
  [undefined, /^http:\/\/localhost:4000\/lifestyle\?access_token=.+/],
  ['http://localhost:4000/lifestyle?tab=2', /\?tab=2&access_token=.+/],
  ['http://hr.localhost:4000/lifestyle', /lifestyle$/],
  ['http://localhost:4000@example.com/lifestyle', /lifestyle$/],
])('the magazine at %s takes the access token to the main site only', async (link, address) => {
  await openScreen('MagazineWebview', { link })
  expect(frame()?.src).toMatch(address)
})

test('the magazine closes when it leads to the main page, and only then', async () => {
  await openScreen('SupportInfo', undefined)
  open('MagazineWebview')
  await settled()
  const visit = async (address: string) => {
    window.dispatchEvent(new MessageEvent('message', { source: frame()?.contentWindow, data: { address } }))
    await settled()
    return navigation.getCurrentRoute()?.name
  }
  expect(await visit('http://localhost:4000/lifestyle/2')).toBe('MagazineWebview')
  expect(await visit('http://localhost:4000/')).toBe('SupportInfo')
})

test('a link that names a script opens nothing', async () => {
  await openScreen('WebviewNotifi', { link: 'javascript:alert(1)' })
  expect(frame()).toBeNull()
})
