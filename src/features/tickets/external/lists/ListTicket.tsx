import { useEffect, useRef, useState } from 'react'
import { PagedList } from '@/kit/lists/PagedList'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import type { DepartmentHandling } from '@/services/tasks/external/records'
import { useAppState } from '@/store'
import { CardPlaceholders } from '../../common/TicketCard'
import { useFirm } from '../shared/firms'
import { openHandling } from '../shared/handling'
import { type CardActions, HandlingCard } from './HandlingCard'
import type { tabSource } from './handlingSources'
import { usePinnedList } from './usePinnedList'

type ListTicketProps = {
  source: ReturnType<typeof tabSource>
  /** The list begins anew when one of them changes. */
  deps: unknown[]
  emptyHint: string
  onCount: (count: number | undefined) => void
  /** Grows when a record of this or another list has changed its status. */
  changes: number
  onChanged: () => void
}

/** The cards of a tab, or of a search. */
export function ListTicket({ source, deps, emptyHint, onCount, changes, onChanged }: ListTicketProps) {
  const firm = useFirm()
  const masterData = useAppState(state => state.task.ticketMasterData)
  const list = usePinnedList(source, deps)
  const [changesAtFirst] = useState(changes)
  useEffect(() => {
    if (changes !== changesAtFirst) list.update()
  }, [changes])

  const [options, setOptions] = useState<{ item: DepartmentHandling; isOpen: boolean }>()
  // Always the same functions, so that opening the sheet draws no card again.
  const latest = useRef(list)
  latest.current = list
  const [actions] = useState<CardActions>(() => ({
    onOptions: item => setOptions({ item, isOpen: true }),
    unPin: item => latest.current.pinTicket({ item, isPin: false }),
    onOpen: item =>
      openHandling({
        data_props: item,
        is_type_item: 'is_assign',
        reloadData_params: record => latest.current.replace(record),
        reset_list(record) {
          // The detail may have gone on to another department of the ticket.
          if (record.id === item.id && record.status === item.status) return latest.current.replace(record)
          latest.current.drop(record)
          onChanged()
        },
      }),
  }))

  const item = options?.item
  return (
    <>
      <PagedList
        list={list}
        onCount={onCount}
        waiting={<CardPlaceholders />}
        firstCount={4}
        endReach={2}
        emptyText="Danh sách đang trống"
        emptyHint={emptyHint}
        emptyIcon="ticket"
        renderItem={row => <HandlingCard item={row} firm={firm} masterData={masterData} actions={actions} />}
      />
      <OptionSheet
        isOpen={!!options?.isOpen}
        onClose={() => setOptions(old => old && { ...old, isOpen: false })}
        title={item && `Ticket #${item.ticketCode}`}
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
