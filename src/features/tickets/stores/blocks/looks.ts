import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import type { KeyValue } from '@/services/tasks/ticketDepartment'
import type { TicketFormField } from '@/services/tasks/ticketSetting'
import { answerTo, firstAnswerOf, labelOf } from '../shared/answers'
import { iotProfile } from '../shared/profiles/iot'
import { maintenanceProfile } from '../shared/profiles/maintenance'
import type { TicketTypeProfile } from '../shared/profiles/profile'
import { scmProfile } from '../shared/profiles/scm'
import { INIT_PRIORITY_LISTS } from '../shared/records'

export const TIME_PATTERN = 'DD/MM/YYYY HH:mm'
export const NOT_YET = 'Đang lấy dữ liệu...'

export const shownOnForm = (fields: TicketFormField[]) => fields.filter(field => field.is_Show_On_Form)

type Fact = { label: string; text?: string; missing?: string }

/** How the blocks of a detail differ between the types, for handler and requester alike. */
export type BlockLook = {
  profile: TicketTypeProfile
  requestTitle: string
  resultTitle: string
  /** The lines that end the request. `fields` are those that the requester was shown. */
  facts: (ticket: CampaignTicket, fields: TicketFormField[]) => Fact[]
  /** The result has the answers that only the handler gave. */
  hasHandlersAnswers?: boolean
  /** Some tickets come from a schedule. */
  hasSchedule?: boolean
  /** Which of several completions the result names: 0 the first, -1 the last. */
  completion: 0 | -1
  /** What the contact block calls a unit's managers. */
  managerLabel: string
  /** The entity type of units that carry their own address and manager. */
  selfDescribedUnit?: number
  /** A rating without a name is the system's, and one without words has no line for them. */
  hasSystemRating?: boolean
}

const eachField =
  (textOf: (field: TicketFormField, answers: KeyValue[] | null) => string | undefined): BlockLook['facts'] =>
  ({ additionalInfo }, fields) =>
    fields.map(field => ({ label: field.title, text: textOf(field, additionalInfo), missing: '--' }))

export const maintenanceBlocks: BlockLook = {
  profile: maintenanceProfile,
  requestTitle: 'Yêu cầu bảo trì',
  resultTitle: 'Kết quả bảo trì',
  facts({ additionalInfo, priority }, fields) {
    const first = firstAnswerOf(fields, additionalInfo)
    return [
      ...(first ? [{ label: first.title, text: first.label }] : []),
      {
        label: 'Độ ưu tiên',
        text: INIT_PRIORITY_LISTS.find(({ value }) => value === priority)?.label ?? 'Không ưu tiên',
      },
    ]
  },
  hasSchedule: true,
  completion: -1,
  managerLabel: 'Quản lý đơn vị',
  hasSystemRating: true,
}

export const scmBlocks: BlockLook = {
  profile: scmProfile,
  requestTitle: 'Yêu cầu xử lý',
  resultTitle: 'Kết quả xử lý',
  facts: eachField((field, answers) => answerTo(answers, field.id)),
  completion: -1,
  managerLabel: 'Người phụ trách',
}

export const iotBlocks: BlockLook = {
  profile: iotProfile,
  requestTitle: 'Yêu cầu xử lý',
  resultTitle: 'Kết quả xử lý',
  facts: eachField(labelOf),
  hasHandlersAnswers: true,
  completion: 0,
  managerLabel: 'Quản lý đơn vị',
  selfDescribedUnit: iotProfile.unitType,
}
