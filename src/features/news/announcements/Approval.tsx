/*
 * Lets an approver decide on an announcement in two steps: the bar only reports a choice, and the
 * sheet for that choice asks for confirmation before anything is sent. On confirmation the record
 * is read again and compared with the one on the screen, and only then does the approval or
 * rejection go out. The parent holds the record and the choice and takes the answer through
 * `onDecided`; the sheet holds just the typed reason.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { type ApiResult, dataOf, failureTexts } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { TextArea } from '@/kit/fields/TextArea'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { placesOf } from '@/services/files/attachment'
import { VelmoraIc } from '@/services/ic'
import type { Announcement } from '@/services/ic/announcement'
import { boundActions, useAppState } from '@/store'

export type Choice = 'approve' | 'reject'

export const ApprovalBar = ({ onChoose }: { onChoose: (choice: Choice) => void }) => (
  <>
    <Button text="Từ chối" destructive onPress={() => onChoose('reject')} style={styles.reject} />
    <Button text="Duyệt" onPress={() => onChoose('approve')} style={styles.approve} pressedStyle={styles.pressed} />
  </>
)

type DecisionSheetProps = {
  record: Announcement
  /** Asks for it as it is by now. */
  read: () => Promise<ApiResult<{ data: Announcement | null }>>
  /**
   * Undefined keeps both sheets closed. The page passes that also when the user may not decide,
   * whatever was chosen before.
   */
  choice: Choice | undefined
  onClose: () => void
  onDecided: (changes: Pick<Announcement, 'status' | 'approveds'>) => void
  /** Mostly somebody else has decided. */
  onRefused: () => void
}

/**
 * What a decision rests on. If one of these differs in the record just read, for example because
 * another stage was approved meanwhile, the decision is not sent. Fields left out, such as
 * `isStarred`, may change without stopping it.
 */
const decidedOn = ({ name, content, attachments, tos, cCs, approveds }: Announcement) => [
  name,
  content,
  placesOf(attachments),
  tos,
  cCs,
  approveds,
]

/** Asks once more. After a failure it stays open, with the reason in it. */
export function DecisionSheet({ record, read, choice, onClose, onDecided, onRefused }: DecisionSheetProps) {
  const userInfo = useAppState(state => state.app.colleague)
  const name = record.name ? `“${record.name}”` : 'Thông báo'
  // Lives outside the sheet's text field, so a failed try leaves it as typed. A reason of blanks
  // goes out as null.
  const [reason, setReason] = useState('')
  const decide = useAction(
    async (isApproved: boolean) => {
      // This has to come before the service call: when the comparison fails, neither `approved`
      // nor `reject` is reached.
      const announcement = await stillAs(record, read(), decidedOn)
      return {
        data: dataOf(
          await (isApproved
            ? VelmoraIc.approved({ announcement, userInfo })
            : VelmoraIc.reject({
                announcement: { ...announcement, reasonLog: reason.trim() ? reason : null },
                userInfo,
              })),
        ),
      }
    },
    {
      failure: failureTexts.usual,
      onRefused,
      // A second press might decide the next round, which is somebody else's.
      onLost() {
        // The outcome is unknown here, so the page and the list both read again to find out.
        onClose()
        onRefused()
        boundActions.notifi.getNotiListReload(record.id)
      },
      onSaved(_, isApproved) {
        ToastShow('info', isApproved ? 'Duyệt thông báo thành công' : 'Từ chối thông báo thành công')
        boundActions.notifi.getNotiListReload(record.id)
      },
      // Only these two fields go up; the page lays them over the record it already shows.
      onDone({ data: { status, approveds } }) {
        onDecided({ status, approveds })
        setReason('')
      },
    },
  )
  return (
    <>
      <ConfirmSheet
        isOpen={choice === 'approve'}
        onClose={onClose}
        title="Duyệt thông báo này?"
        text={`${name} sẽ đến với người nhận khi đã qua đủ các vòng duyệt.`}
        confirmText="Duyệt thông báo"
        onConfirm={() => decide(true)}
      />
      <ConfirmSheet
        isOpen={choice === 'reject'}
        onClose={onClose}
        title="Từ chối thông báo này?"
        text={`${name} sẽ được trả về người tạo.`}
        confirmText="Từ chối thông báo"
        isDestructive
        onConfirm={() => decide(false)}
      >
        <TextArea
          aria-label="Lý do"
          placeholder="Nhập lý do (không bắt buộc)"
          value={reason}
          onChangeText={setReason}
        />
      </ConfirmSheet>
    </>
  )
}

const styles = StyleSheet.create({
  reject: { flex: 1, backgroundColor: '#FC625D' },
  approve: { flex: 1, backgroundColor: '#30C894' },
  pressed: { backgroundColor: '#30C894', opacity: 0.6 },
})
