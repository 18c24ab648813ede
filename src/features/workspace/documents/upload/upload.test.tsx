import { screen } from '@testing-library/dom'
import { VelmoraIc } from '@/services/ic'
import { documents } from '../../../../../sandbox/ic/documents/seeds'
import {
  chooseFiles,
  choosePhotos,
  failNext,
  holdNext,
  openScreen,
  press,
  said,
  settled,
} from '../../../../../tests/openScreen'
import { pickedDocument, pickedPhotos, pickedShot } from './picked'

test.each([
  ['Bảng lương.XLSX', 'application/xlsx'],
  ['Bài hát.mp3', 'audio/mpeg'],
  ['Kệ hàng.PNG', 'image/png'],
  ['Dựng kệ.MOV', 'video/mov'],
])('the document %s goes up as %s', (name, type) => {
  expect(pickedDocument({ uri: 'file:///a', name })).toEqual({ uri: 'file:///a', name, type })
})

test('a photo of an iPhone is announced as JPEG and keeps its name; a browser names no ending', () => {
  const photo = { uri: 'file:///1', filename: 'IMG_1.HEIC', mediaType: 'photo' as const }
  expect(pickedPhotos([photo, { uri: 'file:///2' }])).toEqual([
    { uri: 'file:///1', name: 'IMG_1.HEIC', type: 'image/jpg' },
  ])
  const shot = { uri: 'blob:1', filename: 'a1', type: 'video', mediaType: 'video', takenAt: 0 } as const
  expect(pickedShot(shot)).toEqual({ uri: 'blob:1', name: 'a1.mp4', type: 'video/mp4' })
})

const folder = (name: string) => ({ dataId: documents.all().find(one => one.name === name)!.id, namePage: name })
const contentOf = (name: string) => documents.all().filter(one => one.parentId === folder(name).dataId && !one.isComing)
const open = (name: string, as = 'Dũng') => openScreen('DocumentLibrary', folder(name), { as })
const pressAll = async (...names: string[]) => {
  for (const name of names) await press(name)
}
const toLibrary = () => pressAll('Thêm vào thư mục', 'Tải lên', 'Ảnh và video trong thư viện')
async function uploadFile(name: string) {
  await pressAll('Thêm vào thư mục', 'Tải lên', 'Tệp trên thiết bị')
  await chooseFiles([name])
  // Uploads begin after a pause.
  await settled()
}

/** The browser asks before it closes the page on what is on its way. */
const mayClose = () => dispatchEvent(new Event('beforeunload', { cancelable: true }))

test('of three files the one that is cancelled on its way never gets there', async () => {
  await open('Dự án mở rộng')
  await toLibrary()
  const arrive = holdNext(VelmoraIc.postFile_Upload)
  await choosePhotos(['Mặt bằng.jpg', 'Biển hiệu.png', 'Quầy thu ngân.jpg'])
  expect(screen.getByText('Nội dung tải lên')).toBeVisible()
  await press('Hủy tải lên Mặt bằng.jpg')
  expect(mayClose()).toBe(false)
  await arrive()
  expect(mayClose()).toBe(true)
  expect(screen.queryByText('Nội dung tải lên')).toBeNull()
  expect(screen.getByText('Quầy thu ngân.jpg')).toBeVisible()
  expect(
    contentOf('Dự án mở rộng')
      .map(({ name }) => name)
      .sort(),
  ).toEqual(['Biển hiệu.png', 'Quầy thu ngân.jpg'])
  expect(said).toEqual(['Đang xử lý nội dung tải lên'])
})

test('a taken name is asked about, and neither a refusal nor a lost connection passes for an upload', async () => {
  await open('Biểu mẫu')
  await uploadFile('Mẫu cũ.rar')
  expect(screen.getByText(/^Tệp “Mẫu cũ.rar" đã tồn tại ở vị trí này/)).toBeVisible()
  await press('Thay thế')
  await settled()
  // The bytes of the new one are its name.
  expect(contentOf('Biểu mẫu').flatMap(({ name, size }) => (name === 'Mẫu cũ.rar' ? size : []))).toEqual([13])

  await uploadFile('setup.exe')
  failNext(VelmoraIc.postFile_Upload)
  await uploadFile('Hợp đồng.pdf')
  expect(contentOf('Biểu mẫu')).toHaveLength(5)
  expect(screen.queryByText('Nội dung tải lên')).toBeNull()
  expect(said.filter(text => !text.startsWith('Đang'))).toEqual([
    'Thư viện không nhận tệp .exe',
    'Lỗi hệ thống. Vui lòng thử lại sau',
  ])
})

test('only what was asked about is replaced, and by one file', async () => {
  await open('Trưng bày')
  await toLibrary()
  const photo = (name: string, text: string) => new File([text], name, { type: 'image/png' })
  const shelf = 'Kệ hàng Tết.png'
  await choosePhotos([photo(shelf, 'first'), photo(shelf, 'the second'), photo('Cửa kính.png', 'mine')])
  documents.add({ ...contentOf('Trưng bày').find(({ name }) => name === shelf)!, id: 'hers', name: 'Cửa kính.png' })
  await press('Thay thế')
  await settled()
  const left = contentOf('Trưng bày').filter(({ name }) => /^(Kệ|Cửa)/.test(name))
  expect(left).toEqual([
    expect.objectContaining({ name: shelf, size: 'first'.length }),
    expect.objectContaining({ id: 'hers' }),
  ])
  expect(said.slice(1)).toEqual([`Thư mục này đã có “${shelf}”`, 'Thư mục này đã có “Cửa kính.png”'])
})

test('some organisations keep their files in the file service', async () => {
  await open('Hợp đồng', 'Trang')
  await uploadFile('Phụ lục 1.pdf')
  expect(contentOf('Hợp đồng').find(({ name }) => name === 'Phụ lục 1.pdf')).toMatchObject({
    url: expect.stringMatching(/^http:\/\/ic\.localhost:4000\/api\/fileservice\/binary\/.+\/1\?ext=\.pdf$/),
  })
})
