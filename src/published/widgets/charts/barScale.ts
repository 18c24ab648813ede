/** What a column chart draws: how high each value reaches, and the average of those above 0. */
export function barScale(values: number[], height: number) {
  const valueMax = Math.max(0, ...values)
  const scaled = (value: number) => (valueMax ? (value / valueMax) * height : 0)
  const counted = values.filter(value => value > 0)
  const average = counted.length ? Math.round(counted.reduce((sum, value) => sum + value, 0) / counted.length) : 0
  return { valueMax, average, heights: values.map(scaled) }
}
