import { StyleSheet, View } from 'react-native'
import { Screen } from '@/kit/page/Screen'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { AmountRow, Subject } from './parts'
import { periodDays, setReportType } from './rules'

/** How a formula is made, and what it reads. */
export default function DetailFormulas({ route }: ScreenProps<'DetailFormulas'>) {
  const { data, titlePerios } = route.params
  const { description, expression, variables } = data.formula ?? {}
  return (
    <Screen title="Công thức lương" isWhite scrolls>
      <Subject title={data.formulaName} caption={periodDays(titlePerios)} />
      {description || expression || variables?.length ? (
        <View style={styles.content}>
          {!!expression && <Text selectable color={colors.blue80} style={styles.expression} text={`= ${expression}`} />}
          {!!description && <Text color={colors.labels.secondary} text={description} />}
          <View>
            {variables?.map(({ name, reportType }, index) => (
              <AmountRow key={index} title={name} caption={setReportType(reportType)} />
            ))}
          </View>
        </View>
      ) : (
        <StateView title="Công thức này chưa có hướng dẫn" icon="calculator" />
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 12 },
  expression: { padding: 16, borderRadius: 12, fontSize: 16, fontWeight: '600', backgroundColor: colors.blue10 },
})
