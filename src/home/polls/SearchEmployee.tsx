/*
 * Shows the employee search title over a fixed message without any search.
 */
import { Screen } from '../../kit/Screen'
import { StateView } from '../../kit/StateView'

export default function SearchEmployee() {
  return (
    <Screen title="Tìm nhân viên" isWhite>
      <StateView title="Chưa có nội dung" />
    </Screen>
  )
}
