import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import type { ForumGroup } from '@/services/ic/group'
import { groups } from '../../../../sandbox/ic/forum/records'
import {
  failNext,
  goOn,
  isInSight,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  type,
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { groupTypes } from './groupForm'
import { checkList, handleCallAPI, loadData } from './members'
import { canChangeMembers, canCreateTopic, hasOptions } from './rights'

const seen = (text: string | RegExp) => screen.queryAllByText(text).filter(isInSight).length
const button = (name: string) => screen.getAllByRole('button', { name }).find(isInSight)!
const groupTab = ['Discuss', { type: 'GroupTab' }] as const
const detail = (id: number) => ['DetailGroups', { data: { id } }] as const

async function search(label: string, text: string, found: string | RegExp) {
  await type(label, `${text}{Enter}`)
  await screen.findAllByText(found)
}

test.each<[string, Partial<ForumGroup>, boolean[]]>([
  ['a stranger', {}, [false, false, false]],
  ['a member', { isJoined: true, canLeftGroup: true }, [true, false, true]],
  ['a member of a default group', { isJoined: true }, [true, false, false]],
  ['a member where only administrators write', { isJoined: true, createThreadType: 1 }, [false, false, false]],
  ['its administrator there', { isJoined: true, createThreadType: 1, isAdminGroup: true }, [true, true, true]],
  ['the forum’s administrator from outside', { isAdminForum: true }, [false, false, true]],
])('%s: writing, changing members, options', (_, fields, expected) => {
  const group = { id: 1, name: '', ...fields }
  expect([canCreateTopic(group), canChangeMembers(group), hasOptions(group)]).toEqual(expected)
})

test.each([
  [['admin'], 5],
  [['employee', 'admin'], 4],
  [undefined, 4],
])('the roles %s are offered %i types', (roles, count) => expect(groupTypes(roles)).toHaveLength(count))

test('each kind of entry has its record', () => {
  const entries = [1, 2, 4, 3].map(typeIC => ({ typeIC, id: 7, fullName: 'X', zeniId: 8, departmentId: 9, orgid: 10 }))
  expect(checkList(entries)).toEqual([
    { name: 'X', type: 1, id: 7 },
    { name: 'X', type: 2, parentId: 9, id: 7 },
    { name: 'X', type: 4, id: 8 },
    { name: 'Tất cả nhân viên', type: 3, id: 10 },
  ])
})

test('a large department comes whole, its first page last; a failed source leaves the others', async () => {
  await openScreen('CreateGroups', { data: null })
  const conditions = [{ departmentId: 100 }, { departmentId: 200 }]
  const { data } = (await VelmoraHr.getListJotitleEmploy(conditions, 1)) as {
    data: { data: { id: number }[]; totalCount: number }
  }
  const { people } = await handleCallAPI(conditions)
  expect(data.totalCount).toBeGreaterThan(40)
  expect(people).toHaveLength(data.totalCount)
  expect(people.at(-20)?.id).toBe(data.data[0]?.id)
  failNext(VelmoraHr.searchDepartments)
  expect((await loadData('cửa hàng')).data.map(({ typeIC }) => typeIC)).toEqual(expect.arrayContaining([2]))
})

test('nobody without an account is invited, by name or with their department', async () => {
  await openScreen('AddEmployList', { listMember: [] }, { as: 'An' })
  personNamed('Dũng').zeniId = 0
  const box = 'Tìm kiếm theo tên, phòng ban, chức danh'
  await search(box, 'quoc dung', 'Chưa có tài khoản')
  expect(screen.queryByRole('checkbox')).toBeNull()
  await search(box, 'cong nghe', 'PB120')
  await press('PB120')
  expect(screen.getAllByLabelText(/^Bỏ /).length).toBeGreaterThan(0)
  expect(screen.queryByLabelText(/^Bỏ .*Dũng/)).toBeNull()
})

test('An creates a group and invites colleagues, each once; Bình finds it and joins', async () => {
  await openScreen(...groupTab, { as: 'An' })
  expect(seen('Admin')).toBe(0)
  await press('Tạo nhóm mới')
  await type('Tên nhóm', 'Đạp xe')
  expect(button('Lưu')).toHaveAttribute('aria-disabled', 'true')
  await press('Chọn loại')
  await press(/^Sở thích/)
  expect(seen('Nhóm mở')).toBe(1)

  await press('Thêm thành viên')
  const box = 'Tìm kiếm theo tên, phòng ban, chức danh'
  await search(box, 'cong nghe', 'PB120')
  await press('PB120')
  const chips = screen.getAllByLabelText(/^Bỏ /).length
  await press('PB120')
  await search(box, 'quoc dung', /-Quản trị hệ thống/)
  expect(screen.getByRole('checkbox', { name: /Phạm Quốc Dũng/ })).toBeChecked()
  expect(screen.getAllByLabelText(/^Bỏ /)).toHaveLength(chips)
  button('Lưu').click()
  await screen.findByRole('button', { name: 'Thêm thành viên' })

  failNext(VelmoraIc.CreateGroup)
  await press('Lưu')
  expect(seen(failureTexts.unsure)).toBe(1)
  await press('Xác nhận')
  await press('Lưu')
  expect(said).toEqual(['Đã tạo nhóm thành công'])
  expect(seen('+ Thêm chủ đề mới')).toBe(1)
  await press('Thành viên')
  expect([seen('Tôi'), seen('Phạm Quốc Dũng'), seen(`${chips + 1} thành viên`)]).toEqual([1, 1, 1])

  await goOn(...groupTab, { as: 'Bình' })
  await press('Tìm nhóm')
  await search('Tìm kiếm', 'dap xe', 'Có 1 kết quả tìm được')
  await press('Đạp xe')
  expect(seen('+ Thêm chủ đề mới')).toBe(0)
  await press('Tham gia nhóm')
  await press('Tham gia')
  expect(said.at(-1)).toBe('Đã tham gia nhóm thành công')
  expect([seen('Tham gia nhóm'), seen('+ Thêm chủ đề mới')]).toEqual([0, 1])
  await press('Quay lại')
  await press('Tuỳ chọn cho Đạp xe')
  await press('Rời khỏi nhóm')
  expect(seen('Bạn có thể tham gia lại bất cứ lúc nào.')).toBe(1)
  await press('Rời nhóm')
  expect(said.at(-1)).toBe('Đã rời bỏ nhóm thành công')
  expect(button('Tham gia Đạp xe')).toBeVisible()
})

test('a joined group leaves “Khám phá”, but not after a failure', async () => {
  await openScreen(...groupTab, { as: 'An' })
  await press('Khám phá')
  refuseNext(VelmoraIc.JoinGroup, 'Nhóm đã đóng')
  await press('Tham gia Ăn trưa cùng nhau')
  expect(seen(/^Đã tham gia nhóm thất bại.*Nhóm đã đóng/)).toBe(1)
  await press('Xác nhận')
  await press('Tham gia Ăn trưa cùng nhau')
  expect(said).toEqual(['Đã tham gia nhóm thành công'])
  expect(screen.queryByLabelText(/(Tham gia|Tuỳ chọn cho) Ăn trưa/)).toBeNull()
})

test('an administrator changes roles and members, edits the group and deletes it', async () => {
  await openScreen(...groupTab, { as: 'An' })
  await press('Quản lý')
  await press('Trưng bày quầy Lê Lợi')
  await press('Thành viên')
  await press('Thêm thành viên')
  await search('Tìm kiếm theo tên, phòng ban, chức danh', 'van binh', 'Đã là thành viên')
  await press('Quay lại')
  const binh = /^Tuỳ chọn cho .* Bình$/
  await press(binh)
  await press('Chỉ định làm quản trị viên')
  expect(screen.getAllByLabelText('Quản trị viên')).toHaveLength(2)
  await press(binh)
  await press('Xóa khỏi nhóm')
  expect(seen(`Trần Văn Bình - ${personNamed('Bình').userId}`)).toBe(1)
  await press('Xóa')
  expect(screen.queryByLabelText(binh)).toBeNull()

  await press('Tuỳ chọn nhóm')
  await press('Chỉnh sửa thông tin')
  expect(button('Lưu')).toHaveAttribute('aria-disabled', 'true')
  // Bình is quicker, with another field, then with the same one.
  const group = groups.all().find(({ name }) => name === 'Trưng bày quầy Lê Lợi')!
  groups.change(group.id, { description: 'Từ tháng Chạp' })
  await type('Tên nhóm', 'Quầy Tết')
  groups.change(group.id, { name: 'Quầy xuân' })
  await press('Lưu')
  expect(seen(failureTexts.quicker)).toBe(1)
  await press('Xác nhận')
  await press('Lưu')
  expect(seen('Quầy Tết')).toBe(1)
  expect(groups.find(group.id)).toMatchObject({ description: 'Từ tháng Chạp' })

  await press('Tuỳ chọn nhóm')
  await press('Xóa nhóm')
  await press('Xóa nhóm vĩnh viễn')
  expect(said).toEqual(['Đã chỉ định làm quản trị viên', 'Đã xóa thành viên khỏi nhóm', 'Đã xóa nhóm thành công'])
  expect([seen('Quản lý'), seen(/Quầy Tết/)]).toEqual([1, 0])
})

test('what was saved without an answer shows on the group beneath', async () => {
  await openScreen(...groupTab, { as: 'An' })
  await press('Quản lý')
  await press('Trưng bày quầy Lê Lợi')
  await press('Tuỳ chọn nhóm')
  await press('Chỉnh sửa thông tin')
  await type('Tên nhóm', 'Quầy Tết')
  loseNext(VelmoraIc.EditGroups)
  await press('Lưu')
  expect(seen(failureTexts.unsure)).toBe(1)
  await press('Xác nhận')
  await press('Đóng')
  await press('Xác nhận')
  expect(seen('Quầy Tết')).toBe(1)
})

test('a closed group shows a stranger nothing', async () => {
  await openScreen(...detail(1114), { as: 'An' })
  expect([seen('Bạn không có quyền truy cập'), seen('Tham gia nhóm')]).toEqual([1, 0])
})

test('a group that somebody has deleted meanwhile is gone from the list after a visit', async () => {
  await openScreen(...groupTab, { as: 'An' })
  groups.remove(groups.all().find(({ name }) => name === 'Tủ sách An Phú')!.id)
  screen.getAllByText('Tủ sách An Phú')[0]!.click()
  await settled()
  expect(said).toEqual(['Nhóm này không còn nữa.'])
  await press('Quay lại')
  expect([seen('Của tôi'), seen('Tủ sách An Phú')]).toEqual([1, 0])
})
