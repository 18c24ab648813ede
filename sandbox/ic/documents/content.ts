/*
 * Serves the bytes of library documents. A request first gets what was uploaded under its id.
 * Failing that, a stored document whose content has come gets a sample file read from disk, or its
 * own name as plain text when no sample suits its ending. The map of uploads is shared: the upload
 * code fills it, and duplicating a document copies its entry to the new id.
 */
import { readFileSync } from 'node:fs'
import { onFresh } from '../../collection.ts'
import { service } from '../../service.ts'
import { documents } from './seeds.ts'

/** What has been uploaded, by the id of its document or, in the file service, by its own. */
export const contents = new Map<string, Blob>()
onFresh(() => contents.clear())

export const copyContent = (from: string, to: string) => {
  const content = contents.get(from)
  if (content) contents.set(to, content)
}

const pictures = ['shop', 'food', 'office', 'team', 'library']
const papers = ['contract', 'handover', 'secrecy', 'training']

/** The seeds have no bytes of their own: each gets those of a sample of its kind, always the same. */
function sampleFor(id: string, name: string): [path: string, type: string] | undefined {
  // The digits of the id choose the sample: for “d6” with a .pdf name, 6 % 4 is 2, so “secrecy” is
  // sent each time.
  const number = Number(id.replace(/\D/g, ''))
  const ending = name.toLowerCase().split('.').at(-1)!
  if (['png', 'jpg', 'jpeg'].includes(ending)) return [`png/${pictures[number % pictures.length]}.png`, 'image/png']
  if (ending === 'pdf') return [`pdf/${papers[number % papers.length]}.pdf`, 'application/pdf']
  if (ending === 'mp4') return ['lessons/video.mp4', 'video/mp4']
  if (ending === 'mp3') return ['lessons/sound.mp3', 'audio/mpeg']
  return undefined
}

function contentOf(id: string) {
  const uploaded = contents.get(id)
  if (uploaded) return new Response(uploaded, { headers: { 'Content-Type': uploaded.type } })
  const item = documents.find(id)
  if (!item || item.isComing) return undefined
  const [path, type] = sampleFor(id, item.name) ?? []
  if (path) {
    return new Response(new Uint8Array(readFileSync(`sandbox/${path}`)), { headers: { 'Content-Type': type! } })
  }
  return new Response(item.name, { headers: { 'Content-Type': 'text/plain; charset=utf-8' } })
}

service.get('/ic/api/binary/:id/1', c => contentOf(c.req.param('id')) ?? c.notFound())
service.get('/ic/api/fileservice/binary/:id/1', c => contentOf(c.req.param('id')) ?? c.notFound())
service.get('/ic/call/im_api/file/:id', c => {
  const id = c.req.param('id')
  // The organisation is read from the document, so an id known only to the uploads, such as one
  // given out by the file service, ends as not found here.
  const isOurs = documents.find(id)?.orgId === Number(c.get('me').orgId)
  return (isOurs && contentOf(id)) || c.notFound()
})
