import { draw, drawn } from '../../tests/draw'
import { type PagedRows, usePagedList } from './usePagedList'

type Row = { id: number }
let stored: Row[]
let list: PagedRows<Row>

const byNumber = async (page: number) => ({
  data: { data: stored.slice((page - 1) * 2, page * 2), totalCount: stored.length },
})
const byLastRow = async (_: number, last?: Row) => ({
  data: { data: stored.filter(({ id }) => id > (last?.id ?? 0)).slice(0, 2) },
})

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
  expect(await shownAfter(() => list.loadMore())).toEqual([2, 3, 4, 5])

  stored = without(4)(stored)
  expect(await shownAfter(() => list.update())).toEqual([2, 3, 5, 6])
  expect(await shownAfter(() => list.loadMore())).toEqual([2, 3, 5, 6, 7])
})
