import { screen } from '@testing-library/dom'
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

test.each([
  ['http://hr.localhost:4000/forms', undefined],
  ['http://tasks.localhost:4000/mobile/redirect?url=http://tasks.localhost:4000/ticket/1', undefined],
  ['http://tasks.localhost:4000/mobile/redirect?url=https://login.example', 'login.example'],
  ['http://static.localhost:4000/files/1/dang-nhap.html', 'static.localhost:4000'],
  ['http://ic.localhost:4000/api/binary/5/1', 'ic.localhost:4000'],
  ['https://hr.localhost:4000@login.example/', 'login.example'],
  ['https://hr.quorvane.dang-nhap.cong-ty.login.example/', '…dang-nhap.cong-ty.login.example'],
])('over the page at %s stands %s', async (link, title) => {
  await openScreen('WebviewNotifi', { link })
  expect(screen.queryByRole('heading')?.textContent).toBe(title)
})

test('a link that names a script opens nothing', async () => {
  await openScreen('WebviewNotifi', { link: 'javascript:alert(1)' })
  expect(frame()).toBeNull()
})
