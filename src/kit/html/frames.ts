import type { Block, Cell } from './blocks'
import type { Format } from './format'
import type { Tag } from './readHtml'

export type FrameKind = 'page' | 'quote' | 'list' | 'table'

/** An open element that holds whole blocks. */
export type Frame = {
  kind: FrameKind
  /** Where the next one goes. */
  blocks: Block[]
  /** The open elements in it, innermost last. */
  formats: Format[]
  /** A part of it begins: an item, a row, a cell. Gives the number of views that it takes even when empty. */
  begin?: (tag: Tag, fill: string | undefined) => number
  result: () => Block[]
}

const countOf = (written = '') => Math.min(Math.max(Number.parseInt(written, 10) || 1, 1), 50)

type Maker = (tag: Tag, outside: Block[]) => Omit<Frame, 'formats'>

const quote: Maker = () => {
  const blocks: Block[] = []
  return { kind: 'quote', blocks, result: () => (blocks.length ? [{ kind: 'quote', blocks }] : []) }
}

const list: Maker = ({ name, attributes }, outside) => {
  const items: Block[][] = []
  const first = name === 'ol' ? Number.parseInt(attributes.get('start') ?? '', 10) || 1 : undefined
  return {
    kind: 'list',
    blocks: outside,
    begin() {
      this.blocks = []
      items.push(this.blocks)
      return 0
    },
    result: () => (items.length ? [{ kind: 'list', first, items: items.filter(item => item.length) }] : []),
  }
}

/** Mails use tables to arrange their page. */
const isLayout = (rows: Cell[][]) =>
  rows.every(row => row.length < 2) || rows.flat().some(({ blocks }) => blocks.some(({ kind }) => kind === 'table'))

const table: Maker = (_, outside) => {
  const rows: Cell[][] = []
  return {
    kind: 'table',
    blocks: outside,
    begin({ name, attributes }, fill) {
      if (name === 'tr' || !rows.length) rows.push([])
      if (name === 'tr') return 0
      const [columns, span] = [countOf(attributes.get('colspan')), countOf(attributes.get('rowspan'))]
      this.blocks = []
      rows.at(-1)!.push({ blocks: this.blocks, isHead: name === 'th', columns, rows: span, fill })
      return columns + span - 1
    },
    result() {
      const filled = rows.filter(row => row.length)
      if (isLayout(filled)) return filled.flat().flatMap(({ blocks }) => blocks)
      return [{ kind: 'table', rows: filled }]
    },
  }
}

/** The elements that open a frame, and those that begin a part of one. */
export const frameMakers = new Map([
  ['blockquote', quote],
  ['ul', list],
  ['ol', list],
  ['table', table],
])
export const kindOf = new Map<string, FrameKind>([
  ['blockquote', 'quote'],
  ['ul', 'list'],
  ['ol', 'list'],
  ['li', 'list'],
  ['table', 'table'],
  ['tr', 'table'],
  ['td', 'table'],
  ['th', 'table'],
])
