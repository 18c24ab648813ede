/*
 * Shows one result of a department in a titled frame: its author and time, who asked for it to be
 * handled again, the content, the attachments, and last whatever the host adds as children. Absent
 * times end as "--" unless the host gives a text of its own, and an empty attachment list leaves
 * no strip.
 */
import type { ComponentType, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Text } from '@/kit/text/Text'
import { borderRadius, colors } from '@/kit/tokens'
import { FoldingBlock } from '@/record/page/Block'
import { useName } from '@/services/hr/useColleague'
import type { HandlingResult } from '@/services/tasks/external/records'
import { Author } from './Author'
import { type NumberedResult, timeOf } from './rules'

type ResultProps = {
  /**
   * Its `index_key` makes the title: 3 gives "Kết quả xử lý lần 3".
   */
  item: NumberedResult
  /** Whether it says who asked for the ticket to be handled again. Otherwise it does if somebody has. */
  isAskedAgain?: boolean
  /** For people who can't be looked up, and a result without a time. */
  missing?: { author?: string; requester?: string; time?: string }
  /**
   * Lets a host replace the folding block; it has to show the title and the children itself.
   */
  Frame?: ComponentType<{ title: string; children: ReactNode }>
  children?: ReactNode
}

/** One of a department's results. */
export const Item_result = ({
  item,
  isAskedAgain = !!item.rejectedBy,
  missing,
  Frame = FoldingBlock,
  children,
}: ResultProps) => (
  <Frame title={`Kết quả xử lý lần ${item.index_key}`}>
    <Author zeniId={item.createdBy} text={timeOf(item.createdAt) || missing?.time || '--'} missing={missing?.author} />
    {isAskedAgain && <AskedAgain item={item} missing={missing?.requester} />}
    <SafeHtml html={item.content} />
    {!!item.attachments?.length && <MediaStrip items={item.attachments} />}
    {children}
  </Frame>
)

/**
 * A component of its own because `useName` is a hook: called under a condition inside
 * `Item_result`, it would break the fixed order of hooks.
 */
const AskedAgain = ({ item, missing }: { item: HandlingResult; missing?: string }) => (
  <View style={styles.askedAgain}>
    <Text color={colors.text.secondary}>
      <Text preset="App/Body/14 - Semi Bold" color="#A35400" text="Yêu cầu xử lý lại " />
      {`bởi ${useName(item.rejectedBy, missing)} lúc ${timeOf(item.rejectedAt) || '--'}`}
    </Text>
    <Text text={`Lý do: ${item.reason ?? ''}`} />
  </View>
)

const styles = StyleSheet.create({
  askedAgain: { gap: 4, padding: 12, borderRadius: borderRadius.element, backgroundColor: '#FFF3E5' },
})
