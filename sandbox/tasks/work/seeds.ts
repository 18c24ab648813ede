/*
 * Builds the starting projects, labels and tasks of the sandbox's work area from compact tuples,
 * and seeds a few comment threads for them. People are written as given names or list positions
 * and turned into ids by `person` and `idOf`. Ids come from position: `projectSeeds` and
 * `labelSeeds` number their rows, and `taskSeeds` joins the task lists in a fixed order and hands
 * each seed with its running index to `made`. Parent ids, label numbers and thread keys are
 * written by hand against those positions, so inserting or moving a row means checking these
 * references too.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import type { TaskLabel } from '../../../src/services/tasks/task.ts'
import { ELogType, TaskStatus } from '../../../src/services/tasks/taskRules.ts'
import { seedThreads } from '../../comment.ts'
import { people, samplePeople } from '../../company.ts'
import { daysAgo, inDays } from '../../time.ts'
import { logEntry, statusEntry } from './log.ts'
import type { StoredProject, StoredTask } from './records.ts'

/** A sample person by given name, anybody else by their place in the company's list. */
type Who = string | number
/**
 * A string is matched against the end of the full name with a space before it, so 'An' finds a
 * name ending in " An" but not one ending in "Lan". The `!` covers a failed lookup: a wrong name
 * or position surfaces as an error when `idOf` reads the id.
 */
const person = (who: Who) =>
  typeof who === 'number' ? people.all()[who]! : samplePeople().find(({ fullName }) => fullName.endsWith(` ${who}`))!
const idOf = (who: Who) => person(who).zeniId

/**
 * Ids follow the row order, l1 to l6, and seeds refer to them by number: `labels: [2, 1]` becomes
 * l2 and l1, that is 'Trưng bày' and 'Gấp'. Add new rows at the end, or the existing tasks change
 * labels.
 */
export const labelSeeds = (): TaskLabel[] =>
  [
    ['Gấp', '#CE2732'],
    ['Trưng bày', '#6744C0'],
    ['Kho', '#A65100'],
    ['Khuyến mãi', '#B42372'],
    ['Nhân sự', '#087B51'],
    ['Báo cáo', '#2161CC'],
  ].map(([name = '', colorCode], at) => ({ id: `l${at + 1}`, name, colorCode }))

/**
 * Must stay the id of the sixth row in `projectSeeds`, since ids there are counted from position.
 */
const factoryProject = 'p6'
/**
 * Tasks without a project pass null and so fall to company 11.
 */
const companyOf = (projectId: string | null) => (projectId === factoryProject ? 12 : 11)

/**
 * Positions 8 to 37 without four of them, which leaves 26 people. Together with Khang and Bình the
 * fifth project has 28 members.
 */
const crowd = Array.from({ length: 30 }, (_, at) => at + 8).filter(at => ![20, 21, 34, 35].includes(at))

/**
 * Each row's index gives its id and staggers its dates: the first project began 30 days ago and
 * ends in 30 days, the sixth began 10 days ago and ends in 80. The row at index 3, p4, has no end,
 * no members and no tasks in `taskSeeds`, so the empty cases are covered as well.
 */
export const projectSeeds = (): StoredProject[] =>
  (
    [
      [
        'Khai trương cửa hàng Thủ Đức',
        'Bình',
        ['An', 'Hà', 'Dũng', 8, 9],
        '#2161CC',
        'business',
        'Mở cửa đúng ngày, đủ người và đủ hàng.',
      ],
      [
        'Khuyến mãi cuối năm',
        'Bình',
        ['Bình', 'An', 'Lan', 19],
        '#CE2732',
        'line_chart',
        'Tăng 20% doanh thu so với cùng kỳ.',
      ],
      [
        'Đào tạo nhân viên mới',
        'Hà',
        ['An', 'Bình', 14],
        '#087B51',
        'suitcase',
        'Nhân viên mới tự đứng quầy sau hai tuần.',
      ],
      [
        'Chuẩn hoá quy trình kho',
        'Bình',
        [],
        '#A65100',
        'policy',
        'Một cách nhập, xuất và kiểm hàng cho mọi cửa hàng.',
      ],
      [
        'Kiểm kê toàn hệ thống',
        'Dũng',
        ['Khang', 'Bình', ...crowd],
        '#6744C0',
        'pie_chart',
        'Chênh lệch tồn kho dưới 0,5%.',
      ],
      [
        'Dây chuyền đóng gói số 2',
        'Khang',
        [21, 34, 48],
        '#087B51',
        'business',
        'Chạy thử trước cuối tháng, không dừng dây chuyền số 1.',
      ],
    ] as [string, Who, Who[], string, string, string][]
  ).map(([name, manager, members, color, icon, target], at) => ({
    id: `p${at + 1}`,
    name,
    manager_Id: idOf(manager),
    member_Ids: members.map(idOf),
    color,
    icon,
    target,
    description: 'Họp tiến độ vào sáng thứ Hai hằng tuần.',
    start_date: daysAgo(30 - at * 4, '00:00'),
    end_date: at === 3 ? null : inDays(30 + at * 10, '00:00'),
    departmentId: null,
    createdBy: idOf(manager),
    companyId: companyOf(`p${at + 1}`),
  }))

/** `end`: in so many days. `labels`: their numbers. */
type More = { by?: Who; approver?: Who; followers?: Who[]; labels?: number[]; parentId?: string; late?: boolean }
/** A text alone is a stage. */
type Seed = string | [name: string, to: Who | null, status: keyof typeof TaskStatus, end: number | null, more?: More]

/**
 * This list must come first in `taskSeeds` and keep its order. Ids start at 8001 with the opening
 * stage, so the display plan is 8002, which its two subtasks name as their parent. The goods list
 * is 8010 and the uniforms 8011, which the comment threads below rely on.
 */
const opening: Seed[] = [
  'Chuẩn bị mặt bằng',
  ['Lên sơ đồ trưng bày quầy kệ', 'An', 'in_process', 3, { approver: 'Hà', followers: ['Dũng', 8, 9], labels: [2, 1] }],
  ['Đo diện tích từng khu vực', 'An', 'finish', -2, { parentId: '8002' }],
  ['Chọn mẫu kệ cho khu đồ uống', 8, 'in_process', 2, { parentId: '8002' }],
  ['Ký hợp đồng thuê mặt bằng', 'Bình', 'finish', -12, { by: 'Hà' }],
  ['Xin giấy phép phòng cháy chữa cháy', 9, 'in_process', -3, { followers: ['An'], labels: [1] }],
  ['Lắp đường mạng và camera', 'Dũng', 'finish', -6, { late: true }],
  'Nhân sự và hàng hoá',
  ['Tuyển sáu nhân viên bán hàng', 'Hà', 'in_process', 9, { followers: ['An', 'Bình'], labels: [5] }],
  ['Lập danh mục hàng nhập đợt đầu', 'An', 'pending', 1, { approver: 'Hà', labels: [3, 6] }],
  ['Đặt đồng phục cho nhân viên mới', 'An', 'reject', 4, { approver: 'Bình', labels: [5] }],
  ['Chốt lịch giao hàng với kho tổng', 8, 'pending', 5, { approver: 'Bình', labels: [3] }],
  ['Duyệt định biên nhân sự', 'Hà', 'finish', -9],
  ['Báo giá tủ mát', 9, 'finish', -8],
  ['Khảo sát giá quanh khu vực', 'An', 'finish', -5, { labels: [6] }],
  'Ngày khai trương',
  ['In tờ rơi và băng rôn', 'An', 'new', -1, { labels: [4, 2, 1, 6, 3] }],
  ['Mời đoàn lân và chuẩn bị âm thanh', 9, 'pause', 14],
  ['Soạn kịch bản đón khách', null, 'new', null],
]

/**
 * A `by` here names the creator, who is Bình wherever it is left out.
 */
const sale: Seed[] = [
  'Trước chương trình',
  ['Kiểm tra máy bán hàng trước đợt khuyến mãi', 'An', 'new', 2, { by: 'Dũng', followers: ['Bình'] }],
  ['Thay bảng giá khu bánh kẹo', 'An', 'in_process', 0, { followers: ['Bình'], labels: [4] }],
  ['Gói 200 giỏ quà mẫu', 'Lan', 'pending', 6, { by: 'An', approver: 'An', labels: [4] }],
  'Trong chương trình',
  ['Báo cáo doanh thu theo ngày', 'Bình', 'new', 20, { by: 19, approver: 19, labels: [6] }],
  ['Bổ sung hàng cho đảo trưng bày', 'Lan', 'in_process', 12, { by: 'An', followers: ['Hà'], labels: [2] }],
]

/**
 * There are no text-only rows in this list, so its tasks stand in the project without a stage.
 */
const training: Seed[] = [
  ['Soạn bài hướng dẫn dùng máy tính tiền', 'Bình', 'in_process', 0, { by: 'Hà', approver: 'Hà', labels: [5] }],
  ['Kèm hai bạn thử việc ca sáng', 'An', 'pause', 10, { by: 'Hà' }],
  ['Chấm bài kiểm tra cuối khoá', 14, 'pending', 2, { by: 'Hà', approver: 'Hà' }],
  ['Tổng hợp nhận xét của cửa hàng trưởng', 'Hà', 'new', 1, { approver: 'Dũng' }],
]

const loose: Seed[] = [
  ['Nộp bảng kê tiền mặt tuần trước', 'Bình', 'late', -2, { by: 'Khang', labels: [6] }],
  ['Xếp lịch trực lễ cho cửa hàng', 'Bình', 'new', 1, { by: 19 }],
  ['Cấp lại mật khẩu máy chấm công', 'Dũng', 'pending', 1, { by: 'An', approver: 'An' }],
  ['Gia hạn chứng thư số', 'Dũng', 'in_process', 7, { by: 'Khang', followers: ['Khang', 'Dũng'] }],
]

/**
 * Ten kinds, and the lists below count on that number. The second round of `chores` moves its ends
 * by 10 days to follow the first without overlap, giving 3 to 12 and then 13 to 22. `stocktaking`
 * takes the kind from `at % 10` and the row from the tens: index 57 is 'rau củ' in row 6, due in
 * 15 days.
 */
const goods = 'sữa,đồ uống,bánh kẹo,gia vị,đồ hộp,mì và bún khô,đông lạnh,rau củ,hoá mỹ phẩm,đồ gia dụng'.split(',')

/** Enough for a second page of An's list. */
const chores = ['Kiểm hạn dùng', 'Sắp xếp lại'].flatMap((verb, round) =>
  goods.map(
    (kind, at): Seed => [
      `${verb} quầy ${kind}`,
      'An',
      at % 4 ? 'new' : 'in_process',
      3 + at + round * 10,
      { labels: at % 3 ? [] : [3] },
    ],
  ),
)

/** Khang's two hundred: the longest list that people drag through. */
const stocktaking = Array.from(
  { length: 200 },
  (_, at): Seed => [
    `Đối chiếu tồn kho ${goods[at % 10]}, dãy ${Math.floor(at / 10) + 1}`,
    'Khang',
    at % 5 ? 'new' : 'in_process',
    (at % 40) - 2,
    { by: 'Dũng', labels: at % 4 ? [] : [3, 6] },
  ],
)

/** Of the food company, where Khang works too. */
const packing: Seed[] = [
  ['Đối chiếu báo giá máy dán nhãn', 'Khang', 'in_process', 2, { by: 21, labels: [6] }],
  ['Lập dự toán điện cho dây chuyền mới', 'Khang', 'new', 5, { by: 49, followers: [21] }],
  ['Chạy thử 500 gói đầu tiên', 34, 'new', 9, { by: 'Khang', approver: 'Khang' }],
  ['Dọn khu đặt máy', 48, 'finish', -2, { by: 'Khang' }],
]

/**
 * The extension is whatever follows the last dot, so the name has to carry one. `path` is relative
 * to the static host.
 */
const file = (name: string, path: string, size: number) => ({
  name,
  size,
  ext: name.split('.').at(-1),
  url: `${serviceOrigin('static')}/${path}`,
})

/**
 * Turns one seed into a stored task. `at` is the index over all lists together, and the id,
 * number, priority and part of the age are derived from it, so the result is the same for the same
 * order of seeds.
 */
function made(seed: Seed, projectId: string | null, at: number): StoredTask {
  const isStage = typeof seed === 'string'
  // A stage is widened to the same tuple as a task: nobody assigned, status new and no end. The
  // code below then needs `isStage` just for the priority, the content and the group flag.
  const [name, to, key, end, more = {}]: Exclude<Seed, string> = isStage ? [seed, null, 'new', null] : seed
  const creator = person(more.by ?? 'Bình')
  const status = TaskStatus[key]
  // Age in days at creation. An end in the past pushes it back, so the task begins at least four
  // days before it was due: an end of -12 at index 4 gives 12 + 4 + 1 = 17. Future or missing ends
  // give 4 to 6.
  const age = Math.max(0, -(end ?? 0)) + 4 + (at % 3)
  const createdAt = daysAgo(age)
  // Normally the status changed two days after creation, which for a past end is still ahead of
  // the due day. `late` moves it to eight days after: with an end of -6 at index 6 the age is 10,
  // so the change falls 2 days ago, past the due day. A late seed needs an age of at least 8, or
  // the change would lie in the future. A zero status counts as never changed.
  const statusUpdatedAt = status ? daysAgo(more.late ? age - 8 : age - 2, '15:20') : createdAt
  // Finishing and rejecting are credited to the approver and other changes to the assignee.
  // Without an approver the assignee is used, and Bình when there is neither.
  const actor = person((key === 'finish' || key === 'reject' ? more.approver : to) ?? to ?? 'Bình')
  // Numbers run down from 400 while ids run up. A priority of 0 becomes null, an end of 0 means
  // the last minute of today, and index 1, task 8002, is the one with attachments. The log is
  // newest first, so the status entry stands before the creation entry.
  return {
    id: String(8001 + at),
    number: 400 - at,
    name,
    status,
    statusUpdatedAt,
    priority: isStage ? null : at % 5 || null,
    planStartAt: daysAgo(age, '08:00'),
    planEndAt: end === null ? null : inDays(end, end ? '17:00' : '23:59'),
    content: isStage ? '' : `${name} theo hướng dẫn đã thống nhất. Có vướng mắc thì báo ngay trong phần bình luận.`,
    projectId,
    companyId: companyOf(projectId),
    parentId: more.parentId ?? null,
    assignToId: to === null ? null : idOf(to),
    approverId: more.approver ? idOf(more.approver) : null,
    followerIds: more.followers?.map(idOf) ?? [],
    labelIds: more.labels?.map(number => `l${number}`) ?? [],
    attachments:
      at === 1
        ? [
            file('Mặt bằng.png', 'pictures/shop.png', 48_200),
            file('Biên bản bàn giao.pdf', 'documents/handover.pdf', 126_000),
          ]
        : [],
    isGroupTask: isStage,
    createdBy: creator.zeniId,
    createdAt,
    logs: [
      ...(status ? [statusEntry(actor, TaskStatus.new, status, statusUpdatedAt)] : []),
      logEntry(creator, ELogType.created, [], createdAt),
    ],
    places: {},
  }
}

/**
 * The index in the last `map` runs on across the lists, which gives p1 the ids 8001–8019, p2
 * 8020–8026, p3 8027–8030, the tasks without a project 8031–8054, p5 8055–8254 and p6 8255–8258.
 * Adding a seed shifts every id after it.
 */
export const taskSeeds = () =>
  (
    [
      ['p1', opening],
      ['p2', sale],
      ['p3', training],
      [null, [...loose, ...chores]],
      ['p5', stocktaking],
      [factoryProject, packing],
    ] as [string | null, Seed[]][]
  )
    .flatMap(([projectId, seeds]) => seeds.map(seed => ({ projectId, seed })))
    .map(({ projectId, seed }, at) => made(seed, projectId, at))

// The keys are "work-" and the task id, the same form that the task detail answers as
// `commentToken`. A different prefix would leave these comments unattached.
seedThreads(() => ({
  'work-8002': [
    { by: 'Bình', text: '@An ưu tiên khu đồ uống gần cửa ra vào nhé.' },
    { by: 'An', text: '↳Dạ, em đang vẽ lại theo số đo mới.' },
    { by: 'An', text: 'Ảnh mặt bằng sáng nay ạ.', picture: 'shop' },
    { by: 'Hà', text: 'Nhớ chừa lối đi rộng ít nhất 1,2 m.' },
  ],
  'work-8010': [{ by: 'An', text: 'Em đã gửi danh mục, nhờ chị @Hà duyệt giúp.' }],
  'work-8011': [{ by: 'Bình', text: 'Thiếu cỡ áo của ca tối, em bổ sung rồi gửi lại nhé.' }],
}))
