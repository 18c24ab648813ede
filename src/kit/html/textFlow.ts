import type { Run, Setting, TextBlock } from './blocks'
import type { Format } from './format'

/** Phones leave a text undrawn that is many screens high: it goes on in a next one. */
const long = 4000
const raised = new Map([
  ['sup', '⁰¹²³⁴⁵⁶⁷⁸⁹'],
  ['sub', '₀₁₂₃₄₅₆₇₈₉'],
])

/** They end at a blank where there is one, and never within a character. */
function piecesOf(text: string) {
  const pieces: string[] = []
  for (let from = 0; from < text.length; from += pieces.at(-1)!.length) {
    const next = text.slice(from, from + long + 1)
    const blank = next.search(/\s\S*$/)
    const cut = blank > 0 ? blank : /[\ud800-\udbff]/.test(next[long - 1] ?? '') ? long - 1 : long
    pieces.push(next.length > long ? next.slice(0, cut) : next)
  }
  return pieces
}

/** Gathers words into texts and leaves out the blanks that stand in markup for its own sake. */
export function textFlow(add: (text: TextBlock) => void, isFull: () => boolean) {
  let runs: Run[] = []
  let length = 0
  let setting: Setting = {}
  let isContinued = false
  const last = () => runs.at(-1)?.text ?? ''

  const end = (continues = false) => {
    while (runs.length) {
      const run = runs.at(-1)!
      run.text = run.text.trimEnd()
      if (run.text) break
      runs.pop()
    }
    if (runs.length) add({ kind: 'text', runs, isContinued, ...setting })
    isContinued = continues && (runs.length > 0 || isContinued)
    runs = []
    length = 0
  }

  const write = (written: string, { name, style, link, level, align, keepsSpaces }: Format) => {
    let text = written.replace(/[\u200b\ufeff]/g, '')
    if (!keepsSpaces) text = text.replace(/\s{2,}|[^\S ]/g, ' ')
    if (runs.length && (setting.level !== level || setting.align !== align) && text.trim()) end(true)
    if (!keepsSpaces && /^\s?$/.test(last().slice(-1))) text = text.trimStart()
    const digits = raised.get(name)
    if (digits) text = text.replace(/\d/g, digit => digits[Number(digit)]!)
    if (!runs.length) setting = { level, align }
    for (const piece of piecesOf(text)) {
      const before = runs.at(-1)
      if (before && (isFull() || (before.style === style && before.link === link))) before.text += piece
      else runs.push({ text: piece, style, link })
      length += piece.length
      if (length >= long) end(true)
    }
  }

  /** After `<br>`. More than one empty line says no more than one. */
  const newLine = () => {
    if (length > long / 4) end(true)
    else if (runs.length && !last().endsWith('\n\n')) runs.at(-1)!.text += '\n'
  }

  return {
    write,
    newLine,
    /** Before and after an element that has its line for itself. */
    startLine: () => last().endsWith('\n') || newLine(),
    end: () => (isFull() ? newLine() : end()),
    finish: () => end(),
  }
}
