/** 1234567.5 gives "1,234,567.50". */
export const formatNumber = (value: number | string | null | undefined) => {
  const number = Number(value ?? 0)
  // Two decimals are too few for the grouping by threes.
  return number.toFixed(number % 1 ? 2 : 0).replace(/\B(?=(\d{3})+(?!\d))/g, ',')
}
