import { isNullOrEmpty } from '../../../core/isNullOrEmpty.ts'
import { searchASCII } from '../../../core/text/foldText.ts'
import type { ControlOption } from '../../../services/tavro/control.ts'

type Id = ControlOption['value']
/** A row of a flat list that names its parent. */
export type TreeRow = { value: Id; text: string; parentId?: Id | null }
export type TreeNode = TreeRow & { children: TreeNode[] }
/** A node as a list shows it. `parent` is the entry above, without children. */
export type TreeEntry = {
  value: Id
  text: string
  parent: TreeEntry | null
  children: TreeEntry[]
  level: number
  isHaveChildren: boolean
}

type Named = { name?: string; text?: string; parent?: Named | null }

/** "Miền Nam > Cần Thơ > Ninh Kiều"; `short` puts dots for what lies between the first and the last. */
export function convertHierarchyToString(node: Named | null | undefined, { separator = '>', short = false } = {}) {
  const names: string[] = []
  for (let at = node; at && Object.keys(at).length; at = at.parent) names.unshift(at.name ?? at.text ?? '')
  return (short && names.length > 2 ? [names[0], '...', names.at(-1)] : names).join(` ${separator} `)
}

/** Leaves out `excludeId` with everything below it, and rows whose parent isn't in the list. */
export function convertToNestArray(list: TreeRow[] | null | undefined, excludeId?: Id): TreeNode[] {
  const keyOf = (id: Id | null | undefined) => (isNullOrEmpty(id) ? null : String(id))
  const below = new Map<string | null, TreeRow[]>()
  for (const row of list ?? []) {
    if (keyOf(row.value) === keyOf(excludeId)) continue
    const key = keyOf(row.parentId)
    if (!below.get(key)?.push(row)) below.set(key, [row])
  }
  const nodesUnder = (key: string | null): TreeNode[] => {
    const rows = below.get(key) ?? []
    // Taken once only: a source that repeats an id could otherwise lead in a circle.
    below.delete(key)
    return rows.map(({ value, text, parentId }) => ({ value, text, parentId, children: nodesUnder(keyOf(value)) }))
  }
  return nodesUnder(null)
}

/**
 * The visible nodes, parents before their children. Open are those in `expandedIds` or, without it, the first `depth`
 * levels (all for -1); `expandedIdSetTemp` then holds the parents down to that level.
 */
export function flattenTreeData(tree: TreeNode[] | null | undefined, depth = -1, expandedIds?: ReadonlySet<Id>) {
  const flattenList: TreeEntry[] = []
  const expandedIdSetTemp = new Set<Id>()
  const visit = ({ value, text, children }: TreeNode, parent: TreeEntry | null, level: number) => {
    const entry: TreeEntry = { value, text, parent, children: [], level, isHaveChildren: children.length > 0 }
    flattenList.push(entry)
    const isWithinDepth = depth < 0 || level <= depth
    if (!expandedIds && isWithinDepth && entry.isHaveChildren) expandedIdSetTemp.add(value)
    if (expandedIds ? expandedIds.has(value) : depth < 0 || level < depth) {
      const above = { ...entry }
      entry.children = children.map(child => visit(child, above, level + 1))
    }
    return entry
  }
  for (const node of tree ?? []) visit(node, null, 0)
  return { flattenList, expandedIdSetTemp }
}

/** Only nodes without children are found. */
export const searchInTree = (tree: TreeNode[], text: string) =>
  text ? flattenTreeData(tree).flattenList.filter(entry => !entry.isHaveChildren && searchASCII(entry.text, text)) : []
