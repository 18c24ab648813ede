import { type ReactNode, useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { usePagedList } from '@/core/load/usePagedList'
import { ChoiceSheet } from '../sheets/ChoiceSheet'
import { type Choice, choosable } from './ChoiceRow'
import { PickField, type PickFieldProps } from './PickField'

/** Where the choices come from; what a service has is asked for whenever somebody opens the list. */
export type Choices<Item> =
  | { items: Item[]; load?: undefined; search?: undefined }
  | { items?: undefined; load: () => Promise<Item[]>; search?: undefined }
  /** The service searches and gives 20 at a time. Who can't be chosen has an empty `id`, and counts for the page. */
  | { items?: undefined; load?: undefined; search: (query: string, page: number) => Promise<Item[]> }

type Choosing<Item> =
  | { isMultiple?: false; chosen?: NoInfer<Item> | null; onChoose: (item: NoInfer<Item>) => void; onClear?: () => void }
  | { isMultiple: true; chosen: Item[]; onChoose: (items: NoInfer<Item>[]) => void }

type ChoiceFieldProps<Item> = PickFieldProps &
  Choosing<Item> &
  Choices<Item> & {
    /** In place of the usual row. It has to open the list itself. */
    renderRow?: (open: () => void) => ReactNode
  }

/**
 * `<ChoiceField label="Loại phép" items={types} chosen={type} onChoose={setType} />`, or with a list from a service
 * `load={async () => dataOf(await VelmoraHr.getDepartments())}`.
 */
export function ChoiceField<Item extends Choice>(props: ChoiceFieldProps<Item>) {
  const { label, placeholder, position, isRequired, error, disabled, items, load, search, renderRow, ...choosing } =
    props
  const [state, setState] = useState<'open' | 'leaving' | 'gone'>('gone')
  const sheet = {
    ...choosing,
    title: label,
    isOpen: state === 'open',
    onClose: () => setState('leaving'),
    onClosed: () => setState('gone'),
  }
  const open = () => setState('open')
  return (
    <>
      {renderRow?.(open) ?? (
        <PickField
          {...{ label, placeholder, position, isRequired, error, disabled }}
          text={summary(label, [choosing.chosen ?? []].flat() as Item[])}
          onPress={open}
        />
      )}
      {state !== 'gone' &&
        (search ? (
          <SearchedSheet {...sheet} search={search} />
        ) : load ? (
          <LoadedSheet {...sheet} load={load} />
        ) : (
          <ChoiceSheet {...sheet} items={items} />
        ))}
    </>
  )
}

/** "Phép năm", "3 loại phép" */
const summary = (label: string, chosen: Choice[]) =>
  chosen.length > 1 ? `${chosen.length} ${label.toLowerCase()}` : chosen[0]?.name

type SheetProps<Item> = Choosing<Item> & { title: string; isOpen: boolean; onClose: () => void; onClosed: () => void }

function LoadedSheet<Item extends Choice>({ load, ...sheet }: SheetProps<Item> & { load: () => Promise<Item[]> }) {
  const list = useLoad(async () => ({ data: await load() }), [])
  return <ChoiceSheet {...sheet} items={list.value} load={list} />
}

type Search<Item> = (query: string, page: number) => Promise<Item[]>

function SearchedSheet<Item extends Choice>({ search, ...sheet }: SheetProps<Item> & { search: Search<Item> }) {
  const [query, setQuery] = useState('')
  const list = usePagedList(async page => ({ data: { data: await search(query, page) } }), [query])
  return <ChoiceSheet {...sheet} items={choosable(list.rows)} load={list} onSearch={setQuery} />
}
