import { useEffect, useRef, useState } from 'react'
import { onVisibilityChange } from '@/core/device/screen/appVisibility'
import { whenInSight } from '@/core/device/screen/whenInSight'

const shortest = 60_000

/**
 * For every web view. To gain memory the system ends its page, mostly while people look at another application, and
 * the view stays white for good. Another one takes its place: `<WebView key={drawing} {...endings} />`.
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
  // An iPhone also tells it of a view that is taken away: counted from its own drawing, that changes nothing.
  const drawAnew = () => {
    whenInSight(() => {
      // One that is too heavy for the phone would begin again without end.
      if (performance.now() - drawnAt.current < shortest) return
      drawnAt.current = performance.now()
      setDrawing(drawing + 1)
    })
  }
  return { drawing, endings: { onContentProcessDidTerminate: drawAnew, onRenderProcessGone: drawAnew } }
}
