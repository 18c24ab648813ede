import { StyleSheet, View } from 'react-native'
import { SvgCP } from '@/kit/icons/sets/SvgCP'
import { settingApp } from '@/kit/settingApp'
import { Skeleton } from '@/kit/states/Skeleton'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'

const grey = settingApp.colorSperator

/** Where the first two of the ranking will be. */
export const ItemTopLoad = () => (
  <View role="progressbar" aria-label="Đang tải" style={styles.leaders}>
    {[SvgCP.topOne, SvgCP.topTwo].map((Ribbon, index) => (
      <View key={index} style={styles.leader}>
        <View style={styles.ribbon}>
          <Ribbon />
        </View>
        <Skeleton w={56} h={56} rounded={28} bg={grey} />
        <Skeleton w={88} h={12} rounded={6} bg={grey} />
        <View style={styles.count}>
          <Skeleton w={32} h={12} rounded={6} bg={grey} />
          <SvgCP.iconPoint />
        </View>
      </View>
    ))}
  </View>
)

/** Where the others will be, from the third to the tenth. */
export const ListLoading = () => (
  <View aria-hidden style={styles.rows}>
    {Array.from({ length: 8 }, (_, index) => (
      <View key={index} style={styles.row}>
        <Text color={colors.text.tertiary} style={styles.rank} text={String(index + 3)} />
        <Skeleton w={32} h={32} rounded={16} bg={grey} />
        <View style={styles.name}>
          <Skeleton w={140} h={12} rounded={6} bg={grey} />
        </View>
        <Skeleton w={24} h={12} rounded={6} bg={grey} />
        <SvgCP.iconPoint />
      </View>
    ))}
  </View>
)

const card = { borderRadius: borderRadius.card, backgroundColor: colors.background.primary }

const styles = StyleSheet.create({
  leaders: { flexDirection: 'row', gap: 12 },
  leader: { ...card, flex: 1, alignItems: 'center', gap: 12, paddingVertical: 20 },
  ribbon: { position: 'absolute', top: 0, left: 12 },
  count: { ...commonStyle.rowCenter, gap: 6 },
  rows: { ...card, paddingVertical: 4 },
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 48, paddingHorizontal: 16 },
  rank: { width: 20, textAlign: 'center' },
  name: { flex: 1 },
})
