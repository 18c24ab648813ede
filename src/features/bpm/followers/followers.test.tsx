import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { goBack, open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { VelmoraTavro } from '@/services/tavro'
import { ESearchEntityType } from '@/services/tavro/enums'
import { formLink } from '@/services/tavro/formLink'
import { forms } from '../../../../sandbox/tavro/form'
import {
  goOn,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { duplicatesText, everybody, groupFollower } from './rules'

/** What the camera sees. */
let mockCode: string | undefined
jest.mock('zxing-wasm/reader', () => ({
  prepareZXingModule: () => {},
  readBarcodes: async () => (mockCode ? [{ format: 'QRCode', text: mockCode }] : []),
}))

const units = (...ids: number[]) => ids.map(id => groupFollower(ESearchEntityType.department, id, `Tổ ${id}`))

test.each([
  [units(9), undefined],
  [[groupFollower(ESearchEntityType.jobtitle, 1, 'Thu ngân')], undefined],
  [units(1, 2, 9), 'Tổ 1, Tổ 2 đang theo dõi. Vui lòng kiểm tra lại.'],
  [units(1, 2, 3), 'Tổ 1, Tổ 2 và 1 đối tượng khác đang theo dõi. Vui lòng kiểm tra lại.'],
])('who follows already, case %#', (chosen, expected) => {
  expect(duplicatesText(units(1, 2, 3), chosen)).toBe(expected)
})

async function back() {
  goBack()
  await settled()
}

test('Hà adds and removes followers, and the form shows it', async () => {
  await openScreen('FormDetailScreen', { id: 'purchase-waiting' }, { as: 'Hà' })
  await press('Thêm người theo dõi')
  await press('Nhân viên')
  await type('Tìm nhân viên', 'van binh{Enter}')
  await press('Trần Văn Bình')
  await press('Xong')
  expect(said.at(-1)).toBe('Trần Văn Bình đang theo dõi. Vui lòng kiểm tra lại.')
  expect(timesAsked(VelmoraTavro.addEntityFollower)).toBe(0)

  await press('Phòng ban')
  await type('Tìm phòng ban', 'le loi{Enter}')
  await press('Chọn tất cả')
  refuseNext(VelmoraTavro.addEntityFollower, 'Phiếu đang bị khoá.')
  await press('Xong')
  expect(screen.getByText('ĐÃ CHỌN (1)')).toBeVisible()
  await press('Xong')
  await press('Phòng ban')
  expect(timesAsked(VelmoraHr.getEntities)).toBe(1)
  await back()
  await press('Tất cả nhân viên')
  refuseNext(VelmoraTavro.addEntityFollower, 'Phiếu đang bị khoá.')
  await press('Xác nhận')
  expect(screen.queryByRole('dialog')).toBeNull()
  await press('Tất cả nhân viên')
  await press('Xác nhận')
  await press('Tất cả nhân viên')
  expect(said.slice(1)).toEqual([
    'Phiếu đang bị khoá.',
    'Thêm đối tượng theo dõi thành công',
    'Phiếu đang bị khoá.',
    'Thêm tất cả nhân viên thành công',
    'Tất cả nhân viên đang được theo dõi. Vui lòng kiểm tra lại.',
  ])
  await back()

  await press('4 đối tượng theo dõi')
  await press('Xoá Tất cả nhân viên')
  await press('Xác nhận')
  await press('Nhân viên')
  await press('Xoá Trần Văn Bình')
  await press('Xóa')
  await back()
  expect(screen.queryByText('Nhân viên')).toBeNull()
  await back()
  expect(screen.getByLabelText('2 đối tượng theo dõi')).toBeVisible()

  await goOn('FormDetailScreen', { id: 'purchase-waiting' }, { as: 'An' })
  expect(screen.getByLabelText('2 đối tượng theo dõi')).toBeVisible()
})

test('followers that a form names by user id alone are listed, found and removed', async () => {
  const before = () =>
    Object.assign(forms.find('purchase-waiting')!.form, {
      followers: [200000000101, 200000000102],
      followerSearchEntities: [everybody],
    })
  await openScreen('FormDetailScreen', { id: 'purchase-waiting' }, { as: 'Hà', before })
  await press('3 đối tượng theo dõi')
  await press('Nhân viên')
  await type('Tìm nhân viên', 'van binh{Enter}')
  await press('Xoá Trần Văn Bình')
  await press('Xóa')
  expect(said).toEqual(['Xoá đối tượng theo dõi thành công'])
  await type('Tìm nhân viên', 'thi an{Enter}')
  await press('Xoá Nguyễn Thị An')
  refuseNext(VelmoraTavro.deleteEntityFollower, 'Phiếu đang bị khoá.')
  await press('Xóa')
  expect(screen.getByLabelText('Xoá Nguyễn Thị An')).toBeInTheDocument()
})

test('whoever a colleague has removed already is not asked about any longer', async () => {
  await openScreen('FormDetailScreen', { id: 'purchase-waiting' }, { as: 'Hà' })
  await press('2 đối tượng theo dõi')
  await press('Nhân viên')
  await press('Xoá Trần Văn Bình')
  forms.find('purchase-waiting')!.form.followerSearchEntities = []
  refuseNext(VelmoraTavro.deleteEntityFollower, 'Người này không còn theo dõi phiếu.')
  await press('Xóa')
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(screen.getByText('Danh sách trống')).toBeVisible()
})

test('nobody without an account is offered as a follower', async () => {
  await openScreen('GuideLineScreen', {}, { as: 'Hà' })
  personNamed('Ngọc Ánh').zeniId = null!
  open('FollowerByTypeScreen', { type: ESearchEntityType.user, formId: 'purchase-waiting' })
  await settled()
  expect(screen.getByText('Lê Thu Hà')).toBeVisible()
  expect(screen.queryByText('Nguyễn Ngọc Ánh')).toBeNull()
})

test('an addition whose answer got lost is not sent twice', async () => {
  await openScreen('FormDetailScreen', { id: 'purchase-waiting' }, { as: 'Hà' })
  await press('Thêm người theo dõi')
  await press('Phòng ban')
  await type('Tìm phòng ban', 'le loi{Enter}')
  await press('Chọn tất cả')
  loseNext(VelmoraTavro.addEntityFollower)
  await press('Xong')
  await press('Xong')
  expect(said).toEqual([failureTexts.unsure, 'Cửa hàng Lê Lợi đang theo dõi. Vui lòng kiểm tra lại.'])
  expect(timesAsked(VelmoraTavro.addEntityFollower)).toBe(1)
  await back()
  expect(screen.getByLabelText('3 đối tượng theo dõi')).toBeVisible()
})

test("the home's scanner opens a form by its code, and only shows another host's", async () => {
  Object.assign(navigator, { mediaDevices: { getUserMedia: async () => ({ getTracks: () => [] }) } })
  jest.spyOn(HTMLMediaElement.prototype, 'readyState', 'get').mockReturnValue(4)
  Object.assign(globalThis, {
    createImageBitmap: async () => ({ close() {} }),
    OffscreenCanvas: class {
      getContext = () => ({ drawImage() {}, getImageData() {} })
      convertToBlob = async () => new Blob()
    },
  })
  await openScreen('TabStack', undefined, { as: 'Hà' })
  mockCode = 'https://bpm.example.org/forms/detail/purchase-waiting'
  await press('Quét mã QR')
  expect(await screen.findByText(mockCode)).toBeVisible()
  mockCode = formLink('purchase-waiting')
  await press('Quét lại')
  expect(await screen.findByText('Tủ mát và kệ cho quầy đồ uống')).toBeVisible()
  await back()
  expect(screen.queryByLabelText('Chọn ảnh')).toBeNull()
})
