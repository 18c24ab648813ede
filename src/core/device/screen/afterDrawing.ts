import { Platform } from 'react-native'

/**
 * For scrolling to what has just been drawn. A phone's page has its new length only in the next frame, and Android
 * scrolls before it takes in what was drawn at the same time.
 */
export const afterDrawing = (work: () => void) =>
  requestAnimationFrame(Platform.OS === 'android' ? () => requestAnimationFrame(work) : work)
