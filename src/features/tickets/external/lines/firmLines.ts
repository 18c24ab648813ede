/*
 * Decides which facts a ticket shows, and under which titles, for each page and firm. Both tables
 * work alike: `everybody` holds a complete entry, a firm lists its differences, and `entryOf` lays
 * one over the other. `cataloguesOf` tells the caller what to load, and `generalLines` then runs
 * the rules of the same row on the loaded facts. `sectionsOf` does the lookup for the blocks on
 * results and on the person in charge.
 */
import type { FirmName } from '../shared/firms'
import type { CatalogueName } from '../shared/masterData'
import {
  evaluation,
  type Facts,
  mappedVerdicts,
  note,
  noteName,
  type Rule,
  reflection,
  requestTypes,
  several,
  single,
  singleType,
  source,
  tags,
  verdicts,
} from './lineRules'

/** A department's page, and the three forms of the whole ticket. */
export type TicketPage = 'department' | 'general' | 'Korvo' | 'PXD'

/**
 * `catalogues` belongs to the rules beside it: whoever gives a firm a rule that looks names up
 * should check that its catalogue is listed.
 */
type Row = Record<'source' | 'types' | 'note' | 'tags' | 'verdicts', Rule> & { catalogues: CatalogueName[] }

/** A firm names only what it has otherwise than everybody. */
type Table<Entry> = { everybody: Entry } & { [Firm in FirmName]?: Partial<Entry> }

const all: CatalogueName[] = ['sources', 'types', 'priorities', 'evaluates', 'reflects']

/**
 * `verdicts()` without rules shows evaluation and reflection only for organisations that use the
 * master data setting.
 */
const usual: Row = {
  catalogues: [],
  source: source.own('--'),
  types: requestTypes(single.own),
  note: note.bySetting(noteName.own('Không có ghi chú')),
  tags,
  verdicts: verdicts(),
}

/**
 * For YV on the department page only `verdicts` differs; the other fields come from `everybody`.
 * The arguments of `requestTypes` are tried in order: for WQT there, a ticket with several types
 * gets their catalogue names, failing those its main type, and failing that the names it carries
 * itself. The first argument serves tickets without such a list.
 */
const lines: Record<TicketPage, Table<Row>> = {
  department: {
    everybody: {
      ...usual,
      source: source.own('Chưa xác định'),
      types: requestTypes(single.given, several.onlyMain),
      note: note.byMasterData(noteName.own('--')),
    },
    WQT: {
      catalogues: all,
      types: requestTypes(single.given, several.inCatalogue, several.onlyMain),
      note: note.byMasterData(noteName.inCatalogue, { isColored: true }),
      verdicts: verdicts(evaluation, reflection),
    },
    YV: { verdicts: verdicts(evaluation) },
  },
  general: {
    everybody: usual,
    WQT: {
      catalogues: all,
      source: source.fromCatalogue,
      types: requestTypes(single.own, several.inCatalogue),
      note: note.bySetting(noteName.inCatalogue),
      verdicts: verdicts(evaluation, reflection),
    },
    YV: { catalogues: all, types: requestTypes(single.own, several.inCatalogue), verdicts: verdicts(evaluation) },
    Korvo: { verdicts: verdicts(evaluation, reflection) },
    MBR: {
      catalogues: all,
      source: source.fromCatalogue,
      types: requestTypes(single.inCatalogue),
      note: note.bySetting(noteName.ownIfShown, { label: 'Ghi chú' }),
    },
    LUF: { catalogues: all, source: source.fromCatalogue, note: note.bySetting(noteName.ownIfShown) },
  },
  Korvo: {
    everybody: { ...usual, note: note.ofThreeLevels },
    Korvo: {
      catalogues: ['sources', 'types'],
      source: source.fromCatalogue,
      types: requestTypes(single.own, several.inMasterData),
      note: note.bySetting(noteName.own('-'), { isColored: true }),
    },
    MBR: {
      catalogues: ['sources', 'types'],
      source: source.fromCatalogue,
      types: requestTypes(single.inCatalogue),
      note: note.bySetting(noteName.own('-'), { label: 'Ghi chú' }),
    },
    WQT: { verdicts: verdicts(evaluation, reflection) },
    YV: { verdicts: verdicts(evaluation) },
  },
  PXD: {
    everybody: {
      ...usual,
      types: singleType(single.own),
      note: note.ofFourLevels,
      // Has to be written out, since `usual` brings the tags line along; the empty array makes it
      // vanish in `flatMap`.
      tags: () => [],
      verdicts: mappedVerdicts,
    },
  },
}

/**
 * The overlay is shallow: a field that the firm names replaces the whole field. A firm without an
 * entry spreads undefined and gets `everybody` unchanged.
 */
const entryOf = <Entry>(table: Table<Entry>, firm: FirmName): Entry => ({ ...table.everybody, ...table[firm] })

export const cataloguesOf = (page: TicketPage, firm: FirmName) => entryOf(lines[page], firm).catalogues

/** The lines of "Thông tin chung". */
export function generalLines(page: TicketPage, firm: FirmName, facts: Facts) {
  const row = entryOf(lines[page], firm)
  // The order on the page is set here, not in the table. A rule may give one line, several or an
  // empty array, and `flatMap` levels them all.
  return [row.source, row.types, row.note, row.tags, row.verdicts].flatMap(rule => rule(facts))
}

/** The whole ticket's blocks on the work with the customer and on who is in charge. */
export type Sections = {
  resultsTitle: string
  /** "Ý kiến khách hàng": always, or only once the customer has given one. */
  review?: 'always' | 'ifGiven'
  /** "Nội dung trao đổi" stands over the updates. */
  labelsUpdates?: boolean
  noUpdates: string
  inChargeTitle: string
  /** The person's name opens their card, and the group stands in place of job title and department. */
  showsGroup?: boolean
}

const notUpdated = 'Chưa cập nhật nội dung'

const withCustomer: Sections = {
  resultsTitle: 'Kết quả làm việc với khách',
  review: 'always',
  labelsUpdates: true,
  noUpdates: notUpdated,
  inChargeTitle: 'Người phụ trách',
}

/**
 * Has no `inChargeTitle`, so it isn't a full `Sections`; MBR on the general page takes 'CR phụ
 * trách' from `everybody`.
 */
const asWork = { resultsTitle: 'Nội dung làm việc', noUpdates: notUpdated }

/**
 * A firm must switch off what it doesn't want from `everybody`: on the Korvo page MBR sets
 * `labelsUpdates` to false, because leaving it out would keep the true from `withCustomer`. It
 * still inherits `review: 'ifGiven'`.
 */
const sections: Record<'general' | 'Korvo', Table<Sections>> = {
  general: {
    everybody: { resultsTitle: 'Nội dung cập nhật', noUpdates: 'Chưa có kết quả', inChargeTitle: 'CR phụ trách' },
    WQT: withCustomer,
    YV: withCustomer,
    TD: withCustomer,
    Korvo: { noUpdates: notUpdated },
    DWE: { inChargeTitle: 'Người phụ trách' },
    MBR: asWork,
    LUF: { ...asWork, inChargeTitle: 'Phụ trách', showsGroup: true },
  },
  Korvo: {
    everybody: { ...withCustomer, review: 'ifGiven', noUpdates: 'Chưa có kết quả' },
    MBR: { ...asWork, labelsUpdates: false },
  },
}

/**
 * The key type admits just the two pages that have such blocks.
 */
export const sectionsOf = (page: keyof typeof sections, firm: FirmName) => entryOf(sections[page], firm)
