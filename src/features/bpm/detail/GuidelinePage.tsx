import { ScrollView, StyleSheet, View } from 'react-native'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { BarText } from '@/kit/page/BarText'
import { EndSpace } from '@/kit/page/EndSpace'
import { Screen } from '@/kit/page/Screen'
import { colors } from '@/kit/tokens'
import { goBack } from '@/navigation/navigate'

/** How a flow is to be filled in and handled. */
export const GuidelinePage = ({ html }: { html?: string }) => (
  <Screen title="Hướng dẫn" isWhite left={<View />} right={<BarText text="Đóng" onPress={goBack} />}>
    <ScrollView
      scrollsChildToFocus={false}
      showsVerticalScrollIndicator={false}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <SafeHtml html={html} />
      <EndSpace />
    </ScrollView>
  </Screen>
)

const styles = StyleSheet.create({
  page: { borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  content: { padding: 16, paddingBottom: 40 },
})
