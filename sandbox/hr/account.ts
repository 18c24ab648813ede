import { html } from 'hono/html'
import { accountOperations } from '../../src/services/hr/account.ts'
import { tokens } from '../identity/tokens.ts'
import { answer, service } from '../service.ts'
import { page } from '../sites/pages.ts'

answer(accountOperations.deleteAccount)(() => ({ data: true }))

/** Knows its reader by the access token in the form that was sent, never by the address. */
service.post('/accounts/Account/ChangePassword', async c => {
  const { access_token } = (await c.req.parseBody()) as Record<string, string>
  const reader = tokens.owner(access_token)
  if (!reader) return c.html(page('Bạn chưa đăng nhập', ''))
  return c.html(page('Đổi mật khẩu', html`<p>${reader.fullName}, hãy chọn một mật khẩu mới.</p>`))
})

service.get('/help/', c => c.html(page('Trung tâm trợ giúp', html`<p>Hướng dẫn cho từng tính năng.</p>`)))
service.get('/www/pages/quy-dinh', c => c.html(page('Điều khoản dịch vụ', '')))
service.get('/www/pages/policy', c => c.html(page('Chính sách bảo mật', '')))
