import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Screen } from '@/kit/page/Screen'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'

type FormPageProps = {
  title: string
  cancelQuestion: string
  /** The cross always asks; a swipe and the system's back only when something would be lost. */
  hasEntries: boolean
  button: { text: string; isLoading: boolean; disabled?: boolean; onPress: () => void }
  children: ReactNode
}

export function FormPage({ title, cancelQuestion, hasEntries, button, children }: FormPageProps) {
  const showAler = () => showAlert(cancelQuestion, [{ text: 'Hủy' }, { text: 'Xác nhận', onPress: finish }])
  useBeforeLeaving(hasEntries, showAler)
  return (
    <Screen
      title={title}
      backIcon="x_close"
      onBack={() => !button.isLoading && showAler()}
      scrolls
      footer={<Button {...button} LeftAccessory={button.disabled ? undefined : Check} />}
    >
      <View style={styles.sections}>{children}</View>
    </Screen>
  )
}

const Check = () => <Icon name="check" size={20} color={colors.baseWhite} />

const styles = StyleSheet.create({ sections: { gap: 12, paddingHorizontal: 16 } })
