import { useState } from 'react'
import { View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { Section } from '@/kit/gallery/parts'
import { EntryIcon } from '@/kit/icons/sets/EntryIcon'
import { Screen } from '@/kit/page/Screen'
import { ButtonCustom } from '@/kit/states/noPermission/ButtonCustom'
import { Text } from '@/kit/text/Text'
import { BarChart } from '../widgets/charts/BarChart'
import { ColorPicker } from '../widgets/controls/ColorPicker'
import { FilledCheckBox } from '../widgets/controls/FilledCheckBox'
import { IconPicker } from '../widgets/controls/IconPicker'
import { IconTag } from '../widgets/icons/IconTag'
import { CollapsibleCard } from '../widgets/layout/CollapsibleCard'
import { Separator } from '../widgets/layout/Separator'
import { VirtualizedView } from '../widgets/layout/VirtualizedView'

const row = { flexDirection: 'row', alignItems: 'center', gap: 24 } as const

const months = [168, 176, 0, 184].map((value, index) => ({ label: `Th ${index + 1}`, value }))

export default function OldPiecesPage() {
  const [isChecked, setIsChecked] = useState(true)
  const [color, setColor] = useState('#F44336')
  const [icon, setIcon] = useState<{ type: string; name: string }>()
  return (
    <Screen title="Mảnh nhỏ của màn hình cũ" isWhite>
      <VirtualizedView>
        <Section title="FilledCheckBox">
          <View style={row}>
            <FilledCheckBox aria-label="Ví dụ" checked={isChecked} onPress={() => setIsChecked(!isChecked)} />
            <FilledCheckBox aria-label="Màu" checked color="#4CAF50" borderRadius={4} />
            <FilledCheckBox aria-label="Không chọn được" checked disabled />
          </View>
        </Section>
        <Section title="CollapsibleCard">
          <CollapsibleCard title="Thông tin chung" visible>
            <Text style={{ padding: 16 }} text="Nội dung" />
          </CollapsibleCard>
          <CollapsibleCard title="Tệp đính kèm">
            <Text style={{ padding: 16 }} text="Nội dung" />
          </CollapsibleCard>
        </Section>
        <Section title="ColorPicker">
          <ColorPicker selectedColor={color} onSelect={setColor} />
        </Section>
        <Section title="IconPicker">
          <IconPicker selectedIcon={icon} onSelect={setIcon} />
        </Section>
        <Section title="BarChart">
          <BarChart width={328} height={140} data={months} barColors={['#2979FF', '#A0C4FF']} isAverageLine />
        </Section>
        <Section title="Separator">
          <Separator />
          <Separator size={4} color={color} />
        </Section>
        <Section title="IconTag">
          <View style={row}>
            <IconTag />
            <IconTag name="Góp ý" iconLeft="star" iconRight="close" style={{ backgroundColor: color, color: '#fff' }} />
          </View>
        </Section>
        <Section title="EntryIcon, ButtonCustom">
          <ButtonCustom onPress={() => ToastShow('info', 'Hộp thư')} style={row}>
            <EntryIcon name="SvgCP.quick_mail" />
            <Text text="Hộp thư" />
          </ButtonCustom>
        </Section>
      </VirtualizedView>
    </Screen>
  )
}
