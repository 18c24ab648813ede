type Around = { prefix?: string; suffix?: string }

/** "1234567.1234" gives "1,234,567.1234". It works on the text, so no digit is rounded away. */
export function numberWithCommas(text: string | number | null | undefined, { prefix = '', suffix = '' }: Around = {}) {
  const plain = String(text ?? '').replaceAll(',', '')
  if (!plain) return '-'
  return prefix + plain.replace(/^[^.]*/, whole => whole.replace(/\B(?=(\d{3})+(?!\d))/g, ',')) + suffix
}

/** A typed number as it is stored: "-0,012.50" gives "-12.50", "5." gives "5", a text without digits nothing. */
export function formatCompositeNumber(text: string | number | null | undefined) {
  let typed = String(text ?? '').trim()
  // Pasted the Vietnamese way, "1.500.000" is not one and a half.
  if (/^-?\d{1,3}(\.\d{3}){2,}(,\d+)?\D*$/.test(typed)) typed = typed.replaceAll('.', '').replace(',', '.')
  const [whole = '', ...decimals] = typed.replace(/[^\d.]/g, '').split('.')
  const fraction = decimals.join('')
  if (!whole && !fraction) return ''
  const digits = (whole.replace(/^0+/, '') || '0') + (fraction && `.${fraction}`)
  return typed.startsWith('-') && Number(digits) ? `-${digits}` : digits
}

export const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0)
