import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Svg_v2 } from '@/kit/icons/sets/Svg_v2'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import { pickQuote } from '@/services/ic/useQuote'
import { VelmoraTask } from '@/services/tasks'
import { EHomepageKind } from '@/services/tasks/homepage'
import { useAppState } from '@/store'
import { card, cardShade } from './card'
import { useKept } from './memory'

/** The quote of the day: another one with each visit, the same while it lasts. */
export function QuoteBox() {
  const orgId = useAppState(state => state.app.colleague?.orgId)
  const { value: quotes = [], isWaiting } = useKept('quotes', async () =>
    orgId ? VelmoraTask.get_homepage(orgId, EHomepageKind.quote) : { data: [] },
  )
  const [chance] = useState(Math.random)
  const quote = pickQuote(quotes, chance)
  if (!quote) return isWaiting && <View style={[card, styles.waiting]} />
  return (
    <View style={[card, styles.card]}>
      <View style={styles.head}>
        {Svg_v2.icon_quote_background(20)}
        <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} style={styles.name} text="Quorvane" />
      </View>
      <Text style={styles.quote} text={quote} />
      <View style={styles.end}>{Svg_v2.icon_quote_16()}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { padding: 16 },
  waiting: { height: 98, backgroundColor: cardShade },
  head: { ...commonStyle.rowCenter, gap: 8, marginBottom: 4 },
  name: { fontWeight: '500' },
  quote: { paddingRight: 32 },
  end: { position: 'absolute', right: 16, bottom: 16 },
})
