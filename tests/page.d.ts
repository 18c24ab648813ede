/** What `environment.js` adds to the page. */
declare var isDrawing: () => boolean
declare var nextTurn: () => Promise<void>
declare var watchRejections: (seen: (reason: unknown) => void) => () => void
declare var setTimeZone: (zone: string) => void
