import { type ReactNode, useEffect, useState } from 'react'
import { View } from 'react-native'
import { serviceOrigin } from '@/core/hosts'
import { lazily } from '@/core/load/lazily'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { mail } from '@/kit/icons/sets/SvgCPMail'
import { NeighbourArrows, useNeighbours } from '@/kit/page/Neighbours'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { colors, commonStyle } from '@/kit/tokens'
import { finish } from '@/navigation/navigate'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { useComments } from '@/record/comments/useComments'
import { DetailFrame } from '@/record/page/DetailFrame'
import { useListedState } from '@/record/page/useListedState'
import { VelmoraEform } from '@/services/eform'
import { EformActionType, EformStatus } from '@/services/eform/eform'
import { useAppState } from '@/store'
import { formChanges } from '../formChanges'
import { ItemSection } from '../sections/ItemSection'
import { CompletionBar, Followers, InfoCreate, Summary } from './Blocks'
import type { Wish } from './DecisionSheets'
import { check_Approved, checkAdmin, checkDelete } from './rules'

const DecisionSheets = lazily(() => import('./DecisionSheets'))

export default function EformDetail({ route: { params } }: ScreenProps<'EformDetail'>) {
  const rows = params.listData ?? []
  const steps = useNeighbours(
    params.row.id,
    rows.map(({ id }) => id),
  )
  const row = rows[steps.index] ?? params.row
  const stepper = (
    <View style={commonStyle.center}>
      <NeighbourArrows {...steps} />
    </View>
  )
  // By its key, nothing of one form is left in the next.
  return <OneForm key={row.id} {...params} row={row} stepper={stepper} />
}

function OneForm({ row, linkApi = '', stepper }: Routes['EformDetail'] & { stepper: ReactNode }) {
  const me = useAppState(state => state.app.colleague)
  const isAdmin = useAppState(state => checkAdmin(state.app.authVelmora?.userInfo?.role))
  // After a decision the form is loaded from nothing: should that fail, its old buttons must not stay.
  const [decisions, setDecisions] = useState(0)
  const load = useLoad(() => VelmoraEform.get_detail_eform(row.id), [decisions])
  const form = load.value
  const standing = check_Approved(form ?? {}, isAdmin)
  const { chosen, parallel } = standing

  const link = `${serviceOrigin('eform')}/forms/${linkApi}detail/${row.id}`
  const eformLink = `${serviceOrigin('eform')}/forms/detail/${row.id}`
  const formDescription = `phiếu ${[form?.formName, form?.code].filter(Boolean).join(' - ')}`
  const thread = useComments({
    token: form?.id,
    link,
    replyLink: eformLink,
    module: 4,
    moduleName: 'eform',
    about: formDescription,
    isFolded: true,
    onPosted: () => VelmoraEform.sendnotify_eform({ eformLink, formDescription, formId: row.id, mentionIds: [] }),
  })

  const [pressed, setPressed] = useState<{ wish: Wish; turn: number }>()
  const ask = (wish: Wish) => () => setPressed(last => ({ wish, turn: (last?.turn ?? 0) + 1 }))
  useEffect(() => {
    if (chosen) DecisionSheets.preload().catch(() => {})
  }, [!!chosen])
  const [isDeleting, setIsDeleting] = useState(false)
  const onSaved = formChanges.tell
  useListedState(row.status, form?.status, formChanges.tell)
  /** The form may stand elsewhere by now, and in another list. */
  const onRefusedOrLost = () => {
    onSaved()
    return load.reload()
  }
  const remove = useAction(() => VelmoraEform.deleteEform(row.id), {
    success: 'Đã xóa phiếu',
    onSaved,
    onDone: finish,
    onRefusedOrLost() {
      setIsDeleting(false)
      return onRefusedOrLost()
    },
  })

  return (
    <DetailFrame
      title="Chi tiết phiếu"
      tools={stepper}
      load={load}
      thread={thread}
      options={[
        !!form &&
          checkDelete(form, me?.zeniId) && {
            title: 'Xóa phiếu',
            color: colors.red,
            onPress: () => setIsDeleting(true),
          },
      ]}
      actions={
        chosen && (
          <>
            {form?.costCenter?.isActive && (
              <Button
                aria-label="Xem ngân sách"
                hierarchy="secondary-gray"
                icon={<mail.icon_budget />}
                onPress={ask('budget')}
              />
            )}
            <Button text="Từ chối" hierarchy="secondary-gray" destructive onPress={ask('reject')} />
            <Button text="Duyệt" onPress={ask('approve')} />
          </>
        )
      }
    >
      {form => (
        <>
          {form.status === EformStatus.waiting && form.currentActionData?.type === EformActionType.completion && (
            <CompletionBar link={link} />
          )}
          <Summary form={form} standing={standing} />
          <InfoCreate form={form} />
          {form.formSections?.map(section => (
            <ItemSection key={section.id} data={section} />
          ))}
          <Followers trackers={form.trackers} />
          {pressed && chosen && (
            <DecisionSheets
              key={pressed.turn}
              wish={pressed.wish}
              {...{ form, row, chosen, parallel, isAdmin, onSaved, onRefusedOrLost }}
              onDone={() => {
                setPressed(undefined)
                setDecisions(decisions + 1)
              }}
            />
          )}
          <ConfirmSheet
            isOpen={isDeleting}
            onClose={() => setIsDeleting(false)}
            title="Xóa phiếu này?"
            text={`Phiếu ${form.code ?? ''} sẽ bị xóa và không thể khôi phục.`}
            confirmText="Xóa"
            isDestructive
            onConfirm={remove}
          />
        </>
      )}
    </DetailFrame>
  )
}
