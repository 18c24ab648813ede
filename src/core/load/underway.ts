import { NavigationRouteContext } from '@react-navigation/native'
import { useContext } from 'react'

/** The key of the screen around this piece, if there is one. */
export const useScreenKey = () => useContext(NavigationRouteContext)?.key

const underway = new Set<{ screen?: string; since: number }>()

/** Notes that a screen saves something, until the function that it gives is called. */
export function beginSaving(screen?: string) {
  const one = { screen, since: Date.now() }
  underway.add(one)
  return () => underway.delete(one)
}

/** Whether something that the user did on this screen is on its way. What hangs for ten seconds holds nobody back. */
export const isSaving = (screen?: string) =>
  [...underway].some(one => one.screen === screen && Date.now() - one.since < 10_000)
