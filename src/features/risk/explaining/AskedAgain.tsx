/*
 * Draws the yellow band that says an explanation was rejected: by whom, when, and for what reason.
 * The caller's children, such as a deadline line, come between that heading and the reason.
 * TextWithIcon is shared with other parts that show written text under a title.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatTime } from '@/core/time/formatTime'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { Icon } from '@/kit/icons/Icon'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { RMResult } from '@/services/tasks/risk/records'
import { SaidBy } from '../shared/SaidBy'
import { YellowBand } from '../shared/YellowBand'

type AskedAgainProps = {
  /** The result that the risk team has rejected. */
  rejected: RMResult | undefined
  /**
   * Left out, the reason appears without its attachments.
   */
  withFiles?: boolean
  /** Until when the next one is due. */
  children?: ReactNode
}

/** Why the risk team wants another explanation. */
export function AskedAgain({ rejected, withFiles, children }: AskedAgainProps) {
  // Without a rejected result the children disappear too. A caller whose deadline must stay
  // visible has to draw it elsewhere, as DepartmentSection does in its other branch.
  if (!rejected) return null
  const { rejectedBy, rejectedAt, reason, reasonAttachments } = rejected
  return (
    <YellowBand>
      <View>
        <View style={styles.title}>
          <Text
            preset="App/Body/14 - Semi Bold"
            color={colors.labels.warning}
            style={styles.words}
            text="Yêu cầu giải trình lại"
          />
          {!!rejectedBy && <SaidBy before="bởi" zeniId={rejectedBy} />}
        </View>
        {!!rejectedAt && (
          <Text color={colors.text.secondary} text={`Lúc ${formatTime(rejectedAt, 'DD/MM/YYYY HH:mm', true)}`} />
        )}
      </View>
      {children}
      <TextWithIcon title="Lý do:" />
      <SafeHtml html={reason} />
      {withFiles && <MediaStrip items={reasonAttachments} />}
    </YellowBand>
  )
}

/** The title of something that somebody has written. */
export const TextWithIcon = ({ title }: { title: string }) => (
  <View style={styles.line}>
    <Icon name="file" size={16} color={colors.text.tertiary} />
    <Text preset="App/Body/14 - Semi Bold" text={title} />
  </View>
)

/**
 * The heading may wrap, because the name after it can be too long for one line on a narrow screen.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', flexWrap: 'wrap' },
  words: { paddingRight: 4 },
  line: { ...commonStyle.rowCenter, gap: 8 },
})
