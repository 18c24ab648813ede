import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { settingApp } from '@/kit/settingApp'
import { Dialog } from '@/kit/sheets/Dialog'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'

type ModalEditProps = {
  visible?: boolean
  title?: string
  /** Hears 1 for the left button and for the back button, 2 for the right button. */
  onPress: (which: 1 | 2) => void
  textLeft?: string
  buttonText?: string
  /** Of the right button. */
  disable?: boolean
  buttonColor?: string
  buttonLeft?: ReactNode
  buttonRight?: ReactNode
  children?: ReactNode
}

/** A dialog for changing something: its content between a title and two buttons. */
export const ModalEdit = ({
  visible = false,
  title = '',
  onPress,
  textLeft = 'Hủy',
  buttonText = 'Gửi',
  disable = false,
  buttonColor = settingApp.blueSky,
  buttonLeft,
  buttonRight,
  children,
}: ModalEditProps) => (
  <Dialog
    isOpen={visible}
    onClose={() => onPress(1)}
    isFirm
    label={title}
    shadeColor="rgba(0, 0, 0, 0.5)"
    style={styles.card}
  >
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag" showsVerticalScrollIndicator={false}>
      <Text role="heading" color={settingApp.blackText} style={styles.title} text={title} />
      {children}
      <View style={styles.buttons}>
        {buttonLeft ?? (
          <Pressable onPress={() => onPress(1)} style={[styles.button, { backgroundColor: settingApp.lineColor }]}>
            <Text color={settingApp.blackText} style={styles.label} text={textLeft} />
          </Pressable>
        )}
        {buttonRight ?? (
          <Pressable
            disabled={disable}
            onPress={() => onPress(2)}
            style={[styles.button, { backgroundColor: buttonColor }, disable && { opacity: 0.5 }]}
          >
            <Text color={settingApp.white} style={styles.label} text={buttonText} />
          </Pressable>
        )}
      </View>
    </ScrollView>
  </Dialog>
)

const room = settingApp.width_30 - 60
const styles = StyleSheet.create({
  card: { width: settingApp.width_32, padding: 20, paddingTop: 24, borderRadius: 0 },
  title: { fontSize: settingApp.txt_16, fontWeight: '500', marginBottom: 15 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 40, marginBottom: 10 },
  button: { ...commonStyle.center, width: room / 2, height: room * 0.125, borderRadius: 4 },
  label: { fontSize: settingApp.txt_14, fontWeight: '500' },
})
