import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { settingApp } from '../settingApp'
import { commonStyle } from '../tokens'

type LoadingProps = { activityColor?: string; style?: StyleProp<ViewStyle> }

/** Lies over the whole of its parent. A colour in `style` dims what is under it. */
export const Loading = ({ activityColor = settingApp.color, style }: LoadingProps) => (
  <View style={[StyleSheet.absoluteFill, commonStyle.center, style]}>
    <ActivityIndicator size="large" color={activityColor} accessibilityLabel="Đang tải" />
  </View>
)
