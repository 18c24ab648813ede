import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { openLink } from '@/core/device/links'
import { ToastShow } from '@/core/messages/toast'
import { settings } from '@/core/settings'
import { keyStore, Storage } from '@/core/storage'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { settingApp } from '@/kit/settingApp'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { boundActions, useAppState } from '@/store'

const terms = [
  'Ứng dụng dành cho nhân viên của các công ty dùng dịch vụ Quorvane. Bạn đăng nhập bằng tài khoản do công ty cấp và chịu trách nhiệm giữ kín tài khoản đó.',
  'Để chấm công, xử lý phiếu và liên lạc trong công ty, dịch vụ lưu hồ sơ nhân viên, vị trí lúc chấm công, hình ảnh và tệp mà bạn gửi lên. Dữ liệu này thuộc về công ty của bạn và chỉ người có quyền mới xem được.',
  'Bạn không đăng nội dung vi phạm pháp luật, xúc phạm người khác hoặc làm lộ thông tin của công ty và khách hàng.',
  'Bạn có thể yêu cầu công ty sửa hoặc xóa dữ liệu cá nhân của mình bất cứ lúc nào.',
]

/** Nobody gets past it without accepting the terms of use. */
export default function ModalShowPrivacy() {
  const isShown = useAppState(state => state.app.isShowPrivacy)
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const [agrees, setAgrees] = useState(true)

  const accept = async () => {
    if (await Storage.save(keyStore.isLogined, { zeniId, isLoged: true })) boundActions.showPrivacyInfo(false)
    else ToastShow('error', 'Chưa lưu được. Vui lòng thử lại.')
  }

  return (
    <Sheet
      isOpen={isShown}
      onClose={() => {}}
      title="Điều khoản sử dụng"
      height={settingApp.height / 2}
      pull="nowhere"
      hasHandle={false}
      shadeColor="rgba(0, 0, 0, 0.4)"
    >
      <ScrollView tabIndex={0} style={styles.page} contentContainerStyle={styles.terms}>
        {terms.map(text => (
          <Text key={text} color={colors.labels.secondary} text={text} />
        ))}
      </ScrollView>
      <Pressable role="link" onPress={() => openLink(settings.termsPage)} style={styles.row}>
        <Text style={styles.link} color={colors.labels.accent} text="Xem thêm thông tin điều khoản sử dụng" />
      </Pressable>
      <Pressable role="checkbox" aria-checked={agrees} onPress={() => setAgrees(!agrees)} style={styles.row}>
        <ChoiceMark type="radio" isOn={agrees} />
        <Text style={styles.text} text="Tôi đồng ý với các điều khoản sử dụng dịch vụ" />
      </Pressable>
      <SheetFooter>
        <Button text="Đồng ý" disabled={!agrees} onPress={accept} style={{ flex: 1 }} />
      </SheetFooter>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, marginHorizontal: 16 },
  terms: { gap: 8, paddingBottom: 8 },
  row: { ...commonStyle.rowCenter, gap: 8, minHeight: 40, paddingHorizontal: 16 },
  link: { flexShrink: 1, textDecorationLine: 'underline' },
  text: { flexShrink: 1 },
})
