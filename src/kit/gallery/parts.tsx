import { setStringAsync } from 'expo-clipboard'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ToastShow } from '@/core/messages/toast'
import { Button } from '../buttons/Button'
import { Text } from '../text/Text'
import { colors, commonStyle, dimensions } from '../tokens'

type ViewContentProps = { title: string; isFlex1?: boolean; children?: ReactNode }

/** One row of an example: its name and what it shows or switches. */
export const ViewContent = ({ title, isFlex1, children }: ViewContentProps) => (
  <View style={styles.row}>
    <View style={styles.name}>
      <Text preset="App/Body/14 - Semi Bold" style={styles.capital} text={title} />
    </View>
    <View style={[styles.content, isFlex1 && styles.wide]}>{children}</View>
  </View>
)

export function PreviewCode({ codeString }: { codeString: string }) {
  const copy = async () => {
    await setStringAsync(codeString)
    ToastShow({ type: 'success', message: 'Copied success!' })
  }
  return (
    <View style={styles.sample}>
      <View style={styles.heading}>
        <Text preset="App/Body/14 - Semi Bold" text="Code sample" />
        <Button text="Copy Code" hierarchy="tertiary-color" size="40" onPress={copy} style={styles.copy} />
      </View>
      <ScrollView horizontal style={styles.code} contentContainerStyle={styles.inner}>
        <Text text={codeString} />
      </ScrollView>
    </View>
  )
}

export const HrLine = () => <View style={styles.line} />

/** A titled part of a page with several examples. `isWide`: they are as wide as the screen, as rows are. */
export const Section = ({ title, isWide, children }: { title: string; isWide?: boolean; children: ReactNode }) => (
  <View style={[styles.section, isWide && styles.wideSection]}>
    <Text preset="App/Heading/H3" style={isWide && styles.wideTitle} text={title} />
    {children}
  </View>
)

const styles = StyleSheet.create({
  row: { ...commonStyle.rowCenter, paddingHorizontal: 32, paddingVertical: 16, gap: 32 },
  name: { width: 100 },
  capital: { textTransform: 'capitalize' },
  content: { alignItems: 'flex-start', flexShrink: 1 },
  wide: { flex: 1 },
  sample: { width: '100%', padding: 32, gap: 16, backgroundColor: colors.background.primary },
  heading: commonStyle.flexRowCenterBetween,
  copy: { width: dimensions.width_32 / 2 - 32 },
  code: { backgroundColor: colors.background.secondary, padding: 8, borderRadius: 8 },
  inner: { paddingHorizontal: 32 },
  line: { width: '100%', height: 1, backgroundColor: '#E5E5E5' },
  section: { padding: 16, gap: 12 },
  wideSection: { paddingHorizontal: 0 },
  wideTitle: { paddingHorizontal: 16 },
})
