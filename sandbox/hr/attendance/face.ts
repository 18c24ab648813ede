/*
 * Holds one enrolled face per person and answers the face operations from a single verdict that is
 * chosen in a small form. While the verdict is accepted, enrolling stores the face sent; checking
 * in looks that face up by zeniId and is refused when there is none. The verdict is shared by
 * everyone and outlives a request, until the form or the onFresh callback sets it again.
 */
import { html } from 'hono/html'
import { originOf } from '../../../src/core/hosts.ts'
import { settings } from '../../../src/core/settings.ts'
import { type CheckInFace, type FaceMark, faceOperations } from '../../../src/services/hr/attendance/face.ts'
import { collection, onFresh } from '../../collection.ts'
import { type Person, samplePeople } from '../../company.ts'
import { answer, Refusal, service } from '../../service.ts'
import { page } from '../../sites/pages.ts'

export const sampleFaceMark = {
  bounds: { origin: { x: 80, y: 70 }, size: { width: 140, height: 160 } },
  leftEyePosition: { x: 120, y: 125 },
  rightEyePosition: { x: 180, y: 125 },
  leftEarPosition: { x: 80, y: 140 },
  rightEarPosition: { x: 220, y: 140 },
  leftCheekPosition: { x: 110, y: 165 },
  rightCheekPosition: { x: 190, y: 165 },
  noseBasePosition: { x: 150, y: 168 },
  leftMouthPosition: { x: 127, y: 192 },
  rightMouthPosition: { x: 173, y: 192 },
  bottomMouthPosition: { x: 150, y: 204 },
} satisfies FaceMark

/** By the `zeniId` of their owners. An has none yet. */
const faces = collection<{ id: number; face: CheckInFace }>(() => {
  // The second sample person is seeded with a face, so checking can be tried at once, while the
  // first has to go through addFace before checkFaceId stops refusing.
  const { zeniId } = samplePeople()[1]!
  const url = `${originOf(`hr.${settings.apiHost}`)}/avatar/${zeniId}`
  return [{ id: zeniId, face: { url, faceMark: sampleFaceMark } }]
})

export const checkInFaceOf = ({ zeniId }: Pick<Person, 'zeniId'>) => faces.find(zeniId)?.face

/** An and Bình do; the others check in without. */
export const checksInByFace = ({ zeniId }: Pick<Person, 'zeniId'>) =>
  samplePeople()
    .slice(0, 2)
    .some(person => person.zeniId === zeniId)

/** The sandbox can't tell people apart: it says of every photo what it has been told to. */
const verdicts = {
  accepted: { isSuccess: true },
  refused: { isSuccess: false },
  is403: { isSuccess: false, is403: true },
  cheating: { isSuccess: false, isCheating: true },
}
type Verdict = keyof typeof verdicts

let verdict: Verdict = 'accepted'
export const setFaceVerdict = (chosen: Verdict) => {
  verdict = chosen
}
onFresh(() => setFaceVerdict('accepted'))

answer(faceOperations.getMeSetting)((_, me) => ({ data: { isCheckInFace: checksInByFace(me) } }))

answer(faceOperations.getSettingMobile)(() => ({
  data: {
    numberOfRepeatAction: 5,
    smilingProbability: 0.7,
    minYawAngle: 20,
    maxYawAngle: 60,
    isCheckOnlyFaceInFrame: true,
  },
}))

answer(faceOperations.addFace)(({ url, faceMark }, me) => {
  // The bounds are the one part of the mark that must be there; the eye, ear and mouth positions
  // are stored as they come.
  if (!url || !faceMark?.bounds) throw new Refusal('Thiếu ảnh hoặc dữ liệu khuôn mặt.')
  if (verdict === 'accepted') {
    // The old entry goes first because both carry the same zeniId as id; otherwise a second
    // enrolment would leave two faces for one person.
    faces.remove(me.zeniId)
    faces.add({ id: me.zeniId, face: { url, faceMark } })
  }
  // With another verdict the stored face stays as it was, and the answer is still a normal one
  // whose data tells of the failure.
  return { data: verdicts[verdict] }
})

answer(faceOperations.checkFaceId)(({ url, similarFaceRate }, me) => {
  if (!url) throw new Refusal('Thiếu ảnh khuôn mặt.')
  if (!checkInFaceOf(me)) throw new Refusal('Bạn chưa thiết lập khuôn mặt.')
  // The rate is the caller's own figure, rounded to two decimals: 97.456 becomes 9745.6, then
  // 9746, then 97.46.
  return { data: { ...verdicts[verdict], dist: Math.round(similarFaceRate * 100) / 100 } }
})

service.get('/sandbox/face', c =>
  c.html(
    page(
      'Dịch vụ khuôn mặt',
      html`<form method="post" action="/face">
        <p><label>Từ giờ mọi ảnh khuôn mặt nhận kết quả <select name="verdict">${Object.keys(verdicts).map(name => html`<option ${name === verdict ? 'selected' : ''}>${name}</option>`)}</select></label></p>
        <button>Đổi</button>
      </form>`,
    ),
  ),
)

service.post('/sandbox/face', async c => {
  const chosen = String((await c.req.parseBody()).verdict)
  // A missing field turns into the text "undefined" and ends here with a 400. Asking for own keys
  // also keeps out inherited names such as toString, which is what makes the cast below hold.
  if (!Object.hasOwn(verdicts, chosen)) return c.text('unknown verdict', 400)
  setFaceVerdict(chosen as Verdict)
  return c.redirect('/face', 303)
})
