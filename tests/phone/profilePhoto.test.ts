import { Alert } from 'react-native'
import { enumViewSetting } from '@/services/hr/profileItems'
import { buttons, nameOf } from './display'
import { openScreen, press } from './phone'

jest.mock('expo-media-library', () => {
  const refuse = async () => ({ granted: false })
  return { getPermissionsAsync: refuse, requestPermissionsAsync: refuse }
})

test('who refuses the photo library is offered the settings in place of the picker', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue()
  const change = { groupId: 0, typeSetting: enumViewSetting.Avatar, employeeId: 5101, isAutomatic: true }
  await openScreen('fieldProfileModal', change)
  const before = buttons().map(nameOf)
  await press('Chọn ảnh')
  expect(alert.mock.calls.map(([, , offered]) => offered?.map(({ text }) => text))).toEqual([['Đóng', 'Mở cài đặt']])
  expect(alert.mock.lastCall?.[3]).toMatchObject({ cancelable: true })
  expect(buttons().map(nameOf)).toEqual(before)
})
