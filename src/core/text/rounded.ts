/**
 * For points and averages, which not every service rounds. Halves go up, also where the machine holds a little less:
 * 1.005 gives 1.01.
 */
export function rounded(value: number | null | undefined, decimals = 2) {
  const scale = 10 ** decimals
  return Math.round(Number(((value ?? 0) * scale).toFixed(6))) / scale
}
