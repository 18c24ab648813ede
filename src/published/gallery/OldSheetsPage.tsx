import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { Pressable } from '@/kit/buttons/Pressable'
import { Section } from '@/kit/gallery/parts'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Row } from '@/kit/lists/Row'
import { Screen } from '@/kit/page/Screen'
import { settingApp } from '@/kit/settingApp'
import { DropdownMenu } from '@/kit/sheets/DropdownMenu'
import { Text } from '@/kit/text/Text'
import { boundActions } from '@/store'
import { ModalAnimationV2 } from '../widgets/sheets/ModalAnimationV2'
import { ModalBottomSheet } from '../widgets/sheets/ModalBottomSheet'
import { ModalInputCard } from '../widgets/sheets/ModalInputCard'
import { ModalNote } from '../widgets/sheets/ModalNote'
import { ModalOption } from '../widgets/sheets/ModalOption'
import { ModalReport } from '../widgets/sheets/ModalReport'
import { ModalShowInfo } from '../widgets/sheets/ModalShowInfo'
import { ModalSwipeAccept } from '../widgets/sheets/ModalSwipeAccept'
import { ModalSwipeCheck } from '../widgets/sheets/ModalSwipeCheck'
import { SwipeUpDownModal } from '../widgets/sheets/SwipeUpDownModal'
import { SwipeUpDownModal_v2 } from '../widgets/sheets/SwipeUpDownModal_v2'

const shifts = Array.from({ length: 12 }, (_, id) => ({ id, name: `Ca ${id + 1}: ${id + 6}:00 – ${id + 14}:00` }))
const kinds = ['Tất cả', 'Chờ duyệt', 'Đã duyệt'].map((name, type) => ({ type, name }))
const text = <Text style={{ padding: 16 }} text="Nội dung của tấm trượt" />
const names = [
  'SwipeUpDownModal',
  'SwipeUpDownModal_v2',
  'ModalSwipeAccept',
  'ModalSwipeCheck',
  'ModalSwipeCheck (shift)',
  'ModalNote',
  'ModalOption',
  'ModalAnimationV2',
  'ModalBottomSheet',
  'ModalShowInfo',
  'ModalReport',
  'ModalInputCard',
  'DropdownMenu',
] as const

/** Each row opens the sheet or dialog that it names. */
export default function OldSheetsPage() {
  const [open, setOpen] = useState<(typeof names)[number]>()
  const [shift, setShift] = useState<(typeof shifts)[number] | null>(shifts[2]!)
  const [kind, setKind] = useState<(typeof kinds)[number] | null>(null)
  const close = () => setOpen(undefined)
  return (
    <Screen title="Tấm trượt của màn hình cũ" scrolls isWhite>
      <Section title="Mở" isWide>
        {names.map(name => (
          <Row key={name} title={name} onPress={() => setOpen(name)} />
        ))}
        <Row
          title="ModalTransferCompany"
          onPress={() => boundActions.setModalGoBack({ content: 'Phiếu này thuộc công ty khác.', subCompanyId: 12 })}
        />
      </Section>
      <DropdownMenu title="Kỳ lương" isOpen={open === 'DropdownMenu'} handleClose={close}>
        {text}
      </DropdownMenu>

      <SwipeUpDownModal
        modalVisible={open === 'SwipeUpDownModal'}
        onClose={close}
        ContentModalStyle={{ top: settingApp.height - 300, height: 300, backgroundColor: settingApp.white }}
        MainContainerModal={{ backgroundColor: '#02133799' }}
        HeaderContent={
          <Pressable aria-label="Đóng" onPress={close} pressedStyle={{}} style={styles.above}>
            {SvgCP.icon_line_header_quick_actions()}
          </Pressable>
        }
        ContentModal={<View style={{ paddingTop: 30 }}>{text}</View>}
      />
      <SwipeUpDownModal_v2 isShow={open === 'SwipeUpDownModal_v2'} handleClose={close} title="Xác nhận thông tin">
        {text}
      </SwipeUpDownModal_v2>
      <ModalSwipeAccept
        visibleModal={open === 'ModalSwipeAccept'}
        close={close}
        isShowHeader
        headerTitle="Chọn ngày"
        isShowBtnRight
        textBtnRight="Bỏ chọn"
        onPressBtnRight={close}
      >
        {text}
      </ModalSwipeAccept>
      <ModalSwipeCheck
        visible={open === 'ModalSwipeCheck'}
        close={close}
        titleModal="Trạng thái"
        listData={kinds}
        itemChosen={kind}
        isCancelCheck
        handleChoose={setKind}
      />
      <ModalSwipeCheck
        visible={open === 'ModalSwipeCheck (shift)'}
        close={close}
        titleModal="Ca làm việc"
        typeModal="shift"
        listData={shifts}
        itemChosen={shift}
        isCancelCheck
        handleChoose={setShift}
      />
      <ModalNote
        visibleModal={open === 'ModalNote'}
        close={close}
        title="Ghi chú"
        note="Hàng về kho lúc 9 giờ, nhờ cửa hàng cử một người ra nhận và ký biên bản."
      />
      <ModalOption
        visible={open === 'ModalOption'}
        close={close}
        listOptions={[{ title: 'Sửa' }, { title: 'Chia sẻ' }, { title: 'Xoá' }]}
        returnActions={close}
        cancle
        dataCancle={{ title: 'Huỷ' }}
      />
      <ModalAnimationV2
        isVisible={open === 'ModalAnimationV2'}
        onCloseModal={close}
        onBackdropPress={close}
        swipeDirection="down"
      >
        <View style={{ minHeight: 250 }}>{text}</View>
      </ModalAnimationV2>
      <ModalBottomSheet visible={open === 'ModalBottomSheet'} onBackButtonPress={close} onBackdropPress={close}>
        {text}
      </ModalBottomSheet>
      <ModalShowInfo visible={open === 'ModalShowInfo'} handleClose={close}>
        {text}
      </ModalShowInfo>
      <ModalReport modalVisible={open === 'ModalReport'} close={close} />
      {open === 'ModalInputCard' && (
        <ModalInputCard onCancel={close} onOk={() => showAlert('Đã lưu', [{ text: 'Đồng ý', onPress: close }])}>
          {text}
        </ModalInputCard>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  above: { height: settingApp.height - 300 + 18, alignItems: 'center', justifyContent: 'flex-end' },
})
