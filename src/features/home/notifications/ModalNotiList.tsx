/*
 * Tells that the person can't give the approval, and offers the way to the list of notifications
 * or just closing. The caller owns `visible`, so `close` has to set it to false; the dialog holds
 * no state.
 */
import { StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Dialog } from '@/kit/sheets/Dialog'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

type ModalNotiListProps = { visible: boolean; close: () => void; handleMoveToNotiList: () => void }

/** For an entry that asks for an approval which this person can't give. */
export const ModalNotiList = ({ visible, close, handleMoveToNotiList }: ModalNotiListProps) => (
  <Dialog isOpen={visible} onClose={close} label="Thông báo" shadeColor="rgba(4, 4, 15, 0.5)" style={styles.card}>
    <Text role="heading" preset="App/Heading/H2" style={styles.text} text="Thông báo" />
    <Text color={colors.text.secondary} style={styles.text} text="Bạn không có quyền duyệt thông báo này!" />
    <Button
      text="Về trang danh sách thông báo"
      onPress={() => {
        // Closes before moving on, so that the dialog isn't left open over the list.
        close()
        handleMoveToNotiList()
      }}
      style={styles.first}
    />
    <Button text="Đóng" hierarchy="secondary-gray" onPress={close} />
  </Dialog>
)

const styles = StyleSheet.create({
  card: { padding: 20, gap: 8 },
  text: { textAlign: 'center' },
  first: { marginTop: 12 },
})
