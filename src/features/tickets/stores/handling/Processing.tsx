/*
 * Lists handler, deadline and form answers as rows and opens the matching sheet when one is
 * pressed. It keeps only which sheet is open and for which field; the values come from data, which
 * already contains the draft. A pick leaves through onChange as a partial draft, and the parent's
 * next data shows its effect.
 */
import { useState } from 'react'
import { isSameId } from '@/core/isSameId'
import { dayjs } from '@/core/time/day'
import { formatDate } from '@/core/time/formatTime'
import { DateTimePicker } from '@/kit/dates/DateTimePicker'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import type { TicketFormField } from '@/services/tasks/ticketSetting'
import { InfoCreate, ProcessRow } from '../blocks/InfoCreate'
import { answerTo, type FieldOption, isChoice, NOT_CHOSEN } from '../shared/answers'
import { ModalEditAssignerV3 } from '../shared/pickers/ModalEditAssignerV3'
import type { Candidate } from '../shared/records'
import { FieldSheet, TextSheet } from './FieldSheet'
import type { HandlingManner } from './manners'
import type { Draft } from './useHandledTicket'

type ProcessingProps = {
  data: CampaignTicket
  fields: TicketFormField[]
  candidates: Candidate[]
  manner: HandlingManner
  /** Without it nothing can be changed. */
  onChange: ((draft: Draft) => void) | undefined
}

/** Handler, deadline and answers, each with the sheet that changes it. */
export function Processing({ data, fields, candidates, manner, onChange }: ProcessingProps) {
  const { additionalInfo, assignTo, plan_End_At } = data
  const answers = additionalInfo ?? []
  const rules = manner.look.profile.detailFields
  // Not the same set as the rows: with iotHandling all fields take part in the rules while only
  // those from shownOnForm get a row.
  const related = manner.ruleFields(fields)
  const [sheet, setSheet] = useState<'addUser' | 'date' | 'typeModal' | 'text'>()
  // One state serves four sheets, so at most one is open. Closing leaves field as it was, and the
  // sheet keeps its title and answer.
  const shown = (name: typeof sheet) => ({ isOpen: sheet === name, onClose: () => setSheet(undefined) })
  const [field, setField] = useState<TicketFormField>()
  const answer = answerTo(answers, field?.id)

  // Sets the field along with the sheet, because options, answer and title all derive from it. A
  // field that is no choice gets the text sheet.
  const openOption = (opened: TicketFormField) => {
    setField(opened)
    setSheet(isChoice(opened) ? 'typeModal' : 'text')
  }
  // The same answer once more must not reset those that depend on it.
  const setKey = (option: FieldOption) =>
    option.value !== answer && onChange?.({ answers: rules.answer(related, answers, field!, option) })

  // The order matters: a read-only page shows "--" everywhere, then fields that are typed are told
  // apart from choices. For a choice, a stored NOT_CHOSEN is shown as such, while one without an
  // answer gets manner.unchosen, which is "--" for iotHandling.
  const missingOf = (one: TicketFormField) => {
    if (!onChange) return '--'
    if (!isChoice(one)) return one.formType === 'text' ? 'Vui lòng nhập' : '--'
    return answers.some(({ key, value }) => key === one.id && value === NOT_CHOSEN) ? NOT_CHOSEN : manner.unchosen
  }
  // With no candidates the sheet still opens, unless the manner sets needsCandidates.
  const mayPickHandler = onChange && (candidates.length > 0 || !manner.needsCandidates)

  // The sheets stay mounted and are merely opened or closed, which lets TextSheet keep unconfirmed
  // text. Picking the present handler again changes nothing. Where no stored time can be
  // formatted, the picker starts at the current time.
  return (
    <>
      <InfoCreate
        data={data}
        pickHandler={mayPickHandler ? () => setSheet('addUser') : undefined}
        showPicker={onChange && (() => setSheet('date'))}
      >
        {manner.rowFields(fields).map(one => (
          <ProcessRow
            key={one.id}
            label={one.title}
            text={manner.answerText(one, answers)}
            missing={missingOf(one)}
            icon={isChoice(one) ? 'chevron_down' : undefined}
            onPress={onChange && (isChoice(one) || one.formType === 'text') ? () => openOption(one) : undefined}
          />
        ))}
      </InfoCreate>
      <ModalEditAssignerV3
        {...shown('addUser')}
        candidates={candidates}
        chosenId={assignTo?.id}
        onChoose={handler => !isSameId(handler.zeniId, assignTo?.id) && onChange?.({ handler })}
      />
      <DateTimePicker
        {...shown('date')}
        title="Hạn xử lý"
        day={formatDate(plan_End_At, 'YYYY-MM-DD')}
        time={formatDate(plan_End_At, 'HH:mm') || dayjs().format('HH:mm')}
        enableTime
        needsTime
        isAhead
        isStored={!!plan_End_At}
        onSubmit={(day, time) => onChange?.({ date: `${day} ${time}` })}
      />
      <FieldSheet
        {...shown('typeModal')}
        {...{ field, answer, manner }}
        options={field ? rules.options(related, answers, field) : []}
        onChoose={setKey}
      />
      <TextSheet {...shown('text')} {...{ field, answer }} onChoose={setKey} />
    </>
  )
}
