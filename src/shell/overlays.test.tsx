import { screen } from '@testing-library/dom'
import { ToastHide, ToastShow } from '@/core/messages/toast'
import { keyStore, Storage } from '@/core/storage'
import { goBack, open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { boundActions, store } from '@/store'
import { setMood } from '../../sandbox'
import { openScreen, press, said, settled } from '../../tests/openScreen'

test('the terms stay until they are accepted and that is stored', async () => {
  await openScreen('SupportInfo', undefined)
  boundActions.showPrivacyInfo(true)
  await settled()
  await press('Tôi đồng ý với các điều khoản sử dụng dịch vụ')
  await press('Đồng ý')
  expect(store.getState().app.isShowPrivacy).toBe(true)

  await press('Tôi đồng ý với các điều khoản sử dụng dịch vụ')
  jest.spyOn(window.Storage.prototype, 'setItem').mockImplementationOnce(() => {
    throw new Error('full')
  })
  await press('Đồng ý')
  expect(store.getState().app.isShowPrivacy).toBe(true)

  await press('Đồng ý')
  expect(store.getState().app.isShowPrivacy).toBe(false)
  expect(await Storage.load(keyStore.isLogined)).toEqual({ zeniId: 200000000101, isLoged: true })
})

test('the employee card shows what is known at once, loads the rest, and can try again', async () => {
  await openScreen('DemoEditor', undefined)
  setMood('connection lost', 'hr/employee/getColleague')
  await press('Trần Văn Bình')
  expect(screen.queryByText('Cửa hàng trưởng')).toBeNull()
  setMood('usual', 'hr/employee/getColleague')
  await press('Thử lại')
  expect(screen.getByText('Cửa hàng trưởng')).toBeVisible()

  boundActions.setCardProfile({ dataUser: { zeniId: 200000000103, fullName: 'Hà' } })
  await settled()
  expect(screen.getByText('Lê Thu Hà')).toBeVisible()
})

test('an open sheet makes room for the screen that a notification opens, and waits with what was typed', async () => {
  await openScreen('MoreSetting', undefined)
  await press('Đăng xuất')
  const question = screen.getByRole('dialog')
  open('SupportInfo')
  await settled()
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(question).not.toBeVisible()
  ToastShow({ type: 'error', message: 'Có lỗi xảy ra', visibilityTime: 60_000 })
  await settled()
  expect(screen.getByText('Có lỗi xảy ra')).toBeVisible()
  ToastHide()
  goBack()
  await settled()
  expect(screen.getByRole('dialog')).toBe(question)
  expect(question).toBeVisible()
})

test('the question to sign in again answers for everything that fails by the ended session', async () => {
  await openScreen('SupportInfo', undefined)
  const fail = async () => {
    await VelmoraHr.getCompanyInfo()
    ToastShow('error', 'Chưa gửi được')
    await settled()
  }
  await fail()
  expect(said.splice(0)).toEqual(['Chưa gửi được'])
  setMood('signed out')
  await fail()
  expect(said).toEqual([])
  expect(screen.getByText('Phiên đăng nhập đã hết')).toBeVisible()
})
