/*
 * Builds the labels and mails the sandbox starts with. A thread is written as tuples, which
 * `mailOf` turns into messages one by one, handing each to `deliver` so that the mail's `copies`
 * come into being; only then does it set read marks and the changes given for single people.
 * `seedMails` joins the threads written out by hand, 38 routine mails numbered 7100 to 7137 and
 * the mails of company 12. People are named by their place in the company's list, so reordering
 * that list changes who writes to whom.
 */
import { type MailParty, MailRecipientType as Type } from '../../../src/services/ic/mail.ts'
import { departments, jobTitles, organisation, people } from '../../company.ts'
import { daysAgo, minutesAgo } from '../../time.ts'
import { hostileBody, onStatic, paragraphs, salesReport, salesTable } from './bodies.ts'
import { type Copy, deliver, type Mail, type Message, partyOf } from './mail.ts'

/** Places in the company's list of people. */
export const [an, binh, ha, dung, khang] = [0, 1, 2, 3, 4]
/**
 * Takes a place in the list, not a `zeniId`, and doesn't check it. The seeds go up to place 49, so
 * the list needs at least 50 people.
 */
export const user = (place: number) => partyOf(people.all()[place]!)
const department = (id: number): MailParty => ({ type: Type.department, id, name: departments.find(id)?.name })
const jobtitle = (id: number): MailParty => ({ type: Type.jobtitle, id, name: jobTitles[id - 1] })
const outside = (name: string): MailParty => ({ type: Type.outside, id: Type.outside, name })
const everybody: MailParty = { type: Type.organisation, id: organisation.id, name: organisation.name }

const pdf = (name: string, paper: string) => ({
  name,
  url: onStatic(`documents/${paper}.pdf`),
  size: 48_200,
  ext: 'pdf',
})
const png = (name: string, picture: string) => ({
  name,
  url: onStatic(`pictures/${picture}.png`),
  size: 31_500,
  ext: 'png',
})

/**
 * One message: sender, recipients, time and HTML. `more` overrides what `mailOf` fills in, and so
 * carries the cCs, attachments, a draft mark or other quotes.
 */
type Said = [from: MailParty, tos: MailParty[], at: string, content: string, more?: Partial<Message>]

/** A thread whose messages have the ids `id * 100 + 1` and so on, each quoting those before it. */
export function mailOf(id: number, subject: string, said: Said[], copies: Record<number, Partial<Copy>> = {}): Mail {
  const mail: Mail = { id, subject, messages: [], copies: {} }
  for (const [from, tos, createdAt, content, more] of said) {
    // Counted from the messages already there: the second of mail 7002 gets 700200 + 1 + 1 =
    // 700202. Other seeds rely on this, as mail 7005 quotes 700401, the first message of 7004. A
    // thread of more than 100 messages would run into the next mail's ids: the 101st of 7002 would
    // be 700301.
    const own = id * 100 + mail.messages.length + 1
    // The order of the spreads matters: `more` comes last and wins over the defaults, as in mail
    // 7005, whose only message would otherwise quote nothing. `quotes` is read before the message
    // joins the thread, so by default it names only earlier ones. When the sender is a department,
    // the organisation or an outsider, `createdBy` stays undefined and `isMine` is false for
    // everybody.
    const message: Message = {
      ...{ id: own, quoteId: own, mailId: id, from, tos, cCs: [], subject, content, attachments: [], createdAt },
      ...{ isDraft: false, isExternal: from.type === Type.outside, reached: [] },
      createdBy: from.type === Type.user ? Number(from.id) : undefined,
      quotes: mail.messages.map(one => String(one.id)),
      ...more,
    }
    mail.messages.push(message)
    // Has to run for each message, because `copies` starts empty and the two loops below work on
    // what was put there.
    deliver(mail, message)
  }
  // Goes by the last message: a thread that ended 400 days ago, such as 7009, counts as read by
  // everybody who has it, while one from yesterday keeps its marks. `||=` leaves a mark that is
  // already set.
  for (const copy of Object.values(mail.copies)) copy.isReaded ||= mail.messages.at(-1)!.createdAt < daysAgo(3)
  // Comes after the rule above, so a change given here has the last word, even `isReaded: false`
  // on an old mail. The argument is keyed by place, the mail's own `copies` by `zeniId`. Whoever
  // is named must have got the mail: without a copy `Object.assign` throws and the seeds aren't
  // built.
  for (const [place, changes] of Object.entries(copies)) Object.assign(mail.copies[Number(user(+place).id)]!, changes)
  return mail
}

/**
 * The `labelIds` in `seedMails` refer to these ids, and `infoOf` matches them against the person's
 * own labels. An's mails can so carry 71 to 74 and Hà's 75 or 76; an id of somebody else's label
 * wouldn't show.
 */
export const seedLabels = () =>
  (
    [
      [71, an, 'Quan trọng', 4],
      [72, an, 'Cửa hàng', 1],
      [73, an, 'Nhân sự', 2],
      [74, an, 'Đọc sau', 3],
      [75, ha, 'Tuyển dụng', 1],
      [76, ha, 'Cần trả lời', 4],
    ] as const
  ).map(([id, place, label, color]) => ({ id, label, color, owner: Number(user(place).id) }))

const routine = [
  ['Lịch giao hàng tuần tới', 'Xe giao hàng đến lúc 7 giờ sáng thứ Ba và thứ Sáu. Mỗi ca cử một bạn nhận hàng.'],
  ['Cập nhật bảng giá', 'Giá mới áp dụng từ đầu tuần sau. Nhờ các bạn thay tem trước giờ mở cửa.'],
  ['Biên bản họp giao ban', 'Ba việc cần làm: kiểm hạn dùng, sắp lại kho và gọi lại cho khách đặt trước.'],
  ['Đăng ký khoá học chăm sóc khách hàng', 'Lớp học vào chiều thứ Năm, còn tám chỗ. Bạn trả lời thư này để đăng ký.'],
  ['Bảo trì máy tính tiền', 'Hệ thống tạm dừng từ 22 giờ đến 23 giờ. Các cửa hàng chốt ca trước giờ đó.'],
  ['Khuyến mãi cuối tuần', 'Giảm 15% cho nhóm hàng gia dụng. Áp phích đã được gửi về cửa hàng.'],
  ['Đối chiếu công nợ nhà cung cấp', 'Nhờ anh chị gửi lại phiếu nhập kho còn thiếu trước ngày 25.'],
] as const

/** One of the everyday mails that fill a mailbox. */
export function routineMail(id: number, index: number, tos: MailParty[], at: string) {
  // Index 7 starts the seven texts again from the first. Senders go in steps of three from place
  // 8: index 13 gives 8 + 39 = 47, index 14 gives 8 + 42 % 40 = 10. As 3 and 40 share no factor,
  // 40 mails in a row have 40 different senders, none of them among the five named at the top.
  const [subject, text] = routine[index % routine.length]!
  return mailOf(id, subject, [
    [user(8 + ((index * 3) % 40)), tos, at, paragraphs('Chào anh chị,', text, 'Trân trọng.')],
  ])
}

/** Khang's at the food company. */
// biome-ignore format: a mail reads best with one message to a line
const factoryMails = () => [
  mailOf(7201, 'Báo giá máy dán nhãn', [
    [user(21), [user(khang)], minutesAgo(100), paragraphs('Chào anh Khang,', 'Hai nhà cung cấp đã gửi báo giá, em đính kèm bản so sánh. Anh xem giúp em trước thứ Sáu nhé.'), { attachments: [pdf('So sánh báo giá.pdf', 'contract')] }],
  ]),
  mailOf(7202, 'Lịch giao nguyên liệu tuần này', [
    [user(20), [department(311), user(khang)], daysAgo(2, '08:20'), paragraphs('Xe giao nguyên liệu đến xưởng lúc 6 giờ sáng thứ Ba và thứ Năm.')],
  ], { [khang]: { isReaded: true } }),
  mailOf(7203, 'Định mức bao bì quý tới', [
    [user(khang), [user(49)], daysAgo(3, '14:10'), paragraphs('Em gửi anh định mức bao bì theo sản lượng dự kiến. Anh kiểm tra lại phần hao hụt nhé.')],
    [user(49), [user(khang)], daysAgo(3, '16:45'), paragraphs('Hao hụt 1,5% là hợp lý. Anh đồng ý với bảng này.')],
  ], { [khang]: { isReaded: true } }),
].map(mail => ({ ...mail, companyId: 12 }))

// biome-ignore format: a mail reads best with one message to a line
export const seedMails = (): Mail[] => [
  mailOf(7001, 'Lịch khám sức khoẻ định kỳ', [
    [user(ha), [user(an), department(211)], minutesAgo(130), paragraphs('Chào các bạn,', 'Công ty tổ chức khám sức khoẻ vào <b>sáng thứ Năm tuần sau</b>. Các bạn nhịn ăn sáng và mang theo căn cước.', 'Thân mến,<br>Thu Hà'), { cCs: [user(dung)], attachments: [pdf('Hướng dẫn khám.pdf', 'training')] }],
  ], { [an]: { labelIds: [73] } }),
  mailOf(7002, 'Kế hoạch kiểm kê cuối tháng', [
    [user(binh), [user(an), { type: Type.user, id: user(8).id }], daysAgo(2, '09:10'), paragraphs('Cửa hàng kiểm kê vào tối ngày 30. An phụ trách quầy đồ khô nhé.'), { cCs: [user(khang)], attachments: [pdf('Biên bản kiểm kê.pdf', 'handover')] }],
    [user(an), [user(binh)], daysAgo(2, '10:25'), paragraphs('Dạ được anh. Em cần thêm một máy quét. Số liệu tháng trước đây ạ:') + salesTable, { cCs: [user(khang)] }],
    [user(binh), [user(an)], minutesAgo(45), paragraphs('Anh đã mượn được máy quét. Mình bắt đầu lúc 21 giờ.'), { cCs: [user(khang)] }],
  ], { [an]: { isStarred: true, labelIds: [71, 72, 74] }, [binh]: { isReaded: true, isStarred: true } }),
  mailOf(7003, 'Báo cáo doanh thu và hình ảnh trưng bày của các cửa hàng trong tháng', [
    [user(khang), [department(200), user(ha), user(dung)], daysAgo(1, '16:40'), salesReport(), { attachments: [png('Trưng bày.png', 'shop'), pdf('Doanh thu.pdf', 'contract'), png('Đội ngũ.png', 'team'), png('Văn phòng.png', 'office'), pdf('Phụ lục.pdf', 'secrecy')] }],
  ], { [an]: { isReaded: true, labelIds: [72] }, [ha]: { isStarred: true, labelIds: [76] } }),
  mailOf(7004, 'Bạn đã trúng thưởng <img src=x onerror="top.hostileMailRan=true">', [
    [outside('Quà Tặng <quatang@trungthuong.example>'), [user(an), user(ha)], daysAgo(1, '03:12'), hostileBody()],
  ]),
  mailOf(7005, 'Thư lạ gửi đến cửa hàng', [
    [user(ha), [user(an), user(dung)], daysAgo(1, '08:05'), paragraphs('Thư trích dẫn bên dưới là thư lừa đảo. Mọi người đừng bấm vào nhé.'), { quotes: ['700401'] }],
  ]),
  mailOf(7006, 'Xác nhận lịch giao hàng', [
    [outside('Trịnh Mai Hương <huong@doitac.example>'), [user(an), user(binh)], daysAgo(2, '14:30'), paragraphs('Chào chị An,', 'Bên em sẽ giao 40 thùng hàng vào sáng thứ Hai. Chị xác nhận giúp em nhé.'), { attachments: [pdf('Phiếu giao hàng.pdf', 'handover')] }],
  ], { [an]: { isReaded: true, isStarred: true, labelIds: [71, 72] } }),
  mailOf(7007, 'Phiếu lương tháng trước đã có', [
    [{ type: Type.noReply, id: 0, name: 'Hệ thống' }, [everybody], daysAgo(3, '06:00'), paragraphs('Bạn có thể xem phiếu lương trong mục Hồ sơ.', 'Đây là thư tự động, vui lòng không trả lời.')],
  ]),
  mailOf(7008, 'Quy định mới về đồng phục', [
    [department(110), [jobtitle(1), jobtitle(3)], daysAgo(4), paragraphs('Từ tháng sau, nhân viên cửa hàng mặc áo xanh và đeo bảng tên trong suốt ca làm.')],
  ]),
  mailOf(7009, 'Thư chúc mừng ngày thành lập', [
    [everybody, [everybody], daysAgo(400), paragraphs('Cảm ơn anh chị em đã đồng hành cùng An Phú trong suốt mười lăm năm.')],
  ]),
  mailOf(7010, 'Xin đổi ca thứ Bảy', [
    [user(an), [user(binh)], daysAgo(1, '11:15'), paragraphs('Anh Bình ơi, em xin đổi sang ca chiều thứ Bảy này vì nhà có việc ạ.')],
  ]),
  mailOf(7011, 'Đề xuất bày lại quầy bánh kẹo', [
    [user(an), [user(binh)], daysAgo(1, '20:45'), paragraphs('Em đề xuất chuyển quầy bánh kẹo ra gần'), { isDraft: true }],
  ]),
  mailOf(7012, 'Khảo sát bữa trưa', [
    [user(18), [user(an), user(binh), user(ha)], daysAgo(6), paragraphs('Bạn dành hai phút cho biết ý kiến về bữa trưa nhé.')],
  ], { [an]: { trashedAt: daysAgo(2) }, [ha]: { trashedAt: daysAgo(5) } }),
  mailOf(7013, 'Nhắc đổi mật khẩu', [
    [user(dung), [everybody], daysAgo(12), paragraphs('Mật khẩu cần được đổi sau mỗi 90 ngày.')],
  ], { [an]: { trashedAt: daysAgo(9) }, [binh]: { trashedAt: daysAgo(9) } }),
  mailOf(7014, 'Hợp đồng lao động đã ký', [
    [user(ha), [user(an)], daysAgo(40), paragraphs('Chị gửi em bản hợp đồng để lưu.'), { attachments: [pdf('Hợp đồng lao động.pdf', 'contract')] }],
  ], { [an]: { isStoraged: true, labelIds: [73] } }),
  mailOf(7015, 'Kế hoạch tuyển dụng quý tới', [
    [user(14), [user(ha)], daysAgo(2, '15:00'), paragraphs('Em gửi chị nhu cầu của các cửa hàng: 12 nhân viên bán hàng và 4 thu ngân.')],
    [user(ha), [user(14)], daysAgo(1, '09:00'), paragraphs('Chị đồng ý. Riêng phần thu ngân thì'), { isDraft: true }],
  ], { [ha]: { isReaded: true, labelIds: [75] } }),
  ...Array.from({ length: 38 }, (_, index) =>
    routineMail(7100 + index, index, [an, binh, ha, dung, khang].map(user), daysAgo(5 + index * 2, '10:20')),
  ),
  ...factoryMails(),
]
