import type { ReactNode, Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { BottomSheetFooter, type BottomSheetFooterProps } from '@/kit/sheets/BottomSheetFooter'
import { Sheet } from '@/kit/sheets/Sheet'
import { type SheetHandle, useSheetHandle } from '@/kit/sheets/useSheetHandle'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'

type ModalWarningProps = BottomSheetFooterProps & {
  ref?: Ref<SheetHandle>
  title?: string
  content?: ReactNode
  iconHeader?: IconName
  iconColor?: string
  onClose?: () => void
}

/** Warns or asks, and is answered by its buttons. `ref.current.onShow()` opens it. New screens use `ConfirmSheet`. */
export function ModalWarning({
  ref,
  title,
  content,
  iconHeader = 'alert_triangle',
  iconColor = colors.orange60,
  onClose,
  ...footer
}: ModalWarningProps) {
  const { hide, sheet } = useSheetHandle(ref, { onClose })
  return (
    <Sheet {...sheet} onPressOutside={() => {}} label={title} hasHandle={false} pull="nowhere" style={styles.sheet}>
      <View style={styles.icon}>
        <Icon name={iconHeader} size={32} color={iconColor} />
      </View>
      <View style={styles.content}>
        {!!title && <Text role="heading" preset="App/Heading/H2" style={styles.title} text={title} />}
        {typeof content === 'string' ? (
          <Text numberOfLines={2} color={colors.labels.secondary} style={styles.text} text={content} />
        ) : (
          content
        )}
      </View>
      <BottomSheetFooter {...footer} onClose={hide} />
    </Sheet>
  )
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.background.secondary },
  icon: { alignItems: 'center', paddingTop: 24 },
  content: { ...commonStyle.center, minHeight: 100, paddingHorizontal: 16, paddingVertical: 8, gap: 12 },
  title: { fontSize: dimensions.txt_16, textAlign: 'center' },
  text: { textAlign: 'center' },
})
