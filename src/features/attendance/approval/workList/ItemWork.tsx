import { memo } from 'react'
import { clockedAt, formatTime } from '@/core/time/formatTime'
import { ChoiceMark } from '@/kit/fields/ChoiceMark'
import { Row } from '@/kit/lists/Row'
import { Avatar } from '@/kit/people/Avatar'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { getAvatar } from '@/services/avatars'
import type { WorkMember } from '@/services/hr/attendance/approval'
import { useColleague } from '@/services/hr/useColleague'
import { statusArray, statusOf } from '../workStatus'

type ItemWorkProps = {
  item: WorkMember
  /** False: clocked outside the allowed addresses and places. */
  statusIp: boolean
  /** A press ticks the row instead of opening it. */
  isCheckBox: boolean
  isChosen: boolean
  /** Of a department that the user doesn't approve. */
  isDisable: boolean
  onPress: (item: WorkMember) => void
}

function clockedText(item: WorkMember) {
  const own = item.overTimeCheckIn
  const [from, to] = own ? [own.checkIn, own.checkOut] : [item.checkin, item.checkout]
  const [start = '', end = ''] = [from, to].map(time => formatTime(clockedAt(time), 'DD/MM HH:mm', true))
  const isOtherDay = !!start && !!end && start.slice(0, 5) !== end.slice(0, 5)
  const endText = isOtherDay ? `${end.slice(6)} (${end.slice(0, 5)})` : end.slice(6)
  return `${start.slice(6) || 'Chưa chấm vào'} – ${endText || 'Chưa chấm ra'}`
}

export const ItemWork = memo((props: ItemWorkProps) => {
  const { item, statusIp, isCheckBox, isChosen, isDisable, onPress } = props
  const person = useColleague(item.employeeName ? undefined : item.zeniId)
  const name = item.employeeName || person?.fullName
  const status = statusArray[statusOf(item)]
  const isOff = isCheckBox && isDisable
  const remarks = `${item.statusRequest === 1 ? ' · Yêu cầu tạo công' : ''}${isDisable ? ' · Đơn vị khác' : ''}`
  return (
    <Row
      // A browser keeps the role that an element had first.
      key={String(isCheckBox)}
      isCard
      isChosen={isChosen}
      {...(isCheckBox && { role: 'checkbox', 'aria-checked': isChosen })}
      disabled={isOff}
      onPress={() => onPress(item)}
      left={<Avatar picture={getAvatar(item.zeniId, 'small')} name={name} />}
      title={name}
      text={[clockedText(item), item.employeeUserId].filter(Boolean).join(' · ')}
      note={
        <Text preset="App/Caption/12 - Semi Bold" color={status?.color}>
          {status?.title}
          {!!remarks && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={remarks} />}
          {!statusIp && (
            <Text preset="App/Caption/12 - Regular" color={colors.text.negative} text=" · Ngoài IP/ vị trí" />
          )}
        </Text>
      }
    >
      {isCheckBox && <ChoiceMark type="checkbox" isOn={isChosen} disabled={isOff} />}
    </Row>
  )
})
