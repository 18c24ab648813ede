import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { askBeforeClosing } from '@/core/device/screen/pageClosing'
import { isSaving, useScreenKey } from '@/core/load/underway'
import { type Guard, guards, isGoingOnPurpose } from '@/navigation/navigate'

const guardsOf = (screen?: string) => [...guards].filter(one => one.screen === screen)

/**
 * While `when` holds, the user's ways out of the screen lead to `instead`, which may call `goOn` later. Nothing happens
 * while the screen saves something. A browser asks before it closes, unless the device keeps everything anyway:
 * `{ survivesClosing: true }`.
 */
export function useBeforeLeaving(when: boolean, instead: Guard['instead'], { survivesClosing = false } = {}) {
  const navigation = useNavigation()
  const screen = useScreenKey()
  const own = useRef<Guard>(undefined)
  const ask = useEffectEvent((goOn: () => void) => {
    if (!isSaving(screen)) instead(goOn)
  })
  usePreventRemove(when, ({ data }) => {
    // Several forms of a page may hold something: one question does for all, and one step back is enough.
    if (own.current !== guardsOf(screen).at(-1)) return
    const goOn = () => navigation.dispatch(data.action)
    if (isGoingOnPurpose()) goOn()
    else ask(goOn)
  })
  useEffect(() => {
    if (!when) return
    const guard = { screen, instead: ask, survivesClosing }
    own.current = guard
    guards.add(guard)
    return () => void guards.delete(guard)
  }, [when, screen])
  const asks = when && !survivesClosing
  useEffect(() => (asks ? askBeforeClosing() : undefined), [asks])
}

/** For ways that leave what is shown without leaving the screen: `askFirst(() => setId(next))` asks as leaving does. */
export function useAskFirst() {
  const screen = useScreenKey()
  return (goOn: () => void) => {
    const guard = guardsOf(screen).findLast(one => !one.survivesClosing)
    if (guard) guard.instead(goOn)
    else goOn()
  }
}
