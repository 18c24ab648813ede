import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

export type FilterOption = { id: string; name: string }

type FilterLineProps = { label: string; chosen: FilterOption[]; onOpen: () => void; onRemove: (id: string) => void }

/** One criterion, with a chip for each chosen value. The chips stand under its button: a button can't hold another. */
export const FilterLine = ({ label, chosen, onOpen, onRemove }: FilterLineProps) => (
  <View style={styles.card}>
    <Pressable onPress={onOpen} style={[styles.head, !chosen.length && styles.alone]}>
      <Text
        preset={chosen.length ? 'App/Caption/12 - Regular' : 'App/Body/16 - Regular'}
        color={chosen.length ? colors.text.tertiary : colors.text.secondary}
        text={label}
      />
      <Icon name="chevron_down" size={20} color={colors.labels.tertiary} />
    </Pressable>
    {chosen.length > 0 && (
      <View style={styles.chips}>
        {chosen.map(({ id, name }) => (
          <Pressable key={id} aria-label={`Bỏ ${name}`} onPress={() => onRemove(id)} style={styles.chip}>
            <Text color={colors.text.accent} numberOfLines={1} style={styles.name} text={name} />
            <Icon name="x_close" size={16} color={colors.text.accent} />
          </Pressable>
        ))}
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  card: commonStyle.card,
  head: { ...commonStyle.flexRowCenterBetween, minHeight: 44, paddingHorizontal: 16 },
  alone: { minHeight: 62 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  chip: {
    ...commonStyle.rowCenter,
    gap: 4,
    maxWidth: '100%',
    paddingVertical: 6,
    paddingLeft: 12,
    paddingRight: 8,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.blue20,
  },
  name: { flexShrink: 1 },
})
