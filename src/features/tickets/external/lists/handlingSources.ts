/*
 * Builds the sources that a paged list of department handlings loads from, one for a tab key and
 * one for a search. Both spread in the same pin operations and differ in the page operation and in
 * how `query()` narrows the request. Since `query()` works when called, it reads the signed-in
 * colleague or the departments at that moment, not when the source is made.
 */
import { externalOperations } from '@/services/tasks/external/operations'
import { EHandlingStatus, type HandlingQuery } from '@/services/tasks/external/records'
import { store } from '@/store'
import type { FirmProfile } from '../shared/firms'
import { ownDepartments } from '../shared/handling'
import { type HandlingFilter, queryOf } from './handlingFilter'

const { notHandled, handled, askedAgain } = EHandlingStatus

export const departmentTabs = [
  { key: 'not_completed', title: 'Chưa xử lý' },
  { key: 'request', title: 'Yêu cầu xử lý lại' },
  { key: 'completed', title: 'Đã xử lý' },
]

/** The "me_" keys list what the employee answers for, in whichever department. */
const tabKeys: Record<string, { status: number; isOwn?: true }> = {
  request: { status: askedAgain },
  reopen: { status: askedAgain },
  completed: { status: handled },
  me_not_completed: { status: notHandled, isOwn: true },
  me_completed: { status: handled, isOwn: true },
}

/** Without any, the service lists all that the user may see. */
const departmentIds = async () => (await ownDepartments().catch(() => [])).map(({ id }) => id).join(',')

const withPins = { pins: externalOperations.getList_ticket_external_pin, pin: externalOperations.pin_ticket }

export const tabSource = (key: string) => ({
  ...withPins,
  page: externalOperations.getListTicketNew,
  async query(): Promise<HandlingQuery> {
    // 'not_completed' has no entry in `tabKeys`: like an unknown key it falls back to
    // `notHandled`, limited by departments and not by person.
    const { status, isOwn } = tabKeys[key] ?? { status: notHandled }
    return {
      status_Handling_Department: String(status),
      ...(isOwn
        ? { operator_Number: String(store.getState().app.colleague?.zeniId) }
        : { handleableDepartments: await departmentIds() }),
    }
  },
})

export const resultSource = (firm: FirmProfile, text: string, filter: HandlingFilter = {}) => ({
  ...withPins,
  page: externalOperations.getList_ticket_external_depart_handling,
  async query(): Promise<HandlingQuery> {
    // Departments chosen in the filter win. `??` passes over just null and undefined, so an empty
    // string from the filter would stay and the user's own departments would not be asked for.
    const asked = queryOf(filter)
    return {
      ...asked,
      query: text || undefined,
      handleableDepartments: asked.handleableDepartments ?? (firm.searchesAllDepartments ? '' : await departmentIds()),
    }
  },
})
