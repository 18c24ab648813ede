import { screen } from '@testing-library/dom'
import { useState } from 'react'
import { lazily } from '@/core/load/lazily'
import { PagedList } from '@/kit/lists/PagedList'
import { crashTitle } from '@/kit/states/Guard'
import { Text } from '@/kit/text/Text'
import { open } from '@/navigation/navigate'
import { boundActions, store } from '@/store'
import { draw, drawn, pass, user } from '../../tests/draw'
import { openScreen, press, settled, type } from '../../tests/openScreen'

afterEach(() => jest.restoreAllMocks())

test('a screen that crashes leaves the form beneath as it was', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await openScreen('VotedScreenModal', undefined)
  await type('Câu hỏi', 'Ăn gì?')
  open('SearchEmployee', { title: { not: 'a text' } } as never)
  await settled()
  expect(screen.getByText(crashTitle)).toBeVisible()
  expect(screen.getByText('Thử lại')).toBeVisible()
  await press('Quay lại')
  expect(screen.getByDisplayValue('Ăn gì?')).toBeVisible()
})

test('Escape, which the back button of a browser presses, declines a question', async () => {
  await openScreen('SupportInfo', undefined, { as: 'Khang' })
  boundActions.setModalGoBack({ content: 'Sang công ty kia?', subCompanyId: 12 })
  await settled()
  expect(screen.getByText('Sang công ty kia?')).toBeVisible()
  await user.keyboard('{Escape}')
  await settled()
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(screen.queryByText('Sang công ty kia?')).toBeNull()
  expect(store.getState().app.modalGoBackCompany).toBeNull()
})

test('a part whose script did not come asks for it again', async () => {
  const load = jest
    .fn(async () => ({ default: () => <Text text="Đã về" /> }))
    .mockRejectedValueOnce(new TypeError('Failed to fetch'))
  const Part = lazily(load)
  await draw(<Part />)
  await drawn()
  expect(screen.queryByText('Đã về')).toBeNull()
  await pass(3000)
  await drawn()
  expect(screen.getByText('Đã về')).toBeVisible()
})

test('a record that cannot be drawn costs its own row, until it comes in order', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  let mend = () => {}
  function Tickets() {
    const [title, setTitle] = useState<string>()
    mend = () => setTitle('Phiếu 2')
    const value = [
      { id: 1, title: 'Phiếu 1' },
      { id: 2, title },
    ]
    return (
      <PagedList
        list={{ value, isLoading: false, reload: async () => {} }}
        renderItem={row => <Text text={row.title!.trim()} />}
      />
    )
  }
  await draw(<Tickets />)
  expect(screen.getByText('Phiếu 1')).toBeVisible()
  expect(screen.getByText('Không hiển thị được phần này')).toBeVisible()
  mend()
  await drawn()
  expect(screen.getByText('Phiếu 2')).toBeVisible()
  expect(screen.queryByText('Không hiển thị được phần này')).toBeNull()
})
