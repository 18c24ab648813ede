import type { Block, Cell } from './blocks'

/** `isBelow` is the lower part of a cell that reaches over several rows. */
type PlacedCell = Cell & { isBelow?: boolean }

/** Every row with a cell for each place, also where one from above reaches down. */
export function placeCells(rows: Cell[][]): PlacedCell[][] {
  const reaching = new Map<number, PlacedCell>()
  return rows.map(row => {
    const placed: PlacedCell[] = []
    let column = 0
    const put = (cell: PlacedCell) => {
      placed.push(cell)
      if (cell.rows > 1) reaching.set(column, { ...cell, blocks: [], rows: cell.rows - 1, isBelow: true })
      else reaching.delete(column)
      column += cell.columns
    }
    const putFromAbove = () => {
      for (let above = reaching.get(column); above; above = reaching.get(column)) put(above)
    }
    for (const cell of row) {
      putFromAbove()
      put(cell)
    }
    putFromAbove()
    return placed
  })
}

const textOf = (blocks: Block[]): string =>
  blocks
    .slice(0, 4)
    .map(block => {
      if (block.kind === 'text') return block.runs.map(({ text }) => text).join('')
      return block.kind === 'list' ? textOf(block.items.flat()) : 'picture or film'
    })
    .join('\n')
    .slice(0, 200)

const widthOf = (parts: string[], most: number, fontScale: number) =>
  Math.min(
    Math.max(48 * fontScale, (Math.max(...parts.map(({ length }) => length)) * 8 + 6) * fontScale + 16),
    most * fontScale,
  )

const sum = (numbers: number[]) => numbers.reduce((all, one) => all + one, 0)

/**
 * Phones don't lay tables out by themselves. Long texts get wide columns; together they are as wide as the page when
 * every word has room then, and wider when not.
 */
export function columnWidths(rows: PlacedCell[][], room: number, fontScale = 1) {
  const least: number[] = []
  const wanted: number[] = []
  for (const row of rows.slice(0, 40)) {
    let column = 0
    for (const { blocks, columns } of row) {
      const text = columns === 1 ? textOf(blocks) : ''
      for (let end = column + columns; column < end; column++) {
        least[column] = Math.max(least[column] ?? 0, widthOf(text.split(/\s/), 160, fontScale))
        wanted[column] = Math.max(wanted[column] ?? 0, widthOf(text.split('\n'), 240, fontScale))
      }
    }
  }
  const free = room - sum(least)
  if (free < 0) return least.map((width, column) => Math.max(width, Math.min(wanted[column]!, 140 * fontScale)))
  const more = wanted.map((width, column) => width - least[column]!)
  const share = sum(more) ? free / sum(more) : 0
  return least.map((width, column) => width + (share ? more[column]! * share : free / least.length))
}
