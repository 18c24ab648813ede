import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { dimensions } from '@/kit/tokens'
import type { Slot } from '@/services/hr/shifts/registration'
import { EmployeeRegisterList } from './EmployeeRegisterList'
import { slotHours, slotName, slotTimes } from './entries'
import { NoteSheet } from './NoteSheet'
import { useRegister } from './RegisterContext'
import { dayCaption, FactRow, SheetTitle } from './sheetParts'

const tabs = [
  { key: 'detail', title: 'Chi tiết ca' },
  { key: 'people', title: 'Danh sách đăng ký' },
]
const red = '#CF1534'
const BusyIcon = () => <Icon name="slash_circle" size={18} />
const CheckIcon = () => Svg_v2.Icon_Check_RegisterShift()
const CancelIcon = () => <Icon name="x_close" size={20} color={red} />

export const ShiftSheet = ({ slot, day, onClose }: { slot?: Slot; day: string; onClose: () => void }) => (
  <Sheet
    isOpen={!!slot}
    onClose={onClose}
    pull="top"
    height={Math.min(560, dimensions.windowHeight - 100)}
    label="Ca làm việc"
    title={slot && <SheetTitle title={slotName(slot)} caption={dayCaption(day)} onClose={onClose} />}
  >
    {slot && <Shift slot={slot} />}
  </Sheet>
)

function Shift({ slot }: { slot: Slot }) {
  const { position, canChange, marksOf, handleRegisterShift, handleRegisterBusyShift } = useRegister()
  const [tab, setTab] = useState('detail')
  const [isWriting, setIsWriting] = useState(false)
  const { work, busy } = marksOf(slot)
  const entry = work ?? busy
  useNoSecondTap(!!entry)
  const noteName = work ? 'ghi chú' : 'lý do'
  return (
    <>
      <SegmentedBar tabs={tabs} value={tab} onChange={setTab} style={styles.tabs} />
      <ScrollView tabIndex={0}>
        {tab === 'people' ? (
          <EmployeeRegisterList slot={slot} />
        ) : (
          <>
            <FactRow icon="clock">{`${slotTimes(slot)}${slot.isNightShift ? ' hôm sau' : ''} (${slotHours(slot)}h)`}</FactRow>
            <FactRow icon="coffee">
              {slot.relaxBeginTime && slot.relaxEndTime
                ? `Nghỉ giữa ca ${slot.relaxBeginTime} - ${slot.relaxEndTime}`
                : 'Không nghỉ giữa ca'}
            </FactRow>
            <FactRow icon="user_circle">{position?.jobtitleName || '-'}</FactRow>
            <FactRow icon={busy ? 'slash_circle' : work ? 'check_circle' : 'info_circle'}>
              {work ? 'Bạn đã đăng ký ca này' : busy ? 'Bạn bận ca này' : 'Bạn chưa đăng ký ca này'}
            </FactRow>
            {entry && (
              <FactRow
                icon="note"
                right={
                  canChange && (
                    <Button
                      text={entry.description ? 'Sửa' : 'Thêm'}
                      aria-label={`${entry.description ? 'Sửa' : 'Thêm'} ${noteName}`}
                      size="32"
                      hierarchy="secondary-gray"
                      onPress={() => setIsWriting(true)}
                    />
                  )
                }
              >
                {entry.description || `Chưa có ${noteName}`}
              </FactRow>
            )}
          </>
        )}
      </ScrollView>
      {canChange &&
        (entry ? (
          <SheetFooter>
            <Button
              text={work ? ' Hủy đăng ký' : ' Hủy đánh dấu bận'}
              hierarchy="secondary-gray"
              LeftAccessory={CancelIcon}
              style={styles.cancel}
              textStyle={{ color: red }}
              onPress={() => (work ? handleRegisterShift(slot) : handleRegisterBusyShift(slot))}
            />
          </SheetFooter>
        ) : (
          <SheetFooter>
            <Button
              text=" Đánh dấu bận"
              hierarchy="secondary-gray"
              LeftAccessory={BusyIcon}
              style={styles.half}
              onPress={() => setIsWriting(true)}
            />
            <Button
              text=" Đăng ký"
              LeftAccessory={CheckIcon}
              style={styles.half}
              onPress={() => handleRegisterShift(slot)}
            />
          </SheetFooter>
        ))}
      <NoteSheet slot={slot} isOpen={isWriting && canChange} onClose={() => setIsWriting(false)} />
    </>
  )
}

const styles = StyleSheet.create({
  tabs: { marginHorizontal: 16, marginVertical: 12 },
  half: { flex: 1, paddingHorizontal: 4, gap: 0 },
  cancel: { flex: 1, gap: 0, borderColor: '#FFC9CB' },
})
