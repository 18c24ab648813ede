import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { settingApp } from '@/kit/settingApp'
import { useInsets } from '@/kit/useInsets'

type HeaderWrapperProps = { backgroundColor?: string; style?: StyleProp<ViewStyle>; children?: ReactNode }

/** An empty bar for a header of a screen's own. */
export function HeaderWrapper({ backgroundColor = settingApp.backgroundHeader, style, children }: HeaderWrapperProps) {
  const { top } = useInsets()
  return (
    <View
      style={[
        { flexDirection: 'row', height: top + 48, paddingTop: top, backgroundColor, ...settingApp.shadow },
        style,
      ]}
    >
      {children}
    </View>
  )
}
