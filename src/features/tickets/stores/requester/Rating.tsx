import { useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { failureTexts } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { useAction } from '@/core/load/useAction'
import { Button } from '@/kit/buttons/Button'
import { RatingSheet, type SentRating } from '@/record/page/RatingSheet'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions } from '@/store'
import { RatingBlock } from '../blocks/RatingBlock'
import { plainFiles } from '../shared/payload'
import { isRatingExpired, mayRate, type RatingFacts } from '../shared/ticketRights'
import type { RequestingManner } from './manners'

type RatingProps = {
  data: CampaignTicket
  manner: RequestingManner
  facts: RatingFacts
  reloadData: () => Promise<unknown>
}

const expired = {
  title: 'Phiếu đã hết hạn đánh giá',
  text: 'Chỉ có thể đánh giá trong vòng 3 ngày tính từ ngày hoàn tất xử lý phiếu',
}
const first = { title: 'Đánh giá kết quả xử lý', sendText: 'Hoàn tất' }
const again = { title: 'Chỉnh sửa đánh giá', sendText: 'Cập nhật' }

/** The rating of a completed ticket, with the ways to give and to change it. */
export function Rating({ data, manner: { look, rating }, facts, reloadData }: RatingProps) {
  const [isOpen, setIsOpen] = useState(false)
  const showRate = () => setIsOpen(true)
  const { id, result, updated_By: rater } = data
  const given = result?.resultMark && {
    star: result.resultMark.mark,
    text: result.description ?? '',
    files: result.attachments ?? [],
  }
  const isExpired = isRatingExpired(data)

  const isMine = isSameId(rater?.id, facts.me.zeniId)
  const isOffered = given ? isMine && !isExpired : mayRate(look.profile, data, facts)

  const tellLists = () => boundActions.mainTen.getMaintenReload(true)
  const showAnew = () => {
    tellLists()
    reloadData()
  }
  const postRating = useAction(
    async ({ star, text, attachments }: SentRating) => {
      // Several people may rate for a unit, and only its writer changes a rating.
      await stillAs(data, rootOf(VelmoraTask.getTaskById(id)), ({ ticket_Status, content, result, updated_By }) => [
        ticket_Status,
        content,
        isSameId(updated_By?.id, facts.me.zeniId) ? undefined : result?.resultMark,
      ])
      return rootOf(
        VelmoraTask.updateResultOfTask({
          taskId: id,
          attachments: plainFiles(attachments),
          description: text,
          mark: star,
        }),
      )
    },
    {
      success: 'Đánh giá thành công',
      failure: failureTexts.system,
      onSaved: tellLists,
      onRefusedOrLost: showAnew,
      onDone: reloadData,
    },
  )

  return (
    <>
      <RatingBlock
        {...{ data, look }}
        missing={isExpired ? expired : undefined}
        right={
          !isExpired &&
          isMine && (
            <Button text="Chỉnh sửa" hierarchy="link-color" size="32" style={{ marginRight: -12 }} onPress={showRate} />
          )
        }
      >
        {mayRate(look.profile, data, facts) && (
          <Button text="Đánh giá kết quả xử lý" size="40" style={{ marginTop: 6 }} onPress={showRate} />
        )}
      </RatingBlock>
      {/* Once a colleague has rated, nobody can come back to what was entered. */}
      {(isOpen || isOffered) && (
        <RatingSheet
          isOpen={isOpen}
          onClose={() => setIsOpen(false)}
          form={{ ...rating, ...(given ? again : first) }}
          start={given || undefined}
          onSend={postRating}
        />
      )}
    </>
  )
}
