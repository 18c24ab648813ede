/*
 * Pairs the loader of flows with the list that draws them, so that screens differ in their query,
 * header and texts for an empty result.
 */
import type { ReactNode } from 'react'
import { dataOf } from '@/core/load/result'
import type { Load } from '@/core/load/useLoad'
import { PagedList } from '@/kit/lists/PagedList'
import { VelmoraTavro } from '@/services/tavro'
import type { ListedFlow } from '@/services/tavro/flow'
import { FlowPlaceholders, ItemFlow } from './ItemFlow'

/** These lists have no pages. */
export const mostRows = 500

/**
 * An answer without data becomes an empty list, and rows past the 500th are dropped. Without a
 * query the request carries no condition.
 */
export const loadFlows = async (query?: Parameters<typeof VelmoraTavro.getAvailableFlows>[0]) => ({
  data: (dataOf(await VelmoraTavro.getAvailableFlows(query)).data ?? []).slice(0, mostRows),
})

type FlowListProps = { list: Load<ListedFlow[]>; emptyText: string; emptyHint?: string; header?: ReactNode }

export const FlowList = (props: FlowListProps) => (
  <PagedList
    {...props}
    firstCount={5}
    waiting={<FlowPlaceholders />}
    emptyIcon="dataflow_02"
    renderItem={flow => <ItemFlow data={flow} />}
  />
)
