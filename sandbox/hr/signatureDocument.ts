/*
 * Answers the requests about documents that several people sign one after another, and serves
 * their PDF files. The code here settles who may act and who is told, while the changes of state
 * are made by `sign`, `reject` and `cancel` from the seeds module. Requests that name several
 * documents check all of them before the first one changes, so a refusal leaves everything as it
 * was.
 */
import { readFileSync } from 'node:fs'
import { searchASCII } from '../../src/core/text/foldText.ts'
import { E_SignatureGenerateStatus as Status } from '../../src/services/hr/eSignatureCodes.ts'
import { signatureDocumentOperations as operations } from '../../src/services/hr/signatureDocument.ts'
import { collection, isAmong, pageOf } from '../collection.ts'
import { seedThreads } from '../comment.ts'
import type { Person } from '../company.ts'
import { papers } from '../files/documentsToSign.ts'
import { notify } from '../ic/notification.ts'
import { answer, Refusal, service } from '../service.ts'
import { now } from '../time.ts'
import { signatureOf } from './signature.ts'
import { cancel, log, reject, type Stored, seeds, sign, tags, turnOf } from './signatureDocumentSeeds.ts'

export const documents = collection(seeds)

// 501 is the id that the first row of the seeds receives. A row put ahead of it would move this
// thread to another document.
seedThreads(() => ({
  'signature-501': [
    { by: 'An', text: '@Hà ơi, hợp đồng có hiệu lực từ ngày nào ạ?' },
    { by: 'Hà', text: '↳Từ ngày người cuối cùng ký, em xem Điều 6 nhé.' },
  ],
}))

/**
 * Undefined for somebody who isn't a signer, which is how the lists and the access check recognise
 * them.
 */
const stepOf = ({ listOrder }: Stored, me: Person) => listOrder!.find(({ user }) => user?.zeniId === me.zeniId)
const signersOf = ({ listOrder }: Stored) => listOrder!.map(({ user }) => user!.zeniId!)

const isTurnOf = (me: Person, document: Stored) => turnOf(document)?.user?.zeniId === me.zeniId

/** What waits for its reader's signature comes first. */
const listed = (tab: string, filter: string, me: Person) =>
  tab === 'send'
    ? documents.all().filter(({ createdBy, status }) => createdBy === me.zeniId && isAmong(filter, status))
    : documents
        .all()
        .filter(document => {
          // Received documents are filtered by the reader's own step, while sent ones are filtered
          // by the status of the whole document. The sort after it subtracts 1 or 0, which lifts
          // documents awaiting this reader; as sorting is stable, the others keep their order.
          const step = stepOf(document, me)
          return step && isAmong(filter, step.status)
        })
        .toSorted((one, other) => Number(isTurnOf(me, other)) - Number(isTurnOf(me, one)))

/** Only its sender and its signers know of a document. */
function documentFor(me: Person, id: unknown) {
  const document = documents.find(id)
  // An unknown id and a document of other people end in the same refusal.
  if (document && (document.createdBy === me.zeniId || stepOf(document, me))) return document
  throw new Refusal('Tài liệu không tồn tại hoặc bạn không có quyền xem.')
}

/** All of them, or none when one doesn't allow it. */
function documentsFor(me: Person, ids: string, allows: (document: Stored) => boolean, refusal: string) {
  // Repeated ids are dropped: "12,12" must sign once. A second `sign` on the same document would
  // complete the next person's step, because it acts on whoever's turn it is.
  const found = [...new Set(ids.split(','))].map(id => documentFor(me, id))
  // This runs before the caller's loop starts, so no document is changed when a later one in the
  // list isn't allowed.
  if (!found.every(allows)) throw new Refusal(refusal)
  return found
}

const myTurn = (me: Person, ids: string) =>
  documentsFor(me, ids, one => isTurnOf(me, one), 'Tài liệu không còn chờ bạn ký.')

function checkReason(reason: string) {
  if (!reason.trim()) throw new Refusal('Vui lòng nhập lý do.')
}

function tell(me: Person, to: (number | undefined)[], document: Stored, what: string) {
  // Signers may include the sender, so ids are made unique before the acting person and missing
  // ids are removed. If nobody is left, nothing is sent.
  const others = [...new Set(to)].filter(id => id !== undefined).filter(id => id !== me.zeniId)
  const content = `${me.fullName} ${what} "${document.file?.fileName}"`
  if (others.length) notify(me, others, content, `hr/signature/detail/${document.id}`, 33)
}

answer(operations.getSignatureTabPaging)(({ tab, filter, query, page, page_size }, me) =>
  pageOf(
    listed(tab, filter, me).filter(({ file }) => searchASCII(file?.fileName, query)),
    { page, page_size },
  ),
)
// One count for each filter between semicolons, in the order they were sent, so the client can
// match them by place. The search text plays no part here.
answer(operations.getSignatureTabPagingCount)(({ tab, filters }, me) => ({
  data: filters.split(';').map(filter => listed(tab, filter, me).length),
}))
answer(operations.getDetailSignature)(({ id }, me) => ({ data: documentFor(me, id) }))
answer(operations.getSignatureTags)(() => ({ data: tags }))

answer(operations.updateSignatureTag)(({ id, tagIds }, me) => {
  const document = documentFor(me, id)
  // The new list replaces the old one and follows the order of `tagIds`. Unknown ids vanish, and
  // an empty text matches no tag, so it clears them.
  document.tags = tagIds.split(',').flatMap(tagId => tags.filter(tag => String(tag.id) === tagId))
  const note = document.tags.map(({ name }) => name).join(', ')
  log(document, { action: 'tag', createdAt: now(), userName: me.fullName, note })
  return { data: { success: true } }
})

answer(operations.signDocuments)(({ ids }, me) => {
  // Checked before any document is touched, because `sign` copies the drawing into the document
  // and would otherwise leave its places without one.
  if (!signatureOf(me.zeniId)) throw new Refusal('Chưa có thông tin chữ ký.')
  for (const document of myTurn(me, ids)) {
    sign(document, now())
    // Must be asked after `sign`: by then it gives the next signer, or undefined when the document
    // is complete. Asked earlier, it would give the person who is signing.
    const next = turnOf(document)
    if (next) tell(me, [next.user?.zeniId], document, 'đã ký. Đến lượt bạn ký tài liệu')
    else tell(me, [document.createdBy, ...signersOf(document)], document, 'đã ký và hoàn thành tài liệu')
  }
  return { data: true }
})

answer(operations.rejectDocuments)(({ ids, reason }, me) => {
  checkReason(reason)
  for (const document of myTurn(me, ids)) {
    reject(document, now(), reason)
    tell(me, [document.createdBy, ...signersOf(document)], document, 'đã từ chối ký tài liệu')
  }
  return { data: true }
})

answer(operations.cancelDocuments)(({ ids, reason }, me) => {
  checkReason(reason)
  // The sender can also withdraw a completed document, but not one that was rejected or already
  // closed.
  const allows = ({ createdBy, status }: Stored) =>
    createdBy === me.zeniId && (status === Status.Processing || status === Status.Completed)
  for (const document of documentsFor(me, ids, allows, 'Bạn không thể hủy bỏ tài liệu này.')) {
    cancel(document, now(), reason)
    tell(me, signersOf(document), document, 'đã hủy bỏ tài liệu')
  }
  return { data: true }
})

answer(operations.remindDocuments)(({ ids }, me) => {
  // A document without a step in progress has nobody to remind; that covers completed, rejected
  // and cancelled ones alike.
  const allows = (document: Stored) => document.createdBy === me.zeniId && !!turnOf(document)
  for (const document of documentsFor(me, ids, allows, 'Chỉ nhắc được tài liệu bạn đã gửi và còn chờ ký.')) {
    log(document, { action: 'remind', createdAt: now(), userName: me.fullName })
    // Those further down the order aren't reminded, since they can't sign yet.
    tell(me, [turnOf(document)?.user?.zeniId], document, 'nhắc bạn ký tài liệu')
  }
  return { data: true }
})

service.get('/static/documents/:name', c => {
  const name = c.req.param('name').replace(/\.pdf$/, '')
  // The name has to be an own key of `papers` before a file is read, so `constructor` or a name
  // holding a path gets the not-found answer.
  if (!Object.hasOwn(papers, name)) return c.notFound()
  // The path is relative to the working directory, so the process has to be started from the
  // folder that holds `sandbox`.
  return c.body(new Uint8Array(readFileSync(`sandbox/pdf/${name}.pdf`)), 200, { 'Content-Type': 'application/pdf' })
})
