import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useEffectEvent, useInsertionEffect } from 'react'
import { Platform } from 'react-native'
import { askBeforeClosing } from '@/core/device/screen/pageClosing'
import { isSaving, useScreenKey } from '@/core/load/underway'
import { useHeldStill } from '@/core/load/useRenewal'
import { type Guard, guards, isGoingOnPurpose } from '@/navigation/navigate'
import { useOwnSwipe } from './useOwnSwipe'

const guardsOf = (screen?: string) => [...guards].filter(one => one.screen === screen)

/**
 * While `when` holds, the user's ways out of the screen lead to `instead`, which may call `goOn` later. Nothing happens
 * while the screen saves something. A browser asks before it closes, unless the device keeps everything anyway:
 * `{ survivesClosing: true }`. `holdsStill: false`: what loads anew leaves it alone, as a comment under its record. So
 * does a search, or whatever else survives.
 */
export function useBeforeLeaving(
  when: boolean,
  instead: Guard['instead'],
  { survivesClosing = false, holdsStill = !survivesClosing }: { survivesClosing?: boolean; holdsStill?: boolean } = {},
) {
  const navigation = useNavigation()
  const screen = useScreenKey()
  const ask = useEffectEvent((goOn: () => void) => {
    if (!isSaving(screen)) instead(goOn)
  })
  // By this an iPhone's swipe knows that it may not take the page away. Before iOS 26 only one from the edge heeds it:
  // the others take the page away first and bring it back afterwards.
  usePreventRemove(when, () => {})
  useHeldStill(when && holdsStill)
  useOwnSwipe(when && !(Number.parseInt(`${Platform.Version}`, 10) >= 26))
  // While a sheet stands aside, its other effects are ended; what was typed into it still has to be asked for.
  useInsertionEffect(() => {
    if (!when) return
    const guard = { screen, instead: ask, survivesClosing }
    guards.add(guard)
    const stops = [
      () => guards.delete(guard),
      navigation.addListener('beforeRemove', event => {
        event.preventDefault()
        // Several forms of a page may hold something: one question does for all, and one step back is enough.
        if (guard !== guardsOf(screen).at(-1)) return
        const goOn = () => navigation.dispatch(event.data.action)
        if (isGoingOnPurpose()) return goOn()
        // A step back means the screen in front, which may be another one by the time of the answer.
        const wasInFront = navigation.isFocused()
        ask(() => (!wasInFront || navigation.isFocused()) && goOn())
      }),
      survivesClosing ? () => {} : askBeforeClosing(),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [when, screen])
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
