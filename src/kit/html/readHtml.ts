import { decode } from './entities'

export type Tag = { name: string; attributes: ReadonlyMap<string, string> }

type Listener = {
  text: (text: string) => void
  open: (tag: Tag) => void
  close: (name: string) => void
}

/** What stands in them is no text for people. Some of them mean something themselves. */
const withoutText = new Set(
  'script style title textarea xmp xml template noscript noembed noframes iframe object svg math audio video canvas select'.split(
    ' ',
  ),
)

const beginning = /<(\/?)([a-z][^\s/>]*)/iy
const attribute = /[\s/]*([^\s/>=]+)(?:\s*=\s*(?:"([^"]*)"?|'([^']*)'?|([^\s>]*)))?/y

const take = (pattern: RegExp, html: string, at: number) => {
  pattern.lastIndex = at
  return pattern.exec(html)
}

function attributesAt(html: string, start: number) {
  const attributes = new Map<string, string>()
  let end = start
  for (let found = take(attribute, html, end); found; found = take(attribute, html, end)) {
    end += found[0].length
    const key = found[1]!.toLowerCase()
    if (!attributes.has(key)) attributes.set(key, decode(found[2] ?? found[3] ?? found[4] ?? ''))
  }
  return { attributes, end }
}

/** Films and sounds may name their address in an element within them. */
function sourceIn(content: string) {
  const at = content.search(/<source\s/i)
  return at < 0 ? undefined : attributesAt(content, at + '<source'.length).attributes.get('src')
}

/**
 * Reads markup from left to right and tells what comes, however broken it is. It never goes back, so a long text
 * takes no more than its length.
 */
export function readHtml(html: string, { text, open, close }: Listener) {
  const tell = (from: number, to: number) => to > from && text(decode(html.slice(from, to)))
  let told = 0
  let at = 0
  /** Goes on after the next `mark`. Without one the rest was cut off within a tag. */
  const skipTo = (mark: string, from: number) => {
    const found = html.indexOf(mark, from)
    at = told = found < 0 ? html.length : found + mark.length
    return found >= 0
  }
  for (;;) {
    at = html.indexOf('<', at)
    if (at < 0) return tell(told, html.length)
    const tag = take(beginning, html, at)
    if (!tag) {
      if (!/[!?/]/.test(html[at + 1] ?? '')) {
        at++
        continue
      }
      tell(told, at)
      const isComment = html.startsWith('<!--', at)
      skipTo(isComment ? '-->' : '>', at + 2)
      continue
    }
    tell(told, at)
    const { attributes, end } = attributesAt(html, at + tag[0].length)
    if (!skipTo('>', end)) return
    const name = tag[2]!.toLowerCase()
    if (tag[1]) {
      close(name)
      continue
    }
    const isEmpty = html[at - 2] === '/' && name !== 'script' && name !== 'style'
    if (withoutText.has(name) && !isEmpty) {
      const contentEnd = take(new RegExp(`</${name}`, 'gi'), html, at)?.index ?? html.length
      const source = (name === 'video' || name === 'audio') && sourceIn(html.slice(at, contentEnd))
      if (source && !attributes.has('src')) attributes.set('src', source)
      skipTo('>', contentEnd)
    }
    open({ name, attributes })
  }
}
