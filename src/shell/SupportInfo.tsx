import { View } from 'react-native'
import AppConfig from '@/core/config'
import { openLink } from '@/core/device/links'
import { settings } from '@/core/settings'
import { Button } from '@/kit/buttons/Button'
import { CardDefault } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { useAppState } from '@/store'

/** Whom to ask, and what they will want to know. */
export default function SupportInfo() {
  const colleague = useAppState(state => state.app.colleague)
  const companyInfo = useAppState(state => state.app.companyInfo)
  const facts = [
    ['Họ tên', colleague?.fullName],
    ['Mã nhân viên', colleague?.userId],
    ['Công ty', companyInfo?.name],
    ['Phiên bản ứng dụng', AppConfig.version],
  ]
  return (
    <Screen
      title="Liên hệ hỗ trợ"
      scrolls
      footer={<Button text="Mở trang hỗ trợ" onPress={() => openLink(settings.homePage)} style={{ flex: 1 }} />}
    >
      <CardDefault>
        <Text>Liên hệ bộ phận Nhân sự hoặc người quản trị của công ty để được cấp quyền và hỗ trợ sử dụng.</Text>
      </CardDefault>
      <CardDefault>
        <Text preset="App/Heading/H3" text="Thông tin cần gửi kèm" />
        {facts.map(
          ([label, value]) =>
            !!value && (
              <View key={label} style={{ marginTop: 12 }}>
                <Text preset="App/Caption/12 - Regular" color={colors.labels.tertiary} text={label} />
                <Text selectable text={value} />
              </View>
            ),
        )}
      </CardDefault>
    </Screen>
  )
}
