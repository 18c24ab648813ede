import { isSameId } from '@/core/isSameId'
import type { DateValue } from '@/core/time/day'
import { formatDate } from '@/core/time/formatTime'
import type { Id } from '@/services/hr/employee'
import type {
  CatalogueNode,
  DepartmentHandling,
  HandlingResult,
  ResponsiblePerson,
} from '@/services/tasks/external/records'
import type { FirmProfile } from '../shared/firms'

export const unknown = 'Chưa xác định'

const devLetters = { overview: 'a', general: 'b', Korvo: 'c', PXD: 'd', department: 'f', departmentPXD: 'g' }

/** The pages look much alike: in a development build a last letter tells which one is on show. */
export const titleOf = (page: keyof typeof devLetters, code: string | undefined) =>
  `Ticket #${code ?? ''}${__DEV__ ? devLetters[page] : ''}`

export const timeOf = (time: DateValue) => formatDate(time, 'DD/MM/YYYY HH:mm:ss')

export const namesOf = (list?: { name: string }[] | null) => list?.flatMap(({ name }) => name || []).join(', ')

export const loop_name_persons = (persons: ResponsiblePerson[]) =>
  persons.flatMap(({ user_Name }) => user_Name || []).join(', ')

/** `path`: the names of its ancestors, from the root down. */
type Resolved = { node: CatalogueNode; path: string[] }

function findIn(node: CatalogueNode, id: Id, path: string[]): Resolved | undefined {
  if (isSameId(node.id, id)) return { node, path }
  for (const child of node.nodeChilds ?? []) {
    const found = findIn(child, id, [...path, node.name || '--'])
    if (found) return found
  }
}

/** For each entry, its first place under every root that has it. */
export const resolveCatalogues = (entries: { id: Id }[], roots: CatalogueNode[]) =>
  entries.flatMap(({ id }) => roots.flatMap(root => findIn(root, id, []) ?? []))

/** The request types by which the service decides who may handle a department. */
export const expectIdsOf = (
  { expects, expectCode }: Pick<DepartmentHandling, 'expects' | 'expectCode'>,
  firm: FirmProfile,
) => (firm.hasSeveralExpects ? (expects ?? []).map(({ code }) => code) : [expectCode])

export type NumberedResult = HandlingResult & { index_key: number }

/** Each with its number, counted from the oldest. */
export const newestFirst = (results?: HandlingResult[] | null): NumberedResult[] =>
  (results ?? []).map((result, index) => ({ ...result, index_key: index + 1 })).reverse()
