import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { CameraSignature } from './CameraSignature'
import { StepHeading } from './StepHeading'

const SETTING_INFO_ARRAY = [
  { icon: 'credit_card_check', content: 'Dùng thẻ gốc, còn hạn sử dụng' },
  { icon: 'sun', content: 'Chụp ở nơi đủ sáng, tránh loá và bóng che' },
  { icon: 'scan', content: 'Đặt thẻ vừa khung hình; mã QR được đọc tự động' },
] as const

export default function SettingInfo() {
  const [isShooting, setIsShooting] = useState(false)
  return (
    <Screen isWhite footer={<Button text="Bắt đầu chụp" onPress={() => setIsShooting(true)} />}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <View style={styles.picture}>{Svg_v2.iconCCCDDefault()}</View>
        <StepHeading
          title="Thiết lập nhanh với căn cước công dân"
          text="Sẵn sàng với căn cước công dân trên tay để thực hiện thiết lập chữ ký"
        />
        {SETTING_INFO_ARRAY.map(({ icon, content }) => (
          <View key={icon} style={styles.row}>
            <View style={styles.icon}>
              <Icon name={icon} size={22} color={colors.blue} />
            </View>
            <Text preset="App/Body/14 - Regular" style={{ flex: 1 }} text={content} />
          </View>
        ))}
      </ScrollView>
      <CameraSignature
        visible={isShooting}
        close={() => setIsShooting(false)}
        onNavigate={record => {
          setIsShooting(false)
          open('confirmInfo', record)
        }}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', paddingVertical: 16 },
  row: { ...commonStyle.rowCenter, gap: 12, paddingHorizontal: 24, paddingVertical: 8 },
  icon: { ...commonStyle.center, width: 44, height: 44, borderRadius: 22, backgroundColor: colors.blue10 },
})
