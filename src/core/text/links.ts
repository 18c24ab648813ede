const domain = String.raw`[-a-z0-9@:%._+~#=]{1,256}\.[a-z0-9()]{1,6}\b`
const withProtocol = new RegExp(String.raw`https?://(www\.)?${domain}`, 'i')
const anyDomain = new RegExp(domain, 'i')

/** With `notRequireProtocol`, whatever has a dot between letters or digits counts, even 1.5. */
export const detectURL = (text: unknown, { notRequireProtocol = false } = {}) =>
  typeof text === 'string' && (notRequireProtocol ? anyDomain : withProtocol).test(text)

/** "Xem https://a.vn/b." ends a sentence, not the address. */
export const withoutSentenceEnd = (address: string) =>
  address.trim().replace(address.includes('(') ? /[.,;:!?]+$/ : /[.,;:!?)\]]+$/, '')

/** `type` 1 is a link, 0 the words between two of them. */
type TextPart = { value: string; type: 0 | 1 }

export const splitURLFromString = (text: unknown, { splitCharacter }: { splitCharacter?: unknown } = {}) => {
  const parts: TextPart[] = []
  const isCut = splitCharacter !== undefined && splitCharacter !== null
  if (isCut && typeof text !== 'string') return parts
  const trimmed = String(text ?? '').trim()
  for (const word of trimmed.split(isCut ? String(splitCharacter) : /\s+/)) {
    const last = parts.at(-1)
    if (detectURL(word)) parts.push({ value: word, type: 1 })
    else if (last?.type === 0) last.value += `${word} `
    else parts.push({ value: `${word} `, type: 0 })
  }
  return parts
}
