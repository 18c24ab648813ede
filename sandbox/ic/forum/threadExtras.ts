/*
 * Supplies the rich content, attachments, polls and questions of a few sample threads, which the
 * thread seeds merge in by id. The ids follow the order of the seed list, counted from 700: 704
 * belongs to the fifth seed, so reordering seeds would put this content under the wrong title. It
 * is a function so that end dates are counted from the moment of the call. Some ballots are open
 * and some already over, which lets both states be seen. In option names, "*114" becomes the name
 * "114" marked as right.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import type { NewThread } from '../../../src/services/ic/thread.ts'
import { daysAgo, inDays, minutesAgo } from '../../time.ts'

/**
 * Everything is optional: what is left out falls back to the generated text, no attachments, no
 * ballots and a computed author. The field `by` holds a given name, looked up among the sample
 * people, so it must match one of them.
 */
type Extras = Partial<Pick<NewThread, 'content' | 'attachments' | 'polls' | 'questions'>> & { by?: string }

/** A star marks a right answer. */
const options = (...names: string[]) =>
  names.map(name => ({ name: name.replace('*', ''), isCorrect: name.startsWith('*') }))

/**
 * The first row becomes the heading and the rest become plain rows; called with no rows, it still
 * gives a table with one empty heading row. Rows are not padded, so each should have as many cells
 * as the heading, with empty strings for blanks, as the Sunday row does.
 */
const table = (...[head = [], ...rows]: string[][]) => {
  // Cells go in unescaped, so a cell may hold markup, and a literal angle bracket has to be
  // escaped by whoever writes the row.
  const line = (tag: string, cells: string[]) => `<tr>${cells.map(cell => `<${tag}>${cell}</${tag}>`).join('')}</tr>`
  return `<table>${line('th', head)}${rows.map(cells => line('td', cells)).join('')}</table>`
}

const picture = (name: string) => `${serviceOrigin('static')}/pictures/${name}.png`

/** The sample threads that hold more than two lines, by id. */
export const threadExtras = (): Record<number, Extras> => ({
  700: {
    by: 'Hà',
    content: `<p>Năm nay công ty đi <b>Quy Nhơn ba ngày hai đêm</b>. Mỗi người được đưa theo hai người thân.</p>${table(
      ['Ngày', 'Buổi sáng', 'Buổi chiều', 'Buổi tối', 'Nơi nghỉ'],
      ['Thứ Sáu', 'Bay đến Phù Cát', 'Tắm biển Kỳ Co', 'Tiệc chào mừng', 'Khách sạn Hải Âu'],
      ['Thứ Bảy', 'Trò chơi đồng đội', 'Eo Gió, Tháp Đôi', 'Đêm văn nghệ', 'Khách sạn Hải Âu'],
      ['Chủ nhật', 'Chợ hải sản', 'Bay về', '', ''],
    )}<p>Mọi người bình chọn và trả lời các câu hỏi bên dưới để Phòng Nhân sự đặt vé nhé.</p>`,
    attachments: [
      {
        name: 'Cam kết tham gia.pdf',
        url: `${serviceOrigin('static')}/documents/training.pdf`,
        size: 42_000,
        ext: 'pdf',
      },
    ],
    polls: [
      {
        title: 'Bạn muốn đi đợt nào?',
        endDate: inDays(5, '23:59'),
        options: options('Đợt 1, đầu tháng', 'Đợt 2, giữa tháng', 'Đợt 3, cuối tháng'),
      },
      {
        title: 'Bạn thích những hoạt động nào?',
        isMultiChoice: true,
        options: options('Lặn ngắm san hô', 'Trò chơi trên bãi biển', 'Đi chợ đêm', 'Nghỉ ở khách sạn'),
      },
      {
        title: 'Bạn thấy chuyến đi năm ngoái thế nào?',
        isAnonymousVoting: true,
        endDate: minutesAgo(10),
        options: options('Rất vui', 'Tạm được', 'Lịch quá dày'),
      },
    ],
    questions: [
      {
        title: 'Thông tin đặt vé và phòng',
        endDate: inDays(5, '17:00'),
        questions: [
          {
            name: 'Bạn đi cùng mấy người thân?',
            typeQuestion: 'Single',
            options: options('Đi một mình', 'Một người', 'Hai người'),
          },
          {
            name: 'Bạn cần chuẩn bị thêm gì?',
            typeQuestion: 'Multiple',
            options: options('Không cần gì thêm', 'Suất ăn chay', 'Nôi cho em bé', 'Phòng tầng thấp'),
          },
        ],
      },
    ],
  },
  701: {
    by: 'An',
    content: `<p>Sau hai tuần đổi mặt tiền, lượt khách vào cửa hàng tăng <b>34%</b>. Bên em đã làm ba việc:</p><ol><li>Dời kệ khuyến mãi ra sát cửa kính.</li><li>Thay đèn vàng bằng đèn trắng.</li><li>Viết bảng giá to gấp đôi.</li></ol><p><img src="${picture('shop')}" alt="Mặt tiền mới"></p><p>Cửa hàng nào muốn thử, cứ hỏi em bên dưới ạ.</p>`,
  },
  704: {
    content:
      '<ol><li>Dừng bán hàng, báo cho khách.</li><li>Ngắt cầu dao.</li><li>Dẫn khách ra theo lối thoát hiểm.</li><li>Gọi <b>114</b>.</li><li>Điểm danh ở nơi tập kết.</li></ol>',
    questions: [
      {
        title: 'Bạn nhớ được bao nhiêu?',
        endDate: daysAgo(1, '23:59'),
        questions: [
          { name: 'Số điện thoại báo cháy là số nào?', typeQuestion: 'Single', options: options('*114', '113', '115') },
          {
            name: 'Khi chuông reo, cần làm những việc gì?',
            typeQuestion: 'Multiple',
            options: options('*Ngắt cầu dao', '*Dẫn khách ra ngoài', 'Đi thang máy xuống', 'Quay lại lấy đồ'),
          },
        ],
      },
    ],
  },
})
