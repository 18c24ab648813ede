/*
 * Holds the polls in a collection and answers the operations that list, vote, withdraw, extend and
 * create them. A stored poll knows more than its callers are shown: who may take part and which
 * company it belongs to are removed from the list. Each change to an existing poll first passes
 * openPoll, which refuses strangers and polls that are over, and then alters the stored poll in
 * place. Names of voters are not stored but worked out from their numbers when an answer is made.
 */
import {
  EAudience,
  ESettings,
  type HomePoll,
  type HomePollOption,
  type PollSetting,
  pollOperations,
} from '../../src/services/ic/poll.ts'
import { collection, newId } from '../collection.ts'
import { departments, type Person, people, personBy } from '../company.ts'
import { answer, Refusal } from '../service.ts'
import { inDays, minutesAgo, now } from '../time.ts'

/**
 * Taken by position, so the first three entries of ESettings must stay in this order, or the
 * settings would change places.
 */
const [hideVoters, hideResults, multiple] = ESettings

/**
 * These numbers are the votes themselves; `participantUsers` is derived from them by optionOf.
 */
type StoredOption = HomePollOption & { participantZeniIds: number[] }
type StoredPoll = Omit<HomePoll, 'items'> & {
  items: StoredOption[]
  createdAt: string
  /**
   * Everybody who may see and answer the poll, not those who have voted. The creator is put in
   * first and may appear twice, which does no harm because the list is only searched with
   * `includes`.
   */
  voters: number[]
  companyId: number
}

type Seed = {
  name: string
  /**
   * Must equal the `fullName` of somebody in `people`, because make takes that person apart
   * without a check.
   */
  by: string
  among: (person: Person) => boolean
  options: string[]
  settings?: PollSetting[]
  companyId?: number
  /**
   * Age of the poll in hours; it also becomes the start date when `until` is given.
   */
  hours: number
  /** Days from today; a negative number has passed. */
  until?: number
}

/**
 * Looks at the main position only; somebody without one is never included.
 */
const worksAt =
  (...departments: number[]) =>
  ({ mainPosition: at }: Person) =>
    !!at && departments.includes(at.departmentId)

const seeds: Seed[] = [
  {
    name: 'Trưa thứ Sáu này căng tin nấu món gì?',
    by: 'Lê Thu Hà',
    among: () => true,
    options: ['Bún bò Huế', 'Cơm tấm sườn bì chả', 'Bún chả Hà Nội', 'Phở chay'],
    hours: 2,
    until: 1,
  },
  {
    name: 'Họp cửa hàng trưởng tháng này, anh chị đến được những buổi nào?',
    by: 'Trần Văn Bình',
    among: ({ mainPosition: at }) => at?.jobtitleName === 'Cửa hàng trưởng',
    options: ['Sáng thứ Ba', 'Chiều thứ Tư', 'Sáng thứ Sáu'],
    settings: [multiple],
    hours: 20,
  },
  {
    name: 'Bạn thấy khối lượng việc của mình tháng này thế nào?',
    by: 'Lê Thu Hà',
    among: worksAt(110, 111, 112),
    options: ['Vừa sức', 'Hơi nhiều nhưng vẫn kịp', 'Quá nhiều, tôi thường về muộn', 'Tôi nhận thêm việc được'],
    settings: [hideVoters, hideResults],
    hours: 26,
    until: 4,
  },
  {
    name: 'Đặt tên cho chú robot lau sàn mới',
    by: 'Phạm Quốc Dũng',
    among: worksAt(120, 121, 212, 213, 221),
    options: [
      'Bóng Loáng, Sạch Bong, Cần Mẫn, Tí Hon, Bánh Xe, Mây Trắng, Lấp Lánh, Gọn Gàng, Chổi Thần, Chăm Chỉ',
      'Bông Gòn, Hạt Tiêu, Cơm Nắm, Đậu Đỏ, Khoai Lang, Mít Tố Nữ, Bắp Rang, Trà Đá, Sữa Chua, Bánh Bao',
      'Út Cưng, Anh Hai, Cô Tư, Bác Ba, Thám Tử, Thuyền Trưởng, Sao Chổi, Tên Lửa, Gió Nhẹ, Nắng Sớm',
    ].flatMap(names => names.split(', ')),
    settings: [multiple, hideVoters],
    hours: 50,
    until: 9,
  },
  {
    name: 'Đồng phục mới màu nào?',
    by: 'Lê Thu Hà',
    among: worksAt(130, 140, 210),
    options: ['Xanh dương đậm', 'Trắng viền xanh', 'Xám tro'],
    hours: 24 * 6,
    until: -1,
  },
  {
    name: 'Bữa giữa ca đêm nên phục vụ lúc mấy giờ?',
    by: 'Võ Minh Khang',
    // Still limited to company 12, since make tests the company before it calls `among`.
    among: () => true,
    companyId: 12,
    options: ['0 giờ', '0 giờ 30', '1 giờ'],
    hours: 5,
    until: 2,
  },
]

/** Those who try the application have yet to vote, but for polls that are over. */
const isUndecided = ({ id }: Person) => id <= 5108

/**
 * The position in `seeds` gives the poll its id, its option codes and its pattern of votes, so a
 * seed inserted in the middle changes those of every later poll.
 */
const make = (
  { name, by, among, options, settings = [], companyId = 11, hours, until }: Seed,
  poll: number,
): StoredPoll => {
  const { zeniId, fullName } = people.all().find(person => person.fullName === by)!
  const company = people.all().filter(person => person.subCompanyId === companyId && among(person))
  // With `until: -1` the whole audience has voted. A poll without `until` counts as running, so
  // people with ids up to 5108 have no vote in it.
  const decided = company.filter(person => !isUndecided(person) || (until !== undefined && until < 0))
  // `voter` is a place in `decided`, not a person's number. Squaring favours the early options,
  // and the fraction stays below 1, so the index is in range. In poll 0 with four options, voter 1
  // gives (7/11)² × 4 = 1.6, option 1; voter 3 gives (10/11)² × 4 = 3.3, option 3.
  const choiceOf = (voter: number) => Math.floor((((voter * 7 + poll * 3) % 11) / 11) ** 2 * options.length)
  return {
    id: 400 + poll,
    name,
    settings,
    items: options.map((option, index) => ({
      code: `${400 + poll}-${index}`,
      name: option,
      participantZeniIds: decided.filter((_, voter) => choiceOf(voter) === index).map(person => person.zeniId),
    })),
    ...(until !== undefined && { fromDate: minutesAgo(hours * 60), toDate: inDays(until, '17:00') }),
    createByUser: { zeniId, fullName },
    createdAt: minutesAgo(hours * 60),
    voters: [zeniId, ...company.map(person => person.zeniId)],
    companyId,
  }
}

/**
 * `map` hands over the position as `poll`, so the six seeds get the ids 400 to 405.
 */
export const polls = collection(() => seeds.map(make))

const userOf = (zeniId: number) => ({ zeniId, fullName: personBy(zeniId)?.fullName ?? '' })

/**
 * Names at most the first two voters, in the order their votes are stored, and none when the poll
 * hides them.
 */
const optionOf = (settings: PollSetting[], option: StoredOption): HomePollOption => ({
  ...option,
  participantUsers: settings.includes(hideVoters) ? [] : option.participantZeniIds.slice(0, 2).map(userOf),
})

// Polls that have not begun are held back, while those that are over stay in the list. Dates are
// compared as text, so they must share one sortable form.
answer(pollOperations.getVotedByMe)((_, me) => ({
  data: polls
    .all()
    .filter(({ voters, companyId }) => companyId === me.selectedCompany && voters.includes(me.zeniId))
    .filter(({ fromDate }) => !fromDate || fromDate <= now())
    .map(({ voters: _, companyId: __, ...poll }) => ({
      ...poll,
      items: poll.items.map(option => optionOf(poll.settings!, option)),
    })),
}))

/** A poll in which something can still be changed. */
function openPoll(id: unknown, { zeniId }: Person) {
  const poll = polls.find(id)
  // An unknown id and a poll meant for others get the same refusal.
  if (!poll?.voters.includes(zeniId)) throw new Refusal('Không tìm thấy bình chọn')
  if (poll.toDate && poll.toDate < now()) throw new Refusal('Bình chọn đã kết thúc')
  return poll
}

/**
 * Replaces the person's whole earlier choice: the old vote is taken from each option and put back
 * only where the code is given. An empty list therefore withdraws the vote, and a code given twice
 * counts once.
 */
const choose = ({ items }: StoredPoll, { zeniId }: Person, codes: string[]) => {
  for (const item of items) {
    const others = item.participantZeniIds.filter(id => id !== zeniId)
    item.participantZeniIds = codes.includes(item.code) ? [...others, zeniId] : others
  }
}

answer(pollOperations.postVoted)(({ id, codes }, me) => {
  const poll = openPoll(id, me)
  // Checked before choose runs, so a refusal leaves the earlier vote as it was.
  if (codes.length > 1 && !poll.settings!.includes(multiple)) throw new Refusal('Chỉ được chọn một câu trả lời')
  choose(poll, me, codes)
  return { data: true }
})

answer(pollOperations.postRemoveVoted)(({ id }, me) => {
  choose(openPoll(id, me), me, [])
  return { data: true }
})

const newOption = (name: string): StoredOption => ({ code: String(newId()), name, participantZeniIds: [] })

answer(pollOperations.addVotedOption)(({ id, name }, me) => {
  const poll = openPoll(id, me)
  if (poll.createByUser?.zeniId !== me.zeniId) throw new Refusal('Chỉ người tạo được thêm lựa chọn')
  const option = newOption(name)
  poll.items.push(option)
  return { data: optionOf(poll.settings!, option) }
})

/** Where somebody works in the company that they have chosen. */
const departmentHere = ({ mainPosition, actingPositions = [], selectedCompany }: Person) =>
  [mainPosition, ...actingPositions!]
    .map(at => departments.find(at?.departmentId))
    .find(department => department?.companyId === selectedCompany)?.id

// Any audience but a chosen one means those whose main position is in the creator's department.
// The two dates are kept only when both are given; otherwise the poll has no end.
answer(pollOperations.addVoted)(({ $body: { fromDate, toDate, items, participant, ...poll } }, me) => {
  const department = departmentHere(me)
  const colleagues = people.all().filter(({ mainPosition }) => mainPosition?.departmentId === department)
  const isChosen = participant?.type === EAudience.chosen
  const id = newId()
  polls.add({
    ...poll,
    id,
    items: items.map(({ name }) => newOption(name)),
    ...(fromDate && toDate && { fromDate, toDate }),
    createByUser: userOf(me.zeniId),
    createdAt: now(),
    participant,
    voters: [me.zeniId, ...(isChosen ? participant.participantZeniIds! : colleagues.map(({ zeniId }) => zeniId))],
    companyId: me.selectedCompany,
  })
  return { data: id }
})
