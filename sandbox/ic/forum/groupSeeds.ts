/*
 * Builds the starting groups of the forum, with members, from a short hand-written table. Each row
 * gives what can't be worked out; id, age, privacy, posting rule and membership follow from the
 * row's place in its company's list and from its content type. Membership is computed from places
 * in the staff list, not drawn at random, so repeated calls agree as long as the people stay the
 * same. That matters because the stored groups and the sample threads each call this separately,
 * and threads point at groups by id.
 */
import {
  type ForumGroup,
  GroupContentType,
  GroupPrivacy,
  MemberRole,
  ThreadPermission,
} from '../../../src/services/ic/group.ts'
import { type Person, people, samplePeople } from '../../company.ts'
import { daysAgo } from '../../time.ts'

type Membership = { zeniId: number; role: number }

export type StoredGroup = Pick<
  ForumGroup,
  'name' | 'description' | 'type' | 'contentType' | 'createThreadType' | 'avatar' | 'createdByName' | 'createdAt'
> & { id: number; companyId: number; members: Membership[] }

const { project, talk, hobby, news, everybody } = GroupContentType

/** `admins`: given names. The sample people are in two groups of three; in a project, only those named in `with`. */
type Seed = [
  name: string,
  contentType: number,
  avatar: string,
  description: string,
  who?: { admins: string[]; with?: string[] },
]

/**
 * The key is the company id. Rows are best added at the end of a list: moving one changes its id,
 * its age and its members. Sample threads look their group up by name across both companies, so a
 * renamed group must be renamed there too, and names must not repeat.
 */
const seeds: Record<number, Seed[]> = {
  11: [
    ['Văn hoá doanh nghiệp', everybody, 'cup', 'Chuyện vui và sự kiện của cả nhà An Phú'],
    ['Góc bán hàng', talk, 'customer-service', 'Kinh nghiệm đứng quầy và chăm khách', { admins: ['An', 'Bình'] }],
    ['Ăn trưa cùng nhau', talk, 'communicate', 'Hôm nay ăn gì, ở đâu'],
    ['Chạy bộ mỗi sáng', hobby, 'sport', 'Mỗi ngày ba cây số', { admins: ['Bình'] }],
    ['Tủ sách An Phú', hobby, 'books', 'Mượn sách, đổi sách, kể về sách'],
    ['Chợ đồng nghiệp', talk, 'money', 'Mua bán, cho tặng đồ còn dùng tốt'],
    ['Gia đình và con nhỏ', talk, 'house', 'Nơi các ba mẹ hỏi nhau'],
    ['Mẹo dùng máy tính', talk, 'teacher', 'Hỏi gì cũng được', { admins: ['Dũng'] }],
    ['Tuyển dụng nội bộ', news, 'speaker', 'Vị trí đang mở cho người trong công ty'],
    ['An toàn cửa hàng', news, 'information', 'Hướng dẫn phòng cháy, sơ cứu và an ninh'],
    ['Du lịch cuối tuần', hobby, 'beach', 'Rủ nhau đi gần, về trong ngày'],
    ['Cây xanh văn phòng', hobby, '', ''],
    ['Trưng bày quầy Lê Lợi', project, 'document', 'Kế hoạch trưng bày theo mùa', { admins: ['An'], with: ['Bình'] }],
    ['Cầu lông tối thứ Năm', hobby, 'sport', 'Sân Phú Thọ, 19 giờ'],
    ['Ban lương thưởng', project, 'money', 'Chuẩn bị kỳ xét lương', { admins: ['Hà'], with: ['Khang'] }],
    ['Nhiếp ảnh', hobby, 'tag', 'Ảnh đẹp chụp bằng điện thoại'],
    ['Người mới vào An Phú', news, '', 'Những điều nên biết trong tháng đầu'],
    ['Tiếng Anh giao tiếp', talk, 'teacher', 'Mười lăm phút mỗi trưa'],
    ['Thu ngân hỏi đáp', talk, '', 'Hoá đơn, đổi trả và kết ca', { admins: ['Bình'] }],
    [
      'Mở cửa hàng Đà Nẵng',
      project,
      'building',
      'Mặt bằng, nhân sự, khai trương',
      { admins: ['Hà'], with: ['Bình', 'Dũng'] },
    ],
    ['Bóng đá An Phú', hobby, 'cup', 'Lịch đá và kết quả'],
    ['Thiện nguyện', talk, 'group', 'Mỗi quý một chuyến đi'],
    ['Yêu bếp', hobby, 'house', 'Món ngon nấu nhanh sau ca'],
    ['Đi chung xe', talk, 'communicate', 'Tìm bạn cùng đường'],
    ['Yoga giờ nghỉ', hobby, 'beach', 'Phòng đa năng tầng 5'],
    ['Chính sách và phúc lợi', news, 'document', 'Bảo hiểm, ngày phép, phụ cấp'],
    ['Thú cưng', hobby, 'tag', 'Khoe chó, khoe mèo'],
    ['Văn nghệ', hobby, 'speaker', 'Tập hát cho các dịp lễ'],
    ['Sống xanh', talk, 'group', 'Bớt túi ni lông ở cửa hàng'],
    ['Cờ tướng', hobby, '', 'Giải nội bộ mỗi tháng'],
  ],
  12: [
    ['Xưởng Long An', everybody, 'building', 'Tin của cả xưởng'],
    ['Bếp ăn giữa ca', talk, 'communicate', 'Thực đơn và góp ý'],
    ['Sáng kiến cải tiến', talk, 'cup', 'Ý nhỏ, lợi lớn'],
  ],
}

/**
 * The space before the name makes it match a whole last word, so "An" does not find someone whose
 * name ends in "Lan". A name that fits nobody gives undefined in spite of the type.
 */
export const called = (givenName: string) => samplePeople().find(({ fullName }) => fullName.endsWith(` ${givenName}`))!

/**
 * Someone who works in two companies is on the staff of both. The order is that of the people
 * list, and membership below is counted by places in it.
 */
export const staffOf = (companyId: number) =>
  people.all().filter(({ companies, refused }) => !refused && companies.some(({ id }) => id === companyId))

function make([name, contentType, avatar, description, who]: Seed, index: number, companyId: number): StoredGroup {
  // A row without admins gets one default admin, chosen by company. The first admin also becomes
  // the group's creator, so the list must not be empty.
  const admins = (who?.admins ?? [companyId === 11 ? 'Hà' : 'Khang']).map(called)
  const samples = samplePeople()
  const isIn = (person: Person, place: number) => {
    if (contentType === everybody) return true
    // Besides those named, the people at staff places 9, 26, 43 and so on join a project.
    if (contentType === project) return who?.with?.map(called).includes(person) || place % 17 === 9
    // Sample people skip each third group and all from index 23 on. Others join by a step of 2 to
    // 5: at index 5 the step is 2 + 1 = 3, so places 1, 4, 7 are in, since (1 + 5) % 3 is 0.
    return samples.includes(person) ? index % 3 !== 2 && index < 23 : (place + index) % (2 + (index % 4)) === 0
  }
  // Places are counted over the whole staff, before admins are taken out. Leaving admins out here
  // keeps them from being listed a second time as plain members.
  const others = staffOf(companyId).filter((person, place) => !admins.includes(person) && isIn(person, place))
  // Admins come first in the member list, and the thread seeds rely on it: they take the first
  // member as author where only admins may post. Ages run from 400 days at index 0 down by 12 a
  // row, so a list longer than 34 rows would give dates in the future.
  return {
    id: companyId * 100 + index,
    companyId,
    name,
    description,
    contentType,
    avatar,
    type: contentType === project ? GroupPrivacy.closed : GroupPrivacy.open,
    createThreadType: contentType === news ? ThreadPermission.admins : ThreadPermission.members,
    createdByName: admins[0]!.fullName,
    createdAt: daysAgo(400 - index * 12),
    members: [
      ...admins.map(({ zeniId }) => ({ zeniId, role: MemberRole.admin })),
      ...others.map(({ zeniId }) => ({ zeniId, role: MemberRole.member })),
    ],
  }
}

export const groupSeeds = () =>
  Object.entries(seeds).flatMap(([companyId, own]) => own.map((seed, index) => make(seed, index, Number(companyId))))
