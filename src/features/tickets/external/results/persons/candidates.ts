import { dataOf } from '@/core/load/result'
import { type Failure, failureOf } from '@/core/load/useLoad'
import { readUtc } from '@/core/time/formatTime'
import { departmentStaffOperations as staff } from '@/services/hr/departmentStaff'
import type { Id } from '@/services/hr/employee'

export type Candidate = {
  zeniId: number
  fullName?: string
  mainPosition?: { departmentName?: string; jobtitleName?: string } | null
}

/** With a `failure`, some or all are missing. */
type Found = { rows: Candidate[]; failure?: Failure }

const pageSize = 100

/** Keeps what has come before a request fails. */
async function gather(fill: (rows: Candidate[]) => Promise<unknown>): Promise<Found> {
  const rows: Candidate[] = []
  try {
    await fill(rows)
    return { rows }
  } catch (caught) {
    return { rows, failure: failureOf(caught) }
  }
}

const managersOf = (depart: Id) =>
  gather(async rows => {
    for (const one of dataOf(await staff.getFullInfoDepart_ticket(depart)).managers ?? []) {
      rows.push({ ...one, mainPosition: one })
    }
  })

const loop_api = (time: string, depart: Id) =>
  gather(async rows => {
    for (let page = 1, pages = 1; page <= pages; page++) {
      const { data, totalCount } = dataOf(await staff.get_persons_ticket_depart({ time, status: 1, page, depart }))
      if (!data?.length) return
      rows.push(...data)
      pages = Math.ceil(totalCount / pageSize)
    }
  })

const structureOf = (depart: Id) =>
  gather(async rows => {
    for (const { name, contact } of dataOf(await staff.getCompanysTructure_customs(depart, 'isCount=true'))) {
      if (contact) rows.push({ zeniId: contact.zeniId, fullName: name, mainPosition: contact })
    }
  })

/** Who can answer for a case: the managers and those who worked there when the customer reported, else today's staff. */
export async function candidatesOf(depart: Id = '', reflectedAt?: string): Promise<Found> {
  const time = reflectedAt && readUtc(reflectedAt).utc().format('YYYY-MM-DDTHH:mm:ss[Z]')
  const parts = await Promise.all(time && depart ? [managersOf(depart), loop_api(time, depart)] : [structureOf(depart)])
  const seen = new Set<number>()
  return {
    // Staff without an account can't answer for anything.
    rows: parts.flatMap(({ rows }) => rows).filter(({ zeniId }) => zeniId && !seen.has(zeniId) && seen.add(zeniId)),
    failure: parts.find(({ failure }) => failure)?.failure,
  }
}
