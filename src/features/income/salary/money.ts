import { formatNumber } from '@/core/text/formatNumber'

/** With thousands separators, without the currency sign. Empty for what is no number. */
export const formatMoney = (amount: number | string | undefined) =>
  amount === undefined || !Number.isFinite(Number(amount)) ? '' : formatNumber(amount)

export const sumOf = (rows: { total?: number }[]) => rows.reduce((sum, { total }) => sum + (Number(total) || 0), 0)
