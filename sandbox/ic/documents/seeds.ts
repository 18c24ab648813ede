/*
 * Builds the library's starting content. Nested entries describe what each folder holds, and a
 * recursive walk flattens them into one list in which every item points to its parent by id. The
 * two organisations get separate ranges of ids in the same collection, so an id alone is enough to
 * find an item. The order of the entries matters, because ids are counted along the walk.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import { type DocumentItem, ETypeDoc } from '../../../src/services/ic/documents.ts'
import { collection } from '../../collection.ts'
import { clientStaff, organisation } from '../../company.ts'
import { daysAgo } from '../../time.ts'

/**
 * The two flags and the organisation are for the sandbox alone: they are taken off before an item
 * is sent out in a list.
 */
export type StoredDocument = DocumentItem & {
  orgId: number
  /** Only read, whoever asks: a folder with all that it holds. */
  isLocked?: boolean
  /** Registered, but its content has yet to come. */
  isComing?: boolean
}

/** In a folder: what it holds. A file has its size in kilobytes, a link its address. */
type Entry = [name: string, content: Entry[] | number | string, daysAgo?: number]

const company: Entry[] = [
  [
    'Quy định và chính sách',
    [
      ['Nội quy lao động.pdf', 842, 64],
      ['Thoả ước lao động tập thể.pdf', 1260, 310],
      ['Quy chế lương thưởng.docx', 96, 41],
      ['Hướng dẫn bảo mật thông tin.pdf', 415, 12],
    ],
    12,
  ],
  [
    'Biểu mẫu',
    [
      ['Đơn xin nghỉ phép.docx', 38, 120],
      ['Giấy đề nghị thanh toán.xlsx', 52, 75],
      ['Biên bản bàn giao tài sản.docx', 44, 33],
      ['Phiếu kiểm quỹ cuối ca.xlsx', 61, 9],
      ['Mẫu cũ.rar', 2180, 400],
    ],
    9,
  ],
  [
    'Cửa hàng',
    [
      [
        'Trưng bày',
        [
          ['Quầy cà phê Lê Lợi.jpg', 1850, 2],
          ['Kệ hàng Tết.png', 2240, 5],
          ['Mặt tiền Hàng Bông.PNG', 1975, 16],
          ['Sơ đồ quầy kệ.pdf', 930, 21],
          ['Dựng kệ trong 3 phút.mp4', 18400, 30],
        ],
        2,
      ],
      [
        'Vận hành',
        [
          ['Quy trình mở cửa.pdf', 350, 48],
          ['Quy trình đóng cửa.pdf', 362, 48],
          ['Danh sách kiểm tra đầu ca.xlsx', 47, 6],
          ['Số điện thoại hỗ trợ.txt', 2, 27],
        ],
        6,
      ],
      ['Lịch giao hàng tuần này.xlsx', 74, 1],
      ['Bản đồ cửa hàng', 'https://maps.example/an-phu', 90],
    ],
    1,
  ],
  [
    'Truyền thông',
    [
      ['Logo An Phú.ai', 3120, 210],
      ['Logo An Phú.png', 148, 210],
      ['Ảnh liên hoan.JPEG', 2660, 55],
      ['Bài hát công ty.mp3', 4210, 380],
      ['Giới thiệu An Phú.pptx', 7340, 19],
      ['Bộ nhận diện.zip', 25800, 209],
    ],
    19,
  ],
  [
    'Đào tạo',
    [
      ['Sổ tay nhân viên mới.pdf', 1520, 14],
      ['Kỹ năng bán hàng.pptx', 5480, 37],
      ['Bài học trên ứng dụng', `${serviceOrigin('ic')}/hoc-tap`, 37],
    ],
    14,
  ],
  ['Dự án mở rộng', [], 3],
  ['Cổng thông tin An Phú', 'https://anphu.example', 150],
  ['Báo cáo tuần', `${serviceOrigin('tasks')}/report/weekly?team=12`, 8],
]

/** The drive of an organisation that keeps its files in the file service. */
const client: Entry[] = [
  ['Hợp đồng', [['Hợp đồng dịch vụ.pdf', 640, 80]], 80],
  ['Báo cáo tháng', [['Tổng hợp phiếu hỗ trợ.xlsx', 118, 4]], 4],
]

/**
 * Gives the last ending with its dot and its capitals, such as “.JPEG”, or an empty text when the
 * name has no dot.
 */
export const extOf = (name: string) => /\.[^.]+$/.exec(name)?.[0] ?? ''

function itemsOf(entries: Entry[], orgId: number, firstId: number) {
  const items: StoredDocument[] = []
  const add = ([name, content, days = 0]: Entry, parentId: string | null, isLocked?: boolean) => {
    // Ids follow the walk, a folder before its content: the first folder is d1, its four files are
    // d2 to d5, and the next folder is d6. An entry put in the middle shifts every id after it in
    // the same tree.
    const id = `d${firstId + items.length}`
    const item: StoredDocument = { id, name, parentId, orgId, type: ETypeDoc.file, updatedAt: daysAgo(days), isLocked }
    // Has to happen before the content is walked: the next id comes from the length of the list,
    // so a child would otherwise get the id of its folder. The lines below still change this same
    // object.
    items.push(item)
    // The kind of content decides the kind of item: text makes a link, a number a file, a list a
    // folder. A file of 842 kilobytes is stored with 842 * 1024 + 137 = 862,345 bytes.
    if (typeof content === 'string') Object.assign(item, { type: ETypeDoc.link, path: content })
    else if (typeof content === 'number') Object.assign(item, { ext: extOf(name), size: content * 1024 + 137 })
    else {
      item.type = ETypeDoc.folder
      for (const inner of content) add(inner, id, isLocked)
    }
  }
  // The lock hangs on this exact name and is handed down to everything inside. Renaming the entry
  // above without changing it here would unlock the whole folder.
  for (const entry of entries) add(entry, null, entry[0] === 'Quy định và chính sách')
  return items
}

/**
 * The first tree must stay at 500 items or fewer, as the second starts its ids at d501.
 */
export const documents = collection<StoredDocument>(() => [
  ...itemsOf(company, organisation.id, 1),
  ...itemsOf(client, Number(clientStaff.all().at(-1)!.orgId), 501),
])
