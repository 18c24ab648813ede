import { filmAt, safePicture } from './addresses'
import type { Block, PictureBlock } from './blocks'
import { formatOf, lines, paragraphs } from './format'
import { type Frame, type FrameKind, frameMakers, kindOf } from './frames'
import { readHtml, type Tag } from './readHtml'
import { textFlow } from './textFlow'
import { type Declarations, declarationsOf } from './textStyle'

/** However many tags a text has, only the first ones get a view of their own. The rest is plain text. */
const mostViews = 5000
/** Nobody could read what is nested deeper. */
const mostFrames = 8
const mostFormats = 200

const withoutEnd = new Set(['input', 'wbr', 'col', 'link', 'meta', 'base', 'source', 'embed'])

const pixels = (written = '') => {
  const [, number] = /^\s*(\d+)(\.\d+)?(px)?\s*$/.exec(written) ?? []
  return number ? Number(number) : undefined
}

const pictureOf = ({ attributes }: Tag, declarations: Declarations, link?: string): PictureBlock | undefined => {
  const address = safePicture(attributes.get('src'))
  if (!address) return
  const [width, height] = ['width', 'height'].map(side => pixels(declarations.get(side) ?? attributes.get(side)))
  // The web editor lets pictures lead to themselves. A tap on them shows them large anyway.
  const target = safePicture(link) === address ? undefined : link
  return { kind: 'picture', address, label: attributes.get('alt'), width, height, link: target }
}

/** Markup from elsewhere as what we draw. Only what is named here has a meaning; of the rest its text remains. */
export function toBlocks(html: string): Block[] {
  const page: Frame = { kind: 'page', blocks: [], formats: [{ name: '' }], result: () => [] }
  const frames = [page]
  const frame = () => frames.at(-1)!
  const format = () => frame().formats.at(-1)!

  let views = 0
  const isFull = () => views >= mostViews
  const text = textFlow(block => {
    views += block.runs.length
    frame().blocks.push(block)
  }, isFull)
  /** Something that stands between texts. */
  const insert = (block: Block | undefined) => {
    if (!block || isFull()) return
    text.end()
    views++
    frame().blocks.push(block)
  }

  const leave = (depth: number) => {
    text.end()
    while (frames.length > depth) {
      const inner = frames.pop()!.result()
      for (const block of inner) frame().blocks.push(block)
    }
  }
  /** How deep the frame lies that such an element belongs to. Nothing reaches out of a table. */
  const depthOf = (kind: FrameKind | undefined) => {
    const place = frames.findLastIndex(one => one.kind === kind || one.kind === 'table')
    return kind && frames[place]?.kind === kind ? place : 0
  }

  const divide = (name: string) => {
    if (paragraphs.has(name)) text.end()
    else if (lines.has(name)) text.startLine()
  }
  const close = (name: string) => {
    divide(name)
    const { formats } = frame()
    const place = formats.findLastIndex(one => one.name === name)
    if (place > 0) formats.length = place
    else if (frameMakers.has(name)) leave(depthOf(kindOf.get(name)) || frames.length)
  }
  const open = (tag: Tag) => {
    const { name, attributes } = tag
    const declarations = declarationsOf(tag)
    if (name === 'br') return text.newLine()
    if (name === 'hr') return insert({ kind: 'line' })
    if (name === 'img') {
      const picture = pictureOf(tag, declarations, format().link)
      const { height = 100, label } = picture ?? {}
      // Mails write emojis as pictures, and count their readers by pictures that nobody sees.
      if (height < 25 && label) text.write(label, format())
      else if (height > 2) insert(picture)
      return
    }
    if (name === 'iframe' || name === 'video' || name === 'audio') {
      const film = filmAt(attributes.get('src'))
      return film && insert({ kind: 'film', film })
    }
    if (withoutEnd.has(name)) return

    if (paragraphs.has(name)) close('p')
    divide(name)
    const maker = frameMakers.get(name)
    const depth = maker ? 0 : depthOf(kindOf.get(name))
    if (depth) {
      leave(depth + 1)
      const { formats } = frame()
      formats.length = formats[1]?.name === 'tr' && name !== 'tr' ? 2 : 1
    }
    const inner = formatOf(tag, declarations, format())
    if (depth && !isFull()) views += frame().begin?.(tag, inner.ground) ?? 0
    if (maker && frames.length < mostFrames && !isFull())
      frames.push({ ...maker(tag, frame().blocks), formats: [{ ...inner, name: '' }] })
    else if (frame().formats.length < mostFormats) frame().formats.push(inner)
  }

  readHtml(html, { open, close, text: words => text.write(words, format()) })
  leave(1)
  text.finish()
  return page.blocks
}
