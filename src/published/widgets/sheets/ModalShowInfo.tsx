/*
 * Frames the caller's children in a dialog, with a heading above and a closing button below. One
 * title serves as the heading and as the dialog's label. The caller owns the visibility:
 * `handleClose` only asks, and the dialog goes once `visible` is false.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { settingApp } from '@/kit/settingApp'
import { Dialog } from '@/kit/sheets/Dialog'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'

type ModalShowInfoProps = { visible?: boolean; title?: string; handleClose: () => void; children?: ReactNode }

export const ModalShowInfo = ({ visible = false, title = 'Thông báo', handleClose, children }: ModalShowInfoProps) => (
  <Dialog
    isOpen={visible}
    onClose={handleClose}
    isFirm
    label={title}
    shadeColor="rgba(4, 4, 15, 0.5)"
    style={styles.panel}
  >
    <Text role="heading" style={styles.title} color="#000000" text={title} />
    <ScrollView style={styles.content}>{children}</ScrollView>
    <Pressable onPress={handleClose} style={styles.button}>
      <Text style={{ fontSize: 16 }} color="#424242" text=" Đóng " />
    </Pressable>
  </Dialog>
)

/**
 * The panel's height is fixed, so `content` scrolls what doesn't fit. Its `flexGrow: 0` keeps the
 * button right under a short text, and `stretch` gives it the full width despite the panel's
 * centring.
 */
const styles = StyleSheet.create({
  panel: {
    width: settingApp.width - 60,
    height: settingApp.height * 0.26,
    borderRadius: 10,
    alignItems: 'center',
    paddingVertical: 20,
  },
  title: { fontSize: settingApp.txt_16, fontWeight: 'bold' },
  content: { flexGrow: 0, alignSelf: 'stretch' },
  button: {
    ...commonStyle.center,
    width: settingApp.width_30 - 80,
    height: 40,
    marginTop: 20,
    borderRadius: 4,
    backgroundColor: '#EFEFF4',
  },
})
