import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type FilterChipProps = { text: string; onPress: () => void; removeLabel: string; onRemove: () => void }

export const FilterChip = ({ text, onPress, removeLabel, onRemove }: FilterChipProps) => (
  <View style={styles.chip}>
    <Pressable onPress={onPress} reach={32} style={styles.name}>
      <Text color={colors.text.accent} numberOfLines={1} text={text} />
    </Pressable>
    <Pressable aria-label={removeLabel} onPress={onRemove} reach={36} style={styles.cross}>
      <Icon name="x_close" size={16} color={colors.text.accent} />
    </Pressable>
  </View>
)

const styles = StyleSheet.create({
  chip: { ...commonStyle.rowCenter, flexShrink: 1, borderRadius: 16, backgroundColor: colors.blue10 },
  name: { flexShrink: 1, justifyContent: 'center', minHeight: 32, paddingLeft: 12 },
  cross: { ...commonStyle.center, width: 32, height: 32 },
})
