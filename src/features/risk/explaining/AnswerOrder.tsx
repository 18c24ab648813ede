/*
 * Takes a department through its answer to the fault of one order. The first sheet offers two
 * ways: agreeing leads to a second sheet that asks for confirmation and then sends the answer,
 * while disagreeing opens the form and sends nothing from here. Both sheets depend on the order's
 * current state, worked out again on each render.
 */
import { useState } from 'react'
import { useAction } from '@/core/load/useAction'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { open } from '@/navigation/navigate'
import type { RMExplanation, RMHandleableDepartment } from '@/services/tasks/risk/records'
import { boundActions } from '@/store'
import { orderState } from '../shared/orderStatus'
import { agreement, sendAnswer, sendFailed } from './answers'
import { orderStep } from './orderStep'

type AnswerOrderProps = {
  explanation: RMExplanation
  department: RMHandleableDepartment
  groupIncidentType: number | undefined
  isOpen: boolean
  onClose: () => void
}

/** Whether a department agrees with the fault of one of its orders. If it doesn't, it says why in the form. */
export function AnswerOrder({ explanation, department, groupIncidentType, isOpen, onClose }: AnswerOrderProps) {
  const { id: explanationId, orderCode } = explanation
  const [isAgreeing, setIsAgreeing] = useState(false)
  // Passed for a saved answer and for one refused or lost, since in both cases what the screens
  // show may no longer match the server.
  const tellScreens = () => boundActions.task.setRmReloadDetail(true)
  const handleMultilineIncident = useAction(() => sendAnswer(agreement, { department, explanationId }), {
    success: 'Cập nhật giải trình thành công.',
    failure: sendFailed,
    onRefusedOrLost: tellScreens,
    onSaved: tellScreens,
  })
  // Explained by a colleague meanwhile, it can only be read.
  const isOffered = orderStep(orderState(explanation), groupIncidentType, true) === 'choose'
  // Setting state during render makes React render again before it shows anything, so the
  // confirmation closes as soon as new data takes the choice away. The check on isAgreeing stops
  // this from looping.
  if (isAgreeing && !isOffered) setIsAgreeing(false)
  return (
    <>
      <OptionSheet
        isOpen={isOffered && isOpen}
        onClose={onClose}
        title={`Đơn ${orderCode}`}
        options={[
          { title: 'Đồng ý lỗi', icon: 'check', onPress: () => setIsAgreeing(true) },
          {
            title: 'Không đồng ý lỗi',
            icon: 'x_close',
            // The form gets the id and not the explanation itself, next to the department whose
            // list holds it.
            onPress: () =>
              open('RMFormExplain', { handleableDepartment: department, explanationId, groupIncidentType }),
          },
        ]}
      />
      <ConfirmSheet
        isOpen={isAgreeing}
        onClose={() => setIsAgreeing(false)}
        title={`Đồng ý lỗi của đơn ${orderCode}?`}
        text="Bộ phận nhận trách nhiệm về đơn này và không thể tự rút lại."
        confirmText="Đồng ý lỗi"
        onConfirm={handleMultilineIncident}
      />
    </>
  )
}
