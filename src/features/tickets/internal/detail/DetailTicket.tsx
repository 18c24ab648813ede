/*
 * The screen of one request. It loads the request by id and derives from it what this person may
 * do; those rights decide on the menu, on the links in the cards and on the bar of next steps.
 * Until the request arrives, the row passed along by the list is drawn in its place, but rights,
 * sheets and steps rest on the loaded request alone. A single state value names the open sheet,
 * and the sheets hand their results to the steps or to the service.
 */
import { useState } from 'react'
import { serviceOrigin } from '@/core/hosts'
import { dataOf } from '@/core/load/result'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { useComments } from '@/record/comments/useComments'
import { DetailFrame } from '@/record/page/DetailFrame'
import { FollowersSheet } from '@/record/page/FollowersSheet'
import { RatingSheet } from '@/record/page/RatingSheet'
import { VelmoraTask } from '@/services/tasks'
import type { TFTicket } from '@/services/tasks/internalRequest'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions, useAppState } from '@/store'
import { AssessBottomSheet } from '../handling/AssessBottomSheet'
import { useBTHandle } from '../handling/BTHandle'
import { nextStep } from '../handling/nextStep'
import { Blocks } from './Blocks'
import { ChangeUser } from './ChangeUser'
import { ratingForm } from './FinalRate'
import { HideTicket } from './HideTicket'
import { rightsOf } from './rules'
import { type Detail, useRequest } from './useRequest'
import { useSteps } from './useSteps'

/**
 * One name instead of a flag for each sheet, so opening one closes whichever was open.
 */
type SheetName = 'followers' | 'rating' | 'hide' | 'cancel' | 'handler' | 'assess'

/** One internal request: what it says, who has it, and the steps that are this person's. */
export default function DetailTicket({ route: { params } }: ScreenProps<'DetailTicketInternal'>) {
  const { id } = params.data
  const me = useAppState(state => state.app.colleague)
  const roles = useAppState(state => state.app.authVelmora?.userInfo?.role)
  const load = useRequest(id)
  // The list's row stands in while the request is on its way. No step is taken on it.
  const row = params.data.status && !load.failure ? { request: params.data } : undefined
  // The loaded request goes before the row. The row brings no people or departments, so the cards
  // treat those as still loading. A failed load takes the row away too, so the failure isn't
  // hidden behind old content.
  const detail: Detail | undefined = load.value ?? row
  // Undefined while only the row is there. Whatever acts on the request must depend on this and
  // not on detail.
  const request = load.value?.request
  // Until the request is loaded the rights are worked out from an empty object, never from the
  // row.
  const rights = rightsOf(request ?? {}, me, roles)

  // A category 'Góp ý' with code 12 gives 'phiếu Góp ý #12'. The empty strings keep the word
  // undefined out of the text when neither the request nor a row is there.
  const about = `phiếu ${detail?.request.ticketCategory?.name ?? ''} #${detail?.request.code ?? ''}`
  const thread = useComments({
    token: load.commentToken,
    link: `${serviceOrigin('tasks')}/tfticket/tickets/${id}`,
    module: 9,
    moduleName: 'task',
    about,
    mentionText: writer => `${writer} đã nhắc đến bạn trong 1 bình luận tại ${about}`,
    isFolded: true,
  })

  const steps = useSteps(load, params)
  // Undefined means that no sheet is open.
  const [sheet, setSheet] = useState<SheetName>()
  const close = () => setSheet(undefined)
  // Spread into a sheet as its first props, so that one written after it can override. The cancel
  // sheet does this with isOpen: it also closes when a reload takes away the right to cancel.
  const shown = (name: SheetName) => ({ isOpen: sheet === name, onClose: close })
  // Its buttons go to the frame, and its sheets are rendered among the others, only once the
  // request is loaded.
  const bar = useBTHandle({
    data: request as TFTicket | undefined,
    inCharge: rights.inCharge,
    // This step opens the assessment sheet first. From there the request is completed with an
    // assessment, or the user skips it and goes on to comFirmFinal.
    finalTFticket: () => setSheet('assess'),
    ...steps.forBar,
  })

  // The frame gets the load with its value replaced by detail, so it draws the row as well while
  // the other fields still tell how loading is going. An option whose right is missing is false in
  // the list. The sheets wait for the loaded request, and the rating sheet is unmounted as soon as
  // a rating has stars.
  return (
    <DetailFrame
      title={`Chi tiết phiếu #${detail?.request.code ?? ''}`}
      load={{ ...load, value: detail }}
      thread={thread}
      isBusy={steps.isBusy}
      options={[
        rights.canHide && { title: 'Ẩn phiếu', icon: 'eye_off', onPress: () => setSheet('hide') },
        rights.canCancel && {
          title: 'Hủy phiếu',
          icon: 'x_circle',
          color: colors.text.negative,
          onPress: () => setSheet('cancel'),
        },
      ]}
      actions={bar.buttons}
    >
      {detail => (
        <>
          <Blocks detail={detail} rights={rights} onCategory={steps.changeCategory} onSheet={setSheet} />
          {request && (
            <>
              {bar.sheets}
              <FollowersSheet
                {...shown('followers')}
                canManage={rights.actionsFollow}
                followers={request.followers ?? []}
                add={async ({ zeniId }) =>
                  dataOf(await rootOf(VelmoraTask.addTFTicketFollowers(id, [{ user_Id: zeniId }]))).success
                }
                remove={async ({ zeniId, fullName }) => {
                  // Removing sends the name along with the id, while adding sends the id alone.
                  const follower = { user_Id: zeniId, user_Name: fullName }
                  return dataOf(await rootOf(VelmoraTask.removeTFTicketFollowers(id, [follower]))).success
                }}
                onChanged={() => {
                  // Whoever stops following has it in one list less.
                  boundActions.task.reloadTab(true)
                  // The sheet and the card both take their followers from the request, so this is
                  // what brings the change into view.
                  load.reload()
                }}
              />
              {/* Once there is a rating, whatever was entered for it has arrived or come too late. */}
              {!request.reviewContent?.star && (
                <RatingSheet {...shown('rating')} form={ratingForm} onSend={steps.rate} />
              )}
              <HideTicket {...shown('hide')} id={id} canHide={rights.canHide} onHidden={load.reload} />
              <ChangeUser {...shown('handler')} request={request} onChoose={steps.changeHandler} />
              <ConfirmSheet
                {...shown('cancel')}
                isOpen={sheet === 'cancel' && rights.canCancel}
                title="Hủy phiếu góp ý này?"
                text="Phiếu đã hủy không thể gửi lại."
                cancelText="Giữ lại"
                confirmText="Hủy phiếu"
                isDestructive
                onConfirm={() => steps.canceTicket()}
              />
              <AssessBottomSheet
                visible={sheet === 'assess'}
                isLoading={steps.complete.isBusy}
                isAwaited={rights.inCharge && nextStep(request) === 'complete'}
                onToggleAssessSheet={close}
                onSkip={() => {
                  // Closing comes first, here and on submit, so the sheet doesn't wait for the
                  // outcome of the step.
                  close()
                  steps.comFirmFinal()
                }}
                onSubmit={assessment => {
                  close()
                  steps.complete(assessment)
                }}
              />
            </>
          )}
        </>
      )}
    </DetailFrame>
  )
}
