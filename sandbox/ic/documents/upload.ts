/*
 * Takes files into the library in two steps. A file is first registered by name, which creates a
 * document that stays hidden from lists; once its content has come, accept checks it and makes it
 * visible. The content arrives either directly, stored under the id of the document, or through
 * the file service, which stores it under an id of its own, after which the client reports the
 * size and address in a separate request.
 */
import type { HonoRequest } from 'hono'
import { serviceOrigin } from '../../../src/core/hosts.ts'
import { documentOperations, ETypeDoc, hasFileService } from '../../../src/services/ic/documents.ts'
import { newId } from '../../collection.ts'
import type { Person } from '../../company.ts'
import { answer, Refusal, service } from '../../service.ts'
import { now } from '../../time.ts'
import { contents } from './content.ts'
import { contentOf, targetFolder } from './rules.ts'
import { documents, extOf, type StoredDocument } from './seeds.ts'

answer(documentOperations.uploadFileMulti)(({ $body }, me) => ({
  data: $body.map(({ name, parentId }) => {
    // targetFolder throws for a folder that may not be written to. With several files, those
    // registered before the refusal remain in the collection, still hidden.
    const { id } = documents.add({
      id: `d${newId()}`,
      name,
      type: ETypeDoc.file,
      ext: extOf(name),
      parentId: targetFolder(parentId, me),
      orgId: Number(me.orgId),
      isComing: true,
    })
    return { id, name, parentId, status: 2 as const }
  }),
}))

/** The content of a registered file has come: now it stands in its folder. */
function accept(id: string, replace: boolean, facts: Partial<StoredDocument>, me: Person) {
  const item = documents.find(id)
  // A document is accepted only once: after that isComing is gone, and a second attempt is refused
  // here.
  if (!item?.isComing || item.orgId !== Number(me.orgId)) throw new Refusal('Không tìm thấy tệp đang tải lên')
  if (/\.(exe|apk|bat)$/i.test(item.name)) throw new Refusal(`Thư viện không nhận tệp ${item.ext}`)
  // The new file can't find itself as its rival, because contentOf leaves out whatever is still
  // waiting.
  const rival = contentOf(item.parentId ?? null, me).find(({ name }) => name === item.name)
  // Consent to replace covers only files. A folder or link of the same name still stops the
  // upload.
  if (rival && !(replace && rival.type === ETypeDoc.file)) throw new Refusal(`Thư mục này đã có “${item.name}”`)
  if (rival) documents.remove(rival.id)
  // Clearing isComing is what makes the file appear in its folder.
  documents.change(id, { ...facts, isComing: undefined, updatedAt: now() })
  return { data: id }
}

const fileOf = async (request: HonoRequest) => {
  const [file] = (await request.formData()).getAll('file')
  return file && typeof file !== 'string' ? file : undefined
}

service.post('/ic/api/drive/postFile_Upload', async c => {
  const { id = '', replace } = c.req.query()
  const file = await fileOf(c.req)
  if (!file) return c.json({ error: true, message: 'Không có tệp nào được gửi' })
  try {
    // Accepting comes before storing, so a refused file leaves no bytes behind.
    const done = accept(id, replace === 'true', { size: file.size }, c.get('me'))
    contents.set(id, file)
    return c.json(done)
  } catch (refusal) {
    // Only refusals become an answer with a message; any other error is passed on.
    if (!(refusal instanceof Refusal)) throw refusal
    return c.json({ error: true, message: refusal.message })
  }
})

answer(documentOperations.getUrlFileUpload)((_, me) => {
  if (!hasFileService(me.orgId)) throw new Refusal('Công ty của bạn không dùng dịch vụ tệp')
  return { data: { url: `${serviceOrigin('ic')}/api/fileservice/upload` } }
})

service.post('/ic/api/fileservice/upload', async c => {
  const file = await fileOf(c.req)
  if (!file) return c.json({ code: 400, data: [] })
  const _id = crypto.randomUUID()
  // No document is touched yet. The client gets this id back and still has to report the file for
  // its document to appear.
  contents.set(_id, file)
  return c.json({ code: 200, data: [{ file_name: file.name, data: { _id, size: file.size } }] })
})

answer(documentOperations.postFileUpdate)(({ id, replace, size, url }, me) => accept(id, replace, { size, url }, me))
