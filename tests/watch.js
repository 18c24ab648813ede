// A worker that has nothing left to do would first free all its memory piece by piece, which jest takes for a leak.
if (process.send) process.once('beforeExit', () => process.exit())

/** Lets a test environment tell when React has drawn and what nobody caught. */
module.exports = page => {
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
