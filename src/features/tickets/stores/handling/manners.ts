import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import type { KeyValue } from '@/services/tasks/ticketDepartment'
import type { TicketFormField } from '@/services/tasks/ticketSetting'
import { type BlockLook, iotBlocks, maintenanceBlocks, scmBlocks, shownOnForm } from '../blocks/looks'
import { answerTo, labelOf, NOT_CHOSEN } from '../shared/answers'

type Fields = (all: TicketFormField[]) => TicketFormField[]

/** How the handler's detail differs between the types. */
export type HandlingManner = {
  look: BlockLook
  title: (ticket: Partial<CampaignTicket>) => string
  /** The fields that have a row. */
  rowFields: Fields
  /** The fields that bear on each other. */
  ruleFields: Fields
  /** What a row shows of its answer. */
  answerText: (field: TicketFormField, answers: KeyValue[] | null) => string | undefined
  /** Stands for a choice that was never made. */
  unchosen: string
  notRated?: string
  hasSearch?: boolean
  hasGuide?: boolean
  /** Without candidates there is no handler sheet. */
  needsCandidates?: boolean
  canReopen?: boolean
  /** Whoever may not handle the ticket is led to the requester's page; elsewhere they read this one. */
  turnsAway?: boolean
}

const all: Fields = fields => fields
const codeAlone: HandlingManner['title'] = ({ code }) => code ?? ''
const asStored: HandlingManner['answerText'] = (field, answers) => answerTo(answers, field.id)

export const maintenanceHandling: HandlingManner = {
  look: maintenanceBlocks,
  title: ({ code, name }) => (code ? [code, name].filter(Boolean).join(' - ') : ''),
  rowFields: all,
  ruleFields: shownOnForm,
  answerText: (field, answers) => (field.formType === 'select' ? labelOf : asStored)(field, answers),
  unchosen: NOT_CHOSEN,
  notRated: 'Đơn vị chưa đánh giá kết quả xử lý của yêu cầu này.',
  hasSearch: true,
  hasGuide: true,
}

export const scmHandling: HandlingManner = {
  look: scmBlocks,
  title: codeAlone,
  rowFields: shownOnForm,
  ruleFields: shownOnForm,
  answerText: asStored,
  unchosen: NOT_CHOSEN,
  hasSearch: true,
  needsCandidates: true,
}

export const iotHandling: HandlingManner = {
  look: iotBlocks,
  title: codeAlone,
  rowFields: shownOnForm,
  ruleFields: all,
  answerText: asStored,
  unchosen: '--',
  canReopen: true,
  turnsAway: true,
}
