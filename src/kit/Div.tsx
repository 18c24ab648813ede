/*
 * Turns short properties into a style and passes the others on to the box. One table drives both
 * the types and the sorting at run time, so a new short name needs just an entry there. Both
 * getStyle and Div go through split.
 */
import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { Pressable, type PressableProps } from './buttons/Pressable'

/**
 * Keys are what callers write, values the style keys they become. The literal types kept by "as
 * const" are what ShortProps looks up in ViewStyle.
 */
const styleNames = {
  flexDir: 'flexDirection',
  flexWrap: 'flexWrap',
  flexShrink: 'flexShrink',
  flexGrow: 'flexGrow',
  flex: 'flex',
  alignItems: 'alignItems',
  justifyContent: 'justifyContent',
  h: 'height',
  w: 'width',
  minH: 'minHeight',
  minW: 'minWidth',
  g: 'gap',
  p: 'padding',
  pt: 'paddingTop',
  pr: 'paddingRight',
  pb: 'paddingBottom',
  pl: 'paddingLeft',
  px: 'paddingHorizontal',
  py: 'paddingVertical',
  ps: 'paddingStart',
  m: 'margin',
  mt: 'marginTop',
  mr: 'marginRight',
  mb: 'marginBottom',
  ml: 'marginLeft',
  mx: 'marginHorizontal',
  my: 'marginVertical',
  ms: 'marginStart',
  bg: 'backgroundColor',
  rounded: 'borderRadius',
  roundedTopLeft: 'borderTopLeftRadius',
  roundedTopRight: 'borderTopRightRadius',
  roundedBottomLeft: 'borderBottomLeftRadius',
  roundedBottomRight: 'borderBottomRightRadius',
  borderColor: 'borderColor',
  borderTopColor: 'borderTopColor',
  borderRightColor: 'borderRightColor',
  borderBottomColor: 'borderBottomColor',
  borderLeftColor: 'borderLeftColor',
  borderWidth: 'borderWidth',
  borderTopWidth: 'borderTopWidth',
  borderRightWidth: 'borderRightWidth',
  borderBottomWidth: 'borderBottomWidth',
  borderLeftWidth: 'borderLeftWidth',
  borderEndWidth: 'borderEndWidth',
  borderStyle: 'borderStyle',
  position: 'position',
  top: 'top',
  right: 'right',
  bottom: 'bottom',
  left: 'left',
  zIndex: 'zIndex',
  opacity: 'opacity',
  overflow: 'overflow',
  shadow: 'shadow',
  shadowColor: 'shadowColor',
} as const

type Names = typeof styleNames
/**
 * A short name takes the type of its style key; where ViewStyle has no such key, it takes
 * anything.
 */
type ShortProps = {
  [Name in keyof Names]?: Names[Name] extends keyof ViewStyle ? ViewStyle[Names[Name]] : unknown
}
export type DivProps = ShortProps & Omit<PressableProps, 'children'> & { row?: boolean; children?: ReactNode }

/**
 * Looks at own keys only, so an inherited name such as "toString" doesn't count as short.
 */
const isShort = (name: string): name is keyof Names => Object.hasOwn(styleNames, name)

/**
 * Sorts the properties into two objects: row, g 8, p 16 and a testID give div { position:
 * 'relative', gap: 8, padding: 16, flexDirection: 'row' } and rest { testID }.
 */
function split({ row, ...props }: DivProps) {
  const div: Record<string, unknown> = { position: 'relative' }
  const rest: Record<string, unknown> = {}
  for (const [name, value] of Object.entries(props)) {
    if (!isShort(name)) rest[name] = value
    else if (value !== undefined) div[styleNames[name]] = value
  }
  // Set after the loop, so row wins over flexDir.
  if (row) div.flexDirection = 'row'
  return { div: div as ViewStyle, rest }
}

/** The style that the short properties stand for. */
export const getStyle = (props: DivProps) => ({ div: split(props).div })

/** A box whose short properties stand for its style: `<Div row g={8} p={16}>`. With `onPress` it can be pressed. */
export function Div({ style, ...props }: DivProps) {
  const { div, rest } = split(props)
  const Box = props.onPress ? Pressable : View
  // The caller's style comes last and wins over the short properties.
  return <Box {...rest} style={[div, style]} />
}
