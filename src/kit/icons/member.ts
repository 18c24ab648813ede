import type { ReactElement } from 'react'
import type { ColorValue } from 'react-native'
import type { Size } from './picture'

/** What a screen hands to a member of an older icon set; what the member doesn't read is ignored. */
export type IconProps = Readonly<{ size?: Size | null; color?: ColorValue | null; [flag: string]: unknown }>

/**
 * A member of an older set. Screens place it as an element and call it as a function: with properties, with a size,
 * with a size and a colour, with a colour alone or with nothing. So there are no hooks in it.
 */
export type Member = (props?: IconProps | Size, colour?: ColorValue) => ReactElement

export const member =
  (draw: (props: IconProps) => ReactElement): Member =>
  (first, colour) => {
    if (typeof first === 'object') return draw(first ?? {})
    return draw(Number.isNaN(Number(first ?? 0)) ? { color: first } : { size: first, color: colour })
  }

/** A value, or how to find it in the properties. */
export type Read<T> = T | ((props: IconProps) => T)

export const read = <T>(value: Read<T>, props: IconProps) =>
  typeof value === 'function' ? (value as (props: IconProps) => T)(props) : value

type Reader = {
  (name: 'color', otherwise?: ColorValue): (props: IconProps) => ColorValue
  (name: string, otherwise?: Size): (props: IconProps) => Size
}

const reader = (choose: (value: unknown, otherwise: unknown) => unknown) =>
  ((name, otherwise) => props => choose(props[name], otherwise)) as Reader

/** The property, unless it is missing or empty: no text, 0, false. So most members do. */
export const given = reader((value, otherwise) => value || otherwise)
/** The property, unless it is missing or null. */
export const notNull = reader((value, otherwise) => value ?? otherwise)
/** The property, unless it is missing. */
export const notAbsent = reader((value, otherwise) => (value === undefined ? otherwise : value))
