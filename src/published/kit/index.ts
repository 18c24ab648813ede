/**
 * The kit's basic controls and tokens, listed in one place. Screens don't import this file, which would bring every
 * control and every icon along: they take each piece from its own file.
 */
export { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context'
export { Button } from '@/kit/buttons/Button'
export { Div } from '@/kit/Div'
export { Calendar } from '@/kit/dates/Calendar'
export { TimePicker } from '@/kit/dates/TimePicker'
export { WheelCalendar } from '@/kit/dates/WheelCalendar'
export { CheckBox } from '@/kit/fields/CheckBox'
export { Selections } from '@/kit/fields/Selections'
export { TextArea } from '@/kit/fields/TextArea'
export { TextFields } from '@/kit/fields/TextFields'
export { TextInputGrowing } from '@/kit/fields/TextInputGrowing'
export { Toggles } from '@/kit/fields/Toggles'
export { Icon } from '@/kit/icons/Icon'
export { Chip } from '@/kit/labels/Chip'
export { Tag } from '@/kit/labels/Tag'
export { ItemList } from '@/kit/lists/ItemList'
export { SearchBar } from '@/kit/lists/SearchBar'
export { SwipeableCustom } from '@/kit/lists/SwipeableCustom'
export { CardDefault, CardElement, CardReport } from '@/kit/page/Cards'
export { Line } from '@/kit/page/Line'
export { SectionMessage } from '@/kit/page/SectionMessage'
export { Avatar } from '@/kit/people/Avatar'
export { AvatarGroup } from '@/kit/people/AvatarGroup'
export { ProfileEmployee } from '@/kit/people/ProfileEmployee'
export { BottomSheet } from '@/kit/sheets/BottomSheet'
export { BottomSheetSimple } from '@/kit/sheets/BottomSheetSimple'
export { BottomSheetV1 } from '@/kit/sheets/BottomSheetV1'
export { NoData } from '@/kit/states/NoData'
export { Circle, Skeleton } from '@/kit/states/Skeleton'
export { customFontsToLoad } from '@/kit/text/fonts'
export { LOREM_IPSUM, LoremIpsum } from '@/kit/text/LoremIpsum'
export { $presets, isRTL, Text } from '@/kit/text/Text'
export { TextAdvanced } from '@/kit/text/TextAdvanced'
export {
  borderRadius,
  botShadow,
  bottomOffsetToast,
  colors,
  commonStyle,
  dimensions,
  topShadow,
  typography,
} from '@/kit/tokens'
export { ButtonAction } from './buttons/ButtonAction'
export { ButtonKeyboard } from './buttons/ButtonKeyboard'
export { Radio } from './fields/Radio'
export { Select } from './fields/Select'
export { Badge } from './labels/Badge'
export { CachedImage } from './media/CachedImage'
export { Container } from './page/Container'
export { Header } from './page/Header'
export { SectionTitle } from './page/SectionTitle'
export { VirtualizedView } from './page/VirtualizedView'
export { ModalInput } from './sheets/ModalInput'
export { ETypeModal, ModalList } from './sheets/ModalList'
export { ModalWarning } from './sheets/ModalWarning'
