import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Sheet } from '@/kit/sheets/Sheet'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { TypeCalendarList, TypeCalendarSeven, TypeCalendarThree } from '@/services/hr/attendance/schedule'

const icons = {
  [TypeCalendarList]: Svg_v2.icon_view_calendar_list,
  [TypeCalendarThree]: Svg_v2.icon_view_calendar_three,
  [TypeCalendarSeven]: Svg_v2.icon_view_calendar_seven,
}
export type CalendarView = keyof typeof icons

type ViewSheetProps<Value> = {
  isOpen: boolean
  /** A view without a title is its own. */
  views: { value: Value; title?: string }[]
  view: Value
  onChoose: (view: Value) => void
  onClose: () => void
}

/** A tap takes a view and closes the sheet. */
export const ViewSheet = <Value extends CalendarView>({ views, view, onChoose, ...sheet }: ViewSheetProps<Value>) => (
  <Sheet {...sheet} title="Chọn cách hiển thị">
    <View role="radiogroup">
      {views.map(({ value, title = value }) => (
        <Pressable
          key={value}
          role="radio"
          aria-checked={value === view}
          style={styles.row}
          onPress={() => {
            sheet.onClose()
            onChoose(value)
          }}
        >
          {icons[value]()}
          <Text preset="App/Body/16 - Regular" style={styles.title} text={title} />
          {value === view && <Icon name="check" size={22} color={colors.blue} />}
        </Pressable>
      ))}
    </View>
  </Sheet>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, minHeight: 48, paddingLeft: 6, paddingRight: 20 },
  title: { flex: 1 },
})
