/*
 * Lets managers list, approve, reject and create the attendance records of the departments they
 * approve. A decision finds its record, checks the manager's right, works out the span to be paid,
 * and ends in `decideWork`, which writes the outcome, passes it on to the request behind the
 * record and notifies the employee. Overtime has its own entries and takes a similar path without
 * `decideWork`. Quick approval comes in two steps: one operation gathers the matching records into
 * a job kept for the manager, and another, called repeatedly, decides them in portions.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { clampToWindow, halvesOf, type Span, shiftWindow } from '../../../src/core/time/workTime.ts'
import { noShiftId, workApprovalOperations as operations } from '../../../src/services/hr/attendance/approval.ts'
import { EEmployeeTimekeeping as EStatus, type Trace } from '../../../src/services/hr/attendance/timekeeping.ts'
import { collection, isAmong } from '../../collection.ts'
import { isWithin, jobTitles, type Person, people } from '../../company.ts'
import { notify } from '../../ic/notification.ts'
import { answer, Refusal } from '../../service.ts'
import { dateAgo } from '../../time.ts'
import { lockOn, refuseLocked } from '../salaryPeriod.ts'
import { refuseSecond } from './checkIn.ts'
import { isOutside } from './places.ts'
import { employeeRequests, overtimes, works } from './records.ts'
import { clockOfLocal, clockOfUtc, dayOf, freeShift, localText, planOf, shiftBy } from './shifts.ts'
import { approvedBy, approves, approveWork, employeeBy, isIn, isWaiting, makeWork, shown, type Work } from './work.ts'

function checkManager(me: Person, departmentId: unknown) {
  if (!approves(me, departmentId)) throw new Refusal('Bạn không có quyền duyệt công của đơn vị này')
}
/**
 * The department comes first, then the person, then the status, so somebody without rights learns
 * nothing but that. A waiting record can't be set back to waiting this way: only the two final
 * states pass.
 */
export function checkDecision(me: Person, employeeId: number, departmentId: unknown, status: number) {
  checkManager(me, departmentId)
  if (employeeId === me.id) throw new Refusal('Bạn không thể duyệt công cho chính mình.')
  if (status !== EStatus.APPROVED && status !== EStatus.REJECTED) throw new Refusal('Trạng thái duyệt không hợp lệ')
}

export function workFor(me: Person, id: unknown) {
  const work = works.find(id)
  if (!work) throw new Refusal('Không tìm thấy phiếu chấm công')
  // The right is judged by the department stored in the record, not by one that the request could
  // name.
  checkManager(me, work.departmentId)
  return work
}

/** Two local times, of which the second must be the later. */
export function spanAsked(from?: string | null, to?: string | null): Span {
  const [start, end] = [clockOfLocal(from ?? ''), clockOfLocal(to ?? '')]
  // Equal times are refused too, so a span that gets through is longer than nothing.
  if (!end.isAfter(start)) throw new Refusal('Giờ ra phải lớn hơn giờ vào')
  return { start, end }
}

/** 1 the whole shift, 2 and 3 its halves, else what was asked for, or clocked within it. */
function spanOfType(work: Work, type: number) {
  const { span, timeframe } = planOf(work.shift, work.day)
  const spans = [span, ...halvesOf(span, timeframe.relaxBeginTime, timeframe.relaxEndTime)]
  const done = { start: clockOfUtc(work.checkin), end: work.checkout ? clockOfUtc(work.checkout) : undefined }
  const asked = work.requestId && done.end ? { start: done.start, end: done.end } : undefined
  // Type 1 reads `spans[0]`, 2 and 3 the halves after it. Type 0 or 4 hits no entry and falls
  // through: hours that were requested count as they were asked for, while clocked hours are cut
  // to the shift.
  return spans[type - 1] ?? asked ?? clampToWindow(span, done.start, done.end)
}

/**
 * Holds back only a clock-in of today. A checkout forgotten on an earlier day doesn't block the
 * decision, or such a record would stay undecided for good.
 */
const isStillAtWork = (work: Work) =>
  !!work.shift.isMustCheckout && !work.checkout && dayOf(clockOfUtc(work.checkin)) === dateAgo(0)

const tell = (me: Person, employeeId: number, what: string, day: string) =>
  notify(
    me,
    [employeeBy(employeeId)!.zeniId],
    `${me.fullName} đã ${what} ngày ${clockOfLocal(day).format('DD/MM/YYYY')} của bạn`,
    `hr/me/timesheet?day=${day}`,
    3,
  )

/** Approves that span, or rejects without one. The request behind a record shares its fate, unless it is set apart. */
export function decideWork(me: Person, work: Work, span: Span | undefined, isRequestSetApart = false) {
  // Comes before the writes below, as a refusal is thrown and nothing would undo them.
  refuseLocked(employeeBy(work.employeeId)!, work.day)
  // The missing span is what says "rejected"; there is no separate flag.
  if (span) approveWork(work, span)
  else Object.assign(work, { status: EStatus.REJECTED, approvedWorkingHours: 0 })
  Object.assign(work, { approverName: me.fullName, approvedDate: localText(clockOfUtc()) })
  // The request takes 2 for approved and 3 for rejected, and its note is read from the record.
  // Callers therefore have to put `approverNote` on the record before they call.
  if (work.requestId && !isRequestSetApart)
    employeeRequests.change(work.requestId, {
      status: span ? 2 : 3,
      dataId: work.id,
      approverNote: work.approverNote ?? '',
    })
  tell(me, work.employeeId, span ? 'duyệt công' : 'từ chối công', work.day)
}

const staffOf = (me: Person, departmentId: string) => {
  // Throws for a department that the manager doesn't approve, so the lists built on this refuse
  // rather than come back empty.
  checkManager(me, departmentId)
  return people.all().filter(({ mainPosition }) => isWithin(mainPosition?.departmentId, departmentId))
}

answer(operations.getApproveDepartments)((_, me) => ({ data: approvedBy(me).map(({ id, name }) => ({ id, name })) }))
answer(operations.getEmployeesOfDepartment)(({ departmentId }, me) => ({
  data: staffOf(me, departmentId).map(({ id, fullName, userId, zeniId, mainPosition }) => ({
    employeeId: id,
    fullName,
    userId,
    zeniId,
    jobtitleId: mainPosition?.jobtitleId,
  })),
}))
answer(operations.getJobtitlesOfDepartment)(({ departmentId }, me) => {
  const held = staffOf(me, departmentId).map(({ mainPosition }) => mainPosition?.jobtitleId)
  // A job title's id is its place in `jobTitles` plus one: the first has id 1. Reordering that
  // list would give people other titles.
  return { data: jobTitles.map((name, i) => ({ id: i + 1, name })).filter(({ id }) => held.includes(id)) }
})
answer(operations.getColleagueByEmployeeId)(({ id: wanted }) => {
  const person = employeeBy(wanted)
  if (!person) throw new Refusal('Không tìm thấy nhân viên')
  const { id, zeniId, userId, orgId, fullName, photo, mainPosition } = person
  return { data: { id, zeniId, userId, orgId, fullName, photo, mainPosition } }
})

/** The test for the departments that the manager approves, within the one that was asked for. */
function scopeOf(me: Person, wanted: string | undefined) {
  // Worked out once for each call, so that the returned test only has to look into a list. Without
  // a wanted department the manager's whole range counts.
  const ids = approvedBy(me)
    .map(({ id }) => id)
    .filter(id => !wanted || isWithin(id, wanted))
  return (departmentId: number) => ids.includes(departmentId)
}

answer(operations.getListFramesWorks)((filter, me) => {
  const isInScope = scopeOf(me, filter.departmentIds)
  // Records are chosen by the department they were made in, people below by their own id and job
  // title. Somebody whose main position is elsewhere still shows up with the work done in this
  // scope.
  const found = works.all().filter(work => isInScope(work.departmentId) && isIn(work.day, filter))
  const entries = people
    .all()
    .filter(
      ({ id, mainPosition }) =>
        isAmong(filter.employeeIds, id) && isAmong(filter.jobtitleIds, mainPosition?.jobtitleId),
    )
    .map(person => ({
      zeniId: person.zeniId,
      fullName: person.fullName,
      userId: person.userId,
      timekeepingApproves: found.filter(({ employeeId }) => employeeId === person.id).map(shown),
      employeeSignOverTimes: overtimes
        .all()
        .filter(
          ({ employeeId, departmentId, from }) =>
            employeeId === person.id && isInScope(departmentId) && isIn(dayOf(clockOfUtc(from)), filter),
        )
        .map(({ departmentId: _, ...entry }) => entry),
    }))
  // People with neither work nor overtime in the period are dropped.
  return {
    data: { data: entries.filter(entry => entry.timekeepingApproves.length || entry.employeeSignOverTimes.length) },
  }
})

function detailOf(work: Work) {
  const { checkinTrace, checkoutTrace, ...record } = shown(work)
  const asText = (trace?: Trace | null) =>
    trace && { ...trace, checkInFace: trace.checkInFace && JSON.stringify(trace.checkInFace) }
  return {
    ...record,
    department: { name: work.departmentName ?? '' },
    checkInTrace: asText(checkinTrace),
    checkOutTrace: asText(checkoutTrace),
  }
}

answer(operations.getApprovedDetail)(({ id }, me) => ({ data: detailOf(workFor(me, id)) }))
answer(operations.getApprovedDetailRequest)(({ id }, me) => {
  const work = workFor(me, id)
  const request = employeeRequests.find(work.requestId)
  if (!request) throw new Refusal('Không tìm thấy yêu cầu tạo công')
  // The request keeps its data as JSON text. The record's shift is spread in last and so replaces
  // one that the request already names.
  const requestData = JSON.stringify({ ...JSON.parse(request.requestData), shift: work.shift })
  return { data: { requesterId: request.requesterId, requestData } }
})

answer(operations.postApprovedWorks)(({ timekeepingId, typeTimeApprove, $body: sent }, me) => {
  const work = workFor(me, timekeepingId)
  checkDecision(me, work.employeeId, work.departmentId, sent.Status)
  if (isStillAtWork(work)) throw new Refusal('Nhân viên chưa thực hiện kết ca, bạn không thể duyệt phiếu này.')
  // A function, because a rejection needs no times: asking `spanAsked` for them anyway would
  // refuse it. The presence of `isQuickApprove` tells the two kinds of body apart.
  const spanSent = () =>
    'isQuickApprove' in sent ? spanOfType(work, Number(typeTimeApprove)) : spanAsked(sent.ApproveStart, sent.ApproveEnd)
  const span = sent.Status === EStatus.APPROVED ? spanSent() : undefined
  // A quick approval brings no notes or flags, so those on the record stay. The full form
  // overwrites them, and does so before `decideWork` copies the note into the request.
  if (!('isQuickApprove' in sent)) {
    Object.assign(work, {
      approverNote: sent.Note,
      checkinNote: sent.checkinNote,
      isLate: sent.ApproveIsLate,
      isEarly: sent.ApproveIsEarly,
    })
  }
  decideWork(me, work, span)
  return { data: true }
})

answer(operations.postApproveOverTime)((sent, me) => {
  const entry = overtimes.find(sent.signOverTimeId ?? sent.id)
  if (!entry) throw new Refusal('Không tìm thấy phiếu tăng ca')
  checkDecision(me, entry.employeeId, entry.departmentId, sent.status)
  // Overtime is locked by the day on which it begins, even if it runs past midnight.
  refuseLocked(employeeBy(entry.employeeId)!, dayOf(clockOfUtc(entry.from)))
  const { status, approvedNote, approvedIn, approvedOut, approvedHours, isLate, isEarly } = sent
  const isApproved = status === EStatus.APPROVED
  if (isApproved) {
    // Called only for its refusal of times in the wrong order; the span itself isn't used.
    spanAsked(approvedIn, approvedOut)
    Object.assign(entry.overTimeCheckIn!, { approvedIn, approvedOut, approvedHours, isLate, isEarly })
  }
  Object.assign(entry.overTimeCheckIn!, { status, approvedNote, approvedId: me.id })
  // A rejected entry has null as its total, not 0.
  Object.assign(entry, { approveNote: approvedNote, approvedTotal: isApproved ? approvedHours : null })
  tell(me, entry.employeeId, isApproved ? 'duyệt công tăng ca' : 'từ chối công tăng ca', dayOf(clockOfUtc(entry.from)))
  return { data: true }
})

answer(operations.postCreateWorks)((sent, me) => {
  const person = employeeBy(sent.EmployeeId)
  if (!person) throw new Refusal('Không tìm thấy nhân viên')
  checkDecision(me, person.id, sent.DepartmentId, sent.Status)
  // `done` is when the person was there, `span` what is approved of it. Both must be in order
  // before anything is looked up or written.
  const [done, span] = [spanAsked(sent.Checkin, sent.Checkout), spanAsked(sent.ApproveIn, sent.ApproveOut)]
  const notes = { checkinNote: sent.checkinNote, approverNote: sent.ApproverNote || null }
  // A waiting request for the same shift and start is decided instead of adding a second record.
  // This has to come before `refuseSecond`, which would find that very record and refuse.
  const asked = works
    .all()
    .filter(work => work.requestId && isWaiting(work) && work.employeeId === person.id)
    .find(work => isSameId(work.shift.id, sent.ShiftId) && clockOfUtc(work.checkin).isSame(done.start))
  if (asked) {
    // `notes` may carry an undefined `checkinNote`, which `Object.assign` would copy over the
    // existing one. Hence the value chosen here is assigned after it.
    const checkinNote = sent.checkinNote === undefined ? asked.checkinNote : sent.checkinNote
    Object.assign(asked, notes, { checkinNote, isLate: sent.IsLate, isEarly: sent.IsEarly })
    // Set apart: the request behind the record isn't changed from here.
    decideWork(me, asked, span, true)
    return { data: true }
  }
  const shift = sent.ShiftId === noShiftId ? freeShift(done) : shiftBy(sent.ShiftId)
  if (!shift) throw new Refusal('Không tìm thấy ca làm việc')
  const { checkInTime, checkOutTime, isOvernight } = shift.timeframes![0]!
  // An overnight shift belongs to the day its window starts on, so hours after midnight can count
  // towards the day before.
  const day = dayOf(isOvernight ? shiftWindow(span.start, checkInTime!, checkOutTime!).start : span.start)
  if (day > dateAgo(0)) throw new Refusal('Không thể tạo công cho ngày chưa đến')
  // The lock and the check for a second record need the day found above, and both come before the
  // record is made.
  refuseLocked(person, day)
  refuseSecond(person, shift.id, day, done, 'Nhân viên đã có công trong thời gian này')
  const work = approveWork(makeWork(person, shift, day, done, Number(sent.DepartmentId)), span)
  works.add({ ...work, ...notes, isLate: sent.IsLate, isEarly: sent.IsEarly, isCreatedByManager: true })
  tell(me, person.id, 'tạo công', day)
  return { data: true }
})

/** Each manager's latest quick approval. */
const jobs = collection<{ id: number; total: number; left: Work[]; approveType: number }>(() => [])

/** 1 the full shift, 2 more than half of it, 3 less. */
function completeness(work: Work) {
  const { span, hoursOf } = planOf(work.shift, work.day)
  // Type 0 gives the hours really asked for or clocked. Of a shift of 8 hours, 8 give 1, 4 give a
  // share of 0.5 and so 2, and 3 give 0.375 and so 3. Without a checkout the share is 0.
  const share = work.checkout ? hoursOf(spanOfType(work, 0)) / hoursOf(span) : 0
  return share >= 1 ? 1 : share >= 0.5 ? 2 : 3
}

answer(operations.getQuickApprove)((asked, me) => {
  if (!approvedBy(me).length) throw new Refusal('Bạn không có quyền duyệt công')
  if (!asked.approveType) throw new Refusal('Vui lòng chọn kiểu duyệt')
  // A job with records left blocks the next one; a finished job doesn't.
  if (jobs.find(me.id)?.left.length) throw new Refusal('Đang có một lượt duyệt chưa xong')
  const isInScope = scopeOf(me, asked.departmentId)
  // A criterion that is absent or 0 lets every record through.
  const meets = (wanted: string | undefined, value: number) => !Number(wanted) || isSameId(wanted, value)
  // Leaves out what `decideWork` would refuse as locked, so that a run doesn't stop halfway, and
  // the manager's own records, which `checkDecision` forbids too. An address outside at either end
  // counts as 1, otherwise 2; a note of whatever kind counts as 2, none as 1.
  const left = works
    .all()
    .filter(
      work =>
        isWaiting(work) &&
        work.employeeId !== me.id &&
        !isStillAtWork(work) &&
        !lockOn(employeeBy(work.employeeId)!, work.day) &&
        isInScope(work.departmentId) &&
        isIn(work.day, asked) &&
        isAmong(asked.jobtitleId, employeeBy(work.employeeId)?.mainPosition?.jobtitleId) &&
        meets(asked.timekeeppingStatus, completeness(work)) &&
        meets(
          asked.ipStatus,
          [work.checkinTrace, work.checkoutTrace].some(trace => isOutside(trace, work.departmentId)) ? 1 : 2,
        ) &&
        meets(
          asked.noteStatus,
          work.checkinNote || work.checkoutNote || work.employeeNoteIn || work.employeeNoteOut ? 2 : 1,
        ),
    )
  // Jobs are kept under the manager's id, so the finished one has to go before the new one comes.
  jobs.remove(me.id)
  jobs.add({ id: me.id, total: left.length, left, approveType: Number(asked.approveType) })
  return { data: { total: left.length } }
})

/** The job moves on whenever somebody looks: two thirds at first, then the rest. */
answer(operations.getRunlogApprove)((_, me) => {
  const { total, left, approveType } = jobs.find(me.id) ?? { total: 0, left: [], approveType: 0 }
  // `splice` shortens the job's own list, which is how progress is remembered. Of 9 records the
  // first look takes 6 and the second the other 3; of a single one, `Math.max` takes 1 where the
  // rounding gives 0. Records decided meanwhile are skipped but still count as run.
  for (const work of left.splice(0, Math.max(1, Math.floor((total * 2) / 3))).filter(isWaiting)) {
    // Kind 2 rejects. The others move up by one: 0 becomes type 1, the whole shift, 1 becomes type
    // 2, a half, and 3 becomes type 4, the hours asked for or clocked.
    decideWork(me, work, approveType === 2 ? undefined : spanOfType(work, approveType + 1))
  }
  return { data: { totalRun: total, totalRuned: total - left.length } }
})
