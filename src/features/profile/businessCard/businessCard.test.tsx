/*
 * Checks the channel rules as tables, then plays three visits through the rendered screens. The
 * tables call `checkViewProfile`, `checkIsShowConfig` and `faultOf` directly. The visits find
 * buttons, fields and notices by their Vietnamese texts, and `failNext` makes a chosen service
 * call fail.
 */
import { screen } from '@testing-library/dom'
import { VelmoraHr } from '@/services/hr'
import { EContactChannel, enumViewSetting } from '@/services/hr/profileItems'
import { failNext, goOn, openScreen, press, said, type } from '../../../../tests/openScreen'
import { viewRightsOf } from '../useViewRights'
import { checkIsShowConfig, checkViewProfile, faultOf } from './channels'

const { ZALO, TELEGRAM, FACEBOOK } = EContactChannel
const { Profile, Zalo, Telegram, Facebook } = enumViewSetting
const waiting = 'Yêu cầu cập thiết lập mã đã được gửi và chờ admin xét duyệt'
const telegramField = 'Tên người dùng hoặc số điện thoại'

// The names come in the order of `checkViewProfile`, Zalo first, although the rows list Telegram
// before it. Facebook is among the items of the first row and still isn't offered.
test.each([
  ['every channel may be changed', [Facebook, Telegram, Zalo], 1, [], ['Zalo', 'Telegram']],
  ['only Telegram', [Telegram], 1, [], ['Telegram']],
  ['an administrator may only see them', [Telegram, Zalo], 0, ['admin'], []],
])('the channels of the card when %s', (_, items, type, roles, names) => {
  const settings = [Profile, ...items].map(itemId => ({
    itemId,
    type,
    status: 1,
    employeeViewSettingId: 1,
    itemIdType: 0,
  }))
  expect(checkViewProfile(viewRightsOf(settings, [], roles)).map(({ name }) => name)).toEqual(names)
})

// A value counts only for a channel in `setting`. The Facebook row has a value, but only Zalo is
// allowed, so the code isn't set up.
test.each([
  [ZALO, '0901234567', true],
  [ZALO, '', false],
  [FACEBOOK, 'fb.com/an', false],
])('channel %s with "%s" sets the code up: %s', (typeId, value, expected) => {
  expect(checkIsShowConfig({ info: [{ typeId, value }], setting: [{ type: ZALO, name: 'Zalo' }] })).toBe(expected)
})

// Spaces, dots and hyphens are taken out before the phone check: '+84 901 234 567' becomes
// '+84901234567', which is '+8' and ten more digits. '09012' has only four digits after its 0,
// where at least eight are needed.
test.each([
  [ZALO, '', true],
  [ZALO, '+84 901 234 567', true],
  [ZALO, '09012', false],
  [ZALO, '@nguyenan', false],
  [TELEGRAM, '@nguyenan', true],
  [TELEGRAM, 'https://t.me/nguyen_an', true],
  [TELEGRAM, 'nguyễn an', false],
])('channel %s takes "%s": %s', (type, value, isFine) => {
  // `faultOf` returns undefined for a fine value and a message otherwise, so the negation gives
  // true for fine.
  expect(!faultOf(type, value)).toBe(isFine)
})

test('An turns her card over and asks for Telegram; her code works on while she waits', async () => {
  await openScreen('CardBusiness', undefined)
  expect(screen.getByText('Nguyễn Thị An')).toBeVisible()
  await press('Lật danh thiếp')
  expect(screen.queryByText('Kết nối với tôi')).toBeNull()
  await press('Lật danh thiếp')
  await press('Chi tiết mã')
  expect(screen.getByText('0913145497')).toBeVisible()
  // `getByText` throws on more than one match, so exactly one allowed channel is without an
  // approved value here.
  expect(screen.getByText('-')).toBeVisible()
  await press('Chỉnh sửa')
  await type(telegramField, '@nguyenan')
  await press('Gửi yêu cầu')
  expect(await screen.findByText(waiting)).toBeVisible()
  expect(screen.queryByText('Chưa khả dụng')).toBeNull()
})

test('a code that works is never called missing because a request has failed', async () => {
  // The failure is set up in `before`, so that it meets the first load of the page.
  await openScreen('CardBusiness', undefined, { before: () => failNext(VelmoraHr.getViewEmployee) })
  expect(screen.queryByText('Bạn chưa thiết lập mã QR cho danh thiếp')).toBeNull()
  await press('Thử lại')
  expect(screen.getByText('Kết nối với tôi')).toBeVisible()
})

test('Bình sets his code up: a wrong number and a failure send nothing and lose nothing', async () => {
  await openScreen('CardBusiness', undefined, { as: 'Bình' })
  await press('Thiết lập ngay')
  // After the leading 0 only three digits follow, so the form shows the fault and sends nothing.
  await type('Số điện thoại Zalo', '0901')
  await press('Gửi yêu cầu')
  expect(screen.getByText('Số điện thoại Zalo không hợp lệ')).toBeVisible()
  await type('Số điện thoại Zalo', '0901234567')
  // Set only after the invalid press, so the first valid request is the one that fails. The second
  // press succeeds without any typing in between, which shows that the number was kept.
  failNext(VelmoraHr.createRequestBizcard)
  await press('Gửi yêu cầu')
  await press('Gửi yêu cầu')
  // Exactly two messages: one for the failure and one for the success. The press with the invalid
  // number added none.
  expect(said).toEqual([expect.any(String), 'Đã gửi yêu cầu thiết lập mã.'])
  expect(await screen.findByText('Chưa khả dụng')).toBeVisible()
  expect(screen.queryByText('Thiết lập ngay')).toBeNull()
  // Bình's waiting request must not appear on An's card.
  await goOn('CardBusiness', undefined, { as: 'An' })
  expect(screen.queryByText(waiting)).toBeNull()
})
