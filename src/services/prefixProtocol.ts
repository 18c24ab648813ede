import { serviceOrigin } from '../core/hosts.ts'

/** The services by the prefixes that data sources of workflow forms name them with. */
const services = new Map([
  ['hr_api', 'hr'],
  ['im_api', 'ic'],
  ['bms_api', 'bms'],
  ['ta_api', 'tasks'],
  // Really without an "i" at the end: "kym_api" is only a scope of the sign-in.
  ['kym_ap', 'accounts'],
  ['ef_api', 'eform'],
])

export const isServicePrefix = (prefix?: string | null) => services.has(prefix ?? '')

/** The root address of a service; the workflow service's own for any other prefix and for none. */
export const prefixProtocol = (prefix?: string | null) => `${serviceOrigin(services.get(prefix ?? '') ?? 'bpm')}/api`
