import type { ScrollViewInstance, ViewInstance } from 'react-native'

/** The list or page that scrolls around a view. */
export function scrollerOf(view: ViewInstance) {
  let box = view.parentElement
  while (box && !('scrollTo' in box)) box = box.parentElement
  return box as ScrollViewInstance | null
}
