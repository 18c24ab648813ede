import { View } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Pressable } from '@/kit/buttons/Pressable'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { Text } from '@/kit/text/Text'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import { formatMoney } from '../money'
import { BonusBadge, bonusLook } from '../pieces/bonusIcons'
import { ItemTotalMoney } from '../pieces/items'
import { Money, mainStyles as main } from '../pieces/Money'
import { NoDataIconType, NoDataSalary } from '../pieces/noData'
import { onMoveToDetail } from './links'

/** The bonuses of one period, kind by kind. */
export default function DetailGroupBonus({ route }: ScreenProps<'DetailGroupBonus'>) {
  const { salaryPeriodId } = route.params
  const group = useLoad(() => VelmoraHr.getMeBonuses(salaryPeriodId), [salaryPeriodId])
  return (
    <Screen title="Thưởng bán hàng" scrolls onRefresh={group.reload} isWhite={!group.value}>
      <LoadView load={group}>
        {({ month, range, total, bonuses: all }) => {
          const bonuses = (all ?? []).flatMap(({ kind, total }) => (kind ? { kind, total } : []))
          return bonuses.length ? (
            <>
              <View style={main.card}>
                <ItemTotalMoney title={month} money={formatMoney(total)} isRedCover={total < 0} />
              </View>
              <View style={main.card}>
                {bonuses.map(({ kind, total }, index) => (
                  <Pressable
                    key={index}
                    onPress={() => onMoveToDetail(kind, index, range ?? undefined)}
                    style={[main.row, index < bonuses.length - 1 && main.lined]}
                  >
                    <BonusBadge {...bonusLook(kind.icon, index)} />
                    <Text style={main.wide} text={kind.name} />
                    <Money money={formatMoney(total)} />
                    <Svg_v2.IconArrowRight18 />
                  </Pressable>
                ))}
              </View>
            </>
          ) : (
            <NoDataSalary iconType={NoDataIconType.Detail} content={`${month || 'Kỳ này'} chưa có khoản thưởng nào`} />
          )
        }}
      </LoadView>
    </Screen>
  )
}
