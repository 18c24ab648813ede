/*
 * Checks by tables who gets the approval bar, how a time of validity is worded and which reason a
 * log entry yields. The approval rows share one user and differ in the stages and roles.
 */
import { dayjs } from '@/core/time/day'
import type { ApprovalStage } from '@/services/ic/announcement'
import { checkShowButtonApprove, checkTime, reasonIn } from './rules'

/**
 * Stages can match by job title 3 or 6, or by person 7 or 9. Each acting position lacks one of the
 * two ids, so a missing id must not match a stage's missing one.
 */
const user = { zeniId: 7, mainPosition: { jobtitleId: 3 }, actingPositions: [{ jobtitleId: 6 }, { zeniId: 9 }] }
const done = { isApproved: true }

test.each<[string, boolean, ApprovalStage[] | undefined, string[]?]>([
  ['the own job title waits', true, [{ approvedBy: 3 }]],
  ['the own job title has approved', false, [{ approvedBy: 3, ...done }]],
  ['the job title has approved once and waits again', true, [{ approvedBy: 3, ...done }, { approvedBy: 3 }]],
  ['the user has approved by name, and the job title waits', true, [{ approvedByUser: 7, ...done }, { approvedBy: 3 }]],
  ['the user has rejected', true, [{ approvedByUser: 7, isRejected: true }]],
  ['an acting job title waits', true, [{ approvedByUser: 7, ...done }, { approvedBy: 6 }]],
  ['one acting stage has approved, and another waits', true, [{ approvedBy: 6, ...done }, { approvedByUser: 9 }]],
  ['somebody the user stands in for waits', true, [{ approvedByUser: 9 }]],
  ['ids are missing on both sides', false, [{}, { approvedBy: null, approvedByUser: 8 }]],
  ['there are no stages', false, undefined],
  ['the user administers announcements', true, [{ approvedBy: 3, ...done }], ['ic_api.announcement.admin']],
])('when %s the bar shows: %s', (...[, expected, stages, roles]) => {
  expect(checkShowButtonApprove(stages, user, roles)).toBe(expected)
})

/**
 * 17:00 UTC is midnight at +07:00, so that row falls on 4 March and keeps its 00:00 after the
 * date.
 */
const today = dayjs().format('YYYY-MM-DD')
// One has no zone: like all times of the service it is UTC, in the list as here.
test.each([
  [`${today}T00:00:00+07:00`, 'Hôm nay'],
  [`${today}T08:30:00+07:00`, 'Hôm nay - 08:30'],
  ['2019-03-03T17:00:00Z', '04/03/2019 - 00:00'],
  ['2019-03-03T20:30:00', '04/03/2019 - 03:30'],
  ['soon', ''],
])('a time of validity, case %#', (value, expected) => expect(checkTime(value)).toBe(expected))

// 'null' parses, but reading a field of it throws; it ends in the same catch as the broken and the
// missing text.
test.each([
  ['{"reason":"Thiếu lịch"}', 'Thiếu lịch'],
  ['{"reason":null}', undefined],
  ['null', undefined],
  ['{reason', undefined],
  [undefined, undefined],
])('the reason in %s', (logData, expected) => expect(reasonIn(logData)).toBe(expected))
