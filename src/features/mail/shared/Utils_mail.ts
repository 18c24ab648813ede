/**
 * Colours for label codes and the parsing of mail parties. Green is both the entry of code 2 and
 * the fallback.
 */
const green = { color: '#30C894', backgroundColor: 'rgba(34, 201, 158, 0.2)' }
const labelColors = [
  { color: '#979797', backgroundColor: 'rgba(33, 33, 33, 0.2)' },
  { color: '#2979FF', backgroundColor: '#D4E4FF' },
  green,
  { color: '#FFA902', backgroundColor: 'rgba(253, 190, 65, 0.2)' },
  { color: '#FC625D', backgroundColor: 'rgba(252, 98, 93, 0.2)' },
]

/**
 * Code 0 gives grey; a missing code becomes -1 and, like 5, finds no entry, so it gives green.
 */
export const checkColor_Lable = (code?: number) => labelColors[code ?? -1] ?? green

export const isMailAddress = (text: string) => /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,}$/i.test(text)

/** "Name <address>" taken apart. */
export function extractInfo(text = '') {
  const [, fullName = '', email] = /^(.*?) <(\S+@\S+)>$/.exec(text) ?? []
  return email ? { fullName, email } : null
}

/** The name of a party; of an outside one, its address. */
export function getName(text: string | undefined, isExternal?: boolean) {
  if (!isExternal) return text ?? ''
  const address = /<([^<>]*)>/.exec(text ?? '')?.[1]
  return address && isMailAddress(address) ? address : undefined
}
