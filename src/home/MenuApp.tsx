import { StateView } from '../kit/StateView'
import type { MenuRights } from '../navigation/menu'

type MenuAppProps = {
  /** All false until they are known. */
  rights: MenuRights
}

export default function MenuApp({ rights: _ }: MenuAppProps) {
  return <StateView title="Danh sách đang trống" />
}
