/*
 * Gathers the dashboard of a learner or a lecturer from several requests made side by side.
 * `whatIsGiven` waits for them all and keeps the parts that were granted; the two loaders then
 * reshape those into the common `Dashboard`.
 */
import { type ApiResult, dataOf } from '@/core/load/result'
import { VelmoraIc } from '@/services/ic'
import type { ClassEntry, ClassroomSchedule } from '@/services/ic/learning/classroom'
import type { LearningTurnExam } from '@/services/ic/learning/exam'
import type { Certificate } from '@/services/ic/learning/report'
import type { SubjectEntry } from '@/services/ic/learning/subject'
import type { LearningProgress } from '../rules'

/**
 * A field may be missing because its request was refused or because the role doesn't ask for it,
 * so readers need a fallback for each.
 */
export type Dashboard = {
  learningProgress?: LearningProgress
  lecturerCounts?: { type: number; count: number }[]
  scheduleList?: ClassroomSchedule[]
  examList?: LearningTurnExam[]
  classList?: ClassEntry[] | null
  subjectList?: SubjectEntry[] | null
  listSubjectSuggest?: SubjectEntry[]
  certificates?: Certificate[]
  /** The service has refused some of it. */
  isPartial: boolean
}

/** Like `allOf`, but a refusal leaves out only its own part. A lost connection fails the whole, as does refusing all. */
async function whatIsGiven<Data extends object>(
  asked: { [Name in keyof Data]: Promise<ApiResult<{ data: Data[Name] }>> },
) {
  // Keys and values of one object come in the same order, so an answer's index finds its name
  // again.
  const names = Object.keys(asked)
  // The requests are already running when they get here. One rejected promise rejects this line,
  // and with it the whole load.
  const answers = await Promise.all(Object.values<Promise<ApiResult<{ data: unknown }>>>(asked))
  // The async callback turns a throw of `dataOf` into a rejection of that one part, which
  // `allSettled` records.
  const parts = await Promise.allSettled(answers.map(async (answer, index) => [names[index], dataOf(answer)]))
  const given = parts.flatMap(part => (part.status === 'fulfilled' ? [part.value] : []))
  // With nothing given every part was rejected, so the first has a reason to throw. This relies on
  // at least one request being asked.
  if (!given.length) throw (parts[0] as PromiseRejectedResult).reason
  // Two parts given out of three make the result partial.
  return { ...(Object.fromEntries(given) as Partial<Data>), isPartial: given.length < names.length }
}

export async function loadForLearner(): Promise<{ data: Dashboard }> {
  const { certificates, exams, ...rest } = await whatIsGiven({
    learningProgress: VelmoraIc.getDashboardLearningCount(),
    classList: VelmoraIc.getDashboardClassesByStudent(),
    scheduleList: VelmoraIc.getDashboardSchedulesByStudent(),
    subjectList: VelmoraIc.getDashboardSubjectsByStudent(),
    certificates: VelmoraIc.getAllCertificateList(),
    listSubjectSuggest: VelmoraIc.getListSubjectRecommended(),
    exams: VelmoraIc.getMyExamLists({ status_ids: '0,1' }),
  })
  // Passed certificates come first. If the request was refused this is an empty list, and the
  // section disappears.
  const all = [...(certificates?.passCertificates ?? []), ...(certificates?.hasNotPassCertificates ?? [])]
  return { data: { ...rest, certificates: all, examList: exams?.data } }
}

export async function loadForLecturer(): Promise<{ data: Dashboard }> {
  const { taught, ...rest } = await whatIsGiven({
    lecturerCounts: VelmoraIc.getDashboardLecturerCount(),
    scheduleList: VelmoraIc.getDashboardSchedulesByLecturer(),
    taught: VelmoraIc.getSubjectsAndClassesByLecturer(),
  })
  // One request feeds both lists, so a refusal takes both away.
  return { data: { ...rest, classList: taught?.classes, subjectList: taught?.subjects } }
}
