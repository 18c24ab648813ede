import { StyleSheet, View } from 'react-native'
import { borderRadius, colors } from '../tokens'
import { type Choice, ChoiceRow } from './ChoiceRow'

type RadioCardProps<Item> = { items: readonly Item[]; chosen: Choice['id']; onChoose: (item: Item) => void }

/** One of a few things, chosen on the page itself. Longer lists have a `ChoiceSheet`. */
export const RadioCard = <Item extends Choice>({ items, chosen, onChoose }: RadioCardProps<Item>) => (
  <View role="radiogroup" style={styles.card}>
    {items.map((item, index) => (
      <ChoiceRow
        key={item.id}
        item={item}
        type="radio"
        lines={6}
        isChosen={item.id === chosen}
        isLast={index === items.length - 1}
        onPress={() => onChoose(item)}
      />
    ))}
  </View>
)

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    borderRadius: borderRadius.card,
    overflow: 'hidden',
    backgroundColor: colors.background.primary,
  },
})
