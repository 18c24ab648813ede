/*
 * Checks the profile from its rules about visible groups to whole requests for a change. Most
 * tests open a screen, press and type by visible text, then look at the request that the sandbox
 * received. `approveLast` goes one step further: it carries the newest request out and reads the
 * profile again, so a test can see that the sent data really fits the profile. `failNext` and
 * `loseNext` prepare a fault for the next call of one service method and therefore have to come
 * before the press that triggers it.
 */
import { screen, waitFor } from '@testing-library/dom'
import { dataOf, failureTexts } from '@/core/load/result'
import { keyStore, Storage } from '@/core/storage'
import { startWith } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { enumViewSetting as keys } from '@/services/hr/profileItems'
import { checkViewEmployeeAuto } from '@/services/hr/profileRights'
import { store } from '@/store'
import { setMood } from '../../../sandbox'
import { carryOut } from '../../../sandbox/hr/profileChange'
import { profileRequests } from '../../../sandbox/hr/profileRequest'
import { draw, user } from '../../../tests/draw'
import {
  choosePhotos,
  failNext,
  loseNext,
  openScreen,
  press,
  pull,
  said,
  settled,
  timesAsked,
  type,
} from '../../../tests/openScreen'
import { personNamed } from '../../../tests/people'
import type { FieldChange } from './change/fieldChange'
import { checkViewProfile } from './profileGroups'
import { useGetDataSource } from './useGetDataSource'

/**
 * A record that makes its item visible as it stands: `checkViewProfile` asks for `type` 0 and
 * `status` 1. A case changes single fields through `more`.
 */
const line = (itemId: number, more = {}) => ({
  itemId,
  employeeViewSettingId: 1,
  status: 1,
  type: 0,
  itemIdType: 0,
  ...more,
})
/**
 * The record of the `Profile` item itself. Without it the first case gets no groups at all, though
 * its phone record is readable.
 */
const group = line(keys.Profile)

// The last column lists group ids. `Bank` is among the items of group 2, so one readable record of
// it gives `[2]`, while `status: 0` or `type: 1` gives nothing. Item 901 is a company's own field
// by its `itemIdType` 1 and gives `[11]` even with `status: 0`.
test.each([
  ['no group record', [line(keys.Phone)], [], []],
  ['no group record, for HR', [], ['CanEmployeeRead'], [1, 2, 3, 4, 11]],
  ['one item', [group, line(keys.Bank)], [], [2]],
  [
    'ids as text',
    [
      { ...group, itemId: `${keys.Profile}` },
      { ...line(keys.Bank), itemId: `${keys.Bank}` },
    ],
    [],
    [2],
  ],
  ['an item that is off', [group, line(keys.Bank, { status: 0 })], [], []],
  ['an item that may only be changed', [group, line(keys.Bank, { type: 1 })], [], []],
  ['an item of another setting', [group, line(keys.Bank, { employeeViewSettingId: 2 })], [], []],
  ['an own field, though off', [group, line(901, { itemIdType: 1, status: 0 })], [], [11]],
])('groups with %s', (_, settings, permissions, expected) => {
  expect(checkViewProfile({ settings, permissions, roles: [] }).map(({ groupId }) => groupId)).toEqual(expected)
})

// The first row is the one that passes; each row after it differs in a single field, and that is
// enough to require approval.
test.each([
  [{ type: 1, isAutomatic: true }, true],
  [{ type: 1 }, false],
  [{ type: 1, isAutomatic: true, status: 0 }, false],
  [{ type: 1, isAutomatic: true, itemIdType: 1 }, false],
])('a change without approval by %j: %s', (more, expected) => {
  expect(checkViewEmployeeAuto(keys.Phone, [group, line(keys.Phone, more)], keys.Profile)).toBe(expected)
})

/**
 * Opens the form directly, so `openFieldChange` neither looks for a waiting request nor asks its
 * question first. `more` is spread last and can replace the defaults.
 */
const openForm = (typeSetting: number, more?: Partial<FieldChange>) =>
  openScreen('fieldProfileModal', { groupId: 1, employeeId: 5101, isAutomatic: false, typeSetting, ...more })
/**
 * The button's text stays on the page while sending is barred, so a disabled ancestor tells the
 * state. If the form isn't open, `getByText` throws rather than giving `false`.
 */
const maySend = () => !screen.getByText('Gửi yêu cầu').closest('[aria-disabled=true]')
/**
 * Sends the form and reads the request back from the service. A failed answer or an empty list
 * gives `undefined`, which then fails the caller's comparison.
 */
const lastRequest = async () => {
  await press('Gửi yêu cầu')
  const answer = await VelmoraHr.getWaitingProfileRequests()
  return answer && !answer.error ? answer.data[0] : undefined
}
/** HR says yes to the newest request: the person's profile then. */
async function approveLast() {
  // The list has to hold a request by now: the `!` only quiets the type check. So a test sends its
  // form before it calls this.
  carryOut(profileRequests.all()[0]!)
  return dataOf(await VelmoraHr.getDetailProfile())
}
/**
 * One after the other, because a press may bring up the very text that the next one looks for.
 */
const pressAll = async (...names: (string | RegExp)[]) => {
  for (const name of names) await press(name)
}

test('a request that fails keeps what was typed; a waiting one is replaced only after a question', async () => {
  await openScreen('ProfileV2', undefined)
  // A request for this item is waiting already, so the tap brings up a question, and declining it
  // must leave the form closed.
  await pressAll('Thông tin chung', 'Nơi sinh', 'Hủy')
  expect(screen.queryByText('Gửi yêu cầu')).toBeNull()

  await pressAll('Nơi sinh', 'Tiếp tục')
  expect(maySend()).toBe(false)
  await type('Nơi sinh', 'Sóc Trăng')
  failNext(VelmoraHr.updateEditProfile)
  // The first press fails, and the second sends what is still in the field, with nothing typed in
  // between.
  await pressAll('Gửi yêu cầu', 'Gửi yêu cầu')
  expect(said).toEqual([failureTexts.offline, 'Gửi yêu cầu cập nhật thông tin thành công'])
  expect(screen.getByText('Chờ duyệt: Sóc Trăng')).toBeVisible()
  // The waiting request was changed through `updateEditProfile`; a post would have left two
  // requests for the same item.
  expect(timesAsked(VelmoraHr.postEditProfile)).toBe(0)
})

test('a request that HR has decided on meanwhile is followed by a new one', async () => {
  await openScreen('ProfileV2', undefined)
  await pressAll('Thông tin chung', 'Nơi sinh', 'Tiếp tục')
  await type('Nơi sinh', 'Sóc Trăng')
  // Decided behind the open form, which was given this request while it still waited. The presses
  // that follow must end in a new waiting request, not in a change to the decided one.
  profileRequests.all()[0]!.status = 3
  await pressAll('Gửi yêu cầu', 'Gửi yêu cầu')
  expect(screen.getByText('Chờ duyệt: Sóc Trăng')).toBeVisible()
})

// The two last columns are what goes out: the name shown to people and the value as text, so the
// switch sends `'true'` rather than a boolean.
test.each([
  ['a choice', keys.Gender, 'Nữ', 'Giới tính', 'Nam', '1'],
  ['an entry of a list', keys.Nation, 'Kinh', 'Dân tộc', 'Tày', '2'],
  ['a switch', keys.Foreigner, 'false', 'Là lao động nước ngoài', 'Có', 'true'],
])('%s is sent with its name', async (_, item, defaultValue, label, nameValue, dataValue) => {
  await openForm(item, { defaultValue })
  // The page's title reads the same as its field.
  if (item === keys.Foreigner) await press(label)
  else {
    // The title comes first on the page, so the last match is the field.
    await user.click(screen.getAllByText(label).at(-1)!)
    await settled()
    await press(nameValue)
  }
  expect(await lastRequest()).toMatchObject({ dataValue, nameValue })
})

test('another city takes district and ward out of an address', async () => {
  await openForm(keys.PermanentResidence, { childrenId: 3 })
  await type('Số nhà, tên đường', '5 Lê Lợi')
  await pressAll('Quốc gia', 'Việt Nam', 'Tỉnh / Thành phố', 'Hà Nội')
  await pressAll('Quận / Huyện', 'Quận Cầu Giấy', 'Phường / Xã', 'Phường Yên Hòa')
  expect(maySend()).toBe(true)
  // Pressing the chosen city opens its list again. District and ward belonged to the old city, so
  // the form can't be sent until both are chosen anew.
  await pressAll('Hà Nội', 'Cần Thơ')
  expect(maySend()).toBe(false)
  await pressAll('Quận / Huyện', 'Quận Cái Răng', 'Phường / Xã', 'Phường Lê Bình')
  expect(await lastRequest()).toMatchObject({
    nameValue: 'Hộ khẩu thường trú, 5 Lê Lợi, Phường Lê Bình, Quận Cái Răng, Cần Thơ, Việt Nam',
  })
  expect((await approveLast()).addresses).toContainEqual(
    expect.objectContaining({
      typeId: 1,
      address: expect.objectContaining({ street: '5 Lê Lợi', cityName: 'Cần Thơ' }),
    }),
  )
})

test('what HR approves of an insurance stands in the profile', async () => {
  await openForm(keys.MandatoryInsurancesHospital, { defaultValue: '79-024' })
  await type('Nơi đăng ký khám chữa bệnh', '79-034')
  await lastRequest()
  // `percent` isn't part of what was typed: the approved record has to hold it beside the new
  // hospital code.
  expect((await approveLast()).mandatoryInsurances?.[0]).toMatchObject({ codeHospital: '79-034', percent: 10.5 })
})

test('another bank takes the branch out of an account', async () => {
  await openForm(keys.Bank, {
    bank: { bankAccount: '007', bankId: 1, bankName: 'Cũ', bankBranch: 'X', bankBranchName: 'X' },
  })
  // Nothing differs yet from the account that the form was opened with, so there is nothing to
  // send.
  expect(maySend()).toBe(false)
  await pressAll('Cũ', 'Ngân hàng Hồng Hà', 'Chi nhánh', 'Chi nhánh Hà Nội')
  // `dataValue` is JSON compared as plain text, so the order of its keys matters too. It names the
  // bank by id alone; the profile checked next must still show the bank's name.
  expect(await lastRequest()).toMatchObject({
    dataValue: '{"bankAccount":"007","bankId":2,"bankBranch":"Chi nhánh Hà Nội"}',
  })
  expect(await approveLast()).toMatchObject({ bankAccount: '007', bankName: 'Ngân hàng Hồng Hà' })
})

test('a new relative waits under their name', async () => {
  await openForm(keys.Families, { families: {} })
  await type('Họ và tên', 'Nguyễn Gia Bảo')
  await pressAll('Giới tính', 'Nam')
  // Name and gender aren't enough: a relative can't be sent without the relationship.
  expect(maySend()).toBe(false)
  await pressAll('Mối quan hệ', 'Em')
  expect(await lastRequest()).toMatchObject({ nameValue: 'Nguyễn Gia Bảo, Giới tính: Nam, Mối quan hệ: Em' })
  expect((await approveLast()).families?.at(-1)).toMatchObject({ name: 'Nguyễn Gia Bảo', relationshipName: 'Em' })
})

test('a request whose answer got lost is replaced, not sent twice', async () => {
  await openForm(keys.Families, { families: {} })
  await type('Họ và tên', 'Nguyễn Gia Bảo')
  await pressAll('Giới tính', 'Nam', 'Mối quan hệ', 'Em')
  // The service takes the request, but the form sees a failure. The second press must therefore
  // update that request: one post and one update, where two posts would leave the relative waiting
  // twice.
  loseNext(VelmoraHr.postEditProfile)
  await pressAll('Gửi yêu cầu', 'Gửi yêu cầu')
  expect([timesAsked(VelmoraHr.postEditProfile), timesAsked(VelmoraHr.updateEditProfile)]).toEqual([1, 1])
})

test("a company's own number is sent as one", async () => {
  await openForm(902, { customData: { id: 902, customField: { fieldType: 'number', fieldName: 'Cân nặng' } } })
  await type('Cân nặng', 'nhẹ')
  expect(maySend()).toBe(false)
  // A decimal comma is accepted and goes out as a point, so `62,5` becomes `62.5`, while text that
  // is no number bars sending.
  await type('Cân nặng', '62,5')
  expect(maySend()).toBe(true)
  await press('Gửi yêu cầu')
  expect(profileRequests.all()[0]).toMatchObject({ dataValue: '62.5' })
})

// Takes back the spies on `window` and the prototypes, which would otherwise stay in force for
// later tests.
afterEach(() => jest.restoreAllMocks())

test('a new photo is cut to 4:3, changes nothing while its upload fails, and shows also when its answer got lost', async () => {
  // This page has neither pictures nor a canvas.
  const pen = { fillRect() {}, drawImage: jest.fn() }
  jest.spyOn(HTMLImageElement.prototype, 'naturalWidth', 'get').mockReturnValue(600)
  jest.spyOn(HTMLImageElement.prototype, 'naturalHeight', 'get').mockReturnValue(900)
  jest.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(pen as never)
  jest.spyOn(HTMLCanvasElement.prototype, 'toDataURL').mockReturnValue('data:image/jpeg;base64,AAAA')
  const choose = async () => {
    await press('Chọn ảnh')
    await choosePhotos(['moi.png'])
    await press('Dùng ảnh này')
  }
  await openScreen('ProfileV2', undefined)
  await press('Đổi ảnh đại diện')
  // Makes the upload fail: a message appears, and the form has nothing to send.
  setMood('server error')
  await choose()
  expect(said).toEqual(['Có lỗi xảy ra. Vui lòng thử lại sau'])
  expect(maySend()).toBe(false)

  setMood('usual')
  await choose()
  // The photo is 600 wide and 900 high. At 4:3 the full width allows a height of 600 × 3 / 4 =
  // 450, and centring it leaves (900 − 450) / 2 = 225 above. The cut is drawn at the same size,
  // 600 by 450.
  expect(pen.drawImage).toHaveBeenLastCalledWith(expect.anything(), 0, 225, 600, 450, 0, 0, 600, 450)
  // Counted before sending, so the difference of one shows that the colleague is read again even
  // though the answer got lost: the service may have stored the photo all the same.
  const timesRead = timesAsked(VelmoraHr.getColleague)
  loseNext(VelmoraHr.postEditProfile)
  await press('Gửi yêu cầu')
  expect(timesAsked(VelmoraHr.getColleague)).toBe(timesRead + 1)
  await press('Gửi yêu cầu')
  const photo = store.getState().app.colleague?.photo
  // The store must hold the address of the uploaded photo, not the `data:` text from the canvas.
  expect(photo).toMatch(/^http/)
  expect(screen.queryByText('Ảnh mới')).toBeNull()
  // Moves on to another page, which has to show the new photo from the store as well.
  startWith('TabStack')
  await settled()
  expect(document.querySelector(`img[src="${photo}"]`)).not.toBeNull()
})

test('what HR has approved meanwhile comes with a pull', async () => {
  await openScreen('ProfileV2', undefined)
  // Changed after the screen has loaded, so the pull has to bring the new name.
  personNamed('An').fullName = 'Nguyễn Thị Bảo An'
  await pull()
  expect(screen.getByText('Nguyễn Thị Bảo An')).toBeVisible()
})

test('from another company the profile is reached through a switch back', async () => {
  await openScreen('ProfileV2', undefined, { as: 'Khang' })
  await pressAll('Chuyển công ty', 'Công ty TNHH Thực phẩm Sông Xanh', 'Xác nhận')
  await waitFor(() => expect(store.getState().app.companyInfo?.id).toBe(12))
  // The employee is in company 12 now, so `inOwnCompany` offers a switch instead of opening the
  // section. Accepting it leads back to company 11.
  await pressAll('Cài đặt', /AP00105/, 'Thông tin chung')
  expect(screen.getByText(/Bạn cần chuyển sang công ty Công ty Cổ phần Bán lẻ An Phú/)).toBeVisible()
  await press('Chuyển')
  expect(await screen.findByText('Thông tin chung')).toBeVisible()
  expect(store.getState().app.companyInfo?.id).toBe(11)
})

test('signing out here forgets the bookings too', async () => {
  await openScreen('ProfileV2', undefined)
  // Saved just before, so that finding nothing afterwards shows that signing out removed it.
  await Storage.save(keyStore.booking, [1])
  await press('Đăng xuất')
  expect(store.getState().app.colleague).toBeNull()
  expect(await Storage.load(keyStore.booking)).toBeNull()
})

test('a reference list is asked for until it has come, and then no more', async () => {
  await openScreen('ProfileV2', undefined)
  let held: ReturnType<typeof useGetDataSource> | undefined
  // A hook runs only within a component. This one draws nothing and passes the hook's result out
  // through `held`.
  const User = () => {
    held = useGetDataSource()
    return null
  }
  const use = async () => {
    await draw(<User />)
    await settled()
    return held!
  }
  failNext(VelmoraHr.getCountryList)
  expect(await use()).toMatchObject({ listCountry: [], hasFailed: true })
  expect((await use()).listCountry).toContainEqual({ id: 1, name: 'Việt Nam' })
  await use()
  // Three uses, yet two calls for the countries: the first failed, the second brought the list,
  // and the third needed none. The identification list came at the first use, so it was asked for
  // once.
  expect([timesAsked(VelmoraHr.getCountryList), timesAsked(VelmoraHr.getEmployeeidentification)]).toEqual([2, 1])
})
