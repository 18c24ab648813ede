import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { borderRadius, colors } from '@/kit/tokens'

type ApproveSheetProps = {
  isOpen: boolean
  onClose: () => void
  /** Hears whether the criterion's points are given back. */
  onConfirm: (isCheckNotMinusPoint: boolean) => unknown
}

export function ApproveSheet({ isOpen, onClose, onConfirm }: ApproveSheetProps) {
  const [isCheckNotMinusPoint, setIsCheckNotMinusPoint] = useState(false)
  return (
    <ConfirmSheet
      isOpen={isOpen}
      onClose={onClose}
      title="Duyệt kết quả xử lý?"
      text="Phiếu sẽ hoàn tất và không thể xử lý lại."
      confirmText="Duyệt kết quả"
      onConfirm={() => onConfirm(isCheckNotMinusPoint)}
    >
      <View style={styles.card}>
        <ChoiceRow
          isLast
          type="checkbox"
          item={{ id: 'points', name: 'Không trừ điểm tiêu chí này' }}
          isChosen={isCheckNotMinusPoint}
          onPress={() => setIsCheckNotMinusPoint(!isCheckNotMinusPoint)}
        />
      </View>
    </ConfirmSheet>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: borderRadius.card, overflow: 'hidden', backgroundColor: colors.background.primary },
})
