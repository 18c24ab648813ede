import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { BudgetRows } from '@/record/page/BudgetRows'
import type { BudgetCheckResult } from '@/services/tavro/budget'
import { budgetRowsOf } from './budget'

/** A budget check that has passed, with the budgets that the form draws on. */
export function BudgetResultPage({ result }: { result: BudgetCheckResult }) {
  const rows = budgetRowsOf(result)
  return (
    <Screen title="Kiểm tra ngân sách" scrolls>
      <Card>
        <View style={styles.note}>
          <Icon name="check_circle" size={24} color={colors.labels.success} />
          <View style={styles.texts}>
            <Text preset="App/Heading/H3" text="Ngân sách đủ để sử dụng" />
            <Text
              color={colors.text.secondary}
              text="Số liệu tính đến lúc kiểm tra, và có thể thay đổi khi các phiếu khác được duyệt."
            />
          </View>
        </View>
      </Card>
      {rows.length > 0 && (
        <Card title="Ngân sách sử dụng">
          <BudgetRows rows={rows} />
        </Card>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  texts: { flex: 1, gap: 4 },
})
