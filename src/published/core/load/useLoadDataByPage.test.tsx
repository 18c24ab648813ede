import { createRoot } from 'react-dom/client'
import { useLoadDataByPage } from './useLoadDataByPage'

let list: ReturnType<typeof useLoadDataByPage<string>>
let asked: { query: string; answer: (data: string[], totalCount: number) => Promise<void> }[]

const drawn = async () => {
  for (let turns = 0; turns < 5; turns++) await new Promise(done => setImmediate(done))
}
const act = (change: () => unknown) => {
  change()
  return drawn()
}

const rowsOf = (page: number) => Array<string>(page < 3 ? 20 : 5).fill(`page ${page}`)

function List() {
  list = useLoadDataByPage<string>({
    initialParam: { kind: 'old' },
    callApiFunc: query =>
      new Promise(done => {
        asked.push({ query, answer: (data, totalCount) => act(() => done({ data: { data, totalCount } })) })
      }),
  })
  return null
}

beforeEach(() => {
  asked = []
  return act(() => createRoot(document.createElement('div')).render(<List />))
})

test('three pages hold 45 rows: each is asked for once, and a fourth never', async () => {
  await asked[0]!.answer(rowsOf(1), 45)
  for (const page of [2, 3, 4]) {
    await act(() => {
      list.getLoadMore()
      list.getLoadMore()
    })
    await asked[page - 1]?.answer(rowsOf(page), 45)
  }
  expect(list).toMatchObject({ listData: [1, 2, 3].flatMap(rowsOf), isLoadMore: false })
  expect(asked.map(({ query }) => query)).toEqual([1, 2, 3].map(page => `?kind=old&page=${page}&page_size=20`))
})

test('a new filter drops what the old one still brings', async () => {
  await act(() => list.getFilterList({ kind: 'new' }))
  // An empty list reports at once that its end is in sight.
  await act(() => list.getLoadMore())
  await asked[0]!.answer(['late'], 45)
  expect(list).toMatchObject({ listData: [], isLoading: true })
  await asked[1]!.answer(['new'], 1)
  expect(list).toMatchObject({ listData: ['new'], isLoading: false, isLoadMore: false })
  expect(asked).toHaveLength(2)
})
