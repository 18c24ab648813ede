const selectors = require('jsdom/lib/jsdom/living/helpers/selectors')

const { matchesDontThrow } = selectors
const plainClass = /^\.[\w-]+$/
// Before a click everything above the pressed element is compared with all styles, and nearly all are a single class.
selectors.matchesDontThrow = (element, selector) =>
  plainClass.test(selector) ? element.classList.contains(selector.slice(1)) : matchesDontThrow(element, selector)

const { TestEnvironment } = require('jest-environment-jsdom')
const watch = require('./watch')

const requests = ['Request', 'Response', 'Headers', 'FormData', 'Blob', 'File', 'AbortController', 'AbortSignal']

/** A page with Node's own requests, which tells when React has drawn and what nobody caught. */
module.exports = class extends TestEnvironment {
  constructor(...args) {
    super(...args)
    const page = this.global
    for (const name of [...requests, 'TextEncoder', 'TextDecoder']) page[name] = globalThis[name]
    // jsdom's Uint8Array is another one than the encoder's.
    page.Uint8Array = Uint8Array
    // A test has only a copy of `process.env`, and the clock follows the real one.
    page.setTimeZone = zone => {
      process.env.TZ = zone
    }
    watch(page)
  }
}
