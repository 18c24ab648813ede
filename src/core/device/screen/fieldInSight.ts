import { Keyboard, Platform, type ScrollViewInstance, TextInput } from 'react-native'

const isPage = (node: object): node is ScrollViewInstance => 'scrollTo' in node
/** What a sheet is drawn in. The page from which it was opened, beneath it, stays as it is. */
const isLayer = ({ tagName }: { tagName: string }) => tagName.endsWith('FullWindowOverlay')
const room = 12

/** An iPhone leaves a field where it is when the keyboard comes up over it. Android and browsers show it by themselves. */
export function keepFieldInSight() {
  if (Platform.OS !== 'ios') return
  const { remove } = Keyboard.addListener('keyboardDidShow', () => {
    const field = TextInput.State.currentlyFocusedInput()
    for (let node = field?.parentElement; field && node && !isLayer(node); node = node.parentElement) {
      if (!isPage(node) || node.scrollHeight <= node.clientHeight) continue
      const [shown, wanted] = [node.getBoundingClientRect(), field.getBoundingClientRect()]
      // Of a field that is higher than the page, its beginning is what counts.
      const hidden = Math.min(wanted.bottom + room - shown.bottom, wanted.top - shown.top)
      if (hidden > 0) node.scrollTo({ y: node.scrollTop + hidden })
      return
    }
  })
  return remove
}
