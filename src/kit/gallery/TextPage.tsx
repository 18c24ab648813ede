/*
 * Shows the text presets, the colour tokens and the shadows as they really render. The samples are
 * generated from the token objects, so a preset, colour or shadow added there appears here by
 * itself.
 */
import { View } from 'react-native'
import { Screen } from '../page/Screen'
import { $presets, Text, type TextPreset } from '../text/Text'
import { colors, topShadow } from '../tokens'
import { Section } from './parts'
import { longName } from './people'

/**
 * Flattens the colours into name and value pairs. A plain string gives one pair, and a group gives
 * one per part, so `colors.text.negative` becomes "text.negative". It goes one level deep: a group
 * inside a group would put an object where a colour is expected. The names also serve as React
 * keys.
 */
const swatches = Object.entries(colors).flatMap(([name, value]) =>
  typeof value === 'string'
    ? [[name, value]]
    : Object.entries(value).map(([part, color]) => [`${name}.${part}`, color]),
)

/**
 * The sample letters stack Vietnamese marks above and below, and the gray background shows each
 * line's box, so clipped accents are easy to spot.
 */
export default function TextPage() {
  return (
    <Screen title="Chữ và màu" scrolls isWhite>
      <Section title="Text">
        {(Object.keys($presets) as TextPreset[]).map(preset => (
          <View key={preset} style={{ backgroundColor: colors.gray10 }}>
            <Text preset={preset} numberOfLines={1} text={`ẪỖỄ Ậ ỹ ${preset}`} />
          </View>
        ))}
        <Text style={{ fontSize: 40 }} numberOfLines={1} text="Ẩn Ễ Ợ gỹ" />
        <Text numberOfLines={1} text={`${longName} và thêm nhiều chữ để dòng này bị cắt ở cuối`} />
      </Section>
      <Section title="Colors">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          {swatches.map(([name, color]) => (
            <View key={name} style={{ width: 76 }}>
              <View
                style={{
                  height: 32,
                  borderRadius: 8,
                  borderWidth: 1,
                  borderColor: colors.gray20,
                  backgroundColor: color,
                }}
              />
              <Text preset="App/Caption/10 - Regular" numberOfLines={1} text={name} />
            </View>
          ))}
        </View>
      </Section>
      <Section title="Shadows">
        <View style={{ flexDirection: 'row', gap: 12, padding: 8 }}>
          {Object.entries(topShadow).map(([name, shadow]) => (
            <View key={name} style={[{ padding: 10, borderRadius: 8, backgroundColor: colors.baseWhite }, shadow]}>
              <Text text={name} />
            </View>
          ))}
        </View>
      </Section>
    </Screen>
  )
}
