import { ScrollView } from 'react-native'
import type { useLoad } from '@/core/load/useLoad'
import { searchASCII } from '@/core/text/foldText'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import type { Currency } from '@/services/tavro/control'
import type { SystemSetting } from '@/services/tavro/form'
import { OfferRow } from './SheetFrame'

type CurrencyListProps = {
  setting: ReturnType<typeof useLoad<SystemSetting>>
  query?: string
  chosen?: Currency
  onPress: (unit: Currency) => void
}

export function CurrencyList({ setting, query = '', chosen, onPress }: CurrencyListProps) {
  const { value, failure, isLoading, reload } = setting
  const offered = (value?.currencySetting?.currencies ?? []).filter(
    ({ name, code }) => !!code && searchASCII(name || code, query),
  )
  if (failure) return <StateView failure={failure} onRetry={reload} />
  if (isLoading) return <RowPlaceholders count={3} />
  if (!offered.length) return <StateView icon="search" title={query ? 'Không tìm thấy kết quả' : 'Không có dữ liệu'} />
  return (
    <ScrollView role="radiogroup" bounces={false} keyboardShouldPersistTaps="handled">
      {offered.map(unit => (
        <OfferRow key={unit.code} isChosen={unit.code === chosen?.code} onPress={() => onPress(unit)}>
          <Text preset="App/Body/16 - Regular" text={unit.name || unit.code} />
        </OfferRow>
      ))}
    </ScrollView>
  )
}
