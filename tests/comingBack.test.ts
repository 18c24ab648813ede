import { samples } from '@/features/allSamples'
import type { RouteName } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import { VelmoraTask } from '@/services/tasks'
import { openScreen, settled, timesAsked } from './openScreen'

/** Pages that see to it by themselves. Others have it from `Screen` or `PagedList`. */
test.each([
  ['ApprovedDetail', VelmoraHr.getApprovedDetail],
  ['DetailPoint', VelmoraTask.getDetailCheckPoint],
  ['Discuss', VelmoraIc.GetListInteresting],
  ['HistoryLeaves', VelmoraHr.leaveHistory],
  ['OverviewScreen', VelmoraIc.getMyExamLists],
  ['QualityReport', VelmoraTask.getReportOverview],
  ['RMTicketDetail', VelmoraTask.get_rm_ticket_detail],
  ['SubjectRating', VelmoraIc.getSubjectRating],
  ['TaskReportScreen', VelmoraTask.getTaskInProject],
] as const)('%s shows what others have done once people come back to the application', async (route, operation) => {
  const { as, params } = samples[route as RouteName]!
  await openScreen(route, params as never, { as })
  const before = timesAsked(operation)
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  expect(timesAsked(operation) - before).toBe(1)
})
