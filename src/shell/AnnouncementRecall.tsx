import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { goBack } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import type { ScreenProps } from '@/navigation/routes'
import { DeadEnd } from './DeadEnd'

function toList() {
  goBack()
  openPlace({ route: 'NotificationList' })
}

/** Somebody took the announcement back before it was read. */
export default function AnnouncementRecall({ route }: ScreenProps<'AnnouncementRecall'>) {
  return (
    <DeadEnd
      title={route.params?.announcementTypeName}
      picture={Svg_v2.icon_announcement_recall()}
      reason="Thông báo đã được thu hồi"
    >
      {'Bạn không thể xem nội dung này, quay lại \n'}
      <Text role="link" onPress={toList} color={settingApp.blueSky} style={{ textDecorationLine: 'underline' }}>
        trang danh sách
      </Text>
      {' để xem các thông báo khác'}
    </DeadEnd>
  )
}
