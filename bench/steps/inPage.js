// Runs in the page before the application does, and gives the steps their eyes there: `bench`.
;(() => {
  const { fetch: send, setTimeout: later, clearTimeout: cancel } = globalThis
  const frame = () => new Promise(requestAnimationFrame)

  /** Timers of less than a second: a pause before asking, or React holding a screen back after its spinner. */
  const pauses = new Set()
  globalThis.setTimeout = (work, wanted = 0, ...given) => {
    // The launch screen stays for two seconds on purpose; nobody measures that hundreds of times.
    const delay = wanted === 2000 && !globalThis.openRoute?.isSignedIn() ? 0 : wanted
    const id = later(() => {
      if (pauses.delete(id)) stir()
      work(...given)
    }, delay)
    if (delay < 1000) pauses.add(id)
    return id
  }
  globalThis.clearTimeout = id => {
    pauses.delete(id)
    cancel(id)
  }

  let underWay = 0
  let calmFrames = 0
  const stir = () => {
    calmFrames = 0
  }
  const follow = promise => {
    underWay++
    return promise.finally(() => {
      underWay--
      stir()
    })
  }

  /** While it is a list, requests wait in it. The application's own files, as a font for the editor, are none. */
  let held
  globalThis.fetch = async (asked, options) => {
    stir()
    const { href: address, origin } = new URL(asked.url ?? asked, location.href)
    if (held && origin !== location.origin) await new Promise(release => held.push({ address, options, release }))
    return follow(send(asked, options))
  }

  const loaded = new WeakSet()
  const hasLoaded = element =>
    new Promise(done => {
      element.addEventListener('load', done)
      element.addEventListener('error', done)
    }).then(() => loaded.add(element))

  new MutationObserver(changes => {
    stir()
    for (const node of changes.flatMap(change => [...change.addedNodes])) {
      if (node.matches?.('script[src]') && document.readyState === 'complete') follow(hasLoaded(node))
      for (const page of node.matches?.('iframe') ? [node] : (node.querySelectorAll?.('iframe') ?? [])) {
        follow(hasLoaded(page))
      }
    }
  }).observe(document, { childList: true, subtree: true })

  /** Until nothing is loading, waiting or being added; a page that never rests is left after five seconds. */
  async function rest(frames = 8) {
    const end = performance.now() + 5000
    // Counted in frames: on a busy machine they take longer, as the application's own work does.
    for (stir(); calmFrames < frames && performance.now() < end; await frame()) {
      calmFrames = underWay || pauses.size ? 0 : calmFrames + 1
    }
  }

  /** The texts, fields, pictures and loaded web pages of the document. Numbers move with the clock, so all are 0. */
  function* things() {
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    while (walker.nextNode()) {
      const { data, parentElement } = walker.currentNode
      if (data.trim()) yield [data.trim().replace(/\d+/g, '0'), parentElement]
    }
    for (const element of document.querySelectorAll('input, textarea, img, video, canvas, iframe')) {
      if (element.localName !== 'iframe' || loaded.has(element)) yield [`<${element.localName}>`, element]
    }
  }

  function isInSight(element, from = 0) {
    const { top, bottom, left, right } = element.getBoundingClientRect()
    return bottom > from && top < innerHeight && right > 0 && left < innerWidth
  }

  const topBar = 56
  /** Gives a function that names what has come into sight since now, below the top bar. */
  function newThings(isWanted = () => true) {
    const old = new WeakSet(document.querySelectorAll('*'))
    const isNew = ([name, element]) => isWanted(name) && !old.has(element) && isInSight(element, topBar)
    return () => [...new Set([...things()].filter(isNew).map(([name]) => name))]
  }

  /** Milliseconds from `start` to the first frame in which it is so; Infinity after ten seconds. */
  async function timeUntil(isSo, start) {
    do await frame()
    while (!isSo() && performance.now() - start < 10_000)
    const time = performance.now() - start
    return time < 10_000 ? time : Infinity
  }

  /** The place of a text that is in sight, or with `isComing` also of one that is still beyond the edge. */
  function placeOf(text, within = 'body', isComing = false) {
    for (const part of document.querySelectorAll(within)) {
      const walker = document.createTreeWalker(part, NodeFilter.SHOW_TEXT)
      while (walker.nextNode()) {
        const { data, parentElement } = walker.currentNode
        if (!data.includes(text) || !(isComing ? parentElement.checkVisibility() : isInSight(parentElement))) continue
        return parentElement.getBoundingClientRect()
      }
    }
  }

  /**
   * Opens a route while every request is held back. Whenever the page has come to rest, all that wait are let go
   * together: whatever is asked next has waited for one of them, however fast or slow the machine is.
   */
  async function openInWaves(route, params) {
    const inSight = newThings()
    held = []
    if (!openRoute(route, params)) return undefined
    await rest()
    const unanswered = inSight()
    const waves = []
    while (held.length && waves.length < 20) {
      const wave = held.splice(0)
      waves.push(wave.map(({ address, options }) => ({ address, body: String(options?.body ?? '') })))
      for (const { release } of wave) release()
      await rest()
    }
    return { waves, unanswered, answered: inSight() }
  }

  /** Milliseconds from opening a route until so many of these things are in sight. */
  function timeOpening(route, params, content, count) {
    const inSight = newThings(name => content.includes(name))
    const start = performance.now()
    openRoute(route, params)
    return timeUntil(() => inSight().length >= count, start)
  }

  globalThis.bench = { rest, timeUntil, placeOf, openInWaves, timeOpening }
})()
