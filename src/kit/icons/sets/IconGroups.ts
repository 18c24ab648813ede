import { colors } from '../../tokens'
import type { LineName } from '../glyph'
import { given, member } from '../member'
import { box, canvas, circle, faded, fill, stroke } from '../picture'
import { disc, line } from '../shapes'
import { SvgCP } from './SvgCP'

const inks = {
  blue: [colors.blue20, colors.blue70],
  orange: [colors.orange20, colors.orange80],
  purple: [colors.purple20, colors.purple80],
  lime: [colors.lime20, colors.lime100],
  red: [colors.red20, colors.red80],
  cyan: [colors.cyan20, colors.cyan100],
} as const

const artwork = (name: LineName, look: keyof typeof inks) => {
  const [pale, ink] = inks[look]
  return disc(name, given('size', 70), pale, { ink, icon: 12, width: 0.8 })
}

/** The pictures of forum groups, and what stands beside the names in rankings. */
export const IconGroups = {
  /** For a group without a picture. */
  CreateAvatar: member(props =>
    canvas(
      given('size', 42)(props),
      42,
      faded(
        0.2,
        fill('white', circle(21, 21, 20)),
        stroke('#E9E9E9', circle(21, 21, 20), 2, { dashes: '5 5' }),
        fill(
          '#212121',
          `M13 17v11a1 1 0 0 0 1 1h13v2H14a3 3 0 0 1-3-3V17z${box(15, 12, 16, 15, 2)}M17 24h12l-4-6-3 4-2-2z`,
        ),
      ),
    ),
  ),
  AddGroups: line('users_plus', given('size', 40), given('color', colors.blue)),
  Sports: artwork('trophy', 'orange'),
  Document: artwork('file', 'blue'),
  Comunicate: artwork('message_chat_square', 'cyan'),
  Tag: artwork('tag', 'lime'),
  Groups: artwork('users', 'purple'),
  Customer_Service: artwork('headset', 'red'),
  Teacher: artwork('graduation_hat', 'blue'),
  House: artwork('home_line', 'orange'),
  Beach: artwork('umbrella_beach', 'cyan'),
  Building: artwork('building_01', 'purple'),
  Money: artwork('coins', 'lime'),
  Book: artwork('book_open', 'red'),
  Infomation: artwork('info_circle', 'blue'),
  Speaker: artwork('announcement', 'orange'),
  Cup: artwork('award', 'lime'),
  ArtWorks: SvgCP.ArtWorks,
  topOne: SvgCP.topOne,
  topTwo: SvgCP.topTwo,
  iconPoint: SvgCP.iconPoint,
}
