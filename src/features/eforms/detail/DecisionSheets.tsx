import { useState } from 'react'
import { useAction } from '@/core/load/useAction'
import { AskBeforeClosing } from '@/kit/sheets/AskBeforeClosing'
import { ChoiceSheet } from '@/kit/sheets/ChoiceSheet'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { Sheet } from '@/kit/sheets/Sheet'
import { ReasonField } from '@/record/page/ReasonSheet'
import type { Eform } from '@/services/eform/eform'
import { useAppState } from '@/store'
import { BudgetCheck } from './BudgetCheck'
import { approvedEform, rejectEform } from './requests'
import { mayDecide, type PlacedAction } from './rules'

/** The button that was pressed. */
export type Wish = 'budget' | 'approve' | 'reject'

type DecisionSheetsProps = {
  wish: Wish
  form: Eform
  row: object
  chosen: PlacedAction
  parallel: PlacedAction[]
  isAdmin: boolean
  onSaved: () => void
  onDone: () => void
  /** The form may stand elsewhere by now. */
  onRefusedOrLost: () => unknown
}

/** From a button to the decision: which of several actions, the budget check, the reason. Each press draws a new one. */
export default function DecisionSheets({
  wish,
  form,
  row,
  chosen,
  parallel,
  isAdmin,
  ...outcome
}: DecisionSheetsProps) {
  const me = useAppState(state => state.app.colleague)
  const isApproval = wish === 'approve'
  const afterChoice = isApproval && form.costCenter?.isActive ? 'budget' : 'reason'
  const [sheet, setSheet] = useState<'chooser' | 'budget' | 'reason' | undefined>(
    wish === 'budget' ? 'budget' : parallel.length > 1 ? 'chooser' : afterChoice,
  )
  // A sheet that has handed over to the next one closes only itself, and one that is leaving hands nothing over.
  const leave = (name: typeof sheet, next?: typeof sheet) => setSheet(now => (now === name ? next : now))
  const shown = (name: typeof sheet) => ({ isOpen: sheet === name, onClose: () => leave(name) })
  const [action, setAction] = useState(chosen)
  const [reason, setReason] = useState('')
  const decide = useAction(() => (isApproval ? approvedEform : rejectEform)({ form, action, reason, me }, row), {
    success: isApproval ? 'Duyệt phiếu thành công' : 'Đã từ chối phiếu',
    ...outcome,
  })
  const offered = parallel.some(one => one.approveActionId === chosen.approveActionId)
    ? parallel
    : [...parallel, chosen]
  return (
    <>
      <ChoiceSheet
        {...shown('chooser')}
        title={isApproval ? 'Chọn bước cần duyệt' : 'Chọn bước cần từ chối'}
        items={offered.map(one => {
          const disabled = !mayDecide(one, isAdmin)
          const description = disabled ? 'Bước của người khác' : undefined
          return { id: one.approveActionId, name: one.name, disabled, description, action: one }
        })}
        onChoose={item => {
          setAction(item.action)
          setSheet(afterChoice)
        }}
      />
      <Sheet {...shown('budget')} title="Kiểm tra ngân sách" pull="top">
        <BudgetCheck
          form={form}
          onClose={() => leave('budget')}
          setupBudget={isApproval ? () => leave('budget', 'reason') : undefined}
        />
      </Sheet>
      <ConfirmSheet
        {...shown('reason')}
        title={isApproval ? 'Duyệt phiếu' : 'Từ chối phiếu'}
        text={[form.code, action.name].filter(Boolean).join(' · ')}
        confirmText="Xác nhận"
        isDestructive={!isApproval}
        disabled={!isApproval && !reason.trim()}
        onConfirm={decide}
      >
        <AskBeforeClosing when={!!reason.trim()} />
        <ReasonField
          label="Lý do"
          placeholder={isApproval ? 'Nhập ý kiến (không bắt buộc)' : 'Nhập lý do từ chối'}
          rule={{ maxLength: 500 }}
          isRequired={!isApproval}
          autoFocus={!isApproval}
          value={reason}
          onChange={setReason}
        />
      </ConfirmSheet>
    </>
  )
}
