/*
 * Builds the catalogue of subjects with their lessons, exercises and exams, and offers lookups
 * over it. part, lesson and exam return functions that wait for an id; subject numbers the items
 * and runs them. Running a lesson with an exercise, or an exam, also registers it through
 * makeExam, so the ids given here are the ones under which exams and answer keys are later found.
 * Turns, certificates and required subjects refer to these same ids.
 */
import {
  ELearningType,
  ELessonType,
  EViewAnswerType,
  ELessonContentType as Shows,
} from '../../../src/services/ic/learning/codes.ts'
import type { Exam } from '../../../src/services/ic/learning/exam.ts'
import type { LearningSubject, SubjectContentItem } from '../../../src/services/ic/learning/subject.ts'
import { collection } from '../../collection.ts'
import { daysAgo } from '../../time.ts'
import { fileUrl, Ha, learnerOf, Nghia, person, pictureUrl } from './cast.ts'
import { banks, makeExam } from './questions.ts'

/** The versions of a subject share its code. */
export type Subject = LearningSubject & {
  code: string
  name: string
  /**
   * Compared with a weighted average from 0 to 100, and copied into a turn when the turn is
   * created.
   */
  passingScore: number
  subjectContent: { items: SubjectContentItem[] }
  /**
   * Marks an older version. It drops out of currentSubjects but can still be found by id, which
   * turns begun on it depend on.
   */
  isReplaced?: boolean
}

/**
 * lesson looks up both tables by content type, so a new kind needs an entry in files and in
 * captions.
 */
const files = { video: 'video.mp4', pdf: 'handbook.pdf', powerpoint: 'slides.pdf', sound: 'sound.mp3', attachment: '' }
const captions = {
  video: 'Video',
  pdf: 'Tài liệu PDF',
  powerpoint: 'Bài trình chiếu',
  sound: 'Bài nghe',
  attachment: 'Bài đọc',
}

/**
 * Builds a new list on each call, so subjects and lessons do not share one array.
 */
export const documents = () => [
  { name: 'Sổ tay nhân viên cửa hàng.pdf', url: fileUrl('handbook.pdf'), size: 52_849 },
  { name: 'Sơ đồ cửa hàng mẫu.png', url: pictureUrl('shop'), size: 10_885 },
]

type Item = (id: string) => SubjectContentItem

/**
 * The id given here is temporary: subject replaces it with a heading id.
 */
const part =
  (name: string): Item =>
  itemId => ({ itemId, name, type: ELessonType.segment })

/**
 * An exercise goes to lesson.exam, not to the item's own exam. So examsOf does not see it and it
 * has no weight in the average, yet isDone asks for a success in it. Its id comes from the lesson,
 * as in 'security-1-exercise'.
 */
const lesson =
  (kind: keyof typeof Shows, name: string, exercise?: keyof typeof banks): Item =>
  id => ({
    itemId: id,
    name,
    description: exercise ? `${captions[kind]} · Có bài tập` : captions[kind],
    type: ELessonType.lesson,
    lesson: {
      id,
      contentType: Shows[kind],
      url: files[kind] ? fileUrl(files[kind]) : undefined,
      content: `<p>Sau bài <b>${name}</b>, bạn có thể:</p><ul><li>nêu lại các bước chính;</li><li>áp dụng ngay trong ca làm việc tới.</li></ul>`,
      attachments: kind === 'attachment' ? documents() : undefined,
      exam: exercise && makeExam(`${id}-exercise`, `Bài tập: ${name}`, banks[exercise], { lockTime: 1 }),
    },
  })

/**
 * The exam takes the item's id. isDone relies on this when it looks up an attempt by itemId.
 */
const exam =
  (name: string, bank: keyof typeof banks, terms?: Parameters<typeof makeExam>[3]): Item =>
  id => {
    // A testTime of 0 survives, because the default of 15 in makeExam replaces only undefined. The
    // description then says that there is no time limit, as for 'online'.
    const made: Exam = makeExam(id, name, banks[bank], terms)
    return {
      itemId: id,
      name,
      description: made.testTime ? `${made.testTime} phút` : 'Không giới hạn thời gian',
      type: ELessonType.exam,
      exam: made,
    }
  }

const retests = { isRetest: true, retestMaxPoint: 2, retestPoint: 69 }
/**
 * One heading, two lessons and one exam, so the exam's id always ends in -3, such as 'fire-3'.
 * Without terms it takes 15 minutes and carries the full weight of 100.
 */
const short = (name: string, bank: keyof typeof banks, terms?: Parameters<typeof makeExam>[3]) => [
  part('Nội dung chính'),
  lesson('video', name),
  lesson('pdf', 'Sổ tay thực hành'),
  exam('Bài thi cuối môn', bank, terms),
]

/**
 * Each topic gives the category name and then the picture. The 'people' topic also decides the
 * author in subject.
 */
const topics = {
  sales: ['Bán hàng và dịch vụ', 'shop'],
  store: ['Vận hành cửa hàng', 'food'],
  safety: ['An toàn', 'office'],
  people: ['Con người và quản lý', 'team'],
} as const

/** Its items are called "<id>-1" and so on, its headings "<id>-h0". */
function subject(
  id: string,
  title: string,
  topic: keyof typeof topics,
  items: Item[],
  more?: Partial<Subject>,
): Subject {
  // 'DV101: Kỹ năng phục vụ khách hàng' splits into the code DV101 and the name. A second ': ' in
  // a title would cut off the rest of the name.
  const [code = '', name = ''] = title.split(': ')
  const author = learnerOf(person(topic === 'people' ? Ha : Nghia).zeniId)
  // Counts items without the headings. 'service' gets h0, 1, 2, 3, h4 and 4, so its exam is
  // 'service-4'.
  let count = 0
  const made = items.map((make, index) => {
    // The type is known only after the item is made, so a heading is first given the next number.
    // As count then stays put, the following item receives that number again. Exams are registered
    // during this call, so their number must already be right.
    const item = make(`${id}-${count + 1}`)
    if (item.type === ELessonType.segment) return { ...item, itemId: `${id}-h${index}` }
    count += 1
    return item
  })
  // Fields in more come last and replace the defaults whole: a given setting is not merged with
  // the empty one.
  return {
    id,
    code,
    name,
    categoryName: topics[topic][0],
    image: pictureUrl(topics[topic][1]),
    learningType: ELearningType.self_study,
    version: 1,
    publicationDate: daysAgo(60 + name.length),
    passingScore: 70,
    descriptions: `<p>Môn <b>${name}</b> dành cho nhân viên An Phú, với các tình huống lấy từ công việc hằng ngày.</p><h3>Cách học</h3><ol><li>Học lần lượt từng bài.</li><li>Đạt từ 70 điểm để hoàn thành môn.</li></ol>`,
    attachmentFiles: documents(),
    subjectContent: { items: made },
    subJectRequired: [],
    setting: {},
    author,
    authorZeniId: author.zeniId,
    ...more,
  }
}

/**
 * With this type settle looks at the exams alone, and lessons not taken do not hold up the result.
 */
const inClass = { learningType: ELearningType.class_opening }

/**
 * The exam weights of a subject must add up to 100, as settle divides by that: 40 and 60 for
 * 'advice', 30 and 70 for 'complaint', and the default of 100 where there is one exam. An id in
 * subJectRequired has to match a subject's id exactly.
 */
export const subjects = collection<Subject>(() => [
  subject(
    'service',
    'DV101: Kỹ năng phục vụ khách hàng',
    'sales',
    [
      part('Gặp gỡ khách hàng'),
      lesson('video', 'Bốn bước đón khách'),
      lesson('pdf', 'Sổ tay phục vụ'),
      lesson('powerpoint', 'Lắng nghe và phản hồi'),
      part('Kiểm tra'),
      exam('Bài thi phục vụ khách hàng', 'service', retests),
    ],
    {
      setting: {
        lockTime: 1,
        typeLockTime: 0,
        extensionInfo: { title: 'Ôn lại với sổ tay phục vụ', name: 'Mở sổ tay', link: fileUrl('handbook.pdf') },
      },
    },
  ),
  subject('security', 'AT102: An toàn thông tin', 'safety', [
    part('Thói quen an toàn'),
    lesson('attachment', 'Mật khẩu và tài khoản', 'security'),
    lesson('sound', 'Nhận biết âm báo tại quầy'),
    part('Thực hành'),
    lesson('powerpoint', 'Nhận diện thư lừa đảo', 'security'),
    exam('Bài thi an toàn thông tin', 'security', { ...retests, isRandom: true }),
  ]),
  subject('cashier', 'VH101: Nghiệp vụ thu ngân', 'store', [
    lesson('video', 'Mở ca và chốt ca'),
    exam('Bài thi thu ngân', 'cashier', { ...retests, testTime: 2, viewAnswer: EViewAnswerType.OnlyCountResult }),
  ]),
  subject('fire', 'AT101: Phòng cháy chữa cháy', 'safety', short('Dùng bình chữa cháy', 'safety'), { version: 2 }),
  subject('fire-old', 'AT101: Phòng cháy chữa cháy', 'safety', short('Thoát hiểm', 'safety'), {
    publicationDate: daysAgo(420),
    isReplaced: true,
  }),
  subject('food', 'VH102: Vệ sinh an toàn thực phẩm', 'store', short('Bảo quản hàng tươi', 'safety'), {
    setting: { lockTime: 2, typeLockTime: 1 },
  }),
  subject('display', 'VH103: Trưng bày hàng hoá', 'store', short('Nguyên tắc ngang tầm mắt', 'sales')),
  subject('stock', 'VH104: Kiểm kê cuối tháng', 'store', short('Đếm và đối chiếu', 'cashier')),
  subject('returns', 'DV102: Quy trình đổi trả', 'sales', short('Tiếp nhận hàng đổi trả', 'sales')),
  subject('member', 'DV103: Chương trình khách hàng thân thiết', 'sales', short('Mời khách mở thẻ', 'service')),
  subject('culture', 'NS101: Hội nhập văn hoá An Phú', 'people', short('Câu chuyện An Phú', 'sales')),
  subject('online', 'DV104: Bán hàng qua điện thoại', 'sales', short('Mở đầu cuộc gọi', 'sales', { testTime: 0 }), {
    subJectRequired: [{ id: 'fire', name: 'Phòng cháy chữa cháy' }],
  }),
  subject('lead', 'NS201: Kỹ năng trưởng ca', 'people', short('Phân công đầu ca', 'sales'), {
    isManagerAssigned: true,
    subJectRequired: [
      { id: 'fire', name: 'Phòng cháy chữa cháy' },
      { id: 'cashier', name: 'Nghiệp vụ thu ngân' },
    ],
  }),
  subject(
    'advice',
    'DV201: Tư vấn bán hàng',
    'sales',
    [
      part('Trên lớp'),
      lesson('powerpoint', 'Tìm hiểu nhu cầu'),
      exam('Thi giữa môn tư vấn', 'sales', { weight: 40 }),
      exam('Thi cuối môn tư vấn', 'service', { weight: 60, testTime: 30, isAllowViewResult: false }),
    ],
    inClass,
  ),
  subject(
    'complaint',
    'DV202: Xử lý khiếu nại',
    'sales',
    [
      part('Trên lớp'),
      lesson('pdf', 'Năm bước xoa dịu khách hàng'),
      exam('Kiểm tra nhanh về khiếu nại', 'sales', { weight: 30, testTime: 30 }),
      exam('Thi cuối môn khiếu nại', 'sales', { weight: 70 }),
    ],
    inClass,
  ),
  subject('aid', 'AT201: Sơ cấp cứu', 'safety', short('Xử trí ban đầu', 'safety'), inClass),
  subject('team', 'NS102: Làm việc nhóm', 'people', short('Bàn giao giữa hai ca', 'sales'), inClass),
  subject('coach', 'NS202: Kèm cặp nhân viên mới', 'people', short('Hướng dẫn tại chỗ', 'sales'), inClass),
])

export const currentSubjects = () => subjects.all().filter(({ isReplaced }) => !isReplaced)
/**
 * Headings are left out, so they count neither as lessons nor as something to be done. An unknown
 * id throws.
 */
export const itemsOf = (subjectId: unknown) =>
  subjects.find(subjectId)!.subjectContent.items.filter(({ type }) => type !== ELessonType.segment)
/**
 * Lessons have no exam of their own and vanish in the flatMap; the exams keep the order of the
 * items.
 */
export const examsOf = (subjectId: unknown) => itemsOf(subjectId).flatMap(item => item.exam ?? [])
