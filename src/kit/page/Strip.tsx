import { type Ref, useImperativeHandle, useRef } from 'react'
import { ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native'
import { useMouseScroll } from './useMouseScroll'

/** A row that scrolls sideways: by finger, and in a browser also by a plain wheel or by dragging. */
export function Strip({ ref, ...rest }: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const row = useRef<ScrollViewInstance>(null)
  useImperativeHandle(ref, () => row.current!, [])
  useMouseScroll(row)
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...rest}
    />
  )
}
