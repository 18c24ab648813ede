import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native'
import { Platform } from 'react-native'
import { ignoreWaitingTaps } from '@/core/device/screen/secondTap'
import { actingScreen, isSaving } from '@/core/load/underway'
import { repeats } from '@/core/repeats'
import { settings } from '@/core/settings'
import { registry } from './registry'
import type { RouteName, Routes } from './routes'

export const navigation = createNavigationContainerRef<Record<string, object | undefined>>()

type Params<Name extends RouteName> = undefined extends Routes[Name] ? [params?: Routes[Name]] : [params: Routes[Name]]

const openScreens = () => (navigation.isReady() && navigation.getRootState()?.routes) || []

function dispatch(action: Parameters<typeof navigation.dispatch>[0]) {
  if (!navigation.isReady()) return
  const front = openScreens().at(-1)?.key
  navigation.dispatch(action)
  if (openScreens().at(-1)?.key !== front) ignoreWaitingTaps()
}

let isGoing = false
/** The application itself is moving on, after a save for example: a form has nothing to ask then. */
export const isGoingOnPurpose = () => isGoing

const go = (action: Parameters<typeof dispatch>[0]) => {
  isGoing = true
  try {
    dispatch(action)
  } finally {
    isGoing = false
  }
}

const isCovered = (screen?: string) =>
  openScreens()
    .slice(0, -1)
    .some(({ key }) => key === screen)

/**
 * Moves on from a screen whose work is done. What the user has opened over it meanwhile may hold what they are writing,
 * so it stays, and the screen goes when they come back to it.
 */
function leave(action: Parameters<typeof go>[0]) {
  const screen = actingScreen()
  if (!isCovered(screen)) return go(action)
  const stop = navigation.addListener('state', () => {
    if (isCovered(screen)) return
    stop()
    if (openScreens().at(-1)?.key === screen) go(action)
  })
}

const isRepeated = repeats()
const isInFront = (name: string) => openScreens().at(-1)?.name === name

/**
 * Opens a screen over the current one. A quick second tap opens nothing more. On an iPhone everything over a sheet's
 * route would be a card that leaves a gap, with its toasts beneath it: there it takes the sheet's place, which asks first
 * when something was typed.
 */
export function open<Name extends RouteName>(name: Name, ...[params]: Params<Name>) {
  if (isRepeated(JSON.stringify([name, params])) && isInFront(name)) return
  const front = openScreens().at(-1)
  const isOverSheet = Platform.OS === 'ios' && !!front && registry.isSheet(front.name) && !isSaving(front.key)
  if (isOverSheet) dispatch(StackActions.replace(name, params as object | undefined))
  else go(StackActions.push(name, params as object | undefined))
}

export type Guard = { screen?: string; instead: (goOn: () => void) => void; survivesClosing: boolean }
/** What stands before leaving a screen on which people have begun something. */
export const guards = new Set<Guard>()

/**
 * Whether the way to the last screen of this name closes something that people have begun and that nothing keeps. With
 * `own`, only beneath that screen.
 */
function closesBegun(name: string, own?: string) {
  const screens = openScreens()
  const target = screens.findLastIndex(screen => screen.name === name)
  const end = own ? screens.findIndex(({ key }) => key === own) : screens.length
  // One that isn't open takes the place of the screen in front.
  const closing = screens.slice(target < 0 ? -1 : target + 1, end)
  const begun = [...guards].filter(({ survivesClosing }) => !survivesClosing)
  return closing.some(({ key }) => begun.some(({ screen }) => screen === key))
}

let stopWaiting = () => {}

/**
 * For what closes every screen, such as another company: whatever people have begun comes to the front, the last first,
 * and asks as "back" does. `goOn` follows once all of it has been left. Some pages save it and close by themselves.
 */
export function leaveBegun(goOn: () => unknown) {
  stopWaiting()
  const keys = openScreens().map(({ key }) => key)
  const isLost = ({ screen, survivesClosing }: Guard) => !survivesClosing && !!screen && keys.includes(screen)
  const begun = [...guards].filter(isLost)
  const last = keys.findLast(key => begun.some(({ screen }) => screen === key))
  if (!last) return void goOn()
  const over = keys.length - 1 - keys.indexOf(last)
  if (over) go(StackActions.pop(over))
  // Who closes it later has stayed to go on with it.
  let until = Date.now() + 15_000
  stopWaiting = navigation.addListener('state', () => {
    if (openScreens().some(({ key }) => key === last)) return
    stopWaiting()
    if (Date.now() < until) leaveBegun(goOn)
  })
  begun
    .findLast(({ screen }) => screen === last)
    ?.instead(() => {
      until = Number.POSITIVE_INFINITY
      go(CommonActions.goBack())
    })
}

const wayBack = (name: string, params?: object) => StackActions.popTo(name, params, { merge: true })

/**
 * Goes back to the screen when it is open beneath, and adds the parameters to those it has; opens it otherwise. Where
 * that would close what people have begun elsewhere, only the screen whose work is done closes.
 */
export const returnTo = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) =>
  closesBegun(name, actingScreen() ?? openScreens().at(-1)?.key)
    ? finish()
    : leave(wayBack(name, params as object | undefined))

/** The same for people who want to go there themselves: what they have begun asks first. */
export const visit = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) => {
  const way = wayBack(name, params as object | undefined)
  // A question on a covered page would stay unseen.
  if (closesBegun(name, openScreens().at(-1)?.key)) leaveBegun(() => go(way))
  else if (closesBegun(name)) dispatch(way)
  else go(way)
}

/** Opens a screen in place of the current one, so that back doesn't return here. */
export const replaceWith = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) =>
  leave(StackActions.replace(name, params as object | undefined))

/** Closes every screen and begins again with this one. */
export const startWith = <Name extends RouteName>(name: Name, ...[params]: Params<Name>) =>
  go(CommonActions.reset({ index: 0, routes: [{ name, params: params as object | undefined }] }))

export const goBack = () => {
  if (navigation.isReady() && navigation.canGoBack()) dispatch(CommonActions.goBack())
}

/** Closes a form whose work is done. */
export const finish = () => {
  if (navigation.isReady() && navigation.canGoBack()) leave(CommonActions.goBack())
}

// `npm run look` and `npm run bench` open screens by name.
if (settings.hasGallery) {
  /** False for a name that no feature has registered. */
  const openRoute = (name: string, params?: object) => {
    go(StackActions.push(name, params))
    return !!navigation.getRootState()?.routeNames.includes(name)
  }
  const isSignedIn = () => navigation.isReady()
  Object.assign(globalThis, { openRoute: Object.assign(openRoute, { isSignedIn }) })
}
