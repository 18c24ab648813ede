import { screen } from '@testing-library/dom'
import { VelmoraHr } from '@/services/hr'
import type { EmployeeProfile } from '@/services/hr/profile'
import { enumViewSetting as items } from '@/services/hr/profileItems'
import { viewSettings } from '../../../../sandbox/hr/profileView'
import { dateAgo } from '../../../../sandbox/time'
import { failNext, goOn, holdNext, isInSight, openScreen, press, type } from '../../../../tests/openScreen'
import { viewRightsOf } from '../useViewRights'
import { addressBlocks } from './addressBlocks'
import { generalBlocks } from './generalBlocks'
import { type Block, changeOf, shownBlocks } from './lines'
import { workBlocks } from './workBlocks'

const allowing = (...granted: number[]) =>
  viewRightsOf(
    [items.Profile, ...granted].flatMap(itemId =>
      [0, 1].map(type => ({ itemId, type, status: 1, itemIdType: 0, employeeViewSettingId: 1 })),
    ),
    [],
    [],
  )
const blocksOf = (profile: EmployeeProfile) => [
  ...generalBlocks(profile),
  ...workBlocks({ profile }),
  ...addressBlocks(profile),
]
const lineAt = (blocks: Block[], item: number) => blocks.flatMap(({ lines }) => lines).find(line => line.item === item)!
const history = (...entries: [daysAgo: number, workingType: number][]) => ({
  workingHistories: entries.map(([days, workingType]) => ({ fromDate: dateAgo(days), workingType })),
})
const home = (id: number, street: string) => ({ id, typeId: 1, address: { street, cityName: 'Cần Thơ' } })

test.each<[what: string, item: number, profile: EmployeeProfile, shown: string]>([
  ['no marital status', items.MaritalStatus, { maritalStatus: null }, '-'],
  ['single, as text', items.MaritalStatus, { maritalStatus: '0' }, 'Độc thân'],
  ['any other status', items.MaritalStatus, { maritalStatus: 3 }, 'Đã kết hôn'],
  ['no points', items.PointPC, { pointPC: 0 }, '0'],
  ['no insured salary', items.SalaryInsurance, { employeeSalary: { salaryForInsurance: 0 } }, ''],
  ['a status that has not begun', items.Status, history([30, 6], [-30, 1]), 'Thử việc'],
  ['two statuses of one day', items.Status, history([5, 6], [5, 1], [90, 5]), 'Chính thức'],
  ['maternity leave', items.Status, history([90, 1], [5, 2]), ''],
  [
    'two residences, without a ward',
    items.PermanentResidence,
    { addresses: [home(9, 'Cũ'), home(10, 'Mới')] },
    'Mới, Cần Thơ',
  ],
  [
    'the first emergency contact',
    items.FamilieContact,
    {
      families: [
        { type: 2, name: 'Ba' },
        { type: 1, name: 'Mai' },
        { type: 1, name: 'Tư' },
      ],
    },
    'Mai',
  ],
])('%s', (_, item, profile, shown) => {
  expect(lineAt(blocksOf(profile), item).value || '').toBe(shown)
})

test('without a personal item the block goes with its switch; other headings and the manager stay', () => {
  const blocks = shownBlocks(blocksOf({ actings: [] }), allowing(items.Foreigner))
  const titles = blocks.map(({ title }) => title)
  expect(titles).not.toContain('Thông tin cá nhân')
  expect(titles).toEqual(expect.arrayContaining(['Thông tin nhân viên', 'Thông tin mạng xã hội']))
  expect(blocks.flatMap(({ lines }) => lines.map(({ label }) => label))).toEqual(['Quản lý trực tiếp'])
})

test.each<[what: string, item: number, profile: EmployeeProfile, given: object]>([
  ['a woman', items.Gender, { gender: 0, genderName: 'Nữ' }, { defaultValue: 'Nữ', childrenId: 0 }],
  ['a foreigner', items.Foreigner, { isForeigner: true }, { defaultValue: 'true', childrenId: 1 }],
  ['a bank', items.Bank, { bankAccount: '1', bankBranch: 'SG' }, { defaultValue: '', bank: { bankBranchName: 'SG' } }],
  ['no accommodation', items.CurrentAccommodation, {}, { childrenId: undefined, requesterAddress: { typeId: 2 } }],
  [
    'not the head',
    items.PermanentResidenceStatusType,
    { addresses: [home(9, 'Cũ')] },
    { defaultValue: 'false', childrenId: 9 },
  ],
])('what the form gets for %s, and only with the right', (_, item, profile, given) => {
  const [line, from] = [lineAt(blocksOf(profile), item), { groupId: 1, employeeId: 7 }]
  expect(changeOf(line, allowing(item), from)).toMatchObject({ ...from, typeSetting: item, ...given })
  expect(changeOf(line, allowing(), from)).toBeUndefined()
})

const inSight = (text: string | RegExp) => screen.queryAllByText(text).filter(isInSight)

test('an item that the organisation hides is there for HR alone, also when a lookup fails', async () => {
  await openScreen('ProfileInformationWork', undefined, { as: 'An' })
  expect(inSight(/Trần Văn Bình/)).toHaveLength(1)
  expect(inSight('Điểm PC')).toHaveLength(0)
  failNext(VelmoraHr.getJobtitleLevels)
  await goOn('ProfileInformationWork', undefined, { as: 'Hà' })
  expect(inSight('Điểm PC')).toHaveLength(1)
  expect(inSight('Cấp bậc')[0]?.parentElement).toHaveTextContent('Chưa có thông tin')
})

test('a request for a field of the company marks its row, and no other', async () => {
  await openScreen('ProfileCustomDataStack', undefined, { as: 'An' })
  await press(/Cỡ đồng phục/)
  await type('Cỡ đồng phục', 'XL')
  await press('Gửi yêu cầu')
  expect(inSight(/Chờ duyệt/).map(mark => mark.parentElement?.textContent)).toEqual(['Cỡ đồng phụcMChờ duyệt: XL'])
})

test('a row shows that it waits until its form opens, also after a second tap', async () => {
  await openScreen('ProfileCustomDataStack', undefined, { as: 'An' })
  const release = holdNext(VelmoraHr.getRequestApprove)
  for (const row of [/Cỡ đồng phục/, /Cỡ đồng phục/]) await press(row)
  expect(screen.getByLabelText('Đang tải')).toBeVisible()
  await release()
  expect(screen.getByText('Gửi yêu cầu')).toBeVisible()
})

test('a request about a relative is found again from their page', async () => {
  await openScreen('ProfileFamilies', undefined, { as: 'An' })
  await press(/Huỳnh Thị Mai/)
  await press('Tạo yêu cầu')
  await type(/điện thoại/i, '0900000001')
  await press('Gửi yêu cầu')
  expect(inSight('Yêu cầu thay đổi đang chờ duyệt.')).toHaveLength(1)
  await press('Tạo yêu cầu')
  expect(inSight(/Phiếu yêu cầu đã tồn tại/)).toHaveLength(1)
})

test("a change that needs no approval stands on the relative's page, and their next request keeps it", async () => {
  await openScreen('ProfileFamilies', undefined, {
    as: 'An',
    before() {
      const lines = viewSettings.all().filter(({ itemId }) => itemId === items.Families)
      for (const { id } of lines) viewSettings.change(id, { isAutomatic: true })
    },
  })
  await press(/Huỳnh Thị Mai/)
  for (const [field, text] of [
    ['Số điện thoại', '0900000001'],
    ['Mã số thuế', '8300000001'],
  ] as const) {
    await press('Tạo yêu cầu')
    await type(field, text)
    await press('Gửi yêu cầu')
  }
  expect(inSight(/00000001$/)).toHaveLength(2)
})
