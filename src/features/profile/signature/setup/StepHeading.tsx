import { StyleSheet, View } from 'react-native'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'

/** What a step of the set-up is, and what to do there. */
export const StepHeading = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.heading}>
    <Text role="heading" level={1} preset="App/Heading/H1" style={styles.centred} text={title} />
    <Text preset="App/Body/14 - Regular" color={colors.labels.secondary} style={styles.centred} text={text} />
  </View>
)

const styles = StyleSheet.create({
  heading: { gap: 4, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 20 },
  centred: { textAlign: 'center' },
})
