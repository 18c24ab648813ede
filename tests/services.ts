import { startAfresh } from '../sandbox'
import '@/services/transport/callApi'
import { clearAuthInfoStore, SetAuthInfo } from '@/services/identity/session'
import { personNamed, recordOf } from './people'
import { ask, sent } from './requests'

/** What the application has asked the services since `beginAfresh`. */
export const asked: Request[] = []

/** For tests that call services without a screen: a fresh company, and nobody signed in. */
export function beginAfresh() {
  startAfresh()
  clearAuthInfoStore()
  localStorage.clear()
  asked.length = 0
  sent.length = 0
  global.fetch = async (address, init) => {
    const request = new Request(address, init)
    asked.push(request.clone())
    return ask(request)
  }
}

/** The same with somebody who has signed in. */
export function callAs(givenName: string) {
  beginAfresh()
  return changePerson(givenName)
}

/** Goes on as somebody else in the same company. */
export async function changePerson(givenName: string) {
  const person = personNamed(givenName)
  await SetAuthInfo(recordOf(person))
  return person
}
