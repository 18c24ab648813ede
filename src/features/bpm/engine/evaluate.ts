/*
 * Splits an equation's text into tokens and computes it by recursive descent: sums call products,
 * products call factors, and a parenthesis leads back to a sum. All share one position and one
 * validity flag, judged at the end.
 */
import { EOperator } from '../../../services/tavro/enums.ts'

const symbols: Partial<Record<EOperator, string>> = {
  [EOperator.plus]: '+',
  [EOperator.minus]: '-',
  [EOperator.multi]: '*',
  [EOperator.div]: '/',
}
export const getOperator = (operator: EOperator) => symbols[operator] ?? ''

/** The value of numbers joined by + - * / and parentheses; nothing for any other text. It is never run as code. */
export function evaluate(text: string): number | undefined {
  // A doubled sign is one token that no rule takes, so "5--3" gives nothing, while "5+-3" gives 2.
  const tokens = text.match(/\d+\.?\d*|\.\d+|\+\+|--|\S/g) ?? []
  let at = 0
  let isValid = true
  const take = (symbol: string) => tokens[at] === symbol && ++at > 0

  function factor(): number {
    if (take('+')) return factor()
    if (take('-')) return -factor()
    if (take('(')) {
      const value = sum()
      if (!take(')')) isValid = false
      return value
    }
    // Past the end this reads undefined, hence NaN, so "5+" is refused.
    const value = Number(tokens[at++])
    if (Number.isNaN(value)) isValid = false
    return value
  }

  function product() {
    let value = factor()
    for (;;) {
      if (take('*')) value *= factor()
      else if (take('/')) value /= factor()
      else return value
    }
  }

  function sum() {
    let value = product()
    for (;;) {
      if (take('+')) value += product()
      else if (take('-')) value -= product()
      else return value
    }
  }

  const value = sum()
  // Leftover tokens refuse "2 3"; 1/0 still passes, as Infinity.
  return isValid && at === tokens.length ? value : undefined
}
