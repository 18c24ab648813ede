/*
 * Turns short question templates into exams and keeps their answer keys apart from the questions.
 * Each template helper returns a function that waits for an id; makeExam hands out the ids, runs
 * the functions and stores the finished exam in exams. Running a question that has a right answer
 * also writes to keys, so a key exists only once an exam has been made from its question. Marking
 * can then find the key by the question's id.
 */
import { ELessonType, EnumLnDExamItemType as Kind } from '../../../src/services/ic/learning/codes.ts'
import type { Exam, ExamItem, ExamSetting } from '../../../src/services/ic/learning/exam.ts'
import { pictureUrl } from './cast.ts'

/** For each question what a right answer holds; for a word to fill in, each accepted one. It never leaves unmarked. */
export const keys = new Map<string, string[]>()

type Question = (id: string) => Omit<ExamItem, 'id'>

/**
 * An itemType of 0 is how makeExam and questionsOf tell a heading from a question. The id passed
 * in is ignored.
 */
const heading =
  (name: string): Question =>
  () => ({ itemType: 0, name })

/** A star marks the right options: one makes a single choice, more a multiple one. "|name" adds a picture. */
const choice =
  (name: string, ...options: string[]): Question =>
  id => {
    const listOption = options.map((option, index) => {
      // '*Cửa hàng|shop' becomes the text 'Cửa hàng' with the picture 'shop'. Just the first star
      // is removed, so a second one would stay in the text.
      const [text, picture] = option.replace('*', '').split('|')
      return { id: `${id}-o${index + 1}`, name: text, attachment: picture ? { url: pictureUrl(picture) } : undefined }
    })
    // The star is looked up in the original options by index, because it has already been cut from
    // the names in listOption.
    const right = listOption.filter((_, index) => options[index]!.startsWith('*')).map(option => option.id)
    keys.set(id, right)
    return { name, listOption, questionType: right.length > 1 ? Kind.MultiChoice : Kind.SingleChoice }
  }

const word =
  (name: string, ...accepted: string[]): Question =>
  id => {
    // Spellings are listed one by one: 'khoá' and 'khóa' look alike but are different strings.
    keys.set(id, accepted)
    return { name, questionType: Kind.WordFill }
  }

const pairs =
  (name: string, partners: Record<string, string>): Question =>
  id => {
    // Object.keys and Object.values run in the same order, so the same index on both sides gives
    // matching partners.
    const left = Object.keys(partners).map((text, index) => ({
      id: `${id}-l${index + 1}`,
      name: text,
      answerMapOptionId: `${id}-r${index + 1}`,
    }))
    const right = Object.values(partners).map((text, index) => ({ id: `${id}-r${index + 1}`, name: text }))
    keys.set(
      id,
      left.map(option => `${option.id}/${option.answerMapOptionId}`),
    )
    // Moves the first partner to the end, so three pairs are shown as r2, r3, r1 and none stands
    // opposite its own match. A single pair stays where it is.
    const answerMapOptions = [...right.slice(1), right[0]!]
    return { name, questionType: Kind.PairQuestion, listOption: left, answerMapOptions }
  }

/**
 * Writes nothing to keys, as there is no fixed answer to compare with.
 */
const essay =
  (name: string): Question =>
  () => ({ name, description: 'Viết từ hai đến năm câu.', questionType: Kind.Essay })

/**
 * Passes its own id on to the inner question, so the key is stored under the id that the finished
 * item carries.
 */
const pictured =
  (picture: string, question: Question): Question =>
  id => ({ ...question(id), attachment: { url: pictureUrl(picture) } })

/**
 * These entries are still functions. Several exams can draw on one bank, and each gets its own
 * question ids and keys.
 */
export const banks = {
  service: [
    heading('Phần 1. Trắc nghiệm'),
    pictured(
      'shop',
      choice(
        'Khách vừa bước vào cửa hàng. Bạn làm gì trước tiên?',
        'Giới thiệu ngay hàng khuyến mãi',
        '*Mỉm cười và chào khách',
        'Chờ khách gọi mới tới',
      ),
    ),
    choice(
      'Những việc nào cho thấy bạn đang lắng nghe?',
      '*Nhìn vào khách',
      'Vừa nghe vừa xem điện thoại',
      '*Nhắc lại ý chính',
      'Ngắt lời để giải thích',
    ),
    heading('Phần 2. Vận dụng'),
    word('Điền từ còn thiếu: Luôn nói lời ... khi khách ra về.', 'cảm ơn', 'cám ơn'),
    pairs('Ghép tình huống với câu nói phù hợp.', {
      'Khách bước vào': 'An Phú xin chào',
      'Khách phải chờ': 'Xin lỗi đã để anh chị đợi',
      'Khách ra về': 'Hẹn gặp lại anh chị',
    }),
    essay('Kể lại một lần bạn giúp một khách hàng khó tính hài lòng.'),
  ],
  security: [
    choice('Mật khẩu nào an toàn nhất?', 'Ngày sinh của bạn', '*Một cụm từ dài, chỉ dùng ở một nơi', 'Tên cửa hàng'),
    choice('Dấu hiệu của thư lừa đảo là gì?', '*Giục làm ngay', '*Hỏi mật khẩu', 'Có chữ ký của người gửi'),
    word('Điền từ còn thiếu: Luôn ... màn hình khi rời quầy.', 'khoá', 'khóa'),
    pairs('Ghép sự cố với nơi cần báo.', { 'Mất điện thoại': 'Phòng Công nghệ', 'Mất thẻ nhân viên': 'Phòng Nhân sự' }),
  ],
  cashier: [
    choice('Khi nào thì đếm tiền trong két?', '*Đầu ca và cuối ca', 'Cuối tuần', 'Khi quản lý hỏi'),
    choice('Khách đưa 500.000 đ cho hoá đơn 320.000 đ. Trả lại bao nhiêu?', '120.000 đ', '*180.000 đ', '280.000 đ'),
    choice('Việc nào cần quản lý duyệt?', '*Huỷ hoá đơn', '*Hoàn tiền', 'In lại hoá đơn'),
    choice('Máy báo giao dịch thẻ lỗi. Bạn làm gì?', 'Quẹt lại ngay', '*Kiểm tra lịch sử giao dịch', 'Cho khách nợ'),
  ],
  safety: [
    choice('Số điện thoại báo cháy là số nào?', '113', '*114', '115'),
    choice('Nơi nào phải có bình chữa cháy?', '*Cửa hàng|shop', '*Văn phòng|office'),
    choice('Thấy đồng nghiệp gặp nạn, bạn làm gì trước?', '*Kiểm tra hiện trường có an toàn', 'Cho uống nước'),
    choice('Lối thoát hiểm được dùng để hàng khi nào?', 'Khi kho đầy', 'Ngoài giờ mở cửa', '*Không bao giờ'),
  ],
  sales: [
    choice('Câu nào là câu hỏi mở?', 'Chị có mua không?', '*Chị định dùng vào dịp nào?', 'Chị lấy màu đỏ nhé?'),
    choice('Khách chê đắt. Bạn nên làm gì?', '*Hỏi khách đang so với gì', 'Giảm giá ngay', '*Nói rõ lợi ích'),
    choice('Khách được đổi hàng trong bao lâu?', '3 ngày', '*7 ngày', '30 ngày'),
    choice('Khi nào nên mời sản phẩm đi kèm?', 'Ngay khi chào', '*Sau khi khách chọn món chính'),
  ],
}

/** Sums, as many as are wanted. */
export const manyQuestions = (count: number) =>
  Array.from({ length: count }, (_, index) => {
    const price = (thousands: number) => `${thousands}.000 đ`
    // The right sum moves one place with each question, and the wrong ones start above it. For
    // index 5 the prices are 15 and 5, so the options are 21, *20, 23 and 24 thousand.
    const options = [0, 1, 2, 3].map(n => (n === index % 4 ? `*${price(index + 15)}` : price(index + 16 + n)))
    return choice(`Khách mua hai món giá ${price(index + 10)} và ${price(5)}. Tổng là bao nhiêu?`, ...options)
  })

/** Every exam and exercise by its id. */
export const exams = new Map<string, Exam>()

type Terms = ExamSetting & Pick<Exam, 'testTime' | 'weight' | 'examType'>

/** The questions share 100 points, and are called "<id>-q1" and so on. */
export function makeExam(id: string, name: string, questions: Question[], terms: Terms = {}): Exam {
  const { testTime = 15, weight = 100, examType = ELessonType.exam, ...setting } = terms
  // Counts questions but not headings. The service bank gives h0, q1, q2, h3, q3, q4 and q5:
  // headings are numbered by their place in the list and use up no question number.
  let order = 0
  const items = questions.map((make, index): ExamItem => {
    // The id has to be the one the item gets below, since the question stores its key under it
    // right away. That is why order goes up after this call.
    const made = make(`${id}-q${order + 1}`)
    if (made.itemType === 0) return { id: `${id}-h${index}`, ...made }
    order += 1
    return { id: `${id}-q${order}`, itemType: 1, order, ...made }
  })
  // Needs the final count, so it waits until the items are made. Five questions get 20 points
  // each, four get 25; headings get none.
  for (const item of items) if (item.itemType) item.point = 100 / order
  // Spread before the given settings, so an exam's own terms win. testTime, weight and examType
  // were taken out earlier and stay on the exam itself.
  const usual = { scoreRate: 70, isAllowViewResult: true, viewAnswer: 0, isRetest: false }
  const exam = { id, name, items, testTime, weight, examType, setting: { ...usual, ...setting } }
  exams.set(id, exam)
  return exam
}

export const questionsOf = (exam: Exam) => exam.items!.filter(({ itemType }) => itemType !== 0)
