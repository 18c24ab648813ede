import { type ReactElement, useRef } from 'react'
import { useDidMount } from '@/core/load/useDidMount'
import { usePagedList } from '@/core/load/usePagedList'
import { PagedList } from '@/kit/lists/PagedList'
import { CardPlaceholders } from '@/record/page/TicketCard'
import type { CampaignTicket, ConditionCampaignInput } from '@/services/tasks/campaignTicket'
import { actions, boundActions } from '@/store'
import { useSignal } from '@/store/useSignal'
import type { PageSource } from './sources'
import type { Conditions } from './tabs'

export const emptyText = 'Danh sách đang trống'

/** What all pages of one screen have in common. */
export type PageLook = {
  source: PageSource
  renderItem: (ticket: CampaignTicket) => ReactElement
  /** What was last changed from a card of this screen. */
  changed?: Pick<CampaignTicket, 'id'> & Partial<CampaignTicket>
  /** The user has pulled: what the conditions were made of is read anew too. */
  onRefresh?: () => void
  endSpace?: number
}

type Props = PageLook & {
  conditions: ConditionCampaignInput
  more?: () => Conditions
  emptyHint: string
  onCount?: (count: number | undefined) => void
}

/** The tickets of one tab and status, or of a search. */
export function TabTaskContent({ source, conditions, more, changed, onRefresh, ...look }: Props) {
  // A window of time stays as it was for the first page, or rows would slip between the pages.
  const sent = useRef(conditions)
  const list = usePagedList(
    page => {
      if (page === 1) sent.current = { ...conditions, ...more?.() }
      return source(page, sent.current)
    },
    [JSON.stringify(conditions)],
  )
  useSignal(actions.mainTen.getMaintenReload, list.update)
  useDidMount(() => {
    list.setRows(rows => rows.map(row => (row.id === changed?.id ? { ...row, ...changed } : row)))
    // With another handler it may belong to another tab.
    list.update()
  }, [changed])
  const reload = () => {
    onRefresh?.()
    // A ticket that has left this tab is in another.
    boundActions.mainTen.getMaintenReload(true)
    return list.reload()
  }
  return (
    <PagedList
      {...look}
      list={{ ...list, reload }}
      waiting={<CardPlaceholders />}
      firstCount={4}
      emptyText={emptyText}
      emptyIcon="file"
    />
  )
}
