import type { ReactNode } from 'react'
import type { PressableProps } from '../../buttons/Pressable'
import type { Slot } from './drag'

export type Key = string | number

/** For the `Pressable` or `Row` by which a row is taken. */
export type Grip = Pick<
  PressableProps,
  'onLongPress' | 'delayLongPress' | 'accessibilityActions' | 'onAccessibilityAction'
>

/** What the rows of one list share. */
export type Order = {
  slots: Set<Slot>
  /** The row in the air. Its cell may leave the window of drawn rows and come back meanwhile. */
  lifted?: Key
  move: (key: Key, to: number) => void
  /** Ends a drag without moving anything. */
  abandon?: () => void
}

export type CellProps = {
  order: Order
  id: Key
  index: number
  name: string
  isLast: boolean
  children: (grip: Grip) => ReactNode
}

export const holdTime = 350

export const stepsOf = (index: number, isLast: boolean) =>
  [
    { name: 'moveUp', label: 'Chuyển lên', to: index - 1 },
    { name: 'moveDown', label: 'Chuyển xuống', to: index + 1 },
  ].filter(({ to }) => (to < index ? to >= 0 : !isLast))
