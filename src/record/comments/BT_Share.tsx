/*
 * Draws a share button that passes a link to `shareText` and reports the outcome in a toast where
 * one is needed.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { shareText } from '@/core/device/media/share'
import { ToastShow } from '@/core/messages/toast'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'

/**
 * `styleTitle` is applied last and wins over the button's own text style.
 */
type ShareProps = { link: string; message?: string; styleTitle?: StyleProp<TextStyle> }

/** Hands an item's link to the system's share sheet; `message` is its title there. */
export function BT_Share({ link, message, styleTitle }: ShareProps) {
  const share = async () => {
    try {
      // Only "copied" is announced, since a link on the clipboard is otherwise easy to miss; other
      // results pass silently.
      if ((await shareText(link, message)) === 'copied') ToastShow('success', 'Đã sao chép liên kết')
    } catch {
      // A rejected `shareText` ends here, so the press leaves no unhandled promise behind.
      ToastShow('error', 'Không chia sẻ được. Vui lòng thử lại.')
    }
  }
  return (
    <Pressable onPress={share} style={styles.button}>
      <Icon name="share" size={20} color={colors.text.disabled} />
      <Text color={colors.text.disabled} style={[styles.title, styleTitle]} text="Chia sẻ" />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: { ...commonStyle.rowCenter, gap: 8, minHeight: 44 },
  title: { fontWeight: '500' },
})
