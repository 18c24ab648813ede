/*
 * Serves the subjects as one person sees them: lists by tab, categories, counts, the detail page
 * and a lecturer's view. entryOf joins a subject with that person's current turn and its ratings,
 * and entries does this for the current subjects and then filters by tab. Most handlers build on
 * entries, so a change to tabs or visibility there reaches them all. bundleOf adds roles, required
 * subjects and earlier turns for the detail page.
 */
import {
  ELecturerCount,
  EListType,
  ERoleString,
  ELNDAndSubjectTabType as Tab,
} from '../../../src/services/ic/learning/codes.ts'
import {
  subjectOperations as operations,
  type SubjectBundle,
  type SubjectEntry,
} from '../../../src/services/ic/learning/subject.ts'
import { isHere, type Person } from '../../company.ts'
import { answer } from '../../service.ts'
import { isLearningAdmin } from './cast.ts'
import { type Class, classes } from './classSeeds.ts'
import { hasPassed, isDone, type Turn } from './progress.ts'
import { ratingsOfSubject } from './ratings.ts'
import { currentSubjects, itemsOf, type Subject, subjects } from './subjectSeeds.ts'
import { currentTurn, turns, turnsOf } from './turnSeeds.ts'
import { classEntry, found, studentOf, tabOf, takesStudents, teaches, turnView } from './views.ts'

/**
 * Looks at all turns, not just the current one, so an earlier pass still counts after a new start.
 * The id must match exactly: passing 'fire-old' does not count as passing 'fire'.
 */
export const hasPassedSubject = (zeniId: unknown, subjectId: string) =>
  turnsOf(zeniId).some(turn => turn.subjectId === subjectId && hasPassed(turn))

/** A manager counts as having assigned themselves. */
export const isQualified = ({ subJectRequired, isManagerAssigned }: Subject, me: Person) =>
  subJectRequired!.every(({ id }) => hasPassedSubject(me.zeniId, id)) &&
  (!isManagerAssigned || me.roles.includes('manager'))

function entryOf(subject: Subject, me: Person): SubjectEntry {
  const { id, code, name, image, categoryName, learningType, publicationDate } = subject
  // Without a turn the personal fields stay undefined and no lesson counts as completed.
  // totalMember counts turns, so a person who took the subject twice counts twice.
  const turn = currentTurn(me.zeniId, id)
  // The score below is their mean to one decimal: 5, 4 and 4 give 4.333 and then 4.3. With no
  // ratings the sum is divided by 1, which gives 0 instead of NaN.
  const stars = ratingsOfSubject(id).map(({ rating }) => rating)
  return {
    ...{ id, code, name, image, categoryName, learningType, publicationDate },
    learningTurnId: turn?.id,
    learningResult: turn?.learningResult,
    expiredDate: turn?.expiredDate,
    completeDate: turn?.completeDate,
    totalMember: turns.all().filter(({ subjectId }) => subjectId === id).length,
    totalLesson: itemsOf(id).length,
    totalLessonCompleted: itemsOf(id).filter(item => turn && isDone(turn, item)).length,
    scoreRating: Math.round((stars.reduce((sum, one) => sum + one, 0) / (stars.length || 1)) * 10) / 10,
    totalRating: stars.length,
    tabType: tabOf(turn),
  }
}

/**
 * The tab comes from the turn, so the filter has to run after entryOf. With no tab given, all
 * entries pass.
 */
const entries = (me: Person, tab?: number) =>
  (isHere({}, me) ? currentSubjects() : [])
    .map(subject => entryOf(subject, me))
    .filter(({ tabType }) => !tab || tabType === tab)

/**
 * Looks through all classes whatever their status, so a lecturer keeps the role for a subject
 * after a class has changed state.
 */
const lectures = (subjectId: string, me: Person) =>
  classes
    .all()
    .some(({ teachings }) => teachings.some(one => one.subjectId === subjectId && one.lecturerId === me.zeniId))

export function bundleOf(subject: Subject, turn: Turn | undefined, me: Person): SubjectBundle {
  // Takes isReplaced out, so the answer does not carry it.
  const { isReplaced, ...shown } = subject
  const entry = entryOf(subject, me)
  // One person can hold several roles, joined by commas. Those that do not apply are falsy and get
  // filtered out, and if nothing is left the person is a visitor.
  const roles = [
    isLearningAdmin(me) && ERoleString.admin,
    lectures(subject.id, me) && ERoleString.lecturer,
    turn && ERoleString.student,
  ]
  return {
    subject: {
      ...entry,
      ...shown,
      totalLearningTurn: entry.totalMember,
      isQualified: isQualified(subject, me),
      passedSubjects: subject.subJectRequired!.map(({ id }) => ({
        subjectId: id,
        isPassed: hasPassedSubject(me.zeniId, id),
      })),
    },
    learningTurnManager: turn ? turnView(turn) : null,
    role: roles.filter(Boolean).join(',') || ERoleString.visitor,
    allLearningBySubjects: turnsOf(me.zeniId).flatMap(({ id, subjectId, status, learningResult, averagePoint }) => {
      // Compares codes instead of ids, so turns on all versions of a subject are listed together:
      // the page for 'fire' also shows a turn on 'fire-old'.
      const { code, publicationDate } = subjects.find(subjectId)!
      return code === subject.code ? { learningTurnId: id, publicationDate, status, learningResult, averagePoint } : []
    }),
  }
}

answer(operations.getSubjectDetail)(({ subjectId, pathUrl }, me) => {
  const asked = found(subjects.find(subjectId))
  // Leads from an old version to the one that is not replaced, so each code needs exactly one such
  // version. The turn is then looked up by the resulting subject's id, not by the one asked for.
  const subject = pathUrl === 'latest_version' ? currentSubjects().find(({ code }) => code === asked.code)! : asked
  return { data: bundleOf(subject, currentTurn(me.zeniId, subject.id), me) }
})

answer(operations.getLearningAndSubject)((_, me) => ({ data: entries(me) }))
answer(operations.getDashboardSubjectsByStudent)((_, me) => ({ data: entries(me, Tab.Studying) }))
answer(operations.getListSubjectRecommended)((_, me) => ({ data: entries(me, Tab.New) }))

answer(operations.getDashboardLearningCount)((_, me) => {
  // Having a turn id is what counts as begun, so subjects never started are in neither number.
  const begun = entries(me).filter(({ learningTurnId }) => learningTurnId)
  return {
    data: { totalCount: begun.length, totalCountComplete: begun.filter(one => one.tabType === Tab.Complete).length },
  }
})

answer(operations.getSubjectCategories)((_, me) => {
  const all = entries(me)
  // A Set keeps the order of first appearance, and the category ids follow it. They are positions,
  // so reordering the subjects can change which category an id means.
  const names = [...new Set(all.map(({ categoryName }) => categoryName!))]
  return {
    data: names.map((name, index) => ({
      id: `category-${index + 1}`,
      name,
      subjects: all.filter(({ categoryName }) => categoryName === name),
    })),
  }
})

const groups = [
  [EListType.studying, Tab.Studying],
  [EListType.recommendation, Tab.New],
  [EListType.complete, Tab.Complete],
  [EListType.notAchieved, Tab.NotAchieved],
] as const

// The parameters are text and are converted where used. Without a listType all four groups are
// returned.
answer(operations.getListByStatus)(({ listType, page = '1', pageSize = '100' }, me) => ({
  data: groups
    .filter(([type]) => !listType || type === Number(listType))
    .map(([type, tab]) => {
      // Holds the whole tab. Only subjects is cut to a page, where page 2 of size 10 takes entries
      // 10 to 19, while classes are matched against the full list and returned unpaged.
      const all = entries(me, tab)
      // For new subjects a class belongs if it still takes students. On the other tabs the person
      // must already be a student of it.
      const belongs = (classroom: Class) =>
        classroom.teachings.some(({ subjectId }) => all.some(({ id }) => id === subjectId)) &&
        (tab === Tab.New ? takesStudents(classroom) : !!studentOf(classroom, me.zeniId))
      return {
        type,
        subjects: all.slice((Number(page) - 1) * Number(pageSize), Number(page) * Number(pageSize)),
        classes: classes
          .all()
          .filter(belongs)
          .map(classroom => classEntry(classroom, me)),
      }
    }),
}))

/**
 * The two lists follow different rules: subjects count through any class, while classes with a
 * status set are left out.
 */
const taughtBy = (me: Person) => ({
  subjects: entries(me).filter(({ id }) => lectures(id, me)),
  classes: classes
    .all()
    .filter(classroom => !classroom.status && teaches(classroom, me))
    .map(classroom => classEntry(classroom, me)),
})

answer(operations.getSubjectsAndClassesByLecturer)((_, me) => ({ data: taughtBy(me) }))

answer(operations.getDashboardLecturerCount)((_, me) => {
  const taught = taughtBy(me)
  // Counts exams class by class, so one subject taught in two classes counts its exams twice.
  // Within a class, exams of subjects taught by somebody else are left out.
  const inCharge = classes
    .all()
    .filter(({ status }) => !status)
    .flatMap(({ exams, teachings }) =>
      exams.filter(({ subjectId }) =>
        teachings.some(one => one.subjectId === subjectId && one.lecturerId === me.zeniId),
      ),
    )
  return {
    data: [
      { type: ELecturerCount.subjects, count: taught.subjects.length },
      { type: ELecturerCount.classes, count: taught.classes.length },
      { type: ELecturerCount.exams, count: inCharge.length },
    ],
  }
})
