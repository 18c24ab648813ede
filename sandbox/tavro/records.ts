import type { BudgetRecord } from '../../src/services/tavro/budget.ts'
import type { BpmForm } from '../../src/services/tavro/form.ts'
import type { ProcessLogEntry } from '../../src/services/tavro/handling.ts'
import { collection } from '../collection.ts'
import { course } from './flows/course.ts'
import type { StoredFlow } from './flows/design.ts'
import { equipment, handover } from './flows/equipment.ts'
import { event } from './flows/event.ts'
import { leaving } from './flows/leaving.ts'
import { damaged, plainFlows } from './flows/others.ts'
import { payment, purchase } from './flows/purchase.ts'
import { trip } from './flows/trip.ts'

export const flows = collection<StoredFlow>(() => [
  purchase(),
  payment(),
  trip(),
  event(),
  equipment(),
  course(),
  leaving(),
  ...plainFlows(),
  handover(),
  damaged(),
])

/** A form with what only the service knows: its history, and the money that its rounds have deducted. */
export type StoredForm = { id: string; form: BpmForm; log: ProcessLogEntry[]; kept?: BudgetRecord[] }

/** Forms are plain JSON, and go through it as they would on the wire. */
export const copyOf = <Value>(value: Value): Value => JSON.parse(JSON.stringify(value))
