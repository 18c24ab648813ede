import { StyleSheet, View } from 'react-native'
import { settingApp } from '../kit/settingApp'
import { Text } from '../kit/Text'
import { goBack } from '../navigation/navigate'

/** The account may not use the application; another one may. */
export default function WrongAccount() {
  return (
    <View style={styles.page}>
      <Text preset="App/Heading/H2" style={styles.centred}>
        Úiii! Hình như là bạn chưa thể truy cập
      </Text>
      <Text style={styles.centred}>
        Có vẻ tài khoản của bạn chưa đúng, nhanh trí
        <Text role="link" onPress={goBack} color={settingApp.blueSky}>
          {' nhấn vào đây '}
        </Text>
        để trở lại trang quản trị ngay!
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: settingApp.white, padding: 24, justifyContent: 'center', gap: 12 },
  centred: { textAlign: 'center' },
})
