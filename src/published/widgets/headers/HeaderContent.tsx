import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { settingApp } from '@/kit/settingApp'
import { HeaderBar, HeaderButton, type HeaderProps, useLast } from '@/kit/states/noPermission/HeaderBar'

type HeaderContentProps = HeaderProps & { background?: string; isShadow?: boolean }

/** A title at the left. `isShadow` takes the shadow away. */
export const HeaderContent = ({
  navigation,
  title = '',
  viewCenter,
  buttonLeft,
  buttonRight,
  background,
  isShadow,
}: HeaderContentProps) => (
  <HeaderBar
    height={45}
    left={buttonLeft ?? <HeaderButton icon={<SvgCP.icon_row_back />} onPress={navigation?.goBack} />}
    title={viewCenter ?? title}
    titleStyle={{ fontSize: 16, fontWeight: '600' }}
    isTitleLeft
    right={buttonRight}
    side={0}
    style={[{ backgroundColor: useLast(background) ?? settingApp.white }, !isShadow && settingApp.shadow]}
  />
)
