import { checkDetailDevice, checkDevice, checkIconByDevice } from './clientDevice'

test.each([
  [
    'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15) (KHTML, like Gecko) Chrome/120.0 Safari',
    'Mac OS',
    'Chrome',
    'monitor',
  ],
  ['Mozilla/5.0 (Linux; Android 14) (KHTML, like Gecko) Chrome/120.0', 'Android', 'App', 'tele_phone'],
  ['Mozilla/5.0 (Windows NT 10.0) Firefox/120', 'Windows', '', 'monitor'],
  ['Quorvane/4.1 (app, iPhone, iPhone 15, iOS 18)', 'iPhone', 'iPhone 15 iOS 18', 'tele_phone'],
  ['curl/8', 'Thiết bị không xác định', '', 'tele_phone'],
])('%s', (description, kind, detail, icon) => {
  expect(checkDevice(description)).toBe(kind)
  expect(checkDetailDevice(description)).toBe(detail)
  expect(checkIconByDevice(kind).name).toBe(icon)
})
