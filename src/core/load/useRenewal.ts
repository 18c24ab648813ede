import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent, useInsertionEffect, useRef, useState } from 'react'
import { onAbsence } from '../device/screen/absence'
import { isLost, ServiceFailure } from './result'
import { useScreenKey } from './underway'

/** Whoever looks elsewhere for less hasn't been away. */
const shortLook = 60_000

const held = new Set<{ screen?: string }>()

/** What belongs to no screen, as a question over the application, holds all of them. */
const isHeldStill = (screen?: string) => [...held].some(one => !one.screen || one.screen === screen)

/** As long as a question is open, rows are ticked or something is typed, people go on with what they have read. */
export function useHeldStill(isHeld = true) {
  const screen = useScreenKey()
  useInsertionEffect(() => {
    if (!isHeld) return
    const own = { screen }
    held.add(own)
    return () => void held.delete(own)
  }, [screen, isHeld])
}

let isRenewing = false

/** Whether what begins right now has been asked for by nobody: people have only come back. */
export const isRenewal = () => isRenewing

let vain = 0

/** Without an answer, or under a question that was opened meanwhile, a renewal leaves what is there as it was. */
export function isInVain(isUnasked: boolean, screen?: string, caught?: unknown) {
  // By then the question to sign in again may stand over the page, which has to load once it is answered.
  const isSignedOut = caught instanceof ServiceFailure && caught.status === 401
  const isIdle = isLost(caught) || (isUnasked && !isSignedOut && isHeldStill(screen))
  if (isIdle) vain++
  return isUnasked && isIdle
}

/** For a load that begins only later, as after a drawing. */
export function asRenewal<Result>(load: () => Result) {
  isRenewing = true
  try {
    return load()
  } finally {
    isRenewing = false
  }
}

/**
 * Loads again once people have come back to the application and see this screen, but never what is held still: that
 * waits for the next time, and so does what came in vain. Whatever can be pulled down has it from `Refresh`. Gives, as a
 * state, whether it is on its way unseen: no longer once somebody pulls.
 */
export function useRenewal(load: (() => unknown) | undefined) {
  const screen = useScreenKey()
  const navigation = useContext(NavigationContext)
  const isDue = useRef(false)
  const known = useRef(vain)
  const unseen = useState(false)
  const [, setIsUnseen] = unseen
  const renew = useEffectEvent(async () => {
    if (!load || !isDue.current || isHeldStill(screen) || navigation?.isFocused() === false) return
    isDue.current = false
    known.current = vain
    setIsUnseen(true)
    await asRenewal(load)
    setIsUnseen(false)
  })
  useEffect(() => navigation?.addListener('focus', () => renew()), [navigation])
  useEffect(
    () =>
      onAbsence((isAway, leftAt) => {
        if (isAway) return
        // Who lacked the connection may have switched it on.
        isDue.current ||= vain > known.current || Date.now() - leftAt >= shortLook
        renew()
      }),
    [],
  )
  return unseen
}
