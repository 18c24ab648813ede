import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Spoken } from '@/kit/messages/Spoken'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { BudgetRows } from '@/record/page/BudgetRows'
import { VelmoraEform } from '@/services/eform'
import type { Eform } from '@/services/eform/eform'
import { type Verdict, verdictOf } from './rules'

const notes: Record<Verdict, [text: string, ink: string, fill: string]> = {
  clean: ['Các khoản chi đều nằm trong ngân sách.', colors.green80, colors.green10],
  warning: [
    'Có khoản chi vượt mức cảnh báo của ngân sách. Phiếu vẫn có thể được duyệt.',
    colors.orange100,
    colors.orange20,
  ],
  deny: ['Có khoản chi vượt ngân sách khả dụng, nên phiếu không thể được duyệt.', colors.red80, colors.red10],
  setupError: [
    'Thiết lập ngân sách của phiếu chưa đầy đủ. Vui lòng liên hệ người phụ trách quy trình.',
    colors.red80,
    colors.red10,
  ],
  unknown: ['Chưa kiểm tra được ngân sách. Vui lòng thử lại.', colors.red80, colors.red10],
}

type BudgetCheckProps = {
  form: Eform
  onClose: () => void
  /** Goes on with an approval. Without it the check is only read. */
  setupBudget?: () => void
}

/** What the budget sheet holds: it checks anew each time it opens. */
export function BudgetCheck({ form, onClose, setupBudget }: BudgetCheckProps) {
  const { value, isLoading, reload } = useLoad(() => VelmoraEform.getListBudget(form), [])
  const verdict = isLoading ? undefined : value ? verdictOf(value) : 'unknown'
  useEffect(() => {
    if (verdict === 'clean') setupBudget?.()
  }, [verdict])
  if (!verdict)
    return (
      <View style={styles.waiting}>
        <RowPlaceholders />
      </View>
    )
  const [usual, ink, fill] = notes[verdict]
  const text = (verdict === 'deny' && !value?.data && value?.messages?.[0]) || usual
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <View role="alert" style={[styles.note, { backgroundColor: fill }]}>
          <Spoken text={text} />
          <Text color={ink} text={text} />
        </View>
        {verdict !== 'unknown' && value?.data && <BudgetRows rows={value.data} />}
      </ScrollView>
      <SheetFooter>
        <Button text="Đóng" hierarchy="secondary-gray" onPress={onClose} />
        {verdict === 'unknown' && <Button text="Thử lại" onPress={reload} />}
        {verdict === 'warning' && setupBudget && <Button text="Tiếp tục" onPress={setupBudget} />}
      </SheetFooter>
    </>
  )
}

const styles = StyleSheet.create({
  waiting: { height: 240, overflow: 'hidden' },
  content: { paddingHorizontal: 16, paddingVertical: 4 },
  note: { padding: 12, borderRadius: borderRadius.element },
})
