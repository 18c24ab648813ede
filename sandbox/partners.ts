/*
 * Serves a card offer with its sign-up page, and a prize wheel with its rules. The first path
 * segment stands for the host, so the link to `/card-offer/register` on the www host arrives here
 * as `/www/card-offer/register`.
 */
import { html } from 'hono/html'
import { page } from './pages.ts'
import { service } from './service.ts'
import { tokens } from './tokens.ts'

service.get('/www/card-offer', c =>
  c.html(
    page(
      'Thẻ dành cho nhân viên',
      html`<p>Miễn phí thường niên ba năm đầu.</p><p><a href="/card-offer/register">Đăng ký mở thẻ</a></p>`,
    ),
  ),
)
service.get('/www/card-offer/register', c =>
  c.html(page('Đăng ký mở thẻ', html`<p>Ngân hàng sẽ gọi cho bạn trong giờ làm việc.</p>`)),
)

service.get('/localhost/wheel', c => {
  // Only the title depends on the token's owner.
  const player = tokens.owner(c.req.query('access_token'))
  return c.html(
    page(
      player ? `${player.fullName} còn 2 lượt quay` : 'Bạn chưa đăng nhập',
      html`<p>Quay trúng ô nào, nhận quà ô đó.</p>`,
    ),
  )
})
service.get('/localhost/wheel/rules', c =>
  c.html(page('Thể lệ', html`<p>Mỗi nhân viên có hai lượt quay một tháng. Quà được gửi về cửa hàng của bạn.</p>`)),
)
