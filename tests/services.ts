import { answerRequest, startAfresh } from '../sandbox'
import { people } from '../sandbox/company'
import { identityOf, tokens } from '../sandbox/tokens'
import '../src/services/callApi'
import { clearAuthInfoStore, SetAuthInfo } from '../src/services/session'

/** What the application has asked the services since somebody signed in. */
export const asked: Request[] = []

/** For tests that call services without a screen: signs somebody in, in a fresh company. */
export async function callAs(givenName: string) {
  startAfresh()
  clearAuthInfoStore()
  localStorage.clear()
  asked.length = 0
  global.fetch = async (address, init) => {
    const request = new Request(address, init)
    asked.push(request.clone())
    return answerRequest(request)
  }
  return changePerson(givenName)
}

/** Goes on as somebody else in the same company. */
export async function changePerson(givenName: string) {
  const person = people.all().find(({ fullName }) => fullName.endsWith(` ${givenName}`))!
  const aDay = 24 * 3600
  const auth = {
    access_token: tokens.make(person, aDay),
    refresh_token: tokens.make(person, aDay),
    expires_in: aDay,
    created_time: Date.now(),
  }
  await SetAuthInfo({ auth, userInfo: identityOf(person) })
  return person
}
