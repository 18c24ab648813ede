/*
 * Gives the sandbox a page for trying out mail: it changes the sending rules and adds a very full
 * mailbox or a very long thread. Each form posts to a route that changes the shared `mailRules` or
 * `mails` and then redirects.
 */
import { html } from 'hono/html'
import { service } from '../../service.ts'
import { page } from '../../sites/pages.ts'
import { daysAgo, minutesAgo } from '../../time.ts'
import { paragraphs, salesTable } from './bodies.ts'
import { mails } from './records.ts'
import { an, binh, mailOf, routineMail, user } from './seeds.ts'
import { mailRules } from './sending.ts'

/** 5,000 more mails in An's inbox. */
export function addLargeMailbox() {
  // The first id stands for all 5,000, 10000 to 14999, so asking twice adds nothing.
  if (mails.find(10_000)) return
  const tos = [user(an)]
  for (let index = 0; index < 5000; index++) {
    // Times run back from 6,000 minutes ago, a little over four days, in steps of 90. That is past
    // the three days in `mailOf`, so they all arrive read.
    mails.all().push(routineMail(10_000 + index, index, tos, minutesAgo(6000 + index * 90)))
  }
}

/** Mail 7900, between An and Bình: 30 messages with more than 200 KB of HTML. */
export function addLongThread() {
  if (mails.find(7900)) return
  const line = 'Cửa hàng đã kiểm lại <b>từng kệ hàng</b>, đối chiếu với phiếu nhập và ghi số chênh lệch vào biên bản. '
  const body = paragraphs(...Array<string>(20).fill(line.repeat(3))) + salesTable
  const said = Array.from({ length: 30 }, (_, index): Parameters<typeof mailOf>[2][number] => {
    // Bình writes the first message and An the thirtieth, dated one day ago. The oldest has to
    // come first, because `mailOf` judges by the last whether the thread is read.
    const [from, to] = index % 2 ? [an, binh] : [binh, an]
    return [user(from), [user(to)], daysAgo(30 - index), paragraphs(`Báo cáo ngày thứ ${index + 1}`) + body]
  })
  mails.add(mailOf(7900, 'Nhật ký kiểm kê', said))
}

service.get('/sandbox/mail', c =>
  c.html(
    page(
      'Thư nội bộ',
      html`<form method="post" action="/mailRules">
          <p><label>Hỏi lại khi gửi cho hơn <input name="warnAbove" type="number" value="${mailRules.warnAbove}"> người</label></p>
          <p><label>Từ chối khi gửi cho hơn <input name="limitCount" type="number" value="${mailRules.limitCount}"> người</label></p>
          <p><label><input name="noOutside" type="checkbox" ${mailRules.outgoingDNS ? '' : 'checked'}> Cấm gửi ra ngoài công ty</label></p>
          <button>Đổi</button>
        </form>
        <form method="post" action="/largeMailbox"><p><button>Thêm 5.000 thư cho An</button></p></form>
        <form method="post" action="/longThread"><p><button>Thêm cuộc trò chuyện 30 thư cho An</button></p></form>`,
    ),
  ),
)

service.post('/sandbox/mailRules', async c => {
  // A browser leaves an unticked box out of the form, so a missing `noOutside` turns outside mail
  // on.
  const { warnAbove = mailRules.warnAbove, limitCount = mailRules.limitCount, noOutside } = await c.req.parseBody()
  Object.assign(mailRules, { warnAbove: Number(warnAbove), limitCount: Number(limitCount), outgoingDNS: !noOutside })
  return c.redirect('/mail', 303)
})

for (const [name, add] of Object.entries({ largeMailbox: addLargeMailbox, longThread: addLongThread })) {
  service.post(`/sandbox/${name}`, c => {
    add()
    return c.redirect('/mail', 303)
  })
}
