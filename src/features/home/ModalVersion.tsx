import { useEffect, useState } from 'react'
import { Sheet } from '@/kit/sheets/Sheet'
import { VersionView } from './VersionView'

/** Comes up once for each newer version in the store. */
export function ModalVersion({ openModalCheckVersion }: { openModalCheckVersion: boolean }) {
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => {
    if (openModalCheckVersion) setIsOpen(true)
  }, [openModalCheckVersion])
  const close = () => setIsOpen(false)
  return (
    <Sheet isOpen={isOpen} onClose={close} label="Phiên bản mới">
      <VersionView onCloseHandler={close} />
    </Sheet>
  )
}
