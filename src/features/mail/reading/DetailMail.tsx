import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { onBehalfOf, useScreenKey } from '@/core/load/underway'
import { useLoad } from '@/core/load/useLoad'
import { RowList } from '@/kit/lists/RowList'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { useInsets } from '@/kit/useInsets'
import { finish } from '@/navigation/navigate'
import type { ScreenProps } from '@/navigation/routes'
import type { MailInfo } from '@/services/ic/mail'
import { actions, useAppState } from '@/store'
import { useSignal } from '@/store/useSignal'
import { useNewMail } from '../shared/useNewMail'
import { HeaderActions } from './HeaderActions'
import { ItemDetail } from './ItemDetail'
import { loadThread, type ShownMessage } from './loadThread'
import { placeToOpen } from './placeToOpen'
import { Subject } from './Subject'

/** One long message fills the screen: the next ones are drawn after it shows. */
const firstCountOf = ([first]: ShownMessage[]) => ((first?.content?.length ?? 0) > 1500 ? 1 : 3)

/** A mail with all its messages. */
export default function DetailMail({ route: { params } }: ScreenProps<'DetailMail'>) {
  const { row: opened, isNameActive } = params
  const { bottom } = useInsets()
  const me = useAppState(state => state.app.colleague?.zeniId)
  const thread = useLoad(() => loadThread(opened.id, isNameActive), [opened.id, isNameActive], { isReadByAsking: true })
  const messages = thread.value?.messages
  useNewMail(thread.reload)

  const [changes, setChanges] = useState<Partial<MailInfo>>()
  useEffect(() => setChanges(undefined), [thread.value])
  useSignal(actions.mail.infoMail, ({ id, mailInfo }) => {
    if (!isSameId(id, opened.id) || mailInfo.isReaded) return
    setChanges(before => ({ ...before, ...mailInfo }))
    // What is on its way was asked before the change, and would undo it.
    if (thread.isLoading) thread.reload()
  })

  // The answer that the user has just written is brought into sight. Others' answers don't move what is being read.
  const count = messages?.filter(({ createdBy }) => isSameId(createdBy, me)).length
  const countAtFirst = useRef(count)
  countAtFirst.current ??= count
  const added = Math.max(0, (count ?? 0) - (countAtFirst.current ?? 0))
  const start = useRef<{ index: number }>(undefined)
  if (messages) start.current ??= { index: placeToOpen(messages, opened, isNameActive) }

  // As after its only message, a draft, has been deleted. Whoever has just done that goes back to the list.
  const isEmpty = messages?.length === 0
  const isChanging = useRef(false)
  const screen = useScreenKey()
  useSignal(actions.mail.reloadDetail, () => {
    isChanging.current = true
    thread.reload()
  })
  useEffect(() => {
    if (isEmpty && isChanging.current) onBehalfOf(screen, finish)
  }, [isEmpty])

  const isGone = thread.failure?.status === 404 || isEmpty
  const mailInfo = { ...opened.mailInfo, ...thread.value?.mail, ...changes } as MailInfo
  const row = { ...opened, subject: mailInfo.subject ?? opened.subject, mailInfo }
  const isDraft = isNameActive === 'draft?' && !!messages?.some(message => message.isDraft)
  return (
    <Screen
      isWhite
      title={thread.value && !isGone ? undefined : 'Thư'}
      right={thread.value && !isGone && <HeaderActions {...{ row, isNameActive, isDraft }} />}
    >
      {isGone ? (
        <StateView icon="mail" title="Không tìm thấy thư" text="Thư này đã bị xóa hoặc không được gửi cho bạn." />
      ) : (
        <LoadView load={thread}>
          {({ messages }) => (
            <RowList
              isForReading
              rows={messages}
              keyOf={({ id }) => id}
              firstCount={firstCountOf(messages)}
              toRow={start.current?.index ? start.current : undefined}
              toEnd={added}
              // Those above may never have been drawn.
              keepsPlace={added > 0 || !!start.current?.index}
              header={<Subject row={row} />}
              renderRow={message => <ItemDetail data={message} isNameActive={isNameActive} />}
              footer={<View style={{ height: bottom }} />}
            />
          )}
        </LoadView>
      )}
    </Screen>
  )
}
