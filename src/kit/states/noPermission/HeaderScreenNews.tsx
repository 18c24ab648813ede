import type { StyleProp, ViewStyle } from 'react-native'
import { SvgCP } from '../../icons/sets/SvgCP'
import { settingApp } from '../../settingApp'
import { HeaderBar, HeaderButton, type HeaderProps } from './HeaderBar'

type HeaderScreenNewsProps = Omit<HeaderProps, 'viewCenter'> & { style?: StyleProp<ViewStyle> }

export const HeaderScreenNews = ({ navigation, title = '', buttonLeft, buttonRight, style }: HeaderScreenNewsProps) => (
  <HeaderBar
    height={48}
    left={buttonLeft ?? <HeaderButton icon={<SvgCP.icon_row_back />} onPress={navigation?.goBack} />}
    title={title}
    titleStyle={{ fontSize: settingApp.txt_16, fontWeight: '600', color: '#000000' }}
    fadesIn
    right={buttonRight}
    side={75}
    style={style}
  />
)
