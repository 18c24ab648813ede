/*
 * Serves the sample lesson files from disk, whole or as a single byte range.
 */
import { readFileSync } from 'node:fs'
import { service } from '../../service.ts'

/** scripts/sampleLessons.mjs makes them. */
const types: Record<string, string> = {
  'video.mp4': 'video/mp4',
  'sound.mp3': 'audio/mpeg',
  'handbook.pdf': 'application/pdf',
  'slides.pdf': 'application/pdf',
  'subject.png': 'image/png',
  'certificate.png': 'image/png',
  'certificate-suggested.png': 'image/png',
  'certificate.svg': 'image/svg+xml',
}

/** Players seek only in a file that is served in ranges. */
service.get('/static/lnd/:name', c => {
  // Sizes share one file: `subject_small.png` gives `subject.png`.
  const name = c.req.param('name').replace(/_(small|large)\./, '.')
  if (!Object.hasOwn(types, name)) return c.notFound()
  const bytes = new Uint8Array(readFileSync(`sandbox/lessons/${name}`))
  const headers = { 'Content-Type': types[name]!, 'Accept-Ranges': 'bytes' }
  // Any other form, such as `bytes=-500`, gets the whole file.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(c.req.header('Range') ?? '') ?? []
  if (!from) return c.body(bytes, 200, headers)
  // `last` is inclusive. Of 1000 bytes, `bytes=900-` gives 900 to 999, and a start at 1000 gets a
  // 416.
  const last = Math.min(to ? Number(to) : bytes.length, bytes.length - 1)
  if (Number(from) > last) return c.body(null, 416)
  const range = `bytes ${from}-${last}/${bytes.length}`
  return c.body(bytes.slice(Number(from), last + 1), 206, { ...headers, 'Content-Range': range })
})
