import { useEffect, useRef, useState } from 'react'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { whenInSight } from '@/core/device/screen/whenInSight'

const shortest = 60_000

/**
 * For every web view. To gain memory the system ends its page, mostly while people look at another application, and
 * the view stays white for good. Another one takes its place: `<WebView key={drawing} {...endings} />`. `drawAnew` asks
 * for one at any time.
 */
export function useEndedPage() {
  const [drawing, setDrawing] = useState(0)
  const drawnAt = useRef(-shortest)
  // Whatever is ended while people are elsewhere was ended for its memory.
  useEffect(
    () =>
      onVisibilityChange(isVisible => {
        if (!isVisible) drawnAt.current = -shortest
      }),
    [],
  )
  // An iPhone also tells of a view that is taken away: counted from its own drawing, that changes nothing.
  const drawAnew = () => setDrawing(drawing + 1)
  const replace = () => {
    whenInSight(() => {
      // One that is too heavy for the phone would begin again without end.
      if (performance.now() - drawnAt.current < shortest) return
      drawnAt.current = performance.now()
      drawAnew()
    })
  }
  return { drawing, drawAnew, endings: { onContentProcessDidTerminate: replace, onRenderProcessGone: replace } }
}
