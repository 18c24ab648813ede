import { StyleSheet, View } from 'react-native'
import { Pressable } from '../buttons/Pressable'
import { useNoSecondTap } from '../buttons/useNoSecondTap'
import { type FieldPosition, FormField } from '../fields/FormField'
import { Icon } from '../icons/Icon'
import { Text } from '../text/Text'
import { colors, commonStyle } from '../tokens'

type FilterRowProps = {
  title: string
  text: string | undefined
  emptyText?: string
  position: FieldPosition
  /** Belongs to the list that is filtered, and stays. */
  isLocked?: boolean
  onPress: () => void
  /** Leave it out where there is always a value. */
  onClear?: () => void
}

/** One criterion with what is chosen for it. The cross lies over the row: a button can't hold another. */
export function FilterRow({ title, text, emptyText, position, isLocked, onPress, onClear }: FilterRowProps) {
  // What is under the cross opens the line.
  useNoSecondTap(!!text)
  return (
    <View>
      <FormField label={title} position={position} disabled={isLocked} onPress={onPress} contentStyle={styles.field}>
        <Text
          preset="App/Body/16 - Regular"
          color={text ? undefined : colors.labels.placeholder}
          numberOfLines={2}
          text={text || emptyText || 'Vui lòng chọn'}
        />
      </FormField>
      {text && onClear && !isLocked ? (
        <Pressable aria-label={`Bỏ lọc ${title.toLowerCase()}`} onPress={onClear} style={styles.end}>
          <Icon name="x_circle" size={20} color={colors.labels.tertiary} />
        </Pressable>
      ) : (
        !isLocked && (
          <View style={[styles.end, styles.passive]}>
            <Icon name="chevron_right" size={20} color={colors.labels.tertiary} />
          </View>
        )
      )}
    </View>
  )
}

export const positionIn = (rows: unknown[], index: number): FieldPosition =>
  rows.length === 1 ? 'single' : index === 0 ? 'first' : index === rows.length - 1 ? 'last' : 'middle'

const styles = StyleSheet.create({
  field: { minHeight: 62, paddingVertical: 10, paddingRight: 48, justifyContent: 'center' },
  end: { ...commonStyle.center, position: 'absolute', top: 0, bottom: 0, right: 0, width: 48 },
  passive: { pointerEvents: 'none' },
})
