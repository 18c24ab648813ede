import type { ColorValue } from 'react-native'
import { BusinessCardIcons } from '@/kit/icons/BusinessCardIcons'
import { ColorIcons } from '@/kit/icons/ColorIcons'
import { Icons as KitIcons } from '@/kit/icons/Icons'
import { announcementTile, forumTile, ModuleColorIcons, riskTile } from '@/kit/icons/ModuleColorIcons'
import { namedIcon } from '@/kit/icons/namedIcon'
import { box, canvas, fill, iconTable, stroke } from '@/kit/icons/picture'

/** A phone on which the way of showing a list can be seen; always of the same size. */
const display =
  (content: (colour: ColorValue) => ReturnType<typeof fill>) =>
  (_size?: unknown, colour: ColorValue = '#98A2B3') =>
    canvas(
      [44, 80],
      [44, 80],
      stroke(colour, box(1, 1, 42, 78, 5), 2),
      stroke(colour, 'M8 13h14.5', 4, { cap: 'butt' }),
      content(colour),
    )

export const Icons = iconTable({
  ...KitIcons,
  ...ColorIcons,
  ...ModuleColorIcons,
  ...BusinessCardIcons,
  module_forum: forumTile('#70A6FF', '#D0D5DD', '#115ED9', '#FFCC00'),
  module_announcement: announcementTile('#CA9734', '#FFDB29', '#FFCC00', '#FED78D'),
  module_risk: riskTile('#81899B', '#E8EAED', '#98A2B3', '#1F75FF', '#FFDB29'),
  display_list: display(colour =>
    stroke(colour, [22, 29, 36, 43].map(y => `M8 ${y}h1M14 ${y}h21`).join(''), 3, { cap: 'butt' }),
  ),
  display_grid: display(colour =>
    fill(
      colour,
      [18, 30, 42].map(y => box(6, y, 28, 10, 2)).join('') +
        [18, 30].map(y => `M43 ${y}h-5a2 2 0 0 0-2 2v6a2 2 0 0 0 2 2h5z`).join(''),
    ),
  ),
})

/** An icon by its name, of the size it was drawn for unless told otherwise. */
export const Icon = namedIcon(Icons)
