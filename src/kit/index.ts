/**
 * The kit's basic controls and tokens, listed in one place. Screens don't import this file, which would bring every
 * control and every icon along: they take each piece from its own file.
 */
export { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context'
export { Button } from './buttons/Button'
export { ButtonAction } from './buttons/ButtonAction'
export { ButtonKeyboard } from './buttons/ButtonKeyboard'
export { Div } from './Div'
export { Calendar } from './dates/Calendar'
export { TimePicker } from './dates/TimePicker'
export { WheelCalendar } from './dates/WheelCalendar'
export { CheckBox } from './fields/CheckBox'
export { Radio } from './fields/Radio'
export { Select } from './fields/Select'
export { Selections } from './fields/Selections'
export { TextArea } from './fields/TextArea'
export { TextFields } from './fields/TextFields'
export { TextInputGrowing } from './fields/TextInputGrowing'
export { Toggles } from './fields/Toggles'
export { Icon } from './icons/Icon'
export { Badge } from './labels/Badge'
export { Chip } from './labels/Chip'
export { Tag } from './labels/Tag'
export { ItemList } from './lists/ItemList'
export { SearchBar } from './lists/SearchBar'
export { SwipeableCustom } from './lists/SwipeableCustom'
export { CachedImage } from './media/CachedImage'
export { CardDefault, CardElement, CardReport } from './page/Cards'
export { Container } from './page/Container'
export { Header } from './page/Header'
export { Line } from './page/Line'
export { SectionMessage } from './page/SectionMessage'
export { SectionTitle } from './page/SectionTitle'
export { VirtualizedView } from './page/VirtualizedView'
export { Avatar } from './people/Avatar'
export { AvatarGroup } from './people/AvatarGroup'
export { ProfileEmployee } from './people/ProfileEmployee'
export { BottomSheet } from './sheets/BottomSheet'
export { BottomSheetSimple } from './sheets/BottomSheetSimple'
export { BottomSheetV1 } from './sheets/BottomSheetV1'
export { ModalInput } from './sheets/ModalInput'
export { ETypeModal, ModalList } from './sheets/ModalList'
export { ModalWarning } from './sheets/ModalWarning'
export { NoData } from './states/NoData'
export { Circle, Skeleton } from './states/Skeleton'
export { customFontsToLoad } from './text/fonts'
export { LOREM_IPSUM, LoremIpsum } from './text/LoremIpsum'
export { $presets, isRTL, Text } from './text/Text'
export { TextAdvanced } from './text/TextAdvanced'
export {
  borderRadius,
  botShadow,
  bottomOffsetToast,
  colors,
  commonStyle,
  dimensions,
  topShadow,
  typography,
} from './tokens'
