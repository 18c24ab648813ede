import type { TextStyle } from 'react-native'
import type { Film } from './addresses'

/** Letters that look alike. */
export type Run = { text: string; style?: TextStyle; link?: string }
/** A heading has a level from 1 to 6. */
export type Setting = { level?: number; align?: 'center' | 'right' }
/** What is continued stands close to the text before it. */
export type TextBlock = { kind: 'text'; runs: Run[]; isContinued: boolean } & Setting

export type PictureBlock = {
  kind: 'picture'
  address: string
  label?: string
  width?: number
  height?: number
  link?: string
}

export type Cell = { blocks: Block[]; isHead: boolean; columns: number; rows: number; fill?: string }

/** All that a text with tags is drawn as. */
export type Block =
  | TextBlock
  | PictureBlock
  | { kind: 'list'; items: Block[][]; first?: number }
  | { kind: 'quote'; blocks: Block[] }
  | { kind: 'table'; rows: Cell[][] }
  | { kind: 'film'; film: Film }
  | { kind: 'line' }
