import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '@/kit/buttons/Button'
import { Row } from '@/kit/lists/Row'
import { useNeighbours } from '@/kit/page/Neighbours'
import { Screen } from '@/kit/page/Screen'
import { BarButton } from '@/kit/page/TopBar'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import { EApproveStatus, type WorkMember } from '@/services/hr/attendance/approval'
import type { Colleague } from '@/services/hr/employee'
import { useAppState } from '@/store'
import type { ApprovalData } from '../useApprovalData'
import { ConfirmDecision, useDecision } from './ConfirmDecision'
import { isInCharge, isOwn } from './decisions'
import { WorkStatusBadge } from './WorkStatusBadge'

/** The entry that is shown, among those of its list. The arrows wrap round. */
export function useSteps<Entry extends WorkMember>({ item, list }: { item: Entry; list: Entry[] }) {
  const [entries, setEntries] = useState(list.some(({ id }) => id === item.id) ? list : [item])
  const ids = entries.map(({ id }) => id)
  const steps = useNeighbours(item.id, ids, { wraps: true })
  return {
    ...steps,
    entry: entries[steps.index]!,
    changeItemInListId: (changed: Entry) => setEntries(old => old.map(one => (one.id === changed.id ? changed : one))),
  }
}
export type Steps<Entry extends WorkMember> = ReturnType<typeof useSteps<Entry>>

/** A record is shown without its employee too. */
export async function employeeOf(employeeId: number) {
  const result = await VelmoraHr.getColleagueByEmployeeId(employeeId).catch(() => undefined)
  if (result && !result.error) return result.data
  if (result) ToastShow('error', result.message)
}

type DetailFrameProps = {
  title: string
  steps: Omit<Steps<WorkMember>, 'changeItemInListId'>
  employee?: Colleague
  approval?: ApprovalData
  /** Once the record is there. */
  work?: {
    status: number
    /** Why this decision can't be sent. */
    refusalOf: (status: number) => string | undefined
    decide: (status: number) => Promise<boolean>
  }
  children: ReactNode
}

/** What the details of timekeeping and overtime share: the employee, the two decisions, and the way to the next one. */
export function DetailFrame({ title, steps, employee, approval, work, children }: DetailFrameProps) {
  const { entry, index, count } = steps
  const myId = useAppState(state => state.app.colleague?.id)
  const decision = useDecision()
  const name = employee?.fullName ?? entry.employeeName
  const isMine = isOwn(entry, myId)
  const mayDecide = !!work && !!approval && !isMine && isInCharge(entry, approval)
  const checkModal = (status: number) => {
    const refusal = work?.refusalOf(status)
    if (refusal) ToastShow('error', refusal)
    else decision.ask(status)
  }
  const { approve, reject } = EApproveStatus
  const footer = (
    <>
      <View style={styles.decisions}>
        {mayDecide && work.status !== approve && (
          <Button text="Duyệt" onPress={() => checkModal(approve)} style={styles.button} />
        )}
        {mayDecide && work.status !== reject && (
          <Button
            text="Từ chối"
            hierarchy="secondary-gray"
            destructive
            onPress={() => checkModal(reject)}
            style={styles.button}
          />
        )}
        {isMine && (
          <Text color={colors.text.tertiary} style={styles.button} text="Bạn không thể duyệt công cho chính mình." />
        )}
      </View>
      {count > 1 && (
        <View style={commonStyle.rowCenter}>
          <BarButton icon="chevron_left" aria-label="Phiếu trước" onPress={() => steps.toPrevious?.()} />
          <BarButton icon="chevron_right" aria-label="Phiếu sau" onPress={() => steps.toNext?.()} />
        </View>
      )}
    </>
  )
  return (
    <Screen
      title={title}
      right={count > 1 && <Text color={colors.text.tertiary} style={styles.place} text={`${index + 1}/${count}`} />}
      scrolls
      footer={mayDecide || isMine || count > 1 ? footer : undefined}
    >
      <Row
        isCard
        left={<Avatar picture={getAvatar(entry.zeniId, 'small')} name={name} />}
        title={name}
        text={[employee?.userId ?? entry.employeeUserId, employee?.mainPosition?.jobtitleName]
          .filter(Boolean)
          .join(' · ')}
      >
        {work && <WorkStatusBadge status={work.status} />}
      </Row>
      {children}
      <ConfirmDecision
        decision={decision}
        onConfirm={async status => {
          // After a refusal too: the record that the question is about may be another one by now.
          await work?.decide(status)
        }}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  decisions: { ...commonStyle.rowCenter, flex: 1, gap: 12 },
  button: { flex: 1 },
  place: { ...commonStyle.evenDigits, paddingRight: 16 },
})
