/** A browser notices by itself that the time zone has changed, and its frame keeps its width. */
export const startAnewAfterMove = (_canStart: () => Promise<boolean>) => () => {}
