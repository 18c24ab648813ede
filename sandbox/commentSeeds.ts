/*
 * Builds the sample comments that fill discussion threads: a record of threads by key, and a
 * separate list of a thousand comments. A line is either a plain string or an object that can add
 * an author, reactions, a picture or flags. A leading "↳" marks a reply, which stands after the
 * comment it answers, so the order of the lines matters.
 */
import type { Line } from './comment.ts'

const remarks = [
  'Cửa hàng mình đã nhận đủ hàng trưng bày.',
  'Bảng giá mới in xong rồi, chiều nay gửi đi.',
  'Khách hỏi nhiều về phiếu quà tặng, mình trả lời thế nào ạ?',
  'Ca tối còn thiếu một bạn thu ngân.',
  'Đã kiểm kho, số lượng khớp với phiếu.',
  'Mình đồng ý với phương án này.',
  'Nhờ mọi người gửi ảnh quầy trước 17 giờ để bên mình tổng hợp và báo lại cho quản lý vùng.',
]
const moods = ['like', 'love', 'like', 'haha', 'care', 'wow']

/**
 * The texts start again after seven. Reactions are the slice from i % 3 up to (i * 5) % 7, so
 * their number varies: i = 1 takes places 1 to 4, four moods, while i = 0 and i = 7 take none,
 * because the end doesn't lie past the start.
 */
const many = (count: number, lead = '') =>
  Array.from({ length: count }, (_, i) => ({
    text: `${lead}${remarks[i % remarks.length]}`,
    reactions: moods.slice(i % 3, (i * 5) % 7),
  }))

export const sampleThreads = (): Record<string, Line[]> => ({
  'ticket-1': [
    'Máy lạnh kêu to từ sáng nay, khách ngồi gần quầy phàn nàn nhiều.',
    '↳Em đã tắt máy số 2, chỉ để máy số 1 chạy.',
    '↳Cảm ơn em, kỹ thuật sẽ qua trước 14 giờ.',
    'Nhớ kiểm tra luôn máng nước, tuần trước có nhỏ giọt.',
  ],
  'request-1': [
    'Góp ý này hay, bên mình cũng đang gặp.',
    { by: 'Hà', text: '↳Phòng Nhân sự đang xem, sẽ trả lời trong tuần.' },
  ],
  // Something of everything: three pages of ten, a comment with two pages of replies, an edited and a deleted one.
  showcase: [
    ...many(18),
    { by: 'Hà', text: 'Mỗi cửa hàng báo giúp chị tình hình chuẩn bị nhé.', reactions: ['like', 'like', 'care'] },
    ...many(13, '↳'),
    { by: 'Khang', text: 'Mình gửi nhầm phiếu, mọi người bỏ qua nhé.', isDelete: true },
    {
      by: 'An',
      text: 'Quầy mới đã bày xong, anh @Bình xem giúp em ạ.',
      picture: 'shop',
      reactions: ['love', 'like', 'love', 'wow', 'like', 'love'],
      isEdited: true,
    },
    { by: 'Bình', text: '↳Đẹp lắm @An, em kê bảng giá cao thêm một chút.', reactions: ['like'] },
    { by: 'Dũng', text: '↳Máy tính tiền ở quầy này đã có mạng chưa?', isDelete: true },
    { by: 'An', text: '↳Dạ, em chỉnh ngay.' },
    { by: 'Bình', text: 'Sáng mai 7 giờ 30 cả ca có mặt để tổng duyệt.', reactions: ['like', 'haha'] },
  ],
})

/** A thousand comments, every tenth with a reply. They are made only when somebody opens "long-thread". */
export const longThread = (): Line[] =>
  many(1000).flatMap((line, i) => (i % 10 ? [line] : [line, '↳Đã nhận, cảm ơn bạn.']))
