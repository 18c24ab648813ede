/*
 * Makes the announcements that the sandbox starts with, and decides whom an announcement is
 * addressed to. `announcementSeeds` takes short seeds, some written out and others built from two
 * tables of texts, and fills in ids, codes, dates, approval stages, readers, reactions and a log.
 * Readers are drawn from the people whom `isAddressed` finds, which tests audience entries against
 * a person's positions or id. Dates are relative to today, so what is in force, to come or expired
 * stays so whenever the seeds are made.
 */
import { serviceOrigin } from '../../src/core/hosts.ts'
import { reactionCodes } from '../../src/services/comment.ts'
import {
  type Announcement,
  type AnnouncementLog,
  type ApprovalStage,
  type AudienceEntry,
  AnnouncementStatus as Status,
} from '../../src/services/ic/announcement.ts'
import { isWithin, jobTitles, type Person, people, samplePeople } from '../company.ts'
import { daysAgo, inDays } from '../time.ts'

/** `status` is `approved` from the last approval on: whether it is in force follows from its dates. */
export type Stored = Omit<Announcement, 'isReaded' | 'isStarred' | 'readCount'> & {
  createdBy: number
  approveds: ApprovalStage[]
  /**
   * Ids of people. This list and the next hold for all readers what the omitted fields say for
   * one.
   */
  readBy: number[]
  starredBy: number[]
  log: AnnouncementLog[]
  companyId?: number
}

/**
 * The main position comes first, then the acting ones. Somebody without a main position would put
 * undefined in the list, and the tests in `includes` would fail on it.
 */
export const positionsOf = (person: Person) => [person.mainPosition!, ...(person.actingPositions ?? [])]

function includes({ type, numberId, departmentId }: AudienceEntry, person: Person) {
  if (type === 1) return positionsOf(person).some(held => isWithin(held.departmentId, numberId))
  if (type === 2) {
    // Title and department have to meet in the same position: a title held in one department and a
    // seat in another don't add up to a match. Without a `departmentId` the title counts
    // everywhere.
    return positionsOf(person).some(
      held => held.jobtitleId === numberId && (!departmentId || isWithin(held.departmentId, departmentId)),
    )
  }
  // Type 3 covers nobody, and a type not named here, such as the 5 of `everybody`, covers
  // everyone.
  return type === 4 ? person.zeniId === numberId : type !== 3
}

export const isAddressed = ({ tos = [], cCs = [] }: Pick<Announcement, 'tos' | 'cCs'>, person: Person) =>
  [...tos!, ...cCs!].some(entry => includes(entry, person))

/**
 * Full names end in the given name, and the space before it keeps a match from starting inside a
 * word. The first match wins; a name that no sample person bears gives undefined in spite of the
 * type.
 */
const called = (givenName: string) => samplePeople().find(({ fullName }) => fullName.endsWith(` ${givenName}`))!
/**
 * Ids count from 1 in the order of `jobTitles`; a misspelt title gives 0.
 */
const titleId = (name: string) => jobTitles.indexOf(name) + 1

const everybody = [{ type: 5 }]
const stores = [{ type: 1, numberId: 200 }]
/**
 * Spread into a stage to mark it as approved. A stage with neither `isApproved` nor `isRejected`
 * is still to be decided.
 */
const approved = { isApproved: true }

/**
 * The text goes into the HTML as it stands, so a `<` or `&` in it has to be written as an entity.
 */
const paragraphs = (text: string) =>
  `<p>Kính gửi các anh chị,</p><p>${text}</p><p>Mọi thắc mắc xin gửi về quản lý trực tiếp hoặc bình luận bên dưới. Trân trọng.</p>`

const healthCheck = () => `<p>Công ty tổ chức <b>khám sức khoẻ định kỳ</b> cho toàn thể nhân viên theo lịch sau:</p>
<table><tr><th>Đơn vị</th><th>Buổi</th><th>Nơi khám</th></tr>
<tr><td>Khối Văn phòng</td><td>Sáng thứ Hai</td><td>Tầng 5, trụ sở</td></tr>
<tr><td>Vùng Miền Nam</td><td>Thứ Ba, thứ Tư</td><td>Phòng khám Quận 1</td></tr>
<tr><td>Vùng Miền Bắc</td><td>Sáng thứ Năm</td><td>Phòng khám Hoàn Kiếm</td></tr></table>
<ul><li>Nhịn ăn 8 giờ trước khi lấy máu.</li><li>Mang theo thẻ nhân viên.</li></ul>
<p><img src="${serviceOrigin('static')}/pictures/health.png" alt="Khám sức khoẻ định kỳ"></p>
<p>Ai trùng ca xin <a href="${serviceOrigin('hr')}/rpzk">đổi ca</a> trước hai ngày.</p>`

/** Title, type and text of what has been in force for a while. */
// biome-ignore format: one announcement to a line
const standing = [
  ['Chương trình khuyến mãi cuối tháng', 'Kinh doanh', 'Giảm 15% nhóm hàng gia dụng. Cửa hàng thay bảng giá trước giờ mở cửa.'],
  ['Quy định đồng phục và bảng tên', 'Quy định', 'Nhân viên mặc đồng phục và đeo bảng tên trong suốt ca làm việc.'],
  ['Đổi mật khẩu định kỳ 90 ngày', 'Công nghệ', 'Mật khẩu mới cần ít nhất 10 ký tự và không trùng ba lần gần nhất.'],
  ['Điều chỉnh phụ cấp ăn trưa', 'Chính sách', 'Phụ cấp ăn trưa tăng lên 40.000 đồng cho mỗi ngày công.'],
  ['Hướng dẫn đổi trả hàng trong 7 ngày', 'Kinh doanh', 'Khách được đổi trả khi còn hoá đơn và hàng còn nguyên tem.'],
  ['Diễn tập phòng cháy chữa cháy', 'An toàn', 'Mỗi đơn vị cử hai người tham gia và phổ biến lại cho cả ca.'],
  ['Thưởng giới thiệu ứng viên', 'Chính sách', 'Người giới thiệu nhận 1.000.000 đồng khi ứng viên qua thử việc.'],
  ['Hạn nộp chứng từ thanh toán', 'Quy định', 'Chứng từ của tháng nộp về Phòng Kế toán trước ngày 5 tháng sau.'],
  ['Bổ nhiệm Quản lý vùng Miền Nam', 'Quyết định', 'Các cửa hàng trong vùng gửi báo cáo tuần cho quản lý vùng mới.'],
  ['Cảnh giác thư giả mạo ngân hàng', 'Công nghệ', 'Không mở tệp lạ và không cung cấp mã xác thực cho bất kỳ ai.'],
  ['Đăng ký người phụ thuộc giảm trừ thuế', 'Chính sách', 'Hồ sơ gồm tờ khai và bản sao giấy khai sinh, gửi về Tổ Tiền lương.'],
  ['Tiết kiệm điện tại nơi làm việc', 'Quy định', 'Đặt máy lạnh từ 26 độ và tắt biển hiệu sau 22 giờ.'],
  ['Quy trình bàn giao ca và két tiền', 'Quy định', 'Hai ca cùng đếm két và ký sổ bàn giao trước khi ra về.'],
  ['Ưu đãi mua hàng cho nhân viên', 'Chính sách', 'Nhân viên chính thức được giảm 10% khi xuất trình thẻ.'],
  ['Tủ sách An Phú mở cửa', 'Sự kiện', 'Mỗi người được mượn hai cuốn trong hai tuần tại tầng 3.'],
  ['Nội quy gửi xe', 'Quy định', 'Xe của nhân viên để ở khu phía sau, nhường lối trước cho khách.'],
  ['Bảo hiểm tai nạn 24 giờ', 'Chính sách', 'Công ty mua bảo hiểm cho mọi nhân viên đã ký hợp đồng lao động.'],
  ['Đường dây tiếp nhận góp ý', 'Quy định', 'Mọi góp ý được giữ kín và có trả lời trong năm ngày làm việc.'],
  ['Bộ quy tắc ứng xử với khách hàng', 'Quy định', 'Chào khách trong 10 giây đầu, lắng nghe hết ý rồi mới trả lời.'],
  ['Chấm công bằng điện thoại', 'Công nghệ', 'Nhân viên chấm công trên ứng dụng khi có mặt tại nơi làm việc.'],
] as const

/** Only the food company's people read these. */
// biome-ignore format: one announcement to a line
const ofFactory = [
  ['Vệ sinh dây chuyền đóng gói cuối tuần', 'Lịch làm việc', 'Dây chuyền nghỉ từ 14 giờ thứ Bảy. Ca chiều làm vệ sinh theo tổ.'],
  ['Khám sức khoẻ cho người làm thực phẩm', 'Phúc lợi', 'Bác sĩ đến xưởng vào sáng thứ Tư. Mỗi tổ đi theo giờ đã xếp.'],
  ['Mang đủ bảo hộ khi vào xưởng', 'An toàn', 'Nón, khẩu trang và giày chống trượt là bắt buộc với mọi người, kể cả khách.'],
] as const

/**
 * `age` is the number of days since the announcement was written; `reason` goes into the log of a
 * rejected or recalled one.
 */
type Seed = Partial<Stored> & { name: string; by: Person; age: number; reason?: string }

/**
 * Rebuilds the history that leads to the seed's status. The stages come separately because a seed
 * without any gets the default one only in `announcementSeeds`.
 */
function logOf({ by, age, status, reason }: Seed, stages: ApprovalStage[]): AnnouncementLog[] {
  const entry = (createdBy: number, refAction: number, time: string, logData?: string) => ({
    createdBy,
    refAction,
    createdAt: daysAgo(age, time),
    logData,
  })
  const why = JSON.stringify({ reason })
  // `place` becomes the second digit of the hour: the first stage decides at 10:15 or 10:40, the
  // second at 11:15 or 11:40. More than ten stages would give an impossible hour, and from the
  // eighth on an approval would be later than the recall at 16:20.
  const decisions = stages.flatMap(({ approvedByUser, approvedBy, isApproved, isRejected }, place) => {
    // A stage given to a job title is signed by the first person whose main position has it. The
    // lookup runs for undecided stages too, so each title used needs a holder.
    const who = approvedByUser ?? people.all().find(one => one.mainPosition?.jobtitleId === approvedBy)!.zeniId
    if (isRejected) return entry(who, Status.rejected, `1${place}:40`, why)
    // `flatMap` drops the empty array, so an undecided stage leaves no entry.
    return isApproved ? entry(who, Status.approved, `1${place}:15`) : []
  })
  return [
    entry(by.zeniId, Status.draft, '08:05'),
    entry(by.zeniId, Status.waiting, '08:30'),
    ...decisions,
    ...(status === Status.recalled ? [entry(by.zeniId, Status.recalled, '16:20', why)] : []),
  ]
}

/** Ids count from "1". 1 and 2 wait for Hà, 3 is the richest in force, 6 is rejected, 7 recalled, 8 expired. */
export function announcementSeeds(): Stored[] {
  const [binh, ha, dung, khang] = ['Bình', 'Hà', 'Dũng', 'Khang'].map(called) as [Person, Person, Person, Person]
  const writer = people.all().find(({ mainPosition }) => mainPosition?.departmentId === 140)!
  const person = ({ zeniId, fullName }: Person) => ({ approvedByUser: zeniId, approvedByName: fullName })
  const holders = (name: string) => ({ approvedBy: titleId(name), approvedByName: name })
  const files = serviceOrigin('static')
  // The order gives the ids, so a seed put in the middle renumbers those after it. Eight are
  // written out, the twenty standing ones follow as 9 to 28, and the factory's three as 29 to 31.
  // Each standing one is four days older than the one before, and every third, starting with the
  // first, has an end date.
  const seeds: Seed[] = [
    {
      name: 'Lịch trực cuối tuần',
      typeName: 'Lịch làm việc',
      by: writer,
      age: 1,
      status: Status.waiting,
      startedAt: undefined,
      endedAt: inDays(30, '18:00'),
      content: paragraphs(
        'Mỗi cửa hàng bố trí ít nhất ba người cho ca sáng và bốn người cho ca tối thứ Bảy, Chủ nhật.',
      ),
      approveds: [{ ...person(dung), ...approved }, holders('Trưởng phòng Nhân sự')],
      tos: stores,
      cCs: [{ type: 2, numberId: titleId('Kế toán viên'), departmentId: 130 }],
    },
    {
      name: 'Kế hoạch kiểm kê toàn hệ thống',
      typeName: 'Kinh doanh',
      by: khang,
      age: 1,
      status: Status.waiting,
      startedAt: inDays(12, '07:00'),
      content: paragraphs('Cửa hàng đóng cửa sớm hai giờ trong ngày kiểm kê và gửi biên bản ngay trong đêm.'),
      approveds: [person(ha), person(binh)],
      tos: stores,
    },
    {
      name: 'Lịch khám sức khoẻ định kỳ',
      typeName: 'Phúc lợi',
      by: writer,
      age: 1,
      startedAt: daysAgo(0, '00:00'),
      endedAt: inDays(14, '17:30'),
      content: healthCheck(),
      approveds: [
        { ...holders('Quản lý vùng'), ...approved },
        { ...person(ha), ...approved },
      ],
      cCs: [
        { type: 2, numberId: titleId('Cửa hàng trưởng'), departmentId: 210 },
        { type: 4, numberId: dung.zeniId },
      ],
      attachments: [
        { name: 'Cam kết tham gia.pdf', url: `${files}/documents/training.pdf`, size: 42_000 },
        { name: 'Nơi khám.png', url: `${files}/pictures/office.png`, size: 48_000 },
      ],
    },
    {
      name: 'Bảo trì hệ thống bán hàng ban đêm',
      typeName: 'Công nghệ',
      by: dung,
      age: 2,
      startedAt: inDays(1, '22:00'),
      endedAt: inDays(2, '05:00'),
      content: paragraphs('Máy tính tiền tạm ngừng từ 22 giờ đến 5 giờ sáng. Xin chốt ca trước giờ bảo trì.'),
      isComment: false,
    },
    {
      name: 'Ngày hội gia đình An Phú: đăng ký tham gia cùng người thân',
      typeName: 'Sự kiện',
      by: writer,
      age: 3,
      startedAt: inDays(9, '08:00'),
      endedAt: inDays(10, '17:00'),
      content: paragraphs('Mỗi nhân viên được mời thêm ba người thân. Xe đón tại trụ sở lúc 7 giờ.'),
    },
    {
      name: 'Kéo dài giờ mở cửa đến 23 giờ',
      typeName: 'Lịch làm việc',
      by: binh,
      age: 4,
      status: Status.rejected,
      reason: 'Chưa có phương án đưa đón nhân viên ca tối.',
      startedAt: inDays(5, '00:00'),
      content: paragraphs('Cửa hàng Lê Lợi mở thêm một giờ vào các tối cuối tuần.'),
      approveds: [{ ...person(ha), isRejected: true }],
      tos: [{ type: 1, numberId: 211 }],
    },
    {
      name: 'Tạm dừng nhận phiếu quà tặng',
      typeName: 'Kinh doanh',
      by: khang,
      age: 9,
      status: Status.recalled,
      reason: 'Đối tác đã khắc phục xong sự cố.',
      content: paragraphs('Cửa hàng tạm không nhận phiếu quà tặng giấy cho đến khi có thông báo mới.'),
    },
    {
      name: 'Khảo sát bữa ăn giữa ca',
      typeName: 'Phúc lợi',
      by: writer,
      age: 40,
      endedAt: daysAgo(20, '17:00'),
      content: paragraphs('Khảo sát gồm năm câu hỏi và không ghi tên người trả lời.'),
    },
    ...standing.map(([name, typeName, text], index) => ({
      name,
      typeName,
      content: paragraphs(text),
      by: { 'Công nghệ': dung, 'Kinh doanh': khang }[typeName as string] ?? writer,
      age: 2 + index * 4,
      endedAt: index % 3 ? undefined : inDays(20 + index * 5, '23:59'),
      tos: typeName === 'Kinh doanh' ? stores : everybody,
    })),
    ...ofFactory.map(([name, typeName, text], index) => ({
      name,
      typeName,
      content: paragraphs(text),
      by: people.all().find(({ mainPosition }) => mainPosition?.departmentId === 320)!,
      age: 2 + index * 9,
      companyId: 12,
      tos: [{ type: 1, numberId: 300 }],
      cCs: [{ type: 4, numberId: khang.zeniId }],
      approveds: [{ ...person(khang), ...approved }],
    })),
  ]
  return seeds.map((seed, index) => {
    // These three serve only to work out other fields, so they are kept out of what is stored.
    const { by, age, reason: _, ...given } = seed
    // A seed that says nothing else is approved, by `ha` alone, and goes to everybody.
    const { approveds = [{ ...person(ha), ...approved }], tos = everybody, cCs = [], status = Status.approved } = given
    // Waiting, rejected and recalled announcements get no audience, hence no readers and no
    // reactions. Below, `place * 7` spreads its remainders evenly over 20: at age 2 the limit of 7
    // lets in about a third of the others, and from age 15 on the limit of 20 lets in all.
    const audience = status === Status.approved ? people.all().filter(one => isAddressed({ tos, cCs }, one)) : []
    // The sample people have yet to read the last ten days; the others read the sooner the older it is.
    const readBy = audience
      .filter((one, place) => (samplePeople().includes(one) ? age > 10 : (place * 7 + index) % 20 < 5 + age))
      .map(({ zeniId }) => zeniId)
    // Defaults come first, then the seed, then the values worked out above. A field written as
    // undefined therefore clears its default: the first seed has no `startedAt`, while one that
    // leaves it out starts at 08:00 the day after it was written. Codes run down as ids run up,
    // from TB-0140 to TB-0110. The last one to six readers react, with love for the first and
    // every third after it, like for the rest. Id 12 is starred by all its readers.
    return {
      id: String(index + 1),
      code: `TB-${String(140 - index).padStart(4, '0')}`,
      startedAt: daysAgo(age - 1, '08:00'),
      fromDepartmentName: by.mainPosition?.departmentName,
      createdBy: by.zeniId,
      createdByName: by.fullName,
      isComment: true,
      attachments: [],
      action: readBy
        .slice(-(1 + (index % 6)))
        .map((createdBy, place) => ({ createdBy, type: place % 3 ? reactionCodes.like : reactionCodes.love })),
      ...given,
      ...{ approveds, tos, cCs, status, readBy },
      starredBy: index === 11 ? readBy : [],
      log: logOf(seed, approveds),
    }
  })
}
