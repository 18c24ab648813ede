import type { Samples } from '../../../navigation/routes'

const exam = { id: 'begun', name: 'Đánh giá kỹ năng phục vụ' }
const options = ['Ngày sinh của bạn', 'Một cụm từ dài, chỉ dùng ở một nơi', 'Tên cửa hàng']

const items = [
  {
    id: 'q1',
    questionType: 1,
    name: 'Mật khẩu nào an toàn nhất?',
    listOption: options.map((name, index) => ({ id: `o${index + 1}`, name })),
  },
  { id: 'q2', questionType: 3, name: 'Điền từ còn thiếu: Luôn ... màn hình khi rời quầy.' },
  {
    id: 'q3',
    questionType: 4,
    name: 'Ghép sự cố với nơi cần báo.',
    listOption: [
      { id: 'l1', name: 'Mất điện thoại', answerMapOptionId: 'r1' },
      { id: 'l2', name: 'Mất thẻ nhân viên', answerMapOptionId: 'r2' },
    ],
    answerMapOptions: [
      { id: 'r2', name: 'Phòng Nhân sự' },
      { id: 'r1', name: 'Phòng Công nghệ' },
    ],
  },
]

export const samples: Samples = {
  ExamScreen: {
    as: 'Bình',
    params: {
      exam,
      lesson: { itemId: exam.id, name: exam.name, type: 3, exam },
      learning_turn: { id: '' },
      is_exam: true,
      myExamId: 'my-begun',
    },
  },
  ReviewAnswerScreen: {
    params: {
      lesson: {
        itemId: 'security-1',
        name: 'Mật khẩu và tài khoản',
        description: 'Tài liệu · Có bài tập',
        type: 1,
        lesson: { id: 'security-1', contentType: 3, exam: { id: 'security-1-exercise', items } },
      },
      result: {
        id: 'attempt',
        contentItemExamId: 'security-1-exercise',
        totalQuestion: 3,
        totalRightAnswers: 2,
        results: [
          { examItemId: 'q1', examItemOptionIds: ['o2'], answers: 'o2' },
          { examItemId: 'q2', examItemOptionIds: ['Khoá'], answers: 'khoá,khóa' },
          { examItemId: 'q3', examItemOptionIds: ['l1/r1', 'l2/r1'] },
        ],
      },
    },
  },
}
