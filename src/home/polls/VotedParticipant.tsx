/*
 * Shows the participants title over a fixed message; no participants are loaded.
 */
import { Screen } from '../../kit/Screen'
import { StateView } from '../../kit/StateView'

export default function VotedParticipant() {
  return (
    <Screen title="Người tham gia" isWhite>
      <StateView title="Chưa có nội dung" />
    </Screen>
  )
}
