import type { RefObject } from 'react'
import type { ScrollViewInstance } from 'react-native'

/** Phones scroll sideways by themselves. */
export function useMouseScroll(_row: RefObject<ScrollViewInstance | null>) {}
