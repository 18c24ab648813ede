/*
 * Shows the title for creating a poll over a fixed message, without a form.
 */
import { Screen } from '../../kit/Screen'
import { StateView } from '../../kit/StateView'

export default function VotedScreenModal() {
  return (
    <Screen title="Tạo bình chọn" isWhite>
      <StateView title="Chưa có nội dung" />
    </Screen>
  )
}
