import { StyleSheet, View } from 'react-native'
import { Icon } from '@/kit/icons/Icon'
import { SegmentedBar } from '@/kit/page/SegmentedBar'
import { Text } from '@/kit/text/Text'
import { borderRadius, botShadow, colors } from '@/kit/tokens'
import { ETabType } from './workDraft'

const INIT_DATA_TAB = [
  { key: ETabType.ShiftCreated, title: 'Ca đã chia' },
  { key: ETabType.NewShift, title: 'Ca chưa chia' },
]

const tooltips = {
  [ETabType.ShiftCreated]: {
    text: 'Gửi yêu cầu tạo công với ca đã được quản lý chia trước đó. Ví dụ: quên chấm công.',
    left: '25%',
  },
  [ETabType.NewShift]: {
    text: 'Gửi yêu cầu tạo công với ca chưa được chia trên hệ thống. Ví dụ: đi làm ca chưa được chia trên hệ thống.',
    left: '75%',
  },
} as const

/** The two kinds of request, and what the chosen one is for. */
export function KindTabs({ tab, onChange }: { tab: ETabType; onChange: (tab: ETabType) => void }) {
  const { text, left } = tooltips[tab]
  const tabs = INIT_DATA_TAB.map(one => ({ ...one, style: one.key === tab && botShadow.sm }))
  return (
    <View style={styles.block}>
      <SegmentedBar tabs={tabs} value={tab} onChange={onChange} />
      <View>
        <View style={[styles.arrow, { left }]} />
        <View style={styles.tooltip}>
          <Icon name="info_circle" size={20} color="#2161CC" />
          <Text preset="App/Caption/12 - Regular" color={colors.text.secondary} style={styles.text} text={text} />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  arrow: {
    position: 'absolute',
    top: -6,
    width: 12,
    height: 12,
    marginLeft: -6,
    backgroundColor: colors.blue10,
    transform: [{ rotate: '45deg' }],
  },
  tooltip: {
    flexDirection: 'row',
    gap: 8,
    padding: 10,
    borderRadius: borderRadius.element,
    backgroundColor: colors.blue10,
  },
  text: { flex: 1 },
})
