import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Labelled } from '../icons/Labelled'
import { Path, Svg } from '../icons/svgParts'
import { colors, commonStyle } from '../tokens'

type RingProps = {
  slices: { amount: number; color: string }[]
  size: number
  /** How thick the ring is. */
  thickness: number
  /** What a screen reader says in place of the picture. */
  label: string
  /** In the middle, and over the ring. */
  children?: ReactNode
}

/** The parts of a whole, from the top clockwise: `<Ring slices={slices} size={200} thickness={24} label="…">…</Ring>`. */
export function Ring({ slices, size, thickness, label, children }: RingProps) {
  const sum = slices.reduce((all, { amount }) => all + amount, 0)
  let before = 0
  return (
    <Labelled aria-label={label} style={[commonStyle.center, { width: size, height: size }]}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size}>
          {!sum && (
            <Path
              d={arc(size, thickness, 0, 1)}
              fill="none"
              stroke={colors.background.secondary}
              strokeWidth={thickness}
            />
          )}
          {slices.map(({ amount, color }, index) => {
            const from = before / sum
            before += amount
            if (!amount) return null
            const d = arc(size, thickness, from, before / sum)
            return <Path key={index} d={d} fill="none" stroke={color} strokeWidth={thickness} />
          })}
        </Svg>
      </View>
      {children}
    </Labelled>
  )
}

/** The middle of the ring, that part of a whole turn after its top. */
export function ringPoint(size: number, thickness: number, turn: number) {
  const radius = (size - thickness) / 2
  return {
    x: size / 2 + radius * Math.sin(turn * 2 * Math.PI),
    y: size / 2 - radius * Math.cos(turn * 2 * Math.PI),
  }
}

/** In two halves, since an arc that ends where it began is not drawn. */
function arc(size: number, thickness: number, from: number, to: number) {
  const radius = (size - thickness) / 2
  return [from, (from + to) / 2, to]
    .map(turn => ringPoint(size, thickness, turn))
    .map(({ x, y }, at) => `${at ? `A${radius} ${radius} 0 0 1` : 'M'} ${x} ${y}`)
    .join(' ')
}
