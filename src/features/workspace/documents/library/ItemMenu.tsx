/*
 * Offers the actions for one item in a sheet that is open as long as `item` is set. Copying the
 * address is there for everyone, while renaming, moving and deleting depend on `canChange`.
 * Deleting is only passed on, as the screen asks for confirmation.
 */
import { setStringAsync } from 'expo-clipboard'
import { ToastShow } from '@/core/messages/toast'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import type { DocumentItem } from '@/services/ic/documents'
import { renameMode } from '../modes'
import { folderOf } from './changes'
import { shareAddress } from './opening'

type ItemMenuProps = {
  item?: DocumentItem
  onClose: () => void
  canChange: boolean
  onDelete: (item: DocumentItem) => void
}

/** What can be done with one item. Changing the library is for its administrators. */
export function ItemMenu({ item, onClose, canChange, onDelete }: ItemMenuProps) {
  const copyLink = async (one: DocumentItem) => {
    // A clipboard that throws counts the same as one that answers false, so both end in the error
    // message.
    const isCopied = await setStringAsync(shareAddress(one)).catch(() => false)
    if (isCopied) ToastShow('success', 'Sao chép đường dẫn thành công.')
    else ToastShow('error', 'Không sao chép được đường dẫn.')
  }
  return (
    <OptionSheet
      isOpen={!!item}
      onClose={onClose}
      title={item?.name}
      options={
        item
          ? [
              { title: 'Sao chép đường dẫn', icon: 'link_01', onPress: () => copyLink(item) },
              canChange && {
                title: 'Đổi tên',
                icon: 'pencil_02',
                onPress: () => open('ModalScreenDocument', { typeModal: renameMode(item), item }),
              },
              canChange && {
                title: 'Di chuyển',
                icon: 'corner_up_right',
                // The folder is taken from the item and not from the screen, because the search
                // and the recent list show items from other folders too.
                onPress: () => open('ModalMoveFile', { listMove: [item], originRoute: folderOf(item) }),
              },
              canChange && { title: 'Xóa', icon: 'trash', color: colors.red, onPress: () => onDelete(item) },
            ]
          : []
      }
    />
  )
}
