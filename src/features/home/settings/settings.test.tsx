import { screen, within } from '@testing-library/dom'
import { keyStore, Storage } from '@/core/storage'
import { boundActions, store } from '@/store'
import { setMood } from '../../../../sandbox'
import { user } from '../../../../tests/draw'
import { openScreen, press, settled } from '../../../../tests/openScreen'

test.each([
  ['Đăng xuất', 'Đăng xuất', 'accounts/connect/revocation', 'Chưa đăng xuất được. Vui lòng thử lại.'],
  ['Xóa tài khoản', 'Gửi yêu cầu', 'hr/account/deleteAccount', 'Gửi yêu cầu xóa tài khoản thất bại'],
])('%s: refused, so the person stays signed in and hears of it', async (row, button, operation, text) => {
  await openScreen('MoreSetting', undefined)
  setMood('server error', operation)
  await press(row)
  await user.click(within(screen.getByRole('dialog')).getByText(button))
  // Before the message goes again.
  expect(await screen.findByText(text)).toBeVisible()
  await settled()
  expect(within(screen.getByRole('dialog')).getByText(button)).toBeVisible()
  expect(store.getState().app.colleague?.fullName).toBe('Nguyễn Thị An')
})

test('face and fingerprint unlock only where a code is set, and where the device knows its owner', async () => {
  await openScreen('MoreSetting', undefined)
  const toggle = 'Xác thực khuôn mặt, vân tay'
  await press(toggle)
  expect(screen.getByText(/Hãy đặt mã khóa trước/)).toBeVisible()
  await press('Để sau')

  boundActions.getLockScreen({ passCode: 'x', autoLockTime: { id: 3, name: '1 phút', time: 60 }, isBiometric: true })
  await settled()
  expect(screen.getByText('App sẽ tự động khóa sau 1 phút không sử dụng')).toBeVisible()
  await press(toggle)
  expect(await Storage.load(keyStore.lockScreen)).toMatchObject({ passCode: 'x', isBiometric: false })
  await press(toggle)
  expect(screen.getByText(/^Bạn cần cài đặt bảo mật/)).toBeVisible()
})
