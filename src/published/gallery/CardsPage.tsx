import { type ReactNode, useRef, useState } from 'react'
import { Animated, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Section } from '@/kit/gallery/parts'
import { samplePicture } from '@/kit/gallery/people'
import { Screen } from '@/kit/page/Screen'
import {
  Badge,
  CardDefault,
  CardElement,
  CardReport,
  Circle,
  Skeleton,
  StatusBadge,
  Tag,
} from '@/kit/people/card/cards'
import { BottomSheet, List } from '@/kit/people/card/sheets'
import { colors } from '@/kit/people/card/theme'
import type { SheetHandle } from '@/kit/sheets/useSheetHandle'
import { Text } from '@/kit/text/Text'
import { FilePreview } from '../libComponents/files/FilePreview'
import type { PreviewFile } from '../libComponents/files/fileKinds'
import { CachedImage } from '../libComponents/images'
import { Header, ModalWarning, NoData, SectionMessage, SectionTitle, TextAdvanced } from '../libComponents/messages'
import { CardProfileUser, ProfileEmployee } from '../libComponents/people/names'
import { WebviewModal } from '../libComponents/WebviewModal'

const [an, binh] = [200000000101, 200000000102]
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const
const long = 'Cửa hàng mở cửa lúc 8 giờ sáng và đóng cửa lúc 10 giờ tối, kể cả cuối tuần và ngày lễ. '.repeat(6)

const files: PreviewFile[] = [
  { name: 'Quầy thu ngân.jpg', ext: '.jpg', url: samplePicture },
  { name: 'Kệ hàng.jpg', ext: '.jpg', url: samplePicture },
  { name: 'Nội quy.pdf', ext: '.pdf', url: 'https://localhost:1/rules.pdf' },
  { name: 'Ghi âm.mp3', ext: '.mp3', url: 'https://localhost:1/note.mp3' },
]

const Opener = ({
  title,
  children,
}: {
  title: string
  children: (isOpen: boolean, close: () => void) => ReactNode
}) => {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Button text={title} hierarchy="secondary-gray" onPress={() => setIsOpen(true)} />
      {children(isOpen, () => setIsOpen(false))}
    </>
  )
}

export default function CardsPage() {
  const sheet = useRef<SheetHandle>(null)
  const warning = useRef<SheetHandle>(null)
  const scrolled = useRef(new Animated.Value(30)).current
  return (
    <Screen title="Thẻ và tấm trượt của thư viện" scrolls>
      <Section title="CardProfile, ProfileEmployee">
        <CardProfileUser zeniId={binh} />
        <ProfileEmployee zeniId={an} isOpenCardProfile />
      </Section>
      <Section title="Badge, StatusBadge, Tag">
        <View style={row}>
          <Badge />
          <Badge type="count" text={1200} />
          <Badge type="count" text="mới" />
          <StatusBadge color="positive" text="Đang làm" />
          <Tag color="noticed" text="Đang nghỉ phép" />
          <Tag type="custom" color="Blue" text="Phòng Vận hành cửa hàng" />
        </View>
      </Section>
      <Section title="Skeleton, CachedImage">
        <View style={row}>
          <Skeleton w={160} h={16} rounded={4} />
          <Circle w={40} h={40} />
          <View style={{ width: 80, height: 60 }}>
            <CachedImage source={{ uri: samplePicture }} cacheKey="gallery-library" style={{ width: 80, height: 60 }} />
          </View>
        </View>
      </Section>
      <CardDefault count={3}>
        <SectionTitle title="CardDefault" content="Ba phiếu chồng lên nhau" />
        <CardElement mt={12}>
          <Text text="CardElement" />
        </CardElement>
      </CardDefault>
      <View style={{ ...row, gap: 8, paddingHorizontal: 16 }}>
        <CardReport nameField="Ngày công" count={22} iconName="calendar" iconColor={colors.blue} />
        <CardReport nameField="Đi muộn" count={1} iconName="clock" iconColor={colors.red} />
      </View>
      <Section title="SectionMessage, TextAdvanced">
        <SectionMessage leftIcon="info_circle" info="Hạn nộp là thứ Sáu." closable />
        <TextAdvanced text={long} />
      </Section>
      <Header type="modal" title="Header" isSearchBar placeHolder="Tìm kiếm" scrollY={scrolled} />
      <NoData icon="something_went_wrong" content="NoData" containerStyle={{ paddingVertical: 24 }} />
      <Section title="Tấm trượt và trang">
        <Button text="BottomSheet" hierarchy="secondary-gray" onPress={() => sheet.current?.onShow()} />
        <Button text="ModalWarning" hierarchy="secondary-gray" onPress={() => warning.current?.onShow()} />
        <Opener title="FilePreview">
          {(isOpen, close) => <FilePreview show={isOpen} files={files} canDownload canDelete onClose={close} />}
        </Opener>
        <Opener title="WebviewModal">
          {(isOpen, close) => (
            <WebviewModal show={isOpen} title="Nội quy" content="<h2>Điều 1</h2><p>Giữ im lặng.</p>" onClose={close} />
          )}
        </Opener>
      </Section>
      <BottomSheet ref={sheet} buttonLabels={['Hủy', 'Xong']} btnFooterHierarchy="primary" enableSearch>
        <List label="Mã nhân viên" value="NV-0012" icon="user_square" rightView={<Text text="Sao chép" />} />
        <List label="Phòng" value="Vận hành" isHideBorder />
      </BottomSheet>
      <ModalWarning
        ref={warning}
        title="Rời khỏi trang?"
        content="Những gì đã nhập sẽ mất."
        buttonLabels={['Ở lại', 'Rời đi']}
      />
    </Screen>
  )
}
