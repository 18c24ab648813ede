import { dayjs } from '@/core/time/day'
import { wheelLook } from '@/kit/dates/ranges/wheelLook'
import { TimePicker as TimeWheels } from '@/kit/dates/TimePicker'
import { useFollowed } from '@/kit/useFollowed'
import { ModalSwipeAccept } from '../sheets/ModalSwipeAccept'

type TimePickerProps = {
  visible: boolean
  /** "HH:mm"; without one the wheels begin with the present time. */
  value?: string
  onSubmit: (time: string) => void
  handleClose: () => void
}

const look = wheelLook()

/** A sheet with two wheels for a time of the day. */
export function TimePicker({ visible, value, onSubmit, handleClose }: TimePickerProps) {
  const [time, setTime] = useFollowed(`${visible} ${value}`, () => value || dayjs().format('HH:mm'))
  const finish = () => {
    onSubmit(time)
    handleClose()
  }
  return (
    <ModalSwipeAccept
      visibleModal={visible}
      close={handleClose}
      height={look.rows * look.rowHeight + 100}
      isShowHeader
      headerTitle="Chọn giờ"
      isShowBtnFinish
      onFinish={finish}
    >
      <TimeWheels look={look} value={time} onChange={setTime} />
    </ModalSwipeAccept>
  )
}
