import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { type FieldProps, presetOf } from '../field'

type ValueRowProps = FieldProps & {
  /** Empty while nothing is chosen. */
  text: string
  /** Drawn in place of the text. */
  children?: ReactNode
  placeholder?: string
  icon?: IconName
  isActive?: boolean
  /** Without it there is no cross. */
  onClear?: () => void
  onPress: () => void
}

/** A value that opens something to choose from. */
export function ValueRow({ field, text, children, icon = 'chevron_down', isActive, onClear, ...row }: ValueRowProps) {
  const { control, name, inTable, variant } = field
  const hasCross = !!text && !!onClear && variant.mayClear(control, inTable)
  useNoSecondTap(hasCross)
  const shown = text || row.placeholder || control.placeHolder || 'Chọn'
  return (
    <View>
      <Pressable aria-label={`${name}: ${shown}`} onPress={row.onPress} reach={32} style={styles.row}>
        <View style={[styles.value, hasCross && styles.besideCross]}>
          {(!!text && children) || (
            <Text
              preset={presetOf(field)}
              color={text ? undefined : colors.labels.placeholder}
              numberOfLines={inTable ? 1 : 2}
              text={shown}
            />
          )}
        </View>
        <Icon name={icon} size={20} color={isActive ? colors.text.accent : colors.text.secondary} />
      </Pressable>
      {hasCross && (
        <Icon
          name="x_circle"
          size={16}
          color={colors.text.tertiary}
          reach={36}
          aria-label={`Xoá ${name}`}
          onPress={onClear}
          containerStyle={styles.cross}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 4, minHeight: 32 },
  value: { flex: 1 },
  besideCross: { marginRight: 32 },
  cross: { ...commonStyle.center, position: 'absolute', top: 0, bottom: 0, right: 24, width: 32 },
})
