/*
 * Shows a lecturer in a sheet, with buttons to close it or go on to the ratings. It keeps no
 * state: the parent must change `isOpen` when `onClose` is called.
 */
import { Button } from '@/kit/buttons/Button'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import type { LecturerBySubject } from '@/services/ic/learning/classroom'
import { LecturerLine } from '../../ratings/LecturerLine'

type LecturerPanelProps = { isOpen: boolean; onClose: () => void; teaching: LecturerBySubject; onRatings: () => void }

export default function LecturerPanel({ isOpen, onClose, teaching, onRatings }: LecturerPanelProps) {
  return (
    <Sheet isOpen={isOpen} onClose={onClose} title="Thông tin giảng viên">
      <LecturerLine teaching={teaching} />
      <SheetFooter>
        <Button text="Đóng" hierarchy="secondary-gray" onPress={onClose} />
        <Button
          text="Xem đánh giá"
          onPress={() => {
            // Closes first, or the sheet would still be open on the way back from the ratings.
            onClose()
            onRatings()
          }}
        />
      </SheetFooter>
    </Sheet>
  )
}
