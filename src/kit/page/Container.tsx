import type { ReactNode } from 'react'
import { View } from 'react-native'
import { colors } from '../tokens'

/** The ground of a page. New screens use `Screen`. */
export const Container = ({ background = 'grey', children }: { background?: string; children?: ReactNode }) => (
  <View style={{ flex: 1, backgroundColor: colors.background[background === 'grey' ? 'secondary' : 'primary'] }}>
    {children}
  </View>
)
