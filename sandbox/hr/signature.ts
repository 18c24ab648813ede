/*
 * Keeps each person's electronic signature together with their identity record and earlier
 * drawings, and answers the requests to read, create and replace it. Creating and replacing both
 * end in `keep`, which runs the shared checks, uses up the one-time code and stores the new
 * version with the older ones behind it. Other modules get the current signature through
 * `signatureOf`.
 */
import {
  ECardType,
  type IdentityRecord,
  ISSUE_PLACE_ID_CCCD,
  type OwnSignature,
  signatureOperations,
} from '../../src/services/hr/signature.ts'
import { E_SIGN_ROLES } from '../../src/services/permissions.ts'
import { collection } from '../collection.ts'
import { type Person, samplePeople } from '../company.ts'
import { dataUrlOf } from '../files/dataUrlOf.ts'
import { answer, Refusal } from '../service.ts'
import { dateAgo, daysAgo, now } from '../time.ts'
import { sendCode, spendCode } from './oneTimeCode.ts'
import { rolesOf } from './permission.ts'

/**
 * For number 3 the item code ends in `-3` and the readable code in `-03`.
 */
const versionOf = ({ userId }: Person, number: number, signature: string, createdAt: string) => ({
  itemCode: `${userId}-${number}`,
  code: `CK-${userId}-${String(number).padStart(2, '0')}`,
  signature,
  createdAt,
})

/** Each drawing is the number of its picture and how many days old it is, the oldest first. */
function sample(person: Person, idNumber: string, dateOfBirth: string, sex: string, drawings: [number, number][]) {
  // The order of the drawings gives the version numbers: Bình's three become versions 1 to 3, the
  // one of 21 days ago being the latest.
  const versions = drawings.map(([picture, age], index) =>
    versionOf(person, index + 1, dataUrlOf(`papers/signature${picture}`), daysAgo(age)),
  )
  const identity = {
    type: ECardType.citizen,
    fullName: person.fullName.toUpperCase(),
    idNumber,
    dateOfBirth,
    sex,
    nationality: 'Việt Nam',
    issueDate: dateAgo(1500),
    expiredDate: dateAgo(-3000),
    issuePlaceId: ISSUE_PLACE_ID_CCCD,
    frontImageUrl: '',
    backImageUrl: '',
  }
  // The last version is the current one and the rest are its history, so there must be at least
  // one drawing.
  return { id: person.zeniId, own: { ...versions.at(-1)!, identity, listOldVersions: versions.slice(0, -1) } }
}

/** By the `zeniId` of their owners. An has none yet. */
export const signatures = collection<{ id: number; own: OwnSignature }>(() => {
  const [, binh, ha] = samplePeople()
  return [
    sample(binh!, '079088004512', '1988-06-14', 'Nam', [
      [1, 420],
      [2, 150],
      [3, 21],
    ]),
    sample(ha!, '001185020937', '1985-11-02', 'Nữ', [[4, 260]]),
  ]
})

/**
 * Gives undefined for somebody without a signature; callers use that to tell a first signature
 * from a replacement.
 */
export const signatureOf = (zeniId: unknown) => signatures.find(zeniId)?.own

/**
 * One of the listed roles is enough. The check runs when a code is asked for and again when the
 * signature is kept.
 */
function checkRight(me: Person) {
  if (!rolesOf(me).some(role => E_SIGN_ROLES.includes(role)))
    throw new Refusal('Bạn chưa được cấp quyền sử dụng chữ ký điện tử.')
}

function keep(me: Person, otp: string, drawing: string, identity: IdentityRecord) {
  checkRight(me)
  // Needs a PNG data URL with at least one character after the comma, so a bare header is refused.
  // The picture itself isn't decoded.
  if (!/^data:image\/png;base64,./.test(drawing)) throw new Refusal('Hình chữ ký không hợp lệ.')
  // The code is spent after the other checks have passed, so a refused drawing or a missing right
  // doesn't use it up.
  spendCode(me, otp)
  const before = signatureOf(me.zeniId)
  const listOldVersions = []
  if (before) {
    // The former version is stored without its identity and its own list, which keeps the history
    // flat. With versions 1 and 2 in `older` and 3 as the current one, the list becomes 1, 2, 3
    // and the new drawing gets number 4.
    const { identity: _, listOldVersions: older, ...version } = before
    listOldVersions.push(...older!, version)
  }
  // The number comes from the length of the history, so dropping an old version would make a
  // number appear twice.
  const own = { ...versionOf(me, listOldVersions.length + 1, drawing, now()), identity, listOldVersions }
  // The old entry goes before the new one is added, so that one entry remains for each `zeniId`.
  signatures.remove(me.zeniId)
  signatures.add({ id: me.zeniId, own })
  return { data: own }
}

answer(signatureOperations.getSignatureInformation)((_, me) => ({ data: signatureOf(me.zeniId) ?? null }))

answer(signatureOperations.sendSignatureCode)((_, me) => {
  checkRight(me)
  return { data: sendCode(me) }
})

answer(signatureOperations.createSignature)(({ otp, signature, identity }, me) => {
  const { type, idNumber, dateOfBirth, issueDate } = identity
  // The older kind of card has nine digits, any other kind twelve.
  if (!(type === ECardType.older ? /^\d{9}$/ : /^\d{12}$/).test(idNumber)) throw new Refusal('Số giấy tờ không hợp lệ.')
  // The dates are compared as text, which works because they are written year first, as in
  // 1988-06-14. A card issued today passes. Since the whole condition is negated, a missing date
  // is refused too.
  if (!(dateOfBirth < issueDate && issueDate <= dateAgo(0))) throw new Refusal('Ngày sinh hoặc ngày cấp không hợp lệ.')
  // The person's own entry is passed over, so they may create a signature again with the same
  // number; `keep` then files the former one as an old version.
  if (signatures.all().some(({ id, own }) => id !== me.zeniId && own.identity!.idNumber === idNumber))
    throw new Refusal('Số giấy tờ này đã được dùng cho chữ ký của người khác.')
  return keep(me, otp, signature, identity)
})

answer(signatureOperations.replaceSignature)(({ otp, signature }, me) => {
  const before = signatureOf(me.zeniId)
  if (!before) throw new Refusal('Bạn chưa có chữ ký điện tử.')
  // Replacing changes the drawing alone; the identity on record is carried over.
  return keep(me, otp, signature, before.identity!)
})

const terms = `<h3>1. Phạm vi sử dụng</h3>
<p>Chữ ký điện tử được dùng để ký hợp đồng lao động, phụ lục, quyết định và các văn bản nội bộ của Tập đoàn An Phú. Văn bản đã ký có giá trị như văn bản ký tay.</p>
<h3>2. Thông tin cá nhân</h3>
<p>Thông tin và ảnh giấy tờ tuỳ thân chỉ được dùng để xác minh người ký, và không được chuyển cho bên thứ ba trừ khi pháp luật yêu cầu.</p>
<h3>3. Trách nhiệm của bạn</h3>
<ul><li>Cung cấp thông tin đúng sự thật.</li><li>Không chia sẻ tài khoản và mã xác thực với bất kỳ ai.</li><li>Báo ngay cho Phòng Nhân sự khi nghi ngờ chữ ký bị người khác sử dụng.</li></ul>
<h3>4. Thay đổi chữ ký</h3>
<p>Bạn có thể thay chữ ký bất cứ lúc nào. Các văn bản đã ký trước đó vẫn giữ nguyên giá trị.</p>`

answer(signatureOperations.getUsingAgreeSignature)(() => ({ data: { config: { terms } } }))
