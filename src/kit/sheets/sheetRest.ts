export type RestRules = {
  windowHeight: number
  /** The user may pull the sheet up, too, and leave it in several places. */
  draggable?: boolean
  closeOnDragDown?: boolean
  /** Left in the lower half it closes instead of staying low. */
  bottomUp?: boolean
  /** It usually rests at this part of the window: 2 is the middle. */
  stack: number
  topOffSet?: number
  /** Where it was opened. */
  topFixed?: number
}

/**
 * What becomes of a sheet that a finger leaves with its top edge `top` points below the top of the window, after it
 * `moved` down so far. A number is its new top edge. While somebody types, no sheet asks: see `Sheet`.
 */
export function sheetRest(top: number, moved: number, rules: RestRules): number | 'fullHeight' | 'close' {
  const { windowHeight: height, draggable, stack, topOffSet = 0, topFixed = 0 } = rules
  if (draggable) {
    if (moved > 0 && rules.closeOnDragDown) return 'close'
    if (top < height / 4) return 'fullHeight'
    if (top > height / 2 && top < (height * 3) / 4) return rules.bottomUp ? 'close' : height / 1.2
    if (top > height / 2 + 200) return 'close'
    return height / stack
  }
  if (moved < 0) return top
  if (topOffSet && top > topOffSet) return 'close'
  return topFixed > 0 ? topFixed : height / stack
}
