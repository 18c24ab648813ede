/*
 * Tests the reading of card text, the completeness check of the form and the set-up from its first
 * step to the stored signature. The tables call the functions directly, and the front and back
 * readers are given 2031 as the current year, so their results don't shift with the calendar. The
 * flow tests work the drawn screens, and the long one looks into the sandbox for the code that was
 * sent and the signature that was kept. Its steps can't be reordered, as each needs the screen
 * that the one before it opened.
 */
import { readFileSync } from 'node:fs'
import { screen } from '@testing-library/dom'
import { store } from '@/store'
import { samplePeople } from '../../../../../sandbox/company'
import { oneTimeCodes } from '../../../../../sandbox/hr/oneTimeCode'
import { signatureOf } from '../../../../../sandbox/hr/signature'
import { chooseFiles, openScreen, press, said, settled, type } from '../../../../../tests/openScreen'
import { goBack, navigation, open } from '../../../../navigation/navigate'
import { readBack, readFront, readQr } from './cardText'
import { faultOf, INIT_INFO_ID_CARD } from './identityForm'
import { samples } from './samples'

test.each([
  ['another document', 'GIẤY PHÉP LÁI XE\n079198012345', undefined],
  [
    'two dates on one line',
    'CAN CUOC\nSố 079198012345\n12/03/1998 12/03/2038',
    { idNumber: '079198012345', dateOfBirth: '12-03-1998', expiredDate: '12-03-2038' },
  ],
  [
    'an expiry this year',
    'Identity Card\n12/03/1991\n12/03/2031',
    { dateOfBirth: '12-03-1991', expiredDate: '12-03-2031' },
  ],
  [
    'a name under its label',
    'Identity Card\nFull name: \nLÊ VĂN TÁM\nSex: Nam Nationality',
    { fullName: 'LÊ VĂN TÁM', sex: 'Nam' },
  ],
  [
    'Vietnamese labels alone',
    'CĂN CƯỚC\nHọ và tên\nLÊ THU HÀ\nGiới tính: Nữ Quốc tịch: Việt Nam',
    { fullName: 'LÊ THU HÀ', sex: 'Nữ', idNumber: '' },
  ],
  [
    'the older card',
    'CHỨNG MINH NHÂN DÂN\nSỐ 024681357\nHọ tên: LÊ VĂN TÁM\nSinh ngày 02-09-1980',
    { type: 1, idNumber: '024681357', fullName: 'LÊ VĂN TÁM', dateOfBirth: '02-09-1980' },
  ],
])('a front with %s', (_, text, expected) => {
  // `expected &&` leaves `undefined` as it is, so the first row demands that nothing at all is
  // returned, while the others check just the fields they list.
  expect(readFront(text, 2031)).toEqual(expected && expect.objectContaining(expected))
})

/**
 * The index becomes the id: 0 has a blank name and is passed over, 1 is a department, 2 a
 * province.
 */
const places = ['', 'Cục Cảnh sát QLHC về TTXH', 'Hà Nội'].map((name, id) => ({ id, name }))

// In the third row 2032 lies after 2031, so there is no issue date, and a name without "Cục" can't
// match a citizen card. The empty object still means that a back was recognised, unlike
// `undefined`. In the last row the digits of the line join to 12052010, which is read as a date.
test.each([
  [2, 'CĂN CƯỚC', undefined],
  [
    2,
    'Personal identification\n05/01/2031\nCỤC CẢNH SÁT\nQUẢN LÝ HÀNH CHÍNH VỀ TRẬT TỰ XÃ HỘI',
    { issueDate: '05-01-2031', issuePlaceId: 1 },
  ],
  [2, 'Personal identification\n05/01/2032\nHà Nội', {}],
  [1, 'DAU VET RIENG VA DI HINH\nNgày 12 tháng 05 năm 2010\nCA HÀ NỘI', { issueDate: '12-05-2010', issuePlaceId: 2 }],
])('the back of a card of type %d: %j', (kind, text, expected) => {
  expect(readBack(text, kind, places, 2031)).toEqual(expected)
})

const fromQr = {
  idNumber: '079198012345',
  fullName: 'An',
  dateOfBirth: '12-03-1998',
  sex: 'Nữ',
  issueDate: '20-04-2023',
  issuePlaceId: 1,
}

// A number of 12 characters and a seventh part, the issue date, are both required: the second row
// has 11 digits, the third ends after six parts.
test.each([
  ['079198012345||An|12031998|Nữ|Huế|20042023', fromQr],
  ['07919801234||An|12031998|Nữ|Huế|20042023', undefined],
  ['079198012345||An|12031998|Nữ|Huế', undefined],
])('the QR code %s', (text, expected) => {
  expect(readQr(text)).toEqual(expected)
})

// Each change is laid over a complete record of a citizen card. `type: 1` alone fails because 9
// digits are then wanted and 12 are there; with a number of 9 it passes.
test.each([
  [{}, true],
  [{ idNumber: '07919801234' }, false],
  [{ type: 1 }, false],
  [{ type: 1, idNumber: '024681357' }, true],
  [{ nationality: '' }, false],
  [{ fullName: ' ' }, false],
])('what a QR code gave, with %j, is complete: %s', (change, expected) => {
  expect(!faultOf({ ...INIT_INFO_ID_CARD, ...fromQr, ...change })).toBe(expected)
})

async function choose(name: string) {
  await press('Chọn ảnh')
  await chooseFiles([new File([readFileSync(`sandbox/png/papers/${name}.png`)], 'card.png', { type: 'image/png' })])
}

test('An sets up her signature from her card; a wrong or late code creates nothing', async () => {
  await openScreen('settingInfo', undefined, { as: 'An' })
  const { zeniId } = samplePeople()[0]!
  await press('Bắt đầu chụp')
  // The back is offered first on purpose: the front step has to refuse it and stay open for the
  // next picture.
  await choose('card-back')
  await screen.findByText('Ảnh chụp không hợp lệ')
  await choose('card-front')
  await screen.findByText('Chụp mặt sau')
  await choose('card-back')
  await press('NGUYỄN THỊ AN')
  await type('Họ và tên', 'Nguyễn Thị An')
  await press('Tiếp tục')
  await press('Tôi đã đọc và đồng ý với các điều khoản')
  await press('Đồng ý và tiếp tục')
  // Nothing has been drawn yet, so the button has to be disabled.
  expect(screen.getByText('Tiếp tục').closest('[aria-disabled=true]')).not.toBeNull()

  // Only a browser turns strokes into a picture.
  const { signature } = samples.vertificationCode!.params
  open('vertificationCode', { signature, isEdit: false })
  await settled()
  await screen.findByText('Nhập mã xác thực', {}, { timeout: 10_000 })
  const sent = oneTimeCodes.find(zeniId)!
  const enter = async (code: string) => {
    await type('Mã xác thực', code)
    await press('Xác nhận')
  }
  // Picks a code that is sure to differ from the sent one, even if that happens to be 000000.
  await enter(sent.code === '000000' ? '111111' : '000000')
  // Moves the sending 181 seconds into the past, so that the right code is now refused as expired.
  sent.sentAt -= 181_000
  await enter(sent.code)
  expect(said).toEqual(['Mã xác thực không đúng.', 'Mã xác thực đã hết hạn. Vui lòng lấy mã mới.'])
  expect(signatureOf(zeniId)).toBeUndefined()

  // With a fresh sending time the same code is accepted, which also shows that the two failed
  // tries did not use it up.
  sent.sentAt = Date.now()
  await enter(sent.code)
  await screen.findByText('Hoan hô!')
  expect(signatureOf(zeniId)).toMatchObject({
    signature,
    identity: {
      fullName: 'Nguyễn Thị An',
      idNumber: '079198012345',
      dateOfBirth: '1998-03-12',
      issueDate: '2023-04-20',
    },
  })
  // The app's store has to agree with what the sandbox keeps, without the screen being opened
  // anew.
  expect(store.getState().signature.signatureInformation).toEqual(signatureOf(zeniId))
  goBack()
  await settled()
  expect(navigation.getCurrentRoute()?.name).toBe('CreateSignatureStack')
  // Neither the card number nor the drawing may be left in the address or in the browser's
  // storage.
  expect(location.href + JSON.stringify({ ...localStorage, ...sessionStorage })).not.toMatch(/079198012345|data:image/)
}, 30_000)

test('a photo that cannot be read leads to the form, to be filled by hand', async () => {
  await openScreen('settingInfo', undefined)
  await press('Bắt đầu chụp')
  await press('Chọn ảnh')
  await chooseFiles(['blurred.png'])
  await press('Tự nhập thông tin')
  // `faultOf` looks at the kind of card first, so a message that begins with the name shows that
  // the kind was already set.
  expect(await screen.findByText(/Còn thiếu: họ và tên, số giấy tờ/)).toBeVisible()
})
