import { createContext, use } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { plainStyle } from './plainStyle'

/** Within a text, views and other texts flow with the words. */
export const IsInText = createContext(false)

/**
 * What a browser draws for a `View` that only has a style: one element, without the toolkit's readiness for touches
 * and measuring. Nobody writes it; `scripts/plainViews.cjs` puts it in.
 */
export function PlainView({ style, ...rest }: Pick<ViewProps, 'style' | 'children' | 'aria-hidden'>) {
  return use(IsInText) ? <View {...rest} style={style} /> : <div {...rest} {...plainStyle([styles.box$raw, style])} />
}

const styles = StyleSheet.create({
  box$raw: {
    alignContent: 'flex-start',
    alignItems: 'stretch',
    border: '0 solid black',
    boxSizing: 'border-box',
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    minHeight: 0,
    minWidth: 0,
    position: 'relative',
    zIndex: 0,
  } as object,
})
