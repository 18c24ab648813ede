import { isInSight, onVisibilityChange } from './appVisibility'

/** At once, or as soon as people come back to the application. The answer calls it off. */
export function whenInSight(act: () => void) {
  if (isInSight()) {
    act()
    return () => {}
  }
  const stop = onVisibilityChange(() => {
    stop()
    act()
  })
  return stop
}

/** For what people have to read: the time begins when they can see it. The answer calls it off. */
export function afterSeen(milliseconds: number, act: () => void) {
  let timer: ReturnType<typeof setTimeout>
  const stopWaiting = whenInSight(() => {
    timer = setTimeout(act, milliseconds)
  })
  return () => {
    stopWaiting()
    clearTimeout(timer)
  }
}

/** A pause that is over as soon as people leave the application. Timers stand still there; uploads go on. */
export const pauseInSight = (milliseconds: number) =>
  new Promise<void>(over => {
    const end = () => {
      stopListening()
      over()
    }
    const stopListening = onVisibilityChange(end)
    if (isInSight()) setTimeout(end, milliseconds)
    else end()
  })
