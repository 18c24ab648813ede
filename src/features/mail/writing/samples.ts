import type { Samples } from '../../../navigation/routes'

const data = {
  id: 700101,
  mailId: 7001,
  from: { type: 4, id: 200000000103, name: 'Lê Thu Hà' },
  tos: [{ type: 1, id: 211, name: 'Cửa hàng Lê Lợi' }],
  cCs: [],
  subject: 'Lịch kiểm kê cuối tháng',
  content: '<p>Chào cả nhà,</p><p>Chúng ta kiểm kê vào <b>thứ Sáu</b> tuần này.</p>',
  attachments: [],
  isDraft: false,
  quotes: [],
  quoteId: 700101,
  createdAt: '2031-03-03T02:00:00',
}

export const samples: Samples = {
  EditorMail: {},
  ReplyMail: { params: { data, typeReply: 'replyAll', isNameActive: 'inbox?' } },
}
