import { memo } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { Icon } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

type ItemListProps = {
  /** Anything but a text shows the check mark alone. */
  item: unknown
  index?: number
  isSelected?: boolean
  disabled?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  /** Of the inner row, for the line under it. */
  borderStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A row of a list inside a sheet. */
export const ItemList = memo(
  ({ item, isSelected, disabled, onPress, style, borderStyle, textStyle }: ItemListProps) => (
    <Pressable aria-selected={!!isSelected} disabled={disabled} onPress={onPress} style={[styles.touch, style]}>
      <View style={[styles.row, borderStyle]}>
        {typeof item === 'string' && (
          <View style={styles.text}>
            <Text
              preset={isSelected ? 'App/Body/14 - Semi Bold' : 'App/Body/14 - Regular'}
              style={[textStyle, { color: isSelected ? colors.labels.accent : colors.labels.primary }]}
              text={item}
            />
          </View>
        )}
        {isSelected && <Icon name="check" size={16} color={colors.labels.accent} />}
      </View>
    </Pressable>
  ),
)

const styles = StyleSheet.create({
  touch: { paddingRight: 16 },
  row: { ...commonStyle.rowCenter, paddingRight: 16 },
  text: { flexGrow: 1, flexShrink: 1, paddingRight: 16 },
})
