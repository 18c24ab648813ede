import { getFileName, nameForUpload, nameOnDevice } from './files'

test.each([
  ['Báo cáo.PNG', 'bao_cao_png.png'],
  ['IMG_0001.HEIC', 'img_0001_jpg.jpg'],
  ['photo.heic', 'photo_heic.heic'],
  ['quý 1.2026.v2.jpeg', 'quy_1_2026_v2_jpeg.jpeg'],
  ['file:///data/vn.app/cache/0f3a', '0f3a.jpg'],
])('%s goes up as %s', (source, name) => {
  expect(nameForUpload(source, 'image').name).toBe(name)
})

test.each([
  ['https://static.example.vn/a.b/Report.v2.PDF', 'report.v2.pdf', 'report.v2'],
  ['https://static.example.vn/a.b/report', 'report', ''],
])('the name in %s', (url, whole, bare) => {
  expect([getFileName(url), getFileName(url, false)]).toEqual([whole, bare])
})

test.each([
  ['Hợp đồng số 5.pdf', 'Hop_dong_so_5.pdf'],
  ['Bảng công [T5].xlsx', 'Bang_cong__T5_.xlsx'],
  ['../../shared/a.pdf', '_.._shared_a.pdf'],
  ['..', 'File'],
  [undefined, 'File'],
])('%s is kept on the device as %s', (name, kept) => {
  expect(nameOnDevice(name)).toBe(kept)
})
