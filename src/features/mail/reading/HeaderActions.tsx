/*
 * Offers the actions for an open mail in the top bar and closes the screen after one that moves
 * the mail away. The mailbox it was opened from decides which actions appear and which function
 * removes the mail. Moving and removing go through one shared action, so they share its busy
 * state, while labelling and copying the link leave the screen open.
 */
import { useState } from 'react'
import { ActivityIndicator } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { showAlert } from '@/core/messages/alert'
import type { IconName } from '@/kit/icons/Icon'
import { BarButton } from '@/kit/page/TopBar'
import { colors } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { MailboxKey } from '@/services/ic/mail'
import { discardDrafts } from '../shared/discardDrafts'
import { LabelSheet } from '../shared/LabelSheet'
import { archiveMails, deleteMails, type KnownRow, restoreMails, trashMails } from '../shared/mailActions'
import { copy } from './copy'
import { mailLink } from './texts'

type HeaderActionsProps = {
  row: KnownRow
  isNameActive: MailboxKey
  /** It was opened for the draft in it. */
  isDraft: boolean
}

/** What can be done with the open mail. Once it has left its mailbox, the screen closes. */
export function HeaderActions({ row, isNameActive, isDraft }: HeaderActionsProps) {
  const [isLabelling, setIsLabelling] = useState(false)
  // The mail actions answer with a boolean, and only true closes the screen. After a failure the
  // mail stays open with its buttons, ready for another try.
  const move = useAction(async (action: () => Promise<boolean>) => ({ hasWorked: await action() }), {
    onDone: ({ hasWorked }) => hasWorked && finish(),
  })
  const isTrash = isNameActive === 'trash?'
  const isArchive = isNameActive === 'storaged?'
  // Works both ways: from "storaged?" the second argument is false, which takes the mail out of
  // the archive.
  const archive = () => move(() => archiveMails(row, !isArchive, isNameActive))
  // The trash is tested first, so a mail there is deleted for good. From "draft?" only the draft
  // is discarded, and a mail with no draft left in it goes into the trash.
  const remove = () => move(() => (isTrash ? deleteMails : isDraft ? discardDrafts : trashMails)([row]))
  const askToRemove = () =>
    showAlert(
      'Bạn có chắc chắn muốn xóa thư này?',
      [{ text: 'Hủy' }, { text: 'Xóa', isDestructive: true, onPress: remove }],
      'Thông báo ',
    )

  // The spinner replaces all the buttons, so no second action can start from here before the first
  // has ended.
  if (move.isBusy) return <ActivityIndicator aria-label="Đang xử lý" color={colors.blue} style={{ width: 48 }} />
  return (
    <>
      {isTrash ? (
        <Action icon="refresh_ccw_01" name="Khôi phục" onPress={() => move(() => restoreMails([row]))} />
      ) : isArchive ? (
        <Action icon="unarchive" name="Bỏ lưu trữ" onPress={archive} />
      ) : (
        isNameActive !== 'draft?' && <Action icon="archive" name="Lưu trữ" onPress={archive} />
      )}
      <Action icon="trash" name={isTrash ? 'Xóa vĩnh viễn' : 'Xóa thư'} onPress={askToRemove} />
      {!isTrash && <Action icon="tag" name="Gán nhãn" onPress={() => setIsLabelling(true)} />}
      <Action
        icon="link_01"
        name="Sao chép đường dẫn"
        onPress={() => copy(mailLink(row.id, isNameActive), 'Đã sao chép đường dẫn')}
      />
      <LabelSheet isOpen={isLabelling} onClose={() => setIsLabelling(false)} rows={[row]} />
    </>
  )
}

const Action = ({ icon, name, onPress }: { icon: IconName; name: string; onPress: () => void }) => (
  <BarButton icon={icon} aria-label={name} color={colors.labels.secondary} onPress={onPress} />
)
