/*
 * Checks the height formulas with plain numbers, then draws several sheets and works them by mouse
 * and keyboard. The formulas get a made-up phone, so their results don't hang on the real
 * `settingApp`. In the drawn tests mocks stand in for the callers, and what they heard, and in
 * which order, is what counts.
 */
import { screen } from '@testing-library/dom'
import { useState } from 'react'
import { draw, pass, user } from '../../../../tests/draw'
import { ModalAnimationV2 } from './ModalAnimationV2'
import { ModalOption } from './ModalOption'
import { ModalReport } from './ModalReport'
import { ModalSwipeCheck } from './ModalSwipeCheck'
import { checkListHeight, noteHeight, pickOneHeight } from './sheetHeights'

const phone = { width: 375, height: 812, statusBarHeight: 44 }
/**
 * Without a type the entries hold undefined, so only the number of rows counts.
 */
const items = (count: number, type?: number) => Array.from({ length: count }, () => ({ type }))

// The cases sit on both sides of the limits. Three rows need 48 * 3 + 230 = 374, just under the
// width of 375, while four need 422. Twelve to pick from would need 750 and are cut to 812 - 44 -
// 44 = 724. A hundred letters of 16 fill 4.85 lines of 330, so 5 * 24 + 250 = 370.
test.each([
  ['no row to check', checkListHeight(0, false, phone), 375],
  ['3 rows to check', checkListHeight(3, false, phone), 375],
  ['4 rows to check', checkListHeight(4, false, phone), 422],
  ['4 shifts', checkListHeight(4, true, phone), 456],
  ['3 to pick from', pickOneHeight(items(3), phone), 455],
  ['5 to pick from', pickOneHeight(items(5), phone), 480],
  ['12 to pick from', pickOneHeight(items(12), phone), 724],
  ['one that needs more room', pickOneHeight(items(1, 5), phone), 480],
  ['a note of 100 letters', noteHeight('a'.repeat(100), 16, 330), 370],
  ['no note', noteHeight('', 16, 330), 250],
])('the height for %s', (_, height, expected) => expect(height).toBe(expected))

test('a list with a check mark hands over what is tapped, or nothing, and closes', async () => {
  const heard = jest.fn()
  // The types are numbers here while the chosen one below is a string, which covers the comparison
  // as text.
  const kinds = [
    { type: 1, name: 'Chờ duyệt' },
    { type: 2, name: 'Đã duyệt' },
  ]
  await draw(
    <ModalSwipeCheck
      visible
      listData={kinds}
      itemChosen={{ type: '2' }}
      isCancelCheck
      handleChoose={heard}
      close={() => heard('close')}
    />,
  )
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Đã duyệt')
  await user.click(screen.getByText('Chờ duyệt'))
  await user.click(screen.getByText('Bỏ chọn'))
  // One mock hears both callbacks, so this also proves that each choice arrives before its
  // closing. `visible` never changes, which is why a second tap is possible.
  expect(heard.mock.calls).toEqual([[kinds[0]], ['close'], [null], ['close']])
})

test('options stay open after a choice, and keep their list while none is given', async () => {
  const heard = jest.fn()
  function Page() {
    const [options, setOptions] = useState<{ title: string }[] | undefined>([{ title: 'Sửa' }, { title: 'Xoá' }])
    const act = (option: { title: string }) => {
      heard(option)
      // Takes the list away in the middle of the choice; both options must still be there
      // afterwards.
      setOptions(undefined)
    }
    return <ModalOption visible cancle listOptions={options} returnActions={act} close={() => heard('close')} />
  }
  await draw(<Page />)
  await user.click(screen.getByText('Xoá'))
  expect(heard.mock.calls).toEqual([[{ title: 'Xoá' }]])
  expect(screen.getAllByRole('button').map(button => button.textContent)).toEqual(['Sửa', 'Xoá'])
})

test('the notice about reports closes wherever it is touched, once', async () => {
  const close = jest.fn()
  await draw(<ModalReport modalVisible close={close} />)
  await user.click(screen.getByText('Thông báo'))
  expect(close).toHaveBeenCalledTimes(1)
  // The button lies inside the pressable panel and both have the same `close`, so a tap that
  // reached both would make this 3.
  await user.click(screen.getByText('Đóng'))
  expect(close).toHaveBeenCalledTimes(2)
})

test('a sheet that may not be swiped away stays on Escape, too', async () => {
  const close = jest.fn()
  // Without `swipeDirection` Escape must leave the sheet alone; drawn again with "down", the same
  // key closes it.
  await draw(<ModalAnimationV2 isVisible onCloseModal={close} />)
  await user.keyboard('{Escape}')
  await draw(<ModalAnimationV2 isVisible onCloseModal={close} swipeDirection="down" />)
  expect(close).not.toHaveBeenCalled()
  await user.keyboard('{Escape}')
  await pass(0)
  expect(close).toHaveBeenCalledTimes(1)
})
