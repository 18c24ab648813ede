import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { chosenOf } from '../../values/controlData'
import { type FieldProps, tick } from '../field'
import { useSheet } from '../sheets/useSheet'
import { shownText } from '../shownText'
import { ControlSheet } from './ControlSelect'
import { ValueRow } from './ValueRow'

/** Several choices from a sheet, shown as chips. */
export function ControlMultiSelect({ field }: FieldProps) {
  const { control, data, inTable, variant, name } = field
  const sheet = useSheet(field)
  const chosen = chosenOf(control, data)
  useNoSecondTap(chosen.length)
  const named = inTable ? 1 : 2
  return (
    <>
      {variant.chips === 'removable' && !inTable && chosen.length ? (
        <View style={styles.row}>
          {/* Under the chips, so that their crosses aren't buttons inside a button. */}
          <Pressable aria-label={name} onPress={sheet.open} style={StyleSheet.absoluteFill} />
          <View style={[styles.chips, styles.wrapping]}>
            {chosen.map((option, index) => (
              <Chip key={index} text={option.text}>
                <Icon
                  name="x_close"
                  size={14}
                  color={colors.text.secondary}
                  reach={32}
                  aria-label={`Bỏ ${option.text}`}
                  onPress={() => tick(field, option)}
                />
              </Chip>
            ))}
          </View>
          <View style={styles.untouched}>
            <Icon name="chevron_down" size={20} color={colors.text.secondary} />
          </View>
        </View>
      ) : (
        <ValueRow field={field} text={shownText(control, data)} onPress={sheet.open}>
          <View style={styles.chips}>
            {chosen.slice(0, named).map(({ text }, index) => (
              <Chip key={index} text={text} />
            ))}
            {chosen.length > named && <Chip isWhole text={`+${chosen.length - named}`} />}
          </View>
        </ValueRow>
      )}
      {sheet.props && <ControlSheet {...sheet.props} />}
    </>
  )
}

const Chip = ({ text, isWhole, children }: { text: string; isWhole?: boolean; children?: ReactNode }) => (
  <View style={[styles.chip, !isWhole && styles.shrinking]}>
    <Text preset="App/Caption/12 - Regular" numberOfLines={1} style={styles.shrinking} text={text} />
    {children}
  </View>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 32 },
  chips: { ...commonStyle.rowCenter, gap: 6 },
  wrapping: { flex: 1, flexWrap: 'wrap', paddingVertical: 2, pointerEvents: 'box-none' },
  untouched: { pointerEvents: 'none' },
  chip: {
    ...commonStyle.rowCenter,
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 14,
    backgroundColor: colors.gray20,
  },
  shrinking: { flexShrink: 1 },
})
