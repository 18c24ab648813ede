import { Sheet } from '@/kit/sheets/Sheet'
import { goBack } from '@/navigation/navigate'

/** Creates a folder or a link, or renames something. */
export default function ModalScreenDocument() {
  return <Sheet isOpen onClose={goBack} />
}
