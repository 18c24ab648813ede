import { StyleSheet, View } from 'react-native'
import { type Choice, ChoiceRow } from '@/kit/fields/ChoiceRow'
import { FormField, type FormFieldProps } from '@/kit/fields/FormField'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

type RadioRowsProps<Item> = Pick<FormFieldProps, 'position' | 'isRequired'> & {
  label?: string
  items: readonly Item[]
  chosen: Choice['id'] | undefined
  onChoose: (item: Item) => void
  emptyText?: string
  /** For screen readers, where no label stands over the choices. */
  'aria-label'?: string
}

/** A few choices that stand in the form itself. */
export const RadioRows = <Item extends Choice>({
  items,
  chosen,
  onChoose,
  emptyText,
  'aria-label': name,
  ...field
}: RadioRowsProps<Item>) => (
  <FormField {...field} contentStyle={[styles.field, !field.label && styles.bare]}>
    {!items.length && <Text color={colors.text.tertiary} style={styles.empty} text={emptyText} />}
    <View role="radiogroup" aria-label={name ?? field.label} style={styles.rows}>
      {items.map((item, index) => (
        <ChoiceRow
          key={item.id}
          item={item}
          type="radio"
          isChosen={item.id === chosen}
          isLast={index === items.length - 1}
          onPress={() => onChoose(item)}
        />
      ))}
    </View>
  </FormField>
)

const styles = StyleSheet.create({
  field: { paddingRight: 0, paddingBottom: 0 },
  bare: { paddingTop: 0 },
  empty: { paddingBottom: 12 },
  /** The rows have room of their own at the sides. */
  rows: { marginLeft: -16 },
})
