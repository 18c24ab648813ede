/*
 * Shows how many documents are ticked and offers what can be done with them at once. The tab
 * decides which two actions stand at the bottom; downloading is there in both. The bar only
 * reports the wanted action through `onOpenModal`, and the list decides what follows.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { CheckBox } from '@/kit/fields/CheckBox'
import { Footer } from '@/kit/page/Footer'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { useInsets } from '@/kit/useInsets'
import type { SignatureDocument } from '@/services/hr/signatureDocument'
import type { KeyTab } from '../feature'
import { actionLooks } from '../looks'
import { type DocumentAction, isRunning } from '../rules'

type BatchBarProps = {
  keyTab: KeyTab
  chosen: SignatureDocument[]
  isBusy: boolean
  /**
   * The list passes false while nothing is ticked, even if there is nothing to tick.
   */
  isAll: boolean
  onAll: (isAll: boolean) => void
  onOpenModal: (action: DocumentAction) => void
}

/** What can be done with the chosen documents together. */
export default function BatchBar({ keyTab, chosen, isBusy, isAll, onAll, onOpenModal }: BatchBarProps) {
  const insets = useInsets()
  const isSent = keyTab === 'sent'
  // The sender withdraws a document, a signer rejects it; the text of the button comes from the
  // same key.
  const refusal = isSent ? 'remove' : 'reject'
  // Also blocks all three actions while one is running, so a second can't start over it.
  const disabled = !chosen.length || isBusy
  // One running document among the chosen is enough, as the list reminds only about the running
  // ones. With two finished and one running, the button works and one document is passed on.
  const hasNobodyToRemind = isSent && !chosen.some(isRunning)
  return (
    <Footer style={[styles.bar, { paddingBottom: insets.bottom }]}>
      <View style={styles.top}>
        <CheckBox aria-label="Chọn tất cả" active={isAll} onChange={onAll} />
        <Text style={styles.count} text={`Đã chọn ${chosen.length}`} />
        <Button
          text="Tải xuống"
          size="32"
          hierarchy="secondary-gray"
          disabled={disabled}
          onPress={() => onOpenModal('download')}
        />
      </View>
      <SheetFooter>
        <Button
          text={actionLooks[refusal].text}
          hierarchy="secondary-color"
          destructive
          disabled={disabled}
          onPress={() => onOpenModal(refusal)}
        />
        <Button
          text={isSent ? 'Nhắc nhở' : 'Ký tất cả'}
          disabled={disabled || hasNobodyToRemind}
          isLoading={isBusy}
          onPress={() => onOpenModal(isSent ? 'remind' : 'sign')}
        />
      </SheetFooter>
    </Footer>
  )
}

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.background.primary, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  top: { ...commonStyle.rowCenter, gap: 8, paddingTop: 10, paddingHorizontal: 16 },
  count: { flex: 1 },
})
