import { html } from 'hono/html'
import { tokens } from '../identity/tokens.ts'
import { service } from '../service.ts'
import { page } from './pages.ts'

/** Tells the application which page its frame shows: browsers don't. */
const follow = html`<script>parent.postMessage({ address: location.href }, '*')</script>`

service.get('/localhost/', c => c.html(page('An Phú', follow)))

service.get('/localhost/lifestyle', c => {
  const reader = tokens.owner(c.req.query('access_token'))
  return c.html(
    page(
      'Tạp chí An Phú',
      html`<p>${reader ? `Chào ${reader.fullName}, số mới của bạn đây.` : 'Bạn chưa đăng nhập.'}</p>
        <p><a href="/lifestyle/tra-sen">Một buổi sáng ở vườn trà sen</a></p>
        <p><a href="/">Đóng tạp chí</a></p>${follow}`,
    ),
  )
})
service.get('/localhost/lifestyle/tra-sen', c =>
  c.html(page('Vườn trà sen', html`<p>Sương còn đọng trên lá khi chuyến xe đầu tiên lên tới vườn.</p>${follow}`)),
)

service.get('/www/', c => c.html(page('Quorvane', html`<p>Mọi việc trong ngày, gọn trong một ứng dụng.</p>`)))
service.get('/www/terms', c =>
  c.html(page('Điều khoản sử dụng', html`<p>Bản đầy đủ của các điều khoản sử dụng dịch vụ.</p>`)),
)
