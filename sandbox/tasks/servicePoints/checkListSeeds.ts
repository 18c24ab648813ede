/*
 * Builds the check-lists that the sandbox starts with, all dated relative to today. makeCheckList
 * makes an unscored one from a template, a department and its scorers; scored turns such a list
 * into a finished copy, with results from scoreItems. checkListSeeds joins a hand-written set with
 * fixed ids to a generated series, in which plain arithmetic on turn and store decides everything,
 * so that each run gives the same mixture for the same people and stores.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import type {
  CheckList,
  CheckListItem,
  CheckListLogEntry,
} from '../../../src/services/tasks/servicePoints/checkList.ts'
import {
  ECheckListLogAction as EAction,
  EAssignerType,
  EEvidenceSetting,
  EPointType,
  EViolatorType,
} from '../../../src/services/tasks/servicePoints/codes.ts'
import { isCriterion } from '../../../src/services/tasks/servicePoints/criterionRules.ts'
import { countPoint, maximumOf, withPoints, withSections } from '../../../src/services/tasks/servicePoints/points.ts'
import { departments, type Person, people } from '../../company.ts'
import { daysAgo, inDays, minutesAgo } from '../../time.ts'
import { entityOf } from '../ticketSetting.ts'
import { graders, inspector, managerOf, staffOf, stores } from './members.ts'
import { freshItems, templateBy } from './templates.ts'

/**
 * Items and history are required on a stored list, so code may read and extend them without asking
 * whether they are there.
 */
export type StoredCheckList = CheckList & { items: CheckListItem[]; logs: CheckListLogEntry[] }

const { ServicePointQC, ServicePointStore, ServicePointOnDemand } = EAssignerType

export const logEntry = (action: number, by: Person | null, createdAt: string, templateName?: string) => ({
  action,
  createdAt,
  createdBy: by?.zeniId ?? null,
  createdByInfo: by && { zeniId: by.zeniId, fullName: by.fullName },
  templateName,
})

type Given = Pick<CheckList, 'id' | 'templateId' | 'departmentId' | 'assignerType'> & {
  /**
   * A single scorer becomes assignToId; with several it stays null until one of them has scored.
   */
  scorers: Person[]
  /** Days ago, and in how many days it ends. */
  made: number
  /**
   * Negative for a list whose time is over: -2 means that it ended two days ago.
   */
  ends: number
  /** The employee who is graded. */
  graded?: Person
  creator?: Person
  /**
   * Wins over the derived fields, being spread after them, but cannot replace items or logs, which
   * come later still.
   */
  more?: Partial<CheckList>
}

export function makeCheckList({ scorers, made, ends, graded, creator, more, ...given }: Given): StoredCheckList {
  const template = templateBy(given.templateId)!
  const items = freshItems(given.templateId)
  // Before half past seven, today's are there already.
  const createdAt = [daysAgo(made, '07:30'), minutesAgo(20)].sort()[0]!
  const { department_Name, department_Path } = entityOf(departments.find(given.departmentId)!)
  // Set if there is exactly one scorer. Otherwise the names go into tempInfoUsers instead, while
  // assignTos holds the ids in both cases. A later reassignment of the list keeps to the same
  // rule.
  const only = scorers.length === 1 ? scorers[0] : undefined
  return {
    ...given,
    name: template.name,
    departmentName: department_Name,
    department_Path,
    templateSettings: template.settings,
    typeApplyTo: template.typeApplyTo,
    campaignId: null,
    scheduleId: null,
    assignToId: only?.zeniId ?? null,
    assignTos: scorers.map(({ zeniId }) => zeniId),
    tempInfoUsers: only ? [] : scorers.map(({ zeniId, fullName }) => ({ userId: zeniId, userName: fullName })),
    createdBy: creator?.zeniId,
    createdAt,
    endDate: inDays(ends, '23:00'),
    completedDate: null,
    point: 0,
    totalPoint: maximumOf(items),
    personName: graded?.fullName,
    personZeniId: graded?.zeniId,
    personUserId: graded?.userId,
    personJobtitleName: graded?.mainPosition?.jobtitleName,
    isRatingOnlyMobile: false,
    ...more,
    items,
    logs: [logEntry(EAction.Create, creator ?? null, createdAt, template.name)],
  }
}

const photo = (name: string) => ({
  name: `${name}.png`,
  url: `${serviceOrigin('static')}/pictures/${name}.png`,
  size: 64_000,
})

/** Gives every criterion a result; those at the given places fail. */
function scoreItems(items: CheckListItem[], failing: number[], store: number) {
  // The last of the store's staff gets the blame. In a store without staff this is undefined, and
  // the failed criteria then name no violator.
  const [culprit] = staffOf(store).slice(-1)
  // Counts criteria from 1 and passes over other items. In a list of one heading and two criteria,
  // failing [2] therefore means the third item. A number beyond the last criterion fails nothing.
  let place = 0
  const marked = items.map((item): CheckListItem => {
    if (!isCriterion(item)) return item
    place++
    const isCheck = !failing.includes(place)
    // The last step that fits the result is taken, and is kept further down for criteria of the
    // scale type alone; the others store null.
    const step = item.settingPoints?.findLast(({ isCheckAchieved }) => isCheckAchieved === isCheck)
    const evidence = isCheck
      ? { attachments: item.settings?.includes(EEvidenceSetting.isCheckPicture) ? [photo('shop')] : [] }
      : {
          description: 'Đã nhắc tại chỗ, cần khắc phục và gửi ảnh.',
          attachments: [photo('shop'), photo('food')],
          errorClassifications: item.issues?.slice(0, 1),
          ...(item.settings?.includes('is_personal') &&
            culprit && {
              violatorType: EViolatorType.InStore,
              violatorIds: [culprit.zeniId],
              violators: [{ zeniId: culprit.zeniId, fullName: culprit.fullName }],
              causedById: culprit.zeniId,
            }),
        }
    const chosen = item.typePoint === EPointType.scale ? step : undefined
    return { ...item, ...evidence, isCheck, actualPointSetting: chosen ?? null }
  })
  // Sections are worked out before points, in the same order as when a user completes a list, and
  // idGroupItem is not stored.
  return withPoints(withSections(marked)).map(({ idGroupItem, ...item }) => item)
}

/**
 * Returns a new list and leaves the given one unscored. The days may equal those since it was
 * made, because lists are made by 07:30 on past days and scored at 15:20. With 0 days the scoring
 * could lie in the future.
 */
function scored(list: StoredCheckList, failing: number[], days: number, by: Person): StoredCheckList {
  const items = scoreItems(list.items, failing, list.departmentId)
  const completedDate = daysAgo(days, '15:20')
  return {
    ...list,
    items,
    point: countPoint(items),
    completedDate,
    assignToId: by.zeniId,
    logs: [logEntry(EAction.CompletedCheckPoint, by, completedDate, list.name), ...list.logs],
  }
}

/** The ones that tests and samples name, then two months of everyday work. */
export function checkListSeeds(): StoredCheckList[] {
  const me = inspector()
  const [an, binh] = people.all() as [Person, Person]
  const periodic = { assignerType: ServicePointQC, creator: undefined }
  const ofCampaign = { campaignId: 81, scheduleId: 91 }
  const half = makeCheckList({
    id: 7002,
    templateId: 1,
    departmentId: 212,
    ...periodic,
    scorers: [me],
    made: 1,
    ends: 3,
  })
  // One item has its result and full points, yet completedDate stays null and the list's own point
  // 0, so this list still counts as not scored. The index runs over all items, not just criteria.
  half.items = half.items.map((item, index) =>
    index === 1 ? { ...item, isCheck: true, actualPoint: item.point } : item,
  )

  const named = [
    makeCheckList({
      id: 7001,
      templateId: 3,
      departmentId: 211,
      ...periodic,
      scorers: [me],
      made: 0,
      ends: 2,
      more: ofCampaign,
    }),
    half,
    makeCheckList({
      id: 7003,
      templateId: 1,
      departmentId: 213,
      ...periodic,
      scorers: graders(),
      made: 2,
      ends: 1,
      more: {
        ...ofCampaign,
        isRatingOnlyMobile: true,
        scheduleDurationDateExpired: inDays(4, '17:00'),
        scheduleIsAutoTimeHandleViolate: true,
      },
    }),
    makeCheckList({ id: 7004, templateId: 4, departmentId: 211, ...periodic, scorers: [me], made: 0, ends: 1 }),
    makeCheckList({
      id: 7005,
      templateId: 2,
      departmentId: 211,
      ...periodic,
      scorers: [me],
      graded: an,
      made: 1,
      ends: 4,
    }),
    makeCheckList({ id: 7006, templateId: 5, departmentId: 212, ...periodic, scorers: [me], made: 3, ends: 6 }),
    makeCheckList({
      id: 7007,
      templateId: 1,
      departmentId: 211,
      assignerType: ServicePointStore,
      scorers: [binh, an],
      made: 0,
      ends: 1,
    }),
    makeCheckList({
      id: 7008,
      templateId: 2,
      departmentId: 211,
      assignerType: ServicePointStore,
      scorers: [binh],
      graded: an,
      made: 1,
      ends: 2,
    }),
    scored(
      makeCheckList({
        id: 7010,
        templateId: 3,
        departmentId: 211,
        ...periodic,
        scorers: [me],
        made: 3,
        ends: 4,
        more: ofCampaign,
      }),
      [3, 4, 5],
      2,
      me,
    ),
    scored(
      makeCheckList({ id: 7011, templateId: 3, departmentId: 212, ...periodic, scorers: [me], made: 4, ends: 3 }),
      [1],
      3,
      me,
    ),
    scored(
      makeCheckList({
        id: 7012,
        templateId: 2,
        departmentId: 211,
        ...periodic,
        scorers: [me],
        graded: an,
        made: 5,
        ends: 5,
      }),
      [1, 4],
      4,
      me,
    ),
    scored(
      makeCheckList({
        id: 7014,
        templateId: 2,
        departmentId: 211,
        assignerType: ServicePointOnDemand,
        scorers: [binh],
        creator: binh,
        graded: an,
        made: 6,
        ends: -1,
      }),
      [2],
      6,
      binh,
    ),
    makeCheckList({ id: 7013, templateId: 1, departmentId: 211, ...periodic, scorers: [me], made: 9, ends: -2 }),
    makeCheckList({
      id: 7015,
      templateId: 2,
      departmentId: 211,
      assignerType: ServicePointStore,
      scorers: [binh],
      graded: binh,
      made: 1,
      ends: 3,
    }),
  ]

  // The graders must come first: a periodic list picks its scorer from the head of this array by
  // counting no further than graders().length.
  const starters = [...graders(), ...stores().map(({ id }) => managerOf(id))]
  // Every second day each store is graded by somebody, in turn by the inspectors, by itself and on the spot.
  const everyday = Array.from({ length: 30 }, (_, turn) =>
    stores().flatMap(({ id: departmentId }, place) => {
      // Stores at odd places come a day later than those at even ones. Turn 0 gives 1 and 2 days
      // ago, turn 29 gives 59 and 60.
      const days = turn * 2 + (place % 2) + 1
      const assignerType = [ServicePointQC, ServicePointStore, ServicePointOnDemand][(turn + place) % 3]!
      const scorer =
        assignerType === ServicePointStore
          ? managerOf(departmentId)
          : starters[(turn * 3 + place) % (assignerType === ServicePointQC ? graders().length : starters.length)]!
      // On turns 4, 9, 14 and so on an employee is graded. If the store has nobody at that index
      // this stays undefined, and the list falls back to a template for the store, 1 on odd turns
      // and 3 on even ones.
      const graded = turn % 5 === 4 ? staffOf(departmentId)[turn % 3] : undefined
      // The ids leave room for ten stores a turn: turn 29 at place 3 is 6293, still below the
      // fixed ones from 7001 on. Each list ends five days after it was made, so one made 8 days
      // ago has ends -3 and is over.
      const list = makeCheckList({
        id: 6000 + turn * 10 + place,
        templateId: graded ? 2 : turn % 2 ? 1 : 3,
        departmentId,
        assignerType,
        scorers: [scorer],
        made: days,
        ends: 5 - days,
        graded,
        creator: assignerType === ServicePointOnDemand ? scorer : undefined,
        more: assignerType === ServicePointQC ? ofCampaign : {},
      })
      // Now and then nobody had the time.
      const isForgotten = (turn * 5 + place) % 11 === 7
      // Turn 4 at place 0 fails criterion 2, turn 3 at place 0 fails criterion 5, and turn 1 at
      // place 0 fails none. A forgotten list, such as that of turn 1 at place 2, ignores this and
      // stays unscored.
      const failing = (turn + place * 2) % 4 === 0 ? [1 + (turn % 3)] : (turn + place) % 7 === 3 ? [5] : []
      return isForgotten ? list : scored(list, failing, days, scorer)
    }),
  ).flat()
  return [...named, ...everyday]
}
