import type { UserInfo } from '../../src/services/identity/authInfo.ts'
import { organisation, type Person, personBy } from '../company.ts'

const revoked = new Set<string>()

/** Tokens say whose they are and when they end, so that a sign-in outlives a restart of the sandbox. */
export const tokens = {
  make: (person: Person, seconds: number) =>
    `${person.zeniId}.${Date.now() + seconds * 1000}.${crypto.randomUUID().slice(0, 8)}`,
  owner(token = '') {
    const [zeniId, end] = token.split('.')
    return revoked.has(token) || Number(end) < Date.now() ? undefined : personBy(zeniId)
  },
  revoke: (token = '') => {
    revoked.add(token)
  },
}

/** What the identity service tells of a person. */
export const identityOf = (person: Person): UserInfo => ({
  sub: String(person.zeniId),
  orgid: Number(person.orgId),
  orgname: organisation.name,
  email: person.email ?? '',
  role: person.roles.length === 1 ? person.roles[0] : person.roles,
  subCompanyId: person.selectedCompany,
})
