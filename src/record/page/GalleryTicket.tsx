import { useState } from 'react'
import { serviceOrigin } from '@/core/hosts'
import { useAction } from '@/core/load/useAction'
import { useLoad } from '@/core/load/useLoad'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { Button } from '@/kit/buttons/Button'
import { SafeHtml } from '@/kit/html/SafeHtml'
import { StatusBadge } from '@/kit/labels/StatusBadge'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Fact, Facts } from '@/kit/page/Fact'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { VelmoraHr } from '@/services/hr'
import { useComments } from '../comments/useComments'
import { AnswerFields } from './AnswerFields'
import { noAnswer, uploadAnswer } from './answer'
import { Block, FoldingBlock } from './Block'
import { Byline } from './Byline'
import { DetailFrame } from './DetailFrame'
import { FollowerFaces } from './FollowerFaces'
import { FollowersSheet } from './FollowersSheet'
import { FormSheet } from './FormSheet'
import { type RatingForm, RatingSheet, type SentRating } from './RatingSheet'
import { ReasonSheet } from './ReasonSheet'
import { NotRated, Stars } from './Stars'
import { TicketHead } from './TicketCard'

/** Hà, of the sandbox's people. */
const creator = 200000000103

const ratingForm: RatingForm = {
  title: 'Đánh giá kết quả xử lý',
  sendText: 'Hoàn tất',
  prompt: 'Bạn thấy kết quả xử lý như thế nào?',
  placeholder: 'Chia sẻ đánh giá của bạn về kết quả xử lý',
  labels: ['Chưa đạt', 'Xử lý chậm', 'Bình thường', 'Đạt yêu cầu', 'Xuất sắc'],
  suggestions: () => ['Kết quả tốt! Cảm ơn team', 'Rất hài lòng! Cảm ơn đã xử lý nhanh chóng!'],
}

/** The showcase's ticket: what a detail writes. What is entered here stays on this page. */
export default function GalleryTicket() {
  const load = useLoad(() => VelmoraHr.getColleague(creator), [])
  const link = `${serviceOrigin('tasks')}/showcase/comments`
  const thread = useComments({ token: 'showcase', link, module: 1, moduleName: 'task', isFolded: true })
  const [sheet, setSheet] = useState<'reason' | 'answer' | 'rating' | 'followers'>()
  const shown = (name: typeof sheet) => ({ isOpen: sheet === name, onClose: () => setSheet(undefined) })
  const [reason, setReason] = useState('')
  const [answer, setAnswer] = useState(noAnswer)
  const [result, setResult] = useState<Awaited<ReturnType<typeof uploadAnswer>>>()
  const [rating, setRating] = useState<SentRating>()
  const [followers, setFollowers] = useState([0, 1, 2, 3, 4, 5, 6].map(step => creator + step))
  const send = useAction(uploadAnswer, sent => {
    setResult(sent)
    setAnswer(noAnswer)
    setSheet(undefined)
  })
  const rate = useAction(async (sent: SentRating) => sent, setRating)
  return (
    <DetailFrame
      title="Chi tiết phiếu"
      load={load}
      thread={thread}
      options={[{ title: 'Từ chối xử lý', color: colors.text.negative, onPress: () => setSheet('reason') }]}
      actions={<Button text="Thêm kết quả xử lý" onPress={() => setSheet('answer')} />}
    >
      {({ fullName, phone, mainPosition }) => (
        <>
          <Block>
            <TicketHead
              code="#BT-0412"
              title="Tủ mát quầy sữa không lạnh, chảy nước ra lối đi"
              right={<StatusBadge text={reason ? 'Từ chối' : 'Đang xử lý'} color={reason ? 'Red' : 'Blue'} />}
            />
            {!!reason && <Fact label="Lý do từ chối" text={reason} />}
            <Byline zeniId={creator} name={fullName} text="đã tạo phiếu • 18/06/2026 09:15" />
          </Block>
          <FoldingBlock title="Kết quả xử lý">
            {result && <SafeHtml html={result.content} />}
            {!!result?.attachments.length && <MediaStrip items={result.attachments} />}
            {rating ? (
              <>
                <Stars value={rating.star} />
                <Text text={rating.text || '--'} />
              </>
            ) : (
              <NotRated title="Chưa có đánh giá" text="Chỉ còn 2 ngày nữa sẽ hết hạn đánh giá">
                <Button text="Thêm đánh giá ngay" hierarchy="link-color" size="32" onPress={() => setSheet('rating')} />
              </NotRated>
            )}
          </FoldingBlock>
          <FoldingBlock title="Người theo dõi">
            <FollowerFaces canAdd followers={followers} onPress={() => setSheet('followers')} />
          </FoldingBlock>
          <FoldingBlock startsFolded title="Thông tin liên hệ">
            <Facts>
              <Fact isHalf label="Họ và tên" text={fullName} onPress={() => showPerson(creator)} />
              <Fact isHalf label="Điện thoại" text={phone} onPress={() => OpenLinkBrowser.phoneCallHandler(phone)} />
              <Fact label="Bộ phận" text={mainPosition?.departmentName} />
            </Facts>
          </FoldingBlock>
          <ReasonSheet
            {...shown('reason')}
            question="Bạn có chắc chắn muốn từ chối phiếu yêu cầu này?"
            label="Lý do từ chối"
            placeholder="Nhập lý do từ chối"
            rule={{ maxLength: 100, forgetsOnCancel: true }}
            onConfirm={setReason}
          />
          <FormSheet
            {...shown('answer')}
            title="Kết quả xử lý"
            isBusy={send.isBusy}
            footer={
              <Button text="Gửi" disabled={!answer.text.trim()} isLoading={send.isBusy} onPress={() => send(answer)} />
            }
          >
            <AnswerFields label="Nội dung kết quả" value={answer} onChange={setAnswer} />
          </FormSheet>
          <RatingSheet {...shown('rating')} form={ratingForm} onSend={rate} />
          <FollowersSheet
            {...shown('followers')}
            canManage
            followers={followers}
            add={async () => true}
            remove={async () => true}
            onChanged={setFollowers}
          />
        </>
      )}
    </DetailFrame>
  )
}
