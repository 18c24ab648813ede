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

/**
 * The plain number that somebody means by "1.500.000", "25.000", "1,5" or "1,250,000.5". One mark before exactly three
 * last digits separates thousands, unless it stood in `before`, the plain number that is being corrected.
 */
export function typedNumber(text: string, before = '') {
  const marked = text.replace(/[^\d.,]/g, '')
  const at = Math.max(marked.lastIndexOf('.'), marked.lastIndexOf(','))
  const mark = marked[at]
  if (!mark) return plainNumber(text)
  const [whole, fraction] = [marked.slice(0, at), marked.slice(at + 1)]
  const [wholeBefore, fractionBefore] = before.replace('-', '').split('.')
  const isKept = mark === '.' && fractionBefore?.length === 3 && (whole === wholeBefore || fraction === fractionBefore)
  const isAlone = !/[.,]/.test(whole)
  const isSeparator = whole.includes(mark) || (isAlone && fraction.length === 3 && /^[1-9]/.test(whole) && !isKept)
  const sign = /^\s*[-−]/.test(text) ? '-' : ''
  return plainNumber(`${sign}${whole.replace(/[.,]/g, '')}${isSeparator ? '' : '.'}${fraction}`)
}
