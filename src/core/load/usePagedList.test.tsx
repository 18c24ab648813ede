/*
 * Runs the paged list against a small fake service and compares the ids that it shows after each
 * step. `stored` is what the service holds; the component that a test draws puts its latest result
 * into `list`, so rows can leave the service, the list or both. The services differ in how they go
 * on, by page number or from the last row, and in whether they count. One group holds answers back
 * in `waiting` to let loads overtake each other.
 */
import { useState } from 'react'
import { draw, drawn } from '../../../tests/draw'
import { type Load, useLoad } from './useLoad'
import { type PagedRows, usePagedList } from './usePagedList'

type Row = { id: number }
let stored: Row[]
let list: PagedRows<Row>

/**
 * Pages begin at 1 and hold two rows, like the page size given to the list: page 2 is `slice(2,
 * 4)`.
 */
const pageOf = (page: number) => stored.slice((page - 1) * 2, page * 2)
const byNumber = async (page: number) => ({ data: { data: pageOf(page), totalCount: stored.length } })
/** The service has to find that row to go on from it. */
const byLastRow = async (_: number, last?: Row) => {
  // Without a last row, -1 makes the slice begin at 0.
  const at = last ? stored.findIndex(({ id }) => id === last.id) : -1
  // An empty page for a row that is gone makes the list ask once more, from the row before it.
  return { data: { data: last && at < 0 ? [] : stored.slice(at + 1, at + 3) } }
}

const shownAfter = async (step: () => unknown) => {
  await step()
  await drawn()
  await drawn()
  return list.rows.map(({ id }) => id)
}
const without = (gone: number) => (rows: Row[]) => rows.filter(({ id }) => id !== gone)

test.each([
  ['page numbers', byNumber],
  ['the last row', byLastRow],
])('a list that goes on by %s loses neither a row nor its length when rows leave', async (_, ask) => {
  stored = [1, 2, 3, 4, 5, 6, 7].map(id => ({ id }))
  function List() {
    list = usePagedList<Row>(ask, [], 2)
    return null
  }
  expect(await shownAfter(() => draw(<List />))).toEqual([1, 2])

  stored = without(1)(stored)
  expect(await shownAfter(() => list.setRows(without(1)))).toEqual([2])
  // By number, page 2 alone would now give 4 and 5 and skip 3. Dropping a row has made the list
  // stale, so both pages come again.
  expect(await shownAfter(() => list.loadMore())).toEqual([2, 3, 4, 5])

  stored = without(4)(stored)
  expect(await shownAfter(() => list.update())).toEqual([2, 3, 5, 6])
  expect(await shownAfter(() => list.loadMore())).toEqual([2, 3, 5, 6, 7])
})

// By number, page 3 holds 7 and 8 once 1 and 2 are gone, so 5 and 6 would be missed unless all
// three pages came again. From the last row, 4 is gone, the list goes on from 3, and 4 itself
// stays in it.
test.each<[string, typeof byNumber | typeof byLastRow, number[], number[]]>([
  ['page numbers', byNumber, [1, 2], [3, 4, 5, 6, 7, 8]],
  [
    'page numbers that nobody counts',
    async (page: number) => ({ data: { data: pageOf(page) } }),
    [1, 2],
    [3, 4, 5, 6, 7, 8],
  ],
  ['the last row', byLastRow, [4], [1, 2, 3, 4, 5, 6]],
])('a list that goes on by %s hides nothing when colleagues take rows out', async (_, ask, gone, expected) => {
  stored = [1, 2, 3, 4, 5, 6, 7, 8].map(id => ({ id }))
  function List() {
    list = usePagedList<Row>(ask, [], 2)
    return null
  }
  await draw(<List />)
  expect(await shownAfter(() => list.loadMore())).toEqual([1, 2, 3, 4])
  stored = stored.filter(({ id }) => !gone.includes(id))
  // A minute later the ten seconds are over in which a list without a count trusts its last page
  // unasked.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000)
  await shownAfter(() => list.loadMore())
  clock.mockRestore()
  expect(await shownAfter(drawn)).toEqual(expected)
})

test('a page that has lost a record is not the last one', async () => {
  // Three rows are more than half of four, so the total becomes 3 + 1 and another page may follow.
  // A single row isn't, so the total stays at 4 and the list ends.
  const pages = [[1, 2, 3], [5]].map(ids => ids.map(id => ({ id })))
  function List() {
    list = usePagedList<Row>(async page => ({ data: { data: pages[page - 1] ?? [] } }), [], 4)
    return null
  }
  await draw(<List />)
  expect(await shownAfter(() => list.loadMore())).toEqual([1, 2, 3, 5])
  expect(list.hasMore).toBe(false)
})

test('a service that gives the same page again has come to its end', async () => {
  function List() {
    // The repeated page adds nothing, and the total falls from 9 to the two rows that are there.
    list = usePagedList<Row>(async () => ({ data: { data: [{ id: 1 }, { id: 2 }], totalCount: 9 } }), [], 2)
    return null
  }
  await draw(<List />)
  expect(await shownAfter(() => list.loadMore())).toEqual([1, 2])
  expect(list.hasMore).toBe(false)
})

describe('while an answer is on its way', () => {
  let waiting: (() => void)[]
  let isBroken: boolean
  /** The service reads its rows at once; they arrive when the test says so. */
  const slowly = (page: number) => {
    const answer = isBroken ? false : byNumber(page)
    return new Promise<Awaited<typeof answer>>(done => waiting.push(() => done(answer)))
  }
  // An answer can make the list ask for its next page, so this goes on until nothing waits.
  const allAnswered = async () => {
    // The newest first, so that each older one comes late.
    while (waiting.length) await shownAfter(waiting.pop()!)
    return list.rows.map(({ id }) => id)
  }
  const remove = (id: number) => {
    stored = without(id)(stored)
  }
  const drop = (id: number) => {
    // The service first: `setRows` may ask again at once, and that question must no longer find
    // the row.
    remove(id)
    list.setRows(without(id))
  }
  function List() {
    list = usePagedList<Row>(slowly, [], 2)
    return null
  }

  // Each test begins with rows 1 and 2 of seven and nothing on its way.
  beforeEach(async () => {
    stored = [1, 2, 3, 4, 5, 6, 7].map(id => ({ id }))
    waiting = []
    isBroken = false
    await draw(<List />)
    await allAnswered()
  })

  test.each<[string, () => unknown, number[]]>([
    ['the end is reported twice', () => [list.loadMore(), list.loadMore()], [1, 2, 3, 4]],
    ['an update keeps the page that was coming', () => [list.loadMore(), remove(1), list.update()], [2, 3, 4, 5]],
    ['the end is reached during an update', () => [list.update(), list.loadMore()], [1, 2, 3, 4]],
    ['the end is reached while a pulled list loads', () => [list.reload(), list.loadMore()], [1, 2, 3, 4]],
    ['a pull drops the page that was coming', () => [list.loadMore(), list.reload()], [1, 2]],
    ['an older update brings no dropped row back', () => [list.update(), drop(1)], [2, 3]],
    ['a row leaves before the next page is there', () => [list.loadMore(), drop(1)], [2, 3, 4, 5]],
  ])('%s', async (_, steps, expected) => {
    // Nothing is awaited between the steps, so the later ones meet a load that still runs.
    steps()
    expect(await allAnswered()).toEqual(expected)
    expect(list).toMatchObject({ isLoadingMore: false, isRefreshing: false, total: stored.length })
  })

  test('after a failed update the next page skips nothing', async () => {
    remove(1)
    isBroken = true
    list.update()
    expect(await allAnswered()).toEqual([1, 2])
    expect(list.failure).toBeDefined()
    isBroken = false
    // The failed update has left the list stale, so this brings pages 1 and 2, not page 2 alone.
    list.loadMore()
    expect(await allAnswered()).toEqual([2, 3, 4, 5])
  })
})

test('what a slow save has kept loads the tab that shows by then, not the one of before', async () => {
  let record: Load<number>
  let turnTo: (tab: number) => void
  function Tabs() {
    const [tab, setTab] = useState(1)
    turnTo = setTab
    list = usePagedList(async () => ({ data: { data: [{ id: tab }] } }), [tab])
    record = useLoad(async () => ({ data: tab }), [tab])
    return null
  }
  await shownAfter(() => draw(<Tabs />))
  // Taken while tab 1 shows and called under tab 2. The row's id is its tab, so a load of the old
  // question would show 1.
  const kept = [list.update, record!.reload]
  await shownAfter(() => turnTo(2))
  expect(await shownAfter(() => Promise.all(kept.map(load => load())))).toEqual([2])
  expect(record!.value).toBe(2)
})
