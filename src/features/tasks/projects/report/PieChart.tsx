import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { Ring, ringPoint } from '@/kit/page/Ring'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { TaskCounting } from '@/services/tasks/task'
import { slicesOf } from './reportRules'

const ring = 56
const labelHeight = 24

/** A ring of the statuses round the number of tasks. */
export function PieChart({ counting }: { counting: TaskCounting }) {
  const size = Math.min(220, useWindowDimensions().width * 0.6 - 20)
  const round = Math.PI * (size - ring)
  const slices = slicesOf(counting)
  const total = `${counting.sum ?? 0} công việc`
  const spoken = [total, ...slices.map(({ name = 'Khác', label }) => `${name} ${label}`)].join(', ')
  return (
    <Ring
      size={size}
      thickness={ring}
      label={`Biểu đồ: ${spoken}`}
      slices={slices.map(({ color, from, to }) => ({ amount: to - from, color }))}
    >
      {slices.map(({ status, label, from, to }) => {
        const turn = (from + to) / 2
        const room = (to - from) * round
        // In a narrow slice the label lies along the radius; in a sliver it would cover those beside it.
        if (room < 13) return null
        const rotate = `${room < ring ? (turn % 0.5) * 360 - 90 : 0}deg`
        const { x, y } = ringPoint(size, ring, turn)
        return (
          <View
            key={status}
            style={[styles.label, { left: x - ring / 2, top: y - labelHeight / 2, transform: [{ rotate }] }]}
          >
            <Text maxFontSizeMultiplier={1.1} preset="App/Body/16 - Regular" color={colors.baseWhite} text={label} />
          </View>
        )
      })}
      <Text
        preset="App/Caption/12 - Semi Bold"
        style={{ maxWidth: size - 2 * ring - 4, textAlign: 'center' }}
        text={total}
      />
    </Ring>
  )
}

const styles = StyleSheet.create({
  label: { ...commonStyle.center, position: 'absolute', width: ring, minHeight: labelHeight },
})
