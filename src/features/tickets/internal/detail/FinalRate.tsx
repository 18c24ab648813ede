/*
 * Shows the rating below the answer of a completed request, or the invitation to give one. If
 * there is a rating, its stars, text, author and time are drawn, with a viewer for its pictures.
 * If not, the time of the last activity decides whether rating is still possible, and only the
 * creator is told how much time is left. Nothing is sent from here: rate opens the parent's sheet,
 * which is filled from ratingForm.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/kit/buttons/Button'
import { MediaViewer } from '@/kit/media/MediaViewer'
import { Text } from '@/kit/text/Text'
import { colors, commonStyle } from '@/kit/tokens'
import type { RatingForm } from '@/record/page/RatingSheet'
import { NotRated, Stars } from '@/record/page/Stars'
import { Muted, Name } from './Content'
import { checkStarContent, timeOf } from './rules'
import type { Detail } from './useRequest'

export const ratingForm: RatingForm = {
  title: 'Đánh giá kết quả xử lý',
  sendText: 'Đánh giá',
  prompt: 'Bạn thấy kết quả xử lý như thế nào?\nHãy đánh giá kết quả xử lý.',
  placeholder: 'Chia sẻ đánh giá của bạn về kết quả xử lý',
  // The same two suggestions come back whatever the sheet passes in, so they don't vary with the
  // number of stars.
  suggestions: () => ['Cảm ơn đã ghi nhận ý kiến của tôi', 'Rất hài lòng! Cảm ơn đã xử lý nhanh chóng!'],
  needsText: true,
}

type FinalRateProps = { detail: Detail; myCreate: boolean; rate: () => void }

/** The creator's rating of a completed request, or how long there is still time for it. */
export function FinalRate({ detail: { request, people }, myCreate, rate }: FinalRateProps) {
  // Only a request with a rating uses this state, but it has to stand before the early returns,
  // because hooks must run in the same order on each render.
  const [isViewing, setIsViewing] = useState(false)
  // A rating without stars, or with 0, counts as none and leads to the part about the deadline.
  const rating = request.reviewContent
  if (rating?.star) {
    const files = rating.attachments ?? []
    return (
      <View style={styles.rated}>
        <View style={commonStyle.flexRowCenterBetween}>
          <Text color={colors.text.tertiary} style={styles.caption} text="Đánh giá kết quả xử lý/phản hồi:" />
          {files.length > 0 && (
            <Button
              text="Xem ảnh"
              hierarchy="link-color"
              size="32"
              style={styles.link}
              onPress={() => setIsViewing(true)}
            />
          )}
        </View>
        <Stars value={rating.star} />
        <Text text={rating.content || '--'} />
        <Text>
          <Name person={people?.get(rating.createdBy)} /> <Muted text={`đã đánh giá ${timeOf(rating.createdAt)}`} />
        </Text>
        {isViewing && <MediaViewer items={files} onClose={() => setIsViewing(false)} />}
      </View>
    )
  }
  // The order of the checks matters: an expired deadline is shown to everybody, while before it
  // others see just this title and the creator gets the time and the button.
  const title = 'Chưa có đánh giá'
  // The deadline is counted from the last activity. On the last day left is worded as the moment
  // when time runs out, before that as the time remaining, so each needs its own sentence below.
  const { isExpired, isLastDay, left } = checkStarContent(request.activities?.at(-1)?.createdAt)
  if (isExpired) return <NotRated title={title} text="Phiếu đã hết hạn đánh giá" />
  if (!myCreate) return <NotRated title={title} />
  const time = <Text preset="App/Body/14 - Semi Bold" color={colors.text.negative} text={left} />
  return (
    <NotRated
      title={title}
      text={isLastDay ? <>Lưu ý: Đánh giá sẽ hết hạn vào {time}</> : <>Chỉ còn {time} nữa sẽ hết hạn đánh giá</>}
    >
      <Button text="Thêm đánh giá ngay" hierarchy="link-color" size="32" onPress={rate} />
    </NotRated>
  )
}

/**
 * The caption takes the free width, which keeps the button for the pictures at the right edge.
 */
const styles = StyleSheet.create({
  rated: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.separator.opaque },
  caption: { flex: 1 },
  link: { marginRight: -12 },
})
