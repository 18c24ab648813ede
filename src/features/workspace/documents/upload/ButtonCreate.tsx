import { useState } from 'react'
import { CornerButton } from '@/kit/buttons/CornerButton'
import { Icon } from '@/kit/icons/Icon'
import { OptionSheet } from '@/kit/sheets/OptionSheet'
import { open } from '@/navigation/navigate'
import type { DocumentItem } from '@/services/ic/documents'
import { EModalScreen } from '../modes'
import type { useUploads } from './useUploads'

type ButtonCreateProps = {
  /** The folder that is shown, "main" for the drive's own. */
  parentId: string
  /** What it holds. */
  listDoc: DocumentItem[]
  uploads: ReturnType<typeof useUploads>
}

/** What an administrator can add to the folder. */
export function ButtonCreate({ parentId }: ButtonCreateProps) {
  const [isOpen, setIsOpen] = useState(false)
  const create = (typeModal: EModalScreen) => open('ModalScreenDocument', { typeModal, parentId })
  return (
    <>
      <CornerButton label="Thêm vào thư mục" onPress={() => setIsOpen(true)}>
        <Icon name="plus" />
      </CornerButton>
      <OptionSheet
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        title="Thêm vào thư mục"
        options={[
          { title: 'Tạo thư mục', icon: 'folder_plus', onPress: () => create(EModalScreen.createFolder) },
          { title: 'Tạo liên kết', icon: 'link_01', onPress: () => create(EModalScreen.createLink) },
        ]}
      />
    </>
  )
}
