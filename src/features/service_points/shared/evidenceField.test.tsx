import { fireEvent, screen } from '@testing-library/dom'
import { openScreen, press, settled } from '../../../../tests/openScreen'

jest.mock('@/core/device/media/captureView', () => ({ captureView: async () => 'data:image/jpeg,stamped' }))

const shop = { latitude: 10.7769, longitude: 106.70091 }
Object.assign(navigator, {
  mediaDevices: { getUserMedia: async () => ({ getTracks: () => [] }) },
  permissions: { query: async () => ({ state: 'granted' }) },
  geolocation: { getCurrentPosition: (found: (position: object) => void) => found({ coords: shop }) },
})
Object.defineProperties(HTMLVideoElement.prototype, { videoWidth: { value: 3 }, videoHeight: { value: 4 } })
HTMLCanvasElement.prototype.getContext = (() => ({ drawImage() {} })) as never
HTMLCanvasElement.prototype.toBlob = done => done(new Blob(['photo']))

const data = { type: 2, typePoint: 0, code: 'c1' }

async function takePhoto() {
  await settled()
  fireEvent.loadedData(document.querySelector('video')!)
  await settled()
  for (const name of ['Chụp', 'Chọn ảnh', 'Kết thúc']) await press(name)
}
const photos = () => screen.queryAllByRole('button', { name: /^Xóa / })

test('a photo taken as proof says who took it, when and where', async () => {
  await openScreen('DetailMarkTarget', { data, status: 2 }, { as: 'Thảo' })
  await press('Thêm hình ảnh, video không đạt')
  await press('Chụp ảnh, quay phim')
  await takePhoto()
  for (const line of ['Đặng Phương Thảo', /^\d\d:\d\d:\d\d 05\/03\/2031$/, '10.77690, 106.70091'])
    expect(screen.getByText(line)).toBeVisible()
  expect(photos()).toHaveLength(0)
  await press('Xong')
  expect(photos()).toHaveLength(1)
})

test('where the camera alone gives proof, its photos go straight into the form', async () => {
  await openScreen('DetailMarkTarget', { data, status: 2, isRatingOnlyMobile: true })
  await press('Thêm hình ảnh, video không đạt')
  await takePhoto()
  expect(photos()).toHaveLength(1)
})
