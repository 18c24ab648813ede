import { removeAccents } from './foldText.ts'

/** "-0,012.50" gives "-12.50", "5." gives "5", a text without digits nothing: commas count for nothing here. */
export function plainNumber(text: string) {
  const [whole = '', ...decimals] = text.replace(/[^\d.]/g, '').split('.')
  const fraction = decimals.join('')
  if (!whole && !fraction) return ''
  const digits = (whole.replace(/^0+/, '') || '0') + (fraction && `.${fraction}`)
  return /^\s*[-−]/.test(text) && Number(digits) ? `-${digits}` : digits
}

/** "1234567.1234" gives "1,234,567.1234". It works on the text, so no digit is rounded away. */
export const groupThousands = (plain: string) =>
  plain.replace(/^[^.]*/, whole => whole.replace(/\B(?=(\d{3})+(?!\d))/g, ','))

/** "1.500.000", "25,000": one to three digits, then three after each mark. */
const thousands = /^[1-9]\d{0,2}([.,])\d{3}(\1\d{3})*$/

/**
 * The plain number that somebody means by "1.500.000", "25.000", "1,5" or "1 250 000,5". Nothing for "HĐ 12: 500" and
 * for two cells of a table, which hold several.
 */
function meantBy(text: string, isDecimal: boolean) {
  const [core = ''] = text.match(/[.,]?\d(.*\d)?/s) ?? []
  const marked = core.replace(/(\d)[ \u00a0\u202f'’](?=\d{3}(?!\d))/g, '$1')
  if (/[^\d.,]/.test(marked)) return
  const single = marked.replace(/([.,])[.,]+/g, '$1')
  const at = isDecimal || !thousands.test(single) ? Math.max(single.lastIndexOf('.'), single.lastIndexOf(',')) : -1
  const digits = (part: string) => part.replace(/[.,]/g, '')
  const sign = /^\s*[-−]/.test(text) ? '-' : ''
  return plainNumber(sign + (at < 0 ? digits(single) : `${digits(single.slice(0, at))}.${digits(single.slice(at))}`))
}

/** Amounts are typed as they are said: "500k", "1,5 triệu", "7tr5" for 7.5 million, "1 tỷ 200 triệu 50 nghìn". */
const spoken = /^(.*?\d) *(k|nghin|ngan|tr|trieu|ty|ti)(?![a-z])[ ,]*(.*)$/s
const zeros: Record<string, number> = { k: 3, nghin: 3, ngan: 3, tr: 6, trieu: 6, ty: 9, ti: 9 }

function amountIn(text: string, isDecimal: boolean): string | undefined {
  const [, said, unit = '', rest = ''] = spoken.exec(removeAccents(text)) ?? []
  if (!said) return meantBy(text, isDecimal)
  const amount = meantBy(said, isDecimal)
  if (!amount) return
  const whole = Number(`${amount}e${zeros[unit]}`)
  if (!/\d/.test(rest)) return String(whole)
  if (!/^\d/.test(rest) || amount.includes('.')) return
  const tail = !spoken.test(rest) && /^(\d{1,3})\D*$/.exec(rest)?.[1]
  if (tail) return String(Number(`${amount}.${tail}e${zeros[unit]}`))
  const more = Number(amountIn(rest, false))
  return more < 10 ** zeros[unit]! ? String(whole < 0 ? whole - more : whole + more) : undefined
}

/**
 * Reads what is typed into a field that holds `value`, a plain number: `const read = typedNumbers('12.5')`, then
 * `read('12.50')` for each text. One mark before exactly three last digits parts thousands, unless it stood there from
 * the beginning. A text with several numbers leaves the former one.
 */
export function typedNumbers(value = '') {
  /** The last text in which the decimal mark from the beginning still stood. */
  let marked = value
  let meant = value
  return (text: string) => {
    const [[whole, fraction], [wholeBefore, fractionBefore]] = [text.split('.'), marked.split('.')]
    const isKept =
      fraction !== undefined && fractionBefore !== undefined && (whole === wholeBefore || fraction === fractionBefore)
    marked = isKept ? text : ''
    meant = amountIn(text, isKept) ?? meant
    return meant
  }
}
