import { Screen } from '../kit/Screen'
import { StateView } from '../kit/StateView'

export default function AddButtonScreen() {
  return (
    <Screen title="Tạo mới" isWhite>
      <StateView title="Chưa có nội dung" />
    </Screen>
  )
}
