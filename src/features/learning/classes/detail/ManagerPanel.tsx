/*
 * Puts a button in the header for people whose list of subordinates is not empty. It opens a sheet
 * with the number of registered students over the number of seats, and from there leads on to the
 * screen for assigning staff to this class.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { useLoad } from '@/core/load/useLoad'
import { Button } from '@/kit/buttons/Button'
import { BarButton } from '@/kit/page/TopBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { VelmoraIc } from '@/services/ic'
import type { Classroom } from '@/services/ic/learning/classroom'

/** A button of the header, for those who have staff of their own. */
export function ManagerPanel({ classroom: { id, totalStudentRegister, setting } }: { classroom: Classroom }) {
  const staff = useLoad(VelmoraIc.getLearningSubordinates, [])
  const [isOpen, setIsOpen] = useState(false)
  // The sheet is closed before leaving, as its state would otherwise still say open on coming
  // back.
  const assign = () => {
    setIsOpen(false)
    open('StudentManagerDirectly', { class_id: id })
  }
  // Covers loading, a failed load and an empty list alike. It has to stay below the hooks, which
  // React needs in the same order on each render.
  if (!staff.value?.length) return null
  return (
    <>
      <BarButton icon="users_plus" aria-label="Chỉ định nhân viên" onPress={() => setIsOpen(true)} />
      <Sheet isOpen={isOpen} onClose={() => setIsOpen(false)} title="Số lượng học viên đã tham gia">
        <Text style={styles.count}>
          {totalStudentRegister ?? 0}
          <Text color={colors.labels.tertiary} style={styles.seats} text={` /${setting?.maxStudent ?? 0}`} />
        </Text>
        <SheetFooter>
          <Button text="Chỉ định học viên" onPress={assign} />
        </SheetFooter>
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({
  count: { fontSize: 32, lineHeight: 48, fontWeight: '600', textAlign: 'center', marginBottom: 8 },
  seats: { fontSize: 20 },
})
