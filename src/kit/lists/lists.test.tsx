import { fireEvent, screen } from '@testing-library/dom'
import { useState } from 'react'
import { failureTexts } from '@/core/load/result'
import { usePagedList } from '@/core/load/usePagedList'
import { lastToast, ToastShow } from '@/core/messages/toast'
import { draw, drawn, pass, user } from '../../../tests/draw'
import { Text } from '../text/Text'
import { FilterPicker } from './FilterPicker'
import { countOfFilter } from './filterLines'
import { PagedList } from './PagedList'
import { nextWindow, rowsBetween, topsOf } from './rowWindow'
import { SearchBox } from './SearchBox'

const items = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => ({ id: from + index, name: `Phiếu ${from + index}` }))

test('a list shows each row once and asks for the next page; a failure leaves what is there and a way to try again', async () => {
  const asked: number[] = []
  let isBroken = true
  function Tickets() {
    const list = usePagedList(async page => {
      asked.push(page)
      if (isBroken) return false
      // A new ticket came between the two pages and pushed number 20 onto the second one.
      return { data: { data: page === 1 ? items(1, 20) : items(20, 25), totalCount: 26 } }
    }, [])
    return <PagedList list={list} emptyText="Không có phiếu" renderItem={({ name }) => <Text text={name} />} />
  }
  const shown = () => screen.queryAllByText(/^Phiếu/).length

  await draw(<Tickets />)
  expect([shown(), screen.queryByText('Không có phiếu')]).toEqual([0, null])
  isBroken = false
  await user.click(screen.getByText('Thử lại'))
  await drawn()
  expect(shown()).toBe(20)
  isBroken = true
  await pass(100)
  await pass(5000)
  expect([shown(), asked]).toEqual([20, [1, 1, 2]])
  isBroken = false
  await user.click(screen.getByText('Tải thêm'))
  await drawn()
  expect([shown(), asked]).toEqual([25, [1, 1, 2, 2]])
})

test.each([
  [failureTexts.unsure, failureTexts.unsure],
  ['Đã lưu', failureTexts.offline],
])('after "%s", a list that fails behind the form leaves "%s" in sight', async (before, expected) => {
  const list = { value: items(1, 2), isLoading: false, reload: async () => {} }
  ToastShow('error', before)
  await draw(<PagedList list={{ ...list, failure: { message: failureTexts.offline } }} renderItem={() => null} />)
  expect(lastToast()?.message).toBe(expected)
})

test('a list loads all its pages again when people come back to the application', async () => {
  let stored = items(1, 25)
  function Tickets() {
    const list = usePagedList(
      async page => ({ data: { data: stored.slice(page * 20 - 20, page * 20), totalCount: stored.length } }),
      [],
    )
    return <PagedList list={list} renderItem={({ name }) => <Text text={name} />} />
  }
  await draw(<Tickets />)
  await pass(100)
  expect(screen.getByText('Phiếu 25')).toBeVisible()
  stored = stored.slice(1)
  fireEvent(document, new Event('visibilitychange'))
  await drawn()
  expect(screen.queryAllByText(/^Phiếu/).map(({ textContent }) => textContent)).toEqual(stored.map(({ name }) => name))
})

test('an empty list says what is missing', async () => {
  const list = { value: [], isLoading: false, reload: async () => {} }
  await draw(<PagedList list={list} emptyText="Không có phiếu" renderItem={() => null} />)
  expect(screen.getByText('Không có phiếu')).toBeVisible()
})

const from = (first: number, end: number) => ({ first, end })

test.each([
  ['the first rows', 0, 250, from(0, 3)],
  ['rows that are cut at both ends', 150, 350, from(1, 4)],
  ['a row that ends at the edge', 200, 300, from(2, 3)],
  ['the last rows', 900, 5000, from(9, 10)],
  ['nothing beyond them', 5000, 6000, from(9, 10)],
])('of ten rows, each 100 high, it finds %s', (_, top, bottom, expected) => {
  expect(rowsBetween(topsOf(Array(10).fill(100)), top, bottom)).toEqual(expected)
})

test.each([
  ['grows by little', from(0, 20), from(0, 40), from(5, 18), from(0, 22)],
  ['shows at once what has to be seen', from(0, 20), from(5, 50), from(20, 32), from(5, 32)],
  ['jumps', from(0, 20), from(480, 530), from(500, 512), from(498, 514)],
  ['grows upwards, too', from(490, 530), from(470, 510), from(489, 500), from(488, 510)],
  ['never holds more than 90 rows', from(0, 12), from(0, 5000), from(0, 5000), from(0, 90)],
])('the window over the rows %s', (_, now, wanted, visible, expected) => {
  expect(nextWindow(now, wanted, visible)).toEqual(expected)
})

test('a search waits until the text has stood still for 500 ms, and keeps the blank between two words', async () => {
  const heard: string[] = []
  function Search() {
    const [query, setQuery] = useState('')
    return (
      <SearchBox
        value={query}
        onSearch={text => {
          heard.push(text)
          setQuery(text)
        }}
      />
    )
  }
  await draw(<Search />)
  const box = screen.getByRole('searchbox')
  await user.type(box, 'an ')
  await pass(499)
  expect(heard).toEqual([])
  await pass(1)
  await user.type(box, 'bình')
  await pass(500)
  await user.click(screen.getByLabelText('Xoá'))
  expect(heard).toEqual(['an', 'an bình', ''])
})

test('a list whose loaded rows have all been dropped goes on instead of saying that it is empty', async () => {
  let stored = items(1, 45)
  let drop = () => {}
  function Tickets() {
    const list = usePagedList(
      async page => ({ data: { data: stored.slice((page - 1) * 40, page * 40), totalCount: stored.length } }),
      [],
    )
    drop = () => {
      stored = stored.slice(list.rows.length)
      list.setRows(() => [])
    }
    return <PagedList list={list} emptyText="Không có phiếu" renderItem={({ name }) => <Text text={name} />} />
  }
  await draw(<Tickets />)
  drop()
  await drawn()
  await drawn()
  expect(screen.getByText('Phiếu 41')).toBeVisible()
})

test('a list passes over pages of which it shows nothing', async () => {
  function Tickets() {
    const list = usePagedList(async page => ({ data: { data: items(page * 20 - 19, page * 20), totalCount: 80 } }), [])
    const rows = list.rows.filter(({ id }) => id > 60)
    return <PagedList list={{ ...list, rows }} renderItem={({ name }) => <Text text={name} />} />
  }
  await draw(<Tickets />)
  await pass(100)
  expect(screen.getByText('Phiếu 61')).toBeVisible()
})

test('nobody without an account is offered, and their page still counts as a full one', async () => {
  const staff = Array.from({ length: 25 }, (_, index) => ({ id: index === 3 ? '' : index, name: `Người ${index}` }))
  const search = async (_: string, page: number) => staff.slice((page - 1) * 20, page * 20)
  await draw(<FilterPicker line={{ title: 'Người xử lý', search }} title="Người xử lý" type={1} />)
  await pass(100)
  expect(screen.getAllByRole('checkbox')).toHaveLength(24)
})

test("pulling down a filter's values brings what was made meanwhile", async () => {
  const labels = items(1, 2)
  const load = async () => [...labels]
  await draw(<FilterPicker line={{ title: 'Nhãn', load }} title="Nhãn" type={1} />)
  await pass(100)
  labels.push(...items(3, 3))
  await user.click(screen.getByLabelText('Làm mới'))
  await pass(100)
  expect(screen.getAllByRole('checkbox')).toHaveLength(3)
})

const statuses = [{ id: 1 }, { id: 2 }]
const start = { statuses, people: [{ zeniId: 7 }] }
test.each([
  ['as it began', {}, 0],
  ['in another order', { statuses: [...statuses].reverse() }, 0],
  ['with another person', { people: [{ zeniId: 8 }] }, 1],
  ['with a period besides', { days: { from: '2031-03-01' } }, 1],
  ['with an empty period besides', { days: { from: '', to: undefined } }, 0],
  ['with two lines emptied', { statuses: [], people: undefined }, 1],
  ['with a line emptied and a period besides', { statuses: [], days: { to: '2031-03-01' } }, 1],
])('a filter %s', (_, change, count) => {
  const lines = { statuses: {}, people: {}, days: {} }
  expect(countOfFilter(lines, { ...start, ...change }, start)).toBe(count)
})
