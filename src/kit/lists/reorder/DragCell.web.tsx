import { type CSSProperties, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import type { GestureResponderEvent } from 'react-native'
import { scrollerOf } from '../../page/scrollerOf.web'
import { colors, fontFamily } from '../../tokens'
import { type CellProps, type Grip, holdTime, type Key, type Order, stepsOf } from './cell'
import { beginDrag, type Slot } from './drag'

/** The lifted row lies over the whole document, so the list needs no frame. */
export const DragArea = ({ children }: { fills?: boolean; children: ReactNode }) => children

export function DragCell({ order, id, index, name, isLast, children }: CellProps) {
  const outer = useRef<HTMLDivElement>(null)
  const inner = useRef<HTMLDivElement>(null)
  const [slot] = useState<Slot>({
    index,
    place: () => outer.current?.getBoundingClientRect(),
    shift: by =>
      Object.assign(inner.current!.style, { transition: 'transform 150ms', transform: `translateY(${by}px)` }),
  })
  slot.index = index
  useLayoutEffect(() => {
    const row = inner.current!
    if (order.lifted === id) row.style.opacity = '0'
    // A browser lets a touch be kept from scrolling only where somebody listened before it began.
    const keepStill = (event: Event) => order.lifted !== undefined && event.cancelable && event.preventDefault()
    row.addEventListener('touchmove', keepStill, { passive: false })
    order.slots.add(slot)
    rowOf.set(slot, row)
    return () => void order.slots.delete(slot)
  }, [])
  const [grip] = useState<Grip>({ delayLongPress: holdTime, onLongPress: event => lift(order, id, slot, event) })
  return (
    <div ref={outer} style={cell}>
      <div ref={inner}>{children(grip)}</div>
      {stepsOf(index, isLast).map(({ label, to }) => (
        <Step key={label} label={label} name={name} onPress={() => flushSync(() => order.move(id, to))} />
      ))}
    </div>
  )
}

/** For screen readers and the keyboard: it shows while it has the focus. */
function Step({ label, name, onPress }: { label: string; name: string; onPress: () => void }) {
  const [isFocused, setIsFocused] = useState(false)
  return (
    <button
      type="button"
      aria-label={`${label}: ${name}`}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      onClick={({ currentTarget: button }) => {
        const row = button.parentElement!
        onPress()
        // An element loses the focus when it is moved, and at an end of the list this one is gone.
        ;(button.isConnected ? button : row.querySelector<HTMLElement>(':scope > button'))?.focus()
      }}
      style={isFocused ? shownStep : hiddenStep}
    >
      {isFocused && label}
    </button>
  )
}

const rowOf = new WeakMap<Slot, HTMLElement>()

function lift(order: Order, id: Key, held: Slot, { nativeEvent: press }: GestureResponderEvent) {
  const row = rowOf.get(held)!
  // A key can be held down too.
  if (order.lifted !== undefined || press.pageY === undefined) return
  const { top, left, width } = held.place() as DOMRect
  const scroller = scrollerOf(row)

  const copy = row.cloneNode(true) as HTMLElement
  // The row is dimmed under the finger.
  for (const part of copy.querySelectorAll<HTMLElement>('[role=button]')) part.style.opacity = '1'
  const carry = (to: number) => {
    copy.style.transform = `translateY(${to}px)`
  }
  Object.assign(copy.style, liftedRow, { left: `${left}px`, width: `${width}px` })
  carry(top)
  // It takes the mouse too, so that letting go is no click on a row.
  const cover = document.body.appendChild(document.createElement('div'))
  Object.assign(cover.style, coverStyle)
  cover.setAttribute('aria-hidden', 'true')
  cover.append(copy)
  row.style.opacity = '0'
  order.lifted = id

  const drag = beginDrag(held, order.slots, press.pageY - scrollY, {
    view: scroller.getBoundingClientRect(),
    scrollBy: distance => {
      scroller.scrollTop += distance
    },
    carry,
  })
  const listening = new AbortController()
  const finish = (isDropped: boolean) => {
    const to = drag.end()
    listening.abort()
    order.lifted = order.abandon = undefined
    cover.remove()
    for (const slot of order.slots) rowOf.get(slot)!.removeAttribute('style')
    if (isDropped) keepingPlace(scroller, () => order.move(id, to))
  }
  order.abandon = () => finish(false)
  const on = <Happening extends Event>(target: EventTarget, name: string, listener: (event: Happening) => void) =>
    target.addEventListener(name, listener as EventListener, { signal: listening.signal, passive: false })

  // A touch stays with the element on which it began, also when that has left the document.
  const touched = press.target as unknown as EventTarget
  on<TouchEvent>(touched, 'touchmove', event => {
    // Or the list would take it for a pull.
    event.stopPropagation()
    if (event.cancelable) event.preventDefault()
    drag.follow(event.targetTouches[0]?.clientY ?? event.changedTouches[0]!.clientY)
  })
  on(touched, 'touchend', event => {
    if (event.cancelable) event.preventDefault()
    finish(true)
  })
  on(touched, 'touchcancel', order.abandon)
  on<MouseEvent>(window, 'mousemove', ({ clientY }) => drag.follow(clientY))
  on(window, 'mouseup', () => finish(true))
  on(window, 'blur', order.abandon)
  on(window, 'contextmenu', event => event.preventDefault())
  on<KeyboardEvent>(window, 'keydown', ({ key }) => key === 'Escape' && finish(false))
}

/** The browser would scroll after whichever row it takes for the reader's place. */
function keepingPlace(scroller: HTMLElement, change: () => void) {
  const { scrollTop } = scroller
  flushSync(change)
  scroller.scrollTop = scrollTop
}

const cell = { position: 'relative', userSelect: 'none', WebkitUserSelect: 'none', WebkitTouchCallout: 'none' } as const
const coverStyle = { position: 'fixed', inset: '0', zIndex: '1000', cursor: 'grabbing', userSelect: 'none' }
const liftedRow = {
  position: 'absolute',
  top: '0',
  pointerEvents: 'none',
  willChange: 'transform',
  background: colors.background.primary,
  boxShadow: '0 4px 16px #02133740',
}
const step: CSSProperties = { position: 'absolute', top: 4, right: 16, border: 0 }
const hiddenStep: CSSProperties = { ...step, width: 1, height: 1, padding: 0, background: 'none' }
const shownStep: CSSProperties = {
  ...step,
  minHeight: 44,
  padding: '0 16px',
  borderRadius: 22,
  font: `600 14px ${fontFamily}`,
  color: colors.baseWhite,
  background: colors.blue,
}
