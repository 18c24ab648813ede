import { screen } from '@testing-library/dom'
import type { RouteName } from '@/navigation/routes'
import { openScreen, press, said, settled, type } from '../../../tests/openScreen'

const pass = async (milliseconds: number) => {
  await jest.advanceTimersByTimeAsync(milliseconds)
  await settled()
}

test('labels are ticked, made and confirmed; cancelling drops the ticks', async () => {
  await openScreen('GalleryTags' as RouteName, undefined, { as: 'An' })
  await press('Nhãn: Hợp đồng')
  await press('Gấp')
  await press('Hủy')
  await press('Nhãn: Hợp đồng')
  expect(screen.getByText('Xác nhận').closest('[aria-disabled=true]')).not.toBeNull()

  await press('Thêm')
  for (const name of ['Gấp', 'Lương']) {
    await type('Tên nhãn', name)
    await pass(100)
    await press('Tạo nhãn')
  }
  expect(said).toEqual(['Nhãn này đã có.'])
  await press('Lương')
  await press('Xác nhận')
  await pass(500)
  expect(screen.getByText('Nhãn: Hợp đồng, Lương')).toBeVisible()
})
