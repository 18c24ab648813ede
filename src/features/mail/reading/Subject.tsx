import { StyleSheet, View } from 'react-native'
import { Pressable } from '@/kit/buttons/Pressable'
import { mail as icons } from '@/kit/icons/sets/SvgCPMail'
import { Text } from '@/kit/text/Text'
import { commonStyle } from '@/kit/tokens'
import { ExternalChip, LabelChip } from '../shared/MailChip'
import type { KnownRow } from '../shared/mailActions'
import { useStar } from '../shared/useStar'
import { copy } from './copy'

/** Over the messages: the subject, which a tap copies, the chips and the star. */
export function Subject({ row }: { row: KnownRow }) {
  const { isStarred, toggle } = useStar(row)
  const { subject } = row
  const { internalLabel, isExternal } = row.mailInfo
  const Star = isStarred ? icons.icon_stared : icons.icon_stared_nocheck
  return (
    <View style={styles.block}>
      <View style={styles.texts}>
        {!!subject && (
          <Pressable onPress={() => copy(subject, 'Đã sao chép tiêu đề')} style={styles.title}>
            <Text role="heading" level={1} selectable style={styles.subject} text={subject} />
          </Pressable>
        )}
        {(isExternal || !!internalLabel?.length) && (
          <View style={styles.chips}>
            {isExternal && <ExternalChip />}
            {internalLabel?.map(label => (
              <LabelChip key={label.id} label={label} />
            ))}
          </View>
        )}
      </View>
      <Pressable
        role="checkbox"
        aria-checked={isStarred}
        aria-label="Gắn sao"
        disabled={!row.mailInfo.id}
        onPress={toggle}
        style={styles.star}
      >
        <Star />
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { flexDirection: 'row', paddingLeft: 16, paddingBottom: 12 },
  texts: { flex: 1 },
  title: { paddingVertical: 7 },
  subject: { fontSize: 20, lineHeight: 30, fontWeight: '600' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  star: { ...commonStyle.center, width: 48, height: 44 },
})
