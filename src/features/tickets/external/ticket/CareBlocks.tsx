/*
 * Draws the blocks about the work with the customer: the results block first, then the person in
 * charge. `sectionsOf` decides by page and firm which lines appear and how they are titled, so the
 * components ask its answer and not the firm. What the customer was told stands at the top on the
 * general page and at the bottom on the Korvo page, each with its own layout.
 */
import { SafeHtml } from '@/kit/html/SafeHtml'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Fact, Facts } from '@/kit/page/Fact'
import { showPerson } from '@/kit/people/PersonRow'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { FoldingBlock, InnerBlock } from '@/record/page/Block'
import { Byline } from '@/record/page/Byline'
import {
  ETicketStatus,
  type ExternalTicket,
  type PackageResult,
  type ResponseContent,
} from '@/services/tasks/external/records'
import { useAppState } from '@/store'
import { type Sections, sectionsOf } from '../lines/firmLines'
import { Author } from '../results/Author'
import { Muted } from '../results/Muted'
import { namesOf, timeOf } from '../results/rules'
import { check_review } from '../shared/codes'
import { firmNameOf } from '../shared/firms'

const toldTitle = 'Thông báo kết quả với khách'
/**
 * Indexed by the `channel` of a package result, from 0: channel 1 is 'Email'. A missing channel is
 * looked up at -1 and gives undefined.
 */
const channels = ['Điện thoại', 'Email', 'Tin nhắn', 'Mạng xã hội']

/** What customer relations has done with the customer, and who is in charge. */
export function CareBlocks({ ticket, page }: { ticket: ExternalTicket; page: 'general' | 'Korvo' }) {
  const sections = sectionsOf(page, firmNameOf(useAppState(state => state.app.colleague?.orgId)))
  // The general page shows `told` only if it is marked as having a response; the Korvo page shows
  // it as soon as it has any field, so an empty object counts as nothing told.
  const { review, packageResult: told, status } = ticket
  const updates = ticket.responseContents ?? []
  // Code 0 is a real answer, 'Không có', so a test for truthiness would lose it. Where
  // `sections.review` is 'always', the line also appears without a review and says that there is
  // no result yet.
  const hasReview = typeof review === 'number'
  return (
    <>
      <FoldingBlock title={sections.resultsTitle}>
        {page === 'general' && told?.isHaveResponseToCustomer && (
          <InnerBlock title={toldTitle} isFirst>
            <Update {...told} />
          </InnerBlock>
        )}
        {(sections.review === 'always' || (sections.review && hasReview)) && (
          <Fact
            label="Ý kiến khách hàng"
            text={check_review(review).title}
            missing={hasReview ? '' : 'Chưa có kết quả'}
          />
        )}
        {sections.labelsUpdates && (
          <Text preset="App/Caption/12 - Regular" color={colors.text.tertiary} text="Nội dung trao đổi" />
        )}
        {updates.map((update, place) => (
          <Update key={place} {...update} />
        ))}
        {!updates.length && <Muted text={sections.noUpdates} />}
        {page === 'Korvo' && told && Object.keys(told).length > 0 && <ToldBy {...told} />}
      </FoldingBlock>
      {!!status && status !== ETicketStatus.new && <InCharge ticket={ticket} sections={sections} />}
    </>
  )
}

/**
 * Without a time the trim takes off the space that would be left at the end.
 */
const updatedAt = (time: string | undefined) => `cập nhật lúc ${timeOf(time) || ''}`.trim()

/**
 * Reads only these four fields, which lets the general page spread a whole package result into it
 * as well as each update.
 */
const Update = ({ createdBy, createdAt, content, attachments }: ResponseContent) => (
  <>
    <Author zeniId={createdBy} text={updatedAt(createdAt)} />
    {!!content && <SafeHtml html={content} />}
    {!!attachments?.length && <MediaStrip items={attachments} />}
  </>
)

/**
 * The time shown here is `startedAt`, whereas `Update` shows `createdAt`.
 */
const ToldBy = ({ createdBy, user_Name, startedAt, channel, content }: PackageResult) => (
  <InnerBlock title={toldTitle}>
    <Byline zeniId={createdBy} name={user_Name} text={updatedAt(startedAt)} />
    <Fact label="Kênh gửi kết quả" text={channels[channel ?? -1]} />
    {!!content && <SafeHtml html={content} />}
  </InnerBlock>
)

function InCharge({ ticket, sections }: { ticket: ExternalTicket; sections: Sections }) {
  // May be missing even when the block is shown. In the layout with a group, a person without a
  // name is shown as '--' and can still be pressed, while no person at all gives '--' that can't.
  const person = ticket.packageReceiving?.info_user
  return (
    <FoldingBlock title={sections.inChargeTitle}>
      {sections.showsGroup ? (
        <Facts>
          <Fact
            label="Người phụ trách"
            text={person && (person.fullName || '--')}
            missing="--"
            onPress={person ? () => showPerson(person.zeniId) : undefined}
          />
          <Fact label="Nhóm phụ trách" text={namesOf(ticket.group)} />
        </Facts>
      ) : (
        <Facts>
          <Fact label="Họ và tên" text={person?.fullName} missing="--" />
          <Fact label="Chức danh" text={person?.mainPosition?.jobtitleName} missing="--" />
          <Fact label="Đơn vị" text={person?.mainPosition?.departmentName} missing="--" />
        </Facts>
      )}
    </FoldingBlock>
  )
}
