import { keyValueStore } from '@/core/device/keyValueStore'
import { forgetPerson } from '@/core/forget'
import { toasts } from '@/core/messages/toast'
import { navigation, startWith } from '@/navigation/navigate'
import { root } from '@/navigation/root'
import type { RouteName, Routes } from '@/navigation/routes'
import { clearAuthInfoStore, SetAuthInfo } from '@/services/identity/session'
import { actions, store } from '@/store'
import { type Mood, setMood, startAfresh } from '../sandbox'
import { companies, type Person } from '../sandbox/company'
import { personNamed, recordOf } from './people'
import { holdRequest, isAsking, sent } from './requests'

/** The toasts since the screen opened: on the page they are gone by the time it has settled. */
export const said: string[] = []
toasts.add(toast => toast && said.push(toast.message))

/** Comes back when every answer has arrived and is drawn, and the screen's short clocks have run out. */
export async function settled() {
  for (let quiet = 0, steps = 0; quiet < 3; steps++) {
    if (steps > 100) throw new Error('never comes to rest')
    jest.advanceTimersByTime(1000)
    // Waiting for the drawing alone lets screens load that an animated placeholder would hold up.
    do await nextTurn()
    while (isDrawing())
    quiet = isAsking() ? 0 : quiet + 1
  }
}

/** Keeps the next request for an operation on its way: `const arrive = holdNext(VelmoraHr.getX)`, later `await arrive()`. */
export function holdNext(operation: Parameters<typeof holdRequest>[0]) {
  const release = holdRequest(operation)
  return async () => {
    release()
    await settled()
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

type Options = {
  as?: string
  mood?: Mood
  /** Runs just before the screen opens: the place to change the sandbox's records, or for `failNext`. */
  before?: () => unknown
}

/** The ways into the application on a browser's page or a phone: `mount` draws it there, from its beginning. */
export function screenOpeners(mount: () => unknown) {
  /** Ends every screen, so that none of them loads anything for the next person. */
  async function leave() {
    if (!navigation.isReady()) return
    startWith('Page404', { module: 0 })
    do await nextTurn()
    while (isDrawing())
  }

  async function enter(name: RouteName, params: unknown, { as = 'An', mood = 'usual', before }: Options) {
    forgetPerson()
    keyValueStore.clear()
    store.dispatch({ type: 'USER_LOGOUT' })
    clearAuthInfoStore()
    // Also when the last test has signed out or brought the whole application down.
    if (!navigation.isReady()) {
      root.open()
      await mount()
      await settled()
      await leave()
    }
    await signIn(personNamed(as))
    setMood(mood)
    await before?.()
    said.length = 0
    sent.length = 0
    startWith(name, params as undefined)
    await settled()
  }

  /** Opens a screen on another person's phone, in the company as the test has left it. */
  async function goOn<Name extends RouteName>(name: Name, params: Routes[Name], options: Options = {}) {
    await leave()
    await enter(name, params, options)
  }

  /** Opens one screen of the whole application, in a fresh company, as somebody who has signed in. */
  async function openScreen<Name extends RouteName>(name: Name, params: Routes[Name], options: Options = {}) {
    await leave()
    startAfresh()
    jest.setSystemTime(new Date('2031-03-05T03:00Z'))
    await enter(name, params, options)
  }

  return { openScreen, goOn }
}
