/*
 * Shows a titled screen with a fixed message that there is no content.
 */
import { Screen } from '../kit/Screen'
import { StateView } from '../kit/StateView'

export default function Report() {
  return (
    <Screen title="Báo cáo" isWhite>
      <StateView title="Chưa có nội dung" />
    </Screen>
  )
}
