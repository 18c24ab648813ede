/*
 * Keeps the check-lists in one collection and answers for listing, scoring, reassigning and
 * counting them. Lists are picked by found, then searched and paged in pageOfRows; a single one
 * comes through listBy, which refuses an unknown id. Scoring takes two steps that other modules
 * can call: scorable tells whether the person may score now, and complete, which doesn't ask that
 * again, stores the results. What people begin on the spot enters through createVote, and its
 * finished lists feed the counts by creator.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { type DateValue, dayjs } from '../../../src/core/time/day.ts'
import {
  type CheckList,
  type CheckListQuery,
  checkListOperations as operations,
} from '../../../src/services/tasks/servicePoints/checkList.ts'
import {
  ECheckListLogAction as EAction,
  EAssignerType,
  EStatusExpired,
  EStatusPoint,
  ETypeApplyTo,
} from '../../../src/services/tasks/servicePoints/codes.ts'
import { isCriterion, isScored } from '../../../src/services/tasks/servicePoints/criterionRules.ts'
import { countPoint, withPoints, withSections } from '../../../src/services/tasks/servicePoints/points.ts'
import { collection, isAmong, newId, pageOf } from '../../collection.ts'
import { type Person, people, personBy } from '../../company.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { checkListSeeds, logEntry, makeCheckList, type StoredCheckList } from './checkListSeeds.ts'
import { departmentOf, isAdmin, isGrader, mayStart } from './members.ts'
import { templateBy } from './templates.ts'

/**
 * The functions below change the objects found in here directly and don't put them back
 * afterwards.
 */
export const checkLists = collection<StoredCheckList>(checkListSeeds)

/** Writes into a check-list's history. */
export const logCheckList = (id: unknown, action: number, by: Person) => {
  // The newest entry stands first, as in the seeds. An unknown id is passed over without an error.
  const list = checkLists.find(id)
  list?.logs.unshift(logEntry(action, by, now(), list.name))
}

/**
 * Compares the times as text, so both need the same format. A list without an end doesn't expire.
 */
const isExpired = ({ endDate }: CheckList) => !!endDate && endDate < now()

/** Days as two ends of a period; either may be missing. */
export const isWithinPeriod = (time: string | undefined, from?: DateValue, to?: DateValue) =>
  (!from || !dayjs.utc(time).isBefore(dayjs.utc(from))) && (!to || !dayjs.utc(time).isAfter(dayjs.utc(to)))

type Asked = { [Name in keyof CheckListQuery]?: unknown }
function found(asked: Asked) {
  // Empty values, 0 among them, turn into undefined just like names that weren't asked for;
  // everything else becomes text, 212 for instance '212'.
  const text = Object.fromEntries(
    Object.entries(asked).map(([name, value]) => [name, value ? String(value) : undefined]),
  )
  return checkLists
    .all()
    .filter(
      list =>
        isAmong(text.typeApplyTo, list.typeApplyTo) &&
        isAmong(text.statusPoint, list.completedDate ? EStatusPoint.scored : EStatusPoint.notScored) &&
        isAmong(text.statusExpired, isExpired(list) ? EStatusExpired.expired : EStatusExpired.notExpired) &&
        isAmong(text.AssignerType, list.assignerType) &&
        isAmong(text.departmentIds, list.departmentId) &&
        isAmong(text.zonesDepartmentId, ...zonesOf(list)) &&
        isAmong(text.templateIds, list.templateId) &&
        isAmong(text.personIds, list.personZeniId) &&
        isAmong(text.assignToId, list.assignToId, ...(list.assignTos ?? [])) &&
        isAmong(text.assignToIds, list.assignToId, ...(list.assignTos ?? [])) &&
        isWithinPeriod(list.createdAt, text.from, text.to),
    )
    .sort((one, other) => String(other.createdAt).localeCompare(String(one.createdAt)))
}
/**
 * A zone is the department number rounded down to ten: 212 is found under 212 and under 210.
 */
const zonesOf = ({ departmentId }: CheckList) => [departmentId, Math.floor(departmentId / 10) * 10]

/** A row brings its criteria only once they are scored. */
const asRow = ({ logs, items, ...list }: StoredCheckList): CheckList => (list.completedDate ? { ...list, items } : list)
/** What a row says, and so what a search finds. */
const saidBy = ({
  id,
  name,
  departmentName,
  personName,
  personUserId,
  assignToId,
  tempInfoUsers,
}: StoredCheckList) => ({
  ...{ id, name, departmentName, personName, personUserId, tempInfoUsers },
  scorer: personBy(assignToId)?.fullName,
})
/**
 * The search gets the short form from saidBy, so words that stand only in criteria or the history
 * don't match. The rows of the page are then fetched again by id to give their full fields.
 */
const pageOfRows = (asked: Asked) => {
  const { data } = pageOf(found(asked).map(saidBy), asked)
  return { data: { ...data, data: data.data.map(({ id }) => asRow(checkLists.find(id)!)) } }
}
answer(operations.getListCheckPoint)(pageOfRows)
answer(operations.getListCheckPointByParam)(pageOfRows)

const listBy = (id: unknown) => {
  const list = checkLists.find(id)
  if (!list) throw new Refusal('Không tìm thấy phiếu chấm điểm.')
  return list
}
answer(operations.getDetailCheckPoint)(({ id }) => {
  const { logs, ...list } = listBy(id)
  return { data: list }
})
answer(operations.getCheckListLog)(({ id }) => ({ data: listBy(id).logs }))

/** Refuses whoever may not score it now. */
export function scorable(id: unknown, me: Person) {
  const list = listBy(id)
  // An administrator needs no assignment, but the check on the end of the list further down holds
  // for them as well.
  if (!isAdmin(me) && !list.assignTos?.some(one => isSameId(one, me.zeniId))) {
    throw new Refusal('Bạn không được giao chấm phiếu này.')
  }
  // No schedule ends what somebody has begun on the spot.
  const isOwnIdea = list.assignerType === EAssignerType.ServicePointOnDemand && isSameId(list.createdBy, me.zeniId)
  // A list begun through createVote ends after one day; its creator may still score it on the
  // third, while an administrator who didn't create it may not.
  if (isExpired(list) && !isOwnIdea) throw new Refusal('Phiếu chấm điểm đã hết hạn.')
  return list
}

/** Takes the results; the service reckons the points itself. */
export function complete(list: StoredCheckList, sent: StoredCheckList['items'], me: Person) {
  if (sent.some(item => isCriterion(item) && !isScored(item))) throw new Refusal('Còn tiêu chí chưa được chấm.')
  const items = withPoints(withSections(sent)).map(({ idGroupItem, ...item }) => item)
  // Must be read before completedDate is set below, or a first scoring would be logged as an edit.
  const action = list.completedDate ? EAction.EditCheckPoint : EAction.CompletedCheckPoint
  Object.assign(list, { items, point: countPoint(items), completedDate: now(), assignToId: me.zeniId })
  logCheckList(list.id, action, me)
  return list
}

answer(operations.updateCheckPointAssignTo)(({ id, assignTos }, me) => {
  const list = listBy(id)
  if (list.completedDate) throw new Refusal('Phiếu đã được chấm.')
  if (!assignTos.length) throw new Refusal('Vui lòng chọn người chấm điểm.')
  // Ids that belong to nobody are dropped, and the number of people left decides whether there is
  // a single assignToId.
  const chosen = assignTos.flatMap(one => personBy(one) ?? [])
  Object.assign(list, {
    assignTos: chosen.map(({ zeniId }) => zeniId),
    assignToId: chosen.length === 1 ? chosen[0]!.zeniId : null,
    tempInfoUsers: chosen.length === 1 ? [] : chosen.map(one => ({ userId: one.zeniId, userName: one.fullName })),
  })
  logCheckList(id, EAction.ChangeAssignTo, me)
  return { data: true }
})

answer(operations.createVote)(({ templateId, departmentId, zeniId }, me) => {
  const template = templateBy(templateId)
  if (!template || !mayStart(me)) throw new Refusal('Bạn không có quyền chấm điểm theo mẫu này.')
  const graded = personBy(zeniId)
  // A department that was sent goes first; without one, the main department of the graded employee
  // is used. If neither gives a number, the request is refused.
  const place = Number(departmentId) || graded?.mainPosition?.departmentId
  if (!place || (template.typeApplyTo === ETypeApplyTo.Employee && !graded)) {
    throw new Refusal('Vui lòng chọn cửa hàng hoặc nhân viên được chấm.')
  }
  const made = makeCheckList({
    id: newId(),
    templateId: template.id,
    departmentId: place,
    assignerType: EAssignerType.ServicePointOnDemand,
    scorers: [me],
    creator: me,
    made: 0,
    ends: 1,
    graded,
  })
  // makeCheckList dates a list of today at 07:30 or twenty minutes back. This one begins now, so
  // the list and its first log entry both get the present time.
  const createdAt = now()
  const { logs, ...list } = checkLists.add({ ...made, createdAt, logs: made.logs.map(log => ({ ...log, createdAt })) })
  return { data: list }
})

/** Gradings that people began on the spot and finished, in one of the periods that the day lies in. */
const onDemand = (period: 'month' | 'week' | 'day' | undefined, day: DateValue = new Date()) =>
  checkLists
    .all()
    .filter(
      ({ assignerType, completedDate }) =>
        assignerType === EAssignerType.ServicePointOnDemand &&
        !!completedDate &&
        (!period || dayjs(completedDate).isSame(day, period)),
    )

answer(operations.getOnDemandByCreator)((_, me) => {
  // Calendar periods and not the last 30 or 7 days: on the first of a month, the month holds just
  // that day.
  const mine = (period?: 'month' | 'week' | 'day') =>
    onDemand(period).filter(({ createdBy }) => isSameId(createdBy, me.zeniId)).length
  return { data: { all: mine(), month: mine('month'), week: mine('week'), toDay: mine('day') } }
})
answer(operations.getTopVotesCreator)(({ period }) => {
  // A period of '2' asks for the previous month, anything else for the current one.
  const lists = onDemand('month', dayjs().subtract(period === '2' ? 1 : 0, 'month'))
  const list = people
    .all()
    .map(({ zeniId, fullName }) => ({
      createdBy: zeniId,
      userName: fullName,
      totalCheckList: lists.filter(({ createdBy }) => isSameId(createdBy, zeniId)).length,
    }))
    .filter(({ totalCheckList }) => totalCheckList)
    .sort((one, other) => other.totalCheckList - one.totalCheckList)
  return { data: { list } }
})
answer(operations.getScorers)(() => {
  // Lists that wait for one of several scorers have no assignToId yet and add nobody here.
  const scorers = new Set(checkLists.all().flatMap(({ assignToId }) => assignToId ?? []))
  return {
    data: people
      .all()
      .filter(({ zeniId }) => scorers.has(zeniId))
      .map(({ zeniId, fullName }) => ({ zeniId, fullName })),
  }
})

/**
 * Store check-lists whose time isn't over, as somebody's own list begins: an inspector's, those of the store, or for an
 * administrator all.
 */
export const concerning = (me: Person) =>
  found({ typeApplyTo: ETypeApplyTo.Department, statusExpired: EStatusExpired.notExpired }).filter(list => {
    // Asked before the administrator's rule, so a grader who is also an administrator sees just
    // the lists assigned to them.
    if (isGrader(me)) return [list.assignToId, ...(list.assignTos ?? [])].some(one => isSameId(one, me.zeniId))
    return isAdmin(me) || list.departmentId === departmentOf(me)?.id
  })
/** Still to be scored. */
export const isOpen = (list: CheckList) => !list.completedDate && !isExpired(list)
