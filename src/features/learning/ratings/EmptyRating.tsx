import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

export const EmptyRating = ({ text, style }: { text?: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.box, style]}>
    <View style={styles.outer}>
      <View style={styles.inner}>
        <Icon name="message_chat_square" size={28} color={colors.blue} />
      </View>
    </View>
    <Text color={colors.labels.tertiary} style={styles.text} text={text || 'Chưa có đánh giá cho giảng viên này.'} />
  </View>
)

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 12, padding: 24 },
  outer: { padding: 12, borderRadius: 44, backgroundColor: colors.blue10 },
  inner: { ...commonStyle.center, width: 60, height: 60, borderRadius: 30, backgroundColor: colors.blue20 },
  text: { textAlign: 'center' },
})
