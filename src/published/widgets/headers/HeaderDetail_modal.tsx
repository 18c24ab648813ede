import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { HeaderBar, HeaderButton, type HeaderProps } from '@/kit/states/noPermission/HeaderBar'

type HeaderDetailModalProps = HeaderProps & { isBorder?: boolean; widthMinus?: number; disableButtonLeft?: boolean }

/** For filters and details within a modal. It shows the colour of what lies under it. */
export const HeaderDetail_modal = ({
  navigation,
  title = '',
  viewCenter,
  buttonLeft,
  buttonRight,
  isBorder,
  widthMinus = 100,
  disableButtonLeft,
}: HeaderDetailModalProps) => (
  <HeaderBar
    isInSheet
    height={60}
    left={
      buttonLeft ??
      (disableButtonLeft ? null : <HeaderButton icon={<Svg_v2.icon_angle_left_b />} onPress={navigation?.goBack} />)
    }
    title={viewCenter ?? title}
    titleStyle={{ fontSize: 18, fontWeight: '600' }}
    right={buttonRight}
    side={widthMinus / 2}
    hasLine={isBorder}
    style={{ backgroundColor: 'transparent' }}
  />
)
