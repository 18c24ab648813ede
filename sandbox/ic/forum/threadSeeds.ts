/*
 * Turns a list of titles into full sample threads, with authors, reactions, readers, followers and
 * votes already cast. Everything that varies is worked out from a thread's place in the list, so
 * the same people and groups give the same forum each time. The place also fixes the id, which in
 * turn links a thread to its extra content and, through its token, to its sample comments. Groups
 * must therefore be built first, and ballots must be made before votes can be cast into them.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import { ThreadPermission } from '../../../src/services/ic/group.ts'
import type { ForumThread } from '../../../src/services/ic/thread.ts'
import { personBy, samplePeople } from '../../company.ts'
import { minutesAgo } from '../../time.ts'
import { type Choice, hasEnded, makePolls, makeQuests, type StoredPoll, type StoredQuest } from './ballots.ts'
import { called, groupSeeds, type StoredGroup } from './groupSeeds.ts'
import { threadExtras } from './threadExtras.ts'

export type StoredThread = Pick<
  ForumThread,
  'name' | 'banner' | 'content' | 'createdByName' | 'createdAt' | 'action' | 'attachments'
> & {
  id: number
  groupId: number
  createdBy: number
  /**
   * Ties the thread to its comments, which are stored elsewhere; the ranking counts comments by
   * it.
   */
  commentToken: string
  isPinned: boolean
  /** User ids of those who have opened it, and of those who are told of new comments. */
  readers: number[]
  /**
   * Changed when someone turns notices on or off. Being a reader does not make someone a follower.
   */
  followers: number[]
  polls: StoredPoll[]
  questions: StoredQuest[]
}

/**
 * Minutes are the thread's age when the seeds are built, and the group is given by its exact name.
 * The picture is a bare file name without ending.
 */
type Seed = [group: string, minutes: number, name: string, picture?: string]
const [hour, day] = [60, 24 * 60]

/** The newest first. */
const pinned: Seed[] = [
  ['Văn hoá doanh nghiệp', 35, 'Đăng ký kỳ nghỉ ba ngày ở Quy Nhơn cho cả gia đình', 'boat'],
  ['Góc bán hàng', 3 * hour, 'Cửa hàng Lê Lợi đổi mặt tiền: khách vào đông hơn một phần ba', 'shop'],
  ['Tuyển dụng nội bộ', 6 * hour, 'Phòng Truyền thông tìm hai bạn thích viết và chụp ảnh', 'office'],
  ['Ăn trưa cùng nhau', day, 'Thứ Sáu này căng tin nấu bún bò, nhớ báo suất trước 10 giờ', 'food'],
  ['An toàn cửa hàng', day + 4 * hour, 'Năm việc cần làm khi chuông báo cháy reo'],
  ['Văn hoá doanh nghiệp', 2 * day, 'Gặp năm đồng nghiệp vừa tròn mười năm ở An Phú', 'team'],
  ['Mẹo dùng máy tính', 3 * day, 'Ba phím tắt giúp làm báo cáo ca nhanh gấp đôi'],
  ['Tủ sách An Phú', 4 * day, 'Bốn mươi đầu sách mới đã về tầng 3'],
  ['Chạy bộ mỗi sáng', 5 * day, 'Kết quả chặng đầu: đội Miền Bắc dẫn trước 120 km'],
  ['Góc bán hàng', 6 * day, 'Cách chị Vy ở Hàng Bông nhớ tên ba trăm khách quen', 'shop'],
  ['Gia đình và con nhỏ', 8 * day, 'Mời các bé vẽ tranh "Chỗ làm của ba mẹ"', 'team'],
  ['Cây xanh văn phòng', 11 * day, 'Ai nhận chăm dãy trầu bà ở sảnh tầng 2?', 'office'],
  ['Xưởng Long An', hour, 'Xưởng Long An qua 500 ngày không tai nạn', 'team'],
  ['Bếp ăn giữa ca', day, 'Thực đơn tuần này có thêm món chay', 'food'],
  ['Sáng kiến cải tiến', 3 * day, 'Tổ Đóng gói bớt được 40 phút mỗi ca nhờ đổi chỗ một chiếc bàn'],
]

/**
 * These needn't be in order of age, since lists sort by creation time. Their ids start at 715,
 * after the fifteen pinned ones, so a seed added to the pinned list shifts them all.
 */
const others: Seed[] = [
  ['Chợ đồng nghiệp', 50, 'Nhượng lại xe đạp trẻ em, còn rất mới'],
  ['Du lịch cuối tuần', 5 * hour, 'Đường lên Đà Lạt mùa này có gì đẹp?', 'boat'],
  ['Ăn trưa cùng nhau', 8 * hour, 'Quán cơm tấm mới mở sau toà nhà, giá mềm', 'food'],
  ['Mẹo dùng máy tính', day, 'Máy in tầng 4 kẹt giấy thì làm sao?'],
  ['Chạy bộ mỗi sáng', 2 * day, 'Hẹn nhau 5 giờ 30 ở công viên Tao Đàn'],
  ['Gia đình và con nhỏ', 3 * day, 'Kinh nghiệm xin cho con học hè gần công ty'],
  ['Trưng bày quầy Lê Lợi', 7 * hour, 'Sơ đồ quầy cho tuần khuyến mãi', 'shop'],
  ['Ban lương thưởng', 2 * day, 'Lịch họp xét lương đợt tới'],
  ['Góc bán hàng', 7 * day, 'Khách muốn đổi hàng mà mất hoá đơn: mọi người xử lý sao?'],
  ['Nhiếp ảnh', 9 * day, 'Ảnh hoàng hôn từ sân thượng văn phòng', 'boat'],
  ['Người mới vào An Phú', 10 * day, 'Tuần đầu đi làm: cần gặp ai, xin gì ở đâu'],
  ['Thu ngân hỏi đáp', 12 * day, 'Kết ca lệch vài nghìn đồng thì ghi vào đâu?'],
  ['Tủ sách An Phú', 13 * day, 'Tháng này cả nhóm cùng đọc cuốn nào?', 'library'],
  ['Chạy bộ mỗi sáng', 15 * day, 'Chọn giày cho người mới chạy', 'race'],
  ['Yêu bếp', 16 * day, 'Năm món mang đi làm, nấu trong hai mươi phút', 'food'],
  ['Góc bán hàng', 18 * day, 'Ba câu chào khách mà cửa hàng mình hay dùng'],
  ['Bóng đá An Phú', 20 * day, 'Thắng 3-2 ở phút cuối, hẹn trận lượt về', 'team'],
  ['An toàn cửa hàng', 24 * day, 'Tủ sơ cứu cần có những gì', 'health'],
  ['Đi chung xe', 27 * day, 'Tìm bạn đi từ Thủ Đức lên Quận 1 lúc 7 giờ'],
  ['Văn hoá doanh nghiệp', 35 * day, 'Nhìn lại ngày hội gia đình qua ảnh', 'team'],
]

/**
 * Used in turn: the thread at index 5 gets the second set, as 5 % 4 is 1.
 */
const talks = [
  ['Hay quá, cho mình đăng ký với!', '↳Mình ghi tên bạn rồi nhé.', 'Có cần mang theo gì không mọi người?'],
  ['Cảm ơn bạn đã chia sẻ.', 'Cửa hàng mình cũng muốn làm thử.'],
  ['Chúc mừng cả nhà!', 'Tuyệt vời.', '↳Công của cả đội mà.', 'Hẹn gặp mọi người tuần sau.', 'Nhớ chụp nhiều ảnh nhé.'],
  ['Thông tin hữu ích, mình lưu lại.'],
]

/**
 * Pinned seeds must stay in front, because a thread counts as pinned when its index is below their
 * number.
 */
const seeds = [...pinned, ...others]
const firstId = 700
/**
 * Used for sample and newly written threads alike, so comments are found the same way for both.
 */
export const tokenOf = (id: number) => `thread-${id}`

/** The comments under the sample threads, by token. */
export const sampleTalks = () =>
  Object.fromEntries(seeds.map((_, index) => [tokenOf(firstId + index), talks[index % talks.length]!]))

function cast(options: Choice[], voters: number[], isMultiple?: boolean) {
  for (const [place, voter] of voters.entries()) {
    // Scatters voters with a lean towards the first options. The fraction stays below 1, so the
    // result is a valid index. With three options, place 1 gives 7/11, raised to 0.51, times 3 is
    // 1.52, so option 1; place 3 gives 10/11, then 2.60, so option 2. Each run of eleven voters
    // splits 6, 3, 2.
    const chosen = Math.floor((((place * 7) % 11) / 11) ** 1.5 * options.length)
    options[chosen]!.voters.push(voter)
    // Every third voter also takes the next option, wrapping from the last to the first. With two
    // options or more that is a different one, so nobody is counted twice on the same option.
    if (isMultiple && place % 3 === 0) options[(chosen + 1) % options.length]!.voters.push(voter)
  }
}

function write([groupName, minutes, name, picture]: Seed, index: number, groups: StoredGroup[]): StoredThread {
  const id = firstId + index
  // A title whose group name is not among the group seeds would fail here, on the first use of the
  // group.
  const group = groups.find(one => one.name === groupName)!
  const members = group.members.map(({ zeniId }) => zeniId)
  const { by, content, attachments = [], ...asked } = threadExtras()[id] ?? {}
  const onlyAdmins = group.createThreadType === ThreadPermission.admins
  // A named author wins. Otherwise, where only admins may post, it is the first member, since
  // admins lead the list. Elsewhere the place moves by three per thread: index 3 gives 17, which
  // in a group of ten is place 7.
  const author = by ? called(by) : personBy(members[onlyAdmins ? 0 : (8 + index * 3) % members.length])!

  // Those who try the application have yet to vote, but in what is over.
  const samples = samplePeople().map(({ zeniId }) => zeniId)
  // The cap of 23 applies after the sample people are filtered out, so open ballots in large
  // groups still fill up.
  const votersIn = (ballot: { endDate?: string }) =>
    members.filter(zeniId => hasEnded(ballot) || !samples.includes(zeniId)).slice(0, 23)
  const polls = makePolls(id, asked.polls)
  for (const poll of polls) cast(poll.options, votersIn(poll), poll.isMultiChoice)
  const questions = makeQuests(id, asked.questions)
  for (const quest of questions) {
    // All questions of one set share the same voters, as answering requires a choice for each
    // question.
    for (const { options, typeQuestion } of quest.questions) cast(options, votersIn(quest), typeQuestion === 'Multiple')
  }

  // Reactions come from the first members, 11 for index 0, 28 for index 1 and 15 for index 2, one
  // per person. Threads younger than two days have been read by the author alone and so look new
  // to others; older ones count as read by the whole group.
  return {
    id,
    name,
    groupId: group.id,
    banner: picture && `${serviceOrigin('static')}/pictures/${picture}.png`,
    content: content ?? `<p>${name}${name.endsWith('?') ? '' : '.'}</p><p>Mọi người xem và góp ý bên dưới nhé.</p>`,
    attachments,
    createdBy: author.zeniId,
    createdByName: author.fullName,
    createdAt: minutesAgo(minutes),
    commentToken: tokenOf(id),
    action: members
      .slice(0, (index * 17 + 11) % 30)
      .map((createdBy, place) => ({ createdBy, type: [3, 1, 3, 6, 4][(place + index) % 5]! })),
    isPinned: index < pinned.length,
    readers: minutes < 2 * day ? [author.zeniId] : [...members],
    followers: [author.zeniId],
    polls,
    questions,
  }
}

export function threadSeeds() {
  // Built once and shared by all the threads.
  const groups = groupSeeds()
  return seeds.map((seed, index) => write(seed, index, groups))
}
