import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { type ReasonRule, ReasonSheet } from '@/record/page/ReasonSheet'
import type { TFTicket } from '@/services/tasks/internalRequest'
import { TFTicketStatus } from '@/services/tasks/internalRequestRules'
import { AddCP } from './AddCP'
import { ChagreTicket } from './ChagreTicket'
import type { NamedDepartment } from './checkDepartMng'
import { nextStep } from './nextStep'

/** What a transfer passes on. */
export const MoveKind = { reception: 2, handling: 6 } as const
type Kind = (typeof MoveKind)[keyof typeof MoveKind]

const reasonRule: ReasonRule = {
  maxLength: 100,
  forgetsOnCancel: true,
  counter: (left, isEmpty) => `(${isEmpty ? 'tối đa' : 'còn lại'}  ${left} ký tự)`,
}

export type BTHandleProps = {
  /** The whole request, once it has loaded. */
  data: TFTicket | undefined
  inCharge: boolean
  /** Marked in the department picker. */
  newDepart?: NamedDepartment | null
  /** Resolves to false when it didn't work: the sheet stays then. */
  rejectTicket: (reason: string) => unknown
  handleTicket: () => unknown
  finalTFticket: () => unknown
  checkMoveDepart: (department: NamedDepartment, kind: Kind) => unknown
  reloadData: () => unknown
  refrestList: (outcome: number) => unknown
}

type Shown = 'reject' | 'chagre' | 'final' | Kind

/**
 * The action bar of a request: `buttons` for the foot of its page, or false, and the `sheets` that they open. These
 * stand apart because a sheet has to outlast the buttons when the request moves on beneath it.
 */
export function useBTHandle(props: BTHandleProps) {
  const { data, inCharge, newDepart, rejectTicket, handleTicket, finalTFticket, checkMoveDepart } = props
  /** `turn` counts the openings: picker and form begin afresh with each. */
  const [{ shown, isOpen, turn }, setSheet] = useState<{ shown?: Shown; isOpen: boolean; turn: number }>({
    isOpen: false,
    turn: 0,
  })
  const opens = (sheet: Shown) => () => setSheet({ shown: sheet, isOpen: true, turn: turn + 1 })
  const close = () => setSheet(old => ({ ...old, isOpen: false }))
  if (!data) return { buttons: false as const, sheets: null }

  const bars = {
    accept: (
      <>
        <Button destructive text="Từ chối" hierarchy="secondary-gray" style={styles.third} onPress={opens('reject')} />
        <Button
          text={'Chuyển\ntiếp nhận'}
          hierarchy="secondary-color"
          style={styles.third}
          textStyle={styles.twoLines}
          onPress={opens(MoveKind.reception)}
        />
        <Button text="Tiếp nhận" style={styles.third} onPress={opens('chagre')} />
      </>
    ),
    take: (
      <>
        <Button text="Chuyển xử lý" hierarchy="secondary-color" onPress={opens(MoveKind.handling)} />
        <Button text="Nhận xử lý" onPress={() => handleTicket()} />
      </>
    ),
    answer: (
      <Button
        text={`+ ${data.status === TFTicketStatus.handling ? 'Thêm kết quả xử lý' : 'Thêm nội dung phản hồi'}`}
        onPress={opens('final')}
      />
    ),
    complete: <Button text="Nhận xét và Hoàn tất" onPress={() => finalTFticket()} />,
  }
  const step = inCharge && nextStep(data)
  const sheets = (
    <>
      <ReasonSheet
        // A colleague may have taken the request meanwhile.
        isOpen={isOpen && shown === 'reject' && step === 'accept'}
        onClose={close}
        question="Bạn có chắc chắn muốn từ chối phiếu góp ý này?"
        label="Vui lòng thêm lý do từ chối"
        placeholder="Nhập lý do từ chối"
        rule={reasonRule}
        onConfirm={rejectTicket}
      />
      {typeof shown === 'number' && (
        <AddCP
          key={turn}
          {...{ isOpen, close }}
          title={shown === MoveKind.reception ? 'Chuyển tiếp nhận đến' : 'Chuyển xử lý đến'}
          itemDefaul={newDepart}
          moveDp={department => checkMoveDepart(department, shown)}
        />
      )}
      {(shown === 'chagre' || shown === 'final') && (
        <ChagreTicket
          key={turn}
          {...{ isOpen, close, data }}
          type={shown}
          reloadData={props.reloadData}
          refrestList={props.refrestList}
        />
      )}
    </>
  )
  return { buttons: !!step && bars[step], sheets }
}

const styles = StyleSheet.create({
  third: { paddingHorizontal: 4, paddingVertical: 0 },
  twoLines: { fontSize: 14, lineHeight: 19, textAlign: 'center' },
})
