import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { colors } from '@/kit/tokens'

type ContainerProps = { background?: string; style?: StyleProp<ViewStyle>; children?: ReactNode }

/** The ground of a page. New screens use `Screen`. */
export const Container = ({ background = 'grey', style, children }: ContainerProps) => (
  <View
    style={[{ flex: 1, backgroundColor: colors.background[background === 'grey' ? 'secondary' : 'primary'] }, style]}
  >
    {children}
  </View>
)
