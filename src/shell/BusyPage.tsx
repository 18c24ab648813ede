import { ActivityIndicator, View } from 'react-native'
import { colors } from '../kit/tokens'

/** Stands in for a screen that is still on its way. */
export const BusyPage = () => (
  <View style={{ flex: 1, justifyContent: 'center', backgroundColor: colors.background.primary }}>
    <ActivityIndicator color={colors.blue} accessibilityLabel="Đang tải" />
  </View>
)
