import type { AuthInfo } from '@/services/identity/authInfo'
import { everybody, type Person } from '../sandbox/company'
import { identityOf, tokens } from '../sandbox/identity/tokens'

/** A person of the sandbox by their given name: "An", "Bình", "Hà", "Dũng", "Khang". */
export const personNamed = (name: string): Person => {
  const person = everybody().find(({ fullName }) => fullName.endsWith(` ${name}`))
  if (!person) throw new Error(`Nobody in the sandbox is called ${name}`)
  return person
}

const aDay = 24 * 3600

/** What the device keeps of somebody who has just signed in. */
export const recordOf = (person: Person): AuthInfo => ({
  auth: {
    access_token: tokens.make(person, aDay),
    refresh_token: tokens.make(person, aDay),
    expires_in: aDay,
    created_time: Date.now(),
  },
  userInfo: identityOf(person),
})
