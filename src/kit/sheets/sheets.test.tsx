import { screen, within } from '@testing-library/dom'
import { createRef, useState } from 'react'
import { ServiceFailure } from '@/core/load/result'
import { beginSaving } from '@/core/load/underway'
import { type PagedRows, usePagedList } from '@/core/load/usePagedList'
import { ModalWarning } from '@/published/kit/sheets/ModalWarning'
import { draw, drawn, pass, user } from '../../../tests/draw'
import { Button } from '../buttons/Button'
import { ChoiceField } from '../fields/ChoiceField'
import { Input } from '../fields/Input'
import AlertHost from '../messages/AlertHost'
import { AskBeforeClosing } from './AskBeforeClosing'
import { BottomSheet } from './BottomSheet'
import { ChoiceSheet } from './ChoiceSheet'
import { ConfirmSheet } from './ConfirmSheet'
import { Sheet } from './Sheet'
import type { SheetHandle } from './useSheetHandle'

const press = async (name: string) => {
  await user.click(screen.getByRole('button', { name }))
  await pass(400)
}
const openSheets = () => screen.queryAllByRole('dialog').map(sheet => sheet.getAttribute('aria-label'))

test('sheets stand on each other and close one by one, each back to the button that opened it', async () => {
  function Page() {
    const [isOpen, setIsOpen] = useState(false)
    const [isMore, setIsMore] = useState(false)
    return (
      <>
        <Button text="Lọc" onPress={() => setIsOpen(true)} />
        <Sheet title="Bộ lọc" isOpen={isOpen} onClose={() => setIsOpen(false)}>
          <Button text="Thêm" onPress={() => setIsMore(true)} />
        </Sheet>
        <Sheet title="Loại phép" isOpen={isMore} onClose={() => setIsMore(false)}>
          <Input autoFocus />
        </Sheet>
      </>
    )
  }
  await draw(<Page />)
  const opener = screen.getByText('Lọc')
  await press('Lọc')
  expect(opener.closest('[inert]')).not.toBeNull()
  await press('Thêm')
  expect(openSheets()).toEqual(['Loại phép'])

  await user.keyboard('{Escape}')
  await pass(400)
  expect(openSheets()).toEqual(['Bộ lọc'])
  expect(screen.getByRole('button', { name: 'Thêm' })).toHaveFocus()

  const shade = screen.getByRole('dialog').querySelector('[style*="opacity"]')!
  await user.click(shade)
  await pass(400)
  expect(openSheets()).toEqual([])
  expect(opener.closest('[inert]')).toBeNull()
})

test('what was typed into a sheet is asked about, except by its own buttons; while it is saved it stays', async () => {
  const close = jest.fn()
  const form = (isBegun: boolean) => (
    <>
      <AlertHost />
      <Sheet isOpen title="Lý do" onClose={close}>
        <AskBeforeClosing when={isBegun} />
        <Button text="Đóng" onPress={close} />
      </Sheet>
    </>
  )
  const tapOutside = () => user.click(screen.getByRole('dialog').querySelector('[style*="opacity"]')!)
  const ways = [() => user.keyboard('{Escape}'), tapOutside]
  await draw(form(true))
  for (const leave of ways) {
    await leave()
    await drawn()
    expect(openSheets()).toEqual(['Xác nhận thoát'])
    await press('Hủy')
  }
  expect(close).not.toHaveBeenCalled()
  await tapOutside()
  await drawn()
  await press('Thoát')
  await press('Đóng')
  expect(close).toHaveBeenCalledTimes(2)

  const endSaving = beginSaving()
  for (const leave of ways) await leave()
  await drawn()
  endSaving()
  expect([openSheets(), close.mock.calls.length]).toEqual([['Lý do'], 2])
  await draw(form(false))
  await tapOutside()
  expect(close).toHaveBeenCalledTimes(3)
})

const types = ['Phép năm', 'Nghỉ bù', 'Nghỉ ốm'].map((name, index) => ({ id: index + 1, name }))
const people = Array.from({ length: 300 }, (_, id) => ({ id, name: id === 250 ? 'Đỗ Thị Mai' : `Người ${id}` }))

test('one choice is taken with a tap; the chosen one changes nothing', async () => {
  const heard = jest.fn()
  await draw(
    <ChoiceSheet
      isOpen
      title="Loại phép"
      items={types}
      chosen={{ id: '2' }}
      onClose={() => heard('close')}
      onChoose={heard}
    />,
  )
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Nghỉ bù')
  expect(screen.queryByRole('searchbox')).toBeNull()
  await user.click(screen.getByRole('radio', { name: 'Nghỉ ốm' }))
  expect(heard.mock.calls).toEqual([[types[2]], ['close']])
  await user.click(screen.getByRole('radio', { name: 'Nghỉ bù' }))
  expect(heard.mock.calls).toEqual([[types[2]], ['close'], ['close']])
})

test('several choices last through a search and are taken together', async () => {
  const choose = jest.fn()
  await draw(
    <>
      <AlertHost />
      <ChoiceSheet
        isOpen
        isMultiple
        title="Người theo dõi"
        items={people}
        chosen={[people[1]!]}
        onClose={() => {}}
        onChoose={choose}
      />
    </>,
  )
  await user.type(screen.getByRole('searchbox'), 'do thi')
  await pass(500)
  await user.click(screen.getByRole('checkbox', { name: 'Đỗ Thị Mai' }))
  await user.keyboard('{Escape}')
  await drawn()
  await press('Hủy')
  await press('Chọn 2 mục')
  expect(choose).toHaveBeenCalledWith([people[1], people[250]])
})

const dismiss = async () => {
  await user.keyboard('{Escape}')
  await pass(1000)
}
const reopen = async (label: string) => {
  await user.click(screen.getByText(label))
  await pass(1000)
}

test('a choice sheet forgets its search on closing; a bottom sheet keeps showing its own', async () => {
  const heard = jest.fn()
  const sheet = createRef<SheetHandle>()
  function Page() {
    const [isOpen, setIsOpen] = useState(true)
    const choosing = { isOpen, onClose: () => setIsOpen(false), onChoose: () => {} }
    return (
      <>
        <ChoiceSheet {...choosing} title="Người yêu cầu" onSearch={heard} />
        <BottomSheet ref={sheet} enableSearch onSearch={heard} />
      </>
    )
  }
  await draw(<Page />)
  for (const [text, last] of [
    ['Mai', ' An'],
    ['Lê', ''],
  ] as const) {
    await pass(1000)
    await user.type(screen.getByRole('searchbox'), text)
    await pass(500)
    if (last) await user.type(screen.getByRole('searchbox'), last)
    await dismiss()
    await sheet.current!.onShow()
    await drawn()
  }
  expect(heard.mock.calls.flat()).toEqual(['Mai', '', 'Lê'])
  expect(screen.getByRole('searchbox')).toHaveValue('Lê')
})

test('a field loads its choices at each opening', async () => {
  const answers = [...types]
  await draw(<ChoiceField label="Loại" load={async () => answers.splice(0, 1)} onChoose={() => {}} />)
  await reopen('Loại')
  await dismiss()
  await reopen('Loại')
  expect(screen.getByRole('radio')).toHaveTextContent('Nghỉ bù')
})

test('a further page of choices that fails says so, and comes when asked again', async () => {
  let isCut = true
  let list: PagedRows<(typeof types)[number]>
  function Page() {
    list = usePagedList(async page => {
      if (page > 1 && isCut) throw new ServiceFailure('Mất kết nối')
      return { data: { data: [types[page - 1]!], totalCount: 2 } }
    }, [])
    return <ChoiceSheet isOpen title="Loại" items={list.rows} load={list} onClose={() => {}} onChoose={() => {}} />
  }
  await draw(<Page />)
  await pass(1000)
  list!.loadMore()
  await drawn()
  expect(screen.getByRole('alert')).toHaveTextContent('Mất kết nối')
  isCut = false
  await press('Tải thêm')
  expect(screen.getAllByRole('radio')).toHaveLength(2)
  expect(screen.queryByRole('alert')).toBeNull()
})

test('a confirmed action is waited for, and asked again when it failed', async () => {
  const answers: ((worked: boolean) => void)[] = []
  const close = jest.fn()
  await draw(
    <ConfirmSheet
      isOpen
      title="Xoá nhãn này?"
      confirmText="Xoá"
      onClose={close}
      onConfirm={() => new Promise(answer => answers.push(answer))}
    />,
  )
  await press('Xoá')
  await user.click(screen.getByRole('button', { name: 'Xoá' }))
  await user.keyboard('{Escape}')
  answers[0]!(false)
  await drawn()
  expect(close).not.toHaveBeenCalled()
  await press('Xoá')
  answers[1]!(true)
  await drawn()
  expect(answers).toHaveLength(2)
  expect(close).toHaveBeenCalledTimes(1)
})

test('a sheet that is opened by its reference waits for its data, and tells when it has gone', async () => {
  const sheet = createRef<SheetHandle>()
  const heard: string[] = []
  const hear = (what: string) => () => heard.push(what)
  await draw(
    <BottomSheet
      ref={sheet}
      title="Đơn vị"
      mock="list"
      onOpen={hear('open')}
      onClose={hear('closed')}
      onOk={hear('ok')}
      buttonLabels={['Huỷ', 'Chọn']}
    />,
  )
  await sheet.current!.onShow()
  await pass(400)
  expect(within(screen.getByRole('dialog')).getAllByText(/^Đơn vị \d+$/)).not.toHaveLength(0)
  await press('Chọn')
  sheet.current!.onHide(hear('already closed'))
  await sheet.current!.onShow(200)
  await drawn()
  sheet.current!.onHide(hear('next'))
  await pass(400)
  expect(heard).toEqual(['open', 'ok', 'closed', 'already closed', 'open', 'closed', 'next'])
})

test.each([
  [undefined, ['Đóng'], 'Đóng', ['closed']],
  [['Đã hiểu'], ['Đã hiểu'], 'Đã hiểu', ['closed']],
  [['Hủy', 'Xoá'], ['Hủy', 'Xoá'], 'Hủy', ['closed']],
  [['Hủy', 'Xoá'], ['Hủy', 'Xoá'], 'Xoá', ['ok', 'closed']],
])('a warning with the buttons %j', async (buttonLabels, shown, pressed, expected) => {
  const warning = createRef<SheetHandle>()
  const heard: string[] = []
  await draw(
    <ModalWarning
      ref={warning}
      buttonLabels={buttonLabels}
      onOk={() => heard.push('ok')}
      onClose={() => heard.push('closed')}
    />,
  )
  await warning.current!.onShow()
  await drawn()
  expect(screen.getAllByRole('button').map(button => button.textContent)).toEqual(shown)
  await press(pressed)
  expect(heard).toEqual(expected)
})
