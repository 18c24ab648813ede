import { safeLink } from './addresses'
import type { Run, Setting } from './blocks'
import type { Tag } from './readHtml'
import { type Declarations, fillOf, textStyleOf } from './textStyle'

/** How the words within an element look. `ground` is what they stand on, if not the page. */
export type Format = Setting & Omit<Run, 'text'> & { name: string; ground?: string; keepsSpaces?: boolean }

const setOf = (names: string) => new Set(names.split(' '))
/** They stand apart from what is before and after them. */
export const paragraphs = setOf('p h1 h2 h3 h4 h5 h6 pre ul ol table blockquote dl')
/** They have their lines for themselves. */
export const lines = setOf(
  'div section article header footer main aside nav address center figure figcaption form dt dd li thead tbody tfoot tr td th caption',
)

const alignOf = ({ name, attributes }: Tag, declarations: Declarations, outer: Setting['align']) => {
  const written = declarations.get('text-align') ?? attributes.get('align')?.toLowerCase()
  if (written === undefined) return name === 'center' ? name : outer
  return written === 'center' || written === 'right' ? written : undefined
}

export function formatOf(tag: Tag, declarations: Declarations, outer: Format): Format {
  const { name, attributes } = tag
  const isInline = !paragraphs.has(name) && !lines.has(name)
  const fill = isInline || /^t[rdh]$/.test(name) ? fillOf(tag, declarations) : undefined
  const ground = fill ?? outer.ground
  const style = { ...textStyleOf(tag, declarations, ground), ...(isInline && fill && { backgroundColor: fill }) }
  return {
    name,
    ground,
    // The same object as outside wherever nothing changes: equal neighbours are drawn as one.
    style: Object.keys(style).length ? { ...outer.style, ...style } : outer.style,
    link: name === 'a' ? safeLink(attributes.get('href')) : outer.link,
    align: alignOf(tag, declarations, outer.align),
    level: /^h[1-6]$/.test(name) ? Number(name[1]) : outer.level,
    keepsSpaces: name === 'pre' || outer.keepsSpaces,
  }
}
