/*
 * Holds the sample deployment programmes, with their works, results, channels and discussion
 * threads. Dates are written as days counted from now, so a running programme is still running
 * whenever the data is built. Two programmes are spelled out in detail, a handful show other
 * states, and a generated series fills the past; `programmeSeeds` joins them in that order. In the
 * lists of works a plain text opens a stage and an object is a work, so their order matters.
 * People are referred to by given name and stores by number, and both have to match the sample
 * company.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import type { AttachmentItem } from '../../../src/services/files/attachment.ts'
import {
  type DeploymentChannel,
  EDeployStoreApproveType as EApprove,
  DeployProgramStatus as EProgramme,
  EDeployDetailStoreStatus as EStatus,
  type ResultStatus,
  SETTINGS,
} from '../../../src/services/tasks/deployments/records.ts'
import { seedThreads } from '../../comment.ts'

/** A work is for stores, by id, or for one person, by given name. */
export type WorkSeed = {
  name: string
  /** Begins and ends that many days from now. */
  days: [from: number, to: number]
  /** Without times, the days are whole. */
  times?: [from: string, to: string]
  /**
   * Values of `SETTINGS`, which decide what a result must contain: with `photos` or `files` a
   * report without attachments is refused.
   */
  settings?: number[]
  /**
   * One of the `EApprove` values; the works that name none leave it out.
   */
  approve?: number
  for: number[] | string
  /** States other than `New`, by store; of a person's work the one under 0. */
  results?: Record<number, ResultStatus>
  /**
   * HTML, like the `about` of a programme.
   */
  about?: string
  sample?: string
  file?: string
  /**
   * Mixes works and stage names just as `items` does. It goes with `SETTINGS.childWorks`, where
   * the parent takes no result of its own and is completed through these.
   */
  childs?: (WorkSeed | string)[]
}

/**
 * A programme as it is written by hand. Only the id, name, days and description are required;
 * programme 506 shows how little is enough, with no works, stores or type.
 */
export type ProgrammeSeed = {
  /**
   * Must be unique over all the lists below: 501 to 507 are written out and 510 to 533 are
   * generated.
   */
  id: number
  name: string
  days: [from: number, to: number]
  times?: [from: string, to: string]
  /**
   * A key of `programmeTypes`, which may add an approver: type 2 brings in Khang, types 1 and 3
   * nobody.
   */
  type?: number
  /**
   * An `EProgramme` value, given here for programmes that are waiting or refused.
   */
  status?: number
  /**
   * The reason that goes with the status `refused`.
   */
  refusal?: string
  priority?: { name: string; color: string }
  about: string
  /**
   * Ids from `channelSeeds`.
   */
  channels?: number[]
  stores?: number[]
  /**
   * The given name of the approver, for a programme that sets its own, as 507 does.
   */
  approver?: string
  file?: string
  supporters?: string[]
  /** A text is a stage. */
  items?: (WorkSeed | string)[]
}

/**
 * `isShow` is a text, not a boolean: 'False' is truthy, so it has to be compared and can't be
 * tested directly.
 */
export const channelSeeds = (): DeploymentChannel[] => [
  { id: 1, name: 'Ứng dụng An Phú', isShow: 'True' },
  { id: 2, name: 'Website', isShow: 'True' },
  { id: 3, name: 'Sàn thương mại điện tử', isShow: 'False' },
]

/** The types of programme, each with the given name of who approves the stores' results of all programmes of it. */
export const programmeTypes: Record<number, { name: string; approver?: string }> = {
  1: { name: 'Trưng bày' },
  2: { name: 'Kiểm kê', approver: 'Khang' },
  3: { name: 'Vận hành' },
}

/**
 * The name is also the file name in the address, so it must be that of a picture the static host
 * has. The size is a fixed figure and isn't measured.
 */
export const picture = (name: string): AttachmentItem => ({
  name: `${name}.png`,
  url: `${serviceOrigin('static')}/pictures/${name}.png`,
  size: 48_000,
})
/**
 * Every paper opens the same PDF, whatever its name; only the label differs, so any name will do.
 */
export const paper = (name: string): AttachmentItem => ({
  name: `${name}.pdf`,
  url: `${serviceOrigin('static')}/lnd/handbook.pdf`,
  size: 52_849,
})

/**
 * The store numbers that `for`, `stores` and the keys of `results` draw on.
 */
export const allStores = [211, 212, 213, 221, 222]
/**
 * The first three of `allStores`, for programmes that don't run everywhere.
 */
const south = [211, 212, 213]
/**
 * Short names for the `results` tables. `New` is left out because a store without an entry has
 * that state already.
 */
const { Reject, Completed, Update, CompletedOnTime, CompletedLate, WaitingApprove } = EStatus

/**
 * Appended to the description of the first programme, so that one description contains a table
 * beside plain text.
 */
const table = `<table border="1"><tr><th>Khu vực</th><th>Vật phẩm</th><th>Số lượng</th><th>Vị trí</th></tr>
<tr><td>Mặt tiền</td><td>Băng rôn 3 x 1 m</td><td>1</td><td>Trên cửa chính</td></tr>
<tr><td>Quầy thu ngân</td><td>Kệ để bàn</td><td>2</td><td>Bên phải máy tính tiền</td></tr></table>`

/**
 * The running programme with the widest mix: marking only, photos, files, approval by a manager,
 * custom approval, a person's work and child works. Under 'Mở bán bộ sưu tập mới' store 212 has
 * done both of its child works, but the one for Bình is open. The parent therefore has no results;
 * adding `Completed` there would contradict the rule in `settleParent`.
 */
const display: ProgrammeSeed = {
  id: 501,
  name: 'Trưng bày quầy theo mùa',
  days: [-6, 15],
  type: 1,
  priority: { name: 'Ưu tiên cao', color: '#B42318' },
  about: `<p>Tất cả cửa hàng đổi quầy chính sang <b>bộ sưu tập mùa mới</b>. Làm lần lượt từng giai đoạn, và gửi ảnh để được duyệt.</p>${table}`,
  channels: [1, 3],
  stores: allStores,
  file: 'Sổ tay trưng bày',
  supporters: ['Kiệt', 'Thảo'],
  items: [
    {
      name: 'Đọc sổ tay trưng bày',
      days: [-6, -1],
      settings: [SETTINGS.markOnly],
      for: allStores,
      results: { 211: Completed, 212: Completed, 213: Update, 221: Completed, 222: Completed },
    },
    'Chuẩn bị',
    {
      name: 'Sắp xếp quầy chính theo hình mẫu',
      days: [-3, 4],
      settings: [SETTINGS.photos],
      approve: EApprove.ByManager,
      for: allStores,
      results: { 212: WaitingApprove, 213: Reject, 221: Completed },
      about: '<p>Bày hàng cao ở sau, hàng thấp ở trước. Chụp <b>toàn cảnh</b> quầy và một ảnh gần bảng giá.</p>',
      sample: 'shop',
      file: 'Sơ đồ quầy',
    },
    {
      name: 'Gửi biên bản nhận vật phẩm',
      days: [-2, 3],
      times: ['08:00', '17:30'],
      settings: [SETTINGS.files],
      for: south,
      results: { 212: Completed },
      about: '<p>Kèm biên bản đã ký và ảnh vật phẩm.</p>',
    },
    {
      name: 'Tổng hợp ảnh quầy cho bản tin',
      days: [-1, 6],
      settings: [SETTINGS.files],
      for: 'An',
      about: '<p>Chọn ba ảnh đẹp nhất của vùng.</p>',
    },
    'Trong chương trình',
    {
      name: 'Mở bán bộ sưu tập mới',
      days: [-3, 9],
      settings: [SETTINGS.childWorks],
      for: [211, 212],
      about: '<p>Hoàn thành khi xong tất cả công việc con.</p>',
      childs: [
        {
          name: 'Dán bảng giá mới',
          days: [-3, 2],
          settings: [SETTINGS.markOnly],
          for: [211, 212],
          results: { 212: Completed },
        },
        'Ngày đầu',
        {
          name: 'Chụp khách đầu tiên',
          days: [-2, 2],
          settings: [SETTINGS.photos],
          for: [211, 212],
          results: { 212: Completed },
          sample: 'team',
        },
        { name: 'Báo doanh số ngày đầu', days: [-2, 3], settings: [SETTINGS.files], for: 'Bình' },
      ],
    },
    {
      name: 'Báo cáo doanh số tuần đầu',
      days: [5, 8],
      settings: [SETTINGS.files],
      approve: EApprove.Custom,
      for: allStores,
    },
  ],
}

/** One work for each state that the result of the store in Lê Lợi may have. */
const stocktaking: ProgrammeSeed = {
  id: 502,
  name: 'Kiểm kê cuối quý',
  days: [-12, 5],
  times: ['08:00', '18:00'],
  type: 2,
  about: '<p>Đếm từng kệ, nhập số vào mẫu và gửi cho phòng Kế toán.</p>',
  stores: south,
  items: [
    'Trước ngày kiểm kê',
    {
      name: 'Dọn kho và dán nhãn kệ',
      days: [-11, -6],
      settings: [SETTINGS.photos],
      for: south,
      results: { 211: CompletedOnTime, 212: CompletedLate, 213: CompletedOnTime },
    },
    {
      name: 'In phiếu đếm',
      days: [-8, -5],
      settings: [SETTINGS.markOnly],
      for: south,
      results: { 211: CompletedLate, 212: Completed },
    },
    'Ngày kiểm kê',
    {
      name: 'Đếm hàng trên kệ',
      days: [-4, 1],
      settings: [SETTINGS.files],
      approve: EApprove.Custom,
      for: south,
      results: { 211: WaitingApprove, 212: WaitingApprove },
    },
    {
      name: 'Đếm hàng trong kho',
      days: [-4, 2],
      settings: [SETTINGS.files],
      approve: EApprove.Custom,
      for: south,
      results: { 211: Reject, 212: Completed },
    },
    {
      name: 'Đối chiếu quỹ tiền mặt',
      days: [-3, 2],
      settings: [SETTINGS.files],
      for: 'Bình',
      results: { 0: Completed },
    },
    {
      name: 'Gửi biên bản chênh lệch',
      days: [-2, 3],
      settings: [SETTINGS.files],
      approve: EApprove.Custom,
      for: south,
      results: { 211: Update },
    },
  ],
}

/**
 * Programmes in other situations: 503 and 507 wait for a decision, 504 is refused with a reason,
 * 505 has yet to begin, and 506 is an announcement without works. 507 waits although its first day
 * has passed, so its work can't be reported yet.
 */
const others: ProgrammeSeed[] = [
  {
    id: 503,
    name: 'Khai trương dịch vụ giao nhanh',
    days: [0, 20],
    type: 3,
    status: EProgramme.waiting,
    about: '<p>Khách đặt trước 16 giờ nhận hàng trong ngày. Mỗi cửa hàng cần một góc đóng gói.</p>',
    stores: south,
    channels: [2],
    items: [
      'Chuẩn bị',
      {
        name: 'Dựng góc đóng gói',
        days: [0, 5],
        settings: [SETTINGS.files],
        approve: EApprove.Custom,
        for: south,
        about: '<p>Gửi ảnh góc đóng gói và danh sách người trực.</p>',
      },
      { name: 'Tập huấn người trực', days: [2, 7], settings: [SETTINGS.markOnly], for: south },
    ],
  },
  {
    id: 504,
    name: 'Đổi đồng phục mùa hè',
    days: [3, 40],
    type: 3,
    status: EProgramme.refused,
    refusal: 'Chưa có báo giá của nhà may. Bổ sung rồi gửi lại giúp mình.',
    about: '<p>Mỗi người hai áo, nhận tại cửa hàng.</p>',
    stores: allStores,
    items: [{ name: 'Gửi bảng cỡ áo', days: [3, 10], settings: [SETTINGS.files], for: allStores }],
  },
  {
    id: 505,
    name: 'Tuần lễ tri ân khách hàng',
    days: [7, 14],
    type: 1,
    priority: { name: 'Bình thường', color: '#1D7859' },
    about: '<p>Quà cho khách thân thiết tại quầy.</p>',
    stores: [211, 221],
    items: [
      { name: 'Nhận quà tặng', days: [7, 8], settings: [SETTINGS.photos], for: [211, 221], sample: 'office' },
      { name: 'Trang trí góc chụp ảnh', days: [7, 9], settings: [SETTINGS.photos], for: [221] },
    ],
  },
  {
    id: 506,
    name: 'Quy định mới về đổi trả hàng',
    days: [-3, 60],
    about: '<p>Áp dụng cho mọi đơn hàng.</p>',
    channels: [2],
  },
  {
    id: 507,
    name: 'Khảo sát giá đối thủ',
    days: [-2, 6],
    type: 3,
    status: EProgramme.waiting,
    approver: 'Dũng',
    about: '<p>Ghi giá 20 mặt hàng ở ba nơi gần cửa hàng.</p>',
    stores: [211],
    items: [{ name: 'Ghi giá 20 mặt hàng', days: [-2, 4], settings: [SETTINGS.files], for: 'An' }],
  },
]

/**
 * Fewer topics than programmes, so they repeat every five and the number after the name keeps them
 * apart.
 */
const topics = ['Tổng vệ sinh', 'Kiểm tra bình chữa cháy', 'Đổi bảng giá', 'Rà soát hạn dùng', 'Sắp xếp lại kho']

/** Enough ended ones for a second page. */
const ended = Array.from({ length: 24 }, (_, index): ProgrammeSeed => {
  // Each programme lasts from `end - 6` to `end`, and the next one lies 14 days further back.
  // Index 0 runs from day -14 to -8, index 1 from -28 to -22, and index 23 ends on day -330, so
  // none of them overlap.
  const end = -8 - index * 14
  // The number in the name counts down while the index goes back in time, so the latest is 24 and
  // the oldest 1: index 7 gives 'Đổi bảng giá đợt 17'. The remainders vary the results. Store 212
  // is late at every third index and store 213 never reported at every fourth, so index 12 has
  // both and index 1 neither.
  return {
    id: 510 + index,
    name: `${topics[index % topics.length]} đợt ${24 - index}`,
    days: [end - 6, end],
    type: 3,
    about: '<p>Làm trong tuần, báo khi xong.</p>',
    stores: south,
    items: [
      {
        name: 'Thực hiện và báo lại',
        days: [end - 6, end],
        settings: [SETTINGS.markOnly],
        for: south,
        results: {
          211: Completed,
          212: index % 3 ? Completed : CompletedLate,
          213: index % 4 ? Completed : EStatus.New,
        },
      },
    ],
  }
})

/**
 * Each call gives a new array, but the seeds in it are the same objects, so a change to one would
 * show up in the next call.
 */
export const programmeSeeds = (): ProgrammeSeed[] => [display, stocktaking, ...others, ...ended]

// The keys contain ids: if programme 501 got another number, its thread would no longer match. An
// entry is a bare text or an object that names its author, and a text starting with ↳ reads as an
// answer to the one above.
seedThreads(() => ({
  'deployment-501': [
    'Băng rôn giao khi nào vậy mọi người?',
    '↳Sáng mai xe đi từ kho Long An, trưa tới các cửa hàng miền Nam.',
    { by: 'Hà', text: 'Cửa hàng nào thiếu vật phẩm thì báo ở đây nhé. @Bình xem giúp chị phần kệ để bàn.' },
    { by: 'Bình', text: '↳Dạ, em nhận đủ hai kệ rồi.', reactions: ['like'] },
  ],
  'deploy-task-50103213': [
    { by: 'Hà', text: 'Ảnh hơi tối, chụp lại giúp chị khi đèn quầy đã bật nhé.' },
    { by: 'Lan', text: '↳Dạ, chiều nay em gửi lại.' },
  ],
}))
