/** The figures that were over their limits. */
export const passedLimits = []

const written = (value, unit) => (unit === 'times' ? value.toFixed(2) : Math.round(value))

/** Prints a figure with its limit: `report('A sheet moves after', time, 'ms', 100)`. What is no number fails too. */
export function report(what, value, unit, limit) {
  const isGood = Number.isFinite(value) && value <= limit
  if (!isGood) passedLimits.push(what)
  console.log(`  ${isGood ? '✓' : '✗'} ${what}: ${written(value, unit)} ${unit} (at most ${written(limit, unit)})`)
}

/** The value that this share of the numbers keeps to. */
export const percentile = (numbers, share) => numbers.toSorted((a, b) => a - b)[Math.ceil(numbers.length * share) - 1]

export const median = numbers => percentile(numbers, 0.5)

/** The results of several rounds, one after the other. */
export async function rounds(count, measure) {
  const results = []
  while (results.length < count) results.push(await measure())
  return results
}
