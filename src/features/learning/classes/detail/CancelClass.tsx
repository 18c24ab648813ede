/*
 * Cancels a class with a stated reason, from a header button through an option sheet to a
 * confirmation sheet. One state value names the open sheet, so choosing the cancel option swaps
 * the first sheet for the second. The reason typed there goes out with the class id, and
 * classChanged is passed for a saved outcome as well as for a refused or lost one.
 */
import { useState } from 'react'
import { failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { BarButton } from '@/kit/page/TopBar'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { VelmoraIc } from '@/services/ic'
import type { Classroom } from '@/services/ic/learning/classroom'
import { Bold } from '../parts/Bold'
import { ReasonField } from '../parts/ReasonField'
import { classChanged } from '../parts/useClass'

const title = 'Huỷ lớp học'

/** The three dots of the header, and what follows from them. */
export function CancelClass({ classroom }: { classroom: Classroom }) {
  const [sheet, setSheet] = useState<'actions' | 'confirm'>()
  const close = () => setSheet(undefined)
  // While this is empty the confirm button is disabled, so no cancellation goes out without a
  // reason. Closing the sheet keeps what was typed; only onDone empties it.
  const [reason, setReason] = useState('')
  const onSubmitCancelClass = useAction(VelmoraIc.cancelClass, {
    success: 'Huỷ lớp thành công',
    failure: failureTexts.usual,
    onSaved: classChanged,
    onRefusedOrLost: classChanged,
    onDone: () => setReason(''),
  })
  return (
    <>
      <BarButton icon="dots_horizontal" aria-label="Tuỳ chọn lớp học" onPress={() => setSheet('actions')} />
      <OptionSheet
        isOpen={sheet === 'actions'}
        onClose={close}
        options={[{ title, icon: 'trash', color: colors.labels.negative, onPress: () => setSheet('confirm') }]}
      />
      <ConfirmSheet
        isOpen={sheet === 'confirm'}
        onClose={close}
        title={title}
        text={
          <>
            Bạn có chắc muốn huỷ lớp học <Bold text={classroom.name} />?
          </>
        }
        confirmText={title}
        cancelText="Đóng"
        isDestructive
        disabled={!reason}
        onConfirm={() => onSubmitCancelClass(classroom.id, reason).then(close)}
      >
        <ReasonField value={reason} onChangeText={setReason} />
      </ConfirmSheet>
    </>
  )
}
