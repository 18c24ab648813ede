import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { dayNames } from '@/core/time/calendarTexts'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { BackButton, TopBar } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { companyClock } from './campaignTime'

/** "Thứ tư, 5 tháng 6, 2024" */
export const dayCaption = (day: string) =>
  `${dayNames[companyClock(day).day()]}, ${companyClock(day).format('D [tháng] M, YYYY')}`

export const SheetTitle = ({ title, caption, onClose }: { title: string; caption?: string; onClose: () => void }) => (
  <TopBar
    style={styles.title}
    left={<BackButton icon="x_close" onPress={onClose} />}
    title={
      <>
        <Text role="heading" preset="App/Heading/H2" numberOfLines={1} text={title} />
        {!!caption && <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text={caption} />}
      </>
    }
  />
)

export const FactRow = ({ icon, right, children }: { icon: IconName; right?: ReactNode; children: ReactNode }) => (
  <View style={styles.row}>
    <Icon name={icon} size={20} color={colors.labels.tertiary} />
    <Text preset="App/Body/16 - Regular" style={styles.text}>
      {children}
    </Text>
    {right}
  </View>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, gap: 12, minHeight: 48, paddingHorizontal: 16, paddingVertical: 6 },
  title: { marginTop: 4 },
  text: { flex: 1 },
})
