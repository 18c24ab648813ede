/*
 * Serves the account pages as plain HTML. Two of them are forms that know their reader by an
 * access token, which they write back into a hidden field so that the next post still carries it.
 * The forms only report an outcome, and no handler here changes a person. The rest answer with
 * fixed content, whoever asks.
 */
import { html } from 'hono/html'
import { accountOperations } from '../../src/services/hr/account.ts'
import { type Person, people } from '../company.ts'
import { tokens } from '../identity/tokens.ts'
import { answer, service } from '../service.ts'
import { page } from '../sites/pages.ts'
import { approves } from './attendance/work.ts'

answer(accountOperations.deleteAccount)(() => ({ data: true }))

/** Knows its reader by the access token in the form that was sent, never by the address. */
service.post('/accounts/Account/ChangePassword', async c => {
  const { access_token, password } = (await c.req.parseBody()) as Record<string, string>
  // A token without an owner ends here with the page that says nobody is logged in, before the
  // password is looked at.
  const reader = tokens.owner(access_token)
  if (!reader) return c.html(page('Bạn chưa đăng nhập', ''))
  // Exactly 10 characters are enough; with 9 the form below comes again.
  if (password && password.length >= 10) {
    return c.html(page('Đã đổi mật khẩu', html`<p>Lần đăng nhập sau, bạn dùng mật khẩu mới.</p>`))
  }
  // One page serves the first visit and the retry. A post without a password field leaves it
  // undefined and shows no alert, while a field that was sent but is too short does.
  return c.html(
    page(
      'Đổi mật khẩu',
      html`<p>${reader.fullName}, hãy chọn một mật khẩu mới có ít nhất 10 ký tự.</p>
<form method="post">
  <input type="hidden" name="access_token" value="${access_token}">
  <p><label>Mật khẩu mới<br><input type="password" name="password" autocomplete="new-password" style="font: inherit; width: 100%; box-sizing: border-box; padding: 8px"></label></p>
  ${password === undefined ? '' : html`<p role="alert">Mật khẩu này quá ngắn.</p>`}
  <button style="font: inherit; padding: 8px 16px">Đổi mật khẩu</button>
</form>`,
    ),
  )
})

/** Managers give their people a new password here. */
service.on(['GET', 'POST'], '/hr/supervisor/passwordreset', async c => {
  const form = c.req.method === 'POST' ? ((await c.req.parseBody()) as Record<string, string>) : {}
  // The first visit is a GET with the token in the query. After that the hidden field brings it,
  // and it goes before the query.
  const token = form.access_token ?? c.req.query('access_token')
  const reader = tokens.owner(token)
  if (!reader) return c.html(page('Bạn chưa đăng nhập', ''))
  const staff = people.all().filter(one => one !== reader && approves(reader, one.mainPosition?.departmentId))
  // Looked up in the filtered list only, so an id outside the reader's staff confirms nothing. On
  // a GET no id is there and nobody is chosen.
  const chosen = staff.find(({ id }) => String(id) === form.id)
  const row = ({ id, fullName, userId }: Person) =>
    html`<p>${fullName} · ${userId} <button name="id" value="${id}">Đặt lại</button></p>`
  return c.html(
    page(
      'Đặt lại mật khẩu',
      html`${chosen ? html`<p role="status">Đã gửi mật khẩu mới đến e-mail của ${chosen.fullName}.</p>` : ''}
<form method="post"><input type="hidden" name="access_token" value="${token}">${staff.map(row)}</form>`,
    ),
  )
})

service.get('/help/', c => c.html(page('Trung tâm trợ giúp', html`<p>Hướng dẫn cho từng tính năng.</p>`)))
service.get('/www/pages/quy-dinh', c => c.html(page('Điều khoản dịch vụ', '')))
service.get('/www/pages/policy', c => c.html(page('Chính sách bảo mật', '')))
