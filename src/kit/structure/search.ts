import { removeAccents } from '@/core/text/foldText'
import type { Id } from '@/services/hr/employee'
import type { CompanyStructure, StructureNode } from '@/services/hr/structure'
import type { TypeTreeCompany } from './chooser'
import { isEmployee } from './sameNode'
import { withoutChildren } from './walks'

/** A node as a result. Its name and code stand without accents between blanks: phones type one after each word. */
type Entry = { result: StructureNode; text: string }

function flattenListSearch(nodes: StructureNode[], pathNames: string[], parentIds: Id[], entries: Entry[]) {
  for (const node of nodes) {
    const { name, id, userId, subNodes } = node
    const text = removeAccents(` ${name ?? ''} \n ${userId ?? ''} `)
    entries.push({ result: { ...withoutChildren(node), pathNames, parentIds }, text })
    if (!subNodes) continue
    // Staff stand below their manager, but work in the department.
    if (name && id && !isEmployee(node)) flattenListSearch(subNodes, [...pathNames, name], [...parentIds, id], entries)
    else flattenListSearch(subNodes, pathNames, parentIds, entries)
  }
}

const indexes = new WeakMap<CompanyStructure[], Entry[]>()

/** Made once for each structure. A screen calls it ahead, so that the first search is as quick as the others. */
export function prepareSearch(companies: CompanyStructure[]) {
  let entries = indexes.get(companies)
  if (entries) return entries
  entries = []
  for (const { id, name, structure } of companies) {
    flattenListSearch(structure ?? [], companies.length > 1 ? [name] : [], id ? [id] : [], entries)
  }
  indexes.set(companies, entries)
  return entries
}

/** Who and what is called so, or has that employee code, with the units around it. People only for the type "All". */
export function filterCompany(companies: CompanyStructure[], keyword: string, type: TypeTreeCompany = 'All') {
  const wanted = removeAccents(keyword)
  return prepareSearch(companies)
    .filter(({ result, text }) => text.includes(wanted) && (type === 'All' || !isEmployee(result)))
    .map(({ result }) => result)
}
