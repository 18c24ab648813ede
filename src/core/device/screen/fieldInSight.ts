import { type RefObject, useRef } from 'react'
import {
  Keyboard,
  Platform,
  type ScrollViewInstance,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
} from 'react-native'

type Part = { tagName: string; parentElement: Part | null }

const isPage = (node: object): node is ScrollViewInstance => 'scrollTo' in node
/** What a sheet is drawn in. The page from which it was opened, beneath it, stays as it is. */
const isLayer = ({ tagName }: Part) => tagName.endsWith('FullWindowOverlay')
const isInLayer = (node: Part | null): boolean => !!node && (isLayer(node) || isInLayer(node.parentElement))
const room = 12
const lineHeight = 24

/** Scrolls the page in which somebody types, never back. Both distances are those from the edges of what it shows. */
function scrollPage(distanceOf: (belowEnd: number, fromTop: number, shown: number) => number, animated: boolean) {
  const field = TextInput.State.currentlyFocusedInput()
  for (let node = field?.parentElement; field && node && !isLayer(node); node = node.parentElement) {
    if (!isPage(node) || node.scrollHeight <= node.clientHeight) continue
    const [page, wanted] = [node.getBoundingClientRect(), field.getBoundingClientRect()]
    // Most pages end at the keyboard. Some, as the home, run on under it. No sheet does, and while it rises its place is
    // that from which it came.
    const keyboardTop = isInLayer(node) ? undefined : Keyboard.metrics()?.screenY
    const end = Math.min(page.bottom, keyboardTop ?? page.bottom)
    const distance = distanceOf(wanted.bottom + room - end, wanted.top - page.top, end - page.top)
    if (distance > 0) node.scrollTo({ y: node.scrollTop + distance, animated })
    return
  }
}

/** How far below the top of a field a finger has just put the caret. */
let touched = 0

/** An iPhone leaves a field where it is when the keyboard comes up over it. Android and browsers show it by themselves. */
export function keepFieldInSight() {
  if (Platform.OS !== 'ios') return
  const { remove } = Keyboard.addListener('keyboardDidShow', () => {
    // Of a field that is higher than the page, the line that was touched is what counts, or else its beginning.
    const ofLine = touched + lineHeight
    touched = 0
    scrollPage((belowEnd, fromTop, shown) => Math.min(belowEnd, fromTop + Math.max(0, ofLine - shown)), true)
  })
  return remove
}

/** Nor does it follow a field that grows with its text. These are the field's own properties. */
export function useGrowth(field: RefObject<TextInputInstance | null>): TextInputProps | undefined {
  const height = useRef(0)
  if (Platform.OS !== 'ios') return
  return {
    onTouchStart({ nativeEvent }) {
      touched = nativeEvent.locationY
    },
    onLayout({ nativeEvent: { layout } }) {
      const growth = height.current && layout.height - height.current
      height.current = layout.height
      // The caret may stand in the middle of the text: the page moves no further than the lines below it.
      if (growth > 0 && field.current?.isFocused()) scrollPage(belowEnd => Math.min(belowEnd, growth), false)
    },
  }
}
