import { useState } from 'react'
import { dataOf, failureTexts } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { LongText } from '@/record/page/AnswerFields'
import { VelmoraTask } from '@/services/tasks'
import { type DeploymentProgram, DeployProgramStatus } from '@/services/tasks/deployments/records'
import { issuedIn } from './loadProgramme'

const { issued, refused } = DeployProgramStatus
const done = new Map<number, string>([
  [issued, 'Đã ban hành chương trình triển khai thành công.'],
  [refused, 'Đã từ chối chương trình triển khai thành công.'],
])

/** The approver's last step before the stores hear of a programme. */
export function Decision({ shown, tellScreens }: { shown: DeploymentProgram; tellScreens: () => void }) {
  const { id } = shown
  const [asked, setAsked] = useState<number>()
  const [reason, setReason] = useState('')
  const decide = useAction(
    async (status: number, reason: string) => {
      await stillAs(shown, VelmoraTask.getAllDeploymentDetail(id), issuedIn)
      return { data: dataOf(await VelmoraTask.changeStatusProgramMe(id, status, reason)) }
    },
    {
      failure: failureTexts.usual,
      onLost: tellScreens,
      onRefused() {
        // The question would cover what there is to read.
        setAsked(undefined)
        tellScreens()
      },
      onSaved({ data: { success } }, status) {
        if (success) ToastShow('success', done.get(status))
        else ToastShow('error', 'Chưa thực hiện được. Vui lòng xem lại trạng thái của chương trình.')
        tellScreens()
      },
    },
  )
  const refuse = () => {
    if (reason.trim()) return decide(refused, reason.trim())
    ToastShow('error', 'Vui lòng nhập lý do từ chối.')
    return false
  }
  const sheet = (status: number) => ({ isOpen: asked === status, onClose: () => setAsked(undefined) })
  return (
    <>
      <Button destructive hierarchy="secondary-gray" text="Từ chối" onPress={() => setAsked(refused)} style={half} />
      <Button text="Ban hành" onPress={() => setAsked(issued)} style={half} />
      <ConfirmSheet
        {...sheet(issued)}
        title="Ban hành chương trình này?"
        text="Các cửa hàng và người thực hiện sẽ nhận được công việc."
        confirmText="Ban hành"
        onConfirm={() => decide(issued, '')}
      />
      <ConfirmSheet
        {...sheet(refused)}
        isDestructive
        title="Từ chối chương trình này?"
        confirmText="Từ chối"
        onConfirm={refuse}
      >
        <LongText
          isRequired
          label="Lý do từ chối"
          placeholder="Nhập lý do từ chối"
          value={reason}
          onChangeText={setReason}
        />
      </ConfirmSheet>
    </>
  )
}

const half = { flex: 1 }
