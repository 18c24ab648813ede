import { type Person, PersonCard } from '@/kit/people/PersonCard'
import { Sheet } from '@/kit/sheets/Sheet'

type ModalUserInfoProps = {
  visibleModal: boolean
  onClose: () => void
  item?: Person | null
  /** The address of the picture. */
  imageUser?: string
}

const shown = { isShowJobtitle: true, isShowDepartment: true, isShowPhone: true }

/** What a screen knows of a person. `CardProfile` asks the HR service for the rest. */
export const ModalUserInfo = ({ visibleModal, onClose, item, imageUser }: ModalUserInfoProps) => (
  <Sheet isOpen={visibleModal} onClose={onClose} label="Thông tin nhân viên">
    <PersonCard person={item ?? {}} picture={imageUser} shown={shown} />
  </Sheet>
)
