import { failureTexts } from '@/core/load/result'
import { rootField } from '../../sandbox/graphql'
import {
  type Change,
  changesOf,
  isSame,
  isUndone,
  kindsIn,
  make,
  type Records,
  recordAt,
  recordsNow,
} from '../../sandbox/quicker'
import { said } from '../openScreen'
import { sent } from '../requests'
import type { Hooks } from './pressAll'

const isDecision = ({ field }: { field: string }) =>
  /status|state|approv|result|complet|finish|done|close|active/i.test(field)

/** Whether a value, or a part of it, was sent. What a service writes by itself isn't the page's matter. */
function isSentIn(body: string, value: unknown): boolean {
  if (typeof value === 'number') return new RegExp(`\\b${value}\\b`).test(body)
  if (value && typeof value === 'object' && Object.keys(value).length) {
    return Object.values(value).some(inner => isSentIn(body, inner))
  }
  // Texts may stand in a text, and days be written in another way.
  const text = JSON.stringify(value) ?? ''
  return body
    .replaceAll('\\', '')
    .includes(/^"\d{4}-\d\d-\d\d/.test(text) ? text.slice(0, 11) : text.replaceAll('\\', ''))
}

/** Everything that can be read in the document, also in its fields. */
const words = () => {
  const fields = [...document.querySelectorAll<HTMLInputElement>('input, textarea')]
  return [document.body.textContent, ...fields.map(({ value }) => value)].join(' ')
}

/** What has been sent, but for what only reads. */
const requestsSince = (start: number) =>
  sent.slice(start).filter(({ request, body }) => request.method !== 'GET' && !/"query":"\s*query\b/.test(body))
type Requests = ReturnType<typeof requestsSince>
const namesOf = (requests: Requests) =>
  [
    ...new Set(
      requests.map(({ request: { url }, body }) =>
        url.endsWith('/graphql') ? rootField(body) : new URL(url).pathname,
      ),
    ),
  ].join(', ')

/** The records just before a press, and how much had been sent by then. */
export const momentNow = (further?: number[]) => ({ records: recordsNow(further), asked: sent.length })
type Moment = ReturnType<typeof momentNow>

/**
 * For a press that has changed records: goes the same way again, but just before the press somebody else changes them.
 * Nothing of theirs may be gone, and nothing be decided on what they have changed, unless people are told. `tried`
 * remembers what the screen's other controls have done already.
 */
export async function besideColleague(
  moment: Moment,
  press: (hooks: Hooks) => Promise<void>,
  report: (fault: unknown) => void,
  tried: Set<string>,
) {
  const requests = requestsSince(moment.asked)
  if (!requests.length) return
  let before = moment.records
  let after = recordsNow()
  const late = kindsIn(after).filter(kind => !kindsIn(before).includes(kind))
  if (late.length) {
    // What nobody had asked for before the press has to be there to be compared.
    await press({ beforeLast: () => (before = recordsNow(late)) })
    after = recordsNow()
  }
  const written = [...before.keys()].filter(place => after.has(place) && before.get(place) !== after.get(place))
  const isWritten = ({ place, field }: Pick<Change, 'place' | 'field'>) =>
    !isSame(recordAt(before, place)[field], recordAt(after, place)[field])
  const changes = written.slice(0, 3).flatMap(place => changesOf(before, place))
  const key = `${namesOf(requests)} ${changes.filter(isWritten).map(({ field }) => field)}`
  if (!changes.length || tried.has(key)) return
  tried.add(key)
  const decides = written.some(place =>
    Object.keys(recordAt(after, place)).some(field => isDecision({ field }) && isWritten({ place, field })),
  )

  let usual: string | undefined
  async function isShown(change: Change) {
    let changed: string | undefined
    const read = () => {
      changed = words()
    }
    if (usual === undefined) await press({ beforeLast: read })
    usual ??= changed
    changed = usual
    await press({ change, beforeLast: read })
    return changed !== usual
  }

  async function unseen(change: Change, now: Records, requests: Requests) {
    const value = recordAt(now, change.place)[change.field]
    if (isUndone(change, value) && requests.some(({ body }) => isSentIn(body, change.before))) return 'overwrites'
    const isDecided = isWritten(change) ? isDecision(change) : decides && (await isShown(change))
    return isDecided && 'overlooks'
  }

  const found = new Map<string, string[]>()
  async function trial(made: Change[]): Promise<void> {
    let start = before
    let asked = 0
    await press({
      beforeLast: () => {
        make(made)
        start = recordsNow(kindsIn(before))
        asked = sent.length
      },
    })
    const now = recordsNow()
    const isUntouched = (place: Change['place']) => start.get(place) === now.get(place)
    if (written.every(isUntouched)) {
      // Some of these have stopped it: the others come without them.
      if (made.length === 1) return
      const middle = made.length >> 1
      await trial(made.slice(0, middle))
      return trial(made.slice(middle))
    }
    if (said.some(text => text.includes(failureTexts.quicker))) return
    const sending = requestsSince(asked)
    for (const change of made.filter(({ place }) => !isUntouched(place))) {
      const fault = await unseen(change, now, sending)
      const what = `${namesOf(sending)} on ${recordAt(before, change.place).id} ${fault}`
      if (fault) found.set(what, [...(found.get(what) ?? []), change.field])
    }
  }

  for (const made of [changes.filter(isDecision), changes.filter(change => !isDecision(change))]) {
    if (made.length) await trial(made)
  }
  for (const [what, fields] of found) report(`${what} ${fields.join(', ')}`)
}
