import { useEffect } from 'react'
import { BackHandler, Image, Platform, StyleSheet, View } from 'react-native'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { imageApp } from '@/kit/pictures/imageApp'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'

/** The account may not use the application; another one may. */
export default function WrongAccount({ onBack }: { onBack: () => void }) {
  useEffect(() => {
    if (Platform.OS === 'web') return
    // No navigator stands yet that would hear Android's button.
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      onBack()
      return true
    })
    return () => listener.remove()
  }, [])
  return (
    <View style={styles.page}>
      <View style={styles.middle}>
        {Svg_v2.icon_quorvane_93()}
        <Text preset="App/Heading/H2" style={styles.title} text="Úiii! Hình như là bạn chưa thể truy cập" />
        <Text style={styles.text}>
          Có vẻ tài khoản của bạn chưa đúng, nhanh trí
          <Text role="link" onPress={onBack} color={settingApp.blueSky}>
            {' nhấn vào đây '}
          </Text>
          để trở lại trang quản trị ngay!
        </Text>
      </View>
      <Image source={imageApp.iconWrongAccount} style={styles.picture} resizeMode="contain" accessible={false} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: settingApp.white },
  middle: { ...commonStyle.flexCenter, padding: 24, gap: 12 },
  title: { marginTop: 24, textAlign: 'center' },
  text: { textAlign: 'center' },
  picture: { width: '100%', height: (settingApp.width * 2) / 3 },
})
