import { useLayoutEffect, useRef } from 'react'
import { type HostInstance, Modal, StyleSheet, View } from 'react-native'
import type { LayerProps } from './Layer'

const covers = new WeakMap<Element, number>()

/** Layers may close in any order: what lies under two of them is free when both are gone. */
function cover(part: Element, change: 1 | -1) {
  const count = (covers.get(part) ?? 0) + change
  covers.set(part, count)
  part.toggleAttribute('inert', count > 0)
}

export function Layer({ label, onClose, children }: LayerProps) {
  const content = useRef<HostInstance>(null)
  const opener = useRef(document.activeElement as HTMLElement | null).current
  useLayoutEffect(() => {
    const own = (content.current as unknown as Element).closest('body > *')
    const behind = [...document.body.children].filter(part => part !== own)
    for (const part of behind) cover(part, 1)
    return () => {
      for (const part of behind) cover(part, -1)
      // The toolkit loses its way back when a field inside took the focus at once.
      if (own?.contains(document.activeElement)) setTimeout(() => opener?.focus())
    }
  }, [])
  return (
    <Modal aria-label={label} transparent onRequestClose={onClose}>
      <View ref={content} style={StyleSheet.absoluteFill}>
        {children}
      </View>
    </Modal>
  )
}
