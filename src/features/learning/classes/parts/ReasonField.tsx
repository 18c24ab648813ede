/*
 * Draws an input with an icon on a white card, for a reason that must be given; the caller holds
 * the text.
 */
import { StyleSheet, View } from 'react-native'
import { Input } from '@/kit/fields/Input'
import { Icon } from '@/kit/icons/Icon'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

/**
 * Serves as placeholder and as accessible name, so the field is still named once typed text covers
 * the placeholder.
 */
const hint = 'Nhập lý do (bắt buộc)'

export const ReasonField = (props: { value: string; onChangeText: (text: string) => void }) => (
  <View style={styles.field}>
    <Icon name="align_left" size={20} color={colors.labels.tertiary} />
    <Input {...props} aria-label={hint} placeholder={hint} style={styles.input} />
  </View>
)

const styles = StyleSheet.create({
  field: {
    ...commonStyle.rowCenter,
    gap: 12,
    paddingHorizontal: 16,
    borderRadius: borderRadius.card,
    backgroundColor: colors.baseWhite,
  },
  input: { ...commonStyle.body_16_Regular, flex: 1, paddingVertical: 16 },
})
