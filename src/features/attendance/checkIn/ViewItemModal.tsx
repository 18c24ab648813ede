import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

type ViewItemModalProps = {
  icon: ReactNode
  title: string
  content: string
  onPressItem: () => void
  disabled?: boolean
  isBorder?: boolean
  isRequired?: boolean
  /** The content only asks for a choice. */
  isColorDisable?: boolean
}

/** A row of the check-in form that opens a list. */
export const ViewItemModal = memo(function ViewItemModal(props: ViewItemModalProps) {
  const { icon, title, content, onPressItem, disabled, isBorder, isRequired, isColorDisable } = props
  return (
    <Pressable disabled={disabled} onPress={onPressItem} style={[rowStyles.row, isBorder && rowStyles.border]}>
      {icon}
      <View style={rowStyles.texts}>
        <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary}>
          {title}
          {isRequired && <Text preset="App/Caption/12 - Semi Bold" color={colors.text.negative} text=" *" />}
        </Text>
        <Text style={isColorDisable ? styles.hint : styles.value} text={content || ' '} />
      </View>
      <View style={disabled && styles.locked}>
        <SvgCP.icon_row_right_checkIn />
      </View>
    </Pressable>
  )
})

export const rowStyles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 13, minHeight: 60, paddingVertical: 8, paddingLeft: 5, paddingRight: 10 },
  border: { borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  texts: { flex: 1 },
})

const styles = StyleSheet.create({
  value: { fontWeight: '500' },
  hint: { color: colors.text.disabled },
  locked: { opacity: 0.25 },
})
