import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { StepHeading } from './StepHeading'

export default function UsingAgree() {
  const setting = useLoad(() => VelmoraHr.getUsingAgreeSignature(), [])
  const [agrees, setAgrees] = useState(false)
  const terms = setting.value?.config?.terms
  const footer = (
    <View style={styles.footer}>
      <Pressable role="checkbox" aria-checked={agrees} onPress={() => setAgrees(!agrees)} style={styles.agree}>
        <ChoiceMark type="checkbox" isOn={agrees} />
        <Text preset="App/Body/14 - Regular" style={{ flex: 1 }} text="Tôi đã đọc và đồng ý với các điều khoản" />
      </Pressable>
      <Button text="Đồng ý và tiếp tục" disabled={!agrees} onPress={() => open('createSignature')} />
    </View>
  )
  return (
    <Screen scrolls isWhite={!terms} footer={terms ? footer : undefined}>
      <StepHeading title="Điều khoản sử dụng" text="Vui lòng đọc kỹ trước khi tạo chữ ký điện tử" />
      <LoadView load={setting}>
        {() =>
          terms ? (
            <Card>
              <View style={styles.terms}>
                <SafeHtml html={terms} />
              </View>
            </Card>
          ) : (
            <StateView
              icon="file_shield"
              title="Công ty chưa ban hành điều khoản"
              text="Vui lòng liên hệ Phòng Nhân sự."
            />
          )
        }
      </LoadView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  terms: { paddingVertical: 8 },
  footer: { flex: 1, gap: 8 },
  agree: { ...commonStyle.rowCenter, gap: 12, minHeight: 44 },
})
