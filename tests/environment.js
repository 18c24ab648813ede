const { TestEnvironment } = require('jest-environment-jsdom')

const requests = ['Request', 'Response', 'Headers', 'FormData', 'Blob', 'File', 'AbortController', 'AbortSignal']

/** A page with Node's own requests, which tells when React has drawn and what nobody caught. */
module.exports = class extends TestEnvironment {
  constructor(...args) {
    super(...args)
    const page = this.global
    for (const name of [...requests, 'TextEncoder', 'TextDecoder']) page[name] = globalThis[name]
    // jsdom's Uint8Array is another one than the encoder's.
    page.Uint8Array = Uint8Array
    let due = 0
    page.setImmediate = job => {
      due++
      setImmediate(() => {
        due--
        job()
      })
    }
    page.isDrawing = () => due > 0
    page.nextTurn = () => new Promise(done => setImmediate(done))
    page.watchRejections = seen => {
      const runner = process.rawListeners('unhandledRejection')
      process.removeAllListeners('unhandledRejection').on('unhandledRejection', seen)
      return () => {
        process.off('unhandledRejection', seen)
        for (const listener of runner) process.on('unhandledRejection', listener)
      }
    }
  }
}
