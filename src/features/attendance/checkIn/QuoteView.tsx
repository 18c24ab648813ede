import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { settingApp } from '@/kit/settingApp'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { useQuote } from '@/services/ic/useQuote'
import { useAppState } from '@/store'

export const QuoteView = memo(function QuoteView() {
  const quote = useQuote(useAppState(state => state.app.colleague?.orgId)).trim()
  if (!quote) return null
  return (
    <View style={styles.box}>
      <Text style={styles.text} text={quote} />
    </View>
  )
})

const styles = StyleSheet.create({
  box: { ...commonStyle.center, minHeight: 60, padding: 8, borderRadius: 4, backgroundColor: settingApp.colorSperator },
  text: { textAlign: 'center' },
})
