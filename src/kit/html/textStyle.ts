import { processColor, type TextStyle } from 'react-native'
import type { Tag } from './readHtml'

export type Declarations = ReadonlyMap<string, string>

/** What the `style` attribute says, by name. */
export const declarationsOf = ({ attributes }: Tag): Declarations => {
  const all = new Map<string, string>()
  for (const declaration of (attributes.get('style') ?? '').toLowerCase().split(';')) {
    const colon = declaration.indexOf(':')
    const value = declaration.slice(colon + 1).replace('!important', '')
    if (colon > 0) all.set(declaration.slice(0, colon).trim(), value.trim())
  }
  return all
}

const number = String.raw`(\d{1,3}(\.\d{1,8})?|\.\d{1,8})%?`
/** The toolkit's own patterns take minutes for a long row of digits, so nothing else may reach them. */
const colourShape = new RegExp(
  String.raw`^([a-z]{3,20}|#[\da-f]{3,8}|(rgb|hsl)a?\( ?${number}([ ,/]{1,3}${number}){2,3} ?\))$`,
  'i',
)

/** How a colour looks on a white page, from 0 for black to 255; undefined for what is no colour. */
const lightness = (colour: string | undefined) => {
  const value = colour && colourShape.test(colour) && processColor(colour)
  if (typeof value !== 'number') return
  const byte = (bits: number) => (value >>> bits) & 255
  return 255 - ((255 - 0.3 * byte(16) - 0.59 * byte(8) - 0.11 * byte(0)) * byte(24)) / 255
}

/** What a text or a cell stands on, unless that is as good as white. */
export const fillOf = (tag: Tag, declarations: Declarations) => {
  const fill = declarations.get('background-color') ?? declarations.get('background') ?? tag.attributes.get('bgcolor')
  return (lightness(fill) ?? 255) < 245 ? fill : undefined
}

const bold: TextStyle = { fontWeight: '600' }
const italic: TextStyle = { fontStyle: 'italic' }
const underlined: TextStyle = { textDecorationLine: 'underline' }
const crossedOut: TextStyle = { textDecorationLine: 'line-through' }
const small: TextStyle = { fontSize: 12, lineHeight: 18 }
const large: TextStyle = { fontSize: 17, lineHeight: 26 }

const styles = new Map<string, TextStyle>([
  ...['b', 'strong', 'th', 'dt'].map(name => [name, bold] as const),
  ...['i', 'em', 'cite'].map(name => [name, italic] as const),
  ...['u', 'ins'].map(name => [name, underlined] as const),
  ...['s', 'strike', 'del'].map(name => [name, crossedOut] as const),
  ['small', small],
  ['big', large],
  ['mark', { backgroundColor: '#FFF7DB' }],
])

const pixels: Record<string, number> = { px: 1, pt: 4 / 3, em: 14, rem: 14, '%': 0.14 }

/** Sizes made for a wide page become steps of our own scale. */
const sizeOf = (written = ''): TextStyle | undefined => {
  const [, number, unit = ''] = /^([\d.]+)(px|pt|r?em|%)$/.exec(written) ?? []
  const size = Number(number) * (pixels[unit] ?? Number.NaN)
  if (size < 12) return small
  if (size >= 24) return { fontSize: 20, lineHeight: 30 }
  if (size >= 18) return large
}

/** How the text of an element looks, as far as we let others decide. `ground` is what it stands on, if not the page. */
export function textStyleOf(tag: Tag, declarations: Declarations, ground?: string): TextStyle {
  if (!tag.attributes.size) return styles.get(tag.name) ?? {}
  const say = (name: string) => declarations.get(name) ?? ''
  const [, isHeavy] = /^(bold|[6-9]00)?/.exec(say('font-weight')) ?? []
  const [drawn] = /underline|line-through/.exec(say('text-decoration') + say('text-decoration-line')) ?? []
  const color = declarations.get('color') ?? tag.attributes.get('color')
  const light = lightness(color)
  // Text copied from a dark page is white: on ours nobody could read it. What is transparent is meant to be.
  const isReadable = light !== undefined && (light < 190 || !!ground || color === 'transparent')
  return {
    ...styles.get(tag.name),
    ...sizeOf(say('font-size')),
    ...(say('font-weight') && { fontWeight: isHeavy ? '600' : '400' }),
    ...(say('font-style') && { fontStyle: say('font-style') === 'italic' ? 'italic' : 'normal' }),
    ...(drawn && { textDecorationLine: drawn as 'underline' | 'line-through' }),
    ...(isReadable && { color }),
  }
}
