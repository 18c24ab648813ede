/*
 * Offers icons as a row of discs, with a grey ring around the chosen one. PickerRow handles layout
 * and presses, and the caller keeps the choice.
 */
import { PickerRow } from '../dates/PickerRow'
import { FontGlyph } from '../icons/FontGlyph'

/**
 * An entry of a type not listed here still gets its disc, but with nothing in it.
 */
const fonts = new Set(
  'AntDesign Entypo EvilIcons Feather FontAwesome FontAwesome5 Fontisto Foundation Ionicons MaterialIcons MaterialCommunityIcons Octicons Zocial SimpleLineIcons'.split(
    ' ',
  ),
)

type Entry = { type: string; name: string }
/**
 * For example, of('Feather', 'x y') gives two entries of type Feather, named x and y.
 */
const of = (type: string, names: string): Entry[] => names.split(' ').map(name => ({ type, name }))
const usual = [
  ...of('FontAwesome', 'comments font font-awesome rocket'),
  ...of('MaterialCommunityIcons', 'account-circle alarm apps attachment autorenew check close layers star'),
]

/**
 * With icons of its own and no selectedIcon, a caller sees no ring, because the default selection
 * is an object from the usual list.
 */
type IconPickerProps = { icons?: Entry[]; selectedIcon?: Entry; onSelect?: (icon: Entry) => void }

/** The selected entry is one of the list itself, not one that looks like it. */
export const IconPicker = ({ icons = usual, selectedIcon = usual[0], onSelect = () => {} }: IconPickerProps) => (
  <PickerRow
    items={icons}
    keyOf={({ type, name }) => type + name}
    nameOf={({ name }) => name}
    isSelected={icon => icon === selectedIcon}
    onSelect={onSelect}
    colorsOf={icon => ({ borderWidth: 2, borderColor: icon === selectedIcon ? '#eee' : '#fff' })}
  >
    {({ type, name }) => fonts.has(type) && <FontGlyph name={name} size={24} color="#888" />}
  </PickerRow>
)
