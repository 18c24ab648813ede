import { answerRequest, type Mood, setMood, startAfresh } from '../sandbox'
import { companies, type Person } from '../sandbox/company'
import { unanswered } from '../sandbox/service'
import { keyValueStore } from '../src/core/device/keyValueStore'
import { forgetPerson } from '../src/core/forget'
import { toasts } from '../src/core/toast'
import { startWith } from '../src/navigation/navigate'
import { root } from '../src/navigation/root'
import type { RouteName, Routes } from '../src/navigation/routes'
import { clearAuthInfoStore, SetAuthInfo } from '../src/services/session'
import { actions, store } from '../src/store'
import { personNamed, recordOf } from './people'

/** The toasts since the screen opened: on the page they are gone by the time it has settled. */
export const said: string[] = []
toasts.add(toast => toast && said.push(toast.message))

afterEach(() => expect(unanswered.splice(0)).toEqual([]))

let asking = 0

/** The sandbox's answer, which `settled` waits for. */
export async function ask(request: Request) {
  asking++
  try {
    return await answerRequest(request)
  } finally {
    asking--
  }
}

/** Comes back when every answer has arrived and is drawn, and the screen's short clocks have run out. */
export async function settled() {
  for (let quiet = 0, steps = 0; quiet < 3; steps++) {
    if (steps > 100) throw new Error('never comes to rest')
    jest.advanceTimersByTime(1000)
    // Waiting for the drawing alone lets screens load that an animated placeholder would hold up.
    do await nextTurn()
    while (isDrawing())
    quiet = asking ? 0 : quiet + 1
  }
}

/** Signs somebody in as the launch check would. */
export async function signIn(person: Person) {
  clearAuthInfoStore()
  const record = recordOf(person)
  await SetAuthInfo(record)
  const own = companies.filter(({ id }) => person.companies.some(company => company.id === id))
  const selected = person.companies.find(({ id }) => id === person.selectedCompany)
  const role = [...person.roles, ...(selected?.roles ?? [])]
  store.dispatch(actions.authVelmora({ ...record, userInfo: { ...record.userInfo!, role } }))
  store.dispatch(actions.getColleague(person))
  store.dispatch(actions.setCompanies(own))
  store.dispatch(actions.setCompanyInfo(own.find(({ id }) => id === person.selectedCompany)))
}

type Options = { as?: string; mood?: Mood }

/** The ways into the application on a browser's page or a phone: `mount` draws it there. */
export function screenOpeners(mount: () => void) {
  let isMounted = false

  /** Opens a screen on another person's phone, in the company as the test has left it. */
  async function goOn<Name extends RouteName>(name: Name, params: Routes[Name], options: Options = {}) {
    forgetPerson()
    keyValueStore.clear()
    said.length = 0
    store.dispatch({ type: 'USER_LOGOUT' })
    clearAuthInfoStore()
    // The last test may have signed out.
    if (!isMounted || !root.isOpen()) {
      root.open()
      if (!isMounted) mount()
      isMounted = true
      await settled()
    }
    await signIn(personNamed(options.as ?? 'An'))
    setMood(options.mood ?? 'usual')
    startWith(name as RouteName, params as undefined)
    await settled()
  }

  /** Opens one screen of the whole application, in a fresh company, as somebody who has signed in. */
  async function openScreen<Name extends RouteName>(name: Name, params: Routes[Name], options: Options = {}) {
    startAfresh()
    jest.setSystemTime(new Date('2031-03-05T03:00Z'))
    await goOn(name, params, options)
  }

  return { openScreen, goOn }
}
