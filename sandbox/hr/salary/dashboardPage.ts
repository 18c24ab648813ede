/*
 * Renders the salary dashboard, opened with an access token, and a public page that explains the
 * bonuses. The dashboard takes its amounts from the ledger's entries, so it shows the same totals
 * as the salary operations.
 */
import { html } from 'hono/html'
import { formatNumber } from '../../../src/core/text/formatNumber.ts'
import type { Person } from '../../company.ts'
import { tokens } from '../../identity/tokens.ts'
import { service } from '../../service.ts'
import { page } from '../../sites/pages.ts'
import { formulas } from './formulas.ts'
import { entriesOf, groupsOf, periodsOf, sumOf } from './ledger.ts'

/**
 * Inside the app's web view the close button posts its message to the native side, and in a
 * browser frame to the parent window. The --share variable is set on each month's bar and places
 * the edge of the blue part.
 */
const frame = html`<style>
    body { padding-top: 12px; font-variant-numeric: tabular-nums }
    h1 { margin: 0 0 4px; line-height: 44px }
    button { position: absolute; top: 12px; right: 8px; padding: 10px 12px; border: 0; background: none; color: #155eef; font: inherit; cursor: pointer }
    details { margin-bottom: 8px; padding: 0 16px; border-radius: 12px; background: #fff }
    summary, details p { display: flex; flex-wrap: wrap; justify-content: space-between; margin: 0; padding: 12px 0 }
    summary { cursor: pointer }
    summary i { width: 100%; height: 6px; margin-top: 8px; border-radius: 3px; background: linear-gradient(90deg, #155eef var(--share), #ebedf2 0) }
    details p { border-top: 1px solid #e7e9ee; color: #343d4f; font-size: 14px }
  </style>
  <script>
    const leave = () => window.ReactNativeWebView ? ReactNativeWebView.postMessage('{"isBack":true}') : parent.postMessage('{"isBack":true}', '*')
  </script>
  <button onclick="leave()">Đóng</button>`

/**
 * Shows up to twelve of the latest periods, without empty ones, and opens the first.
 */
function months(me: Person) {
  const rows = periodsOf(me)
    .slice(0, 12)
    .map(period => ({ period, entries: entriesOf(me, period) }))
    .filter(({ entries }) => entries.length)
  // The highest month fills its bar: beside 15 million, a month of 12 million gets 80%. Without
  // rows this is -Infinity, but then nothing is divided by it.
  const most = Math.max(...rows.map(({ entries }) => sumOf(entries)))
  return rows.map(
    ({ period, entries }, index) => html`<details ${index ? '' : 'open'}>
      <summary>${period.name}${period.isRunning ? ' (tạm tính)' : ''} <b>${formatNumber(sumOf(entries))} đ</b>
        <i style="--share: ${Math.round((sumOf(entries) / most) * 100)}%"></i></summary>
      ${groupsOf(entries).map(({ name, total }) => html`<p>${name} <span>${formatNumber(total)} đ</span></p>`)}
    </details>`,
  )
}

service.get('/localhost/dashboard/salary', c => {
  const me = tokens.owner(c.req.query('access_token'))
  // The page shows somebody's pay, so no cache may keep it.
  c.header('Cache-Control', 'no-store')
  // The address contains the token, and this keeps it out of the Referer header of further
  // requests.
  c.header('Referrer-Policy', 'no-referrer')
  const body = me ? html`<p>${me.fullName} · ${me.userId}</p>${months(me)}` : html`<p>Bạn chưa đăng nhập.</p>`
  return c.html(page('Bảng lương', html`${frame}${body}`))
})

// Needs no token because it lists every bonus, not those of one person. The link in bonusKindOf
// leads here.
service.get('/www/bonus-rules', c => {
  const rules = formulas.filter(({ bonus }) => bonus).map(one => html`<p><b>${one.name}</b><br>${one.description}</p>`)
  return c.html(page('Chính sách thưởng', rules))
})
