/*
 * Serves the sample card pictures and plays the part of a text recogniser. The vision route
 * compares each picture it is sent with the card files and answers with the text listed for it, so
 * sampleCard has to agree with what the pictures show. The cards page offers the same pictures for
 * saving.
 */
import { readFileSync } from 'node:fs'
import { html } from 'hono/html'
import { onFresh } from '../collection.ts'
import { service } from '../service.ts'
import { page } from '../sites/pages.ts'
import { sampleCard } from './sampleCard.ts'

const paper = (name: string) => readFileSync(`sandbox/png/papers/${name}`)

const sides = {
  'card-front.png': sampleCard.front,
  'card-front-qr.png': sampleCard.front,
  'card-back.png': sampleCard.back,
}

service.get('/static/papers/:name', c => {
  const name = c.req.param('name')
  // Own keys only, so a name outside sides never reaches the file read.
  if (!Object.hasOwn(sides, name)) return c.notFound()
  return c.body(new Uint8Array(paper(name)), 200, { 'Content-Type': 'image/png' })
})

let photos = 0
// Without this the first photo after a reset could be taken for the back.
onFresh(() => {
  photos = 0
})

/** The sandbox can't read. It knows its own pictures, and takes a camera's photos for the front and the back in turn. */
function linesIn(base64: string) {
  const known = Object.entries(sides).find(([name]) => paper(name).toString('base64') === base64)
  const isJpeg = base64.startsWith('/9j/')
  // A known picture doesn't move the counter. Camera photos 0, 1 and 2 give front, back, front; an
  // unknown picture that isn't JPEG gives undefined.
  return known?.[1] ?? (isJpeg ? [sampleCard.front, sampleCard.back][photos++ % 2] : undefined)
}

service.post('/vision/v1/:operation', async c => {
  const { requests } = await c.req.json<{ requests: { image: { content: string } }[] }>()
  const found = requests.map(({ image }) => linesIn(image.content))
  // A picture without text keeps its place as {}, so the answers line up with the requests.
  return c.json({
    responses: found.map(lines => (lines ? { fullTextAnnotation: { text: lines.join('\n'), pages: [] } } : {})),
  })
})

service.get('/sandbox/cards', c =>
  c.html(
    page(
      'Căn cước mẫu',
      html`<p>Lưu ảnh về máy rồi chọn khi thiết lập chữ ký, hoặc đưa mã QR ra trước máy ảnh. Ảnh tự chụp được đọc lần lượt là mặt trước, mặt sau của thẻ này.</p>
        ${Object.keys(sides).map(name => html`<p><img src="${c.req.url.replace('//sandbox.', '//static.').replace(/cards.*/, `papers/${name}`)}" alt="${name}" width="100%"></p>`)}`,
    ),
  ),
)
