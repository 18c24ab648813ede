import { groupThousands, plainNumber } from '../../../core/text/typedNumber.ts'

type Around = { prefix?: string; suffix?: string }

/** "1234567" gives "1,234,567", and nothing a dash. */
export function numberWithCommas(text: string | number | null | undefined, { prefix = '', suffix = '' }: Around = {}) {
  const plain = String(text ?? '').replaceAll(',', '')
  return plain ? prefix + groupThousands(plain) + suffix : '-'
}

/** A number as it is stored. What people type goes through `typedNumbers` first. */
export const formatCompositeNumber = (text: string | number | null | undefined) => plainNumber(String(text ?? ''))

export const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)
