import { settingApp } from '@/kit/settingApp'
import {
  type CatalogueEntry,
  type Coded,
  EMasterDataType,
  type ExternalTicket,
  type TicketTag,
} from '@/services/tasks/external/records'
import { check_status_PXD, check_status_WQT } from '../shared/codes'
import {
  type Catalogues,
  checkVisible,
  GetNameMasterDataType,
  groupOf,
  type MasterData,
  mappingData,
} from '../shared/masterData'

/** One fact under its label: a text, several `names` one under the other, or `tags`. */
export type Line = {
  label: string
  text?: string
  color?: string
  isBold?: boolean
  names?: string[]
  tags?: TicketTag[]
}

/** `isUsing`: the organisation words its tickets by its master data. */
export type Facts = Catalogues & { ticket: ExternalTicket; masterData: MasterData; isUsing: boolean }

/** One way in which some firm shows a field. */
export type Rule = (facts: Facts) => Line | Line[]

const { SOURCE, NOTE, EXPECT, EVALUATE, REFLECT } = EMasterDataType

const labelOf = ({ masterData }: Facts, type: number) => GetNameMasterDataType(masterData, type)

/** In the catalogue's order. Its codes may be text. */
const namesIn = (catalogue?: (CatalogueEntry | Coded)[] | null, wanted?: Coded | Coded[] | null) =>
  (catalogue ?? [])
    .filter(entry => [wanted ?? []].flat().some(({ code }) => code === Number.parseInt(String(entry.code), 10)))
    .flatMap(({ name }) => name || [])

export const source = {
  own:
    (missing: string): Rule =>
    facts => ({ label: labelOf(facts, SOURCE), text: facts.ticket.source?.name || missing }),
  fromCatalogue: (facts: Facts): Line => {
    const { ticket, isUsing, sources } = facts
    return {
      label: labelOf(facts, SOURCE),
      text: (isUsing ? ticket.source?.name : namesIn(sources, ticket.source)[0]) || '-',
    }
  },
}

type Names = (facts: Facts) => string[]
type Name = (facts: Facts) => string | undefined

/** Where the names of several request types come from. */
export const several = {
  inCatalogue: ({ types, ticket }) => namesIn(types, ticket.expects),
  inMasterData: ({ isUsing, masterData, ticket }) =>
    isUsing ? namesIn(groupOf(masterData, EXPECT)?.items, ticket.expects) : [],
  onlyMain: ({ ticket }) => (ticket.expect?.name ? [ticket.expect.name] : []),
} satisfies Record<string, Names>

const ownExpect: Name = ({ ticket }) => ticket.expect?.name || 'Góp ý'

/** The request type of a ticket that has no list of them. */
export const single = {
  own: ownExpect,
  given: ({ ticket }) => (ticket.expectName?.trim() ? ticket.expectName : '-'),
  inCatalogue: facts => (facts.isUsing ? ownExpect(facts) : namesIn(facts.types, facts.ticket.expect)[0]),
} satisfies Record<string, Name>

export const singleType =
  (name: Name): Rule =>
  facts => ({ label: labelOf(facts, EXPECT), text: name(facts) })

/** The first of `ways` that finds names gives them; after all of them, the ticket's own do. */
export const requestTypes =
  (name: Name, ...ways: Names[]): Rule =>
  facts => {
    const { expects } = facts.ticket
    if (!expects?.length) return singleType(name)(facts)
    const names = ways.map(way => way(facts)).find(found => found.length) ?? expects.flatMap(({ name }) => name || [])
    return { label: labelOf(facts, EXPECT), names }
  }

const priority = 'Độ ưu tiên'
const colorOf = ({ ticket }: Facts) => check_status_WQT(ticket.note?.code).color
const ownNote =
  (missing: string): Name =>
  ({ ticket }) =>
    ticket.note?.name || missing
const listedNote: Name = ({ priorities, ticket }) => namesIn(priorities, ticket.note)[0] || '-'

/** The name of a ticket's priority. */
export const noteName = {
  own: ownNote,
  inCatalogue: listedNote,
  ownIfShown: (facts: Facts) => (checkVisible(facts.masterData, NOTE) ? ownNote('-') : listedNote)(facts),
}

type NoteLook = { label?: string; isColored?: boolean }

export const note = {
  /** The setting decides on the label. */
  bySetting:
    (name: Name, { label = priority, isColored }: NoteLook = {}): Rule =>
    facts => ({
      label: facts.isUsing ? labelOf(facts, NOTE) : label,
      text: name(facts),
      color: isColored ? colorOf(facts) : undefined,
    }),
  /** Master data that has the field wins, whatever the setting. */
  byMasterData:
    (name: Name, { isColored }: NoteLook = {}): Rule =>
    facts =>
      checkVisible(facts.masterData, NOTE)
        ? { label: labelOf(facts, NOTE), text: ownNote('--')(facts), color: colorOf(facts) }
        : { label: priority, text: name(facts), color: isColored ? colorOf(facts) : undefined },
  ofThreeLevels: ({ ticket }: Facts): Line => {
    const { title, color } = check_status_WQT(ticket.note?.code)
    return { label: priority, text: title, color }
  },
  ofFourLevels: ({ ticket }: Facts): Line | [] => {
    const { title, color } = check_status_PXD(ticket.note?.code)
    return title
      ? { label: priority, text: title, color: ticket.note?.name ? color : settingApp.colorDisable, isBold: true }
      : []
  },
}

export const tags: Rule = ({ ticket }) => (ticket.tags?.length ? { label: 'Nhãn', tags: ticket.tags } : [])

const unknown = 'Chưa có thông tin'

export const evaluation: Rule = ({ evaluates, ticket }) => ({
  label: 'Loại đánh giá',
  text: namesIn(evaluates, ticket.evaluate)[0] || unknown,
})

export const reflection: Rule = ({ reflects, ticket }) => ({
  label: 'Phản ánh',
  text: namesIn(reflects, ticket.reflectionObjects).join(', ') || unknown,
})

/** Evaluation and reflection, as far as the master data has them. */
export const mappedVerdicts: Rule = ({ ticket, masterData: settingData }) =>
  [
    mappingData({ type: EVALUATE, settingData, fieldData: ticket.evaluate }),
    mappingData({ type: REFLECT, settingData, fieldData: ticket.reflectionObjects }),
  ].flatMap(({ visibility, title, value }) => (visibility ? { label: title, text: value } : []))

/** `otherwise`: the lines of an organisation without the setting. */
export const verdicts =
  (...otherwise: Rule[]): Rule =>
  facts =>
    facts.isUsing ? mappedVerdicts(facts) : otherwise.flatMap(rule => rule(facts))
