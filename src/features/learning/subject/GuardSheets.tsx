import { StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { ImageWithBackground } from '../common/Banners'

export type Guard = 'locked' | 'start' | 'relearn'

type GuardSheetsProps = { shown: Guard | null; onClose: () => void; onStart: () => Promise<unknown> }

/** What stands between a learner and a lesson: its lock, or the question before a new turn. */
export default function GuardSheets({ shown, onClose, onStart }: GuardSheetsProps) {
  const isRelearn = shown === 'relearn'
  return (
    <>
      <ConfirmSheet
        isOpen={shown === 'start' || isRelearn}
        onClose={onClose}
        title={isRelearn ? 'Xác nhận học lại' : 'Xác nhận bắt đầu học'}
        text={isRelearn ? 'Bạn có muốn học lại môn học này?' : 'Bạn có muốn bắt đầu học môn học này?'}
        confirmText="Xác nhận"
        cancelText="Huỷ"
        // It closes after a failure too.
        onConfirm={async () => void (await onStart())}
      />
      <Sheet isOpen={shown === 'locked'} onClose={onClose} hasHandle={false} label="Nội dung đã bị khoá">
        <ImageWithBackground
          icon={<Icon name="lock" size={26} color={colors.baseWhite} />}
          upperText="Nội dung này"
          underText="Đã bị khoá"
          containerStyle={styles.banner}
        />
        <Text
          color={colors.labels.secondary}
          style={styles.text}
          text="Nội dung này đã bị khoá do bạn chưa hoàn thành nội dung trước đó. Hãy nhấn hoàn thành nội dung để tiếp tục nhé."
        />
        <SheetFooter>
          <Button text="Đã hiểu" onPress={onClose} />
        </SheetFooter>
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({ banner: { borderRadius: 0 }, text: { padding: 16 } })
