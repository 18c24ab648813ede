import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { settingApp } from '@/kit/settingApp'
import { HeaderBar, HeaderButton, type HeaderProps } from '@/kit/states/noPermission/HeaderBar'

type HeaderModalProps = HeaderProps & { background?: string; isBorder?: boolean }

/** For pages within a modal. */
export const HeaderModal = ({
  navigation,
  title = '',
  viewCenter,
  buttonLeft,
  buttonRight,
  background = settingApp.white,
  isBorder,
}: HeaderModalProps) => (
  <HeaderBar
    isInSheet
    height={settingApp.scale(64)}
    left={buttonLeft ?? <HeaderButton icon={<Svg_v2.icon_angle_left_b />} onPress={navigation?.goBack} />}
    title={viewCenter ?? title}
    titleStyle={{ fontSize: 16, fontWeight: '500', color: settingApp.colorTextPrimary }}
    right={buttonRight}
    hasLine={isBorder}
    style={{ backgroundColor: background }}
  />
)
