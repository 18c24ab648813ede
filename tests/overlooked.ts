import { failureTexts } from '@/core/load/result'
import type { Collection } from '../sandbox/collection'
import { said } from './application'

/**
 * The changes that a colleague can make between `open` and `decide` without anybody being told:
 * `expect(await overlooked(leaves, 11, { reason: 'Khác', from: '…' }, open, decide)).toEqual([])`.
 */
export async function overlooked<Row extends { id: unknown }>(
  records: Collection<Row>,
  id: Row['id'],
  changes: Partial<Row>,
  open: () => Promise<unknown>,
  decide: () => Promise<unknown>,
) {
  async function goesThrough(change: Partial<Row>) {
    await open()
    const before = JSON.stringify(records.change(id, change))
    await decide()
    return JSON.stringify(records.find(id)) !== before && !said.some(text => text.includes(failureTexts.quicker))
  }
  if (!(await goesThrough({}))) throw new Error(`Nothing happens to ${id}, even without a colleague`)
  const found: string[] = []
  for (const [field, value] of Object.entries(changes)) {
    if (await goesThrough({ [field]: value } as Partial<Row>)) found.push(field)
  }
  return found
}
