/*
 * Tests the chooser at two depths. The tables call the rules for picking and for one level of the
 * tree directly, on a small made-up company, and compare names joined into text. The later tests
 * open real screens and press what a user sees, with helpers that fail a request or count how
 * often it was asked. The made-up tree is shared by both tables, so a change to it changes many
 * expected texts.
 */
import { screen } from '@testing-library/dom'
import { E_DepAddAdvance as Option } from '@/kit/structure/departmentOptions'
import { open } from '@/navigation/navigate'
import { EEmployeeWorkingStatus } from '@/services/hr/employee'
import { ECompanyStructureType as EType, type StructureNode, structureOperations } from '@/services/hr/structure'
import { failNext, openScreen, press, said, settled, timesAsked, type } from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { chooseTextOf, levelOf } from './level'
import { handleClickNodeTypeAdvance } from './picks'
import { onStoreArchive } from './recent'

/**
 * Starts well above the company's id of 1, so that no node shares it.
 */
let lastId = 100
const node =
  (nodeType: StructureNode['nodeType']) =>
  (name: string, subNodes?: StructureNode[]): StructureNode => {
    // The same number serves as `id` and `zeniId`, so a person can be matched by either.
    const id = ++lastId
    return { id, zeniId: id, name, nodeType, subCompanyId: 1, subNodes }
  }
const [unit, person] = [node(EType.DEPARTMENT), node(EType.EMPLOYEE)]
const [an, chi, dung] = [person('An'), person('Chi'), person('Dung')]
const shop = unit('Shop', [dung])
const area = unit('Area', [chi, shop])
/**
 * Sales holds only its manager, and An and Area hang under him. Rules that look for the units or
 * people of Sales must therefore look through a person. Area holds Chi and Shop, and Shop holds
 * Dung.
 */
const sales = unit('Sales', [person('Boss', [an, area])])
const company = { id: 1, name: 'Firm', nodeType: EType.COMPANY, subNodes: [sales] }
/**
 * The same unit with the kind that stands for itself and all below it in one entry; `names` marks
 * it with a star.
 */
const followed = { ...sales, nodeType: EType.DEPARTMENT_UPDATE }
const all = { isMultiple: true }
const users = { ...all, isOnlyChooseUser: true, typeTreeCompany: 'User' } as const
const units = { ...all, typeTreeCompany: 'Department' } as const
const ofMail = { ...all, takesWholeDepartments: true }
const names = (list: StructureNode[]) =>
  list.map(({ name, nodeType }) => name + (nodeType === EType.DEPARTMENT_UPDATE ? '*' : '')).join(' ')

// Each row gives the scope, the list before, the picked node, the option and the names after, in
// order. In the first row Chi and Dung go because they belong to Area and Shop, below Sales, while
// An, who is in Sales itself, stays.
test.each([
  ['a unit replaces the people of the units below it', all, [an, chi, dung], sales, undefined, 'An Sales'],
  ['a chosen unit leaves', all, [followed, an], sales, undefined, 'An'],
  ['a person by their user id as text', all, [{ ...an, id: null, zeniId: `${an.zeniId}` }], an, undefined, ''],
  ['a person without an account', all, [{ ...an, zeniId: undefined }], { ...an, zeniId: undefined }, undefined, ''],
  ['a unit gives its missing people', users, [an], sales, undefined, 'Boss An'],
  ['and takes them back', users, [an, chi], area, undefined, 'An'],
  ['the company replaces what is in it', all, [an, shop], company, undefined, 'Firm'],
  ['the company adds the missing units', units, [area], company, undefined, 'Area Sales Shop'],
  ['and takes all out', units, [area, sales, shop], company, undefined, ''],
  ['level one, under a manager', all, [], sales, Option.CHILD_LEVEL_1, 'Area'],
  ['itself and level one', all, [area], sales, Option.PARENT_CHILD_LEVEL_1, 'Area Sales'],
  ['their people', users, [], sales, Option.PARENT_CHILD_LEVEL_1, 'Boss Chi An'],
  ['the people below', users, [], sales, Option.ALL_CHILD, 'Chi Dung'],
  ['itself and all below', all, [chi], sales, Option.PARENT_CHILD_ALL, 'Sales Area Shop'],
  ['all their people', users, [an], sales, Option.PARENT_CHILD_ALL, 'Boss An Chi Dung'],
  ['nothing for a followed unit', all, [followed], sales, Option.PARENT_CHILD_ALL, 'Sales*'],
  ['one entry for all', all, [sales, shop, an], sales, Option.PARENT_CHILD_ALL_UPDATE, 'Sales*'],
  ['out with all below', all, [sales, area, dung], area, Option.REMOVE_PARENT_CHILD_ALL, 'Sales'],
  ['out alone', all, [followed, area], sales, Option.REMOVE_THIS_DEPARTMENT, 'Area'],
  ['a department of a mail, with all below', ofMail, [chi, shop], area, undefined, 'Area*'],
  ['and out again', ofMail, [followed, an], sales, undefined, 'An'],
  ['its people out', users, [an, chi], sales, Option.REMOVE_THIS_DEPARTMENT, 'Chi'],
] as const)('picks: %s', (_, scope, before, picked, option, after) => {
  // The rows are read-only through `as const`, so the list is copied to get one that the function
  // accepts.
  expect(names(handleClickNodeTypeAdvance([...before], picked, option, scope))).toBe(after)
})

// The expected text is path, managers, children and the label for choosing the level, split by
// bars; nothing after the last bar means no label. Shop has none when Sales with all below it, or
// the whole company, is already chosen. The id 999 belongs to no node and ends at the top level.
test.each([
  [all, sales.id, [], 'Firm | Boss | An Area | Chọn'],
  [all, shop.id, [], 'Firm Sales Area |  | Dung | Chọn tất cả'],
  [all, shop.id, [dung], 'Firm Sales Area |  | Dung | Bỏ chọn tất cả'],
  [all, shop.id, [followed], 'Firm Sales Area |  | Dung | '],
  [all, shop.id, [company], 'Firm Sales Area |  | Dung | '],
  [ofMail, sales.id, [], 'Firm | Boss | An Area | Chọn'],
  [ofMail, sales.id, [followed], 'Firm | Boss | An Area | Bỏ chọn'],
  [ofMail, 'company', [], 'Firm |  | Sales | '],
  [users, sales.id, [], 'Firm |  | Area | Chọn'],
  [units, 999, [], 'Firm |  | Sales | '],
])('level %#', (scope, id, list, expected) => {
  const level = levelOf({ ...company, structure: [sales] }, 1, id!, undefined, scope)
  const shown = [...[level.path, level.managers, level.children].map(names), chooseTextOf(list, level, scope)]
  expect(shown.join(' | ')).toBe(expected)
})

// Follows one choice through an error, the tree, the search, leaving and opening again.
test('units and people are picked in the tree and the search, and are there when it opens again', async () => {
  await openScreen('GalleryStructure', undefined, { as: 'An' })
  await press('Người nhận')
  // Must be set before the tree opens, since the structure is asked for as soon as that screen
  // comes to the front.
  failNext(structureOperations.getStructuresBy)
  await press('Chọn từ cơ cấu tổ chức')
  expect(said).toEqual(['Có lỗi đã xảy ra. Vui lòng kiểm tra lại'])
  await press('Thử lại')
  await press('Chọn tất cả')
  await press('Tìm kiếm')
  await type('Tìm kiếm', 'le thu h')
  await press('Lê Thu H')
  expect(screen.getByText('Phòng Nhân sự')).toBeVisible()
  await press('Quay lại')
  // Closing with unsaved picks asks first. "Hủy" stays on the screen, and the count of 2 in the
  // next press shows that the picks were kept.
  await press('Đóng')
  expect(screen.getByText('Xác nhận thoát')).toBeVisible()
  await press('Hủy')
  await press('Chọn 2 mục')
  await press('Người nhận')
  expect(screen.getByText('2 mục')).toBeVisible()
  await press('Đóng')

  await press('Người phụ trách')
  await press('Tìm kiếm')
  await type('Tìm kiếm', 'ap00102')
  await press('Trần Văn Bình')
  expect(screen.getByText('Chọn người và đơn vị')).toBeVisible()
  expect(screen.getByText('Trần Văn Bình')).toBeVisible()
  // The failed request and its retry make two. The second chooser wants the same companies, so it
  // asks for nothing more.
  expect(timesAsked(structureOperations.getStructuresBy)).toBe(2)
})

test('the structure may come as a text too', async () => {
  const ask = globalThis.fetch
  // Wraps only the structure's answer: its JSON text is encoded once more, so the caller gets a
  // string and has to parse it itself.
  globalThis.fetch = async (address, init) => {
    const answer = await ask(address, init)
    return String(address).includes('getStructuresBy') ? Response.json(await answer.text()) : answer
  }
  await openScreen('TreeCompanyTreeView', all, { as: 'An' })
  // Put back once the screen has its data, so the next tests get the usual answers.
  globalThis.fetch = ask
  expect(screen.getByText('Chọn tất cả')).toBeVisible()
})

test('"Bỏ chọn tất cả" takes out the people who were ticked one by one', async () => {
  await openScreen('TreeCompanyTreeView', { isMultiple: true }, { as: 'An' })
  // The rows are collected once, before the first press. Each is pressed by its first text outside
  // anything hidden from screen readers, so an icon isn't taken for the name.
  for (const row of screen.getAllByRole('checkbox'))
    await press(row.querySelector('[dir]:not([aria-hidden] *)')!.textContent!)
  await press('Bỏ chọn tất cả')
  expect(screen.getByText('Chọn 0 mục')).toBeVisible()
})

test('a single choice can be taken back', async () => {
  const onChange = jest.fn()
  await openScreen('TreeCompany', { value: [{ type: 1, name: 'Phòng Kế toán', departmentId: 5 }], onChange })
  await press('Bỏ chọn tất cả')
  await press(/^Chọn 0/)
  // The opener gets an empty list, not `undefined`, and only after the choice is confirmed.
  expect(onChange).toHaveBeenCalledWith([])
})

test("a chooser opens over one for all companies, and doesn't call a staffed unit empty", async () => {
  await openScreen('TreeCompanyTreeView', { isGetAllCompany: true }, { as: 'An' })
  // The first chooser stays mounted behind this one and wants another set of companies. If it also
  // loaded while out of sight, the two would keep replacing each other's structure.
  open('TreeCompany', { typeTreeCompany: 'Department' })
  await settled()
  await press('Chọn từ cơ cấu tổ chức')
  expect(screen.getByText('Đơn vị này không có đơn vị con')).toBeVisible()
  // One request for all companies and one for this company alone.
  expect(timesAsked(structureOperations.getStructuresBy)).toBe(2)
})

test('recent people have the title of today, and whoever has left is gone', async () => {
  await openScreen('GalleryStructure', undefined, { as: 'An' })
  const [binh, dung] = [personNamed('Bình'), personNamed('Dũng')]
  // Neither write is awaited. They queue one after the other, and the chooser's read waits for
  // that queue, so both people are in the record.
  for (const { id, zeniId, fullName: name } of [binh, dung]) {
    onStoreArchive({ id, zeniId, name, nodeType: EType.EMPLOYEE, jobtitleName: 'Thử việc' })
  }
  // Changed only after he was stored, so he must be dropped on reading, not on writing.
  dung.mainPosition!.status = EEmployeeWorkingStatus.notWorking
  // He works until then.
  binh.endDate = '2031-06-30'
  await press('Người nhận')
  expect(screen.queryByText(dung.fullName)).toBeNull()
  await press(binh.fullName)
  expect(screen.getByText(/Cửa hàng trưởng/)).toBeVisible()
  expect(screen.queryByText(/Thử việc/)).toBeNull()
})

test("another company's unit is a recent item only where all companies are offered", async () => {
  await openScreen('GalleryStructure', undefined, { as: 'An' })
  // Both picks go through the chooser that offers every company, so units of two companies land in
  // the same record.
  for (const [keyword, name] of [
    ['chat luong', 'Chất lượng'],
    ['phong ke toan', 'Phòng Kế toán'],
  ] as const) {
    await press('Một mục ở mọi công ty')
    await press('Tìm kiếm')
    await type('Tìm kiếm', keyword)
    await press(name)
  }
  await press('Một mục ở mọi công ty')
  expect(screen.getByText('Phòng Chất lượng')).toBeVisible()
  await press('Đóng')
  await press('Đơn vị chủ trì')
  // Comparing the whole list also proves that the other company's unit is absent, not just that
  // this one is there.
  expect(screen.getAllByText(/^Phòng /).map(tile => tile.textContent)).toEqual(['Phòng Kế toán'])
})
