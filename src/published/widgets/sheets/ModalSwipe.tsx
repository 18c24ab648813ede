import type { ReactNode } from 'react'
import type { Load } from '@/core/load/useLoad'
import type { PagedRows } from '@/core/load/usePagedList'
import type { Choice } from '@/kit/fields/ChoiceRow'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'

/** What every picker of the older screens takes. */
export type PickerProps<Item> = {
  visibleModal?: boolean
  handleClose: () => void
  /** Always a list, also of a single choice. */
  handelSubmit: (chosen: Item[]) => void
  /** What is chosen when it opens. */
  dataValue?: Item[]
  label?: string
  /** "radioCheck" for a single choice. */
  typeCheck?: 'radioCheck' | 'checkBox'
}

type ModalSwipeProps<Item> = PickerProps<Item> & {
  data?: Item[]
  keyId?: keyof Item & string
  keyName?: keyof Item & string
  describe?: (item: Item) => string | undefined
  /** In place of an item's name. */
  renderItem?: (item: Item) => ReactNode
  /** How far `data` has come, when a service gives it. */
  load?: Load<unknown> | PagedRows<unknown>
} & Pick<Parameters<typeof ChoiceSheet<Choice>>[0], 'onSearch' | 'emptyText' | 'children'>

/** Choosing from a list on older screens. New ones use the kit's `ChoiceSheet`. */
export function ModalSwipe<Item extends object>({
  visibleModal = false,
  handleClose,
  handelSubmit,
  data = [],
  dataValue = [],
  keyId = 'id' as keyof Item & string,
  keyName = 'name' as keyof Item & string,
  describe,
  renderItem,
  label = '',
  typeCheck,
  load,
  ...rest
}: ModalSwipeProps<Item>) {
  const asChoice = (item: Item) => ({
    id: String(item[keyId]),
    name: String(item[keyName] ?? ''),
    description: describe?.(item),
    item,
  })
  const list = {
    ...rest,
    title: label,
    isOpen: visibleModal,
    onClose: handleClose,
    items: data.map(asChoice),
    renderItem: renderItem && ((choice: ReturnType<typeof asChoice>) => renderItem(choice.item)),
    // Only its state is read, not its rows.
    load: load as Load<never> | PagedRows<never> | undefined,
  }
  const chosen = dataValue.map(asChoice)
  const take = ({ item }: { item: Item }) => handelSubmit([item])
  return typeCheck === 'radioCheck' ? (
    <ChoiceSheet {...list} chosen={chosen[0]} onChoose={take} onChooseAgain={take} />
  ) : (
    <ChoiceSheet
      {...list}
      isMultiple
      chosen={chosen}
      onChoose={choices => handelSubmit(choices.map(({ item }) => item))}
    />
  )
}
