import type { Colleague } from '@/services/hr/employee'
import type { FormControl } from '@/services/tavro/control'
import { EControlType } from '@/services/tavro/enums'
import { initDataInTable } from '../values/initDataInTable'
import { cellKey, entryOf, getControlFromSection, isHidden, type Scope } from './controls'
import { isFilled } from './filled'
import type { createJobs } from './jobs'
import { createSourceReader, defaultOf, type Filling, followedEmployee } from './lookUps'
import { type Need, propagation } from './propagation'
import { isOpen } from './rights'

/** Before a data source is asked with what is still being typed. */
const typingPause = 300
/** How many values may be filled in one after another, each because of the last: ends a circle of data sources. */
const maxDepth = 8

/** Fills the cells that nobody types into: remote data, and default people and units. */
export function createFiller(
  scope: Scope & { colleague: Colleague },
  jobs: ReturnType<typeof createJobs>,
  isCreating: boolean,
) {
  const sources = createSourceReader()

  /** By id, since an answer may come after the line has gone or the form was put back. */
  function write(id: string, lineId: string | undefined, data: string, depth: number) {
    const control = getControlFromSection(id, scope.form)
    if (!control || isHidden(control, scope.form, lineId) || (control.tableId && !entryOf(control, lineId))) return
    const change = propagation(scope, { spared: followedEmployee(control, scope.form) })
    change.setControlData(control, lineId, data)
    serve(change.settle(), 0, depth + 1)
  }

  function fill({ id }: FormControl, lineId: string | undefined, filling: Filling, delay = 0, depth = 0) {
    const key = cellKey(id, lineId)
    jobs.cancel(key)
    if (typeof filling === 'string') write(id, lineId, filling, depth)
    else if (filling) jobs.start(key, () => filling().then(data => () => write(id, lineId, data, depth)), delay)
  }

  function serve(needs: Need[], delay = 0, depth = 0) {
    const { form, colleague } = scope
    for (const { reason, control, lineId } of depth < maxDepth ? needs : []) {
      if (isHidden(control, form, lineId)) continue
      if (control.type === EControlType.remoteData) {
        fill(control, lineId, sources.remoteData(control, form, scope.apis, lineId), delay, depth)
        continue
      }
      if (reason === 'url') {
        // Another region has other suppliers.
        const isOwn = isOpen(control, form) && isFilled(control, lineId)
        if (isOwn) fill(control, lineId, sources.stillOffered(control, form, scope.apis, lineId), delay, depth)
        continue
      }
      const follows = !!followedEmployee(control, form)
      const isDue = reason === 'source' ? follows : isCreating && !control.isReadOnly && !isFilled(control, lineId)
      const filling = isDue ? defaultOf(control, form, colleague, lineId) : undefined
      // A person who was taken out again has no unit that could still arrive.
      if (filling !== undefined || follows) fill(control, lineId, filling, 0, depth)
    }
  }

  return {
    serve,
    afterTyping: (needs: Need[]) => serve(needs, typingPause),
    /** A cell of a new form or a new line. */
    fillNew(control: FormControl, lineId?: string) {
      const isPeople = control.type === EControlType.employee || control.type === EControlType.department
      if (isCreating || !isPeople) serve([{ reason: 'shown', control, lineId }])
      else if (followedEmployee(control, scope.form)) serve([{ reason: 'source', control, lineId }])
      else fill(control, lineId, () => initDataInTable(control, scope.colleague, scope.form))
    },
  }
}
