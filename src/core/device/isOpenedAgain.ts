let last = { address: '', at: 0 }

/** The same address was opened a moment ago: a quick second tap opens nothing more. */
export function isOpenedAgain(address: string) {
  const before = last
  last = { address, at: Date.now() }
  return before.address === address && Math.abs(last.at - before.at) < 500
}
