/*
 * Lists the headers of older screens one under another, each group below its name. The examples
 * are ready-made elements in a table, created once at module load, and the page only walks that
 * table. They combine a short or a long title with different buttons, so crowding can be compared
 * between headers. Since the elements are built outside the component, they cannot depend on its
 * state or hooks.
 */
import { View } from 'react-native'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { HeaderNewStyles } from '@/kit/states/noPermission/HeaderNewStyles'
import { HeaderScreenNews } from '@/kit/states/noPermission/HeaderScreenNews'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'
import { HeaderContent } from '../widgets/headers/HeaderContent'
import { HeaderDetail_modal } from '../widgets/headers/HeaderDetail_modal'
import { HeaderModal } from '../widgets/headers/HeaderModal'
import { HeaderNewContent } from '../widgets/headers/HeaderNewContent'
import { HeaderTitleLeft } from '../widgets/headers/HeaderTitleLeft'
import { HeaderWrapper } from '../widgets/headers/HeaderWrapper'

/**
 * Carries the real goBack, so a header that calls it leaves this page. The headers get an object
 * with that one function, not a full navigation object.
 */
const usual = { navigation: { goBack }, title: 'Phiếu của tôi' }
/**
 * The longer title is mostly paired with buttons, where the room for text is smallest.
 */
const long = { navigation: { goBack }, title: 'Đề nghị thanh toán chi phí công tác quý III' }
/**
 * One element reused by several headers. React allows this: each place where it is drawn gets its
 * own instance.
 */
const button = <BarButton icon="filter" aria-label="Lọc" onPress={() => {}} />
/**
 * A function rather than a constant because the wording differs per header. Both headers that take
 * these word buttons also get widthMinus 180.
 */
const word = (text: string) => <Text color={colors.labels.accent} style={{ padding: 12 }} text={text} />

/**
 * A value is either one element or an array. Elements in an array need a key, unique within that
 * array only, which is why the numbering starts again at 1 in each. The property name serves as
 * the caption, so it should match the component shown.
 */
const headers = {
  HeaderContent: [<HeaderContent key={1} {...usual} />, <HeaderContent key={2} {...long} buttonRight={button} />],
  HeaderNewContent: [
    <HeaderNewContent key={1} {...usual} isBorder />,
    <HeaderNewContent key={2} {...long} iconClose buttonRight={button} />,
    <HeaderNewContent key={3} {...long} widthMinus={180} buttonLeft={word('Hủy')} buttonRight={word('Đặt lại')} />,
  ],
  HeaderScreenNews: <HeaderScreenNews {...long} buttonRight={button} />,
  HeaderTitleLeft: <HeaderTitleLeft {...long} buttonRight={button} />,
  HeaderModal: <HeaderModal {...usual} isBorder />,
  HeaderDetail_modal: <HeaderDetail_modal {...usual} disableButtonLeft buttonRight={word('Xong')} widthMinus={180} />,
  HeaderNewStyles: [
    <HeaderNewStyles key={1} />,
    <HeaderNewStyles key={2} title="Thu nhập của tôi" buttonRight={button} />,
  ],
  HeaderWrapper: <HeaderWrapper />,
}

export default function OldHeadersPage() {
  return (
    <Screen title="Đầu trang của màn hình cũ" scrolls>
      {Object.entries(headers).map(([name, examples]) => (
        <View key={name}>
          <Text preset="App/Caption/12 - Semi Bold" style={{ padding: 8 }} text={name} />
          {examples}
        </View>
      ))}
    </Screen>
  )
}
