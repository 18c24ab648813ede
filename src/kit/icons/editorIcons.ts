import { glyph } from './glyph'
import { box, canvas, type DrawIcon, fill, place, type Size, stroke } from './picture'

// In the tools of the text editor only the main shape takes the caller's colour.
const ink = '#344054'
const shade = '#101828'

const faint = (path: string, opacity: number) => stroke(shade, path, 1.5, { opacity })

const letterInRing = (size: Size, colour: Parameters<typeof glyph>[1], ring: ReturnType<typeof stroke>) =>
  canvas(size, 20, ring, place(4, 4, 0.5, glyph('type', colour, { width: 3 })))
const ring = box(0.75, 0.75, 18.5, 18.5, 4)

const shift =
  (lines: string, triangle: string) =>
  (size: Size = 24) =>
    canvas(size, 20, faint(`${lines}M2 12.2h16M2 16.5h16`, 0.4), stroke(ink, triangle, 1.5))

export const editorIcons = {
  editor_insert_divider: (size = 20, colour = ink) =>
    canvas(size, 20, faint('M1 2h18M1 6h11M1 14h18M1 18h11', 0.18), stroke(colour, 'M1 10h18', 1.5)),
  editor_format_color: (size = 20, colour = ink) => letterInRing(size, colour, faint(ring, 0.18)),
  editor_format_color_selected: (size = 20, colour = ink) =>
    letterInRing(size, colour, stroke('#FFFFFF', ring, 1.5, { opacity: 0.6 })),
  editor_quote: (size = 24, colour = ink) =>
    canvas(size, 20, stroke(colour, 'M2.5 4v12', 1.7), fill(shade, box(5.83203, 4.16699, 11.6667, 11.6667, 2), 0.4)),
  editor_indent: shift('M10 3.5h8M10 7.8h8', 'M2 2.8v5.7l4.5-2.85z'),
  editor_outdent: shift('M2 3.5h8M2 7.8h8', 'M18 2.8v5.7l-4.5-2.85z'),
} satisfies Record<string, DrawIcon>
