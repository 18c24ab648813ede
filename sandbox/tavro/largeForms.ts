/*
 * Adds a pair of forms with a great many table lines, one sent and one draft, when its route is
 * called, and then redirects to the start page.
 */
import { service } from '../service.ts'
import { large } from './flows/others.ts'
import { forms } from './form.ts'
import { addSample } from './formSeeds.ts'
import { flows } from './records.ts'
import { manyGoods } from './sampleValues.ts'
import { An } from './staff.ts'

/** The flow "large" with 200 controls, and An's forms "large-<lines>", which waits for Hà, and "large-draft-<lines>". */
export function addLargeForms(lines: number) {
  if (!flows.find('large')) flows.add(large('large'))
  const values = { factor: 1, items: manyGoods(lines) }
  for (const id of [`large-${lines}`, `large-draft-${lines}`]) {
    // Asking again for the same number of lines replaces the pair instead of doubling it.
    forms.remove(id)
    addSample([id, An, `Dự toán ${lines} dòng`, values, id.includes('draft') ? [] : ['send']], 1, forms.all())
  }
}

service.post('/sandbox/largeForms', c => {
  // A missing, zero or unreadable number becomes 100.
  addLargeForms(Number(c.req.query('lines')) || 100)
  return c.redirect('/', 303)
})
