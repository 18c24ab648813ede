import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Path, Svg } from '@/kit/icons/svgParts'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { TaskCounting } from '@/services/tasks/task'
import { slicesOf } from './reportRules'

const ring = 56
const labelHeight = 24

/** A ring of the statuses round the number of tasks. */
export function PieChart({ counting }: { counting: TaskCounting }) {
  const size = Math.min(220, useWindowDimensions().width * 0.6 - 20)
  const middle = size / 2
  const radius = middle - ring / 2
  const pointAt = (turn: number) => ({
    x: middle + radius * Math.sin(turn * 2 * Math.PI),
    y: middle - radius * Math.cos(turn * 2 * Math.PI),
  })
  // In two halves, since an arc that ends where it began is not drawn.
  const arc = (from: number, to: number) =>
    [from, (from + to) / 2, to]
      .map(pointAt)
      .map(({ x, y }, at) => `${at ? `A${radius} ${radius} 0 0 1` : 'M'} ${x} ${y}`)
      .join(' ')
  const slices = slicesOf(counting)
  const total = `${counting.sum ?? 0} công việc`
  const spoken = [total, ...slices.map(({ name = 'Khác', label }) => `${name} ${label}`)].join(', ')
  return (
    <View role="img" aria-label={`Biểu đồ: ${spoken}`} style={[commonStyle.center, { width: size, height: size }]}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size}>
          {!slices.length && <Path d={arc(0, 1)} fill="none" stroke={colors.background.secondary} strokeWidth={ring} />}
          {slices.map(({ status, color, from, to }) => (
            <Path key={status} d={arc(from, to)} fill="none" stroke={color} strokeWidth={ring} />
          ))}
        </Svg>
      </View>
      {slices.map(({ status, label, from, to }) => {
        const turn = (from + to) / 2
        const room = (to - from) * 2 * Math.PI * radius
        // In a narrow slice the label lies along the radius; in a sliver it would cover those beside it.
        if (room < 13) return null
        const rotate = `${room < ring ? (turn % 0.5) * 360 - 90 : 0}deg`
        const { x, y } = pointAt(turn)
        return (
          <View
            key={status}
            style={[styles.label, { left: x - ring / 2, top: y - labelHeight / 2, transform: [{ rotate }] }]}
          >
            <Text preset="App/Body/16 - Regular" color={colors.baseWhite} text={label} />
          </View>
        )
      })}
      <Text
        preset="App/Caption/12 - Semi Bold"
        style={{ maxWidth: size - 2 * ring - 4, textAlign: 'center' }}
        text={total}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  label: { ...commonStyle.center, position: 'absolute', width: ring, minHeight: labelHeight },
})
