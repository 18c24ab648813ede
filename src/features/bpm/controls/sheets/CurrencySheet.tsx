import { ScrollView } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Sheet } from '@/kit/sheets/Sheet'
import { StateView } from '@/kit/states/StateView'
import { Text } from '@/kit/text/Text'
import { VelmoraTavro } from '@/services/tavro'
import type { Currency } from '@/services/tavro/control'
import { OfferRow } from './SheetFrame'
import { useLeaving } from './usePick'
import type { FieldSheetProps } from './useSheet'

/** The organisation's currencies. Another one leaves the amount as it is. */
export default function CurrencySheet({ field: { session, control, currency }, ...sheet }: FieldSheetProps) {
  const { value, failure, isLoading, reload } = useLoad(VelmoraTavro.getSetting, [])
  const [, leave] = useLeaving(sheet.onClose, 300)
  const choose = (unit: Currency) => {
    if (unit.code === currency?.code) return
    session.setCurrency(control.id, unit)
    leave()
  }
  return (
    <Sheet {...sheet} title="Đơn vị tiền tệ" pull="top">
      {value?.currencies?.length ? (
        <ScrollView role="radiogroup" bounces={false}>
          {value.currencies.map(unit => (
            <OfferRow key={unit.code} isChosen={unit.code === currency?.code} onPress={() => choose(unit)}>
              <Text preset="App/Body/16 - Regular" text={unit.name || unit.code} />
            </OfferRow>
          ))}
        </ScrollView>
      ) : isLoading ? (
        <RowPlaceholders count={3} />
      ) : (
        <StateView failure={failure} onRetry={reload} title={failure ? undefined : 'Không có dữ liệu'} />
      )}
    </Sheet>
  )
}
