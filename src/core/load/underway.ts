import { NavigationRouteContext } from '@react-navigation/native'
import { useContext } from 'react'
import { keepOpen } from '../device/screen/pageClosing'

/** The key of the screen around this piece, if there is one. */
export const useScreenKey = () => useContext(NavigationRouteContext)?.key

let acting: string | undefined
/** The screen on whose behalf something runs right now. */
export const actingScreen = () => acting

/** For what follows on a screen's work: `finish()` and the like then leave that screen, whatever is in front by now. */
export function onBehalfOf<Result>(screen: string | undefined, act: () => Result) {
  const before = acting
  acting = screen
  try {
    return act()
  } finally {
    acting = before
  }
}

const underway = new Set<{ screen?: string; since: number }>()

/** Notes that a screen saves something, until the function that it gives is called. */
export function beginSaving(screen?: string) {
  const one = { screen, since: Date.now() }
  underway.add(one)
  const letGo = keepOpen()
  return () => {
    underway.delete(one)
    letGo()
  }
}

/** Whether something that the user did on this screen is on its way. What hangs for ten seconds holds nobody back. */
export const isSaving = (screen?: string) =>
  [...underway].some(one => one.screen === screen && Date.now() - one.since < 10_000)
