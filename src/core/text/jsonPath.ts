/**
 * Finds the values in a JSON tree that a path points to. `selectJsonPath` cuts the path into steps
 * and carries a list of nodes from one to the next, each step replacing the list by its matches.
 * Filters call it again for the path behind their "@", so both share one syntax. No match is an
 * empty list, not an error.
 */
const childrenOf = (node: unknown): unknown[] => (node && typeof node === 'object' ? Object.values(node) : [])
const withAllBelow = (node: unknown): unknown[] => [node, ...childrenOf(node).flatMap(withAllBelow)]
const unquoted = (text: string) => text.trim().replace(/^(['"])(.*)\1$/, '$2')

function field(node: unknown, name: string): unknown[] {
  if (Array.isArray(node) && /^-\d+$/.test(name)) return field(node, String(node.length + Number(name)))
  // Own fields only, so "constructor" finds nothing in a plain object; a field holding null still
  // counts as a match.
  return node && typeof node === 'object' && Object.hasOwn(node, name) ? [Reflect.get(node, name)] : []
}

/** "@.stock > 0", "@.kind == 'A'" or a bare "@.code". */
function holds(node: unknown, test: string) {
  const [, path, sign, right = ''] = /^\s*@([^\s=!<>]*)\s*(?:([=!]=|[<>]=?)=?(.+))?$/.exec(test) ?? []
  if (path === undefined) return false
  const [left] = selectJsonPath(node, `$${path}`)
  if (!sign) return !!left
  // Equality compares texts: a stored 5 equals '5'.
  if (sign === '==' || sign === '!=') return (String(left) === unquoted(right)) === (sign === '==')
  // A missing field gives NaN here, which fails every comparison of order.
  const difference = Number(left) - Number(unquoted(right))
  return (sign.endsWith('=') && difference === 0) || (sign.startsWith('<') ? difference < 0 : difference > 0)
}

function select(node: unknown, step: string): unknown[] {
  if (step === '*') return childrenOf(node)
  if (step.startsWith('?')) {
    // "||" is split before "&&", so "&&" binds tighter.
    const either = step.replace(/^\?\(?|\)$/g, '').split('||')
    return childrenOf(node).filter(child => either.some(all => all.split('&&').every(test => holds(child, test))))
  }
  const [, from, to] = /^(-?\d*):(-?\d*)$/.exec(step) ?? []
  // "[1:]" has an empty end and runs to the last item; "[:2]" starts at 0.
  if (from !== undefined) return Array.isArray(node) ? node.slice(Number(from), to ? Number(to) : undefined) : []
  return step.split(',').flatMap(name => field(node, unquoted(name)))
}

/**
 * The matches of a JSONPath such as "$.data.data[*]": names, indexes, slices, "*", ".." and plain filters. The paths
 * are written by whoever designs a form, so nothing in them is ever run.
 */
export function selectJsonPath(root: unknown, path: string): unknown[] {
  let nodes = [root]
  for (const [, dots, inBrackets, name] of path.replace(/^\s*\$/, '').matchAll(/(\.{0,2})(?:\[([^\]]*)\]|([^.[]+))/g)) {
    const step = (inBrackets ?? name ?? '').trim()
    nodes = (dots === '..' ? nodes.flatMap(withAllBelow) : nodes).flatMap(node => select(node, step))
  }
  return nodes
}
