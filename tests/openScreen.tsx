import { CommonActions } from '@react-navigation/native'
import { screen } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { createRoot } from 'react-dom/client'
import { answerRequest, type Mood, setMood, startAfresh } from '../sandbox'
import { companies, type Person } from '../sandbox/company'
import { forgetPerson } from '../src/core/forget'
import { navigation } from '../src/navigation/navigate'
import { root } from '../src/navigation/root'
import type { RouteName, Routes } from '../src/navigation/routes'
import { clearAuthInfoStore, SetAuthInfo } from '../src/services/session'
import App from '../src/shell/App'
import { actions, store } from '../src/store'
import { personNamed, recordOf } from './people'

let asking = 0
globalThis.fetch = async (address, init) => {
  asking++
  try {
    return await answerRequest(new Request(address, init))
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

let isMounted = false
async function mount() {
  root.open()
  createRoot(document.body.appendChild(document.createElement('div'))).render(<App />)
  isMounted = true
  await settled()
}

type Options = { as?: string; mood?: Mood }

/** Opens one screen of the whole application, in a fresh company, as somebody who has signed in. */
export async function openScreen<Name extends RouteName>(name: Name, params: Routes[Name], options: Options = {}) {
  startAfresh()
  forgetPerson()
  localStorage.clear()
  jest.setSystemTime(new Date('2031-03-05T03:00Z'))
  store.dispatch({ type: 'USER_LOGOUT' })
  clearAuthInfoStore()
  if (!isMounted) await mount()
  await signIn(personNamed(options.as ?? 'An'))
  setMood(options.mood ?? 'usual')
  navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params: params as object | undefined }] }))
  await settled()
}

const user = userEvent.setup({ delay: null })

/** Presses what is called so: its text, or what a screen reader says. */
export async function press(name: string | RegExp) {
  const [labelled] = screen.queryAllByLabelText(name)
  await user.click(labelled ?? (await screen.findByText(name)))
  await settled()
}

export async function type(label: string | RegExp, text: string) {
  const field = screen.queryByLabelText(label) ?? screen.getByPlaceholderText(label)
  await user.clear(field)
  if (text) await user.type(field, text)
  await settled()
}
