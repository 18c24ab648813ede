import { type RefObject, useEffect } from 'react'
import type { ScrollViewInstance } from 'react-native'

/** A hand that presses moves a little, too. */
const slack = 5

/** Lets a mouse move a row that scrolls sideways. At the row's ends the wheel goes on to the page. */
export function useMouseScroll(ref: RefObject<ScrollViewInstance | null>) {
  useEffect(() => {
    const row = ref.current as unknown as HTMLElement
    let grip: { x: number; scrollLeft: number } | undefined
    let hasDragged = false

    const turn = (event: WheelEvent) => {
      if (event.ctrlKey || Math.abs(event.deltaX) >= Math.abs(event.deltaY)) return
      const before = row.scrollLeft
      row.scrollLeft += event.deltaY * (event.deltaMode === event.DOM_DELTA_PIXEL ? 1 : 20)
      if (row.scrollLeft !== before) event.preventDefault()
    }
    const take = (event: PointerEvent) => {
      if (event.pointerType !== 'mouse' || event.button !== 0) return
      grip = { x: event.clientX, scrollLeft: row.scrollLeft }
      addEventListener('pointermove', drag)
      addEventListener('pointerup', release)
    }
    const drag = ({ clientX }: PointerEvent) => {
      if (!grip) return
      hasDragged ||= Math.abs(clientX - grip.x) > slack && row.scrollWidth > row.clientWidth
      if (hasDragged) row.scrollLeft = grip.scrollLeft + grip.x - clientX
    }
    const release = () => {
      removeEventListener('pointermove', drag)
      removeEventListener('pointerup', release)
      // The click that ends a drag comes first.
      setTimeout(() => {
        hasDragged = false
      })
    }
    const pressNothing = (event: Event) => hasDragged && event.stopPropagation()
    const keepInPlace = (event: Event) => event.preventDefault()

    row.addEventListener('wheel', turn, { passive: false })
    row.addEventListener('pointerdown', take)
    row.addEventListener('click', pressNothing, true)
    row.addEventListener('selectstart', keepInPlace)
    row.addEventListener('dragstart', keepInPlace)
    return () => {
      release()
      row.removeEventListener('wheel', turn)
      row.removeEventListener('pointerdown', take)
      row.removeEventListener('click', pressNothing, true)
      row.removeEventListener('selectstart', keepInPlace)
      row.removeEventListener('dragstart', keepInPlace)
    }
  }, [])
}
