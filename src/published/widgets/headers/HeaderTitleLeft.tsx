import type { StyleProp, ViewStyle } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { HeaderBar, HeaderButton, type HeaderProps, useLast } from '@/kit/states/noPermission/HeaderBar'

type HeaderTitleLeftProps = Omit<HeaderProps, 'viewCenter'> & { isModal?: boolean; style?: StyleProp<ViewStyle> }

/** It keeps the last `buttonRight` when its screen stops giving one. */
export const HeaderTitleLeft = ({
  navigation,
  title = '',
  buttonLeft,
  buttonRight,
  isModal,
  style,
}: HeaderTitleLeftProps) => (
  <HeaderBar
    height={44}
    left={
      buttonLeft ?? (
        <HeaderButton
          icon={<Icon name="chevron_left" size={23} color="#000000" />}
          onPress={navigation?.goBack}
          width={40}
        />
      )
    }
    title={title}
    titleStyle={{ fontSize: 17, fontWeight: '600', color: '#000000' }}
    isTitleLeft
    fadesIn
    right={useLast(buttonRight)}
    side={0}
    isInSheet={isModal}
    style={style}
  />
)
