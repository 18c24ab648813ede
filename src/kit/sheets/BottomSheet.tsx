import { isValidElement, type ReactNode, type Ref, useState } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { dimensions } from '../tokens'
import { useInsets } from '../useInsets'
import { BottomSheetContent, type BottomSheetContentProps } from './BottomSheetContent'
import { BottomSheetFooter, type BottomSheetFooterProps } from './BottomSheetFooter'
import { Sheet } from './Sheet'
import { sheetRest } from './sheetRest'
import { type SheetHandle, useSheetHandle } from './useSheetHandle'

export type BottomSheetProps = BottomSheetContentProps &
  BottomSheetFooterProps & {
    ref?: Ref<SheetHandle>
    title?: ReactNode
    /** In place of the buttons; an empty element for none. */
    footer?: ReactNode
    /** The sheet waits for it before it rises. */
    onOpen?: () => unknown
    onClose?: () => void
    /** It can be pulled up, too, and left in several places. */
    draggable?: boolean
    draggableSign?: boolean
    closeOnDragDown?: boolean
    bottomUp?: boolean
    stack?: number
    topOffSet?: number
    fullHeightTop?: number
    /** A tap outside doesn't close it. */
    preventTouchOver?: boolean
    /** The content reaches from edge to edge. */
    preventDefault?: boolean
    style?: StyleProp<ViewStyle>
    // Passed by many screens without any effect: every sheet makes room for the keyboard and shows toasts.
    fullHeightWithKeyboard?: boolean
    hideToast?: boolean
    lazyClose?: number
  }

const { windowHeight, statusBarHeight } = dimensions

/** Opened by `ref.current.onShow()`. What stops and rests where is in `sheetRest`. New screens are better off with `Sheet`. */
export function BottomSheet({
  ref,
  title,
  footer,
  onOpen,
  onClose,
  draggable = true,
  draggableSign = true,
  closeOnDragDown,
  bottomUp,
  stack = 2,
  topOffSet,
  fullHeightTop = statusBarHeight,
  preventTouchOver,
  preventDefault,
  style,
  ...content
}: BottomSheetProps) {
  const insets = useInsets()
  const { paddingHorizontal = preventDefault ? 0 : 16, ...look } = StyleSheet.flatten(style) ?? {}
  const [topFixed, setTopFixed] = useState(0)
  const [top, setTop] = useState(0)
  // It outlives the content, as what the screen has found for it does.
  const [searchText, setSearchText] = useState('')
  const { hide, sheet } = useSheetHandle(ref, {
    onOpen,
    onClose,
    onShow: asked => {
      const target = asked === undefined ? topOffSet || windowHeight / stack : asked - insets.bottom
      setTopFixed(target)
      setTop(target)
    },
  })
  return (
    <Sheet
      {...sheet}
      onPressOutside={preventTouchOver ? () => {} : undefined}
      title={title}
      hasHandle={draggableSign}
      height={windowHeight - top}
      canRise={draggable}
      onPull={({ height, moved }) => {
        const rules = { windowHeight, draggable, closeOnDragDown, bottomUp, stack, topOffSet, topFixed }
        const rest = sheetRest(windowHeight - height, moved, rules)
        if (rest === 'close') hide()
        else setTop(rest === 'fullHeight' ? fullHeightTop : rest)
      }}
      style={look}
    >
      <BottomSheetContent
        {...content}
        searchText={searchText}
        setSearchText={setSearchText}
        style={{ paddingHorizontal }}
      />
      {isValidElement(footer) ? footer : <BottomSheetFooter {...content} onClose={hide} />}
    </Sheet>
  )
}
