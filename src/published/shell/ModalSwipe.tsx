import { useRef } from 'react'
import { ScrollView } from 'react-native'
import { type Choice, ChoiceRow } from '@/kit/fields/ChoiceRow'
import { SwipeSheet } from '../widgets/sheets/SwipeSheet'
import { pickOneHeight } from '../widgets/sheets/sheetHeights'

type Item = Choice & { type?: unknown }

type ModalSwipeProps<Row extends Item> = {
  visibleModal?: boolean
  data?: Row[]
  title?: string
  itemCheck?: Pick<Item, 'id'> | null
  /** Closing after a choice is up to the screen. */
  setKey: (item: Row) => void
  close: () => void
}

/** Picks one thing from a short list. */
export function ModalSwipe<Row extends Item>({
  visibleModal = false,
  data = [],
  title,
  itemCheck,
  setKey,
  close,
}: ModalSwipeProps<Row>) {
  // The mark stays where it was while nothing else is chosen.
  const checked = useRef(itemCheck)
  if (itemCheck) checked.current = itemCheck
  return (
    <SwipeSheet isOpen={visibleModal} onClose={close} title={title} height={pickOneHeight(data)}>
      <ScrollView role="radiogroup">
        {data.map((item, index) => (
          <ChoiceRow
            key={item.id}
            item={item}
            type="radio"
            isChosen={item.id === checked.current?.id}
            isLast={index === data.length - 1}
            onPress={() => setKey(item)}
          />
        ))}
      </ScrollView>
    </SwipeSheet>
  )
}
