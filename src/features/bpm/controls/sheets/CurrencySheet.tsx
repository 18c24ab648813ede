import { useLoad } from '@/core/load/useLoad'
import { Sheet } from '@/kit/sheets/Sheet'
import { VelmoraTavro } from '@/services/tavro'
import type { Currency } from '@/services/tavro/control'
import { CurrencyList } from './CurrencyList'
import { useLeaving } from './usePick'
import type { FieldSheetProps } from './useSheet'

/** The organisation's currencies. Another one leaves the amount as it is. */
export default function CurrencySheet({ field: { session, control, currency }, ...sheet }: FieldSheetProps) {
  const setting = useLoad(VelmoraTavro.getSetting, [])
  const [, leave] = useLeaving(sheet.onClose, 300)
  const choose = (unit: Currency) => {
    if (unit.code === currency?.code) return
    session.setCurrency(control.id, unit)
    leave()
  }
  return (
    <Sheet {...sheet} title="Đơn vị tiền tệ" pull="top">
      <CurrencyList setting={setting} chosen={currency} onPress={choose} />
    </Sheet>
  )
}
