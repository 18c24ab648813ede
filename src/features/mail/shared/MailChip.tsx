/*
 * Draws the small tags of a mail: a label tinted by its colour code through `checkColor_Lable`,
 * and a fixed orange one for outside senders.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { Text } from '@/kit/text/Text'
import type { MailLabel } from '@/services/ic/mail'
import { checkColor_Lable } from './Utils_mail'

/**
 * The caller's `style` comes last, so it wins over the label's colours.
 */
export const LabelChip = ({ label, style }: { label: Omit<MailLabel, 'id'>; style?: StyleProp<TextStyle> }) => (
  <Text numberOfLines={1} style={[styles.chip, checkColor_Lable(label.color), style]} text={label.label ?? ''} />
)

export const ExternalChip = () => <Text numberOfLines={1} style={[styles.chip, styles.external]} text="Bên ngoài" />

/**
 * `external` follows `chip` in the style list, so its `flexShrink: 0` keeps that tag whole.
 */
const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    minWidth: 24,
    minHeight: 20,
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 20,
    fontWeight: '500',
  },
  external: { flexShrink: 0, color: '#FFFFFF', backgroundColor: '#FF9500' },
})
