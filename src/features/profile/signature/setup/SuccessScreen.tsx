import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import { returnTo } from '@/navigation/navigate'

const goToDocuments = () => returnTo('CreateSignatureStack')

export default function SuccessScreen() {
  const insets = useInsets()
  // Beneath lie the steps that are done.
  useBeforeLeaving(true, goToDocuments, { survivesClosing: true })
  return (
    <View role="main" style={[styles.page, { paddingTop: insets.top, paddingBottom: Math.max(12, insets.bottom) }]}>
      <View style={styles.middle}>
        {Svg_v2.iconConffetiItem()}
        {Svg_v2.iconConffeti()}
        <View role="heading" aria-level={1}>
          <Text preset="App/Heading/H1" style={styles.text} text="Hoan hô!" />
          <Text preset="App/Heading/H2" style={styles.text} text="Bạn đã khởi tạo thành công" />
        </View>
      </View>
      <Button text="Ký giấy tờ ngay" onPress={goToDocuments} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 16, backgroundColor: colors.background.primary },
  middle: { ...commonStyle.flexCenter, gap: 16 },
  text: { textAlign: 'center' },
})
