import { ELessonType, EnumLnDExamItemType as Kind } from '@/services/ic/learning/codes'

export const kindNames: Record<number, string> = {
  [Kind.MultiChoice]: 'Chọn nhiều đáp án',
  [Kind.WordFill]: 'Câu hỏi điền từ',
  [Kind.PairQuestion]: 'Câu hỏi ghép đôi',
  [Kind.Essay]: 'Câu hỏi tự luận',
}

/** How a kind of question is marked; empty where that needs no words. */
export function mapTextByType(type: number | undefined, lessonType?: number) {
  if (type === Kind.WordFill) {
    return 'Điền đáp án đúng cho câu hỏi. Lưu ý: Hệ thống không phân biệt hoa/thường. Ví dụ: với đáp án đúng là “Con mèo”, học viên có thể nhập là “con Mèo”.'
  }
  if (type === Kind.PairQuestion) {
    return 'Chọn đáp án đúng với câu hỏi. Hệ thống ghi nhận điểm khi tất cả đáp án được ghép đúng.'
  }
  if (type !== Kind.Essay) return ''
  return lessonType === ELessonType.lesson
    ? 'Cho phép học viên viết hoặc trả lời một đoạn văn bản. Hệ thống sẽ ghi nhận điểm nếu có văn bản được ghi.'
    : 'Câu tự luận sẽ được giảng viên chấm điểm sau khi hoàn thành bài thi'
}
