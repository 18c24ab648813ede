import { screen } from '@testing-library/dom'
import type { ComponentProps } from 'react'
import { setMood } from '../../../sandbox'
import { draw, drawn, pass, user } from '../../../tests/draw'
import { callAs } from '../../../tests/services'
import ToastHost from '../messages/ToastHost'
import { Editor } from './Editor'

/** The editor with a page that only listens: browsers alone can run the real one. */
async function open(props: Partial<ComponentProps<typeof Editor>> = {}) {
  const [changed, uploading] = [jest.fn(), jest.fn()]
  await draw(
    <>
      <Editor onChangeText={changed} onUploading={uploading} {...props} />
      <ToastHost />
    </>,
  )
  const page = screen.getByTitle<HTMLIFrameElement>('Nội dung').contentWindow!
  const sent: { command: string; value?: string }[] = []
  page.postMessage = (message: string) => sent.push(JSON.parse(message))
  const tell = async (message: object, source = page) => {
    window.dispatchEvent(new MessageEvent('message', { source, data: JSON.stringify(message) }))
    await drawn()
  }
  await tell({ isFocused: true })
  return { changed, uploading, sent, tell }
}

test('what is written comes out clean, and only from the editor itself', async () => {
  const { changed, tell } = await open()
  await tell({ html: '<p onclick="a()" class="__se__x">Một<script>b()</script></p>' })
  await tell({ html: 'lạ' }, window as never)
  expect(changed.mock.calls).toEqual([['<p class="__se__x">Một</p>']])
})

test.each([false, true])(
  'the text takes the focus as it opens, unless something above it was touched: %s',
  async isTouched => {
    const { sent, tell } = await open({ autoFocus: 'end', content: <input aria-label="Đến" /> })
    if (isTouched) await user.click(screen.getByLabelText('Đến'))
    await tell({ height: 200 })
    expect(sent).toEqual(isTouched ? [] : [{ command: 'focus', value: 'end' }])
  },
)

test('all chosen photos go into the text in their order; after a failure it stays as it was', async () => {
  await callAs('An')
  const { sent, uploading } = await open()
  const choose = async () => {
    await user.click(screen.getByLabelText('Thêm ảnh'))
    await pass(1000)
    for (const place of [2, 0, 1]) await user.click(screen.getAllByRole('checkbox')[place]!)
    await user.click(screen.getByText('Xong'))
    await pass(1000)
  }
  setMood('server error', 'ic/upload/postImage')
  await choose()
  expect(screen.getByText('Lỗi hệ thống, vui lòng thử lại sau!')).toBeVisible()
  expect(sent).toEqual([])

  setMood('usual', 'ic/upload/postImage')
  await choose()
  while (!sent.length) await pass(10)
  const value = expect.stringMatching(/img_1044.*img_1047.*img_1045/)
  expect(sent).toEqual([{ command: 'insertHTML', value }])
  expect(uploading.mock.calls.flat()).toEqual([true, false, true, false])
})

test('pasted pictures go the same way, one after the other; a file that a page within the text names does not', async () => {
  await callAs('An')
  const { sent, tell } = await open()
  await tell({ pictures: ['file:///data/accounts.png', 'data:image/png;base64,AAAA'] })
  await tell({ pictures: ['data:image/png;base64,BBBB'] })
  while (sent.length < 2) await pass(10)
  const one = { command: 'insertHTML', value: expect.stringMatching(/^<br><img src="http[^>]*><br>$/) }
  expect(sent).toEqual([one, one])
})

test.each([
  ['example.vn/a', 'https://example.vn/a'],
  ['mailto:an@example.vn', 'mailto:an@example.vn'],
  ['javascript:alert(1)', undefined],
  [' ', undefined],
])('the link "%s"', async (typed, expected) => {
  const { sent } = await open()
  await user.click(screen.getByLabelText('Thêm liên kết'))
  expect(screen.getByLabelText('Đường dẫn')).toHaveValue('')
  await user.type(screen.getByLabelText('Đường dẫn'), typed)
  await user.click(screen.getByText('Xác nhận'))
  expect(sent).toEqual(expected ? [{ command: 'createLink', value: expected }] : [])
})
