/*
 * Shows the time title over a fixed message, without any picker.
 */
import { Screen } from '../../kit/Screen'
import { StateView } from '../../kit/StateView'

export default function VotedSetTime() {
  return (
    <Screen title="Thời gian" isWhite>
      <StateView title="Chưa có nội dung" />
    </Screen>
  )
}
