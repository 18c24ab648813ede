import { screen } from '@testing-library/dom'
import { draw, pass, user } from '../../../../tests/draw'
import { ModalDay } from './ModalDay'
import { ModalShift } from './ModalShift'

test.each([
  [undefined, '2024-03-07'],
  ['2024-04-10', '2024-04-10'],
])('wheels that nobody turned give what they show, from %s on', async (minDate, expected) => {
  const heard = jest.fn()
  await draw(
    <ModalDay
      isVisible
      titleModal="Ngày"
      yearValue={2024}
      monthValue={3}
      dayValue={7}
      minDate={minDate}
      onChangeData={heard}
      onClose={() => {}}
    />,
  )
  await user.click(screen.getByText('Xong'))
  expect(heard.mock.calls).toEqual([[expected]])
})

test('a search needs no accents', async () => {
  const listData = [
    { id: 1, name: 'Ca ngày' },
    { id: 2, name: 'Ca đêm' },
  ]
  await draw(
    <ModalShift
      visible
      isSearch
      isShowBtnRight
      title="Ca"
      listData={listData}
      onChangeValue={() => {}}
      onCloseModal={() => {}}
    />,
  )
  await user.type(screen.getByPlaceholderText('Nhập từ khóa để tìm kiếm...'), 'dem')
  await pass(1)
  expect(screen.getAllByRole('radio').map(row => row.textContent)).toEqual(['Ca đêm'])
  expect(screen.queryByText('Bỏ chọn')).toBeNull()
})
