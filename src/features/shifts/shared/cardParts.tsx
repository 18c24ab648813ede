import { StyleSheet, type TextStyle, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { Labelled } from '@/kit/icons/Labelled'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import type { CardContent } from './cardContent'
import type { ScheduleMark } from './scheduleEvent'

export const bandHeight = 20

const bandIcons = [
  Svg_v2.icon_bag_delivery,
  Svg_v2.icon_rpzk_briefCase,
  Svg_v2.icon_rpzk_item_calendar,
  Svg_v2.icon_rpzk_graduation,
  Svg_v2.icon_rpzk_phone,
  Svg_v2.icon_rpzk_mess,
]

/** Across the top of a special duty. A narrow one has room for its icon or its name, not for both. */
export const Band = ({
  color,
  ink,
  name,
  icon = 0,
  isNarrow,
}: NonNullable<CardContent['band']> & { isNarrow?: boolean }) => (
  <View style={[styles.band, { backgroundColor: color }]}>
    {!(isNarrow && name) && <View>{bandIcons[icon - 1]?.(14, ink)}</View>}
    <Text preset="App/Caption/10 - Semi Bold" color={ink} numberOfLines={1} style={styles.bandName} text={name} />
  </View>
)

export const markLooks = {
  fromRequest: { Icon: Svg_v2.icon_use_plush, label: 'Chấm công NV yêu cầu tạo' },
  byManager: { Icon: Svg_v2.icon_user_check, label: 'Chấm công quản lý tạo tay' },
  outsideIp: { Icon: Svg_v2.icon_triangle_warning, label: 'Chấm công ngoài IP/vị trí cho phép' },
  support: { Icon: Svg_v2.icon_duplicate_user, label: 'Đi hỗ trợ cửa hàng khác' },
} satisfies Record<ScheduleMark, unknown>

export const Marks = ({ content: { marks, markColor }, size }: { content: CardContent; size: number }) =>
  !!marks?.length && (
    <View style={styles.marks}>
      {marks.map(mark => (
        <Labelled key={mark} aria-label={markLooks[mark].label}>
          {markLooks[mark].Icon(size, markColor)}
        </Labelled>
      ))}
    </View>
  )

/** The working hours, and those of the break. */
export function Hours({ content: { hours, breakHours, ink }, style }: { content: CardContent; style: TextStyle }) {
  const group = (Icon: typeof Svg_v2.Icon_Total_Break_Hours, text?: string) =>
    !!text && (
      <View style={styles.group}>
        <Icon color={ink} />
        <Text style={[style, { color: ink }]} text={text} />
      </View>
    )
  return (
    <View style={styles.hours}>
      {group(Svg_v2.Icon_Total_Working_Hours, hours)}
      {group(Svg_v2.Icon_Total_Break_Hours, breakHours)}
    </View>
  )
}

/** Enough stripes for a whole day on a grid. */
const stripes = Array.from({ length: 170 }, (_, i) => `M-8 ${i * 16}l${i * 16 + 8} ${-i * 16 - 8}`).join('')

/** Behind "NGÀY NGHỈ". */
export const DayOffPicture = () => (
  <View aria-hidden style={StyleSheet.absoluteFill}>
    <Svg width="100%" height="100%">
      <Path d={stripes} stroke="#F2F4F7" strokeWidth={5} />
    </Svg>
  </View>
)

const styles = StyleSheet.create({
  band: { ...commonStyle.rowCenter, gap: 5, minHeight: bandHeight, paddingLeft: 3, overflow: 'hidden' },
  bandName: { flexShrink: 1 },
  marks: { ...commonStyle.rowCenter, flexWrap: 'wrap', gap: 5 },
  hours: { ...commonStyle.rowCenter, flexWrap: 'wrap', columnGap: 12, paddingVertical: 3 },
  group: { ...commonStyle.rowCenter, gap: 2 },
})
