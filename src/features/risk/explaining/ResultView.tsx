/*
 * Draws one result from top to bottom: author, time, text, files. Author and time are left out
 * when missing, while content and attachments go to `SafeHtml` and `MediaStrip` as they are, even
 * when undefined.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Icon, type IconName } from '@/kit/icons/Icon'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { RMResult } from '@/services/tasks/risk/records'
import { SaidBy } from '../shared/SaidBy'

/** What a department has said: who, when, what, and with which files. */
export const ResultView = ({ result }: { result: RMResult }) => {
  const { createdBy, createdAt, content, attachments } = result
  // `!!` makes a plain false of an empty value; a bare `0` would be drawn as text outside a
  // `Text`, which React Native refuses.
  return (
    <View style={styles.result}>
      {!!createdBy && (
        <Line icon="user">
          <SaidBy zeniId={createdBy} />
        </Line>
      )}
      {!!createdAt && (
        <Line icon="clock">
          <Text color={colors.text.secondary} text={formatTime(createdAt, 'DD/MM/YYYY HH:mm:ss', true)} />
        </Line>
      )}
      <SafeHtml html={content} />
      <MediaStrip items={attachments} />
    </View>
  )
}

const Line = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <View style={styles.line}>
    <Icon name={icon} size={16} color={colors.text.tertiary} />
    {children}
  </View>
)

/**
 * `gap` follows the spread, so 8 holds whatever `rowCenter` sets.
 */
const styles = StyleSheet.create({ result: { gap: 8 }, line: { ...commonStyle.rowCenter, gap: 8 } })
