/*
 * Checks the labels and pictures of groups, with missing and unknown codes among them.
 */
import { IconGroups } from '@/kit/icons/sets/IconGroups'
import { checkCreateThread, checkType, checkTypeGoup, GroupPicture } from './groupVocabulary'

/**
 * The space at the end is part of the label, and the comparison is exact.
 */
const everyMember = 'Cho phép mọi thành viên được tạo chủ đề '

test.each([
  [undefined, 'Không lấy được dữ liệu', 'Nhóm mặc định', everyMember],
  [0, 'Không lấy được dữ liệu', 'Chọn loại', everyMember],
  [1, 'NHÓM MỞ', 'Dự án - Công việc', 'Quản trị viên'],
  [3, 'NHÓM KÍN', 'Sở thích -  Thể thao', everyMember],
  [5, 'NHÓM KÍN', 'Nhóm mặc định', everyMember],
])('the code %s as privacy, type and permission', (code, ...texts) => {
  expect([checkType(code), checkTypeGoup(code), checkCreateThread(code)]).toEqual(texts)
})

// `constructor` makes sure that a name every plain object inherits is not taken for an avatar.
test.each([
  ['books', 2, 'Book'],
  ['', 2, 'Groups'],
  ['none', 2, 'CreateAvatar'],
  ['constructor', 2, 'Speaker'],
  [undefined, 3, 'Infomation'],
  [undefined, 4, 'Sports'],
  [undefined, 9, 'Speaker'],
] as const)('avatar %s of type %s is pictured by %s', (avatar, contentType, artwork) => {
  // Called as a plain function, the component returns its element, whose `type` is the artwork;
  // nothing is rendered.
  expect(GroupPicture({ group: { avatar, contentType }, size: 50 }).type).toBe(IconGroups[artwork])
})
