/*
 * Shows the steps of a flow that the caller already holds, with its title beneath the heading if
 * it has one. Nothing is loaded here, so the route has to bring the flow with its process and cost
 * setup.
 */
import { StyleSheet } from 'react-native'
import { Screen } from '@/kit/page/Screen'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import type { ScreenProps } from '@/navigation/routes'
import { FlowProcess } from './FlowProcess'

export default function FlowProcessDetailScreen({ route }: ScreenProps<'FlowProcessDetailScreen'>) {
  const { flow } = route.params
  return (
    <Screen
      title="Quy trình xử lý"
      tools={
        !!flow.title && <Text color={colors.text.secondary} numberOfLines={1} style={styles.title} text={flow.title} />
      }
      scrolls
    >
      <FlowProcess flow={flow} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  title: { marginHorizontal: 16, marginTop: -6, marginBottom: 10, textAlign: 'center' },
})
