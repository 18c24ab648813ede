/*
 * Opens the kit's sheets and dialogs from a list of rows. There are two ways to open one: most
 * take `isOpen` from the string `open`, while four others are shown by calling `onShow` on a ref.
 * Choices and the typed reason live in the page's state, so they outlast the sheet that set them.
 * Two sheets can be stacked by giving `open` a value that matches both of their conditions.
 */
import { useRef, useState } from 'react'
import { ToastShow } from '@/core/messages/toast'
import { ModalWarning } from '@/published/kit/sheets/ModalWarning'
import { Button } from '../buttons/Button'
import { TextFields } from '../fields/TextFields'
import { Row } from '../lists/Row'
import { Screen } from '../page/Screen'
import { AskBeforeClosing } from '../sheets/AskBeforeClosing'
import { BottomSheet } from '../sheets/BottomSheet'
import { BottomSheetSimple } from '../sheets/BottomSheetSimple'
import { BottomSheetV1 } from '../sheets/BottomSheetV1'
import { ChoiceSheet } from '../sheets/ChoiceSheet'
import { ConfirmSheet } from '../sheets/ConfirmSheet'
import { Dialog } from '../sheets/Dialog'
import { OptionSheet } from '../sheets/OptionSheet'
import { Sheet } from '../sheets/Sheet'
import type { SheetHandle } from '../sheets/useSheetHandle'
import { Text } from '../text/Text'
import { colors } from '../tokens'
import { Section } from './parts'
import { people } from './people'

/**
 * The last type is disabled and carries a description, to show a choice that can be read but not
 * taken.
 */
const leaveTypes = [
  { id: 1, name: 'Phép năm', detail: 8 },
  { id: 2, name: 'Phép theo giờ', detail: 16 },
  { id: 3, name: 'Nghỉ bù', detail: 2 },
  { id: 4, name: 'Nghỉ không lương' },
  { id: 5, name: 'Nghỉ chế độ', description: 'Kết hôn, sinh con, việc tang', disabled: true },
]
/**
 * Names repeat every five entries while ids stay unique: id 7 takes `people[2]` and reads "Nhân
 * viên số 8". `people` must have at least five entries, or reading `name` throws while the module
 * loads.
 */
const colleagues = Array.from({ length: 300 }, (_, id) => ({
  id,
  name: people[id % 5]!.name,
  description: `Nhân viên số ${id + 1}`,
}))

/**
 * Resolves after the given time and never rejects, so callers need no error handling.
 */
const wait = (milliseconds: number) => new Promise(done => setTimeout(done, milliseconds))

/** Each row opens one thing. */
export default function SheetsPage() {
  // An empty string means nothing is open. The filter sheet tests for a value starting with
  // "filter" and the leave type sheet for one ending with "type", so "filter, type" opens both.
  // Closing the type sheet then sets "filter", which leaves the lower sheet open, whereas from
  // plain "type" it sets the empty string. Any new value that starts or ends with these words
  // opens those sheets too.
  const [open, setOpen] = useState('')
  // Shared by the row on the page and the row inside the filter sheet, as both open the same
  // `ChoiceSheet`.
  const [type, setType] = useState(leaveTypes[0])
  const [chosen, setChosen] = useState(colleagues.slice(0, 2))
  // Kept here rather than in the confirm sheet because three things read it: the text field,
  // `reject`, and `AskBeforeClosing`, which is switched on once the reason isn't empty.
  const [reason, setReason] = useState('')
  // This ref and the three after it belong to sheets that `open` knows nothing about. Their rows
  // call `onShow` with `?.`, so a press does nothing while a ref is still null.
  const bottomSheet = useRef<SheetHandle>(null)
  const earlierSheet = useRef<SheetHandle>(null)
  const simpleSheet = useRef<SheetHandle>(null)
  const warning = useRef<SheetHandle>(null)
  // Clears the whole string, so from "filter, type" it would close both stacked sheets; that is
  // why the type sheet has its own `onClose`.
  const close = () => setOpen('')
  // Stands in for a request that takes a second. It reads `reason` from the render that created
  // it, so text typed during the wait doesn't count.
  const reject = async () => {
    await wait(1000)
    if (!reason) ToastShow('error', 'Bạn chưa nhập lý do')
    // Tells `ConfirmSheet` the outcome as a boolean: false for an empty reason, after the error
    // toast, and true for any other text.
    return !!reason
  }
  return (
    <Screen title="Tấm trượt và hộp thoại" scrolls isWhite>
      <Section title="ChoiceSheet" isWide>
        <Row title="Loại phép" text={type?.name} onPress={() => setOpen('type')} />
        <Row title="Người theo dõi" text={`${chosen.length} người`} onPress={() => setOpen('people')} />
        <Row title="Đang tải" onPress={() => setOpen('loading')} />
        <Row title="Không tải được" onPress={() => setOpen('failed')} />
      </Section>
      <Section title="OptionSheet, ConfirmSheet" isWide>
        <Row title="Thao tác với phiếu" onPress={() => setOpen('options')} />
        <Row title="Từ chối phiếu" onPress={() => setOpen('reject')} />
      </Section>
      <Section title="Sheet, Dialog" isWide>
        <Row title="Bộ lọc" text="Mở thêm một tấm lên trên" onPress={() => setOpen('filter')} />
        <Row title="Hộp thoại" onPress={() => setOpen('dialog')} />
      </Section>
      <Section title="BottomSheet" isWide>
        <Row title="BottomSheet" onPress={() => bottomSheet.current?.onShow()} />
        <Row title="BottomSheetV1" onPress={() => earlierSheet.current?.onShow()} />
        <Row title="BottomSheetSimple" onPress={() => simpleSheet.current?.onShow()} />
        <Row title="ModalWarning" onPress={() => warning.current?.onShow()} />
      </Section>

      <ChoiceSheet
        title="Loại phép"
        isOpen={open.endsWith('type')}
        onClose={() => setOpen(open === 'type' ? '' : 'filter')}
        items={leaveTypes}
        chosen={type}
        onChoose={setType}
      >
        <Text
          preset="App/Caption/12 - Regular"
          color={colors.text.tertiary}
          style={{ textAlign: 'right', paddingHorizontal: 20 }}
          text="Số phép khả dụng"
        />
      </ChoiceSheet>
      <ChoiceSheet
        title="Người theo dõi"
        isOpen={open === 'people'}
        onClose={close}
        items={colleagues}
        isMultiple
        chosen={chosen}
        onChoose={setChosen}
      />
      <ChoiceSheet
        title={open === 'loading' ? 'Đang tải' : 'Không tải được'}
        isOpen={open === 'loading' || open === 'failed'}
        onClose={close}
        load={{
          isLoading: open === 'loading',
          failure: open === 'failed' ? { message: '' } : undefined,
          // Moves the sheet from "failed" to "loading". Both values satisfy its `isOpen`, so it
          // stays open while its title and contents change. Nothing here ends the loading; closing
          // the sheet does.
          reload: async () => setOpen('loading'),
        }}
        onChoose={() => {}}
      />
      <OptionSheet
        title="Phiếu nghỉ phép"
        isOpen={open === 'options'}
        onClose={close}
        cancelText="Hủy"
        options={[
          { title: 'Duyệt', icon: 'check', onPress: () => ToastShow('success', 'Đã duyệt') },
          { title: 'Từ chối', icon: 'x_close', color: colors.labels.negative, onPress: () => setOpen('reject') },
        ]}
      />
      <ConfirmSheet
        title="Từ chối phiếu này?"
        text="Người gửi sẽ nhận được lý do."
        confirmText="Từ chối"
        isDestructive
        isOpen={open === 'reject'}
        onClose={close}
        onConfirm={reject}
      >
        <TextFields placeholder="Lý do" value={reason} onChangeText={setReason} />
        <AskBeforeClosing when={!!reason} />
      </ConfirmSheet>
      <Sheet title="Bộ lọc" isOpen={open.startsWith('filter')} onClose={close}>
        <Row title="Loại phép" text={type?.name} onPress={() => setOpen('filter, type')} />
      </Sheet>
      <Dialog label="Hộp thoại" isOpen={open === 'dialog'} onClose={close} style={{ padding: 20, gap: 20 }}>
        <Text text="Câu hỏi và lựa chọn trượt lên từ cạnh dưới; hộp thoại dành cho những gì cần đọc ngay." />
        <Button text="Đã hiểu" onPress={close} />
      </Dialog>
      <BottomSheet ref={bottomSheet} title="Đơn vị" mock="list" enableSearch buttonLabels={['Đóng', 'Chọn']} />
      <BottomSheetV1 ref={earlierSheet} title="Đơn vị" mock="text" />
      <BottomSheetSimple ref={simpleSheet}>
        <Text style={{ padding: 16 }} text="Kéo xuống để đóng." />
      </BottomSheetSimple>
      <ModalWarning
        ref={warning}
        title="Xoá ảnh"
        content="Bạn có chắc chắn muốn xoá ảnh này?"
        buttonLabels={['Hủy', 'Xoá']}
        btnFooterDestructive
      />
    </Screen>
  )
}
