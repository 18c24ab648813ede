import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { settingApp } from '@/kit/settingApp'
import { HeaderBar, HeaderButton, type HeaderProps, useLast } from '@/kit/states/noPermission/HeaderBar'

type HeaderNewContentProps = HeaderProps & {
  background?: string
  isBorder?: boolean
  iconClose?: boolean
  onHandleBackAction?: () => void
  /** What both sides together take of the screen's width. */
  widthMinus?: number
}

const titleStyle = {
  fontSize: settingApp.isTablet ? settingApp.verticalScale(14) : settingApp.scale(18),
  fontWeight: '500',
} as const

/** A title in the middle. */
export const HeaderNewContent = ({
  navigation,
  title = '',
  viewCenter,
  buttonLeft,
  buttonRight,
  background,
  isBorder,
  iconClose,
  onHandleBackAction = navigation?.goBack,
  widthMinus = 100,
}: HeaderNewContentProps) => (
  <HeaderBar
    height={48}
    left={
      buttonLeft ?? (
        <HeaderButton
          icon={iconClose ? <Svg_v2.icon_close_24 /> : <Svg_v2.icon_angle_left_b />}
          label={iconClose ? 'Đóng' : undefined}
          onPress={onHandleBackAction}
        />
      )
    }
    title={viewCenter ?? title}
    titleStyle={titleStyle}
    right={buttonRight}
    side={widthMinus / 2}
    hasLine={isBorder}
    style={{ backgroundColor: useLast(background) ?? settingApp.white }}
  />
)
