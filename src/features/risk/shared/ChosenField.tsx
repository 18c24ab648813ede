import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { type FieldPosition, FormField } from '@/kit/fields/FormField'
import { Icon } from '@/kit/icons/Icon'
import type { FilterChoice } from '@/kit/lists/filterLines'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type ChosenFieldProps = {
  title: string
  isRequired?: boolean
  position?: FieldPosition
  chosen: FilterChoice[]
  emptyText?: string
  onPress: () => void
  onRemove: (item: FilterChoice) => void
}

/** A field with a chip for each chosen value. The chips lie beside what opens the list: a button can't hold others. */
export const ChosenField = ({
  title,
  isRequired,
  position,
  chosen,
  emptyText = 'Vui lòng chọn',
  onPress,
  onRemove,
}: ChosenFieldProps) => (
  <FormField position={position} contentStyle={styles.field}>
    <Pressable onPress={onPress} style={styles.top}>
      <View style={styles.texts}>
        <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary}>
          {title}
          {isRequired && <Text preset="App/Caption/12 - Regular" color={colors.red} text=" *" />}
        </Text>
        {!chosen.length && <Text color={isRequired ? colors.text.accent : undefined} text={emptyText} />}
      </View>
      <Icon name="chevron_right" size={20} color={colors.text.disabled} />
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

const styles = StyleSheet.create({
  field: { paddingVertical: 6, gap: 6 },
  top: { ...commonStyle.rowCenter, gap: 12, minHeight: 44 },
  texts: { flex: 1, gap: 2 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingBottom: 6 },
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
