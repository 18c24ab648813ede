const marked = {
  a: 'àáảãạâầấẩẫậăằắẳẵặ',
  e: 'èéẻẽẹêềếểễệ',
  i: 'ìíỉĩị',
  o: 'òóỏõọôồốổỗộơờớởỡợ',
  u: 'ùúủũụưừứửữự',
  y: 'ỳýỷỹỵ',
  d: 'đ',
}
const plain = new Map(Object.entries(marked).flatMap(([letter, all]) => [...all].map(one => [one, letter] as const)))

/** "Đặt phòng" gives "Đat phong": small letters only, and one letter for each, so positions stay. */
export const stringToASCII = (text: unknown) =>
  typeof text === 'string' ? text.replace(/[à-ỹ]/g, letter => plain.get(letter) ?? letter) : ''
export const toASCIIString = stringToASCII

/** "Đặt phòng" gives "dat phong", also where a keyboard has written the accents as signs of their own. */
export const removeAccents = <Text extends string | null | undefined>(text: Text) =>
  text ? stringToASCII(text.normalize('NFC').toLowerCase()) : text

/** "Đặt-phòng (họp)" gives "dat phong hop": signs become blanks too. */
export const removeVietnameseTones = (text: string) =>
  removeAccents(text)
    .replace(/[\s!-/:-@[-`{-~]+/g, ' ')
    .trim()

const folded = (text: string | null | undefined) => removeAccents(text) ?? ''

/** An empty search finds everything. */
export const searchASCII = (text: string | null | undefined, search: string | null | undefined) =>
  folded(text).includes(folded(search))

/** "Hà" finds Hà before Phạm, and "huy" Huy before Thuỳ: whole words first, then beginnings of words. */
export function wordsFirst<Item>(items: Item[], search: string, textOf: (item: Item) => string | null | undefined) {
  const wanted = ` ${folded(search).trim()}`
  const rankOf = (item: Item) => {
    const text = ` ${folded(textOf(item))} `
    return text.includes(`${wanted} `) ? 0 : text.includes(wanted) ? 1 : 2
  }
  return [...items].sort((one, other) => rankOf(one) - rankOf(other))
}

/** Cuts a text around what the search found: `subText` before it, `textStart` the find itself, `textEnd` the rest. */
export const highlightInclude = (given: string, typed = '') => {
  const [text, search] = [given, typed].map(one => one.normalize('NFC')) as [string, string]
  const startIndex = folded(text).indexOf(folded(search))
  const start = startIndex < 0 ? text.length : startIndex
  const end = start + search.length
  return { startIndex, subText: text.slice(0, start), textStart: text.slice(start, end), textEnd: text.slice(end) }
}
