import { pageOption } from './pageOption'

/**
 * For a piece that follows a finger and is no scroll view, as a web page may have them too. On an iPhone a swipe goes
 * back wherever it starts, and takes the finger from such a piece; while its screen has one, only a swipe from the edge
 * goes back.
 */
export const useOwnSwipe = pageOption({ fullScreenGestureEnabled: false }, { fullScreenGestureEnabled: true })
