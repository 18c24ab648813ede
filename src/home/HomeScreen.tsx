import { StateView } from '../kit/StateView'

export default function HomeScreen() {
  return <StateView title="Chưa có nội dung" />
}
