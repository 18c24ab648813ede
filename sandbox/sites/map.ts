/*
 * Draws a small SVG map of where an employee stands relative to a department. The route turns two
 * pairs of coordinates into metres north and east, picks a scale, and places the person around the
 * department, which is the origin of the drawing. With `isShowGuildline` it returns the help text
 * on location permission instead.
 */
import { html } from 'hono/html'
import { service } from '../service.ts'
import { page } from './pages.ts'

/**
 * The length of a degree of latitude. A degree of longitude shrinks away from the equator, hence
 * the cosine in `east`.
 */
const metresPerDegree = 111_320
/** The allowed circle is this wide on the drawing, whatever its metres. */
const radius = 50

const streets = html`<pattern id="town" x="-215" y="-92" width="360" height="200" patternUnits="userSpaceOnUse">
  <rect width="360" height="200" fill="#edf0f4"/>
  <path d="M0 40h250M0 100q120-30 190-14t170 14M120 0v200M255 0v200M185 40v90M120 130h135M340 0v96M45 92v44" fill="none" stroke="#fff" stroke-width="8"/>
  <path d="M20 52h60v22H20zM135 50h36v16h-36zM135 98h40v22h-40zM197 98h36v22h-36zM60 112h44v24H60zM275 116h44v16h-44zM140 148h90v30h-90z" fill="#dde2ea"/>
  <rect x="268" y="18" width="60" height="50" rx="8" fill="#cfeadb"/>
</pattern><rect x="-2000" y="-2000" width="4000" height="4000" fill="url(#town)"/>`

/**
 * The circle is centred on the origin and the pin's tip lies just below it, so the department
 * needs no coordinates of its own.
 */
const department = html`<circle r="${radius}" fill="#155eef22" stroke="#7fa6f0" stroke-width="1.5"/>
  <path d="M0 4C-8-5-15-12-15-21a15 15 0 0 1 30 0C15-12 8-5 0 4z" fill="#ce2732" stroke="#fff" stroke-width="2"/>
  <circle cy="-21" r="5" fill="#fff"/>`

const guide = html`<p>Để chấm công theo vị trí, hãy bật định vị và cho phép Quorvane truy cập vị trí của bạn.</p>
  <p><b>iPhone</b><br>Cài đặt › Quorvane › Vị trí › Khi dùng ứng dụng.</p>
  <p><b>Android</b><br>Cài đặt › Ứng dụng › Quorvane › Quyền › Vị trí › Chỉ cho phép khi dùng ứng dụng.</p>
  <p><b>Trình duyệt</b><br>Bấm biểu tượng bên trái địa chỉ trang › Vị trí › Cho phép.</p>
  <p>Sau đó mở lại màn hình Chấm công.</p>`

/** The streets are made up; direction and distance are true, and somebody far away stands at the edge. */
service.get('/hr/views/maps', c => {
  const query = c.req.query()
  if (query.isShowGuildline) return c.html(page('Cho phép truy cập vị trí', guide))
  // A missing parameter becomes NaN, not 0. It carries through to `distance`, which then hides the
  // label, while `|| 0` keeps the dot at the centre.
  const number = (name: string) => Number.parseFloat(query[name] ?? '')
  const north = (number('empLat') - number('depLat')) * metresPerDegree
  const east = (number('empLong') - number('depLong')) * metresPerDegree * Math.cos((number('depLat') * Math.PI) / 180)
  const distance = Math.hypot(north, east)
  // Units per metre. With a tolerance of 200 m the circle gives 50 / 200 = 0.25, so somebody 100 m
  // away is drawn 25 units out. At 1000 m, 70 / 1000 = 0.07 is smaller and puts them 70 units out,
  // beyond the circle but inside both view boxes. At distance 0 the second term is Infinity and
  // the first wins.
  const scale = Math.min(radius / (number('tolerate') || 100), 70 / distance)
  // 2340 m reads "2,3 km", with a decimal comma as in Vietnamese.
  const far = distance < 1000 ? `${Math.round(distance)} m` : `${(distance / 1000).toFixed(1).replace('.', ',')} km`
  return c.html(html`<!doctype html>
<html lang="vi">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Bản đồ</title>
<style>
  body { margin: 0; overflow: hidden; font: 12px/18px system-ui, sans-serif; color: #101829 }
  svg { display: block; width: 100vw; height: 100vh }
  p { position: fixed; top: 8px; right: 8px; margin: 0; padding: 2px 8px; border-radius: 8px; background: #fff }
</style>
<svg role="img" aria-label="Bản đồ" viewBox="${query.isOnlyMap ? '-180 -80 360 160' : '-110 -110 220 220'}">
  ${streets}${query.depLat ? department : ''}
  ${query.empLat ? html`<circle cx="${east * scale || 0}" cy="${-north * scale || 0}" r="7" fill="#155eef" stroke="#fff" stroke-width="2"/>` : ''}
</svg>
${Number.isNaN(distance) ? '' : html`<p>Cách đơn vị ${far}</p>`}
</html>`)
})
