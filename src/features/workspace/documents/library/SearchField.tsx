import { StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

export const searchPlaceholder = 'Tìm kiếm theo tên file, thư mục'

/** Looks like a search field, and opens one that has the page for itself. */
export const SearchField = ({ onPress, disabled }: { onPress: () => void; disabled?: boolean }) => (
  <Pressable onPress={onPress} disabled={disabled} style={[styles.box, disabled && styles.disabled]}>
    <Icon name="search" size={20} color={colors.labels.tertiary} />
    <Text color={colors.labels.placeholder} numberOfLines={1} text={searchPlaceholder} />
  </Pressable>
)

const styles = StyleSheet.create({
  box: {
    ...commonStyle.rowCenter,
    gap: 10,
    minHeight: 44,
    paddingHorizontal: 14,
    marginHorizontal: 16,
    marginVertical: 8,
    borderRadius: borderRadius.input,
    backgroundColor: colors.background.secondary,
  },
  disabled: { opacity: 0.5 },
})
