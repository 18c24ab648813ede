/*
 * Serves uploads from memory, and pictures and avatars as SVG. keep gives a file an id and an
 * address, either with its bytes at once or with an empty place that a later PUT fills, and the
 * GET route finds the file by that id. The onFresh callback forgets all uploads.
 */
import { originOf } from '../src/core/hosts.ts'
import { settings } from '../src/core/settings.ts'
import { uploadOperations } from '../src/services/ic/upload.ts'
import { onFresh } from './collection.ts'
import { people, personBy } from './company.ts'
import { pictures } from './pictures.ts'
import { portrait } from './portraits.ts'
import { answer, service } from './service.ts'

/** Uploaded files by id; nothing stands for an address that waits for its bytes. */
const files = new Map<string, Blob | undefined>()
onFresh(() => files.clear())

/**
 * Without a file the id is still stored, which is what lets the later PUT through. The name is
 * encoded because it becomes part of the path.
 */
const keep = (name: string, file?: Blob) => {
  const id = crypto.randomUUID()
  files.set(id, file)
  return `${originOf(`static.${settings.apiHost}`)}/files/${id}/${encodeURIComponent(name)}`
}

service.post('/ic/api/upload/postImage', async c => {
  const sent = (await c.req.formData()).getAll('files').filter(file => typeof file !== 'string')
  return c.json(
    sent.map(file => ({
      name: file.name,
      file: { url: keep(file.name, file), size: file.size, ext: file.name.split('.').at(-1) },
    })),
  )
})

answer(uploadOperations.getUrlUploadFile)(({ fileName }) => {
  const url = keep(fileName)
  return { data: { uploadUrl: url, fileUrl: url } }
})

service.put('/static/files/:id/:name', async c => {
  const { id } = c.req.param()
  // Asks has, not get: a reserved id is present with undefined as its value. A second PUT replaces
  // the first.
  if (!files.has(id)) return c.text('unknown address', 403)
  files.set(id, await c.req.blob())
  return c.body(null, 201)
})

/** The id alone decides, so "a_small.png" and "a_large.png" are there as well, in the only size we have. */
service.get('/static/files/:id/:name', c => {
  // An unknown id and one still waiting for its bytes both come out undefined, so both give 404.
  const file = files.get(c.req.param('id'))
  return file ? c.body(file.stream(), 200, { 'Content-Type': file.type }) : c.notFound()
})

const svg = (drawing: string) =>
  new Response(drawing, { headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' } })

service.get('/static/pictures/:name', c => {
  // 'shop_small.svg' and 'shop.svg' both look up 'shop'.
  const picture = pictures[c.req.param('name').replace(/(_small|_large)?\.svg$/, '')]
  return picture ? svg(picture) : c.notFound()
})

const sizes: Record<string, number> = { small: 64, medium: 128 }
const sizeOf = (name = '') => sizes[name] ?? 256

service.get('/hr/avatar/:zeniId', c => {
  const { zeniId } = c.req.param()
  // A number with no person behind it is still drawn, while the employee route below answers 404.
  return svg(portrait(Number(zeniId), personBy(zeniId), sizeOf(c.req.query('size'))))
})
service.get('/hr/avatar/employee/:id', c => {
  const person = people.find(c.req.param('id'))
  return person ? svg(portrait(person.zeniId, person, sizeOf(c.req.query('size')))) : c.notFound()
})
