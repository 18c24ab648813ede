import { useRef, useState } from 'react'
import { View } from 'react-native'
import { isSameId } from '@/core/isSameId'
import { useLoad } from '@/core/load/useLoad'
import { RowList } from '@/kit/lists/RowList'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { useInsets } from '@/kit/useInsets'
import type { ScreenProps } from '@/navigation/routes'
import type { MailInfo } from '@/services/ic/mail'
import { actions } from '@/store'
import { useSignal } from '@/store/useSignal'
import { HeaderActions } from './HeaderActions'
import { ItemDetail } from './ItemDetail'
import { loadThread, type ShownMessage } from './loadThread'
import { Subject } from './Subject'

/** One long message fills the screen: the next ones are drawn after it shows. */
const firstCountOf = ([first]: ShownMessage[]) => ((first?.content?.length ?? 0) > 1500 ? 1 : 3)

/** A mail with all its messages. */
export default function DetailMail({ route: { params } }: ScreenProps<'DetailMail'>) {
  const { row: opened, isNameActive } = params
  const { bottom } = useInsets()
  const thread = useLoad(() => loadThread(opened.id, isNameActive), [opened.id, isNameActive])
  const [changes, setChanges] = useState<Partial<MailInfo>>()
  useSignal(actions.mail.reloadDetail, thread.reload)
  useSignal(actions.mail.infoMail, ({ id, mailInfo }) => {
    if (isSameId(id, opened.id)) setChanges(before => ({ ...before, ...mailInfo }))
  })

  // What has joined the thread since it was opened, as the user's own answer, is brought into sight.
  const count = thread.value?.messages.length
  const countAtFirst = useRef(count)
  countAtFirst.current ??= count
  const added = Math.max(0, (count ?? 0) - (countAtFirst.current ?? 0))

  // As after its only message, a draft, has been deleted.
  const isGone = thread.failure?.status === 404 || thread.value?.messages.length === 0
  const mailInfo = { ...opened.mailInfo, ...thread.value?.mail, ...changes } as MailInfo
  const row = { ...opened, subject: mailInfo.subject ?? opened.subject, mailInfo }
  return (
    <Screen
      isWhite
      title={thread.value && !isGone ? undefined : 'Thư'}
      right={thread.value && !isGone && <HeaderActions row={row} isNameActive={isNameActive} />}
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
              toEnd={added}
              // Those above the end may never have been drawn.
              keepsPlace={added > 0}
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
