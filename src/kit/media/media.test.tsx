import { fireEvent, screen } from '@testing-library/dom'
import { useState } from 'react'
import { Provider } from 'react-redux'
import { captureView } from '@/core/device/media/captureView'
import { useAction } from '@/core/load/useAction'
import { uploadOrFail } from '@/services/files/upload'
import { store } from '@/store'
import { setMood } from '../../../sandbox'
import { draw, drawn, pass, user } from '../../../tests/draw'
import { callAs } from '../../../tests/services'
import { Button } from '../buttons/Button'
import { InAppCamera } from '../camera/InAppCamera'
import { shotOf } from '../camera/shot'
import { ViewShotCustom } from '../camera/ViewShotCustom'
import ToastHost from '../messages/ToastHost'
import { MediaField } from './MediaField'
import { MediaViewer } from './MediaViewer'
import { kindOf, type MediaItem } from './mediaItem'
import { PhotoPicker } from './PhotoPicker'
import { pageAfter } from './pageTurn'

jest.mock('@/core/device/media/captureView')

test.each([
  ['a slow drag of 80 points', 1, { offset: -80, speed: 0 }, 1],
  ['one point more', 1, { offset: -81, speed: 0 }, 2],
  ['to the right', 1, { offset: 81, speed: 0 }, 0],
  ['a flick at 0.7', 1, { offset: -20, speed: -0.7 }, 1],
  ['a quicker one', 1, { offset: -20, speed: -0.71 }, 2],
  ['a flick back at the end of a long drag', 1, { offset: -200, speed: 0.71 }, 0],
  ['before the first page', 0, { offset: 300, speed: 2 }, 0],
  ['after the last page', 2, { offset: -300, speed: -2 }, 2],
])('%s', (_, page, drag, expected) => {
  expect(pageAfter(page, 3, drag)).toBe(expected)
})

test.each<[MediaItem, string]>([
  [{ uri: 'blob:1', type: 'video' }, 'video'],
  [{ uri: 'ph://1', mediaType: 'photo', filename: 'IMG_1.HEIC' }, 'image'],
  [{ uri: 'file:///a.jpg', typeFile: 'document', name: 'Ảnh.pdf' }, 'pdf'],
  [{ name: 'Ảnh bìa', url: 'https://x/a.png?v=2' }, 'image'],
  [{ name: '', url: '' }, 'sketch'],
])('%j is of the kind %s', (item, kind) => {
  expect(kindOf(item)).toBe(kind)
})

const plan = { uri: 'blob:1', name: 'Kế hoạch.pdf', typeFile: 'document' }

function Form({ onSaved }: { onSaved: (files: MediaItem[]) => void }) {
  const [files, setFiles] = useState<MediaItem[]>([plan, { ...plan, uri: 'blob:2' }])
  const save = useAction(
    async () => ({ files: await uploadOrFail(files) }),
    saved => onSaved(saved.files),
  )
  return (
    <>
      <MediaField label="File" value={files} onChange={setFiles} withFiles />
      <Button text="Lưu" onPress={() => save()} />
      <ToastHost />
    </>
  )
}

test('one of two equal files goes, and the other stays when the upload fails', async () => {
  await callAs('An')
  const ask = fetch
  global.fetch = async (url, init) =>
    String(url).startsWith('blob:') ? new Response(`bytes of ${url}`) : ask(url, init)
  const saved = jest.fn()
  await draw(<Form onSaved={saved} />)
  await user.click(screen.getAllByLabelText('Xóa Kế hoạch.pdf')[0]!)
  setMood('server error', 'ic/upload/getUrl')
  await user.click(screen.getByText('Lưu'))
  await pass(100)
  expect(screen.getByText('Lỗi hệ thống, vui lòng thử lại sau!')).toBeVisible()
  expect(saved).not.toHaveBeenCalled()

  setMood('usual', 'ic/upload/getUrl')
  await user.click(screen.getByText('Lưu'))
  while (!saved.mock.calls.length) await pass(10)
  const [[sent]] = saved.mock.calls
  expect(sent).toEqual([{ name: 'Kế hoạch.pdf', url: expect.any(String) }])
  expect(await (await fetch(sent[0].url)).text()).toBe('bytes of blob:2')
})

test('the library gives all that is chosen, in the order of choice', async () => {
  const chosen = jest.fn()
  const before = { name: 'cũ.jpg', url: 'https://x/cu.jpg' }
  await draw(<PhotoPicker isMultiple chosen={[before]} onChoose={chosen} onClose={() => {}} />)
  await pass(100)
  for (const name of ['IMG_1045.jpg', 'IMG_1047.jpg', 'IMG_1044.jpg', 'IMG_1045.jpg'])
    await user.click(screen.getByRole('checkbox', { name }))
  await user.click(screen.getByText('Xong'))
  await drawn()
  expect(
    chosen.mock.calls[0][0].map((item: MediaItem) => item.name ?? (item as { filename: string }).filename),
  ).toEqual(['cũ.jpg', 'IMG_1047.jpg', 'IMG_1044.jpg'])
})

test('what is ticked while new photos are on their way stays ticked', async () => {
  URL.createObjectURL = () => 'blob:http://localhost/new'
  const chosen = jest.fn()
  await draw(<PhotoPicker isMultiple onChoose={chosen} onClose={() => {}} />)
  await pass(100)
  await user.click(screen.getByText('Thêm từ máy này'))
  await user.click(screen.getByRole('checkbox', { name: 'IMG_1045.jpg' }))
  const files = [new File(['photo'], 'mới.jpg')]
  fireEvent.change(document.querySelector('input[type=file]')!, { target: { files } })
  await pass(100)
  await user.click(screen.getByText('Xong'))
  await drawn()
  expect(chosen).toHaveBeenCalledWith(
    [{ filename: 'IMG_1045.jpg' }, { filename: 'mới.jpg' }].map(expect.objectContaining),
  )
})

test('a shot that fails costs no other', async () => {
  const video = { getTracks: () => [] }
  Object.assign(navigator, { mediaDevices: { getUserMedia: async () => video } })
  URL.createObjectURL = () => 'blob:http://localhost/a1'
  const canvas = HTMLCanvasElement.prototype
  canvas.getContext = (() => ({ drawImage() {} })) as never
  canvas.toBlob = done => done(new Blob(['photo']))
  const done = jest.fn()
  await draw(<InAppCamera isMultiple onDone={done} />)
  await pass(100)
  fireEvent.loadedData(document.querySelector('video')!)
  await pass(10)
  const press = async (name: string) => {
    await user.click(screen.queryByLabelText(name) ?? screen.getByText(name))
    await pass(10)
  }
  await press('Chụp')
  await press('Chọn ảnh')
  canvas.toBlob = done => done(null)
  await press('Chụp')
  expect(screen.getByText('Có lỗi xảy ra. Vui lòng thử lại.')).toBeVisible()
  canvas.toBlob = done => done(new Blob(['photo']))
  await press('Chụp')
  await press('Chụp lại')
  await press('Kết thúc')
  expect(done.mock.calls).toEqual([[[expect.objectContaining({ filename: 'a1', type: 'image', mediaType: 'photo' })]]])
})

test('photos are stamped once they are drawn, wait for the place only once, and none is lost', async () => {
  const isPlaceAsked = jest.fn()
  Object.assign(navigator, {
    permissions: { query: async () => ({ state: 'granted' }) },
    geolocation: { getCurrentPosition: isPlaceAsked },
  })
  const [video, ...photos] = ['video', 'slow', 'full', 'broken'].map((uri, place) =>
    shotOf(place ? 'photo' : 'video', { uri }),
  )
  let show = () => {}
  HTMLImageElement.prototype.decode = function () {
    if (this.src === 'full') return Promise.resolve()
    return new Promise(done => {
      if (this.src === 'slow') show = done
    })
  }
  const capture = jest.mocked(captureView).mockImplementation(async view => {
    const { src } = (view as unknown as HTMLElement).querySelector('img')!
    if (src === 'full') throw new Error('No room is left')
    return `stamped ${src}`
  })
  const done = jest.fn()
  await draw(
    <Provider store={store}>
      <ViewShotCustom shots={[video!, ...photos]} onDone={done} />
    </Provider>,
  )
  const finish = async (seconds: number) => {
    await user.click(screen.getByText('Xong'))
    for (let tenth = 0; tenth < seconds * 10; tenth++) await pass(100)
  }
  await finish(3)
  show()
  await pass(100)
  expect(isPlaceAsked).toHaveBeenCalled()
  expect(capture).not.toHaveBeenCalled()
  for (let tenth = 0; tenth < 20; tenth++) await pass(100)
  expect(capture).toHaveBeenCalledTimes(1)
  await finish(0.2)
  expect(screen.getByText('Chưa ghi được thông tin lên ảnh.')).toBeVisible()
  await finish(5.1)
  expect(done.mock.calls).toEqual([[[video, { ...photos[0], uri: 'stamped slow' }, ...photos.slice(1)]]])
  Reflect.deleteProperty(HTMLImageElement.prototype, 'decode')
})

test('the arrow keys turn the pages of the viewer as soon as it is open', async () => {
  const items = ['a', 'b'].map(name => ({ name, url: `https://x.vn/${name}.png` }))
  await draw(<MediaViewer items={items} onClose={() => {}} />)
  await user.keyboard('{ArrowRight}')
  expect(screen.getByText('2 / 2')).toBeVisible()
  await user.keyboard('{ArrowRight}{ArrowLeft}')
  expect(screen.getByText('1 / 2')).toBeVisible()
})
