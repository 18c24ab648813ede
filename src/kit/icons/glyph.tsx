import { createElement } from 'react'
import type { ColorValue } from 'react-native'
import { lines } from './lines.generated'
import { pierced, stroke } from './picture'
import { G } from './svgParts'

export type LineName = keyof typeof lines

export type Glyph = {
  line?: string
  solid?: string
  cut?: string
  width?: number
  size?: number
  colour?: string
}

type GlyphLook = { width?: number; solid?: boolean }

/** A single-colour icon as a shape on its grid of 24 by 24. */
export function glyph(name: LineName, colour: ColorValue, look: GlyphLook = {}) {
  const { line, solid, cut, width: ownWidth = 1.7 }: Glyph = lines[name]
  const width = look.width ?? ownWidth
  const drawn = line && stroke(colour, line, width, { fill: look.solid ? colour : 'none' })
  const filled = solid && stroke(colour, solid, width, { fill: colour })
  if (cut) return pierced(stroke('black', cut, width), filled, drawn)
  return drawn && filled ? createElement(G, {}, filled, drawn) : drawn || filled
}
