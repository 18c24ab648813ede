/*
 * Renders a gallery screen of small kit components filled with sample props, grouped into titled
 * sections. Most samples are static; the modal samples share two pieces of state. Pressing a row
 * sets `opened`, which makes the matching modal visible, and closing resets it. Confirming the
 * input modal also writes `note`, which flows back into both the row's text and the modal's
 * starting value. The swipe actions and the profile card answer with a toast, so the sample data
 * stays as it was.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { CachedImage } from '@/published/kit/media/CachedImage'
import { SectionTitle } from '@/published/kit/page/SectionTitle'
import { VirtualizedView } from '@/published/kit/page/VirtualizedView'
import { ModalInput } from '@/published/kit/sheets/ModalInput'
import { ETypeModal, ModalList } from '@/published/kit/sheets/ModalList'
import { getAvatar } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { TextInputGrowing } from '../fields/TextInputGrowing'
import { StatusBadge } from '../labels/StatusBadge'
import { Row } from '../lists/Row'
import { SwipeableCustom } from '../lists/SwipeableCustom'
import { Line } from '../page/Line'
import { Ring } from '../page/Ring'
import { Screen } from '../page/Screen'
import { ProfileEmployee } from '../people/ProfileEmployee'
import { Text } from '../text/Text'
import { TextAdvanced } from '../text/TextAdvanced'
import { colors } from '../tokens'
import { DynamicHeader } from './examples/DynamicHeader'
import { TextTest } from './examples/TextTest'
import { Section } from './parts'
import { samplePicture } from './people'

/**
 * The sentence ends with a space so that its six copies don't run together. The result is long on
 * purpose, because the `TextAdvanced` section sets it beside one short sentence to show both
 * cases.
 */
const longText = 'Công ty trân trọng thông báo lịch khám sức khoẻ định kỳ của toàn thể nhân viên. '.repeat(6)

export default function PiecesPage() {
  // Holds which modal is visible, with undefined meaning neither. One value for both modals means
  // they can't be visible together; two booleans would allow that.
  const [opened, setOpened] = useState<'note' | 'list'>()
  // The last confirmed text. Text typed in the modal reaches it through `handleConfirm`, so
  // closing without confirming leaves the row unchanged.
  const [note, setNote] = useState('Nhớ mang theo thẻ bảo hiểm')
  // Serves both modals, since clearing the single value hides whichever one was open.
  const close = () => setOpened(undefined)
  // The first `ProfileEmployee` gets an id with two lookup functions, while the second gets its
  // name and user id directly. In the `Ring`, the slices 3 and 1 add up to the 4 written in the
  // middle; that text and the label are literals, so change them together with the amounts. The
  // modals stand beside `VirtualizedView` rather than inside it, driven by the rows within.
  return (
    <Screen title="Các mảnh nhỏ" isWhite>
      <VirtualizedView>
        <Section title="ProfileEmployee">
          <ProfileEmployee
            zeniId={200000000101}
            getAvatar={getAvatar}
            getColleagueApi={VelmoraHr.getColleague}
            arrayKeySub={['userId', 'jobtitleName']}
            isOpenCardProfile
            openCardProfile={() => ToastShow('info', 'Mở thẻ nhân viên')}
          />
          <ProfileEmployee fullName="Đỗ Thị Mai" userId="AP00102" size={40} />
        </Section>
        <Section title="TextAdvanced">
          <View>
            <TextAdvanced text={longText} />
          </View>
          <TextAdvanced text="Một câu ngắn thì để nguyên." />
          <TextTest>{longText}</TextTest>
        </Section>
        <Section title="SwipeableCustom" isWide>
          <SwipeableCustom
            rightActions={[
              { content: 'Sửa', iconName: 'edit', onAction: () => ToastShow('info', 'Sửa') },
              {
                content: 'Xoá',
                iconName: 'trash',
                iconColor: colors.red60,
                textColor: colors.red60,
                borderColor: colors.red20,
                // The row survives this action: it shows a toast and removes nothing.
                onAction: () => ToastShow('info', 'Xoá'),
              },
            ]}
          >
            <Row title="Kéo sang trái" text="để sửa hoặc xoá" />
          </SwipeableCustom>
        </Section>
        <Section title="SectionTitle, Line">
          <SectionTitle title="Thông tin chung" content="Chỉ quản lý của bạn nhìn thấy" />
          <Line icon="mail" value="Email" rightView={<Text text="an.nguyen@anphu.example" />} fixedRightView={false} />
          <Line icon="clock" value="Trạng thái" rightView={<StatusBadge text="Mới" color="Blue" />} />
        </Section>
        <Section title="Ring">
          <Ring
            size={120}
            thickness={16}
            label="Đã xong 3, chưa xong 1"
            slices={[
              { amount: 3, color: colors.green60 },
              { amount: 1, color: colors.orange60 },
            ]}
          >
            <Text preset="App/Heading/H2" text="4" />
          </Ring>
        </Section>
        <Section title="ModalInput, ModalList" isWide>
          <Row title="Ghi chú" text={note} onPress={() => setOpened('note')} />
          <Row title="Danh sách" onPress={() => setOpened('list')} />
        </Section>
        <Section title="TextInputGrowing, CachedImage">
          <TextInputGrowing aria-label="Mô tả" placeholder="Mô tả cao lên theo chữ" minHeight={44} />
          <View style={{ width: 80, height: 80 }}>
            <CachedImage source={{ uri: samplePicture }} cacheKey="gallery" style={{ width: 80, height: 80 }} />
          </View>
        </Section>
        <DynamicHeader />
      </VirtualizedView>
      <ModalInput
        visible={opened === 'note'}
        value={note}
        handleClose={close}
        handleConfirm={text => {
          // Saves the text before hiding the modal. Both are state updates of this page, so the
          // row shows the new note in the render that follows.
          setNote(text)
          // The modal's visibility comes from `opened`, so confirming has to clear it here;
          // without this the `visible` prop would stay true.
          close()
        }}
      />
      <ModalList
        type={ETypeModal.list}
        visible={opened === 'list'}
        title="Danh sách"
        buttonLabel="Xong"
        onPressButton={close}
        onClose={close}
      >
        {Array.from({ length: 20 }, (_, index) => (
          <Row key={index} title={`Đơn vị ${index + 1}`} />
        ))}
      </ModalList>
    </Screen>
  )
}
