import { StyleSheet, View } from 'react-native'
import { settingApp } from '../kit/settingApp'
import { Text } from '../kit/Text'
import { commonStyle } from '../kit/tokens'
import { goBack, open } from '../navigation/navigate'
import type { ScreenProps } from '../navigation/routes'
import { getTitle_Noti } from '../services/notificationModules'
import { HeaderNewContent } from '../widgets/HeaderNewContent'
import { SvgIcon } from '../widgets/icons/SvgIcon'

/** The user may not open this module. */
export default function Page404({ route }: ScreenProps<'Page404'>) {
  return (
    <View style={styles.page}>
      <HeaderNewContent navigation={{ goBack }} title={getTitle_Noti(route.params.module).title} />
      <View style={styles.middle}>
        {SvgIcon.icon_permission_404()}
        <Text style={styles.title} text="Úi, bạn chưa có quyền truy cập" />
        <Text style={styles.text}>
          <Text role="link" onPress={() => open('SupportInfo')} color={settingApp.blueSky} style={styles.link}>
            Liên hệ ngay
          </Text>
          {' để được cấp quyền nhé'}
        </Text>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: settingApp.white },
  middle: { ...commonStyle.flexCenter, padding: 24, gap: 8 },
  title: { marginTop: 16, fontSize: settingApp.txt_16, fontWeight: '600', textAlign: 'center' },
  text: { textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
})
