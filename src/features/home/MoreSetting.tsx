import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import AppConfig from '@/core/config'
import { Button } from '@/kit/buttons/Button'
import { Group, SettingRow } from '@/kit/lists/SettingRow'
import { showPerson } from '@/kit/people/PersonRow'
import { settingApp } from '@/kit/settingApp'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { signOut } from '@/navigation/signOut'
import { store } from '@/store'
import { CompanyRow } from './settings/CompanyRow'
import { deleteAccount } from './settings/deleteAccount'
import { goPage } from './settings/goPage'
import { ItemFaceId } from './settings/ItemFaceId'
import { ProfileCard } from './settings/ProfileCard'
import { TabPage } from './TabPage'

const showOwnCard = () => showPerson(store.getState().app.colleague?.zeniId ?? 0)

/** The settings tab: who is signed in, what they can set, and the way out. */
export default function MoreSetting({ hasNewVersion }: { hasNewVersion: boolean }) {
  const [question, setQuestion] = useState<'signOut' | 'deleteAccount'>()
  const close = () => setQuestion(undefined)
  return (
    <TabPage title="Cài đặt">
      <ScrollView contentContainerStyle={styles.page}>
        <ProfileCard />
        <Group title="Tài khoản">
          <SettingRow icon="user_square" color={settingApp.blueSky} title="Thẻ nhân viên" onPress={showOwnCard} />
          <CompanyRow />
          <SettingRow
            icon="key"
            color={settingApp.purple}
            title="Đổi mật khẩu"
            onPress={() => goPage('ChangePassword')}
          />
        </Group>
        <Group title="Khóa ứng dụng">
          <SettingRow
            icon="passcode_lock"
            color={settingApp.blueSky}
            title="Đặt mã khóa"
            onPress={() => goPage('LockScreenStatus')}
          />
          <ItemFaceId />
        </Group>
        <Group title="Quorvane">
          <SettingRow
            icon="globe"
            color={settingApp.ligthBlue}
            title="Quorvane trên web"
            onPress={() => goPage('QuorvaneWeb')}
          />
          <SettingRow
            icon="help_circle"
            color={settingApp.orange}
            title="Trung tâm trợ giúp"
            onPress={() => goPage('QuorvaneHelp')}
          />
          <SettingRow
            icon="file"
            color={settingApp.colorTertiary}
            title="Điều khoản dịch vụ"
            onPress={() => goPage('TermService')}
          />
          <SettingRow
            icon="shield_tick"
            color={settingApp.greenLigth}
            title="Chính sách bảo mật"
            onPress={() => goPage('PrivacyPolicy')}
          />
          <SettingRow
            icon="tele_phone"
            color={settingApp.blueSky}
            title="Phiên bản"
            hasDot={hasNewVersion}
            onPress={() => goPage('Feedback')}
          >
            <Text color={colors.text.tertiary} text={AppConfig.version} />
          </SettingRow>
        </Group>
        <Group>
          <SettingRow
            icon="trash"
            color={settingApp.redLigth}
            title="Xóa tài khoản"
            onPress={() => setQuestion('deleteAccount')}
          />
        </Group>
        <Button text="Đăng xuất" hierarchy="secondary-gray" onPress={() => setQuestion('signOut')} />
      </ScrollView>
      <ConfirmSheet
        isOpen={question === 'signOut'}
        onClose={close}
        title="Bạn muốn đăng xuất?"
        text="Mã khóa và dữ liệu lưu trên thiết bị này sẽ được xóa. Phiếu và thư đã gửi vẫn còn."
        confirmText="Đăng xuất"
        onConfirm={signOut}
      />
      <ConfirmSheet
        isOpen={question === 'deleteAccount'}
        onClose={close}
        title="Xóa tài khoản của bạn?"
        text="Công ty sẽ nhận được yêu cầu, và bạn được đăng xuất ngay."
        confirmText="Gửi yêu cầu"
        isDestructive
        onConfirm={deleteAccount}
      />
    </TabPage>
  )
}

const styles = StyleSheet.create({ page: { padding: 16, gap: 24 } })
