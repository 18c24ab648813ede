import { formatDate } from '@/core/time/formatTime'
import { timeSince } from '@/core/time/timeAgo'
import { MediaStrip } from '@/kit/media/MediaStrip'
import { Fact, Facts } from '@/kit/page/Fact'
import { Text } from '@/kit/text/Text'
import { colors } from '@/kit/tokens'
import { Byline } from '@/record/page/Byline'
import type { CampaignTicket, TicketAttachment } from '@/services/tasks/campaignTicket'
import type { TicketFormField } from '@/services/tasks/ticketSetting'
import { answerTo, labelOf } from '../shared/answers'
import { logsOf, Status } from '../shared/statuses'
import { type BlockLook, NOT_YET, shownOnForm, TIME_PATTERN } from './looks'

type Props = { data: CampaignTicket; look: BlockLook }

const Pictures = ({ files }: { files: TicketAttachment[] | undefined }) =>
  files?.length ? <MediaStrip items={files} /> : <Text color={colors.text.tertiary} text="Không có hình ảnh" />

const scheduleLine = ({ data, look }: Props) =>
  look.hasSchedule && data.sub_Type === 1 ? (
    <Text
      color={colors.text.tertiary}
      text={`Lịch bảo trì định kỳ đã tạo phiếu${data.created_At ? ` • ${timeSince(data.created_At)} trước` : ''}`}
    />
  ) : undefined

export function RequestInfo({ data, look, fields }: Props & { fields: TicketFormField[] | undefined }) {
  const { created_By: creator, created_At, name, attachments, ref_To_Entity: unit } = data
  return (
    <>
      {scheduleLine({ data, look }) ?? (
        <Byline
          zeniId={creator?.id}
          name={creator?.name}
          text={`đã tạo phiếu • ${formatDate(created_At, TIME_PATTERN) || NOT_YET}`}
        />
      )}
      <Text selectable preset="App/Body/16 - Regular" text={name} />
      <Pictures files={attachments?.filter(file => !file.isConfig)} />
      <Facts>
        <Fact label="Đơn vị phát sinh" text={unit?.department_Name} missing={NOT_YET} />
        {look.facts(data, shownOnForm(fields ?? [])).map((fact, place) => (
          <Fact key={place} isHalf={(fact.text?.length ?? 0) < 40} {...fact} />
        ))}
      </Facts>
    </>
  )
}

export function ResultInfo({ data, look, fields }: Props & { fields: TicketFormField[] | undefined }) {
  const answers = (look.hasHandlersAnswers ? (fields ?? []) : [])
    .filter(field => !field.is_Show_On_Form)
    .map(field => ({
      label: field.title,
      text: labelOf(field, data.additionalInfo) ?? answerTo(data.additionalInfo, field.id),
    }))
    .filter(({ text }) => text)
  const completion = logsOf(data, Status.completed).at(look.completion)
  const time = data.logs?.length ? completion?.created_At : data.created_At
  return (
    <>
      {scheduleLine({ data, look }) ?? (
        <Byline
          zeniId={completion?.created_By?.id}
          name={completion?.created_By?.name}
          text={`đã hoàn thành • ${time ? formatDate(time, TIME_PATTERN) : '--'}`}
        />
      )}
      {!!data.content && <Text selectable preset="App/Body/16 - Regular" text={data.content} />}
      <Pictures files={data.attachments?.filter(file => file.isConfig)} />
      {answers.length > 0 && (
        <Facts>
          {answers.map((answer, place) => (
            <Fact key={place} {...answer} />
          ))}
        </Facts>
      )}
    </>
  )
}
