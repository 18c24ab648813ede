import { settings } from './settings.ts'

const isThisMachine = (host: string) => /^([\w-]+\.)*localhost(:\d+)?$/.test(host)

/** The address of one host of the services: https everywhere, plain http on this machine. */
export const originOf = (host: string) => `${isThisMachine(host) ? 'http' : 'https'}://${host}`

export const serviceOrigin = (service: string) => originOf(`${service}.${settings.apiHost}`)
export const identityOrigin = () => originOf(`accounts.${settings.authority}`)

const parse = (address: string) => {
  try {
    return new URL(address)
  } catch {
    return undefined
  }
}

const isUnder = (url: URL, host: string) =>
  host !== '' &&
  url.protocol === (isThisMachine(url.host) ? 'http:' : 'https:') &&
  (url.host === host || url.host.endsWith(`.${host}`))

/** Whether an address, wherever it comes from, leads to our own services: only there may the request key go. */
export const isOurService = (address: string) => {
  const url = parse(address)
  return !!url && isUnder(url, settings.apiHost)
}

/** The access token may also go to the identity service. */
export const mayHaveToken = (address: string) => isOurService(address) || parse(address)?.origin === identityOrigin()
