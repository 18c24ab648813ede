import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { useLastPress } from '../buttons/lastPress'
import { Pressable } from '../buttons/Pressable'
import { Input } from '../fields/Input'
import { safeLink } from '../html/addresses'
import { settingApp } from '../settingApp'
import { AskBeforeClosing } from '../sheets/AskBeforeClosing'
import { Dialog } from '../sheets/Dialog'
import { Text } from '../text/Text'
import { commonStyle } from '../tokens'

export type ModalAddLinkHandle = { show: () => void; hide: () => void }
type ModalAddLinkProps = { onAddLink: (address: string) => void; ref?: Ref<ModalAddLinkHandle> }

/** People leave "https://" out. */
const complete = (typed: string) =>
  safeLink(typed) ?? safeLink(/^[\w-]+(\.[\w-]+)+([/?#:]|$)/.test(typed) ? `https://${typed}` : '')

/** Asks for the address of a link. What isn't one stays in the box, so that it can be put right. */
export function ModalAddLink({ onAddLink, ref }: ModalAddLinkProps) {
  const [typed, setTyped] = useState<string>()
  const hide = () => setTyped(undefined)
  useImperativeHandle(ref, () => ({ show: () => setTyped(''), hide }))
  const confirm = () => {
    const address = complete((typed ?? '').trim())
    if (!typed?.trim()) return hide()
    if (!address) return ToastShow('error', 'Đường dẫn không đúng.')
    hide()
    onAddLink(address)
  }
  const pressConfirm = useLastPress(confirm, true)
  return (
    <Dialog isOpen={typed !== undefined} isFirm onClose={hide} label="Nhập đường dẫn" style={styles.card}>
      <AskBeforeClosing when={!!typed?.trim()} />
      <View style={styles.upper}>
        <Text preset="App/Body/14 - Semi Bold" style={styles.title} text="Nhập đường dẫn" />
        <Input
          autoFocus
          aria-label="Đường dẫn"
          inputMode="url"
          autoCapitalize="none"
          autoCorrect={false}
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={confirm}
          style={styles.input}
        />
      </View>
      <View style={styles.buttons}>
        <Pressable onPress={hide} style={styles.button}>
          <Text color={settingApp.colorTextPrimary} text="Hủy" />
        </Pressable>
        <Pressable onPress={pressConfirm} style={[styles.button, styles.right]}>
          <Text color={settingApp.blueSky} text="Xác nhận" />
        </Pressable>
      </View>
    </Dialog>
  )
}

const styles = StyleSheet.create({
  card: { width: '80%', minHeight: 150, marginTop: -30, borderRadius: 20, boxShadow: '0 2px 4px rgba(0, 0, 0, 0.25)' },
  upper: { flexGrow: 1, padding: 20, gap: 15 },
  title: { textAlign: 'center' },
  input: {
    ...commonStyle.body_14_Regular,
    height: 30,
    paddingHorizontal: 4,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: '#E8EAED',
    borderRadius: 4,
    backgroundColor: '#F7F8F9',
  },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: '#E8EAED' },
  button: { ...commonStyle.flexCenter, height: 50 },
  right: { borderLeftWidth: 1, borderLeftColor: '#E8EAED' },
})
