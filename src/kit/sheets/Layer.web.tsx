import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { StyleSheet, View } from 'react-native'
import type { LayerProps } from './Layer'

const covers = new WeakMap<Element, number>()

/** Layers may close in any order: what lies under two of them is free when both are gone. */
function cover(part: Element, change: 1 | -1) {
  const count = (covers.get(part) ?? 0) + change
  covers.set(part, count)
  part.toggleAttribute('inert', count > 0)
  part.querySelector(':scope > [aria-modal]')?.setAttribute('role', count ? 'none' : 'dialog')
}

/** The toolkit's `Modal` is drawn three times and tries the focus on every part before a sheet can begin to move. */
export function Layer({ label, onClose, isAside, children }: LayerProps) {
  const layer = useRef<HTMLDivElement>(null)
  // Made while drawing, so that a layer within a layer stands after it.
  const [host] = useState(() => document.body.appendChild(document.createElement('div')))
  const opener = useRef(document.activeElement as HTMLElement | null).current
  const close = useEffectEvent(onClose)
  useLayoutEffect(() => {
    if (isAside) {
      // Not `display`, which would take its lists back to their first row.
      host.style.visibility = 'hidden'
      cover(host, 1)
      return () => {
        host.style.visibility = ''
        cover(host, -1)
      }
    }
    const own = layer.current!
    const parts = [...document.body.children]
    const behind = parts.slice(0, parts.indexOf(host))
    for (const part of behind) cover(part, 1)
    if (!own.contains(document.activeElement)) own.focus({ preventScroll: true })

    const closeOnEscape = (event: KeyboardEvent) => {
      // The app lock may stand over it.
      if (event.key !== 'Escape' || [...document.querySelectorAll('[aria-modal=true]')].at(-1) !== own) return
      event.stopImmediatePropagation()
      close()
    }
    document.addEventListener('keyup', closeOnEscape)
    return () => {
      document.removeEventListener('keyup', closeOnEscape)
      for (const part of behind) cover(part, -1)
      // Unless a field that came as the layer went has taken the focus.
      const giveBack = () => document.activeElement?.matches('input, textarea') || opener?.focus()
      if (own.contains(document.activeElement)) setTimeout(giveBack)
    }
  }, [isAside])
  // Last, since what is taken off the page has lost the focus.
  useLayoutEffect(() => () => host.remove(), [])
  return createPortal(
    <div ref={layer} role="dialog" aria-modal={!isAside} aria-label={label} tabIndex={-1} style={overPage}>
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </div>,
    host,
  )
}

const overPage = { position: 'fixed', inset: 0, zIndex: 9999, outline: 'none' } as const
