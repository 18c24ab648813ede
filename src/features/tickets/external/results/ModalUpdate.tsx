import { useEffect, useRef, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import {
  type ApiResult,
  dataOf,
  failureText,
  failureTexts,
  noRecord,
  ServiceFailure,
  stopAtFailure,
} from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { SerializeParam } from '@/core/text/query'
import { dayjs } from '@/core/time/day'
import { readUtc } from '@/core/time/formatTime'
import { Button } from '@/kit/buttons/Button'
import { AskBeforeLeaving } from '@/kit/page/AskBeforeLeaving'
import { AttachField, LongText } from '@/record/page/AnswerFields'
import { noAnswer, uploadAnswer } from '@/record/page/answer'
import { FormSheet } from '@/record/page/FormSheet'
import { externalOperations } from '@/services/tasks/external/operations'
import type { DepartmentHandling } from '@/services/tasks/external/records'
import { useAppState } from '@/store'
import { useFirm } from '../shared/firms'
import type { Shown } from './BlocksSheet'
import { expectIdsOf } from './rules'
import { handlingIn, ticketOf } from './ticketOf'

export type EntryProps = Shown & {
  data: DepartmentHandling
  /** The result is stored, or may be: the host closes the entry and loads the record again. */
  reLoad: () => void
  /** Loads the record beneath the entry. */
  refresh: () => void
}

/** A department writes a new result. Keep it mounted: what was typed and picked outlasts closing. */
export function ModalUpdate(props: EntryProps) {
  const firm = useFirm()
  return (
    <Entry
      {...props}
      post={body => externalOperations.updateResultNew(body, SerializeParam({ expectIds: expectIdsOf(body, firm) }))}
      success="Cập nhật kết quả thành công."
      failure={failureTexts.system}
    />
  )
}

export const ModalUpdate_PXD = (props: EntryProps) => (
  <Entry {...props} post={externalOperations.update_result_pxd} failure="Lỗi hệ thống, vui lòng thử lại!" hasLayer />
)

type Variant = {
  post: (body: DepartmentHandling) => Promise<ApiResult<{ data?: unknown }>>
  success?: string
  /** Where the service gives no reason. */
  failure: string
  /** The first touch on the text doesn't bring up the keyboard. */
  hasLayer?: boolean
}

/** The service has said why not. */
class Refused extends ServiceFailure {}

function Entry({
  visible,
  close,
  data,
  reLoad,
  refresh,
  post,
  success,
  failure,
  hasLayer = false,
}: EntryProps & Variant) {
  const zeniId = useAppState(state => state.app.colleague?.zeniId)
  const [answer, setAnswer] = useState(noAnswer)
  const [isCovered, setIsCovered] = useState(hasLayer)
  const sent = useRef<{ answer: typeof answer; createdAt: string }>(undefined)
  // It has arrived, though the service's word got lost: nothing is left to save.
  useEffect(() => {
    const last = sent.current
    const isThere = last && data.results?.some(({ createdAt }) => readUtc(createdAt).isSame(last.createdAt))
    if (isThere && last.answer === answer) setAnswer(noAnswer)
  }, [data.results])
  const send = useAction(
    async () => {
      const written = await uploadAnswer(answer)
      // The whole record goes back, so it has to be the present one: an older one would undo a colleague's change.
      const record = handlingIn(dataOf(await ticketOf(data).catch(stopAtFailure)), data) ?? data
      const createdAt = dayjs().format('YYYY-MM-DDTHH:mm:ssZ')
      sent.current = { answer, createdAt }
      const result = await post({ ...record, results: [{ ...written, createdBy: zeniId!, createdAt }] })
      if (result === false) throw new ServiceFailure(failure)
      // The end of a session has its own words.
      if (!result || result.message === noRecord.message) return result
      if (result.error && result.message) throw new Refused(result.message)
      if (result.error || !result.data) throw new ServiceFailure(failure)
      return result
    },
    {
      success,
      onLost: reLoad,
      onRefused: refresh,
      onSaved() {
        setAnswer(noAnswer)
        reLoad()
      },
      onFailed(caught) {
        if (caught instanceof Refused) showAlert(caught.message, undefined, undefined, { isDismissible: true })
        else ToastShow('error', failureText(caught, (caught as ServiceFailure).status === 500 ? failure : undefined))
      },
    },
  )
  return (
    <>
      <AskBeforeLeaving when={!!answer.text.trim() || answer.files.length > 0} />
      <FormSheet
        title="Kết quả xử lý"
        isOpen={visible}
        onClose={() => {
          setIsCovered(hasLayer)
          close()
        }}
        isBusy={send.isBusy}
        footer={
          <Button text="Cập nhật" disabled={!answer.text.trim()} isLoading={send.isBusy} onPress={() => send()} />
        }
      >
        <View>
          <LongText
            isRequired
            label="Nội dung"
            placeholder="Nhập nội dung"
            value={answer.text}
            onChangeText={text => setAnswer(now => ({ ...now, text }))}
          />
          {isCovered && (
            <Pressable aria-hidden tabIndex={-1} onPress={() => setIsCovered(false)} style={StyleSheet.absoluteFill} />
          )}
        </View>
        <AttachField
          withFiles
          addText="Thêm ảnh, video hoặc file đính kèm"
          titles={{ library: 'Đính kèm ảnh', files: 'Đính kèm file' }}
          value={answer.files}
          onChange={files => setAnswer(now => ({ ...now, files }))}
        />
      </FormSheet>
    </>
  )
}
