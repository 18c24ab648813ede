import { StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { useNoSecondTap } from '../buttons/useNoSecondTap'
import { Icon } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'
import type { Choice } from './ChoiceRow'
import { type FieldPosition, FormField } from './FormField'

type ChosenFieldProps<Item> = {
  title: string
  isRequired?: boolean
  position?: FieldPosition
  chosen: Item[]
  emptyText?: string
  onPress: () => void
  onRemove: (item: Item) => void
}

/** A field with a chip for each chosen value. The chips lie beside what opens the list: a button can't hold others. */
export function ChosenField<Item extends Choice>({
  title,
  isRequired,
  position,
  chosen,
  emptyText = 'Vui lòng chọn',
  onPress,
  onRemove,
}: ChosenFieldProps<Item>) {
  useNoSecondTap(chosen.length)
  return (
    <FormField position={position} contentStyle={styles.field}>
      <Pressable onPress={onPress} style={[styles.top, chosen.length > 0 && styles.filled]}>
        <View style={styles.texts}>
          <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary}>
            {title}
            {isRequired && <Text preset="App/Caption/12 - Regular" color={colors.red} text=" *" />}
          </Text>
          {!chosen.length && (
            <Text
              preset="App/Body/16 - Regular"
              color={isRequired ? colors.text.accent : colors.labels.placeholder}
              text={emptyText}
            />
          )}
        </View>
        <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
      </Pressable>
      {chosen.length > 0 && (
        <View style={styles.chips}>
          {chosen.map(item => (
            <Pressable key={item.id} aria-label={`Bỏ ${item.name}`} onPress={() => onRemove(item)} style={styles.chip}>
              <Text preset="App/Caption/12 - Regular" color={colors.text.accent} style={styles.name} text={item.name} />
              <Icon name="x_close" size={16} color={colors.text.accent} />
            </Pressable>
          ))}
        </View>
      )}
    </FormField>
  )
}

const styles = StyleSheet.create({
  field: { paddingVertical: 0, paddingRight: 14, gap: 0 },
  top: { ...commonStyle.rowCenter, gap: 12, minHeight: 62, paddingVertical: 10 },
  filled: { minHeight: 44, paddingBottom: 6 },
  texts: { flex: 1, gap: 4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 12 },
  chip: {
    ...commonStyle.rowCenter,
    gap: 4,
    maxWidth: '100%',
    minHeight: 32,
    paddingHorizontal: 10,
    borderRadius: 999,
    backgroundColor: colors.blue10,
  },
  name: { flexShrink: 1 },
})
