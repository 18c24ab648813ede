/*
 * Issues one-time codes and accepts each at most once, with a page that lists those outstanding.
 * `sendCode` stores a code under the person's `zeniId`, and `spendCode` checks it against age,
 * tries and value before it removes it.
 */
import { html } from 'hono/html'
import { maxLengthOtp, otpSeconds } from '../../src/services/hr/signature.ts'
import { collection } from '../collection.ts'
import type { Person } from '../company.ts'
import { Refusal, service } from '../service.ts'
import { page } from '../sites/pages.ts'

/** The last code of each person, by their `zeniId`. */
export const oneTimeCodes = collection<{ id: number; to: string; code: string; sentAt: number; tries: number }>(
  () => [],
)

const mostTries = 5

export function sendCode({ zeniId, fullName, phone = '' }: Person) {
  const [random] = crypto.getRandomValues(new Uint32Array(1))
  // Pads short numbers and keeps the last digits. If the length is 6, 4711 becomes 004711.
  const code = String(random).padStart(maxLengthOtp, '0').slice(-maxLengthOtp)
  // The old code goes first, so that one person has one code and the count of tries starts again.
  oneTimeCodes.remove(zeniId)
  oneTimeCodes.add({ id: zeniId, to: `${fullName} (${phone})`, code, sentAt: Date.now(), tries: 0 })
  return { sentTo: `${phone.slice(0, 3)}****${phone.slice(-3)}` }
}

/** Refuses all but the person's last code while it holds, and takes that only once. */
export function spendCode({ zeniId }: Person, code: string) {
  const sent = oneTimeCodes.find(zeniId)
  if (!sent || Date.now() - sent.sentAt > otpSeconds * 1000)
    throw new Refusal('Mã xác thực đã hết hạn. Vui lòng lấy mã mới.')
  if (sent.tries >= mostTries) throw new Refusal('Bạn đã nhập sai quá nhiều lần. Vui lòng lấy mã mới.')
  // Counted before the comparison, so that a wrong code uses up a try. After five wrong ones even
  // the right code is refused.
  sent.tries++
  if (sent.code !== code) throw new Refusal('Mã xác thực không đúng.')
  oneTimeCodes.remove(zeniId)
}

/** `http://sandbox.localhost:4000/sms` stands for everybody's phone. */
service.get('/sandbox/sms', c =>
  c.html(
    page(
      'Tin nhắn SMS',
      html`${oneTimeCodes.all().length ? '' : html`<p>Chưa có tin nhắn nào.</p>`}
        ${oneTimeCodes.all().map(({ to, code }) => html`<p>Gửi ${to}: mã xác thực chữ ký điện tử của bạn là <b>${code}</b>, có hiệu lực trong ${otpSeconds / 60} phút.</p>`)}`,
    ),
  ),
)
