import { appIcons } from './appIcons'
import { editorIcons } from './editorIcons'
import { type Glyph, glyph, type LineName } from './glyph'
import { lines } from './lines.generated'
import { menuIcons } from './menuIcons'
import { canvas, type DrawIcon, iconTable } from './picture'

const lineIcon = (name: LineName): DrawIcon => {
  const { size: ownSize = 24, colour: ownColour = '#1C1D1F' }: Glyph = lines[name]
  return (size = ownSize, colour = ownColour) => canvas(size, 24, glyph(name, colour))
}

const lineNames = Object.keys(lines) as LineName[]
const lineIcons = Object.fromEntries(lineNames.map(name => [name, lineIcon(name)])) as Record<LineName, DrawIcon>

/** All single-colour icons of the application, and the pictures that are asked for together with them. */
export const Icons = iconTable({ ...lineIcons, ...menuIcons, ...editorIcons, ...appIcons })
