/*
 * Shows a learner's progress on a banner, with a button to the list of their subjects. Both the
 * figure and the sentence come from `progressOf`, so the icon, the bar and the printed percentage
 * agree.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { Icon } from '@/kit/icons/Icon'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle, dimensions } from '@/kit/tokens'
import { open } from '@/navigation/navigate'
import { Banner } from '../../common/Banners'
import { ProgressBar } from '../../common/ProgressBar'
import { type LearningProgress, progressOf } from '../rules'

export function ProgressCard({ progress }: { progress: LearningProgress }) {
  // An empty `progress`, which the dashboard passes when that part was refused, counts as 0
  // percent. The percentage is rounded: 199 of 200 gives 100 and already fills the icon, while 1
  // of 3 gives 33 and a bar share of 0.33.
  const { percent, text } = progressOf(progress)
  return (
    <Banner height={dimensions.width_30 / 2} containerStyle={styles.card}>
      <View style={styles.panel}>
        <View style={styles.top}>
          <Icon name={percent === 100 ? 'check_circle_fill' : 'check_circle'} size={24} color={colors.baseWhite} />
          <Text preset="App/Heading/H3" color={colors.baseWhite} style={styles.text} text={text} />
        </View>
        <ProgressBar share={percent / 100} height={3} color={colors.blue40} track="#FFFFFF33" />
        <View style={commonStyle.flexRowCenterBetween}>
          <Text color={colors.baseWhite} text="Tiến độ" />
          <Text preset="App/Body/14 - Semi Bold" color={colors.baseWhite} text={`${percent}%`} />
        </View>
      </View>
      <Button
        text="Xem danh sách môn học"
        size="40"
        hierarchy="secondary-gray"
        onPress={() => open('TabLearningSubject')}
      />
    </Banner>
  )
}

/**
 * The last two digits of the panel's colour are its opacity, B3 or about 70 percent, so the banner
 * shows through.
 */
const styles = StyleSheet.create({
  card: { gap: 12, paddingHorizontal: 15, paddingVertical: 15 },
  panel: { gap: 6, padding: 15, paddingBottom: 10, borderRadius: 10, backgroundColor: '#053A9AB3' },
  top: { flexDirection: 'row', gap: 10, marginBottom: 6 },
  text: { flex: 1 },
})
