/*
 * Shows every picture and icon set of the older screens through one component, IconSet, which
 * takes a title and a map of components.
 */
import { Image } from 'react-native'
import { IconSet } from '@/kit/gallery/examples/IconSet'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { SvgIcon } from '@/kit/icons/sets/SvgIcon'
import { SvgNoti } from '@/kit/icons/sets/SvgNoti'
import { SvgTavro } from '@/kit/icons/sets/SvgTavro'
import { Screen } from '@/kit/page/Screen'
import { imageApp as files } from '@/kit/pictures/imageApp'

/**
 * Picture files are sources, not components, so each is wrapped in a function that draws it,
 * giving the same shape as the icon sets. The box is 140 by 105, and 'contain' fits the whole
 * picture inside without cropping. Wrapping at module load keeps the functions identical between
 * renders; made during render, they would be new component types and remount.
 */
const imageApp = Object.fromEntries(
  Object.entries(files).map(([name, file]) => [
    name,
    () => <Image source={file} style={{ width: 140, height: 105 }} resizeMode="contain" />,
  ]),
)
/**
 * Gives the dashed line a fixed width of 60 in place of its default props.
 */
const line = () => <Svg_v2.Icon_dashed_line width={60} />
/**
 * The override must come after the spread, because the later property wins. The keys become the
 * section titles.
 */
const sets = { imageApp, SvgCP, SvgIcon, SvgNoti, SvgTavro, Svg_v2: { ...Svg_v2, Icon_dashed_line: line } }

export default function OldIconsPage() {
  return (
    <Screen title="Biểu tượng của màn hình cũ" scrolls isWhite>
      {Object.entries(sets).map(([title, icons]) => (
        <IconSet key={title} title={title} icons={icons} />
      ))}
    </Screen>
  )
}
