/*
 * Builds the sample forum threads and answers the operations that list them and react to them. A
 * seed gives only group, age, title and perhaps a picture; author, reactions, id and token are
 * worked out from its position, so the same seeds and people give the same threads. The three
 * lists share one path: chosen filters by company and by a condition of the list, sorts and
 * strips, and pageOf then takes the page asked for.
 */
import { serviceOrigin } from '../../src/core/hosts.ts'
import { type ForumThread, threadOperations } from '../../src/services/ic/thread.ts'
import { collection, pageOf } from '../collection.ts'
import { type Person, people } from '../company.ts'
import { answer, Refusal } from '../service.ts'
import { minutesAgo } from '../time.ts'
import { groups } from './group.ts'

/**
 * `group` must be the exact name of a group, as write looks it up without a check. `picture` is a
 * file name without its ending.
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

const others: Seed[] = [
  ['Chợ đồng nghiệp', 50, 'Nhượng lại xe đạp trẻ em, còn rất mới'],
  ['Du lịch cuối tuần', 5 * hour, 'Đường lên Đà Lạt mùa này có gì đẹp?', 'boat'],
  ['Ăn trưa cùng nhau', 8 * hour, 'Quán cơm tấm mới mở sau toà nhà, giá mềm', 'food'],
  ['Mẹo dùng máy tính', day, 'Máy in tầng 4 kẹt giấy thì làm sao?'],
  ['Chạy bộ mỗi sáng', 2 * day, 'Hẹn nhau 5 giờ 30 ở công viên Tao Đàn'],
  ['Gia đình và con nhỏ', 3 * day, 'Kinh nghiệm xin cho con học hè gần công ty'],
]

const talks = [
  ['Hay quá, cho mình đăng ký với!', '↳Mình ghi tên bạn rồi nhé.', 'Có cần mang theo gì không mọi người?'],
  ['Cảm ơn bạn đã chia sẻ.', 'Cửa hàng mình cũng muốn làm thử.'],
  ['Chúc mừng cả nhà!', 'Tuyệt vời.', '↳Công của cả đội mà.', 'Hẹn gặp mọi người tuần sau.', 'Nhớ chụp nhiều ảnh nhé.'],
  ['Thông tin hữu ích, mình lưu lại.'],
]
/**
 * Starts again after the last talk, so index 5 gets the second of the four.
 */
export const talkUnder = (index: number) => talks[index % talks.length]!

type StoredThread = ForumThread & { id: number; isPinned: boolean; commentToken: string }

/**
 * The number of reactions jumps with the index: 11 for index 0, 28 for index 1, none for index 17,
 * and never more than there are readers. Each reader reacts once, the rule that reactToItem keeps
 * too.
 */
const reactionsOf = (index: number, readers: Person[]) =>
  readers
    .slice(0, (index * 17 + 11) % 30)
    .map(({ zeniId }, place) => ({ createdBy: zeniId, type: [3, 1, 3, 6, 4][(place + index) % 5]! }))

const write = ([groupName, minutes, name, picture]: Seed, index: number): StoredThread => {
  const group = groups.all().find(one => one.name === groupName)!
  // Authors and reactions come from the group's own company, without people marked `refused`. At
  // least one reader must remain, or there is no author to take.
  const readers = people.all().filter(({ subCompanyId, refused }) => subCompanyId === group.companyId && !refused)
  // Steps three readers on for each thread and wraps round: index 0 takes place 8, index 4 place
  // 20 if there are that many.
  const author = readers[(8 + index * 3) % readers.length]!
  return {
    id: 700 + index,
    name,
    groupId: group.id,
    groupName,
    banner: picture && `${serviceOrigin('static')}/pictures/${picture}.png`,
    content: `<p>${name}.</p><p>Mọi người xem và góp ý bên dưới nhé.</p>`,
    createdBy: author.zeniId,
    // Older threads don't say who wrote them.
    createdByName: minutes < 4 * day ? author.fullName : undefined,
    createdAt: minutesAgo(minutes),
    commentToken: `thread-${700 + index}`,
    action: reactionsOf(index, readers),
    isPinned: index < pinned.length,
  }
}

/**
 * Pinned seeds must come first, because write compares the index with `pinned.length`. The 15
 * pinned ones get ids 700 to 714 and the others 715 to 720; inserting a seed shifts the ids and
 * tokens after it.
 */
export const threads = collection<StoredThread>(() => [...pinned, ...others].map(write))

type Group = NonNullable<ReturnType<typeof groups.find>>

/**
 * Sorting is needed although each seed list is in order, since pinned and other threads are mixed
 * here. `isPinned` is used by the condition and then removed from the answer.
 */
const chosen = (me: Person, isWanted: (thread: StoredThread, group: Group) => boolean) =>
  threads
    .all()
    .filter(thread => {
      const group = groups.find(thread.groupId)
      // A thread whose group can't be found is dropped here, so `isWanted` can rely on having a
      // group.
      return group?.companyId === me.selectedCompany && isWanted(thread, group)
    })
    .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt))
    .map(({ isPinned: _, ...thread }) => thread)

answer(threadOperations.list_pinhome)((request, me) =>
  pageOf(
    chosen(me, ({ isPinned }) => isPinned),
    request,
  ),
)
// "cares" lists threads of groups the person has joined, any other type those of the remaining
// groups. Only the page number is passed on to pageOf.
answer(threadOperations.GetListTopicCare)((request, me) =>
  pageOf(
    chosen(me, (_, { isJoined }) => isJoined === (request.type === 'cares')),
    { page: request.page },
  ),
)
// The group's number is turned into text because the request carries it as a string.
answer(threadOperations.GetListThread)((request, me) =>
  pageOf(
    chosen(me, (_, { id }) => String(id) === request.groupId),
    request,
  ),
)

// Counts are taken from the comments themselves, so there is nothing to keep.
answer(threadOperations.updatrTheard)(() => ({ data: true }))
answer(threadOperations.updateThreadComment)(() => ({ data: true }))

/** How each kind of item that takes reactions is found by its comment token. */
export const reactable: Record<string, (token: string) => Pick<ForumThread, 'action'> | undefined> = {
  forum: token => threads.all().find(({ commentToken }) => commentToken === token),
}

answer(threadOperations.reactToItem)(({ typeUrl, token, type }, me) => {
  // An unknown kind and an unknown token both end as undefined, so one refusal covers both.
  const item = reactable[typeUrl]?.(token)
  if (!item) throw new Refusal('Nội dung này không còn nữa.')
  // `action` may be missing, which counts as no reactions yet.
  const others = item.action?.filter(({ createdBy }) => createdBy !== me.zeniId) ?? []
  item.action = type ? [...others, { createdBy: me.zeniId, type }] : others
  return { data: true }
})
