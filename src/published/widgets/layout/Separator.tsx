import { View } from 'react-native'

export const Separator = ({ size = 1, color = '#eee' }: { size?: number; color?: string }) => (
  <View style={{ borderTopWidth: size, borderTopColor: color }} />
)
