/*
 * Tests a ticket and its handlings against the parts of one query, which must hold together.
 * ticketMatches looks at the ticket itself and handlingsMatch at what departments do about it;
 * callers combine the two. Neither changes anything or considers who is asking, so rights have to
 * be settled by the caller.
 */
import { removeAccents } from '../../../src/core/text/foldText.ts'
import type { DepartmentHandling, ExternalTicket, HandlingQuery } from '../../../src/services/tasks/external/records.ts'
import { isAmong } from '../../collection.ts'

/**
 * An empty search passes. Otherwise one of the texts has to contain it after both sides have lost
 * their accents, and an absent text counts as ''.
 */
const holds = (wanted: string | undefined, ...texts: (string | undefined)[]) =>
  !wanted || texts.some(text => removeAccents(text ?? '').includes(removeAccents(wanted.trim())))

/** Whether one of the handlings is what a query asks for, as far as it asks about departments at all. */
export function handlingsMatch(handlings: DepartmentHandling[], asked: HandlingQuery) {
  const responsible = handlings.flatMap(one => one.responsiblePersons ?? []).map(({ user_Id }) => user_Id)
  // Department and status must hold for the same handling, so the status is sought among the
  // departments asked for. The responsible persons above come from all the handlings given.
  const ofDepartments = handlings.filter(one => isAmong(asked.handleableDepartments, one.departmentId))
  return (
    (!asked.handleableDepartments || ofDepartments.length > 0) &&
    isAmong(asked.status_Handling_Department, ...ofDepartments.map(({ status }) => status)) &&
    isAmong(asked.operator_Number, ...responsible) &&
    isAmong(asked.responsibleIds, ...responsible)
  )
}

/**
 * Bounds are inclusive and compared as text. A missing time becomes '', which fails a lower bound
 * by itself but would slip under an upper one, hence the extra test.
 */
const isBetween = (time = '', from?: string, to?: string) => (!from || time >= from) && (!to || (!!time && time <= to))

export function ticketMatches(ticket: ExternalTicket, asked: HandlingQuery) {
  const { information: customer, content, store, bill, reflectedAt } = ticket.reflectorParcel ?? {}
  return (
    isAmong(asked.status, ticket.status) &&
    isAmong(asked.sourceCodes, ticket.source?.code) &&
    isAmong(asked.creatorIds, ticket.createdBy) &&
    isAmong(asked.expectCodes, ticket.expect?.code, ...(ticket.expects ?? []).map(({ code }) => code)) &&
    isAmong(asked.stars, content?.star) &&
    isAmong(asked.storeIds, store?.department_Id) &&
    isAmong(asked.noteCodes, ticket.note?.code) &&
    isAmong(asked.customerIds, customer?.customerId) &&
    isAmong(asked.tagIds, ...(ticket.tags ?? []).map(({ id }) => id)) &&
    isBetween(reflectedAt, asked.fromDate, asked.toDate) &&
    isBetween(ticket.createdAt, asked.fromCreatedDate, asked.toCreatedDate) &&
    holds(asked.query, `#${ticket.code}`, bill?.code) &&
    holds(asked.customerPhoneNumber, customer?.phoneNumber) &&
    holds(asked.customerName, customer?.fullName) &&
    holds(asked.customerEmail, customer?.email) &&
    holds(asked.customerOther, customer?.code)
  )
}
