/*
 * Serves a page of forms and links for steering the sandbox, and handles the forms that change the
 * mood and reset the data. The page reads the moods in force each time it is drawn, so after a
 * change the handlers only need to send the browser back to it. Form actions and redirects leave
 * out the "/sandbox" with which the routes begin.
 */
import { html } from 'hono/html'
import { startAfresh } from './collection.ts'
import { isMood, moodNames, moodsInForce, setMood } from './moods.ts'
import { service } from './service.ts'
import { page } from './sites/pages.ts'

/** `http://sandbox.localhost:4000`: where people and browser tests change how the services answer. */
service.get('/sandbox/', c =>
  c.html(
    page(
      'Dịch vụ thử',
      html`<form method="post" action="/mood">
          <p><label>Từ giờ các dịch vụ trả lời <select name="mood">${moodNames.map(name => html`<option ${name === moodsInForce().get('')?.replace(/ \d+$/, '') ? 'selected' : ''}>${name}</option>`)}</select></label></p>
          <p><label>Thiếu trường theo số <input name="seed" type="number" min="0" placeholder="sparse, bare"></label></p>
          <p><label>Chỉ cho <input name="where" placeholder="hr/employee/getColleague"></label></p>
          <button>Đổi</button>
        </form>
        <ul>${[...moodsInForce()].map(([where, mood]) => html`<li>${where || 'mọi dịch vụ'}: <b>${mood}</b></li>`)}</ul>
        <p><a href="/sms">Tin nhắn SMS đã gửi</a> · <a href="/cards">Căn cước mẫu</a> · <a href="/attendance">Chấm công</a> · <a href="/mail">Thư nội bộ</a> · <a href="/learning">Học tập</a> · <a href="/face">Dịch vụ khuôn mặt</a></p>
        <form method="post" action="/largeCompany"><p><button>Cơ cấu 5.000 người, 500 đơn vị</button></p></form>
        <form method="post" action="/largeRollout"><p><button>Công việc cho 3.000 cửa hàng</button></p></form>
        <form method="post" action="/largeFolder"><p><button>Thư mục 5.000 tài liệu</button></p></form>
        <form method="post" action="/largeForms"><p><button>Phiếu 200 trường, bảng 100 dòng</button></p></form>
        <form method="post" action="/afresh"><p><button>Trả dữ liệu về ban đầu</button></p></form>`,
    ),
  ),
)

// A seed is joined to the name, so "sparse" with 12 becomes "sparse 12". The joined text is
// checked before it is stored, so an unknown mood changes nothing. An empty place means every
// service.
service.post('/sandbox/mood', async c => {
  const { mood: name, seed, where = '' } = (await c.req.parseBody()) as Record<string, string>
  const mood = seed ? `${name} ${seed}` : `${name}`
  if (!isMood(mood)) return c.text('unknown mood', 400)
  setMood(mood, where)
  return c.redirect('/', 303)
})

// Status 303 makes the browser fetch the page with GET, so a reload doesn't post the form again.
service.post('/sandbox/afresh', c => {
  startAfresh()
  return c.redirect('/', 303)
})
