import type { Tag } from './readHtml'
import { declarationsOf } from './textStyle'

const properties =
  /^(color|background-color|font-(size|weight|style|family)|line-height|text-(align|decoration|indent)|vertical-align|white-space|(max-|min-)?(width|height)|float|(margin|padding|border)[a-z-]*|list-style-type)$/

/** These take no room for their padding and borders, which lie over the lines around them. */
const withinLine = /^(span|a|b|strong|i|em|u|s|strike|del|ins|sub|sup|small|big|mark|font|code)$/

/**
 * About how many pixels each unit is. Parts of the window are not among them: the editor's frame is as high as its
 * text, so both would grow without end.
 */
const pixels: Record<string, number> = { '': 1, px: 1, pt: 1.4, em: 16, rem: 16, mm: 4, cm: 38, in: 96, '%': 4 }

const colours = /#[\da-f]{3,8}\b|\b(rgb|hsl)a?\([\d\s.,/%]*\)/g

function isModest(tag: Tag, property: string, said: string) {
  const rest = said.replace(colours, '')
  // Functions load pictures and work out lengths; escapes and comments hide them.
  if (/[\\(*]/.test(rest)) return false
  if (property === 'font-family' || property === 'font-weight') return true
  const isOfFont = property === 'font-size' || property === 'line-height'
  const isOverText = withinLine.test(tag.name) && /^(padding|border)(?!.*radius)/.test(property)
  const most = isOfFont ? 100 : isOverText ? 16 : 3000
  // A hanging first line is the one thing that may be pulled back.
  const least = property === 'text-indent' ? -60 : 0
  return [...rest.matchAll(/(-?[\d.]+)([a-z%]*)/g)].every(([, number, unit = '']) => {
    const size = Number(number) * (isOfFont && unit === '%' ? 0.16 : (pixels[unit] ?? Number.NaN))
    return size >= least && size <= most
  })
}

/** Sizes that build on each other would pass any limit, one element within the other. */
const fixedSize = (said: string) =>
  said
    .replace('larger', 'large')
    .replace(/([\d.]+)(em|%)/, (_, number, unit) => `${Math.round(number * (unit === '%' ? 0.16 : 16))}px`)

/** What an element's `style` may keep: nothing that loads something, or lays it over the text around it. */
export const cleanStyle = (tag: Tag) =>
  [...declarationsOf(tag)]
    .filter(([property, said]) => properties.test(property) && isModest(tag, property, said))
    .map(([property, said]) => `${property}: ${property === 'font-size' ? fixedSize(said) : said}`)
    .join('; ')
