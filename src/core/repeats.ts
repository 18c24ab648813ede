/** Makes a check that tells whether it was asked for the same a moment ago: a quick second tap does that. */
export function repeats() {
  let last = { what: '', at: 0 }
  return (what: string) => {
    const before = last
    last = { what, at: Date.now() }
    return before.what === what && Math.abs(last.at - before.at) < 500
  }
}
