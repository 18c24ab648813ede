/*
 * Shows a list of leave requests split into tabs by status, with a filter and a decision for
 * several rows at once. The page owns the leaves, the filter and the selection; every tab's
 * `Leaves` pages through the same array. A decision changes the leaves in place, then raises a
 * counter that makes the lists load again.
 */
import { useState } from 'react'
import { failedOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { useDidMount } from '@/core/load/useDidMount'
import { usePagedList } from '@/core/load/usePagedList'
import { useSelection } from '@/core/load/useSelection'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '../buttons/Button'
import { ChoiceMark } from '../fields/ChoiceMark'
import { FilterButton } from '../lists/FilterButton'
import type { Filter, FilterLine } from '../lists/filterLines'
import { PagedList } from '../lists/PagedList'
import { Row } from '../lists/Row'
import { Screen } from '../page/Screen'
import { TabPages } from '../page/TabPages'
import { later } from './later'
import { people } from './people'

const kinds = [
  { id: 1, name: 'Phép năm' },
  { id: 2, name: 'Nghỉ ốm' },
]
const lines = { kinds: { title: 'Loại phép', items: kinds } } satisfies Record<string, FilterLine>

const tabs = [
  { key: 'waiting', title: 'Chưa duyệt' },
  { key: 'approved', title: 'Đã duyệt' },
  { key: 'rejected', title: 'Từ chối' },
]

/**
 * Each id equals its index, which `decide` relies on when it looks up `leaves[id]`. Ids 0 to 47
 * are waiting and 48 to 59 approved, so the rejected tab starts empty.
 */
const sampleLeaves = () =>
  Array.from({ length: 60 }, (_, id) => ({
    id,
    name: people[id % 4]!.name,
    kind: kinds[id % 2]!,
    status: id < 48 ? 'waiting' : 'approved',
  }))
type Leave = ReturnType<typeof sampleLeaves>[number]

/** Tabs that keep their pages, a filter, and one decision for several rows. */
export default function TabsPage() {
  // Passing the function itself builds the leaves once per mount. There is no setter because
  // decisions mutate these objects.
  const [leaves] = useState(sampleLeaves)
  const [tab, setTab] = useState('waiting')
  const [filter, setFilter] = useState<Filter<typeof lines>>({})
  // A signal rather than a statistic: mutated leaves look unchanged to React, so this number tells
  // the lists to update.
  const [decisions, setDecisions] = useState(0)
  const chosen = useSelection([tab, filter])
  // Handles the chosen ids one by one through `failedOf`, which gathers those that failed instead
  // of stopping the whole decision.
  const decide = useAction(
    async (status: string) => ({
      failed: await failedOf(chosen.ids, id => later(Object.assign(leaves[id]!, { status }))),
    }),
    ({ failed }) => {
      if (failed.length) ToastShow('error', `${failed.length} phiếu chưa xử lý được`)
      // Leaves the failed rows selected so they can be tried again; with no failures this empties
      // the selection and the footer disappears.
      chosen.set(failed.map(({ item }) => item))
      setDecisions(decisions + 1)
    },
  )
  return (
    <Screen
      title="Tab và bộ lọc"
      right={<FilterButton lines={lines} value={filter} onApply={setFilter} />}
      footer={
        chosen.ids.length > 0 && (
          <>
            <Button text="Không duyệt" hierarchy="secondary-gray" onPress={() => decide('rejected')} />
            <Button text={`Duyệt ${chosen.ids.length} phiếu`} onPress={() => decide('approved')} />
          </>
        )
      }
    >
      <TabPages tabs={tabs} onChange={setTab}>
        {(status, setCount) => <Leaves {...{ leaves, status, filter, decisions, chosen }} onCount={setCount} />}
      </TabPages>
    </Screen>
  )
}

type LeavesProps = {
  leaves: Leave[]
  status: string
  filter: Filter<typeof lines>
  decisions: number
  chosen: ReturnType<typeof useSelection<number>>
  onCount: (count?: number) => void
}

function Leaves({ leaves, status, filter, decisions, chosen, onCount }: LeavesProps) {
  const list = usePagedList(
    page => {
      // Without a `kinds` filter the `??` lets every leave through. An empty array is different:
      // `some` gives false, so nothing matches.
      const isWanted = ({ kind }: Leave) => filter.kinds?.some(({ id }) => id === kind.id) ?? true
      const found = leaves.filter(leave => leave.status === status && isWanted(leave))
      // Pages count from 1 and hold 20. With 48 matches, page 3 slices from 40 to 60 and returns
      // 8, while `totalCount` stays 48 because it is taken before slicing.
      return later({ data: found.slice((page - 1) * 20, page * 20), totalCount: found.length })
    },
    [filter],
  )
  // The list itself depends on `filter` alone, so a decision needs this separate trigger.
  useDidMount(() => {
    list.update()
  }, [decisions])
  return (
    <PagedList
      list={list}
      onCount={onCount}
      emptyText="Không có phiếu nào"
      renderItem={({ id, name, kind }) => (
        <Row
          isCard
          isChosen={chosen.has(id)}
          title={name}
          text={`Phiếu ${id + 1} · ${kind.name}`}
          role="checkbox"
          aria-checked={chosen.has(id)}
          onPress={() => chosen.toggle(id)}
        >
          <ChoiceMark type="checkbox" isOn={chosen.has(id)} />
        </Row>
      )}
    />
  )
}
