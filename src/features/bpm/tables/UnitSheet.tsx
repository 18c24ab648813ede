import { useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { SearchBox } from '@/kit/lists/SearchBox'
import { BarText } from '@/kit/page/BarText'
import { TopBar } from '@/kit/page/TopBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { VelmoraTavro } from '@/services/tavro'
import { MODAL_FIXED_HEIGHT } from '@/services/tavro/constants'
import type { Currency } from '@/services/tavro/control'
import { defaultCurrencyOf } from '@/services/tavro/form'
import { CurrencyList } from '../controls/sheets/CurrencyList'

type UnitSheetProps = { unit?: Currency; onChoose: (unit: Currency) => void; onClosed: () => void }

const title = 'Đơn vị tiền tệ'

/** The currency of a whole column: a tap only marks, "Xong" takes it. */
export default function UnitSheet({ unit, onChoose, onClosed }: UnitSheetProps) {
  const setting = useLoad(VelmoraTavro.getSetting, [])
  const [isOpen, setIsOpen] = useState(true)
  const [marked, setMarked] = useState(unit)
  const [query, setQuery] = useState('')
  const chosen = marked ?? defaultCurrencyOf(setting.value)
  const close = () => setIsOpen(false)
  const confirm = () => {
    if (chosen) onChoose(chosen)
    close()
  }
  return (
    <Sheet
      isOpen={isOpen}
      onClose={close}
      onClosed={onClosed}
      pull="top"
      height={MODAL_FIXED_HEIGHT}
      label={title}
      title={
        <TopBar
          left={<BarText text="Huỷ" onPress={close} />}
          title={<Text role="heading" preset="App/Heading/H2" numberOfLines={3} text={title} />}
          right={<BarText isLast text="Xong" onPress={confirm} />}
        />
      }
    >
      <SearchBox value={query} onSearch={setQuery} placeholder="Tìm kiếm..." />
      <CurrencyList setting={setting} query={query} chosen={chosen} onPress={setMarked} />
    </Sheet>
  )
}
