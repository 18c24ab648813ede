/*
 * Builds the sample forms by playing them through the same rounds as real ones, so that their
 * codes, logs and statuses come out as the service would write them. A seed names a flow, an
 * author, values and steps; `addSample` writes the blank form, fills it and hands each step to
 * `play`, which submits, confirms, rejects, cancels or delegates. All of them work on one shared
 * array, newest first, which numbering and started flows also rely on. Forms must therefore be
 * added from the oldest to the newest.
 */
import {
  EActionStatus,
  EFollowerSettingAddByType,
  EFormDataBaseOn,
  ESearchEntityType,
} from '../../src/services/tavro/enums.ts'
import type { FollowerEntity } from '../../src/services/tavro/form.ts'
import { confirmersOf } from '../../src/services/tavro/process.ts'
import { seedThreads } from '../comment.ts'
import { personBy } from '../company.ts'
import { inDays, minutesAgo } from '../time.ts'
import type { StoredForm } from './records.ts'
import { actionsOf, blankForm, cancel, confirm, type Picked, reject, roundOf, submit } from './rounds.ts'
import * as sample from './sampleValues.ts'
import { An, Bình, Dũng, Hà, Khang } from './staff.ts'
import { fill, type Values } from './values.ts'

/** What happened to a form after it was written, one step after the other. A draft has none. */
type Step = 'send' | 'confirm' | 'reject' | 'cancel' | 'delegate'
/** The id begins with the flow's. */
type Seed = [id: string, by: number, description: string, values: Values, steps: Step[], followers?: FollowerEntity[]]

const addByType = EFollowerSettingAddByType.manual
/**
 * The person must exist: `personBy` is trusted to find them, and an unknown id would fail at the
 * destructuring.
 */
function user(zeniId: number): FollowerEntity {
  const { id, userId, fullName: name, mainPosition: at } = personBy(zeniId)!
  const position = { userJobtitleName: at?.jobtitleName, userDepartmentName: at?.departmentName }
  return { type: ESearchEntityType.user, addByType, name, zeniId, userId, id, employeeId: id, ...position }
}
/**
 * Follows as a group: whoever holds a main or acting position in department 211 counts as a
 * follower, with no entry of their own.
 */
const store = { type: ESearchEntityType.department, addByType, name: 'Cửa hàng Lê Lợi', departmentId: 211 }
const accountants = { type: ESearchEntityType.jobtitle, addByType, name: 'Kế toán viên', jobtitleId: 7 }
const everybody = { type: ESearchEntityType.company, addByType, name: 'Tất cả nhân viên' }
/** People without a sign-in of their own. */
const other = (index: number) => 200000000109 + (index % 12)

const sent: Step[] = ['send']
const once: Step[] = ['send', 'confirm']
const twice: Step[] = [...once, 'confirm']
const asked = (reason: string) => ({ reason, neededOn: inDays(6) })

/** The newest first. */
const named = (): Seed[] => [
  ['purchase-waiting', An, 'Tủ mát và kệ cho quầy đồ uống', sample.coolers(2), sent, [user(Bình), accountants]],
  ['purchase-draft', An, 'Văn phòng phẩm tháng sau', sample.supplies(An), []],
  [
    'event-parallel',
    An,
    'Ngày hội tri ân tại Lê Lợi',
    sample.party(An),
    sent,
    [store, accountants, ...[0, 1, 2, 3, 4, 5].map(index => user(other(index)))],
  ],
  ['trip-waiting', An, 'Hỗ trợ kiểm kê ở Cần Thơ', sample.journey(), sent],
  ['trip-draft', An, '', { scope: 'Trong nước', destination: 'Hải Phòng' }, []],
  ['equipment-waiting', An, 'Máy quét cho quầy số 2', sample.device(An), sent, [user(Hà)]],
  ['equipment-twin', Bình, 'Máy kiểm kho cho An', sample.device(An, 'till-13'), once],
  ['payment-waiting', Bình, 'Tiền điện hai kỳ', sample.bills(Bình), sent, [user(An)]],
  ['payment-uneven', Bình, 'Tiền điện kho phụ', sample.bills(Bình, [900_000, 450_000, 300_000], 2), sent],
  ['payment-kept', An, 'Tiền điện biển hiệu', sample.bills(An, [640_000]), once],
  ['purchase-over', An, 'Thay toàn bộ tủ mát', sample.coolers(4), sent],
  ['purchase-long', Bình, 'Văn phòng phẩm cả quý', sample.supplies(Bình, 45), sent, [user(Hà)]],
  [
    'event-renamed',
    Bình,
    'Giới thiệu dòng trà mới',
    { ...sample.party(Bình), eventKind: { text: 'Giới thiệu hàng mới', value: 'launch' } },
    sent,
  ],
  ['certificate-waiting', An, 'Xác nhận để xin thị thực', asked('Nộp hồ sơ xin thị thực du lịch.'), sent],
  ['stocktaking-damaged', An, 'Kiểm kê kho sau cửa hàng', sample.damagedValues, sent],
  ['uniform-waiting', Hà, 'Đồng phục cho ngày hội tuyển dụng', asked('Cần sáu áo cho gian hàng.'), sent, [user(An)]],
  ['hiring-draft', Hà, 'Thu ngân cho mùa cao điểm', asked('Thiếu hai thu ngân ca tối.'), []],
  ['course-waiting', Bình, 'Tiếng Anh cho thu ngân', sample.english(), sent],
  ['leaving-parallel', Bình, 'Bàn giao quầy đồ uống', sample.farewell(), sent],
  ['trip-abroad', Bình, 'Dự hội chợ bán lẻ', sample.journeyAbroad(), twice, [user(Hà)]],
  ['purchase-reviewed', An, 'Giấy in hoá đơn', sample.supplies(An, 2), once],
  ['equipment-failed', An, 'Máy quét cao cấp', sample.device(Bình, 'till-3'), twice],
  ['event-half', Hà, 'Ngày hội gia đình', sample.party(Hà), once, [everybody]],
  ['purchase-rejected', An, 'Mực in dự trữ', sample.supplies(An, 8), ['send', 'reject'], [store]],
  ['trip-canceled', An, 'Tập huấn ở Hà Nội', sample.journey(), ['send', 'cancel']],
  ['equipment-done', An, 'Máy tính bảng kiểm hàng', sample.device(An, 'computer-7'), twice],
  ['purchase-done', An, 'Văn phòng phẩm tháng này', sample.supplies(An, 4), [...once, 'delegate', 'confirm'], [store]],
]

/**
 * Seven histories against three kinds of form, so the pairs of kind and history repeat only after
 * 21 forms.
 */
const histories: Step[][] = [sent, twice, sent, ['send', 'reject'], once, sent, ['send', 'cancel']]
/** Enough for a second page in Hà's lists and in An's. */
const many = () =>
  Array.from({ length: 42 }, (_, index): Seed => {
    // Index 0, 8, 16 and so on go to An, 4, 12, 20 and so on to Hà, and the rest to the people
    // from `other`.
    const by = index % 4 ? other(index) : index % 8 ? Hà : An
    const [flow, description, values] = (
      [
        ['purchase', 'Bổ sung văn phòng phẩm', sample.supplies(by)],
        ['trip', 'Khảo sát cửa hàng miền Tây', sample.journey()],
        ['certificate', 'Xác nhận thu nhập', asked('Bổ sung hồ sơ vay mua nhà.')],
      ] as const
    )[index % 3]!
    // Index 4, for example, becomes "trip-5" by Hà, sent and confirmed once, without followers;
    // index 5 becomes "certificate-6" and is followed by Hà and the store.
    return [
      `${flow}-${index + 1}`,
      by,
      description,
      values,
      histories[index % histories.length]!,
      index % 5 ? [] : [user(Hà), store],
    ]
  })

const notes = {
  confirm: 'Đồng ý theo đề nghị.',
  reject: 'Chưa cần thiết trong tháng này, đề nghị làm lại vào tháng sau.',
}

/**
 * Carries out one step on the form's present state. Sending and cancelling are done by the
 * creator, the others by somebody for whom the form waits.
 */
function play(stored: StoredForm, step: Step, at: string, all: StoredForm[]) {
  const { form, log } = stored
  // Stands in for the choice that a sender makes on screen: rounds with `isPicked` get their first
  // possible confirmer. The others stay undefined, and `open` then falls back to everyone in `by`.
  const picks = actionsOf(form).map(action => [action.id, roundOf(form, action)] as const)
  const picked: Picked = Object.fromEntries(
    picks.map(([id, round]) => [id, round?.isPicked ? round.by?.slice(0, 1) : undefined]),
  )
  if (step === 'send') return submit(stored, { by: form.createdBy!, at, all }, picked)
  if (step === 'cancel') return cancel(stored, { by: form.createdBy!, at, all })
  // Takes the first waiting round only, so one confirmation of a parallel step leaves its other
  // rounds open, as in "event-half". When nothing waits, the step does nothing.
  const action = form.currentActions!.find(({ status }) => status === EActionStatus.valid)
  if (!action) return
  const confirmers = confirmersOf(action)
  if (step === 'delegate') {
    const round = {
      actionId: action.id,
      actionName: action.name,
      actionType: action.type,
      actionStatus: EActionStatus.valid,
    }
    log.push({ id: `${form.id}-delegated`, ...round, fromZeniIds: [Khang], toZeniIds: [Dũng], createdAt: at })
    // Hands the round over without closing it: it stays valid, and the next "confirm" reads its
    // confirmers afresh from here.
    action.confirmationInfo = { ...action.confirmationInfo, selectedConfirmers: Dũng }
    return
  }
  // Prefers a confirmer other than the creator, so that people don't approve their own forms
  // unless nobody else can.
  const act = { by: confirmers.find(id => id !== form.createdBy) ?? confirmers[0]!, at, all, note: notes[step] }
  if (step === 'reject') return reject(stored, [action.id], act)
  // The reviewer's values go in before the round is confirmed, because `confirm` tests the
  // conditions of later rounds and deducts money from what the form holds at that moment.
  if (action.id === 'purchase-review') fill(form, sample.review())
  confirm(stored, [action.id], act, picked)
}

/** Writes a form that many minutes ago, and lets its steps follow an hour apart. */
export function addSample([id, by, description, values, steps, followers = []]: Seed, age: number, all: StoredForm[]) {
  // The part before the first hyphen is the flow id, "purchase" for "purchase-waiting", so a flow
  // whose own id has a hyphen can't be seeded this way.
  const stored = blankForm(id.split('-')[0]!, by, minutesAgo(age), id)
  Object.assign(stored.form, { description, followerSearchEntities: [...followers] })
  fill(stored.form, values)
  // Goes in before its steps are played, so that a form started by one of its rounds lands above
  // it, as the newer of the two.
  all.unshift(stored)
  // With an age of 620 the steps fall 620, 560 and 500 minutes ago. The age has to cover them all:
  // at 90, a third step would lie 30 minutes in the future.
  for (const [index, step] of steps.entries()) play(stored, step, minutesAgo(age - index * 60), all)
}

export function formSeeds() {
  const all: StoredForm[] = []
  // Each index is fixed before the reversal, so the first seed is 90 minutes old, the second 620
  // and the third 1150. Adding the oldest first makes the codes count up with time, and since each
  // form is put in front, the newest ends on top.
  for (const [index, seed] of [...[...named(), ...many()].entries()].reverse()) addSample(seed, 90 + index * 530, all)
  // Marked as a copy of "purchase-done" once both exist. Renaming either seed means changing the
  // ids here too.
  const { form } = all.find(({ id }) => id === 'purchase-reviewed')!
  form.dataBaseOn = { type: EFormDataBaseOn.clone, sourceId: 'purchase-done', createdAt: form.createdAt }
  return all
}

// The keys are ids of seeds from `named`, so a thread has to be renamed together with its form.
seedThreads(() => ({
  'purchase-waiting': [
    { by: 'An', text: 'Tủ cũ không còn giữ lạnh, chị @Hà xem sớm giúp em ạ.', picture: 'shop' },
    { by: 'Hà', text: '↳Chị đang hỏi thêm một nơi báo giá.' },
    { by: 'Bình', text: 'Nên chọn nơi có lắp đặt trong ngày.', reactions: ['like'] },
  ],
  'event-parallel': [
    { by: 'Dũng', text: 'Cửa hàng có sẵn ổ điện gần sân khấu không?' },
    { by: 'An', text: '↳Dạ có hai ổ.' },
  ],
  'purchase-done': [{ by: 'An', text: 'Cửa hàng đã nhận đủ hàng.' }],
}))
