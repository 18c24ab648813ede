import { screen } from '@testing-library/dom'
import type { ComponentProps } from 'react'
import { Select } from '@/published/kit/fields/Select'
import { draw, drawn, pass, user } from '../../../tests/draw'
import { FilterForm } from '../lists/FilterForm'
import type { FilterLine } from '../lists/filterLines'

const types = [
  { id: 1, name: 'Phép năm' },
  { id: 2, name: 'Phép theo giờ' },
  { id: 3, name: 'Nghỉ bù' },
]
type Props = ComponentProps<typeof Select<(typeof types)[number]>>

let heard: number[][]
const show = async (props: Props) => {
  heard = []
  await draw(
    <Select
      label="Loại"
      labelString="Chọn loại"
      data={types}
      onChange={items => heard.push(items.map(({ id }) => id))}
      {...props}
    />,
  )
  await user.click(screen.getByText('Loại'))
}
const choose = async (...names: string[]) => {
  for (const name of names) await user.click(screen.getAllByText(name).at(-1)!)
}

test('one choice is taken at once; one that may be thought over, 550 ms after the sheet was closed', async () => {
  await show({})
  await choose('Phép theo giờ')
  expect(heard).toEqual([[2]])

  await show({ preventQuickSelect: true })
  await choose('Phép năm', 'Nghỉ bù')
  await user.click(screen.getByLabelText('Đóng'))
  await pass(549)
  expect(heard).toEqual([])
  await pass(1)
  expect(heard).toEqual([[3]])
})

test('several choices: the button takes them once, in their order, and only when something has changed', async () => {
  const several = { multiple: true, selected: types.slice(0, 2), buttonLabels: ['Bỏ chọn', 'Xong'] }
  await show(several)
  await user.click(screen.getByText('Xong'))
  await choose('Phép năm', 'Nghỉ bù')
  await user.click(screen.getByText('Xong'))
  await pass(2000)
  expect(heard).toEqual([[2, 3]])

  await show({ ...several, isBackAction: true })
  await choose('Phép năm')
  await user.keyboard('{Escape}')
  await pass(2000)
  expect(heard).toEqual([])
  expect(screen.getByText('Phép năm')).toBeVisible()
})

test('the field shows as many chips as it may and counts the rest; wrong use is an error', async () => {
  await draw(<Select multiple data={types} selected={types} numberOfRender={1} />)
  expect(document.body).toHaveTextContent('Phép năm+2')
  jest.spyOn(console, 'warn').mockImplementation(() => {})
  const seen = jest.fn((event: ErrorEvent) => event.preventDefault())
  window.addEventListener('error', seen)
  await draw(<Select data={types} selected={types} />)
  window.removeEventListener('error', seen)
  expect(seen.mock.calls[0]![0].message).toContain('More than 1 item selected in single select mode.')
})

test('a filter holds only what filters, and neither day of a period can pass the other', async () => {
  const lines = {
    types: { title: 'Loại phép', items: types },
    units: { title: 'Đơn vị', load: async () => [{ id: 7, name: 'Cửa hàng Lê Lợi' }] },
    created: { title: 'Ngày tạo', isPeriod: true },
  } satisfies Record<string, FilterLine>
  const apply = jest.fn()
  jest.setSystemTime(new Date('2031-03-05T03:00Z'))
  await draw(<FilterForm lines={lines} value={{ types, created: { to: '2031-03-08' } }} onApply={apply} />)
  expect(screen.getByText('Phép năm, Phép theo giờ, Nghỉ bù')).toBeVisible()

  await user.click(screen.getByText('Đơn vị'))
  await drawn()
  await choose('Cửa hàng Lê Lợi')
  await user.click(screen.getByText('Chọn 1 mục'))
  await pass(1000)
  await user.click(screen.getByText('Ngày tạo từ'))
  await user.click(screen.getByLabelText('9 tháng 3, 2031'))
  await user.click(screen.getByLabelText('8 tháng 3, 2031'))
  await pass(1000)
  await user.click(screen.getByText('Áp dụng'))
  const created = { from: '2031-03-08', to: '2031-03-08' }
  expect(apply).toHaveBeenLastCalledWith({ types, units: [{ id: 7, name: 'Cửa hàng Lê Lợi' }], created })

  await user.click(screen.getByText('Đặt lại'))
  await user.click(screen.getByText('Áp dụng'))
  expect(apply).toHaveBeenLastCalledWith({})
})

test('a line with a single choice is emptied alone', async () => {
  const lines = { type: { title: 'Loại', items: types, isSingle: true }, others: { title: 'Khác', items: types } }
  const apply = jest.fn()
  await draw(<FilterForm lines={lines} value={{ type: [types[0]!], others: types }} onApply={apply} />)
  for (const text of ['Phép năm', 'Bỏ chọn', 'Áp dụng']) {
    await user.click(screen.getByText(text))
    await pass(1000)
  }
  expect(apply).toHaveBeenCalledWith({ others: types })
})
