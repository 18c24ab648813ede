import { filmAt, safeLink, safePicture } from './addresses'
import { cleanStyle } from './cleanStyle'
import { encode } from './entities'
import { paragraphs } from './format'
import { readHtml, type Tag } from './readHtml'

const setOf = (names: string) => new Set(names.split(' '))
const tags = setOf(
  'p div span br hr h1 h2 h3 h4 h5 h6 b strong i em u s strike del ins sub sup small big mark font center pre code blockquote a img figure figcaption ul ol li table caption colgroup col thead tbody tfoot tr td th iframe video audio',
)
const withoutEnd = setOf('br hr img col')
const withoutContent = setOf('iframe video audio')
/** Each would make the letters of the one around it larger still. */
const enlarging = setOf('big h1 h2 h3')
const mostOpen = 500

const harmless = /^(alt|title|colspan|rowspan|start|align|bgcolor|color|controls|allowfullscreen|data-[\w-]+)$/

/** The value that an attribute may keep, if any. */
function keptOf(tag: Tag, name: string, value: string) {
  if (name === 'href') return safeLink(value)
  if (name === 'src' && tag.name === 'iframe') return filmAt(value)?.player
  if (name === 'src') return tag.name === 'img' ? safePicture(value) : safeLink(value)
  // The web editor finds its pictures, films, alignments and mentions again by these.
  if (name === 'class')
    return value
      .match(/(^|\s)((se-|__se__|user-list-)[\w-]+|mention(?!\S))/g)
      ?.join('')
      .trim()
  // A mention's user id. A name could stand in for something of the page around it.
  if (name === 'id') return /^\d+$/.test(value) ? value : undefined
  if (name === 'style') return cleanStyle(tag)
  if (name === 'width' || name === 'height') return /^(\d{1,4}(\.\d+)?(px|%)?|auto)$/.test(value) ? value : undefined
  return harmless.test(name) ? value : undefined
}

/**
 * Markup that may go into a web page, such as the editor's: the same text, pictures and forms without anything that
 * could act. To show a text within a screen, use `SafeHtml`.
 */
export function cleanHtml(html: string) {
  let clean = ''
  const opened: string[] = []
  const closeFrom = (place: number) => {
    for (const name of opened.splice(place).reverse()) clean += `</${name}>`
  }
  const close = (name: string) => {
    if (opened.includes(name)) closeFrom(opened.lastIndexOf(name))
  }
  const open = (tag: Tag) => {
    const { name, attributes } = tag
    if (!tags.has(name) || opened.length >= mostOpen) return
    if (enlarging.has(name) && opened.filter(one => enlarging.has(one)).length >= 2) return
    if (name === 'iframe') {
      const film = filmAt(attributes.get('src'))
      // A stranger's page could pass for one of ours and ask for a password: a link to it remains.
      if (film && !film.player) clean += `<a href="${encode(film.address)}">${encode(film.site)}</a>`
      if (!film?.player) return
    }
    if (paragraphs.has(name)) close('p')
    clean += `<${name}`
    for (const [attribute, written] of attributes) {
      const value = keptOf(tag, attribute, written)
      if (value !== undefined) clean += ` ${attribute}="${encode(value)}"`
    }
    clean += '>'
    if (withoutContent.has(name)) clean += `</${name}>`
    else if (!withoutEnd.has(name)) opened.push(name)
  }
  readHtml(html, {
    open,
    close,
    text: text => {
      clean += encode(text)
    },
  })
  closeFrom(0)
  return clean.replaceAll('<p></p>', '')
}
