/*
 * Moves a document through its signers and builds the sample documents by running those same
 * moves. While a document is in progress one step is being processed and the later ones wait;
 * signing passes the turn on, and rejecting or cancelling closes what is still open. Each move
 * also writes to the document's log. None of them checks who is acting, so callers must do that
 * first.
 */
import { originOf } from '../../src/core/hosts.ts'
import { settings } from '../../src/core/settings.ts'
import {
  E_SignatureGenerateStatus as Status,
  E_SignatureEntityStatus as Step,
} from '../../src/services/hr/eSignatureCodes.ts'
import type { SignatureDocument, SignatureLog, SignatureTag } from '../../src/services/hr/signatureDocument.ts'
import { type Person, samplePeople } from '../company.ts'
import { type papers, places } from '../files/documentsToSign.ts'
import { daysAgo, inDays } from '../time.ts'
import { signatureOf } from './signature.ts'

/**
 * Makes the fields that the functions below read or push to compulsory.
 */
export type Stored = SignatureDocument &
  Required<Pick<SignatureDocument, 'listOrder' | 'locations' | 'logs' | 'createdBy'>>

export const tags: SignatureTag[] = [
  { id: 1, name: 'Hợp đồng', typeColor: 1 },
  { id: 2, name: 'Gấp', typeColor: 3 },
  { id: 3, name: 'Tài sản', typeColor: 6 },
  { id: 4, name: 'Đào tạo', typeColor: 2 },
  { id: 5, name: 'Bảo mật', typeColor: 4 },
  { id: 6, name: 'Lưu hồ sơ nhân sự', typeColor: 0 },
]

/**
 * Undefined once the document is completed, rejected or cancelled, as no step is in progress then.
 */
export const turnOf = ({ listOrder }: Stored) => listOrder!.find(({ status }) => status === Step.Processing)
export const log = (document: Stored, entry: SignatureLog) => document.logs!.push(entry)

/** Whoever's turn it is signs; then it is the next one's, or the document is complete. */
export function sign(document: Stored, at: string) {
  // `Object.assign` returns the stored step itself, so this both marks it and keeps hold of it.
  // The `!` means that a step must be in progress when `sign` is called.
  const step = Object.assign(turnOf(document)!, { status: Step.Completed, completedDate: at })
  // A place belongs to a signer when its `itemCodeUser` equals the `itemCode` of the step, so
  // initials and signature are filled together. The drawing is copied now; replacing the signature
  // later leaves signed documents as they were.
  for (const place of document.locations!)
    if (place.itemCodeUser === step.itemCode) place.signature = signatureOf(step.user?.zeniId)?.signature
  log(document, { action: 'sign', createdAt: at, userName: step.user?.name })
  // The first waiting step in list order gets the turn. If there is none, this was the last
  // signature.
  const next = document.listOrder!.find(({ status }) => status === Step.WaitProcessing)
  if (next) next.status = Step.Processing
  else {
    Object.assign(document, { status: Status.Completed, completedDate: at })
    log(document, { action: 'complete', createdAt: at })
  }
}

/**
 * Completed and rejected steps keep their state, so it stays visible who had signed before the
 * document was closed.
 */
function closeOpenSteps({ listOrder }: Stored) {
  for (const step of listOrder!)
    if (step.status === Step.Processing || step.status === Step.WaitProcessing) step.status = Step.Closed
}

export function reject(document: Stored, at: string, reason: string) {
  // The step is marked as rejected first. Were the open steps closed before it, `turnOf` would
  // find nobody, and the rejection would have no step to be recorded on.
  const step = Object.assign(turnOf(document)!, { status: Step.Rejected, rejectDate: at, reason })
  closeOpenSteps(document)
  document.status = Status.Rejected
  log(document, { action: 'reject', createdAt: at, userName: step.user?.name, note: reason })
}

export function cancel(document: Stored, at: string, reason: string) {
  // No turn is needed here, so a completed document can be cancelled too; it has no open steps,
  // and the signed ones stay signed.
  closeOpenSteps(document)
  Object.assign(document, { status: Status.Closed, closedDate: at, reason })
  log(document, { action: 'remove', createdAt: at, userName: document.creator?.fullName, note: reason })
}

/**
 * One row of the sample table. The order of `to` is the order of signing.
 */
type Seed = {
  name: string
  paper: keyof typeof papers
  from: Person
  to: Person[]
  /** Days since it was sent, and days that were given for it. */
  age: number
  days?: number
  tagIds?: number[]
  /** How many have signed. */
  signed?: number
  /**
   * Both endings hold the reason as text, and leaving one out means that it didn't happen.
   */
  rejected?: string
  cancelled?: string
}

function make({ name, paper, from, to, age, days = 5, tagIds = [], signed = 0, ...end }: Seed, index: number) {
  const id = 501 + index
  // The deadline counts from the day of sending. Sent 1 day ago with 5 days given, it lies 4 days
  // ahead; sent 7 days ago, it passed 2 days ago.
  const durationEnd = inDays(days - age, '17:00')
  // The first signer starts with the turn and, when others follow, has to finish a day before the
  // rest; a sole signer gets the full time. Each signer has two boxes in the column of their place
  // in the order, one for initials and one for the signature, and the page number tells their item
  // codes apart.
  const document: Stored = {
    id,
    status: Status.Processing,
    file: {
      fileName: `${name}.pdf`,
      fileExt: 'pdf',
      fileUrl: `${originOf(`static.${settings.apiHost}`)}/documents/${paper}.pdf`,
    },
    durationEnd,
    createdBy: from.zeniId,
    creator: { fullName: from.fullName },
    tags: tags.filter(tag => tagIds.includes(tag.id)),
    listOrder: to.map(({ zeniId, fullName }, place) => ({
      itemCode: `${id}-${place}`,
      user: { zeniId, name: fullName },
      status: place ? Step.WaitProcessing : Step.Processing,
      duration: place || to.length === 1 ? durationEnd : inDays(days - age - 1, '17:00'),
    })),
    locations: to.flatMap((_, place) =>
      [places.initials, places.signature].map(box => ({
        ...box,
        x: places.columns[place]!,
        itemCode: `${id}-${place}-${box.page}`,
        itemCodeUser: `${id}-${place}`,
      })),
    ),
    logs: [{ action: 'create', createdAt: daysAgo(age), userName: from.fullName }],
  }
  // Signatures run through `sign` on the day of sending, at 10:15, 11:15 and so on. The leading
  // signers of such a row need a signature on record, or their boxes stay empty.
  for (let done = 0; done < signed; done++) sign(document, daysAgo(age, `1${done}:15`))
  // Comes after the signatures, so the rejection falls to whoever's turn it is by then. A row that
  // is rejected must therefore have fewer signatures than signers.
  if (end.rejected) reject(document, daysAgo(age, '15:40'), end.rejected)
  if (end.cancelled) cancel(document, daysAgo(age, '16:05'), end.cancelled)
  return document
}

export function seeds() {
  // The cast relies on `samplePeople` giving at least four people, in this order.
  const [an, binh, ha, dung] = samplePeople() as [Person, Person, Person, Person]
  // biome-ignore format: a table
  const all: Seed[] = [
    { name: 'Hợp đồng lao động - Nguyễn Thị An', paper: 'contract', from: ha, to: [an, binh, ha], age: 1, tagIds: [1, 2] },
    { name: 'Biên bản bàn giao máy quét mã vạch', paper: 'handover', from: ha, to: [binh, an], age: 1, days: 2, tagIds: [3] },
    { name: 'Cam kết bảo mật thông tin khách hàng', paper: 'secrecy', from: dung, to: [ha, an, binh], age: 2, days: 2, signed: 1, tagIds: [5] },
    { name: 'Thoả thuận đào tạo tư vấn bán hàng', paper: 'training', from: an, to: [ha, binh], age: 3, signed: 1, tagIds: [4] },
    { name: 'Hợp đồng lao động - nhân viên thời vụ', paper: 'contract', from: binh, to: [ha], age: 3, tagIds: [1] },
    { name: 'Biên bản bàn giao đồng phục', paper: 'handover', from: binh, to: [an, binh], age: 7 },
    { name: 'Thoả thuận đào tạo trưởng ca', paper: 'training', from: ha, to: [an, binh], age: 9, rejected: 'Lịch học trùng với ca tối của tôi, xin chuyển sang khoá sau.' },
    { name: 'Biên bản bàn giao tủ cá nhân', paper: 'handover', from: an, to: [binh, ha], age: 12, rejected: 'Biên bản ghi thiếu một chìa khoá.' },
    { name: 'Cam kết bảo mật (mẫu cũ)', paper: 'secrecy', from: binh, to: [an, ha], age: 14, cancelled: 'Đã có mẫu mới, tôi sẽ gửi lại.' },
    { name: 'Hợp đồng lao động - bản dự thảo', paper: 'contract', from: binh, to: [ha, an], age: 15, rejected: 'Mức phụ cấp chưa đúng quy chế.' },
    { name: 'Thoả thuận đào tạo thu ngân', paper: 'training', from: an, to: [binh], age: 16, cancelled: 'Tôi gửi nhầm khoá học.' },
    { name: 'Biên bản bàn giao máy tính bảng', paper: 'handover', from: an, to: [binh, ha], age: 18, signed: 2, tagIds: [3, 6] },
    { name: 'Hợp đồng lao động - Trần Văn Bình', paper: 'contract', from: ha, to: [binh, ha], age: 19, signed: 2, tagIds: [1, 6] },
    { name: 'Cam kết bảo mật - Cửa hàng Lê Lợi', paper: 'secrecy', from: binh, to: [binh, ha], age: 20, signed: 2 },
    { name: 'Thoả thuận đào tạo quản lý', paper: 'training', from: ha, to: [binh], age: 20, cancelled: 'Khoá học được dời sang quý sau.' },
  ]
  // `map` passes the place in the table as `index`, so ids run from 501 to 515. Adding new rows at
  // the end keeps the existing ids.
  return all.map(make)
}
