import { settings } from './settings.ts'

const isThisMachine = (host: string) => /^([\w-]+\.)*localhost(:\d+)?$/.test(host)

/** The address of one host of the services: https everywhere, plain http on this machine. */
export const originOf = (host: string) => `${isThisMachine(host) ? 'http' : 'https'}://${host}`

export const serviceOrigin = (service: string) => originOf(`${service}.${settings.apiHost}`)
export const identityOrigin = () => originOf(`accounts.${settings.authority}`)

const read = (address: string) => {
  // Phones parse slowly, and a picture within a text is an address of megabytes.
  if (!/^https?:/i.test(address)) return undefined
  try {
    return new URL(address)
  } catch {
    return undefined
  }
}

/** An address with a user name is none of ours: programs disagree about where its host begins. */
const parse = (address: string) => {
  const url = read(address)
  return url?.username || url?.password ? undefined : url
}

/** What is checked here must be sent in this form: a phone's web view may read another host in the text as it came. */
export const standardForm = (address: string) => parse(address)?.href ?? address

const isUnder = (url: URL, host: string) =>
  host !== '' &&
  url.protocol === (isThisMachine(url.host) ? 'http:' : 'https:') &&
  (url.host === host || url.host.endsWith(`.${host}`))

/** Whether an address, wherever it comes from, leads to our own services: only there may the request key go. */
export const isOurService = (address: string) => {
  const url = parse(address)
  return !!url && isUnder(url, settings.apiHost)
}

/** As a header, which no page can read, the access token may also go to the identity service. */
export const mayHaveToken = (address: string) => isOurService(address) || parse(address)?.origin === identityOrigin()

/**
 * The hosts, beside the main site, whose pages learn their reader from a token in the address. A page can read its own
 * address, so hosts with people's files ("static", "tmp") never belong here.
 */
const pageHosts = ['hr', 'ic', 'tasks', 'eform', 'bms', 'bpm', 'tavro']

/** The path on one of those hosts as a lenient server would read it; nothing for other hosts and for odd paths. */
function pathOnPageHost(address: string) {
  const url = parse(address)
  const origins = [originOf(settings.apiHost), ...pageHosts.map(serviceOrigin)]
  if (!url || !isOurService(address) || !origins.includes(url.origin)) return undefined
  const path = url.pathname.replace(/%([0-7][\da-f])/gi, (_, code) => String.fromCharCode(Number.parseInt(code, 16)))
  // Some servers drop what follows a semicolon, and some decode twice.
  if (/;|%[0-7][\da-f]/i.test(path)) return undefined
  const steps = path.toLowerCase().split(/[/\\]/)
  if (steps.some(step => /^\.\.?$/.test(step))) return undefined
  return `/${steps.filter(Boolean).join('/')}`
}

/** These hosts hand out people's files too, under "api" and "call"; and the redirect leads wherever it is told to. */
export const isOurPage = (address: string) => {
  const path = pathOnPageHost(address)
  return !!path && !/^\/(api|call|mobile\/redirect)\b/.test(path)
}

/** What has to stand over a page within the application, or people would take anybody's page for ours. */
export function strangeHost(address: string): string | undefined {
  const target = pathOnPageHost(address) === '/mobile/redirect' && read(address)?.searchParams.get('url')
  if (target) return strangeHost(target)
  if (isOurPage(address)) return undefined
  // Whoever owns a host stands at its end.
  const host = read(address)?.host ?? address
  return host.length > 32 ? `…${host.slice(-31)}` : host
}

/** A page that anybody may have made: neither ours, nor one on which people sign in, nor a file that a service wrote. */
export const isStrangersPage = (address: string) =>
  /^https?:/i.test(address) &&
  !!strangeHost(address) &&
  !isOurExport(address) &&
  parse(address)?.origin !== identityOrigin()

/** Where the services hand out files to those who bring a token. */
export const isOurGateway = (address: string) => !!pathOnPageHost(address)?.startsWith('/call/')

/** Among those, the files that the services write themselves. */
export const isOurExport = (address: string) => !!pathOnPageHost(address)?.startsWith('/call/api/download')
