/*
 * Shows a document as a small card with its type, title, deadline and status, and hands the whole
 * record back when it is pressed. It needs only a few plain fields and does not depend on the full
 * document type.
 */
import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { Pressable } from '@/kit/buttons/Pressable'
import { Icon } from '@/kit/icons/Icon'
import { Tag } from '@/kit/labels/Tag'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors, commonStyle } from '@/kit/tokens'
import { SIGNATURE_CARD_STATUS } from '../looks'

/**
 * Every field may be missing; the card is drawn all the same.
 */
type CardRecord = { type?: string; title?: string; time?: string; status?: number }

/** A document in short. */
export function CardItem({ item, onGoDetail }: { item: CardRecord; onGoDetail: (item: CardRecord) => void }) {
  // The name and both colours of the tag come from one entry of the table. A status without an
  // entry leaves the tag out, and the deadline takes the whole line.
  const status = SIGNATURE_CARD_STATUS.find(({ id }) => id === item.status)
  return (
    <Pressable onPress={() => onGoDetail(item)} style={styles.card}>
      <Text preset="App/Caption/12 - Regular" color={colors.labels.tertiary} text={item.type} />
      <Text preset="App/Body/14 - Semi Bold" text={item.title} />
      <View style={styles.line}>
        <Icon name="calendar" size={16} color={colors.gray50} />
        <Text
          preset="App/Caption/12 - Regular"
          style={styles.deadline}
          text={`Hạn chót ${formatDate(item.time, 'DD [thg] MM, YYYY')}`}
        />
        {status && (
          <Tag
            type="custom"
            text={status.name}
            style={{ backgroundColor: status.backgroundColor }}
            textStyle={{ color: status.color }}
          />
        )}
      </View>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  card: { gap: 2, padding: 12, borderRadius: borderRadius.card, backgroundColor: colors.background.primary },
  line: { ...commonStyle.rowCenter, gap: 6 },
  deadline: { flex: 1 },
})
