import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Pressable } from '@/kit/buttons/Pressable'
import { useNoSecondTap } from '@/kit/buttons/useNoSecondTap'
import { Icon } from '@/kit/icons/Icon'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Sheet } from '@/kit/sheets/Sheet'
import { SheetFooter } from '@/kit/sheets/SheetFooter'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle, dimensions } from '@/kit/tokens'
import type { AssignDay, Slot } from '@/services/hr/shifts/registration'
import { dayOffOn, registeredHours, slotHours, slotName, slotsOf, slotTimes, workOn } from './entries'
import { useRegister } from './RegisterContext'
import { ShiftSheet } from './ShiftSheet'
import { dayCaption, SheetTitle } from './sheetParts'

const grey = colors.text.tertiary

export const DaySheet = ({ day, onClose }: { day?: AssignDay; onClose: () => void }) => (
  <Sheet
    isOpen={!!day}
    onClose={onClose}
    pull="top"
    height={dimensions.windowHeight - 60}
    label="Ca trong ngày"
    title={day && <SheetTitle title={dayCaption(day.date)} onClose={onClose} />}
  >
    {day && <Day day={day} />}
  </Sheet>
)

function Day({ day }: { day: AssignDay }) {
  const { campagign, position, canChange, withdrawnOn, handleRegisterOffDay } = useRegister()
  const [currentShift, setCurrentShift] = useState<Slot>()
  const slots = slotsOf(day, position?.jobtitleId)
  const withdrawn = withdrawnOn(day.date)
  const work = workOn(campagign, day.date)
  const isOff = !!dayOffOn(campagign, day.date)
  const mustCancelFirst = !isOff && work.length > 0
  useNoSecondTap(isOff)
  return (
    <>
      <ScrollView contentContainerStyle={styles.list}>
        {isOff && (
          <View style={styles.message}>
            {Svg_v2.Icon_Register_Day_Off()}
            <Text preset="App/Body/16 - Regular" text="Hôm nay là ngày nghỉ của bạn" />
          </View>
        )}
        {(!isOff || work.length > 0 || withdrawn.length > 0) && (
          <>
            <Text color={grey} text={`Thời gian đã đăng ký trong ngày: ${registeredHours(work)}h`} />
            {slots.map(slot => (
              <SlotRow key={slot.itemCode} slot={slot} onPress={() => setCurrentShift(slot)} />
            ))}
            {withdrawn.map(slot => (
              <WithdrawnRow key={slot.itemCode} slot={slot} />
            ))}
            {!slots.length && !withdrawn.length && (
              <View style={styles.message}>
                <Text color={grey} text="Danh sách trống" />
              </View>
            )}
          </>
        )}
      </ScrollView>
      {canChange && mustCancelFirst && (
        <Text
          preset="App/Caption/12 - Regular"
          color={grey}
          style={styles.hint}
          text="Hủy các ca đã đăng ký nếu bạn muốn nghỉ cả ngày."
        />
      )}
      {canChange && (
        <SheetFooter>
          <Button
            text={isOff ? 'Hủy ngày nghỉ' : 'Đăng ký nghỉ cả ngày'}
            hierarchy="secondary-gray"
            disabled={mustCancelFirst}
            onPress={() => handleRegisterOffDay(day.date)}
          />
        </SheetFooter>
      )}
      <ShiftSheet slot={currentShift} day={day.date} onClose={() => setCurrentShift(undefined)} />
    </>
  )
}

function SlotRow({ slot, onPress }: { slot: Slot; onPress: () => void }) {
  const { work, busy } = useRegister().marksOf(slot)
  const note = (work ?? busy)?.description
  const facts = [slot.shiftFixedName && slotTimes(slot), `${slotHours(slot)}h`, slot.isNightShift && 'Qua đêm']
  return (
    <Pressable onPress={onPress} style={[styles.row, work ? styles.work : busy && styles.busy]}>
      <View style={styles.texts}>
        <Text preset="App/Heading/H3" text={slotName(slot)} />
        <Text color={colors.text.secondary} text={facts.filter(Boolean).join(' · ')} />
        {!!note && <Text preset="App/Caption/12 - Regular" color={grey} numberOfLines={2} text={note} />}
      </View>
      {work && <Text preset="App/Caption/12 - Semi Bold" color={colors.green80} text="Đã đăng ký" />}
      {busy && <Text preset="App/Caption/12 - Semi Bold" color={colors.text.secondary} text="Bận" />}
      <Icon name="chevron_right" size={20} color={grey} />
    </Pressable>
  )
}

function WithdrawnRow({ slot }: { slot: Slot }) {
  const { canChange, marksOf, handleRegisterShift, handleRegisterBusyShift } = useRegister()
  const { work } = marksOf(slot)
  return (
    <View style={[styles.row, work ? styles.work : styles.busy]}>
      <View style={styles.texts}>
        <Text preset="App/Heading/H3" text={slotName(slot)} />
        <Text color={colors.text.secondary} text="Ca không còn trong đợt đăng ký" />
      </View>
      {canChange && (
        <Button
          text="Hủy"
          aria-label={`Hủy ${slotName(slot)}`}
          size="32"
          hierarchy="secondary-gray"
          onPress={() => (work ? handleRegisterShift(slot) : handleRegisterBusyShift(slot))}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  message: { alignItems: 'center', gap: 12, paddingVertical: 48 },
  hint: { textAlign: 'center', paddingHorizontal: 16 },
  row: {
    ...commonStyle.rowCenter,
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.gray30,
    borderRadius: borderRadius.card,
  },
  work: { backgroundColor: '#EBFFEE', borderColor: '#00B837' },
  busy: { backgroundColor: '#EAECF0', borderColor: '#EAECF0' },
  texts: { flex: 1 },
})
