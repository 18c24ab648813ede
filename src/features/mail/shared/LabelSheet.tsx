import { useState } from 'react'
import { ActivityIndicator, ScrollView } from 'react-native'
import { useAction } from '@/core/load/useAction'
import { toggled } from '@/core/toggled'
import { Button } from '@/kit/buttons/Button'
import { ChoiceRow } from '@/kit/fields/ChoiceRow'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { MailLabel } from '@/services/ic/mail'
import { labelChanges, relabelled, sharedLabels } from './labelChanges'
import { type KnownRow, tellInfo } from './mailActions'
import { useLabels } from './useLabels'

type LabelSheetProps = { isOpen: boolean; onClose: () => void; rows: KnownRow[]; onDone?: () => void }

const isSame = (one: MailLabel, other: MailLabel) => one.id === other.id

/** Puts labels on mails and takes them off. Each changed row is told through `infoMail`. */
export const LabelSheet = ({ isOpen, ...props }: LabelSheetProps) => (
  <Sheet isOpen={isOpen} onClose={props.onClose} onPressOutside={() => {}} pull="top" title="Gán nhãn">
    <Labels {...props} />
  </Sheet>
)

function Labels({ rows, onClose, onDone }: Omit<LabelSheetProps, 'isOpen'>) {
  const labels = useLabels()
  const [shared] = useState(() => sharedLabels(rows.map(row => row.mailInfo)))
  const [ticked, setTicked] = useState(shared)
  const changes = labelChanges(shared, ticked)
  const save = useAction(() => VelmoraIc.bulkLabel({ ...changes, mailIds: rows.map(row => row.id) }), {
    success: 'Gán nhãn thành công',
    failure: 'Có lỗi khi thực hiện, vui lòng thử lại',
    onSaved() {
      for (const row of rows) tellInfo(row, { internalLabel: relabelled(row.mailInfo.internalLabel, ticked, changes) })
    },
    onDone() {
      onClose()
      onDone?.()
    },
  })
  return (
    <>
      <AskBeforeClosing when={changes.labelDelete.length > 0 || ticked.length > shared.length} />
      <ScrollView>
        <LoadView load={labels} waiting={<ActivityIndicator aria-label="Đang tải" style={{ padding: 32 }} />}>
          {all =>
            all.length ? (
              all.map((label, index) => (
                <ChoiceRow
                  key={label.id}
                  type="checkbox"
                  item={{ id: label.id, name: label.label || '--' }}
                  isChosen={ticked.some(one => isSame(one, label))}
                  isLast={index === all.length - 1}
                  onPress={() => setTicked(old => toggled(old, label, isSame))}
                />
              ))
            ) : (
              <StateView icon="tag" title="Bạn chưa có nhãn nào" text="Tạo nhãn để sắp xếp thư theo ý bạn." />
            )
          }
        </LoadView>
      </ScrollView>
      <SheetFooter>
        <Button text="Hủy" hierarchy="secondary-gray" onPress={onClose} />
        {labels.value?.length === 0 ? (
          // The sheet waits for the new label.
          <Button text="Tạo nhãn mới" onPress={() => open('CreateLabel')} />
        ) : (
          <Button text="Xác nhận" disabled={!labels.value} isLoading={save.isBusy} onPress={() => save()} />
        )}
      </SheetFooter>
    </>
  )
}
