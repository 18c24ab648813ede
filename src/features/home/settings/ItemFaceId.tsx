import { askBiometrics, hasBiometrics, isFaceIdRefused } from '@/core/device/security/biometrics'
import { failureTexts } from '@/core/load/result'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { warningAndOpenSetting } from '@/core/messages/warnings'
import { keyStore, Storage } from '@/core/storage'
import { Toggles } from '@/kit/fields/Toggles'
import { SettingRow } from '@/kit/lists/SettingRow'
import { settingApp } from '@/kit/settingApp'
import { boundActions, store, useAppState } from '@/store'
import { goPage } from './goPage'

const title = 'Xác thực khuôn mặt, vân tay'

async function save(isBiometric: boolean) {
  const { lockScreen } = store.getState().app
  // The code may have been turned off while the device was asking.
  if (!lockScreen) return
  const record = { ...lockScreen, isBiometric }
  if (await Storage.save(keyStore.lockScreen, record)) boundActions.getLockScreen(record)
  else ToastShow('error', failureTexts.usual)
}

/** Whoever turns it on shows that the device knows them. */
async function checkBiometric() {
  if (await isFaceIdRefused()) {
    warningAndOpenSetting('Bạn chưa cho phép ứng dụng dùng Face ID, vui lòng cho phép trong cài đặt.')
  } else if (!(await hasBiometrics())) {
    showAlert('Bạn cần cài đặt bảo mật bằng khuôn mặt hoặc vân tay trên thiết bị', [{ text: 'Đóng' }])
  } else if (await askBiometrics(title)) {
    await save(true)
  }
}

const askForCode = () =>
  showAlert('Khuôn mặt và vân tay mở khóa thay cho mã khóa. Hãy đặt mã khóa trước.', [
    { text: 'Để sau' },
    { text: 'Đặt mã khóa', onPress: () => goPage('LockScreenStatus') },
  ])

/** When the application locks itself, and what opens it beside the code. */
export function ItemFaceId() {
  const record = useAppState(state => state.app.lockScreen)
  const change = (isOn: boolean) => (!record ? askForCode() : isOn ? checkBiometric() : save(false))
  return (
    <>
      <SettingRow
        icon="lock"
        color="#FC625D"
        title="Tự động khóa ứng dụng"
        text={record?.autoLockTime && `App sẽ tự động khóa sau ${record.autoLockTime.name} không sử dụng`}
        onPress={() => goPage('AutoLockScreen')}
      />
      <SettingRow
        icon="face_id"
        color={settingApp.greenLigth}
        title={title}
        text="Lưu ý: Chỉ có thể sử dụng khuôn mặt và vân tay đã cài đặt thành công trên thiết bị."
      >
        <Toggles aria-label={title} active={!!record?.isBiometric} onChange={change} />
      </SettingRow>
    </>
  )
}
