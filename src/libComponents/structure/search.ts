import { searchASCII } from '@/core/text/foldText'
import type { Id } from '@/services/hr/employee'
import type { CompanyStructure, StructureNode } from '@/services/hr/structure'
import type { TypeTreeCompany } from './chooser'
import { isEmployee } from './sameNode'
import { withoutChildren } from './walks'

const isFound = ({ name, userId }: StructureNode, keyword: string) =>
  searchASCII(name, keyword) || (!!userId && searchASCII(userId, keyword))

function flattenListSearch(
  nodes: StructureNode[] | undefined,
  keyword: string,
  type: TypeTreeCompany,
  pathNames: string[],
  parentIds: Id[],
): StructureNode[] {
  return (nodes ?? []).flatMap(node => {
    const { name, id, subNodes } = node
    const isShown = isFound(node, keyword) && (type === 'All' || !isEmployee(node))
    // Staff stand below their manager, but work in the department.
    const isOnPath = !!name && !!id && !isEmployee(node)
    const below = flattenListSearch(
      subNodes,
      keyword,
      type,
      isOnPath ? [...pathNames, name] : pathNames,
      isOnPath ? [...parentIds, id] : parentIds,
    )
    return isShown ? [{ ...withoutChildren(node), pathNames, parentIds }, ...below] : below
  })
}

/** Who and what is called so, or has that employee code, with the units around it. People only for the type "All". */
export const filterCompany = (companies: CompanyStructure[], keyword: string, type: TypeTreeCompany = 'All') =>
  companies.flatMap(({ id, name, structure }) =>
    flattenListSearch(structure, keyword, type, companies.length > 1 ? [name] : [], id ? [id] : []),
  )
