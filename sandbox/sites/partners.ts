/*
 * Serves pages that belong to other sites than the application: a card offer with its sign-up
 * page, a payslip page, and a prize wheel with its rules. Their paths start with the host's first
 * label, as `service` expects. Only the wheel looks at who is asking.
 */
import { html } from 'hono/html'
import { tokens } from '../identity/tokens.ts'
import { service } from '../service.ts'
import { page } from './pages.ts'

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

service.get('/www/payslip', c => c.html(page('Phiếu lương', html`<p>Đăng nhập bằng mã nhân viên để xem.</p>`)))

/**
 * The gradient repeats every 90 degrees in two halves of 45, which makes eight sectors without a
 * picture.
 */
const wheel = html`<style>
    body { padding-top: 110px; text-align: center }
    .wheel { width: 260px; height: 260px; margin: 32px auto; border: 10px solid #275fbc; border-radius: 50%;
      background: repeating-conic-gradient(#d6e5ff 0 45deg, #fff 45deg 90deg) }
  </style><div class="wheel"></div>`

service.get('/localhost/wheel', c => {
  // The token comes in the address, because a page opened by its address can't send a header of
  // its own.
  const player = tokens.owner(c.req.query('access_token'))
  return c.html(page(player ? `${player.fullName} còn 2 lượt quay` : 'Bạn chưa đăng nhập', wheel))
})
service.get('/localhost/wheel/rules', c =>
  c.html(page('Thể lệ', html`<p>Mỗi nhân viên có hai lượt quay một tháng. Quà được gửi về cửa hàng của bạn.</p>`)),
)
