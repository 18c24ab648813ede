import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { dataOf, failureText, failureTexts, ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { addressOf, type MediaItem } from '@/kit/media/mediaItem'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { Screen } from '@/kit/page/Screen'
import { Loading } from '@/kit/states/Loading'
import { Text } from '@/kit/text/Text'
import { finish, goBack } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import { ReasonField } from '@/record/page/ReasonSheet'
import type { AttachmentItem } from '@/services/files/attachment'
import { uploadOrFail } from '@/services/files/upload'
import { VelmoraTask } from '@/services/tasks'
import { EIssueStatus } from '@/services/tasks/servicePoints/codes'
import type { Violation } from '@/services/tasks/servicePoints/issue'
import { CheckIssueIsLate } from '@/services/tasks/servicePoints/issueRules'
import { EvidenceField } from '../shared/EvidenceField'
import { ViolatorField } from '../shared/ViolatorField'
import { handlingOf, issueStillAs, loadIssue } from './loadIssue'
import { canSend, hasArrived, hasViolatorBlock, resultOf } from './result'
import { tellIssueScreens } from './useIssueSteps'

const descriptionRule = { maxLength: 2000 }
const refusedCameraText =
  'Bạn không thể mở camera, vì quyền này đã bị từ chối trước đó, vui lòng mở khôi phục quyền này trong cài đặt của ứng dụng và sau đó khởi động lại ứng dụng.'

/** What has become of a result. Of one whose answer got lost, the approver may have decided already. */
const outcomes = new Map<number, string>([
  [EIssueStatus.Complete, 'hoàn tất'],
  [EIssueStatus.Reject, 'bị từ chối'],
])

class TooLate extends ServiceFailure {}

/** The handler proves that a failed check is put right. */
export default function FinishIssue({ route: { params } }: ScreenProps<'FinishIssue'>) {
  const { data: issue, settings, resetData } = params
  const [media, setMedia] = useState<MediaItem[]>([])
  const [description, setDescription] = useState('')
  const [violation, setViolation] = useState<Violation>(issue)
  const entered = JSON.stringify([description, violation, media.map(addressOf)])
  const tried = useRef<{ entered: string; evidence: AttachmentItem[] }>(undefined)
  const acceptFinish = useAction(
    async () => {
      if (tried.current) {
        // Of the earlier try, only the answer may have got lost.
        const { data } = await loadIssue(issue.id)
        const { entered: sent, evidence } = tried.current
        if (hasArrived(evidence, data.issue)) return { data: data.issue, lacksChanges: sent !== entered }
      }
      const { duration, status } = await issueStillAs(issue, handlingOf)
      if (CheckIssueIsLate(duration, null, status)) throw new TooLate('Đã hết thời hạn xử lý phiếu này.')
      const evidence = await uploadOrFail(media)
      tried.current = { entered, evidence }
      const sent = await VelmoraTask.proessingStatus(resultOf(issue, evidence, description, violation))
      return { data: dataOf(sent), lacksChanges: false }
    },
    {
      onFailed: caught =>
        ToastShow(
          'error',
          failureText(caught, caught instanceof TooLate ? undefined : 'Lỗi hệ thống, vui lòng thử lại !'),
        ),
      onRefusedOrLost: tellIssueScreens,
      onSaved: ({ data, lacksChanges }) => {
        const status = outcomes.get(data.status) ?? 'chờ duyệt'
        if (lacksChanges) ToastShow('error', failureTexts.onlyEarlier)
        else ToastShow('success', `Phiếu đã chuyển trạng thái thành ${status}`)
        tellIssueScreens()
      },
      onDone: ({ lacksChanges }) => {
        if (lacksChanges) return
        finish()
        resetData?.()
      },
    },
  )
  const isChanged = media.length > 0 || !!description || violation !== issue

  return (
    <View style={styles.page}>
      <Screen
        title="Thêm kết quả xử lý"
        backIcon="x_close"
        onBack={() => !acceptFinish.isBusy && goBack()}
        scrolls
        footer={<Button text="Đồng ý" disabled={!canSend(issue, media, violation)} onPress={() => acceptFinish()} />}
      >
        <View style={styles.form}>
          <Text preset="App/Body/16 - Regular" text="Thêm kết quả chứng tỏ bạn đã khắc phục." />
          <EvidenceField
            isRequired
            of="kết quả xử lý"
            value={media}
            onChange={setMedia}
            isCameraOnly={settings?.isHandleOnlyMobile}
            refusedCameraText={refusedCameraText}
          />
          {hasViolatorBlock(issue) && (
            <ViolatorField
              value={violation}
              onChange={setViolation}
              departmentId={issue.departmentId}
              isLocked={!issue.isChangeEmployeeViolator}
            />
          )}
          <ReasonField
            label="Mô tả"
            placeholder="Nhập mô tả"
            rule={descriptionRule}
            autoFocus={false}
            value={description}
            onChange={setDescription}
          />
        </View>
      </Screen>
      {acceptFinish.isBusy && <Loading style={styles.cover} />}
      <AskBeforeLeaving when={isChanged} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { gap: 12, paddingHorizontal: 16 },
  cover: { backgroundColor: 'rgba(255, 255, 255, 0.6)' },
})
