import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { BarButton } from '@/kit/page/TopBar'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import type { Attention } from './subjectRules'

export function AttentionBanner({ attention, onRelearn }: { attention: Attention; onRelearn: () => void }) {
  const { kind, text, button } = attention
  const [isClosed, setIsClosed] = useState(false)
  if (kind === 'relearn') {
    return (
      <View style={[styles.banner, styles.yellow]}>
        <Text color="#021337" style={[styles.texts, styles.text]} text={text} />
        <Pressable onPress={onRelearn} style={styles.button}>
          <Text color={colors.baseWhite} style={styles.text} text={button} />
        </Pressable>
      </View>
    )
  }
  if (!text || isClosed) return null
  return (
    <View style={styles.banner}>
      <View style={styles.texts}>
        {kind === 'continue' && <Text preset="App/Caption/12 - Regular" color={colors.baseWhite} text="Đang học" />}
        <Text color={colors.baseWhite} style={styles.text} text={text} />
      </View>
      <BarButton icon="x_close" aria-label="Ẩn thông báo" color={colors.baseWhite} onPress={() => setIsClosed(true)} />
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    ...commonStyle.rowCenter,
    minHeight: 60,
    marginHorizontal: 16,
    marginBottom: 12,
    paddingLeft: 16,
    paddingVertical: 6,
    borderRadius: borderRadius.card,
    backgroundColor: colors.blue,
  },
  yellow: { gap: 12, paddingRight: 16, backgroundColor: '#FDBD41' },
  texts: { flex: 1 },
  text: { fontWeight: '500' },
  button: { ...commonStyle.center, minWidth: 70, minHeight: 32, borderRadius: 8, backgroundColor: '#8A6212' },
})
