/**
 * The kit's basic controls and tokens, listed in one place. Screens don't import this file, which would bring every
 * control and every icon along: they take each piece from its own file.
 */
export { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context'
export { Avatar } from './Avatar'
export { AvatarGroup } from './AvatarGroup'
export { Badge } from './Badge'
export { BottomSheet } from './BottomSheet'
export { BottomSheetSimple } from './BottomSheetSimple'
export { BottomSheetV1 } from './BottomSheetV1'
export { Button } from './Button'
export { ButtonAction } from './ButtonAction'
export { ButtonKeyboard } from './ButtonKeyboard'
export { CachedImage } from './CachedImage'
export { Calendar } from './Calendar'
export { CardDefault, CardElement, CardReport } from './Cards'
export { CheckBox } from './CheckBox'
export { Chip } from './Chip'
export { Container } from './Container'
export { Div } from './Div'
export { customFontsToLoad } from './fonts'
export { Header } from './Header'
export { Icon } from './Icon'
export { ItemList } from './ItemList'
export { Line } from './Line'
export { LOREM_IPSUM, LoremIpsum } from './LoremIpsum'
export { ModalInput } from './ModalInput'
export { ETypeModal, ModalList } from './ModalList'
export { ModalWarning } from './ModalWarning'
export { NoData } from './NoData'
export { ProfileEmployee } from './ProfileEmployee'
export { Radio } from './Radio'
export { SearchBar } from './SearchBar'
export { SectionMessage } from './SectionMessage'
export { SectionTitle } from './SectionTitle'
export { Select } from './Select'
export { Selections } from './Selections'
export { Circle, Skeleton } from './Skeleton'
export { SwipeableCustom } from './SwipeableCustom'
export { Tag } from './Tag'
export { $presets, isRTL, Text } from './Text'
export { TextAdvanced } from './TextAdvanced'
export { TextArea } from './TextArea'
export { TextFields } from './TextFields'
export { TextInputGrowing } from './TextInputGrowing'
export { TimePicker } from './TimePicker'
export { Toggles } from './Toggles'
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
export { VirtualizedView } from './VirtualizedView'
export { WheelCalendar } from './WheelCalendar'
