import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { showAlert } from '@/core/messages/alert'
import { Pressable } from '@/kit/buttons/Pressable'
import { settingApp } from '@/kit/settingApp'
import { Dialog } from '@/kit/sheets/Dialog'
import { Text } from '@/kit/text/Text'

type ModalInputCardProps = { children?: ReactNode; onCancel?: () => void; onOk?: () => void }

/** Open for as long as it is drawn. */
export const ModalInputCard = ({
  children,
  onCancel = () => showAlert('Cancel Pressed'),
  onOk = () => showAlert('Ok Pressed'),
}: ModalInputCardProps) => (
  <Dialog isOpen onClose={() => {}} isFirm label="Nhập thông tin" shadeColor="#0004" style={styles.card}>
    <ScrollView keyboardShouldPersistTaps="handled">
      {children}
      <View style={styles.buttons}>
        <Pressable onPress={onCancel} style={styles.button}>
          <Text text="CANCEL" />
        </Pressable>
        <Pressable onPress={onOk} style={styles.button}>
          <Text text="OK" />
        </Pressable>
      </View>
    </ScrollView>
  </Dialog>
)

const styles = StyleSheet.create({
  card: { width: settingApp.windowWidth - 40, borderRadius: 2, backgroundColor: '#fff' },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: '#eee' },
  button: { flex: 1, alignItems: 'center', padding: 15, borderRightWidth: 1, borderRightColor: '#eee' },
})
