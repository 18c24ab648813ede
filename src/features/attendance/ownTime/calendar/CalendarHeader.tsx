/*
 * Shows the month as a pressable line above the calendar. It keeps no state: the parent passes the
 * dates of the week and the format for `formatCalendarHeader`, and opens the picker when called
 * back.
 */
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { botShadow, colors, commonStyle } from '@/kit/tokens'
import { formatCalendarHeader } from './weeks'

type CalendarHeaderProps = { datesForWeek: string[]; calendarHeaderFormat: string; handleShowPicker: () => void }

/** The month of the shown week; a press leads to any other day. */
export const CalendarHeader = ({ datesForWeek, calendarHeaderFormat, handleShowPicker }: CalendarHeaderProps) => (
  <View style={styles.row}>
    <Pressable onPress={handleShowPicker} style={styles.button}>
      <Text
        preset="App/Body/14 - Semi Bold"
        color="#212121"
        text={formatCalendarHeader(datesForWeek, calendarHeaderFormat)}
      />
      <Icon name="chevron_down" color={colors.text.tertiary} />
    </Pressable>
  </View>
)

/**
 * The button takes 70% of the width, so presses on the rest of the row do nothing, although
 * background and shadow span it.
 */
const styles = StyleSheet.create({
  row: { backgroundColor: colors.background.primary, ...botShadow.sm },
  button: { ...commonStyle.rowCenter, gap: 6, width: '70%', height: 43, paddingLeft: 16 },
})
