import { type Point, unzoomed, zoomed } from './zoom'

/** Two fingers enlarge the first child of what scrolls, where the browser doesn't do it. */
export function zoomByFingers(scroller: HTMLElement) {
  const content = scroller.firstElementChild as HTMLElement
  /** Its corner is where it should be in the window: a browser scrolls by whole pixels, and the rest adds up. */
  let zoom = unzoomed
  let last: (Point & { span: number }) | undefined
  const follow = (event: TouchEvent) => {
    const [one, other] = event.touches
    const from = last
    last = one &&
      other && {
        x: (one.clientX + other.clientX) / 2,
        y: (one.clientY + other.clientY) / 2,
        span: Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY),
      }
    if (!last) return
    // A browser that has begun to scroll goes on, and moves the content itself.
    const isOurs = event.cancelable
    if (isOurs) event.preventDefault()
    const { left, top } = content.getBoundingClientRect()
    if (!from || !isOurs) zoom = { ...zoom, x: left, y: top }
    if (!from) return
    zoom = zoomed(zoom, last.span / from.span, from, isOurs ? last : from)
    content.style.transform = `scale(${zoom.scale})`
    scroller.scrollBy(left - zoom.x, top - zoom.y)
  }
  for (const event of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const)
    scroller.addEventListener(event, follow, { passive: false })
}
