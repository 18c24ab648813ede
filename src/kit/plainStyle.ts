import type { CSSProperties } from 'react'
import { StyleSheet } from 'react-native'

/** In a browser only: the toolkit's styles for a plain element, `<div {...plainStyle([styles.row, isOn && styles.on])} />`. */
export function plainStyle(styles: unknown[]) {
  const [className, style] = (StyleSheet as unknown as (styles: unknown[]) => [string, CSSProperties | null])(styles)
  return { className, style: style ?? undefined }
}
