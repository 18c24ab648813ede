import { StyleSheet, View } from 'react-native'
import { settingApp } from '../kit/settingApp'
import { Text } from '../kit/Text'
import { commonStyle } from '../kit/tokens'
import { goBack, replaceWith } from '../navigation/navigate'
import type { RouteName, ScreenProps } from '../navigation/routes'
import { HeaderNewContent } from '../widgets/HeaderNewContent'
import { Svg_v2 } from '../widgets/icons/Svg_v2'

const toList = () => replaceWith('NotificationList' as string as RouteName)

/** Somebody took the announcement back before it was read. */
export default function AnnouncementRecall({ route }: ScreenProps<'AnnouncementRecall'>) {
  return (
    <View style={styles.page}>
      <HeaderNewContent navigation={{ goBack }} title={route.params?.announcementTypeName} isBorder />
      <View style={styles.middle}>
        {Svg_v2.icon_announcement_recall()}
        <Text style={styles.title} text="Thông báo đã được thu hồi" />
        <Text style={styles.text} color={settingApp.colorTextSecondary}>
          {'Bạn không thể xem nội dung này, quay lại \n'}
          <Text role="link" onPress={toList} color={settingApp.blueSky}>
            trang danh sách
          </Text>
          {' để xem các thông báo khác'}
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
})
