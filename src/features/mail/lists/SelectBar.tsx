/*
 * The bar that replaces the search bar while mails are selected, offering the actions that fit the
 * mailbox. Each action goes through one shared `run`, whose busy state swaps the buttons for a
 * spinner, so a second action can't be started from the bar meanwhile. Afterwards the selection is
 * cleared through `onClear`, for some actions only if they report success. Starring and labelling
 * open a sheet first, and restoring or deleting for good asks for confirmation.
 */
import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { useBusy } from '@/core/load/useBusy'
import { showAlert } from '@/core/messages/alert'
import { Pressable } from '@/kit/buttons/Pressable'
import type { IconName } from '@/kit/icons/Icon'
import { BarButton } from '@/kit/page/TopBar'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { MailboxKey } from '@/services/ic/mail'
import { discardDrafts } from '../shared/discardDrafts'
import { LabelSheet } from '../shared/LabelSheet'
import { archiveMails, deleteMails, markRead, restoreMails, starMails, trashMails } from '../shared/mailActions'
import type { ShownRow } from './rowTexts'
import type { useMailbox } from './useMailbox'

type SelectBarProps = {
  rows: ShownRow[]
  mailbox: MailboxKey
  /**
   * Handed on to `trashMails` and `discardDrafts`, which work on the list as well as on the rows.
   */
  list: ReturnType<typeof useMailbox>
  /**
   * The main screen unticks just the ids that were ticked when the action began, so mails ticked
   * meanwhile stay selected.
   */
  onClear: () => void
}

/** The top bar while mails are selected. */
export function SelectBar({ rows, mailbox, list, onClear }: SelectBarProps) {
  // One value for both sheets, so they can't be open together; undefined means neither is.
  const [sheet, setSheet] = useState<'star' | 'lable'>()
  const closeSheet = () => setSheet(undefined)
  const run = useBusy()
  // Keeps the selection when the work reports false, so that the user can try again with the same
  // mails. Actions given `onClear` directly don't look at the result.
  const clearIfDone = (hasWorked: boolean) => hasWorked && onClear()
  const isArchive = mailbox === 'storaged?'
  const isDrafts = mailbox === 'draft?'

  // Nothing runs until the second button is pressed; the cancel button has no handler.
  const askToRestore = () =>
    showAlert(
      'Bạn có chắc chắn muốn khôi phục các thư đang chọn?',
      [{ text: 'Hủy' }, { text: 'Khôi phục', onPress: () => run(() => restoreMails(rows), clearIfDone) }],
      'Xác nhận khôi phục thư',
    )
  const askToDelete = () =>
    showAlert(
      'Bạn có chắc chắn muốn xóa vĩnh viễn các thư đang chọn?',
      [{ text: 'Hủy' }, { text: 'Xóa', isDestructive: true, onPress: () => run(() => deleteMails(rows), onClear) }],
      'Xác nhận xóa thư',
    )
  // An option is offered only if it would change at least one row. With one starred and one
  // unstarred mail both appear; if all are starred, only the removal does. Otherwise the result is
  // false, an entry the sheet has to skip.
  const starOption = (isStarred: boolean, title: string, icon: IconName) =>
    rows.some(row => row.mailInfo.isStarred === !isStarred) && {
      title,
      icon,
      onPress: () => run(() => starMails(rows, isStarred), onClear),
    }

  // The order of the cases matters: busy comes first, so the spinner also covers the trash
  // actions. Drafts get no archive button, and their trash button discards them instead. In the
  // archive the same button takes mails out, as `!isArchive` is then false.
  return (
    <View style={styles.bar}>
      <Action icon="x_close" name="Bỏ chọn" onPress={onClear} />
      <Text
        role="heading"
        level={1}
        preset="App/Body/14 - Semi Bold"
        numberOfLines={1}
        style={styles.count}
        text={`Đã chọn (${rows.length})`}
      />
      {run.isBusy ? (
        <ActivityIndicator aria-label="Đang xử lý" color={colors.blue} style={styles.word} />
      ) : mailbox === 'trash?' ? (
        <>
          <Word text="Khôi phục" color={colors.text.accent} onPress={askToRestore} />
          <Word text="Xóa vĩnh viễn" color={colors.labels.negative} onPress={askToDelete} />
        </>
      ) : (
        <>
          {!isDrafts && (
            <Action
              icon={isArchive ? 'unarchive' : 'archive'}
              name={isArchive ? 'Bỏ lưu trữ' : 'Lưu trữ'}
              onPress={() => run(() => archiveMails(rows, !isArchive, mailbox), onClear)}
            />
          )}
          <Action
            icon="trash"
            name="Chuyển vào thùng rác"
            onPress={() =>
              run(() => (isDrafts ? discardDrafts(rows, list, true) : trashMails(rows, list)), clearIfDone)
            }
          />
          <Action icon="star_01" name="Gắn sao" onPress={() => setSheet('star')} />
          <Action icon="tag" name="Gán nhãn" onPress={() => setSheet('lable')} />
          <Action icon="mail_open" name="Đánh dấu đã đọc" onPress={() => run(() => markRead(rows), onClear)} />
        </>
      )}
      <OptionSheet
        isOpen={sheet === 'star'}
        onClose={closeSheet}
        options={[starOption(true, 'Đánh dấu sao', 'star_01_fill'), starOption(false, 'Bỏ đánh dấu sao', 'star_01')]}
      />
      <LabelSheet isOpen={sheet === 'lable'} onClose={closeSheet} rows={rows} onDone={onClear} />
    </View>
  )
}

/**
 * `name` isn't drawn; it is the label for screen readers.
 */
const Action = ({ icon, name, onPress }: { icon: IconName; name: string; onPress: () => void }) => (
  <BarButton icon={icon} aria-label={name} size={44} color={colors.blue} onPress={onPress} />
)

/**
 * What is left after taking out `onPress` is the text and its colour, passed straight to `Text`.
 */
const Word = ({ onPress, ...text }: { text: string; color: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.word}>
    <Text preset="App/Body/14 - Semi Bold" {...text} />
  </Pressable>
)

const styles = StyleSheet.create({
  // As high as the bar with the search box, so that the rows stay under the finger.
  bar: { ...commonStyle.rowCenter, minHeight: 60, paddingHorizontal: 2 },
  count: { flex: 1 },
  word: { padding: 10 },
})
