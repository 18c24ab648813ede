/*
 * Draws a small dialog telling people that reporting is still being built. The caller decides
 * whether it shows: `modalVisible` goes straight to `Dialog`, while the dialog's own closing, a
 * tap on the panel and a tap on the button all lead to the same `close`. Nothing is remembered
 * here, so the notice stays until the caller lowers the flag.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { settingApp } from '@/kit/settingApp'
import { Dialog } from '@/kit/sheets/Dialog'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'

/** Says that reporting isn't there yet. A tap anywhere closes it. */
export const ModalReport = ({ modalVisible = false, close }: { modalVisible?: boolean; close: () => void }) => (
  <Dialog isOpen={modalVisible} onClose={close} label="Thông báo" shadeColor="#00000080" style={styles.panel}>
    <Pressable role="none" onPress={close} style={styles.content}>
      <View style={{ gap: 16 }}>
        <Text role="heading" style={styles.title} text="Thông báo" />
        <Text style={styles.text} text="Tính năng “Báo cáo” đang được phát triển." />
      </View>
      <Pressable onPress={close} style={styles.button}>
        <Text style={styles.label} text="Đóng" />
      </Pressable>
    </Pressable>
  </Dialog>
)

/**
 * The button's width takes off the padding of 15 on both sides of `content`, so these two numbers
 * have to change together.
 */
const styles = StyleSheet.create({
  panel: { width: settingApp.width_30, height: settingApp.width_30 / 2 },
  content: { flex: 1, justifyContent: 'space-between', padding: 15 },
  title: { fontSize: settingApp.txt_16, fontWeight: '500', color: settingApp.colorText },
  text: { fontSize: settingApp.txt_14, color: settingApp.colorDisable },
  button: { ...commonStyle.center, width: settingApp.width_30 - 30, height: 36, backgroundColor: '#EFEFF4' },
  label: { fontSize: settingApp.txt_14, fontWeight: '500', color: '#424242' },
})
