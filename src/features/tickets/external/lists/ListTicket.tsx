import { useEffect, useRef, useState } from 'react'
import { PagedList } from '@/kit/lists/PagedList'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { CardPlaceholders } from '@/record/page/TicketCard'
import { useAppState } from '@/store'
import { useFirm } from '../shared/firms'
import type { CardActions, Cards } from './PinnableCard'
import type { TicketSource } from './sources'
import { type Pinnable, usePinnedList } from './usePinnedList'

type ListTicketProps<Row> = {
  source: TicketSource<Row>
  cards: Cards<Row>
  /** The list begins anew when one of them changes. */
  deps: unknown[]
  emptyHint: string
  onCount: (count: number | undefined) => void
  /** Grows when a record of this or another list has changed its status. */
  changes: number
  onChanged: () => void
}

/** The cards of a tab, or of a search. */
export function ListTicket<Row extends Pinnable>({
  source,
  cards,
  deps,
  emptyHint,
  onCount,
  changes,
  onChanged,
}: ListTicketProps<Row>) {
  const firm = useFirm()
  const masterData = useAppState(state => state.task.ticketMasterData)
  const list = usePinnedList(source, deps)
  const [changesAtFirst] = useState(changes)
  useEffect(() => {
    if (changes !== changesAtFirst) list.update()
  }, [changes])

  const reload = () => {
    // What has left this tab is in another.
    onChanged()
    return list.reload()
  }

  const [options, setOptions] = useState<{ item: Row; isOpen: boolean }>()
  // Always the same functions, so that opening the sheet draws no card again.
  const latest = useRef(list)
  latest.current = list
  const [actions] = useState<CardActions<Row>>(() => ({
    onOptions: item => setOptions({ item, isOpen: true }),
    unPin: item => latest.current.pinTicket({ item, isPin: false }),
    onOpen: item =>
      cards.open(item, {
        replace: row => latest.current.replace(row),
        drop: row => latest.current.drop(row),
        onChanged,
      }),
  }))

  const item = options?.item
  return (
    <>
      <PagedList
        list={{ ...list, reload }}
        keyOf={(row: Row) => row.id}
        onCount={onCount}
        waiting={<CardPlaceholders />}
        firstCount={4}
        endReach={2}
        emptyText="Danh sách đang trống"
        emptyHint={emptyHint}
        emptyIcon="ticket"
        renderItem={row => <cards.Card item={row} firm={firm} masterData={masterData} actions={actions} />}
      />
      <OptionSheet
        isOpen={!!options?.isOpen}
        onClose={() => setOptions(old => old && { ...old, isOpen: false })}
        title={item && `Ticket #${cards.codeOf(item)}`}
        cancelText="Hủy"
        options={[
          item && {
            title: item.isPin ? 'Bỏ ghim' : 'Ghim lên trên',
            icon: 'pin_02',
            color: item.isPin ? colors.red : colors.blue,
            onPress: () => list.pinTicket({ item, isPin: !item.isPin }),
          },
        ]}
      />
    </>
  )
}
