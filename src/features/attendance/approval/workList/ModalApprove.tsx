import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PickField } from '@/kit/fields/PickField'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

const asClocked = { id: 4, name: 'Như đã chấm', Icon: Svg_v2.icon_calendar_time }
const types = [
  { id: 1, name: 'Nguyên ca', Icon: Svg_v2.icon_calendar_alt },
  { id: 2, name: 'Nửa ca đầu', Icon: Svg_v2.icon_calendar_half },
  { id: 3, name: 'Nửa ca sau', Icon: Svg_v2.icon_calendar_half },
  asClocked,
]

/** How much of the shift many records are approved for. Without a type the service takes what was clocked. */
export function ModalApprove({ type, onChoose }: { type?: number; onChoose: (type: number) => void }) {
  const [isOpen, setIsOpen] = useState(false)
  const chosen = types.find(({ id }) => id === type) ?? asClocked
  return (
    <>
      <PickField label="Kiểu duyệt" text={chosen.name} onPress={() => setIsOpen(true)} />
      <ChoiceSheet
        title="Kiểu duyệt"
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        items={types}
        chosen={chosen}
        onChoose={({ id }) => onChoose(id)}
        renderItem={({ name, Icon }) => (
          <View style={styles.row}>
            <View style={styles.icon}>
              <Icon />
            </View>
            <Text preset="App/Body/16 - Regular" text={name} />
          </View>
        )}
      />
    </>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, flex: 1, gap: 12 },
  icon: { ...commonStyle.center, width: 36, height: 36, borderRadius: 18, backgroundColor: colors.blue },
})
