/*
 * Draws values as columns that grow from the bottom, with an average line over them on request.
 * barScale turns the values into heights; BarChart hands one to each Column and the average's
 * position to AverageLine, and both animate through grow. A column grows anew when its height
 * changes, while the line plays its entrance once, on mounting.
 */
import { useEffect, useRef } from 'react'
import { Animated, Easing, StyleSheet, View } from 'react-native'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { barScale } from './barScale'

type BarChartProps = {
  width: number
  height: number
  data: { label: string; value: number }[]
  /**
   * The line is also left out when the average is 0, as with an empty list.
   */
  isAverageLine?: boolean
  averageLineColor?: string
  /** Columns past the end of the list take its last colour. */
  barColors: string[]
  formatAverage?: (average: number) => string
}

const orange = '#FF9500'
/**
 * The label stands inside the column's height, so Column takes this off the bar.
 */
const labelHeight = 20
const easing = Easing.bezier(0.42, 0, 1, 1)
/**
 * The native driver cannot animate width or height, so it stays off.
 */
const grow = (value: Animated.Value, toValue: number, delay: number, duration = 300) =>
  Animated.timing(value, { toValue, delay, duration, easing, useNativeDriver: false }).start()

/** A few values side by side: `<BarChart width={328} height={160} data={months} barColors={['#2979FF']} isAverageLine />`. */
export function BarChart({
  width,
  height,
  data,
  isAverageLine,
  averageLineColor = orange,
  barColors,
  formatAverage = String,
}: BarChartProps) {
  // For the values 100 and 50 in a height of 200, heights are 200 and 100 and the average is 75,
  // which puts the line at 75 / 100 * 200 = 150.
  const { valueMax, average, heights } = barScale(
    data.map(({ value }) => value),
    height,
  )
  // An average above 0 means that some value is above 0, so the division by valueMax is never by 0
  // here. The columns are 24 narrower than the chart and aligned right, which leaves a strip at
  // the left where the average's tag begins.
  return (
    <View style={[styles.chart, { width, height }]}>
      {isAverageLine && average > 0 && (
        <AverageLine text={formatAverage(average)} bottom={(average / valueMax) * height} color={averageLineColor} />
      )}
      <View style={[styles.bars, { width: width - 24, height }]}>
        {data.map(({ label }, index) => (
          <Column
            key={index}
            label={label}
            heightColumn={heights[index]!}
            columColor={barColors[index] ?? barColors.at(-1)}
          />
        ))}
      </View>
    </View>
  )
}

function Column({ label, heightColumn, columColor }: { label: string; heightColumn: number; columColor?: string }) {
  // The ref keeps one Animated.Value over all renders; a new one each time would lose the running
  // animation.
  const height = useRef(new Animated.Value(0)).current
  useEffect(() => {
    // Without this a changed column would move on from its old height instead of growing from the
    // bottom.
    height.setValue(0)
    // A height of 200 gives a bar of 180 above its label. The lower limit of 1 keeps a thin bar in
    // sight for a value of 0.
    grow(height, Math.max(1, heightColumn - labelHeight), 100, 200)
  }, [heightColumn])
  return (
    <View style={styles.column}>
      <Animated.View style={[styles.bar, { height, backgroundColor: columColor }]} />
      <Text numberOfLines={1} color={settingApp.colorTextSecondary} style={styles.label} text={label} />
    </View>
  )
}

function AverageLine({ text, bottom, color }: { text: string; bottom: number; color: string }) {
  const width = useRef(new Animated.Value(0)).current
  const opacity = useRef(new Animated.Value(0)).current
  // The line takes from 400 to 700 ms to draw, and the tag fades in from 700 ms on.
  useEffect(() => {
    grow(width, settingApp.width_32, 400)
    grow(opacity, 1, 700)
  }, [])
  // The dashed line keeps its full width inside a box that widens from the right edge and hides
  // the rest, so it is uncovered rather than stretched.
  return (
    <>
      <Animated.View style={[styles.line, { bottom, width }]}>
        <Svg_v2.Icon_dashed_line width={settingApp.width} />
      </Animated.View>
      <Animated.View style={[styles.average, { bottom: bottom - 16, opacity, backgroundColor: color }]}>
        <Text color={settingApp.white} style={{ fontSize: settingApp.txt_12 }} text={text} />
      </Animated.View>
    </>
  )
}

/**
 * The zIndex keeps line and tag above the columns, which are rendered after them.
 */
const styles = StyleSheet.create({
  chart: { alignItems: 'flex-end' },
  bars: { flexDirection: 'row', alignItems: 'flex-end' },
  column: { flex: 1, paddingLeft: 8, justifyContent: 'flex-end' },
  bar: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  label: { height: labelHeight, fontSize: 12, textAlign: 'right' },
  line: { position: 'absolute', right: 0, zIndex: 1, height: 2, overflow: 'hidden', alignItems: 'flex-end' },
  average: { position: 'absolute', left: 0, zIndex: 1, padding: 2, borderRadius: 2 },
})
