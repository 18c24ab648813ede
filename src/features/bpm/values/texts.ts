import { isNullOrEmpty as isMissing } from '../../../core/isNullOrEmpty.ts'
import { ETextType } from '../../../services/tavro/enums.ts'

/** In forms, a list without items is empty too. */
export const isNullOrEmpty = (value: unknown) => isMissing(value) || (Array.isArray(value) && !value.length)

export const isValidISODate = (text: unknown): text is string =>
  typeof text === 'string' &&
  /^\d{4}-\d\d-\d\dT\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?$/.test(text) &&
  !Number.isNaN(Date.parse(text)) &&
  // The parser lets 30 February roll over into March.
  new Date(text.slice(0, 10)).getUTCDate() === Number(text.slice(8, 10))

/** Emoji, which lie beyond the first plane, and signs that nobody sees. */
const special = /[\uD800-\uDFFF\u200B-\u200F]|\uFE0F|\uFEFF/g

/** Keeps whatever means something, as in "–18°C, 20m²". Accents that a keyboard sends apart join their letters. */
export const removeSpecialKey = (text: string | null | undefined) => (text ?? '').normalize('NFC').replace(special, '')

export type TextPiece = { value: string; type: ETextType }

const isLink = (word: string) => /^(https?:\/\/|www\.)[^\s/.][^\s]*$/i.test(word)

/** The links of each line and the words between them, every word followed by a blank. */
export function splitURLFromString(text: unknown, { splitCharacter = ' ' }: { splitCharacter?: unknown } = {}) {
  if (typeof text !== 'string') return []
  return text
    .trim()
    .split('\n')
    .map(line => {
      const pieces: TextPiece[] = []
      for (const word of line.trim().split(String(splitCharacter))) {
        const last = pieces.at(-1)
        const value = word && `${word} `
        if (isLink(word)) pieces.push({ value, type: ETextType.url })
        else if (last?.type === ETextType.normal) last.value += value
        else pieces.push({ value, type: ETextType.normal })
      }
      return pieces
    })
}
