import { Image, StyleSheet, View } from 'react-native'
import { returnTo } from '@/navigation/navigate'
import { imageApp } from '../pictures/imageApp'
import { settingApp } from '../settingApp'
import { Text } from '../text/Text'
import { commonStyle } from '../tokens'
import { ButtonCustom } from './noPermission/ButtonCustom'
import type { BackNavigation } from './noPermission/HeaderBar'
import { HeaderNewStyles } from './noPermission/HeaderNewStyles'
import { HeaderScreenNews } from './noPermission/HeaderScreenNews'

type NotPermissionProps = { navigation?: BackNavigation; indexScreen?: boolean }

/** In place of the income screens, for people who may not see them. */
export const NotPermission = ({ navigation, indexScreen }: NotPermissionProps) => (
  <View style={styles.page}>
    {indexScreen ? (
      <HeaderNewStyles
        title={<Text role="heading" numberOfLines={1} style={styles.header} text="Thu nhập của tôi" />}
      />
    ) : (
      <HeaderScreenNews navigation={navigation} title="Thu nhập của tôi" />
    )}
    <View style={commonStyle.flexCenter}>
      <Image source={imageApp.no_permission} style={styles.picture} resizeMode="contain" accessible={false} />
    </View>
    <View style={styles.texts}>
      <Text style={styles.title} color={settingApp.colorText} text="Bạn không có quyền truy cập" />
      <Text
        style={styles.text}
        color={settingApp.colorText}
        text="Nội dung không tồn tại hoặc bạn không có quyền để xem. Vui lòng liên hệ người quản trị."
      />
      <ButtonCustom onPress={() => returnTo('TabStack', { screen: 'HomeTab' })} style={styles.button}>
        <Text preset="App/Body/14 - Semi Bold" color={settingApp.white} text="Về trang chính" />
      </ButtonCustom>
    </View>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: settingApp.white },
  header: { fontSize: 17, fontWeight: '600', color: '#000000' },
  picture: { width: 200, height: 200 },
  texts: { flex: 1, paddingHorizontal: 24, gap: 12 },
  title: { fontSize: 18, fontWeight: '600', textAlign: 'center' },
  text: { textAlign: 'center' },
  button: {
    ...commonStyle.center,
    ...settingApp.shadow,
    height: 50,
    marginTop: 12,
    borderRadius: 3,
    backgroundColor: '#21469B',
  },
})
