import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatDate } from '@/core/time/formatTime'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { Block } from '@/record/page/Block'
import { NotRated, Stars } from '@/record/page/Stars'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { Status } from '../shared/statuses'
import { type BlockLook, TIME_PATTERN } from './looks'

type RatingBlockProps = {
  data: CampaignTicket
  look: BlockLook
  /** Beside the title of a given rating: the way to change it. */
  right?: ReactNode
  /** Why there is no rating. */
  missing?: { title?: string; text?: string }
  /** Under that: the way to rate. */
  children?: ReactNode
}

const title = 'Đánh giá kết quả xử lý'

/** What the unit thinks of a completed ticket. */
export function RatingBlock({ data, look, right, missing, children }: RatingBlockProps) {
  const { ticket_Status, result, updated_By, result_Completed_At } = data
  if (ticket_Status !== Status.completed) return null
  if (!result?.resultMark)
    return (
      <Block title={title}>
        <NotRated
          title={missing?.title ?? 'Chưa có kết quả đánh giá'}
          text={missing?.text ?? 'Cửa hàng chưa đánh giá kết quả xử lý của yêu cầu này.'}
        >
          {children}
        </NotRated>
      </Block>
    )
  const time = formatDate(result_Completed_At, TIME_PATTERN)
  const words = result.description || (look.hasSystemRating ? '' : '--')
  return (
    <Block title={title} right={right}>
      <View style={styles.stars}>
        <Stars value={result.resultMark.mark} />
      </View>
      {!!words && <Text selectable style={styles.centred} text={words} />}
      {!!result.attachments?.length && <MediaStrip items={result.attachments} />}
      <Text color={colors.text.tertiary} style={styles.centred}>
        {look.hasSystemRating && !updated_By?.name ? (
          `Hệ thống tự đánh giá vào lúc ${time}`
        ) : (
          <>
            <Text color={colors.text.accent} text={updated_By?.name || '--'} />
            {` đã đánh giá ${time}`}
          </>
        )}
      </Text>
    </Block>
  )
}

const styles = StyleSheet.create({ stars: { alignItems: 'center' }, centred: { textAlign: 'center' } })
