/*
 * Shows where one order's explanation stands, read-only, from what the route hands over; it loads
 * nothing itself. The status line comes from `orderState`, the body from the last result, and a
 * rejected last result also brings up `AskedAgain`. `OthersLink` gets the same explanation.
 */
import { StyleSheet, View } from 'react-native'
import { Card } from '@/kit/page/Cards'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import type { ScreenProps } from '@/navigation/routes'
import { checkDeadline } from '@/services/tasks/risk/rules'
import { DeadlineLine } from '../shared/DeadlineLine'
import { orderState, orderStatus } from '../shared/orderStatus'
import { AskedAgain } from './AskedAgain'
import { OthersLink } from './ExplanatoryContent'
import { ResultView } from './ResultView'

/** What a department says about one order. */
export default function RMDetailExplain({ route: { params } }: ScreenProps<'RMDetailExplain'>) {
  const { handleableDepartment, explanation } = params
  const { orderCode, status, deadline, results } = explanation
  // Results run from oldest to newest, so the last is the current one. With none, `last` is
  // undefined: `|| 1` still titles the card "lần 1", and only state, deadline and link remain.
  const last = results?.at(-1)
  const { text, color } = orderStatus[orderState(explanation)]
  return (
    <Screen title={`Đơn ${orderCode ?? ''}`} scrolls>
      <Card title={`Nội dung giải trình lần ${results?.length || 1}`}>
        <View style={styles.body}>
          <Text preset="App/Body/14 - Semi Bold" color={color} text={text} />
          {last && <ResultView result={last} />}
          <DeadlineLine
            withSeconds
            label="Thời hạn đề xuất:"
            deadline={deadline}
            isLate={checkDeadline(status, deadline)}
          />
          {last?.isReject && <AskedAgain rejected={last} withFiles />}
          <OthersLink departmentName={handleableDepartment.departmentName} explanation={explanation} />
        </View>
      </Card>
    </Screen>
  )
}

const styles = StyleSheet.create({ body: { gap: 12, paddingBottom: 8 } })
