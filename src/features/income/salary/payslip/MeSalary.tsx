import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { lazily } from '@/core/load/lazily'
import { dataOf, failureText, ServiceFailure } from '@/core/load/result'
import { type Failure, useLoad } from '@/core/load/useLoad'
import { formatNumber } from '@/core/text/formatNumber'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import type { SalaryPeriod } from '@/services/hr/salary'
import { useAppState } from '@/store'
import { ItemFormulas } from './ItemFormulas'
import { PeriodBar } from './PeriodBar'
import { checkColor, checkRole, payslipOf, periodDays, periodsPath } from './rules'

const NotPermission = lazily(async () => ({ default: (await import('@/kit/states/NotPermission')).NotPermission }))

const title = 'Thu nhập của tôi'

type Payslip = ReturnType<typeof payslipOf> & { period?: SalaryPeriod }

async function loadFormulas(period: SalaryPeriod | undefined): Promise<{ data: Payslip }> {
  if (!period) return { data: { period, ...payslipOf([], []) } }
  const groups = VelmoraHr.getSalaryFormulagroups(1).then(dataOf)
  // Only a refusal of the pay itself shuts the screen.
  const groupsOrWhyNot = groups.catch(caught => new ServiceFailure(failureText(caught)))
  const records = dataOf(await VelmoraHr.getMeSalary(period.id)).data
  const known = await groupsOrWhyNot
  if (known instanceof ServiceFailure) throw known
  return { data: { period, ...payslipOf(records ?? [], known.data ?? []) } }
}

export default function MeSalary() {
  const role = useAppState(({ app }) => app.authVelmora?.userInfo?.role)
  const periods = useLoad(() => VelmoraHr.getPeriodsAll(periodsPath(role)), [])
  // Each choice is a copy, so that the same period loads again.
  const [picked, setPicked] = useState<SalaryPeriod>()
  const titlePerios = picked ?? periods.value?.[0]
  const payslip = useLoad(() => loadFormulas(titlePerios), [picked, titlePerios?.id])
  // For one drawing after a choice the value is still that of the period before.
  const value = titlePerios && payslip.value?.period?.id === titlePerios.id ? payslip.value : undefined

  if (payslip.failure?.status === 403) return <NotPermission indexScreen />
  if (!titlePerios && !periods.isLoading) {
    return (
      <Screen title={title} isWhite>
        <NoIncome failure={periods.failure} onRetry={periods.reload} />
      </Screen>
    )
  }
  return (
    <Screen
      title={title}
      isWhite
      scrolls
      onRefresh={() => Promise.all([periods.reload(), payslip.reload()])}
      tools={<PeriodBar periods={periods.value} chosen={titlePerios} onChoose={period => setPicked({ ...period })} />}
    >
      {payslip.failure && !value ? (
        <NoIncome failure={payslip.failure} onRetry={payslip.reload} />
      ) : (
        <LoadView load={{ ...payslip, value }}>
          {({ period, note, total, groups }) =>
            period && groups.length ? (
              <View style={styles.content}>
                {!!note && (
                  <View style={styles.note}>
                    <Text preset="App/Body/14 - Semi Bold" text="Ghi chú bảng lương" />
                    <Text color={colors.labels.secondary} text={note} />
                  </View>
                )}
                <View style={styles.net}>
                  <Text preset="App/Heading/H3" color={colors.baseWhite} text="Thực lãnh" />
                  <Text
                    maxFontSizeMultiplier={1.1}
                    color={checkColor(total)}
                    style={styles.total}
                    text={formatNumber(total)}
                  />
                  <Text preset="App/Caption/12 - Regular" color={colors.blue20} text={periodDays(period)} />
                </View>
                {groups.map((item, index) => (
                  <ItemFormulas key={index} item={item} isPermission={checkRole(role)} titlePerios={period} />
                ))}
              </View>
            ) : (
              <NoIncome />
            )
          }
        </LoadView>
      )}
    </Screen>
  )
}

const NoIncome = (props: { failure?: Failure; onRetry?: () => void }) => (
  <StateView title="Chưa có dữ liệu về thu nhập" icon="wallet" {...props} />
)

const styles = StyleSheet.create({
  content: { paddingHorizontal: 15, gap: 12 },
  note: { paddingHorizontal: 16, paddingVertical: 12, borderRadius: 12, backgroundColor: colors.blue10 },
  // Dark, because the green and the red of the amount are too pale for white.
  net: { padding: 16, borderRadius: 12, backgroundColor: '#12224A' },
  total: { ...commonStyle.evenDigits, fontSize: 32, fontWeight: '600' },
})
