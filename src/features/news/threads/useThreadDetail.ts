import { useEffect, useRef, useState } from 'react'
import { dataOf, failureText } from '@/core/load/result'
import { onBehalfOf, useScreenKey } from '@/core/load/underway'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { finish } from '@/navigation/navigate'
import type { Routes } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { ForumThread } from '@/services/ic/thread'
import { boundActions } from '@/store'
import { forumBody } from '../shared/forumBody'

const notDeleted = 'Xóa chủ đề thất bại. \nLý do: Lỗi hệ thống \nĐề xuất: Thử lại lần nữa'

/** Neither of the two: there is no such thread. */
type Found = { thread?: ForumThread; refusal?: string }

/** An open thread, what can be done with it as a whole, and the reports to the list that opened it. */
export function useThreadDetail({ dataItem, changeData }: Routes['DetailDiscuss']) {
  const { id } = dataItem

  async function loadData(): Promise<Found> {
    if (!id) return {}
    const answer = await VelmoraIc.threadDetail(id, await forumBody())
    if (answer) {
      if (answer.error) return { refusal: answer.message || 'Có lỗi xảy ra, vui lòng thử lại sau' }
      if (!answer.data) return {}
    }
    const read = dataOf(answer)
    return { thread: { ...dataItem, ...read, polls: read.polls, questions: read.questions } }
  }
  const found = useLoad(async () => ({ data: await loadData() }), [id])
  const { thread, refusal } = found.value ?? {}

  const [notifyStatus, setNotifyStatus] = useState<boolean>()
  const isEdited = useRef(false)
  const screen = useScreenKey()
  useEffect(() => {
    setNotifyStatus(undefined)
    if (thread) changeData?.({ ...thread, isReaded: true }, isEdited.current ? 'edit' : undefined)
    isEdited.current = false
    if (!refusal) return
    ToastShow('error', refusal)
    // Mostly it has been deleted, and the list beneath doesn't know.
    boundActions.discuss.loadTopicList(refusal)
    onBehalfOf(screen, finish)
  }, [found.value])

  const onChangeNotificationStatus = useAction(
    (isOn: boolean) => VelmoraIc.changeNotifyStatusThread(isOn, id),
    (_, isOn) => {
      ToastShow('info', `${isOn ? 'Bật' : 'Tắt'} thông báo khi có bình luận mới thành công.`)
      setNotifyStatus(isOn)
      // What is on its way was asked before.
      if (found.isLoading) found.reload()
    },
  )

  const deleteDetailDiscuss = useAction(() => VelmoraIc.DeleteThread(id), {
    onSaved() {
      if (thread) changeData?.(thread, 'delete')
      boundActions.discuss.loadTopicList(true)
    },
    onDone: finish,
    // It may be gone already: then it closes, too.
    onRefusedOrLost: found.reload,
    onFailed: caught => showAlert(failureText(caught, notDeleted), undefined, undefined, { isDismissible: true }),
  })

  return {
    found,
    thread,
    isNotified: notifyStatus ?? !!thread?.notifyStatus,
    onChangeNotificationStatus,
    deleteDetailDiscuss,
    onEdited() {
      isEdited.current = true
      found.reload()
      boundActions.discuss.loadTopicList(true)
    },
  }
}
