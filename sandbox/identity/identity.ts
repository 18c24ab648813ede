import { getCookie, setCookie } from 'hono/cookie'
import { html } from 'hono/html'
import { settings } from '../../src/core/settings.ts'
import { clientStaff, type Person, people, personBy, samplePeople } from '../company.ts'
import { Nghia, person } from '../ic/learning/cast.ts'
import { service } from '../service.ts'
import { page } from '../sites/pages.ts'
import { inspector } from '../tasks/servicePoints/members.ts'
import { assignersOf, isInChargeOf } from '../tasks/ticketSetting.ts'
import { identityOf, tokens } from './tokens.ts'

/**
 * The sample people, and the next one: a colleague in An's store, with whom she can change shifts. Then a handler of
 * the stores' tickets, one who is in charge of them by job title, a lecturer, an inspector, and those of the client firms.
 */
const offeredPeople = () => [
  ...people.all().slice(0, samplePeople().length + 1),
  { ...assignersOf(6)[0]!, role: 'Xử lý phiếu bảo trì, kỹ thuật, hàng hóa' },
  { ...people.all().find(one => isInChargeOf(one, 213))!, role: 'Theo dõi phiếu kỹ thuật của vùng' },
  { ...person(Nghia), role: 'Giảng viên' },
  { ...inspector(), role: 'Chấm điểm cửa hàng' },
  ...clientStaff.all(),
]

const codes = new Map<string, { person: Person; redirect: string }>()
const monthInSeconds = 30 * 24 * 3600

/** Only addresses of this machine and of the phone application may get a code. */
const mayReturnTo = (address: string) =>
  /^(https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?(\/|$)|workplace:|exp:)/.test(address)

service.get('/accounts/connect/authorize', c => {
  const { client_id, response_type, redirect_uri = '', state = '' } = c.req.query()
  if (client_id !== settings.clientId || response_type !== 'code' || !mayReturnTo(redirect_uri)) {
    return c.text('invalid request', 400)
  }
  setCookie(c, 'back', redirect_uri, { path: '/' })
  const choose = (person: Person) =>
    `/choose?${new URLSearchParams({ person: String(person.zeniId), state, redirect_uri })}`
  const refuse = `${redirect_uri}?${new URLSearchParams({ error: 'access_denied', state })}`
  return c.html(
    page(
      'Đăng nhập thử',
      html`<p>Chọn người bạn muốn dùng thử ứng dụng.</p>
        <ul class="people">
          ${offeredPeople().map(
            person =>
              html`<li><a href="${choose(person)}"><b>${person.fullName}</b><span>${person.role}</span></a></li>`,
          )}
        </ul>
        <p><a href="${refuse}">Từ chối đăng nhập</a></p>`,
    ),
  )
})

service.get('/accounts/choose', c => {
  const { person: zeniId, state = '', redirect_uri = '' } = c.req.query()
  const person = personBy(zeniId)
  if (!person || !mayReturnTo(redirect_uri)) return c.text('invalid request', 400)
  const code = crypto.randomUUID()
  codes.set(code, { person, redirect: redirect_uri })
  return c.redirect(`${redirect_uri}?${new URLSearchParams({ code, state })}`)
})

const signIn = (person: Person) => {
  const life = person.tokenLife ?? 3600
  return {
    access_token: tokens.make(person, life),
    refresh_token: tokens.make(person, monthInSeconds),
    expires_in: life,
    token_type: 'Bearer',
  }
}

service.post('/accounts/connect/token', async c => {
  const form = (await c.req.parseBody()) as Record<string, string | undefined>
  if (form.client_id !== settings.clientId || form.client_secret !== settings.clientSecret) {
    return c.json({ error: 'invalid_client' }, 401)
  }
  if (form.grant_type === 'authorization_code') {
    const given = codes.get(form.code ?? '')
    codes.delete(form.code ?? '')
    if (given && given.redirect === form.redirect_uri) return c.json(signIn(given.person))
  } else if (form.grant_type === 'refresh_token') {
    const person = tokens.owner(form.refresh_token)
    // A refresh token is good for one use.
    tokens.revoke(form.refresh_token)
    if (person) return c.json(signIn(person))
  }
  return c.json({ error: 'invalid_grant' }, 400)
})

service.get('/accounts/connect/userinfo', c => {
  const person = tokens.owner(c.req.header('Authorization')?.replace('Bearer ', ''))
  return person ? c.json(identityOf(person)) : c.json({}, 401)
})

/** Id and secret stand in the header as they would in a form: a bare "+" is a blank. */
function isOurClient(header = '') {
  const [id, secret] = atob(/^Basic ([\w+/=]+)$/.exec(header)?.[1] ?? '').split(':')
  const client = new URLSearchParams(`id=${id}&secret=${secret}`)
  return client.get('id') === settings.clientId && client.get('secret') === settings.clientSecret
}

/** Takes back the one token that is named, not the others of its sign-in. */
service.post('/accounts/connect/revocation', async c => {
  if (!isOurClient(c.req.header('Authorization'))) return c.json({ error: 'invalid_client' }, 401)
  const form = (await c.req.parseBody()) as Record<string, string | undefined>
  tokens.revoke(form.token)
  return c.body(null, 200)
})

service.get('/accounts/Account/Logout', c => {
  const back = getCookie(c, 'back') ?? ''
  return c.html(
    page(
      'Đã đăng xuất',
      mayReturnTo(back)
        ? html`<p><a id="back" href="${back}">Về ứng dụng</a></p>
            <script>setTimeout(() => location.replace(document.getElementById('back').href), 300)</script>`
        : '',
    ),
  )
})
