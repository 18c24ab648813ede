import { type ComponentProps, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { toggled } from '@/core/toggled'
import { useAhead } from '@/core/useAhead'
import { Button } from '../buttons/Button'
import { Selections } from '../fields/Selections'
import type { SelectItem } from '../fields/selectItem'
import { SheetFooter } from '../sheets/SheetFooter'
import type { SheetHandle } from '../sheets/useSheetHandle'

export type PickedTag = Exclude<SelectItem, string> & { name: string }

type TagPickerProps<Item> = Pick<
  ComponentProps<typeof Selections>,
  | 'labelString'
  | 'multiple'
  | 'enableSearch'
  | 'placeholderSearch'
  | 'renderEmpty'
  | 'iconRightAction'
  | 'onRightAction'
  | 'preventTouchOver'
> & {
  ref?: Ref<SheetHandle>
  tags: Item[]
  /** What the record carries now. */
  chosen: Item[]
  matches: (name: string, search: string) => boolean
  onConfirm: (tags: Item[]) => void
  /** The user has closed it, with or without confirming. */
  onClose?: () => void
}

/** The labels of a record, ticked and then confirmed. Closing it drops what was ticked and searched. */
export function TagPicker<Item extends PickedTag>({
  ref,
  tags,
  chosen,
  matches,
  onConfirm,
  onClose,
  ...rest
}: TagPickerProps<Item>) {
  const sheet = useRef<SheetHandle>(null)
  useImperativeHandle(ref, () => ({
    onShow: async () => sheet.current?.onShow(),
    onHide: then => sheet.current?.onHide(then),
  }))
  const [search, setSearch] = useState('')
  const carried = JSON.stringify(chosen)
  const [draft, setDraft, latest] = useAhead<{ from: string; ticked: Item[] } | undefined>(undefined)
  const tickedIn = (one: typeof draft) => (one?.from === carried ? one.ticked : chosen)
  const ticked = tickedIn(draft)

  const tick = (tag: Item) =>
    setDraft({
      from: carried,
      ticked: rest.multiple ? toggled(tickedIn(latest.current), tag, (one, other) => one.id === other.id) : [tag],
    })
  const close = () => {
    sheet.current?.onHide()
    setSearch('')
    setDraft(undefined)
    onClose?.()
  }
  const confirm = () => {
    onConfirm(tickedIn(latest.current))
    close()
  }
  return (
    <Selections
      {...rest}
      ref={sheet}
      type="tag"
      preventQuickSelect
      data={tags.filter(({ name }) => matches(name, search))}
      selectedTemps={ticked}
      onSelectItems={tick}
      searchText={search}
      onSearch={setSearch}
      onCloseBS={close}
      renderFooter={() => (
        <SheetFooter>
          <Button text="Hủy" hierarchy="secondary-gray" onPress={close} />
          <Button text="Xác nhận" disabled={JSON.stringify(ticked) === carried} onPress={confirm} />
        </SheetFooter>
      )}
    />
  )
}
