import { readFileSync } from 'node:fs'
import { originOf } from '../../src/core/hosts.ts'
import { settings } from '../../src/core/settings.ts'
import { uploadOperations } from '../../src/services/ic/upload.ts'
import { onFresh } from '../collection.ts'
import { people, personBy } from '../company.ts'
import { answer, service } from '../service.ts'
import { pictures } from './pictures.ts'
import { portraitOf } from './portraits.ts'

/** Uploaded files by id; nothing stands for an address that waits for its bytes. */
const files = new Map<string, Blob | undefined>()
onFresh(() => files.clear())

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
  if (!files.has(id)) return c.text('unknown address', 403)
  files.set(id, await c.req.blob())
  return c.body(null, 201)
})

/** The id alone decides, so "a_small.png" and "a_large.png" are there as well, in the only size we have. */
service.get('/static/files/:id/:name', c => {
  const file = files.get(c.req.param('id'))
  return file ? c.body(file.stream(), 200, { 'Content-Type': file.type }) : c.notFound()
})

/** Phones can't show SVG. Every size that is asked for is the one we have. The path begins at the project's root. */
const png = (name: string) =>
  new Response(new Uint8Array(readFileSync(`sandbox/png/${name}.png`)), {
    headers: { 'Content-Type': 'image/png', 'Cache-Control': 'max-age=3600' },
  })

service.get('/static/pictures/:name', c => {
  const name = c.req.param('name').replace(/(_small|_large)?\.png$/, '')
  return Object.hasOwn(pictures, name) ? png(name) : c.notFound()
})

service.get('/hr/avatar/:zeniId', c => {
  const { zeniId } = c.req.param()
  const photo = personBy(zeniId)?.photo
  if (photo) return c.redirect(photo)
  return png(portraitOf(Number(/\d{1,15}/.exec(zeniId) ?? 0), personBy(zeniId)?.fullName))
})
service.get('/hr/avatar/employee/:id', c => {
  const person = people.find(c.req.param('id'))
  return person ? png(portraitOf(person.zeniId, person.fullName)) : c.notFound()
})
