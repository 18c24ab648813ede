import { useEffect, useRef, useState } from 'react'
import { useKeyboard } from '@/core/device/screen/useKeyboard'
import { answerOf } from '@/core/load/result'
import { onBehalfOf, useScreenKey } from '@/core/load/underway'
import { useLoad } from '@/core/load/useLoad'
import { ToastShow } from '@/core/messages/toast'
import { RowPlaceholders } from '@/kit/lists/RowPlaceholders'
import { Screen } from '@/kit/page/Screen'
import { LoadView } from '@/kit/states/LoadView'
import { StateView } from '@/kit/states/StateView'
import { finish, replaceWith } from '@/navigation/navigate'
import type { Routes, ScreenProps } from '@/navigation/routes'
import type { Colleague } from '@/services/hr/employee'
import { VelmoraIc } from '@/services/ic'
import { type Announcement, AnnouncementStatus } from '@/services/ic/announcement'
import { boundActions, useAppState } from '@/store'
import { AnnouncementPage } from './AnnouncementPage'
import { ApprovalBar, type Choice, DecisionSheet } from './Approval'
import { Title } from './blocks'
import { afterDecision, checkShowButtonApprove } from './rules'
import { StarButton } from './StarButton'

const missing = 'Thông báo không tồn tại'

type Found = { record?: Announcement; recalled?: Announcement }

/**
 * Only a lost connection is a failure to try again after: any other answer without the record is final. A page that is
 * open already also outlives a service that fails.
 */
async function loadData(
  { data: { id }, isManagerView = false }: Routes['DetailNotification'],
  user: Colleague | null,
  isOpen: boolean,
) {
  const answer = await VelmoraIc.readNotify(id, user, isManagerView)
  if (!answer && isOpen) answerOf(answer)
  const record = answer && !answer.error ? answer.data : undefined
  if (!record) return {}
  if (record.status === AnnouncementStatus.recalled && !isManagerView) return { recalled: record }
  return { record }
}

/** While the record is on its way: what the list knew of it. A link knows nothing. */
const Meanwhile = ({ code, name, status }: Partial<Announcement>) => (
  <>
    {!!name && <Title code={code} name={name} status={status} />}
    <RowPlaceholders />
  </>
)

export default function DetailNotification({ route: { params } }: ScreenProps<'DetailNotification'>) {
  const user = useAppState(state => state.app.colleague)
  const roles = useAppState(state => state.app.authVelmora?.userInfo?.role)
  const { keyboardShown } = useKeyboard()
  const isOpen = useRef(false)
  const found = useLoad<Found>(async () => ({ data: await loadData(params, user, isOpen.current) }), [params.data.id])
  const [decided, setDecided] = useState<Pick<Announcement, 'status' | 'approveds' | 'startedAt'>>()
  const record = found.value?.record && { ...found.value.record, ...decided }

  const screen = useScreenKey()
  const isRead = useRef(params.data.isReaded)
  /** Nobody waits for the mark, and without it the record can be read all the same. */
  async function markRead() {
    if (isRead.current) return
    const { id } = params.data
    answerOf(await VelmoraIc.isReaded(id, user))
    isRead.current = true
    boundActions.notifi.getNotiListReload(id)
  }
  useEffect(() => {
    setDecided(undefined)
    if (!found.value) return
    const { record, recalled } = found.value
    isOpen.current = !!record
    if (record) return void markRead().catch(() => {})
    // It names no row, so the list beneath comes anew, without this one.
    boundActions.notifi.getNotiListReload('')
    if (recalled) {
      return onBehalfOf(screen, () => replaceWith('AnnouncementRecall', { announcementTypeName: recalled.typeName }))
    }
    ToastShow('error', missing)
    onBehalfOf(screen, finish)
  }, [found.value])

  const [choice, setChoice] = useState<Choice>()
  const mayDecide = record && checkShowButtonApprove(record.approveds, user, roles)
  // The room over the keyboard belongs to the comment that is being written.
  const hasBar = mayDecide && !keyboardShown
  return (
    <Screen
      isWhite
      title={record?.typeName ?? ''}
      right={record && <StarButton id={record.id} isStarred={!!record.isStarred} />}
      footer={hasBar && <ApprovalBar onChoose={setChoice} />}
    >
      <LoadView load={found} waiting={<Meanwhile {...params.data} />}>
        {({ recalled }) =>
          record ? (
            <AnnouncementPage record={record} isManagerView={params.isManagerView} onRefresh={found.reload} />
          ) : (
            !recalled && <StateView icon="announcement" title={missing} />
          )
        }
      </LoadView>
      {record && (
        <DecisionSheet
          record={record}
          read={() => VelmoraIc.readNotify(record.id, user, !!params.isManagerView)}
          choice={mayDecide ? choice : undefined}
          onClose={() => setChoice(undefined)}
          onRefused={found.reload}
          onDecided={answer => {
            setDecided(afterDecision(record, answer))
            // What is on its way was asked before.
            if (found.isLoading) found.reload()
          }}
        />
      )}
    </Screen>
  )
}
