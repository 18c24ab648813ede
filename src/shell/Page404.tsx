import { SvgIcon } from '@/kit/icons/sets/SvgIcon'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { open } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { getTitle_Noti } from '@/services/notificationModules'
import { DeadEnd } from './DeadEnd'

/** The user may not open this module. */
export default function Page404({ route }: ScreenProps<'Page404'>) {
  return (
    <DeadEnd
      title={getTitle_Noti(route.params.module).title}
      picture={SvgIcon.icon_permission_404()}
      reason="Úi, bạn chưa có quyền truy cập"
    >
      <Text
        role="link"
        onPress={() => open('SupportInfo')}
        color={settingApp.blueSky}
        style={{ textDecorationLine: 'underline' }}
      >
        Liên hệ ngay
      </Text>
      {' để được cấp quyền nhé'}
    </DeadEnd>
  )
}
